namespace Pexlor;

/// <summary>What is left of the joined week, by its stored end.</summary>
public static class WeeklyTournamentTimerController
{
    public const string EndKey = "Weekly_TournamentEndTime";

    public static double TournamentRemainingTime => new StoredCountdown(EndKey).Remaining.TotalSeconds;

    /// <summary>With units in English, and as on a clock in every other language.</summary>
    public static string TimeText(double seconds, bool inEnglish)
    {
        var left = TimeSpan.FromSeconds(Math.Floor(seconds));
        return !inEnglish ? $"{(int)left.TotalHours:00} : {left.Minutes:00} : {left.Seconds:00}"
            : left.TotalDays > 1 ? $"{left.Days:00}d {left.Hours:00}h {left.Minutes:00}m"
            : $"{(int)left.TotalHours:00}h {left.Minutes:00}m {left.Seconds:00}s";
    }
}
