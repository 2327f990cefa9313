namespace Pexlor.Studio;

/// <summary>Reverberation: eight delay lines that feed one another and lose their highs on every round.</summary>
/// <param name="Seconds">Time in which the echo sinks by 60 dB.</param>
/// <param name="Size">Scales the delays; 1 is a small hall.</param>
/// <param name="Wet">Level of the echo beside the direct sound.</param>
internal sealed record Room(double Seconds, double Size, double Wet)
{
    private static readonly int[] Delays = [1123, 1361, 1693, 1979, 2311, 2689, 3067, 3539];
    private static readonly int[] Scatter = [113, 211, 337, 523];

    public Track Around(Track track)
    {
        var lines = Delays.Select(delay => new double[(int)(delay * Size) | 1]).ToArray();
        var losses = lines.Select(line => Math.Pow(0.001, line.Length / (Seconds * Track.Rate))).ToArray();
        var heard = new double[lines.Length];
        float[][] inputs = [Scattered(track.Left), Scattered(track.Right)];
        for (var i = 0; i < track.Length; i++)
        {
            var sum = 0.0;
            for (var n = 0; n < lines.Length; n++)
            {
                heard[n] += 0.55 * (lines[n][i % lines[n].Length] * losses[n] - heard[n]);
                sum += heard[n];
            }

            for (var n = 0; n < lines.Length; n++)
            {
                lines[n][i % lines[n].Length] = inputs[n % 2][i] + heard[n] - sum * 2 / lines.Length;
            }

            track.Left[i] += (float)(Wet / 2 * (heard[0] - heard[2] + heard[5] - heard[7]));
            track.Right[i] += (float)(Wet / 2 * (heard[1] - heard[3] + heard[4] - heard[6]));
        }

        return track;
    }

    /// <summary>All-pass stages smear every attack, so that the first echoes are not heard one by one.</summary>
    private static float[] Scattered(float[] channel)
    {
        const float feedback = 0.6f;
        var samples = channel.ToArray();
        foreach (var delay in Scatter)
        {
            var line = new float[delay];
            for (var i = 0; i < samples.Length; i++)
            {
                var delayed = line[i % delay];
                line[i % delay] = samples[i] + feedback * delayed;
                samples[i] = delayed - feedback * line[i % delay];
            }
        }

        return samples;
    }
}
