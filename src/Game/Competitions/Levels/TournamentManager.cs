namespace Pexlor;

/// <summary>Tells the rest of the game which level event runs.</summary>
public static class TournamentManager
{
    public static IReadOnlyList<TournamentTypes> CurrentActiveTournaments =>
        LevelTournamentManager.Existing?.CurrentTournamentDetails is { } joined ? [joined.tournamentType] : [];

    /// <summary>"Level_7", "Level_15", or nothing.</summary>
    public static string GetCurrentRunningLevelTournamentName() => string.Concat(CurrentActiveTournaments);
}
