namespace Pexlor;

/// <summary>
/// Gives the tabs equal widths, but more to one whose word needs it. While there are too few to fill the bar, they keep together in its middle.
/// </summary>
public sealed class TabBar : LayoutGroup
{
    private const float WordMargin = 6;
    private const float WordGap = 14;

    private readonly List<float> needs = [];

    public float Spacing { get; set; }

    public float WidestTab { get; set; }

    /// <summary>Whether each name stands beside its icon instead of below it.</summary>
    public bool NamesBeside { get; set; }

    public override Vector2 Measure() => Node.Size;

    protected override void Arrange()
    {
        var tabs = Members();
        var width = Math.Min(InnerSize.X, WidestTab * tabs.Count);
        var room = width - Spacing * (tabs.Count - 1);
        var needed = 0f;
        needs.Clear();
        foreach (var tab in tabs)
        {
            needs.Add(PreferredSizeOf(tab.Child("Label")!).X + 2 * WordMargin + (NamesBeside ? tab.Child("Icon")!.Width + WordGap : 0));
            needed += needs[^1];
        }

        var squeeze = Math.Min(1, room / needed);
        var part = squeeze < 1 ? 0 : PartOfOthers(room);
        var x = (InnerSize.X - width) / 2;
        for (var i = 0; i < tabs.Count; i++)
        {
            var size = tabs[i].Size with { X = Math.Max(needs[i] * squeeze, part) };
            Place(tabs[i], new Vector2(x, 0), size);
            if (NamesBeside)
            {
                PutNameBesideIcon(tabs[i], Math.Min(needs[i], size.X) - 2 * WordMargin);
            }

            x += size.X + Spacing;
        }
    }

    private static void PutNameBesideIcon(Node tab, float width)
    {
        var (icon, label) = (tab.Child("Icon")!, tab.Child("Label")!);
        label.Width = width - icon.Width - WordGap;
        Put(icon, (icon.Width - width) / 2);
        Put(label, (width - label.Width) / 2);

        // Whatever else is part of the tab is a mark on the corner of its icon.
        foreach (var mark in tab.Children)
        {
            if (mark != icon && mark != label)
            {
                Put(mark, icon.AnchoredPosition.X + icon.Width / 2 + (mark.Pivot.X - 0.5f) * mark.Width);
            }
        }

        static void Put(Node node, float x) => node.AnchoredPosition = node.AnchoredPosition with { X = x };
    }

    /// <summary>What each of those gets who need no more. Whoever does takes it from the others, which may leave the next one short.</summary>
    private float PartOfOthers(float room)
    {
        var (part, next) = (float.MaxValue, room / needs.Count);
        while (next < part)
        {
            part = next;
            var (left, others) = (room, 0);
            foreach (var need in needs)
            {
                left -= need > part ? need : 0;
                others += need > part ? 0 : 1;
            }

            next = others > 0 ? left / others : part;
        }

        return part;
    }
}
