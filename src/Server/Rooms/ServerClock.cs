using System.Diagnostics;

namespace Pexlor.Server;

/// <summary>Unix seconds that never jump, whatever is done to the machine's clock while the server runs.</summary>
internal static class ServerClock
{
    private static readonly double StartedAt = (DateTime.UtcNow - DateTime.UnixEpoch).TotalSeconds;
    private static readonly long StartStamp = Stopwatch.GetTimestamp();

    public static double Now => StartedAt + Stopwatch.GetElapsedTime(StartStamp).TotalSeconds;
}
