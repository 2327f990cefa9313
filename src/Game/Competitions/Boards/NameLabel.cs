using System.Globalization;

namespace Pexlor;

/// <summary>Beside a text of one line: shows a name, which is cut when it is long, and sooner where it would have to shrink too far.</summary>
public sealed class NameLabel : Component
{
    private const int MostLetters = 15;
    private const int LettersOfLong = 12;
    private const int FewestLetters = 4;
    private const float SmallestShrink = 0.75f;

    [Child(".")] private Text text = null!;

    private string whole = "";

    private bool IsTooWide => text.PreferredSize.X * SmallestShrink > Node.Width;

    public void Show(string name)
    {
        whole = name;
        Cut();
    }

    protected override void Resized() => Cut();

    private void Cut()
    {
        var letters = new StringInfo(whole);
        var isLong = letters.LengthInTextElements > MostLetters;
        text.Value = whole;
        for (var kept = Math.Min(letters.LengthInTextElements - 1, LettersOfLong); kept >= FewestLetters && (isLong || IsTooWide); kept--)
        {
            text.Value = letters.SubstringByTextElements(0, kept).TrimEnd() + "...";
            isLong = false;
        }
    }
}
