namespace Pexlor;

// The standing of each daily picture, under the names by which the catalogue has always been asked.
public sealed partial class DiscoveryScreenManager
{
    public DailyStandings DailyStandings => field ??= new();

    public DailyStanding ReadDiscDailyPuzzleData(string PuzzleId) => DailyStandings[PuzzleId];

    /// <summary>Records a game's percentage or, with a piece count, a completion.</summary>
    public void SetDiscDailyPuzzleCompletedData(string PuzzleId, int PuzzlePieces = 0, int WithRotateOrSimple = 0, int Percentage = 0)
    {
        var before = DailyStandings[PuzzleId];
        DailyStandings[PuzzleId] = PuzzlePieces > 0 ? before.Solved(PuzzlePieces, WithRotateOrSimple) : before.Played(Percentage);
    }
}
