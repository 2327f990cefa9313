namespace Pexlor.Engine;

/// <summary>One press or release of a key; a held key repeats.</summary>
public readonly record struct KeyEvent(Key Key, Modifiers Modifiers = Modifiers.None, bool IsRepeat = false)
{
    public bool Shift => Modifiers.HasFlag(Modifiers.Shift);

    public bool Control => Modifiers.HasFlag(Modifiers.Control);
}
