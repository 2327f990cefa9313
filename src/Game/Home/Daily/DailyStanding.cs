namespace Pexlor;

/// <summary>How far the player has come with a daily picture.</summary>
/// <param name="Progress">The percent of the last unfinished game; 0 without one.</param>
/// <param name="IsPuzzleCompleted">Pieces and mode of its completion, as "70_1"; empty while a game is under way.</param>
/// <param name="IsDisplayRibbon">It has been solved, and so is no longer hidden.</param>
/// <param name="SolvedWays">All pieces and modes in which it was ever solved, as "24_0,70_1".</param>
public sealed record DailyStanding(int Progress = 0, string IsPuzzleCompleted = "", bool IsDisplayRibbon = false, string SolvedWays = "")
{
    public int CompletedPieces => IsPuzzleCompleted.Split('_') is [var pieces, _, ..] ? pieces.TryParseInt() : 0;

    public bool IsCompletedRotated => IsPuzzleCompleted.Split('_') is [_, not "0", ..];

    private string[] Ways => SolvedWays.Split(',', StringSplitOptions.RemoveEmptyEntries);

    public DailyStanding Played(int percent) => this with { Progress = percent, IsPuzzleCompleted = "" };

    public DailyStanding Solved(int pieces, int mode) => new(
        0,
        pieces < CompletedPieces ? IsPuzzleCompleted : $"{pieces}_{mode}",
        IsDisplayRibbon: true,
        string.Join(',', Ways.Union([$"{pieces}_{mode}"])));

    public bool WasSolved(int pieces, int mode) => Ways.Contains($"{pieces}_{mode}");
}
