namespace Pexlor.Studio;

/// <summary>A stretch of stereo sound that single voices are laid onto.</summary>
internal sealed class Track(float[] left, float[] right)
{
    public const int Rate = 44100;

    public Track(double seconds)
        : this(new float[Frames(seconds)], new float[Frames(seconds)])
    {
    }

    public float[] Left { get; } = left;

    public float[] Right { get; } = right;

    public int Length => Left.Length;

    public double Seconds => (double)Length / Rate;

    public float Peak => Math.Max(Left.Max(Math.Abs), Right.Max(Math.Abs));

    public static int Frames(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Lays a voice down at a time; <paramref name="pan"/> runs from -1 (left) to 1 (right).</summary>
    public Track Add(float[] voice, double at = 0, double gain = 1, double pan = 0)
    {
        var (toRight, toLeft) = Math.SinCos((pan + 1) * Math.PI / 4);
        var start = Frames(Math.Max(at, 0));
        var count = Math.Min(voice.Length, Length - start);
        for (var i = 0; i < count; i++)
        {
            Left[start + i] += (float)(voice[i] * gain * toLeft);
            Right[start + i] += (float)(voice[i] * gain * toRight);
        }

        return this;
    }

    public Track Amplify(double decibels)
    {
        var gain = (float)Math.Pow(10, decibels / 20);
        for (var i = 0; i < Length; i++)
        {
            Left[i] *= gain;
            Right[i] *= gain;
        }

        return this;
    }

    /// <summary>Cuts the tail where it has sunk 60 dB below the peak, and fades it out before the cut.</summary>
    public Track Trimmed()
    {
        var floor = Peak / 1000;
        var length = 1 + Math.Max(
            Array.FindLastIndex(Left, sample => Math.Abs(sample) > floor),
            Array.FindLastIndex(Right, sample => Math.Abs(sample) > floor));
        return new Track(Envelope.Release(Left[..length], Seconds / 100), Envelope.Release(Right[..length], Seconds / 100));
    }

    /// <summary>Folds what rings on after the given length onto the beginning, so that the end flows into it.</summary>
    public Track Looped(double seconds)
    {
        var loop = new Track(seconds);
        for (var i = 0; i < Length; i++)
        {
            loop.Left[i % loop.Length] += Left[i];
            loop.Right[i % loop.Length] += Right[i];
        }

        return loop;
    }
}
