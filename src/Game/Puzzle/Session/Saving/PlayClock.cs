namespace Pexlor;

/// <summary>Counts the seconds of one sitting. Reading it changes nothing, so no second is counted twice.</summary>
public sealed class PlayClock
{
    private double counted;
    private double handedOver;
    private double? runningSince;

    public double Seconds => counted + (Clock.RealTime - runningSince ?? 0);

    public void Run() => runningSince ??= Clock.RealTime;

    public void Stop()
    {
        counted = Seconds;
        runningSince = null;
    }

    /// <summary>The seconds since this was last asked.</summary>
    public double TakeNewSeconds()
    {
        var fresh = Seconds - handedOver;
        handedOver += fresh;
        return fresh;
    }
}
