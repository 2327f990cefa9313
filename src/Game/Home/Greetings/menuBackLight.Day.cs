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
        var hasNews = DataManagerScript.Instance.TodaysPictures.Any(picture => !picture.Standing.IsDisplayRibbon);
        var date = DataManagerScript.DailyDate;
        if (isTime && hasNews && Prefs.GetInt(WelcomeDayKey) != date.DayNumber && Open(nameof(WelcomeDailyPuzzlePopup)))
        {
            Prefs.SetInt(WelcomeDayKey, date.DayNumber);
        }
    }
}
