namespace Pexlor;

/// <summary>Asks for a rating: at most once in a session, and never again once the player has gone to give one.</summary>
public sealed class RateUs : Component
{
    public const string ScreenName = "RateUsPopup";

    private const string LastSessionKey = "rate_last_session_count";

    public static bool CanAsk => StoreLinks.Review is not null && !Rating.IsDone && !UserProfile.Instance.isRateDoneInSession;

    /// <summary>Opens the popup after the first win, and in the sessions that the settings name. The caller knows that the home is free for it.</summary>
    public static bool OfferOnHome()
    {
        if (!CanAsk)
        {
            return false;
        }

        var session = SessionManager.Instance.currentSessionInfo.currentSessionCount;
        var isFirstWin = Rating.AfterFirstWin == Rating.Question.Due;
        if (!isFirstWin && !RatePrompt.IsDue(FirebaseController.remoteConfig.rate_popup_freq_sessionList, session, Prefs.GetInt(LastSessionKey)))
        {
            return false;
        }

        if (isFirstWin)
        {
            Rating.AfterFirstWin = Rating.Question.Asking;
        }
        else
        {
            Prefs.SetInt(LastSessionKey, session);
        }

        StackManager.Instance.SpawnUIScreen(ScreenName);
        return true;
    }

    protected override void Enable() => UserProfile.Instance.isRateDoneInSession = true;

    protected override void Disable()
    {
        if (Rating.AfterFirstWin == Rating.Question.Asking)
        {
            Rating.AfterFirstWin = Rating.Question.Asked;
        }
    }

    private void OnRateNowButtonPressed()
    {
        UserProfile.Instance.OpenApplicationReviewPage();
        StackManager.Instance.Close(Node);
    }
}
