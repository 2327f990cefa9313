namespace Pexlor;

/// <summary>Which piece a computer player takes: the border first, and now and then one that the player was about to place.</summary>
/// <param name="stealCount">It goes after the player's pieces once they have locked this many: from the first number to below the second.</param>
public sealed class PieceChoice(IReadOnlyList<int> stealCount, Random random)
{
    private PiceDetails? lastPiece;
    private int playerPiecePutCount;

    /// <summary>To be told every move on the board.</summary>
    public void Watch(DropResult move)
    {
        if (move is { isOwnedPieceFlag: true, Locked.Count: > 0 })
        {
            lastPiece = move.Piece;
            playerPiecePutCount += move.Dropped.Count <= 3 ? 1 : 0;
        }
    }

    /// <summary>None when the board is full.</summary>
    /// <param name="board">The shared board.</param>
    /// <param name="held">The piece in the player's hand.</param>
    public PiceDetails? Find_PieceId_ToPut(BoardState board, PiceDetails? held)
    {
        var candidates = board.remainingPieces(random);
        var border = Array.Find(candidates, piece => piece._IsCornerPice);
        var usual = border ?? candidates.FirstOrDefault();
        if (stealCount is not [var least, var below, ..] || playerPiecePutCount < random.Next(least, Math.Max(least, below)))
        {
            return usual;
        }

        var beside = border is null ? Array.FindAll(lastPiece?._AdjacentPieces ?? [], piece => !piece._IsFixed) : [];
        if ((held ?? (beside.Length > 0 ? beside[random.Next(beside.Length)] : null)) is not { } stolen)
        {
            return usual;
        }

        playerPiecePutCount = 0;
        return stolen;
    }
}
