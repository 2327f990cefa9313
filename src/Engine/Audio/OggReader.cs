using NVorbis;

namespace Pexlor.Engine;

/// <summary>Decodes Ogg Vorbis piece by piece, so that minutes of music never lie unpacked in memory.</summary>
internal sealed class OggReader(byte[] file) : SampleReader
{
    private readonly float[] samples = new float[2048];
    private VorbisReader decoder = Open(file);
    private Task<VorbisReader>? next;

    public override int Rate => decoder.SampleRate;

    public override long Frames => decoder.TotalSamples;

    public override int Read(Span<Vector2> frames)
    {
        var channels = decoder.Channels;
        var wanted = Math.Min(frames.Length, samples.Length / channels);
        var count = decoder.ReadSamples(samples, 0, wanted * channels) / channels;
        var right = Math.Min(channels - 1, 1);
        for (var i = 0; i < count; i++)
        {
            frames[i] = new Vector2(samples[i * channels], samples[i * channels + right]);
        }

        return count;
    }

    // A new decoder starts on exactly the first sample, which seeking does not promise.
    public override void Rewind()
    {
        decoder.Dispose();
        decoder = next?.Result ?? Open(file);
        PrepareRewind();
    }

    // Setting a decoder up takes half the time that the device allows for a block.
    public override void PrepareRewind() => next = Task.Run(() => Open(file));

    public override void Dispose() => decoder.Dispose();

    private static VorbisReader Open(byte[] file) => new(new MemoryStream(file, writable: false));
}
