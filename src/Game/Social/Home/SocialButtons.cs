namespace Pexlor;

/// <summary>The home's buttons for signing in, the friends and the gifts, each shown only when it has something to offer.</summary>
public sealed class SocialButtons : AccountView
{
    private const double FreshSeconds = 30;
    private const float Spacing = 8;

    /// <summary>With the button for signing in there may be five, which on a narrow stage must end above the play button. None has a badge then.</summary>
    private const float CloseSpacing = 3;

    [Child("btn-FB")] private Node facebookBtn = null!;
    [Child("btn-friendsList")] private Node friendsButton = null!;
    [Child("btn-friendsList/Badge/Label")] private Text invitations = null!;
    [Child("btn-gift")] private Node btnGift = null!;
    [Child("btn-gift/giftBadge/Label")] private Text giftCount = null!;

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
        friendsButton.ActiveSelf = Constants.isFriendChallengEnable;
        btnGift.ActiveSelf = FacebookManager.OffersFriends;
        Node.Get<VerticalLayout>()!.Spacing = facebookBtn.ActiveSelf ? CloseSpacing : Spacing;
        ShowCount(invitations, Social.Inviters.Count);
        ShowCount(giftCount, Social.lstAppRequestsData.Count);
    }

    private static void ShowCount(Text badge, int count) => (badge.Value, badge.Node.Parent!.ActiveSelf) = ($"{count}", count > 0);

    private static void OnFriendsButtonPressed()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            EpisodeScreen.Instance?.OnFriendsButton();
        }
    }

    private static void OnGiftButtonPressed() => StackManager.Instance.SpawnUIScreen(Social.IsUserLoggedIn() ? nameof(InboxAndSendGiftPopup) : LoginToFacebook.ScreenName);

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
