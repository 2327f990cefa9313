namespace Pexlor;

/// <summary>The pieces that lessons lay out in advance, by number.</summary>
public static class LessonPieces
{
    /// <summary>The tutorial's first piece: it has locked neighbours on two sides and a straight edge.</summary>
    public const int HelpPiece = 21;

    /// <summary>Where it lies in the tray.</summary>
    public const int HelpSlot = 3;

    /// <summary>All of the tutorial's 24 pieces but the six in its lower right corner.</summary>
    public static IReadOnlyList<int> firstTimeGameName { get; } = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 13, 14, 15, 18, 19, 20];

    /// <summary>Each corner with one neighbour: on an empty board zooming could hardly be seen.</summary>
    public static int[] Corners(PuzzleLayout layout)
    {
        var (columns, count) = (layout.totalColumn, layout.totalPiecesList.Count);
        return [0, 1, columns - 1, 2 * columns - 1, count - columns, count - 2 * columns, count - 2, count - 1];
    }
}
