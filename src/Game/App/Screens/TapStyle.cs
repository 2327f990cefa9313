namespace Pexlor;

/// <summary>Beside a button: how its click differs from the usual one.</summary>
public sealed class TapStyle : Component
{
    /// <summary>The sound in place of the tap; empty for none.</summary>
    public string? Sound { get; set; }

    /// <summary>Whether clicks in quick succession all count.</summary>
    public bool Repeats { get; set; }
}
