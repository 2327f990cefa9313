namespace Pexlor;

// What happens once a day, also in a game that is never closed.
public sealed partial class menuBackLight
{
    private const string WelcomeDayKey = "DailyWelcomeDay";
    private const string FreeCoinsDayKey = "CollectFreeCoinsDay";
    private const double DateCheckSeconds = 30;

    private DateOnly sessionBegan = Clock.Today;
    private int day = Today;

    private static int Today => Clock.Today.DayNumber;

    private bool IsFirstSessionOfDay => SessionManager.Instance.GetSessionInfo().sessionCountOfDay == 1 || sessionBegan != Clock.Today;

    private void BeginDay()
    {
        if (day != Today)
        {
            day = Today;
            DataBaseManager.Instance.ForgetClockWarning();
        }

        if (Prefs.GetInt(FreeCoinsDayKey) != Today)
        {
            using var saved = SafeFile.Together();
            Prefs.SetInt(FreeCoinsDayKey, Today);
            Prefs.SetInt(UserProfile.FreeCoinsCountKey, 0);
        }
    }

    private void WatchTheDate()
    {
        if (!GameStart.IsStaged)
        {
            InvokeRepeating(nameof(BeginDay), 0, DateCheckSeconds);
        }
    }

    private void WellcomeDailyPuzzlePopup()
    {
        var hasNews = DataManagerScript.Instance.TodaysPictures.Any(picture => !picture.Standing.IsDisplayRibbon);
        if (IsFirstSessionOfDay && hasNews && Prefs.GetInt(WelcomeDayKey) != Today && Open(nameof(WelcomeDailyPuzzlePopup)))
        {
            Prefs.SetInt(WelcomeDayKey, Today);
        }
    }
}
