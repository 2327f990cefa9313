namespace Pexlor.Server;

/// <summary>Holds a sender to a hundred messages a second, in bursts of five hundred. A master may send every frame, so excess is only slowed.</summary>
internal sealed class Pace
{
    private const double PerSecond = 100;
    private const double Burst = 500;

    private double credit = Burst;
    private double lastAt;

    /// <summary>How long a message that arrives now has to wait.</summary>
    public TimeSpan Delay(double now)
    {
        credit = Math.Min(Burst, credit + Math.Max(0, now - lastAt) * PerSecond) - 1;
        lastAt = now;
        return TimeSpan.FromSeconds(Math.Max(0, -credit) / PerSecond);
    }
}
