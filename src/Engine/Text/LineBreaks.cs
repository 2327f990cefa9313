namespace Pexlor.Engine;

/// <summary>Where a line may end: after spaces and the hyphens between words, and between the characters of Japanese and Chinese.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "、。，．・：；？！ー〜～…）」』】〕〉》］｝”’々ゝゞぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ％!?,.:;)]%";
    private const string NeverLast = "（「『【〔〈《［｛“‘([";

    /// <summary>Spaces that vanish at the end of a line; no-break spaces are not among them.</summary>
    public static bool IsSpace(char character) => character is ' ' or '\t' or '\r' or '\n' or '\u3000' or '\u200B';

    public static bool AllowedBefore(string text, int index)
    {
        var (before, after) = (text[index - 1], text[index]);
        if (IsSpace(after) || NeverFirst.Contains(after) || NeverLast.Contains(before) || IsClosingFigure(text, index))
        {
            return false;
        }

        return IsSpace(before) || (before is '-' or '–' or '—' && char.IsLetter(after) && !IsFigure(text, index - 2)) || IsUnspaced(before) || IsUnspaced(after);
    }

    /// <summary>
    /// A line ends here only when it can end nowhere else: between two katakana, which usually belong to one word,
    /// before a dash, and after a word of one letter, which Czech, Polish and Slovak never leave behind.
    /// </summary>
    public static bool IsLastResort(string text, int index) =>
        (IsKatakana(text[index - 1]) && IsKatakana(text[index])) || text[index] is '–' or '—' || IsAfterLoneLetter(text, index);

    // "Puzzles to solve: 15" keeps its last word with the figure.
    private static bool IsClosingFigure(string text, int index) =>
        char.IsAsciiDigit(text[index]) && !text.AsSpan(index).ContainsAnyExcept("0123456789,.");

    private static bool IsAfterLoneLetter(string text, int index) =>
        index >= 2 && text[index - 1] == ' ' && IsAlphabetic(text[index - 2]) && (index == 2 || char.IsWhiteSpace(text[index - 3]));

    // A Korean word of one syllable is a word like any other.
    private static bool IsAlphabetic(char character) => character < '\u0530' && char.IsLetter(character);

    private static bool IsKatakana(char character) => character is >= '\u30A1' and <= '\u30FF' and not '・';

    // "70-piece" stays whole.
    private static bool IsFigure(string text, int index) => index >= 0 && char.IsAsciiDigit(text[index]);

    // Korean is written with spaces and breaks at them.
    private static bool IsUnspaced(char character) =>
        character is (>= '\u2E80' and <= '\u30FF') or (>= '\u3400' and <= '\u9FFF') or (>= '\uF900' and <= '\uFAFF') or (>= '\uFF00' and <= '\uFF9F');
}
