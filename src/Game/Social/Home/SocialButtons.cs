namespace Pexlor;

/// <summary>The home's button for signing in or, once that is done, for the friends. Its badge counts all that waits on the friends' page.</summary>
public sealed class SocialButtons : AccountView
{
    private const double FreshSeconds = 30;

    [Child("btn-FB")] private Node facebookBtn = null!;
    [Child("btn-friendsList")] private Node friendsButton = null!;
    [Child("btn-friendsList/Badge/Label")] private Text news = null!;

    private double askedAt;

    protected override void Enable()
    {
        base.Enable();
        FacebookManager.OnApprequestListReceived += OnNews;
        FacebookManager.OnFriendsDataFetched += OnNews;
        StackManager.OnScreenStatusUpdatedEvent += OnScreenStatusUpdated;
    }

    protected override void Disable()
    {
        base.Disable();
        FacebookManager.OnApprequestListReceived -= OnNews;
        FacebookManager.OnFriendsDataFetched -= OnNews;
        StackManager.OnScreenStatusUpdatedEvent -= OnScreenStatusUpdated;
    }

    protected override void Show()
    {
        facebookBtn.ActiveSelf = Constants.isFacebookAvaiable && !Social.IsUserLoggedIn();
        friendsButton.ActiveSelf = Constants.isFriendChallengEnable && !facebookBtn.ActiveSelf;
        var waiting = Social.Inviters.Count + Social.lstAppRequestsData.Count;
        news.Value = $"{waiting}";
        news.Node.Parent!.ActiveSelf = waiting > 0;
    }

    private static void OnFriendsButtonPressed()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            EpisodeScreen.Instance?.OnFriendsButton();
        }
    }

    private void OnNews(object list) => Show();

    // Without a server no message tells of a gift, so the home looks whenever the player comes back to it.
    private void OnScreenStatusUpdated(bool isSpawned, string screenName)
    {
        if (!isSpawned && StackManager.Instance.PeekScreenName() == EpisodeScreen.ScreenName && Clock.RealTime - askedAt > FreshSeconds)
        {
            askedAt = Clock.RealTime;
            Social.GetOtherDataAfterVarification();
        }
    }
}
