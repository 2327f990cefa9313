namespace Pexlor.BackEnd;

/// <summary>
/// Keeps level events in their table, of seven and of fifteen levels by turns. Each lasts three days, and three days of rest follow it:
/// while an event runs, its players have no rematch with a stranger.
/// </summary>
public static class LevelEventStep
{
    public const string SevenLevelRewards = "coin_50_0,ticket_10_0,xp_99_0,morecoins_10@1_0";
    public const string FifteenLevelRewards = "coin_60_4,ticket_3_10,coin_250_0,ticket_10_0";

    internal static Task Run(OperatorShift shift) =>
        new RoundKeeper(Tables.LevelTournaments, TimeSpan.FromDays(3), round => new("Id", round.Number), TermsOf)
        {
            TimeNames = ("StartDate", "EndDate"),
            IsHeld = round => round.Number % 2 == 1,
        }.Run(shift);

    private static Row TermsOf(Round round) => new()
    {
        ["EventType"] = round.Number % 4 == 3 ? "Level_7" : "Level_15",
        ["Rewards"] = $"{SevenLevelRewards};{FifteenLevelRewards}",
        ["TotalUsers"] = 0,
    };
}
