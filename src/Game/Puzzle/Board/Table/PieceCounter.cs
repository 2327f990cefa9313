namespace Pexlor;

/// <summary>How much of the puzzle is done, as a ring, a percentage and a count.</summary>
public sealed class PieceCounter : Component
{
    private const float FillSeconds = 0.3f;

    [Child("Ring")] private ProgressRing ring = null!;
    [Child("Percent/Number")] private Text percent = null!;
    [Child("Tag/Label")] private Text pieceText = null!;

    public void Begin(BoardState board)
    {
        ring.Share = Show(board);
        board.OnChanged += () => Tweens.Number(ring, nameof(ring.Share), () => ring.Share, share => ring.Share = share, Show(board), FillSeconds);
    }

    /// <summary>Writes the figures and answers with the share that is done.</summary>
    private float Show(BoardState board)
    {
        var (done, all) = (board.inProgress, board.totalPiecesList.Count);
        percent.Value = $"{board.Percent}";
        pieceText.Value = $"{done} / {all}";
        return (float)done / all;
    }
}
