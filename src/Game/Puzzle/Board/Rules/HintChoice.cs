namespace Pexlor;

/// <summary>Chooses the piece that a hint places: first along the border, then inwards from what is locked.</summary>
public static class HintChoice
{
    /// <summary>A piece of the present part that will lock when it is placed; none when the puzzle is complete.</summary>
    public static PiceDetails? Next(BoardState board, Random random)
    {
        var open = board.totalPiecesList.Where(piece => !piece._IsFixed && board.IsInPresentPart(piece)).ToList();
        var border = open.FindAll(piece => piece._IsCornerPice);
        List<PiceDetails>[] choices =
        [
            border.FindAll(piece => piece._AdjacentPieces.Any(neighbour => neighbour is { _IsFixed: true, _IsCornerPice: true })),
            border,
            open.FindAll(piece => piece._AdjacentPieces.Any(neighbour => neighbour._IsFixed)),
        ];
        return Array.Find(choices, pieces => pieces.Count > 0) is { } best ? best[random.Next(best.Count)] : null;
    }
}
