namespace Pexlor.Server;

/// <summary>Holds a sender to a hundred messages a second, in bursts of five hundred. A master may send every frame, so excess is only slowed.</summary>
internal sealed class Pace
{
    private const double PerSecond = 100;
    private const double Burst = 500;

    private double credit = Burst;
    private double lastAt;

    /// <summary>For how many ordinary messages one counts. A question about users costs a look for every name in it, and a wish for a seat may wake grains.</summary>
    public static int WeightOf(byte[] message, Request? request) => request switch
    {
        Request.FindFriends find => 1 + find.UserIds.Length,
        Request.Entry => 10,
        _ => 1 + message.Length / RoomLimits.MessageBytes,
    };

    /// <summary>How long a message that arrives now has to wait.</summary>
    public TimeSpan Delay(double now, int weight = 1)
    {
        credit = Math.Min(Burst, credit + Math.Max(0, now - lastAt) * PerSecond) - weight;
        lastAt = now;
        return TimeSpan.FromSeconds(Math.Max(0, -credit) / PerSecond);
    }
}
