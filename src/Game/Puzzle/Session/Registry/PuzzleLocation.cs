namespace Pexlor;

/// <summary>Whether a recorded picture came with the game or was downloaded.</summary>
public enum PuzzleLocation
{
    Local,
    Downloaded,
}
