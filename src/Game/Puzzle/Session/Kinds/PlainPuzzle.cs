namespace Pexlor;

/// <summary>A puzzle whose picture no kind knows: whoever opens it brings the picture along.</summary>
internal sealed class PlainPuzzle(bool isDaily) : PuzzleKind
{
    public override IsFromPuzzle Origin => isDaily ? IsFromPuzzle.DailyPuzzle : IsFromPuzzle.NormalPuzzle;
}
