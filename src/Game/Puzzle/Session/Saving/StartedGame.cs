namespace Pexlor;

/// <summary>What lists and offers show of a saved game.</summary>
/// <param name="Percent">1 to 99: a started game is neither untouched nor finished.</param>
/// <param name="LastPlayed">In UTC.</param>
public sealed record StartedGame(SaveName Name, int Percent, DateTime LastPlayed, FilterDetails Effect, int PieceFlip)
{
    /// <summary>Counted in the player's own dates, so that last night is yesterday.</summary>
    public int DaysAgo => PlayDay.Today.DayNumber - PlayDay.Of(LastPlayed).DayNumber;

    public static StartedGame Of(SaveName name, SaveGameData game) =>
        new(name, BoardState.PercentOf(game.inProgress, name.Pieces), Believable(game.LastPlayed), game.Effect, game.PieceFlip);

    /// <summary>A save need not say when it was played, and one from the future would head the list for ever.</summary>
    private static DateTime Believable(DateTime played) => played > DateTime.UnixEpoch && played < Clock.TrustedUtcNow ? played : Clock.TrustedUtcNow;
}
