namespace Pexlor;

/// <summary>What lies on a picture's tile: its progress, its piece count, the tick of a solved one, and the mark of one chosen for removal.</summary>
public sealed class TileMarks : Component
{
    [Child("img-Process")] private PuzzleProgress progress = null!;
    [Child("Pieces")] private Node pieces = null!;
    [Child("Pieces/Icon")] private Image piecesIcon = null!;
    [Child("Pieces/Label")] private Text piecesLabel = null!;
    [Child("img-Compete-bg")] private Node tick = null!;
    [Child("Img-delete")] private Image deleteMark = null!;

    public void Show(PuzzleStanding standing) => Show(standing.Progress, standing.CompletedPieces, standing.IsCompletedRotated, isSolved: standing.CompletedPieces > 0);

    public void Show(int percent, int pieceCount, bool rotates, bool isSolved)
    {
        progress.Show(percent);

        // Beside a percentage, the count of the solved game would pass for that of the new one.
        pieces.ActiveSelf = pieceCount > 0 && !(isSolved && percent > 0);
        piecesLabel.Value = $"{pieceCount}";
        piecesIcon.Icon = rotates ? "rotate-right" : "puzzle";
        tick.ActiveSelf = isSolved;
    }

    /// <param name="isMarked">Whether it is chosen for removal; none while nothing is being chosen.</param>
    /// <param name="picture">Pales while it is chosen.</param>
    public void ShowMark(bool? isMarked, Node picture)
    {
        deleteMark.Node.ActiveSelf = isMarked is not null;
        deleteMark.State = isMarked == true ? "selected" : "normal";
        deleteMark.Node.Child("Icon")!.ActiveSelf = isMarked == true;
        tick.Group().Alpha = isMarked is null ? 1 : 0;
        picture.Group().Alpha = isMarked == true ? 0.45f : 1;
    }
}
