using System.Globalization;
using System.Text;

namespace Pexlor;

/// <summary>What counts as a nickname.</summary>
public static class Nickname
{
    public const int MaxLength = 20;

    /// <summary>Drops control characters, trims, and cuts after 20 characters as a reader counts them.</summary>
    public static string Clean(string typed)
    {
        var text = new StringInfo(string.Concat(typed.EnumerateRunes().Where(IsPrintable)).Trim());
        return text.LengthInTextElements > MaxLength ? text.SubstringByTextElements(0, MaxLength).TrimEnd() : text.String;
    }

    /// <summary>"NA" is what the cloud record holds for a name that was never chosen.</summary>
    public static bool IsChosen(string nickname) => nickname is not ("" or "NA");

    // U+FFFE and U+FFFF are not allowed in XML and would make the profile impossible to save.
    private static bool IsPrintable(Rune rune) => !Rune.IsControl(rune) && rune.Value is not (0xFFFE or 0xFFFF);
}
