namespace Pexlor.Rooms;

/// <summary>The service's time, worked out from its answers to pings.</summary>
internal sealed class NetworkClock
{
    // Further back than any delay on the line explains: this is another service's clock, and waiting for it would stop the game.
    private const double OtherClock = 10;

    private double? offset;

    /// <summary>0 until the service has been heard once.</summary>
    public double Now { get; private set; }

    public void Advance(double localTime)
    {
        if (offset is { } known)
        {
            Now = Math.Max(Now, localTime + known);
        }
    }

    public void Begin(double serviceTime, double localTime)
    {
        Now = Now - serviceTime > OtherClock ? 0 : Now;
        Hear(serviceTime, localTime, localTime);
    }

    public void Hear(double serviceTime, double askedAt, double localTime)
    {
        // An answer that lay long on the way, or unread, says little about the time.
        if (localTime - askedAt is >= 0 and <= 2)
        {
            offset = serviceTime - (askedAt + localTime) / 2;
            Advance(localTime);
        }
    }
}
