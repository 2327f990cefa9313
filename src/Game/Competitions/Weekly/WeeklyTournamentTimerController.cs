namespace Pexlor;

/// <summary>What is left of the joined week, by its stored end.</summary>
public static class WeeklyTournamentTimerController
{
    public const string EndKey = "Weekly_TournamentEndTime";

    public static double TournamentRemainingTime => new StoredCountdown(EndKey, TimeSpan.FromDays(14)).Remaining.TotalSeconds;
}
