namespace Pexlor;

/// <summary>Writes named events, user properties and screen views to the <see cref="ActivityLog"/>; nothing leaves the computer.</summary>
public sealed class Analytics : Singleton<Analytics>
{
    private const float ScreenViewDelay = 0.4f;

    private string PreScreenName = "";

    public void LogEventWithoutParameters(string eventName) => LogEventWithMultipleParameters(eventName);

    public void LogFirebaseEvent(string eventName) => LogEventWithMultipleParameters(eventName);

    public void LogEventWithSingleParameter(string eventName, string parameterName, string value) =>
        LogEventWithMultipleParameters(eventName, (parameterName, value));

    public void LogEventWithMultipleParameters(string eventName, params (string Name, object Value)[] parameterList) =>
        FirebaseController.Instance?.Record("event", eventName + string.Concat(parameterList.Select(pair => $" {pair.Name}={pair.Value}")));

    public void SetUserProperty(UserProperty property, string value) => FirebaseController.Instance?.Record("property", $"{property} = {value}");

    public void StartTutorial() => LogOnce("tutorial_begin", "Analytics_Tutorial_start");

    public void EndTutorial() => LogOnce("tutorial_complete", "Analytics_Tutorial_completed");

    public void LogLevelEnd(int level)
    {
        if (level > Prefs.GetInt("fbase_levelend"))
        {
            LogEventWithMultipleParameters("level_up", ("level", level), ("level_name", $"Level_{level}"));
            Prefs.SetInt("fbase_levelend", level);
        }
    }

    public void LogVirtualCurrencySpent(VirtualCurrency currency, VirtualItem item, int value) =>
        LogEventWithMultipleParameters("spend_currency", ("currency", currency), ("item", item), ("value", value));

    public void LogVideoAdsFailInfo(string domainInfo, int errorCode, string msg)
    {
        if (domainInfo.Length > 0 && msg.Length > 0)
        {
            LogEventWithMultipleParameters("adfailinfo_video", ("domain", domainInfo), ("code", errorCode), ("message", msg));
        }
    }

    public void LogOrientationEvent(string orientation) => LogEventWithSingleParameter("gameplay_orientation", "orientation", orientation);

    public void LogFBFriendPuzzleEvent() => LogEventWithoutParameters("FBFriendChallange_Played");

    public void LogFBFriendPuzzleEvent_User() => LogOnce("FBFriendChallange_User", "FBFriendPuzzle_User");

    public void LogOwnPuzzleShareEvent() => LogEventWithoutParameters("Share_OwnPuzzle");

    public void LogDiscoveryDownloadImageEvent() => LogEventWithoutParameters("abtest_image_download");

    public void LogDiscoveryPlayedImageEvent() => LogEventWithoutParameters("abtest_image_played");

    internal void InitializeFirebaseAnalytics() => StartTutorial();

    protected override void Enable() => StackManager.OnScreenStatusUpdatedEvent += OnScreenChangedEvent;

    protected override void Disable() => StackManager.OnScreenStatusUpdatedEvent -= OnScreenChangedEvent;

    private void LogOnce(string eventName, string preference)
    {
        if (Prefs.GetInt(preference) == 0)
        {
            LogEventWithoutParameters(eventName);
            Prefs.SetInt(preference, 1);
        }
    }

    // Of a quick series of screens only the last is reported.
    private void OnScreenChangedEvent(bool isSpawn, string screenName)
    {
        var shown = isSpawn ? screenName : StackManager.Instance.PeekScreenName();
        if (screenName.Contains("help_anim") || shown.Length == 0 || shown == PreScreenName)
        {
            return;
        }

        PreScreenName = shown;
        CancelInvoke(nameof(LogScreenView));
        Invoke(nameof(LogScreenView), ScreenViewDelay);
    }

    private void LogScreenView() => LogEventWithSingleParameter("screen_view", "screen_name", PreScreenName);
}
