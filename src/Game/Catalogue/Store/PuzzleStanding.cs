namespace Pexlor;

/// <summary>How far the player has come with a picture: the game that is under way, and the best completion, which outlasts every later game.</summary>
/// <param name="Progress">The percentage of the game saved last; 0 when none is started.</param>
/// <param name="BestCompletion">The piece count and the mode, as in "70_1"; empty before it is solved.</param>
public sealed record PuzzleStanding(int Progress = 0, string BestCompletion = "")
{
    public static PuzzleStanding Untouched { get; } = new();

    /// <summary>The completion as files have always had it: empty while a game is under way.</summary>
    public string IsPuzzleCompleted => Progress > 0 ? "" : BestCompletion;

    /// <summary>The piece count of the best completion; 0 without one.</summary>
    public int CompletedPieces => BestCompletion.Split('_') is [var pieces, _, ..] ? pieces.TryParseInt() : 0;

    public bool IsCompletedRotated => BestCompletion.Split('_') is [_, not "0", ..];

    /// <summary>With 0 there is no game any more, and the completion shows again.</summary>
    public PuzzleStanding WithProgress(int percent) => this with { Progress = percent };

    /// <summary>A completion with fewer pieces leaves the earlier mark.</summary>
    public PuzzleStanding WithCompletion(int pieces, int mode) => new(0, pieces < CompletedPieces ? BestCompletion : $"{pieces}_{mode}");
}
