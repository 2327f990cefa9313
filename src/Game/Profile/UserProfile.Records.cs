namespace Pexlor;

// What playing leaves in the books: wins, records and usage counters.
public sealed partial class UserProfile
{
    private const string AdsSeenKey = "TotalAdsSeen";

    public static void UpdateTotalAdsSeen() => Prefs.Increase(AdsSeenKey);

    public static void ResetTotalAdsSeen(int count) => Prefs.SetInt(AdsSeenKey, count);

    public static int GetTotalAdsSeen() => Prefs.GetInt(AdsSeenKey, 0);

    /// <summary>Counts a solved solo puzzle in the win counters and in every achievement it belongs to.</summary>
    /// <param name="ofItsKind">The awards for puzzles of its kind.</param>
    public void RecordSolvedPuzzle(SolvedPuzzle puzzle, params IEnumerable<AchievementId> ofItsKind) => Step(() =>
    {
        puzzle.CountWin(userData);
        UpdateUserDataInXml(AWSUpdateProfile.All);
        foreach (var id in puzzle.Raises().Concat(ofItsKind))
        {
            UpdateAchievementsProgress(id);
        }
    });

    /// <summary>Takes the best streak and combo of the puzzle being left, solved or not.</summary>
    public void RecordRun(int longestStreak, int longestCombo) => Step(() =>
    {
        userData.LongestStreak = Math.Max(userData.LongestStreak, longestStreak);
        userData.LongestCombo = Math.Max(userData.LongestCombo, longestCombo);
        UpdateUserDataInXml(AWSUpdateProfile.All);
        foreach (var (id, best) in new[] { (AchievementId.LongestStreak, userData.LongestStreak), (AchievementId.LongestCombo, userData.LongestCombo) })
        {
            if (best > 0)
            {
                UpdateAchievementsProgress(id, best, ResetValue: true);
            }
        }
    });

    /// <summary>Logs the analytics of the solo puzzle that was just solved.</summary>
    public void SoloGameCompleteEvents(int pieces, IsFromPuzzle origin)
    {
        var analytics = FirebaseController.analytics;
        var (mode, eventName) = origin switch
        {
            IsFromPuzzle.NormalPuzzle or IsFromPuzzle.DiscoveryPuzzle => ("classic", "game_completed_clasic"),
            IsFromPuzzle.DailyPuzzle or IsFromPuzzle.DiscDailyPuzzle => ("daily", "game_completed_daily"),
            IsFromPuzzle.OwnPuzzle or IsFromPuzzle.SharedPuzzle => ("ownpuzzle", "game_completed_ownpuzzle"),
            _ => ("", ""),
        };
        if (mode.Length > 0)
        {
            analytics.LogEventWithSingleParameter("game_completed", "mode", mode);
            analytics.LogEventWithSingleParameter(eventName, "selection", "show");
        }

        var size = pieces >= 280 ? "big" : "small";
        if (pieces > 35 && Prefs.Increase($"game_complete_Count_{size}") is (1 or 5 or 10 or 20) and var solved)
        {
            analytics.LogEventWithoutParameters($"puzzle_complete_{solved}_{size}");
        }

        if (Prefs.Increase(LogEventsManager.SoloCountKey) > 2)
        {
            analytics.EndTutorial();
        }
    }
}
