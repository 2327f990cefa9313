namespace Pexlor.Engine;

/// <summary>Places the active children of its object.</summary>
public abstract class LayoutGroup : Layout
{
    private const float RoundingError = 0.005f;

    private readonly List<Node> members = [];

    public Edges Padding { get; set => Change(ref field, value); }

    public Alignment Align { get; set => Change(ref field, value); }

    protected Vector2 Bias => Align.Bias();

    protected Vector2 InnerSize => Node.Size - Padding.Total;

    /// <summary>The size that holds all children, padding included.</summary>
    public abstract Vector2 Measure();

    protected List<Node> Members()
    {
        members.Clear();
        for (var i = 0; i < Node.Children.Count; i++)
        {
            if (Node.Children[i] is { ActiveSelf: true } child && child.Get<LayoutElement>() is not { Enabled: true, Ignore: true })
            {
                members.Add(child);
            }
        }

        return members;
    }

    /// <summary>Puts a child's upper left corner at a distance (y down) from the upper left corner inside the padding.</summary>
    protected void Place(Node child, Vector2 corner, Vector2 size)
    {
        child.AnchorMin = child.AnchorMax = Vector2.UnitY;

        // A child that fits itself would otherwise undo a rounding error in every pass, and the screen never come to rest.
        if (Vector2.Distance(child.SizeDelta, size) > RoundingError)
        {
            child.SizeDelta = size;
        }

        child.AnchoredPosition = new Vector2(
            Padding.Left + corner.X + size.X * child.Pivot.X,
            -(Padding.Top + corner.Y + size.Y * (1 - child.Pivot.Y)));
    }
}
