namespace Pexlor;

/// <summary>What is left of the joined tournament. It follows from the stored end, so neither a pause nor a restart can put it off.</summary>
public static class TournamentTimerController
{
    public const string EndKey = "Tournament_EndTime";

    public static double TournamentRemainingTime => new StoredCountdown(EndKey, TimeSpan.FromDays(7)).Remaining.TotalSeconds;
}
