namespace Pexlor;

/// <summary>How far a treasure has come. The names are stored.</summary>
public enum PuzzleStatus
{
    notStarted,
    running,
    completed,
    downloaded,
}
