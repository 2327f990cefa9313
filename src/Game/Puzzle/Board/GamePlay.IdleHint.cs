using System.Collections;

namespace Pexlor;

// While the player looks for a move, a shimmer passes over the loose pieces, so that none is overlooked on the locked ones.
public sealed partial class GamePlay
{
    private const float ShimmerSeconds = 2;

    private Routine? shimmer;

    internal void RestartIdleHint()
    {
        StopIdleHint();
        if (Board.LooseGroups.Count == 0 || gameComplete)
        {
            return;
        }

        var isTrayEmpty = Board.Tray.Count == 0;
        var first = !isTrayEmpty ? 3 : Kind.IsMatch ? 1 : 2;
        InvokeRepeating(nameof(pieceAnim), first, first + 2);
    }

    private void StopIdleHint()
    {
        CancelInvoke(nameof(pieceAnim));
        shimmer?.Stop();
    }

    private void pieceAnim()
    {
        if (!Hand.IsHolding && !IsCovered && Node.IsActive && StackManager.Instance.TakesInput(Node))
        {
            shimmer = StartRoutine(onpieceAnim([.. Board.totalPiecesList.Where(piece => piece.Group is not null)]));
        }
    }

    private IEnumerator onpieceAnim(PiceDetails[] piceDetails)
    {
        // With hundreds of pieces several are due in one frame; they share one light.
        const int mostLights = 40;
        var batches = piceDetails.Chunk(1 + (piceDetails.Length - 1) / mostLights).ToList();
        foreach (var batch in batches)
        {
            PieceGlow.Show(Table.piceHolder, Array.FindAll(batch, piece => piece.Group is not null), strength: 0.3f, seconds: 1);
            yield return Wait.Seconds(Math.Min(1, ShimmerSeconds / batches.Count));
        }
    }
}
