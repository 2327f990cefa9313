namespace Pexlor.Studio;

/// <summary>How loud a track seems, in decibels below full scale: rumble counts less, presence more.</summary>
internal static class Loudness
{
    public static double Overall(Track track) => Decibels(Power(track).Average());

    /// <summary>The loudest 150 ms, about the time over which the ear sums up a short sound.</summary>
    public static double Loudest(Track track)
    {
        var power = Power(track);
        var window = Track.Frames(0.15);
        double sum = 0, most = 0;
        for (var i = 0; i < power.Length; i++)
        {
            sum += power[i] - (i >= window ? power[i - window] : 0);
            most = Math.Max(most, sum);
        }

        return Decibels(most / window);
    }

    private static double Decibels(double power) => 10 * Math.Log10(power) - 0.7;

    private static double[] Power(Track track)
    {
        var power = new double[track.Length];
        foreach (var channel in (float[][])[track.Left, track.Right])
        {
            var rumble = new Filter();
            var presence = new Filter();
            for (var i = 0; i < channel.Length; i++)
            {
                var (low, band, high) = presence.Step(rumble.Step(channel[i], 38, 0.5).High, 1680, 0.707);
                var weighted = low + 1.26 * band + 1.585 * high;
                power[i] += weighted * weighted;
            }
        }

        return power;
    }
}
