namespace Pexlor.Engine;

/// <summary>The only source of date and time for the game.</summary>
public static class Clock
{
    // After a hitch, things go on from where they were instead of jumping to their end.
    private const double LongestDelta = 1.0 / 3;

    private static DateTime start = DateTime.UtcNow;
    private static bool followsSystem = true;

    /// <summary>How fast game time runs; 0 stops it.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Game seconds since the last frame.</summary>
    public static float Delta { get; private set; }

    public static float RealDelta { get; private set; }

    public static double GameTime { get; private set; }

    /// <summary>Seconds since the start, pauses and sleep included.</summary>
    public static double RealTime { get; private set; }

    public static long Frame { get; private set; }

    public static TimeZoneInfo Zone { get => field ?? TimeZoneInfo.Local; set; }

    /// <summary>The device's time, which a player can set as they like.</summary>
    public static DateTime UtcNow => followsSystem ? DateTime.UtcNow : TrustedUtcNow + DeviceError;

    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    /// <summary>The time at the start plus real time since: setting the device's clock does not move it.</summary>
    public static DateTime TrustedUtcNow => start.AddSeconds(RealTime);

    /// <summary>For tests: by how much the device's clock has been set forward.</summary>
    public static TimeSpan DeviceError { get; set; }

    /// <summary>Lets real time pass without a frame and without game time.</summary>
    public static void Skip(double seconds) => RealTime += seconds;

    internal static void Tick(double seconds)
    {
        var gameSeconds = Math.Min(seconds, LongestDelta) * Scale;
        Frame++;
        RealDelta = (float)seconds;
        RealTime += seconds;
        Delta = (float)gameSeconds;
        GameTime += gameSeconds;
    }

    internal static void Reset(DateTime? utcStart)
    {
        followsSystem = utcStart is null;
        start = DateTime.SpecifyKind(utcStart ?? DateTime.UtcNow, DateTimeKind.Utc);
        Zone = followsSystem ? null! : TimeZoneInfo.Utc;
        DeviceError = default;
        Scale = 1;
        GameTime = RealTime = Delta = RealDelta = Frame = 0;
    }
}
