namespace Pexlor.Engine.Tests;

public sealed class StreamingTests
{
    [Fact]
    public void ARewoundOggStreamGivesTheSameFramesAgain()
    {
        using var reader = new OggReader(File.ReadAllBytes(Packaged.Find("Sounds/coins")!));
        reader.PrepareRewind();
        var first = ReadAll(reader);

        Assert.Equal(reader.Frames, first.Count);
        Assert.Contains(first, frame => frame.X > 0.05f && frame.X != frame.Y);
        for (var round = 0; round < 2; round++)
        {
            reader.Rewind();
            Assert.Equal(first, ReadAll(reader));
        }
    }

    [Fact]
    public void TheStartLoadsTheShortEffectsAndOnlyThose()
    {
        Speaker.LoadShortEffects();
        Assert.True(AudioClip.Named("tap").IsUnpacked);
        Assert.False(AudioClip.Named("coins").IsLoaded);
    }

    private static List<Vector2> ReadAll(SampleReader reader)
    {
        List<Vector2> frames = [];
        var block = new Vector2[300];
        while (reader.Read(block) is > 0 and var count)
        {
            frames.AddRange(block[..count]);
        }

        return frames;
    }
}
