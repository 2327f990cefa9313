namespace Pexlor;

/// <summary>Asks for a rating: at most once in a session, and never again once the player has gone to give one.</summary>
public sealed class RateUs : Component
{
    public const string ScreenName = "RateUsPopup";
    public const string DoneKey = "RateUsDone";

    private const string LastSessionKey = "rate_last_session_count";
    private const string FirstWinKey = "rate_after_help";

    private enum AfterFirstWin
    {
        Due = 1,
        Asking,
        Asked,
    }

    public static bool CanAsk => StoreLinks.Review is not null && Prefs.GetInt(DoneKey) == 0 && !UserProfile.Instance.isRateDoneInSession;

    /// <summary>Opens the popup after the first win, and in the sessions that the settings name. The caller knows that the home is free for it.</summary>
    public static bool OfferOnHome()
    {
        if (!CanAsk)
        {
            return false;
        }

        var session = SessionManager.Instance.currentSessionInfo.currentSessionCount;
        var isFirstWin = Prefs.GetInt(FirstWinKey) == (int)AfterFirstWin.Due;
        if (!isFirstWin && !RatePrompt.IsDue(FirebaseController.remoteConfig.rate_popup_freq_sessionList, session, Prefs.GetInt(LastSessionKey)))
        {
            return false;
        }

        Prefs.SetInt(isFirstWin ? FirstWinKey : LastSessionKey, isFirstWin ? (int)AfterFirstWin.Asking : session);
        StackManager.Instance.SpawnUIScreen(ScreenName);
        return true;
    }

    protected override void Enable() => UserProfile.Instance.isRateDoneInSession = true;

    protected override void Disable()
    {
        if (Prefs.GetInt(FirstWinKey) == (int)AfterFirstWin.Asking)
        {
            Prefs.SetInt(FirstWinKey, (int)AfterFirstWin.Asked);
        }
    }

    private void OnRateNowButtonPressed()
    {
        UserProfile.Instance.OpenApplicationReviewPage();
        StackManager.Instance.Close(Node);
    }
}
