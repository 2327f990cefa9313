using System.Globalization;
using System.Text;

namespace Pexlor;

/// <summary>What counts as a nickname.</summary>
public static class Nickname
{
    public const int MaxLength = 20;

    /// <summary>Of the longest characters, such as flags and families. Another player's row can have thousands of accents on one letter, which would hold up a whole ranking.</summary>
    private const int MostRunes = 16 * MaxLength;

    private const int ZeroWidthNonJoiner = 0x200C, ZeroWidthJoiner = 0x200D, BrailleBlank = 0x2800;

    /// <summary>Letters by their category, and nothing to the eye.</summary>
    private static readonly int[] Fillers = [0x115F, 0x1160, 0x3164, 0xFFA0];

    /// <summary>Drops what nobody can see or what turns the text around it, trims, and cuts after 20 characters as a reader counts them.</summary>
    public static string Clean(string typed)
    {
        var runes = typed.EnumerateRunes().Where(IsPrintable).Take(MostRunes).ToList();
        var text = new StringInfo(runes.Exists(IsVisible) ? string.Concat(runes).Trim() : "");
        return text.LengthInTextElements > MaxLength ? text.SubstringByTextElements(0, MaxLength).TrimEnd() : text.String;
    }

    public static bool IsChosen(string nickname) => nickname.Length > 0;

    // U+FFFE and U+FFFF are not allowed in XML and would make the profile impossible to save.
    private static bool IsPrintable(Rune rune) => rune.Value is not (0xFFFE or 0xFFFF or BrailleBlank) && !Fillers.Contains(rune.Value) && Rune.GetUnicodeCategory(rune) switch
    {
        UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator => false,
        UnicodeCategory.Format => IsJoint(rune),
        _ => true,
    };

    // Some scripts and many emoji are written with these; the last are the letters within flags.
    private static bool IsJoint(Rune rune) => rune.Value is ZeroWidthNonJoiner or ZeroWidthJoiner or (>= 0xE0020 and <= 0xE007F);

    private static bool IsVisible(Rune rune) =>
        !Rune.IsWhiteSpace(rune) && Rune.GetUnicodeCategory(rune) is not (UnicodeCategory.Format or UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark);
}
