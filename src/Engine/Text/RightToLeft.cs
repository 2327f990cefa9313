using System.Text;

namespace Pexlor.Engine;

/// <summary>Tells the stretches of a text that are read from right to left, such as a name in Hebrew or Arabic. The text around them runs to the right.</summary>
internal static class RightToLeft
{
    /// <param name="followsOne">Whether the character before belongs to such a stretch, which spaces and marks between its words do not end.</param>
    public static bool At(string text, int index, bool followsOne)
    {
        while (followsOne && index < text.Length && !char.IsLetterOrDigit(text, index))
        {
            index++;
        }

        return index < text.Length && Rune.TryGetRuneAt(text, index, out var letter) && !Rune.IsDigit(letter)
            && letter.Value is (>= 0x590 and < 0x900) or (>= 0xFB1D and < 0xFE00) or (>= 0xFE70 and < 0xFEFF) or (>= 0x10800 and < 0x11000) or (>= 0x1E800 and < 0x1F000);
    }
}
