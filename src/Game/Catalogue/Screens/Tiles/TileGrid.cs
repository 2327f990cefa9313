namespace Pexlor;

/// <summary>A grid of any length inside an upright list. Only the tiles in sight and a margin exist; those that leave are used again.</summary>
public sealed class TileGrid : Component
{
    private const float Margin = 400;
    private const int ShortListColumns = 3;

    private readonly Dictionary<int, Node> shown = [];
    private readonly Stack<Node> spare = [];

    private ScrollView list = null!;
    private Action<Node, int> bind = (_, _) => { };
    private (int First, int End, Vector2 Cell) arranged;

    /// <summary>The template of a tile.</summary>
    public string Tile { get; set; } = "";

    /// <summary>Tiles grow until another of this width fits beside them; without it each has a line to itself.</summary>
    public float LeastWidth { get; set; }

    /// <summary>A tile's height is this share of its width, plus <see cref="ExtraHeight"/>.</summary>
    public float Aspect { get; set; }

    public float ExtraHeight { get; set; }

    public Vector2 Spacing { get; set; }

    public int Count { get; private set; }

    // A short list is shown larger rather than in one thin line.
    private int Columns => LeastWidth > 0 ? Math.Clamp((int)((Node.Width + Spacing.X) / (LeastWidth + Spacing.X)), 1, Math.Max(ShortListColumns, (Count + 1) / 2)) : 1;

    private Vector2 Cell => (Node.Width + Spacing.X) / Columns - Spacing.X is var width ? new(width, MathF.Round(width * Aspect + ExtraHeight)) : default;

    /// <summary>Shows a list, or the same one after a change.</summary>
    /// <param name="count">Its length.</param>
    /// <param name="fill">Makes a tile show the entry with this index, whatever it showed before.</param>
    public void Show<T>(int count, Action<T, int> fill) where T : Component
    {
        (Count, bind) = (count, (tile, index) => fill(tile.Get<T>()!, index));
        foreach (var (index, tile) in shown.Where(entry => entry.Key < count))
        {
            bind(tile, index);
        }

        Arrange();
    }

    protected override void Wake() => list = Node.GetAbove<ScrollView>()!;

    protected override void Enable() => list.OnScroll += Arrange;

    protected override void LateUpdate() => Arrange();

    protected override void Disable() => list.OnScroll -= Arrange;

    private void Arrange()
    {
        if (!IsLive)
        {
            return;
        }

        var (columns, cell) = (Columns, Cell);
        var step = cell + Spacing;
        Node.Height = Math.Max(0, (Count + columns - 1) / columns * step.Y - Spacing.Y);
        Layout.Settle();

        var view = list.Content.Parent!;
        var above = Node.Rect.Max.Y - Node.FromWorld(view.ToWorld(view.Rect.Max)).Y;
        var first = Math.Clamp((int)((above - Margin) / step.Y) * columns, 0, Count);
        var end = Math.Clamp((int)MathF.Ceiling((above + list.ViewLength + Margin) / step.Y) * columns, first, Count);
        if (arranged != (first, end, cell))
        {
            arranged = (first, end, cell);
            Lay(first, end);
        }
    }

    private void Lay(int first, int end)
    {
        foreach (var (index, tile) in shown.Where(entry => entry.Key < first || entry.Key >= end).ToList())
        {
            shown.Remove(index);
            tile.ActiveSelf = false;
            tile.Name = "Spare";
            spare.Push(tile);
        }

        var (columns, cell) = (Columns, Cell);
        for (var index = first; index < end; index++)
        {
            if (!shown.TryGetValue(index, out var tile))
            {
                tile = shown[index] = spare.Count > 0 ? spare.Pop() : Template.Spawn(Tile, Node)!;
                tile.AnchorMin = tile.AnchorMax = Vector2.UnitY;
                tile.ActiveSelf = true;
                bind(tile, index);
            }

            tile.Size = cell;
            tile.AnchoredPosition = (new Vector2(index % columns, index / columns) * (cell + Spacing) + cell / 2) * new Vector2(1, -1);
        }
    }
}
