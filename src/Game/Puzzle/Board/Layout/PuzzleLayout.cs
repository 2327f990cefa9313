namespace Pexlor;

/// <summary>One puzzle's grid, parts and piece records. Board units are measured from the picture's centre, y up.</summary>
public sealed class PuzzleLayout
{
    public static readonly Vector2 BoardSize = new(Constants.totalWidth, Constants.totalHeight);

    public static IReadOnlyList<int> PieceCounts => Constants.PieceCounts;

    public required LayoutOptions Options { get; init; }

    public required int totalColumn { get; init; }

    public required int totalRow { get; init; }

    /// <summary>The x of each column's centre, left to right, and one closing value.</summary>
    public required IReadOnlyList<float> colToDist { get; init; }

    /// <summary>The y of each row's centre, top to bottom, and one closing value.</summary>
    public required IReadOnlyList<float> rowToDist { get; init; }

    public required IReadOnlyList<BoardPart> PartPicesPortrait { get; init; }

    public required IReadOnlyList<BoardPart> PartPicesLandscape { get; init; }

    /// <summary>Every piece, by number.</summary>
    public required IReadOnlyList<PiceDetails> totalPiecesList { get; init; }

    /// <summary>The black squares of a chessboard: their outlines hold every inner line of the cut exactly once.</summary>
    public IReadOnlyList<PiceDetails> SeamPieces => field ??= [.. totalPiecesList.Where(piece => (piece._ColumnId + piece._RowId) % 2 == 0)];

    /// <summary>The size of a cell.</summary>
    public Vector2 BoxSize => BoardSize / new Vector2(totalColumn, totalRow);

    /// <summary>The column whose centre is nearest; of two, the left one.</summary>
    public int FindColumnId(float x) => Nearest((x - colToDist[0]) / BoxSize.X, totalColumn);

    /// <summary>The row whose centre is nearest; of two, the upper one.</summary>
    public int FindRowId(float y) => Nearest((rowToDist[0] - y) / BoxSize.Y, totalRow);

    public Vector2 CellCentre(int column, int row) => new(colToDist[column], rowToDist[row]);

    /// <summary>The nearest cell centre, on a lattice that goes on beyond the picture.</summary>
    public Vector2 NearestCellCentre(Vector2 point)
    {
        var inside = CellCentre(FindColumnId(point.X), FindRowId(point.Y));
        return inside + Vector2.Round((point - inside) / BoxSize) * BoxSize;
    }

    /// <summary>The cell centre inside an area that is nearest to a point.</summary>
    public Vector2 NearestCellCentre(Vector2 point, BoardArea within) =>
        NearestCellCentre(BoardArea.Around(within.Centre, Vector2.Max(within.Size - BoxSize, Vector2.Zero)).Clamp(point));

    /// <summary>
    /// The cell for a piece that is let go at a point. One beside the picture must be in sight, or the piece would slip
    /// under the tray or out of the window; of a cell of the picture, which may be its place, a sliver is enough.
    /// </summary>
    public Vector2 LandingCell(Vector2 point, BoardArea visible)
    {
        var cell = NearestCellCentre(visible.Clamp(point));
        var inSight = NearestCellCentre(point, visible);
        return new Vector2(Math.Abs(cell.X) < BoardSize.X / 2 ? cell.X : inSight.X, Math.Abs(cell.Y) < BoardSize.Y / 2 ? cell.Y : inSight.Y);
    }

    /// <summary>The rectangle that the cells cover.</summary>
    public BoardArea AreaOf(CellBox box) => new(
        CellCentre(box.FirstColumn, box.LastRow) - BoxSize / 2,
        CellCentre(box.LastColumn, box.FirstRow) + BoxSize / 2);

    private static int Nearest(float cells, int count) => Math.Clamp((int)MathF.Ceiling(cells - 0.5f), 0, count - 1);
}
