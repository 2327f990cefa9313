namespace Pexlor.Engine;

/// <summary>One playing of a clip. The main thread only ever sets <see cref="Fade"/>; the rest is the mixer's.</summary>
internal sealed class Voice(AudioClip clip, Fade fade, float pitch, float delay, bool loops)
{
    /// <summary>The share of a jump in volume made per frame, which spreads it over a few milliseconds.</summary>
    private const float Glide = 0.005f;

    private readonly Vector2[] block = new Vector2[256];
    private volatile Fade fade = fade;
    private Fade? followed;
    private double fadeSeconds;
    private float gain = fade.At(0);
    private long silence = (long)(delay * Mixer.Rate);
    private SampleReader? reader;
    private int blockLength;
    private int blockPosition;
    private int framesPastEnd;

    // The four frames around the playing position, which lies `between` the second and the third.
    private Vector2 before, from, to, after;
    private double between = 3;

    public AudioClip Clip => clip;

    public Fade Fade
    {
        set => fade = value;
    }

    public bool Open()
    {
        reader = clip.Open();
        if (loops)
        {
            reader?.PrepareRewind();
        }
        // Looping music begins in mid-wave, so it glides in; an effect keeps its attack.
        if (!clip.IsUnpacked)
        {
            gain = 0;
        }

        return reader is not null;
    }

    public void Close() => reader?.Dispose();

    /// <summary>Adds the next frames to the output; false once the voice has ended.</summary>
    public bool AddTo(Span<Vector2> output)
    {
        var present = fade;
        if (!ReferenceEquals(present, followed))
        {
            (followed, fadeSeconds) = (present, 0);
        }

        var waiting = (int)Math.Clamp(silence, 0, output.Length);
        silence -= waiting;
        fadeSeconds += (double)waiting / Mixer.Rate;

        var step = (double)pitch * reader!.Rate / Mixer.Rate;
        foreach (ref var frame in output[waiting..])
        {
            for (; between >= 1; between--)
            {
                (before, from, to, after) = (from, to, after, NextFrame());
            }

            gain += (present.At(fadeSeconds) - gain) * Glide;
            frame += Interpolate((float)between) * gain;
            between += step;
            fadeSeconds += 1.0 / Mixer.Rate;
        }

        return framesPastEnd < 4 && !(present.HasStopped(fadeSeconds) && (gain < 0.001f || silence > 0));
    }

    private Vector2 Interpolate(float t)
    {
        var cubic = 3 * (from - to) + after - before;
        var square = 2 * before - 5 * from + 4 * to - after;
        return from + 0.5f * t * (to - before + t * (square + t * cubic));
    }

    private Vector2 NextFrame()
    {
        if (blockPosition == blockLength && (framesPastEnd > 0 || !Refill()))
        {
            framesPastEnd++;
            return Vector2.Zero;
        }

        return block[blockPosition++];
    }

    private bool Refill()
    {
        blockPosition = 0;
        blockLength = reader!.Read(block);
        if (blockLength == 0 && loops)
        {
            reader.Rewind();
            blockLength = reader.Read(block);
        }

        return blockLength > 0;
    }
}
