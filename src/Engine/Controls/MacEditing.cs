namespace Pexlor.Engine;

/// <summary>In a text, a Mac's Command key takes the arrows to the ends of the line, and its Option key by a word.</summary>
internal static class MacEditing
{
    /// <summary>The keys that mean the same elsewhere.</summary>
    public static KeyEvent Translate(KeyEvent e) => e switch
    {
        { Control: true, Key: Key.Left or Key.Right } => Plain(e) with { Key = e.Key == Key.Left ? Key.Home : Key.End },
        { Control: true, Key: Key.Up or Key.Down } => e with { Key = e.Key == Key.Up ? Key.Home : Key.End },
        { Alt: true, Key: Key.Left or Key.Right or Key.Backspace or Key.Delete } => e with { Modifiers = (e.Modifiers & ~Modifiers.Alt) | Modifiers.Control },
        _ => e,
    };

    private static KeyEvent Plain(KeyEvent e) => e with { Modifiers = e.Modifiers & ~Modifiers.Control };
}
