namespace Pexlor;

/// <summary>Beside a button: how its click differs from the usual one.</summary>
public sealed class TapStyle : Component
{
    /// <summary>The sound in place of the tap; empty for none.</summary>
    public string? Sound { get; set; }

    /// <summary>Seconds after a click in which another is not heard, in place of the usual span; with 0, all clicks count.</summary>
    public float? RepeatBlock { get; set; }
}
