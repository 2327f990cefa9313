namespace Pexlor.Engine;

/// <summary>The keys that the game tells apart.</summary>
public enum Key
{
    None, Escape, Enter, Space, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Plus, Minus,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Other,
}

[Flags]
public enum Modifiers
{
    None = 0,
    Shift = 1,

    /// <summary>Control, or Command on a Mac.</summary>
    Control = 2,
    Alt = 4,
}

public readonly record struct KeyEvent(Key Key, Modifiers Modifiers = Modifiers.None, bool IsRepeat = false)
{
    public bool Shift => Modifiers.HasFlag(Modifiers.Shift);

    public bool Control => Modifiers.HasFlag(Modifiers.Control);
}
