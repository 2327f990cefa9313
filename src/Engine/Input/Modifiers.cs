namespace Pexlor.Engine;

/// <summary>The keys that change what another key or the wheel means.</summary>
[Flags]
public enum Modifiers
{
    None = 0,
    Shift = 1,

    /// <summary>Control, or Command on a Mac.</summary>
    Control = 2,
    Alt = 4,

    /// <summary>The key of the desktop itself: Windows or Super, and Control on a Mac.</summary>
    System = 8,
}
