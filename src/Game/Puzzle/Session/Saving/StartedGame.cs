namespace Pexlor;

/// <summary>What lists and offers show of a saved game.</summary>
/// <param name="Percent">1 to 99: a started game is neither untouched nor finished.</param>
/// <param name="LastPlayed">In UTC, by the date of that time, which may have been wrong.</param>
/// <param name="Era">Comes before the date; see <see cref="SaveGameData.Era"/>.</param>
public sealed record StartedGame(SaveName Name, int Percent, DateTime LastPlayed, FilterDetails Effect, int PieceFlip, int Era = 0)
{
    /// <summary>No game was saved before this one existed: a flat battery's date, or none.</summary>
    private static readonly DateTime Earliest = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Counted in the player's own dates, so that last night is yesterday. Without a believable date it was just now.</summary>
    public int DaysAgo => LastPlayed >= Earliest ? Math.Max(0, PlayDay.Today.DayNumber - PlayDay.Of(LastPlayed).DayNumber) : 0;

    public static StartedGame Of(SaveName name, SaveGameData game) =>
        new(name, BoardState.PercentOf(game.inProgress, name.Pieces), game.LastPlayed, game.Effect, game.PieceFlip, game.Era);
}
