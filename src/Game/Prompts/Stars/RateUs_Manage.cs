/*
 * Decides from counts kept in Prefs and limits in the settings whether to ask, then opens
 * LikeTheGame until a like is stored, and RateUsStarPopup after that. Both popups report back as
 * they are disabled, and those answers steer the next call.
 */
namespace Pexlor;

/// <summary>A second way to ask for a rating, which nothing starts: first whether the player likes the game, and at the next call for stars.</summary>
public sealed class RateUs_Manage : Singleton<RateUs_Manage>
{
    private const string LikesKey = "UserLikeGame";
    private const string StarsDueKey = "DoShowRateUs";
    private const string DislikesKey = "UserDislikeGame";
    private const string DislikeSessionKey = "UserDislikeGameSessionCount";
    private const string RefusalsKey = "PressedNoThanks";

    /// <summary>
    /// Set by the star popup alone, so a like can be followed by the stars in the same session.
    /// </summary>
    private bool isRateUsAskedInSession;

    private static int Session => SessionManager.Instance.currentSessionInfo.currentSessionCount;

    public bool IsRateUSFlowEnabled()
    {
        var (settings, dislikes, refusals) = (FirebaseController.remoteConfig, Prefs.GetInt(DislikesKey), Prefs.GetInt(RefusalsKey));
        // One dislike together with one refusal ends the asking for good, as does either count at
        // its own limit. A limit of 0 is reached from the start.
        var hasEnded = Rating.IsDone || (dislikes > 0 && refusals > 0)
            || dislikes >= settings.rateus_disable_forever_after_dislike || refusals >= settings.rateus_disable_forever_after_notnow;
        // With a setting of 3, a dislike in session 10 rests sessions 10 to 12, and 13 may ask
        // again.
        var isResting = dislikes > 0 && Session - Prefs.GetInt(DislikeSessionKey, Session) < settings.rateus_disable_session_after_dislike;
        return settings.rateus_popup_enable == 0 && StoreLinks.Review is not null && !hasEnded && !isResting && !isRateUsAskedInSession;
    }

    public void CallPOpupOnFrequency()
    {
        if (!IsRateUSFlowEnabled())
        {
            return;
        }

        if (Prefs.GetInt(LikesKey) == 0)
        {
            StackManager.Instance.SpawnUIScreen(nameof(LikeTheGame));
        }
        else
        {
            ShowRateUsPopup();
        }
    }

    public void ShowRateUsPopup()
    {
        // Offline nothing is marked as asked, so a later call can still show the stars.
        if (UserProfile.Instance.isInternetAvailable())
        {
            Prefs.SetInt(StarsDueKey, 0);
            isRateUsAskedInSession = true;
            StackManager.Instance.SpawnUIScreen(nameof(RateUsStarPopup));
        }
    }

    public void OnLoveOurGamePopupResult(bool liked)
    {
        Prefs.SetInt("UserLikeGame_Asked", 1);
        if (liked)
        {
            Array.ForEach([LikesKey, StarsDueKey, "DoAskForRateUsOnInterval"], key => Prefs.SetInt(key, 1));
        }
        else
        {
            // The count feeds the permanent end, the session number the rest period.
            Prefs.Increase(DislikesKey);
            Prefs.SetInt(DislikeSessionKey, Session);
        }
    }

    public void OnRateUsResult(bool gaveStars)
    {
        if (gaveStars)
        {
            Rating.NoteDone();
        }
        else
        {
            Prefs.Increase(RefusalsKey);
        }
    }
}
