namespace Pexlor;

/// <summary>How much of the puzzle is done, as a ring, a percentage and a count.</summary>
public sealed class PieceCounter : Component
{
    private const float FillSeconds = 0.3f;

    [Child("Ring")] private ProgressRing ring = null!;
    [Child("Percent/Number")] private Text percent = null!;
    [Child("Tag/Label")] private Text pieceText = null!;

    private bool countsGroups;

    /// <param name="countsGroups">Whether pieces that have only been joined count by halves. In a match, where the score stands above the table, they do not.</param>
    public void Begin(BoardState board, bool countsGroups)
    {
        this.countsGroups = countsGroups;
        ring.Share = Show(board);
        board.OnChanged += () => Tweens.Number(ring, nameof(ring.Share), () => ring.Share, share => ring.Share = share, Show(board), FillSeconds);
    }

    /// <summary>Writes the figures and answers with the share that is done.</summary>
    private float Show(BoardState board)
    {
        var all = board.totalPiecesList.Count;
        var done = countsGroups ? board.inProgress : board.fixedPieceCount;
        percent.Value = $"{(countsGroups ? board.Percent : 100 * done / all)}";
        pieceText.Value = $"{done} / {all}";
        return (float)done / all;
    }
}
