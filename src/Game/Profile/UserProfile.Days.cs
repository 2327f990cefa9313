using System.Globalization;

namespace Pexlor;

// The calendar of play, and the clock of countdowns.
public sealed partial class UserProfile
{
    private const string PreviousDayKey = "PreviouslyPlayedDate";

    private static readonly AchievementId[] DailyStreaks =
    [
        AchievementId.SolvingStreak, AchievementId.WinningStreak, AchievementId.ChestStreak,
        AchievementId.Daily35, AchievementId.Daily70,
        AchievementId.Daily24Rotated, AchievementId.Daily35Rotated, AchievementId.Daily70Rotated,
    ];

    /// <summary>Now, in UTC, on a clock that setting the computer's time does not move.</summary>
    public DateTime GetCurrentTime() => Clock.TrustedUtcNow;

    /// <summary>The end of the countdown stored under a preference key: now when there is none, long past when it is unreadable.</summary>
    public DateTime GetEventCompletionTime(string key) =>
        Prefs.HasKey(key) ? GetEventCompletionTimeFromString(Prefs.GetString(key, "")) : GetCurrentTime();

    public DateTime GetEventCompletionTimeFromString(string endTime) =>
        DateTime.TryParse(endTime, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)
            ? time
            : DateTime.MinValue;

    /// <summary>Counts a new day of play and turns the daily achievements over to it, in one saved step.</summary>
    public void FunctionForTotalPlayingDays()
    {
        var (last, today, yesterday) = (userData.LastPlayedDate, PlayDay.Today, PlayDay.Format(PlayDay.Yesterday));
        if (!PlayDay.IsNew(last, today))
        {
            return;
        }

        Step(() =>
        {
            var isCounted = false;
            if (last != yesterday && DayStreaks.TakeBack(today, achDetails) is { } counted)
            {
                (last, isCounted) = (yesterday, !PlayDay.IsNew(counted, today));
            }
            else if (last != yesterday)
            {
                DayStreaks.PutAside(last, achDetails);
            }

            Prefs.SetString(PreviousDayKey, last ?? "");
            userData.LastPlayedDate = PlayDay.Format(today);
            userData.TotalPlayingDays += isCounted ? 0 : 1;
            UpdateUserDataInXml(AWSUpdateProfile.None);
            if (isCounted)
            {
                SaveAchievements();
                return;
            }

            setDailyAchievementReset();
            resetDailyAchivements();
        });
    }

    /// <summary>Whether the player was here yesterday. The first asking of a day settles a gap, so later ones answer yes.</summary>
    public bool IsUserPlayedDaily(bool firstTimeCall)
    {
        var yesterday = PlayDay.Format(PlayDay.Yesterday);
        var playedYesterday = Prefs.GetString(PreviousDayKey, "") == yesterday;
        if (!playedYesterday && firstTimeCall)
        {
            Prefs.SetString(PreviousDayKey, yesterday);
        }

        return playedYesterday;
    }

    private void setDailyAchievementReset()
    {
        achDetails.ForEach(achievement => achievement.BeginDay());
        SaveAchievements();
    }

    private void resetDailyAchivements()
    {
        if (IsUserPlayedDaily(firstTimeCall: true))
        {
            return;
        }

        foreach (var id in DailyStreaks)
        {
            UpdateAchievementsProgress(id, 0, ResetValue: true);
        }
    }
}
