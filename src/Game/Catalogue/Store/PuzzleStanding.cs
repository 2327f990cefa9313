namespace Pexlor;

/// <summary>How far the player has come with a picture: either a progress or a completion, never both.</summary>
/// <param name="Progress">The percentage of the game saved last; 0 when none is started.</param>
/// <param name="IsPuzzleCompleted">The piece count and the mode, as in "70_1"; empty when it is not completed.</param>
public sealed record PuzzleStanding(int Progress = 0, string IsPuzzleCompleted = "")
{
    public static PuzzleStanding Untouched { get; } = new();

    /// <summary>The piece count of its completion; 0 without one.</summary>
    public int CompletedPieces => IsPuzzleCompleted.Split('_') is [var pieces, _, ..] ? pieces.TryParseInt() : 0;

    public bool IsCompletedRotated => IsPuzzleCompleted.Split('_') is [_, not "0", ..];

    /// <summary>A completion with fewer pieces leaves the earlier mark.</summary>
    public PuzzleStanding WithCompletion(int pieces, int mode) => new(0, pieces < CompletedPieces ? IsPuzzleCompleted : $"{pieces}_{mode}");
}
