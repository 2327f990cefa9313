namespace Pexlor;

/// <summary>
/// A grid of any length inside an upright list. Only the tiles in sight and a margin exist; those that leave are used again.
/// Children from the template come first, and have a cell each while they are active.
/// </summary>
public sealed class TileGrid : Component
{
    private const float Margin = 400;
    private const int ShortListColumns = 3;

    private readonly Dictionary<int, Node> shown = [];
    private readonly Stack<Node> spare = [];

    private ScrollView list = null!;
    private Node[] leading = [];
    private Action<Node, int> bind = (_, _) => { };
    private (int First, int End, int Lead, Vector2 Cell) arranged;

    /// <summary>The template of a tile.</summary>
    public string Tile { get; set; } = "";

    /// <summary>Tiles grow until another of this width fits beside them; without it each has a line to itself.</summary>
    public float LeastWidth { get; set; }

    /// <summary>A tile's height is this share of its width, plus <see cref="ExtraHeight"/>. Without it tiles keep their height and only fill the line.</summary>
    public float Aspect { get; set; }

    public float ExtraHeight { get; set; }

    public Vector2 Spacing { get; set; }

    public int Count { get; private set; }

    private int Columns
    {
        get
        {
            var fitting = LeastWidth > 0 ? Math.Max(1, (int)((Node.Width + Spacing.X) / (LeastWidth + Spacing.X))) : 1;

            // A short list is shown larger rather than in one thin line, where tiles can grow.
            return Aspect > 0 ? Math.Min(fitting, Math.Max(ShortListColumns, (Count + 1) / 2)) : fitting;
        }
    }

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

    protected override void Wake() => (list, leading) = (Node.GetAbove<ScrollView>()!, [.. Node.Children]);

    protected override void Enable()
    {
        list.OnScroll += Arrange;
        Screen.Resized += OnWindowResized;
    }

    protected override void LateUpdate() => Arrange();

    protected override void Disable()
    {
        list.OnScroll -= Arrange;
        Screen.Resized -= OnWindowResized;
    }

    // At once, so that the list finds its place again in the new columns.
    private void OnWindowResized()
    {
        Layout.Settle();
        Arrange();
    }

    private void Arrange()
    {
        if (!IsLive)
        {
            return;
        }

        var (columns, cell, lead) = (Columns, Cell, leading.Count(child => child.ActiveSelf));
        var step = cell + Spacing;
        Node.Height = Math.Max(0, (lead + Count + columns - 1) / columns * step.Y - Spacing.Y);
        Layout.Settle();

        var view = list.Content.Parent!;
        var above = Node.Rect.Max.Y - Node.FromWorld(view.ToWorld(view.Rect.Max)).Y;
        var first = Math.Clamp((int)((above - Margin) / step.Y) * columns - lead, 0, Count);
        var end = Math.Clamp((int)MathF.Ceiling((above + list.ViewLength + Margin) / step.Y) * columns - lead, first, Count);
        if (arranged != (first, end, lead, cell))
        {
            arranged = (first, end, lead, cell);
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

        var place = 0;
        foreach (var child in leading.Where(child => child.ActiveSelf))
        {
            Put(child, place++);
        }

        for (var index = first; index < end; index++)
        {
            if (!shown.TryGetValue(index, out var tile))
            {
                tile = shown[index] = spare.Count > 0 ? spare.Pop() : Template.Spawn(Tile, Node)!;
                tile.ActiveSelf = true;
                bind(tile, index);
            }

            Put(tile, place + index);
        }
    }

    private void Put(Node tile, int place)
    {
        var (columns, cell) = (Columns, Cell);
        tile.AnchorMin = tile.AnchorMax = Vector2.UnitY;
        tile.Size = cell;
        tile.AnchoredPosition = (new Vector2(place % columns, place / columns) * (cell + Spacing) + cell / 2) * new Vector2(1, -1);
    }
}
