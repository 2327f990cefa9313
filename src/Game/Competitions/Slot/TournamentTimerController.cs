namespace Pexlor;

/// <summary>What is left of the joined tournament.</summary>
public static class TournamentTimerController
{
    public const string StartKey = "Tournament_StartTime";
    public const string EndKey = "Tournament_EndTime";

    public static double TournamentRemainingTime => RoundCountdown.SecondsLeft(StartKey, EndKey);
}
