namespace Pexlor;

/// <summary>What a piece is worth on a shared board.</summary>
public static class PieceScore
{
    private const int LastPieces = 5;

    /// <summary>Whether so few pieces are loose that each is worth the most.</summary>
    public static bool IsEndgame(int loose) => loose <= LastPieces;

    /// <summary>The points for a piece that is still loose.</summary>
    public static int Of(PiceDetails piece, BoardState board) => Of(piece, board.UnlockedCount, neighbour => neighbour._IsFixed);

    /// <summary>The points for each piece that a move has just locked, as if they had locked one after the other, the dropped one first.</summary>
    public static List<(PiceDetails Piece, int Points)> Of(DropResult move, BoardState board)
    {
        var waiting = move.Locked.ToHashSet();
        List<(PiceDetails, int)> scored = [];
        foreach (var piece in move.Locked.OrderBy(piece => piece != move.Piece))
        {
            // The dropped piece still counts as loose when it is scored; those that it brings along no longer do.
            waiting.Remove(piece);
            var loose = board.UnlockedCount + waiting.Count + (piece == move.Piece ? 1 : 0);
            scored.Add((piece, Of(piece, loose, neighbour => neighbour._IsFixed && !waiting.Contains(neighbour))));
        }

        return scored;
    }

    private static int Of(PiceDetails piece, int loose, Func<PiceDetails, bool> isLocked) =>
        IsEndgame(loose) ? 5 : piece._IsCornerPice ? 2 : piece._AdjacentPieces.Any(isLocked) ? 3 : 1;
}
