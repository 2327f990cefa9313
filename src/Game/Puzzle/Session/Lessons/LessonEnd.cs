namespace Pexlor;

/// <summary>The move of play that ends a lesson.</summary>
public enum LessonEnd
{
    /// <summary>It stays while the player plays.</summary>
    None,
    TablePress,
    PieceLift,
    PieceTurn,
}
