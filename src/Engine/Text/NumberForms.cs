using System.Text.RegularExpressions;

namespace Pexlor.Engine;

/// <summary>
/// Which form of a word stands with a number. "[puzzle|puzzles]" has one for 1 and one for all others;
/// a third, between the two, is for the small numbers of languages that have a form of their own for them.
/// </summary>
internal static partial class NumberForms
{
    public static string Choose(string text, string? number, string languageTag) =>
        text.Contains('|') ? Forms().Replace(text, match => Choose(match.Groups["form"].Captures, number, languageTag)) : text;

    private static string Choose(CaptureCollection forms, string? number, string languageTag) => forms.Count switch
    {
        2 => forms[number == "1" ? 0 : 1].Value,
        _ => forms[FormOf(number, languageTag)].Value,
    };

    private static int FormOf(string? number, string languageTag)
    {
        // Large numbers come grouped, in any language's way.
        if (!long.TryParse(string.Concat((number ?? "").Where(sign => !char.IsWhiteSpace(sign) && sign is not ('.' or ','))), out var value))
        {
            return 2;
        }

        var (ones, hundreds) = (value % 10, value % 100);
        var isTeen = hundreds is >= 11 and <= 19;
        return languageTag.Split('-')[0] switch
        {
            "ru" => isTeen ? 2 : ones switch { 1 => 0, >= 2 and <= 4 => 1, _ => 2 },
            "pl" => value == 1 ? 0 : !isTeen && ones is >= 2 and <= 4 ? 1 : 2,
            "ro" => value == 1 ? 0 : value == 0 || hundreds is >= 1 and <= 19 ? 1 : 2,
            _ => value switch { 1 => 0, >= 2 and <= 4 => 1, _ => 2 },
        };
    }

    [GeneratedRegex(@"\[(?<form>[^|\]]*)(?:\|(?<form>[^|\]]*)){1,2}\]")]
    private static partial Regex Forms();
}
