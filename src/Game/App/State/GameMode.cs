namespace Pexlor;

/// <summary>Whether a puzzle is played alone or as a match, and how a match is won.</summary>
public enum GameMode
{
    Regular,
    TimeBase,
    PieceBase,
}
