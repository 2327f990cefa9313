namespace Pexlor.Engine;

/// <summary>Puts children into equal cells, row by row; with <see cref="Rows"/> set, column by column.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 Cell { get; set => Change(ref field, value); } = new(100);

    public Vector2 Spacing { get; set => Change(ref field, value); }

    /// <summary>A fixed number of columns; 0 for as many as fit.</summary>
    public int Columns { get; set => Change(ref field, value); }

    /// <summary>A fixed number of rows; the grid then grows sideways.</summary>
    public int Rows { get; set => Change(ref field, value); }

    /// <summary>Widens or narrows the cells so that the columns fill the group.</summary>
    public bool ExpandWidth { get; set => Change(ref field, value); }

    /// <summary>Lets a last row that is not full share its whole width.</summary>
    public bool FillsRow { get; set => Change(ref field, value); }

    /// <summary>Lowers the cells when the group is too low for all rows.</summary>
    public bool FitsHeight { get; set => Change(ref field, value); }

    public override Vector2 Measure()
    {
        var (counts, cell) = Shape(Members().Count);
        return Extent(counts, cell) + Padding.Total;
    }

    protected override void Arrange()
    {
        var members = Members();
        var (counts, cell) = Shape(members.Count);
        var origin = (InnerSize - Extent(counts, cell)) * Bias;
        for (var i = 0; i < members.Count; i++)
        {
            var place = Rows > 0 ? new Vector2(i / Rows, i % Rows) : new Vector2(i % (int)counts.X, i / (int)counts.X);
            var own = FillsRow && Rows == 0 && members.Count - ((int)place.Y * (int)counts.X) is var rest && rest < counts.X
                ? cell with { X = (Extent(counts, cell).X + Spacing.X) / rest - Spacing.X }
                : cell;
            Place(members[i], origin + place * (own + Spacing), own);
        }
    }

    private Vector2 Extent(Vector2 counts, Vector2 cell) => Vector2.Max(Vector2.Zero, counts * (cell + Spacing) - Spacing);

    private (Vector2 Counts, Vector2 Cell) Shape(int count)
    {
        if (Rows > 0)
        {
            return (new Vector2((count + Rows - 1) / Rows, Rows), Cell);
        }

        var room = InnerSize.X + Spacing.X;
        var columns = Columns > 0 ? Columns : Math.Max(1, (int)((room + 0.01f) / (Cell.X + Spacing.X)));
        var rows = (count + columns - 1) / columns;
        var height = FitsHeight && rows > 0 ? Math.Min(Cell.Y, (InnerSize.Y + Spacing.Y) / rows - Spacing.Y) : Cell.Y;
        return (new Vector2(columns, rows), new Vector2(ExpandWidth ? room / columns - Spacing.X : Cell.X, height));
    }
}
