namespace Pexlor.Engine;

/// <summary>One press or release of a key; a held key repeats.</summary>
public readonly record struct KeyEvent(Key Key, Modifiers Modifiers = Modifiers.None, bool IsRepeat = false)
{
    public bool Shift => Modifiers.HasFlag(Modifiers.Shift);

    /// <summary>Not together with Alt: that is how some keyboards send AltGr, which types letters.</summary>
    public bool Control => Modifiers.HasFlag(Modifiers.Control) && !Alt;

    public bool Alt => Modifiers.HasFlag(Modifiers.Alt);

    /// <summary>Switches windows or opens a menu of the desktop, though the window hears of it too.</summary>
    public bool IsForSystem => Modifiers.HasFlag(Modifiers.System) || (Key == Key.Escape && (Modifiers & (Modifiers.Control | Modifiers.Alt)) != 0);
}
