using System.Globalization;

namespace Pexlor;

/// <summary>Beside a text of one line whose width is given: shows a name, and cuts it where it would have to shrink too far.</summary>
public sealed class NameLabel : Component
{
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
        text.Value = whole;
        for (var kept = letters.LengthInTextElements - 1; kept >= FewestLetters && IsTooWide; kept--)
        {
            text.Value = letters.SubstringByTextElements(0, kept).TrimEnd() + "…";
        }
    }
}
