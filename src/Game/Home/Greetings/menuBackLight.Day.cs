namespace Pexlor;

// What happens once a day, also in a game that is never closed.
public sealed partial class menuBackLight
{
    private const string WelcomeDayKey = "DailyWelcomeDay";
    private const string FreeCoinsDayKey = "CollectFreeCoinsDay";

    private DateOnly sessionBegan = PlayDay.Today;

    private bool IsFirstSessionOfDay => SessionManager.Instance.GetSessionInfo().sessionCountOfDay == 1 || sessionBegan != PlayDay.Today;

    private static void OnDayTurned()
    {
        DataBaseManager.Instance.ClockWarning.Forget();
        BeginDay();
    }

    private static void BeginDay()
    {
        if (!GameStart.IsStaged && Prefs.GetInt(FreeCoinsDayKey) != PlayDay.Today.DayNumber)
        {
            using var saved = SafeFile.Together();
            Prefs.SetInt(FreeCoinsDayKey, PlayDay.Today.DayNumber);
            Prefs.SetInt(UserProfile.FreeCoinsCountKey, 0);
        }
    }

    private void WellcomeDailyPuzzlePopup()
    {
        // Pictures that several players share turn up in the middle of the day, and so in any of its sessions.
        var isTime = IsFirstSessionOfDay || DataBaseManager.Instance.Settings.IsCommon;
        var today = DataManagerScript.Instance.TodaysPictures.ToList();
        var areNew = today.Count > 0 && !today.Exists(picture => picture.Standing.IsDisplayRibbon);
        if (isTime && areNew && Prefs.GetInt(WelcomeDayKey) != DataManagerScript.DailyDate.DayNumber && Open(nameof(WelcomeDailyPuzzlePopup)))
        {
            NoteDailyPictures();
        }
    }

    // Whoever has had the day's pictures before them needs no more telling.
    private static void NoteDailyPictures() => Prefs.SetInt(WelcomeDayKey, DataManagerScript.DailyDate.DayNumber);
}
