using System.Text.RegularExpressions;

namespace Pexlor;

/// <summary>The texts name the keys of a PC. On a Mac they are others.</summary>
internal static partial class MacKeys
{
    public static string Name(string text) => ControlKey().Replace(text, "⌘").Replace("F11", "⌃⌘F");

    [GeneratedRegex(@"(Ctrl|Strg)\+")]
    private static partial Regex ControlKey();
}
