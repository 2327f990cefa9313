namespace Pexlor.Engine;

/// <summary>Reads a sound that is already unpacked.</summary>
internal sealed class MemoryReader(Vector2[] sound, int rate) : SampleReader
{
    private int position;

    public override int Rate => rate;

    public override long Frames => sound.Length;

    public static MemoryReader Unpack(SampleReader reader)
    {
        List<Vector2> sound = [];
        var block = new Vector2[1024];
        while (reader.Read(block) is > 0 and var count)
            sound.AddRange(block.AsSpan(0, count));
        return new MemoryReader([.. sound], reader.Rate);
    }

    /// <summary>Another reader of the same sound, at its beginning.</summary>
    public MemoryReader Copy() => new(sound, rate);

    public override int Read(Span<Vector2> frames)
    {
        var count = Math.Min(frames.Length, sound.Length - position);
        sound.AsSpan(position, count).CopyTo(frames);
        position += count;
        return count;
    }

    public override void Rewind() => position = 0;
}
