namespace Pexlor;

/// <summary>How far the player has come with a daily picture.</summary>
/// <param name="Progress">The percent of the last unfinished game; 0 without one.</param>
/// <param name="IsPuzzleCompleted">Pieces and mode of its completion, as "70_1"; empty while a game is under way.</param>
/// <param name="IsDisplayRibbon">It has been solved, and so is no longer hidden.</param>
public sealed record DailyStanding(int Progress = 0, string IsPuzzleCompleted = "", bool IsDisplayRibbon = false)
{
    public int CompletedPieces => IsPuzzleCompleted.Split('_') is [var pieces, _, ..] ? pieces.TryParseInt() : 0;

    public bool IsCompletedRotated => IsPuzzleCompleted.Split('_') is [_, not "0", ..];

    public DailyStanding Played(int percent) => this with { Progress = percent, IsPuzzleCompleted = "" };

    public DailyStanding Solved(int pieces, int mode) => new(0, pieces < CompletedPieces ? IsPuzzleCompleted : $"{pieces}_{mode}", IsDisplayRibbon: true);
}
