namespace Pexlor.Engine.Tests;

public sealed class AudioTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Mixer mixer = new();
    private readonly AudioSource source = new Node("Source").Add<AudioSource>();

    public AudioTests() => Sound.Output = mixer;

    public void Dispose()
    {
        Sound.Output = null;
        host.Dispose();
    }

    [Theory]
    [InlineData(44100, 1f, 440, 0.5)]
    [InlineData(44100, 2f, 880, 0.25)]
    [InlineData(22050, 1f, 440, 0.5)]
    [InlineData(48000, 0.5f, 220, 1)]
    public void PitchAndTheFilesRateSetFrequencyAndLength(int rate, float pitch, int hertz, double seconds)
    {
        source.PlayOneShot(Wave(0.5, time => 0.5 * Math.Sin(Math.Tau * 440 * time), rate), pitch);
        var heard = Listen(1.2);

        var length = Array.FindLastIndex(heard, sample => sample != 0);
        var rises = heard.Zip(heard.Skip(1)).Count(pair => pair.First <= 0 && pair.Second > 0);
        Assert.Equal(seconds, (double)length / Mixer.Rate, 0.002);
        Assert.InRange(rises, hertz * seconds - 1, hertz * seconds + 1);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void SoundsWaitForTheirDelayAddUpAndNeverClip()
    {
        source.clip = Level(0.2);
        source.Play(delay: 0.1f);
        source.PlayOneShot(Level(0.3));
        var heard = Listen(0.2);
        Assert.Equal(0.3, heard[4400], 0.001);
        Assert.Equal(0.5, heard[4420], 0.001);

        for (var i = 0; i < 200; i++)
        {
            source.PlayOneShot(Level(0.9));
        }

        Assert.InRange(Listen(0.1).Max(), 0.9f, 1f);
    }

    [Fact]
    public void ALoopComesRoundWithoutASeam()
    {
        static double Tone(double time) => 0.5 * Math.Cos(Math.Tau * 100 * time);
        (source.clip, source.loop) = (Wave(0.05, Tone), true);
        source.Play();

        Assert.All(Listen(0.3).Index(), sample => Assert.Equal(Tone((double)sample.Index / Mixer.Rate), sample.Item, 0.001));
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void FadesAndStopsAreSmoothAndANewStartCancelsAPendingStop()
    {
        (source.clip, source.loop) = (Level(0.5), true);
        source.Play();
        List<float> heard = [.. Listen(0.1)];
        source.FadeOut(1);
        heard.AddRange(Listen(0.5));
        Assert.Equal(0.25, source.Volume, 0.02);
        Assert.Equal(0.5 * source.Volume, heard[^1], 0.01);
        heard.AddRange(Listen(0.6));
        Assert.False(source.IsPlaying);
        Assert.Equal(0, heard[^1]);
        Assert.InRange(heard.Zip(heard.Skip(1), (a, b) => Math.Abs(a - b)).Max(), 0, 0.001);

        source.Play();
        source.FadeOut(1);
        Listen(0.5);
        source.Play();
        Assert.Equal(0.5, Listen(2)[^1], 0.001);
        Assert.True(source.IsPlaying);

        source.Node.Destroy();
        Assert.Equal(0, Listen(0.2)[^1]);
    }

    [Theory]
    [InlineData("")]
    [InlineData("OggS and then nonsense")]
    [InlineData("RIFF....WAVEfmt ")]
    public void ADamagedFileIsNamedInTheLogAndStaysSilent(string content)
    {
        (source.clip, source.loop) = (AudioClip.FromBytes("broken", System.Text.Encoding.ASCII.GetBytes(content)), true);
        source.Play();

        Assert.All(Listen(0.05), sample => Assert.Equal(0, sample));
        Assert.False(source.IsPlaying);
        Assert.Single(host.Logged, entry => entry.Message.Contains("broken"));
#if DEBUG
        host.Step();
        Assert.NotNull(Scene.Find("StandInBanner/broken"));
#endif
    }

    private static AudioClip Level(double level) => Wave(1, _ => level);

    private static AudioClip Wave(double seconds, Func<double, double> shape, int rate = Mixer.Rate)
    {
        var frames = (int)Math.Round(seconds * rate);
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF\0\0\0\0WAVEfmt \u0010\0\0\0\u0001\0\u0001\0"u8);
        writer.Write(rate);
        writer.Write(rate * 2);
        writer.Write("\u0002\0\u0010\0data"u8);
        writer.Write(frames * 2);
        for (var i = 0; i < frames; i++)
        {
            writer.Write((short)(shape((double)i / rate) * short.MaxValue));
        }

        return AudioClip.FromBytes("wave", file.ToArray());
    }

    /// <summary>Runs the game and the mixer side by side, and answers with the left channel.</summary>
    private float[] Listen(double seconds)
    {
        List<float> heard = [];
        var block = new Vector2[Mixer.Rate / 60];
        while (heard.Count < seconds * Mixer.Rate)
        {
            mixer.Mix(block);
            heard.AddRange(block.Select(frame => frame.X));
            host.Step();
        }

        return [.. heard];
    }
}
