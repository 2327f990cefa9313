namespace Pexlor;

/// <summary>What is left of the joined week.</summary>
public static class WeeklyTournamentTimerController
{
    public const string StartKey = "Weekly_TournamentStartTime";
    public const string EndKey = "Weekly_TournamentEndTime";

    public static double TournamentRemainingTime => RoundCountdown.SecondsLeft(StartKey, EndKey);
}
