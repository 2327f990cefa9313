namespace Pexlor.Studio;

/// <summary>The grid of one piece count and how the split view divides it in each orientation.</summary>
internal sealed record CutPlan(int Columns, int Rows, PartGrid Portrait, PartGrid Landscape)
{
    public static readonly Vector2 BoardSize = new(1500, 1080);

    // A part has about the shape of the free table in its orientation, so its pieces come out as large as can be.
    public static IReadOnlyList<CutPlan> All { get; } =
    [
        new(6, 4, Portrait: new(1, 1), Landscape: new(1, 1)),
        new(7, 5, Portrait: new(2, 1), Landscape: new(1, 1)),
        new(10, 7, Portrait: new(2, 1), Landscape: new(2, 2)),
        new(14, 10, Portrait: new(3, 2), Landscape: new(2, 2)),
        new(16, 11, Portrait: new(3, 2), Landscape: new(2, 2)),
        new(20, 14, Portrait: new(4, 2), Landscape: new(3, 3)),
        new(30, 21, Portrait: new(5, 3), Landscape: new(3, 3)),
        new(35, 24, Portrait: new(5, 3), Landscape: new(3, 3)),
    ];

    public int Count => Columns * Rows;

    public Vector2 Cell => BoardSize / new Vector2(Columns, Rows);

    /// <summary>A place on the grid in board units: from the picture's centre, y up. Whole numbers are cell corners.</summary>
    public Vector2 At(double column, double row) => new(
        (float)((column / Columns - 0.5) * BoardSize.X),
        (float)((0.5 - row / Rows) * BoardSize.Y));
}
