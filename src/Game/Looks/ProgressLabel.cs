namespace Pexlor;

/// <summary>Repeats a progress bar's dark label in white where the fill covers it.</summary>
public sealed class ProgressLabel : Component
{
    [Child("Label")] private Text label = null!;
    [Child("Fill")] private Image fill = null!;
    [Child("OnFill")] private Mask covered = null!;
    [Child("OnFill/Label")] private Text lightLabel = null!;

    protected override void LateUpdate()
    {
        lightLabel.Value = label.Value;

        // The shortest fill is still as wide as its two round ends.
        var bar = fill.Node.Size;
        var filled = fill.FillAmount > 0 ? Math.Max(bar.X * fill.FillAmount, bar.Y) : 0;
        var uncovered = new Edges(Left: 0, Top: 0, Right: bar.X - filled, Bottom: 0);
        if (covered.Padding != uncovered)
        {
            covered.Padding = uncovered;
        }
    }
}
