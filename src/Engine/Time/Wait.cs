namespace Pexlor.Engine;

/// <summary>What a routine can yield, beside null (the next frame) and another routine. A wait can be shared and reused.</summary>
public sealed class Wait
{
    private Wait()
    {
    }

    /// <summary>Goes on after this frame has been laid out and drawn.</summary>
    public static Wait EndOfFrame { get; } = new();

    internal double Duration { get; private init; }

    internal bool InRealTime { get; private init; }

    internal Func<bool>? Condition { get; private init; }

    public static Wait Seconds(double seconds) => new() { Duration = seconds };

    public static Wait RealSeconds(double seconds) => new() { Duration = seconds, InRealTime = true };

    public static Wait Until(Func<bool> condition) => new() { Condition = condition };
}
