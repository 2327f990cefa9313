namespace Pexlor;

/// <summary>One completion of a picture.</summary>
/// <param name="id">The picture's name.</param>
/// <param name="puzzleSelect">The piece count.</param>
/// <param name="puzzleMode">0 normal, 1 rotate.</param>
public sealed record PuzzleInfo(
    string id = "",
    string puzzleName = "",
    PuzzleLocation puzzleLocation = PuzzleLocation.Local,
    string categoryName = "",
    string transformName = "",
    int puzzleSelect = 0,
    int puzzleMode = 0)
{
    /// <summary>More pieces win; of equal counts the later one does, unless the earlier was solved in rotate mode.</summary>
    public bool Replaces(PuzzleInfo earlier) => puzzleSelect > earlier.puzzleSelect || (puzzleSelect == earlier.puzzleSelect && earlier.puzzleMode != 1);
}
