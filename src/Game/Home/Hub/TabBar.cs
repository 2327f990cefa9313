namespace Pexlor;

/// <summary>
/// Gives the tabs equal widths, but more to one whose word needs it. While there are too few to fill the bar, they keep together in its middle.
/// </summary>
public sealed class TabBar : LayoutGroup
{
    private const float WordMargin = 6;

    public float Spacing { get; set; }

    public float WidestTab { get; set; }

    public override Vector2 Measure() => Node.Size;

    protected override void Arrange()
    {
        var tabs = Members();
        var room = Math.Min(InnerSize.X, WidestTab * tabs.Count);
        var x = (InnerSize.X - room) / 2;
        var widths = Share(room - Spacing * (tabs.Count - 1), [.. tabs.Select(WordWidth)]);
        foreach (var (tab, width) in tabs.Zip(widths))
        {
            Place(tab, new Vector2(x, 0), tab.Size with { X = width });
            x += width + Spacing;
        }
    }

    private static float WordWidth(Node tab) => PreferredSizeOf(tab.Child("Label")!).X + 2 * WordMargin;

    private static IEnumerable<float> Share(float room, float[] needs)
    {
        if (needs.Sum() >= room)
        {
            return needs.Select(need => need * room / needs.Sum());
        }

        // Whoever needs more than the others' part takes it from them, which may leave the next one short.
        var (part, open) = (room / needs.Length, needs.Length);
        foreach (var need in needs.OrderDescending())
        {
            if (need <= part)
            {
                break;
            }

            (room, open) = (room - need, open - 1);
            part = room / open;
        }

        return needs.Select(need => Math.Max(need, part));
    }
}
