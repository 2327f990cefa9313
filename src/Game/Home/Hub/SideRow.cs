namespace Pexlor;

/// <summary>Spreads six round buttons over its width. Fewer keep the same distance, in the middle.</summary>
public sealed class SideRow : LayoutGroup
{
    public const int Places = 6;

    private const float WidestTag = 150;
    private const float Gap = 12;

    public override Vector2 Measure() => Node.Size;

    protected override void Arrange()
    {
        var buttons = Members();
        var tag = Math.Min(WidestTag, (InnerSize.X - (Places - 1) * Gap) / Places);
        var pitch = (InnerSize.X - tag) / (Places - 1);
        var middle = (InnerSize.X - pitch * (buttons.Count - 1)) / 2;
        foreach (var button in buttons)
        {
            Place(button, new Vector2(middle - button.Width / 2, 0), button.Size);
            middle += pitch;
        }
    }
}
