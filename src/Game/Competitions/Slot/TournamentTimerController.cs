namespace Pexlor;

/// <summary>What is left of the joined tournament. It follows from the stored end, so neither a pause nor a restart can put it off.</summary>
public static class TournamentTimerController
{
    public const string EndKey = "Tournament_EndTime";

    private const int Day = 86_400;

    public static double TournamentRemainingTime => new StoredCountdown(EndKey).Remaining.TotalSeconds;

    public static string ConvertSectoDay(double seconds) => (long)seconds is var whole && whole >= 2 * Day
        ? LocalizationExtention.GetFormattedTextFromID("txt_daysLeft", new TextFormation("###", $"{whole / Day}"))
        : $"{whole / 3600:00}:{whole / 60 % 60:00}:{whole % 60:00}";
}
