namespace Pexlor;

/// <summary>The offers to sign in, to invite and to play with friends: on the home in some sessions, and at the rooms after three matches.</summary>
public sealed class SocialGreeting : Singleton<SocialGreeting>
{
    private const int MatchesBeforeOffer = 3;

    private DateOnly? greetedOn;
    private bool wasOfferedAtRooms;

    private static bool IsDue => FacebookManager.OffersFriends && Social.IsInternetAvailable()
        && (Instance.greetedOn != PlayDay.Today || EpisodeScreen.Instance is { callPlayWithFriends: true })
        && (!Social.IsUserLoggedIn() || Social.FriendsDataFetchedFlag)
        && CheckForPopupFrequnecy(FirebaseController.remoteConfig.fbpopupFrequncyList, SessionManager.Instance.currentSessionInfo.currentSessionCount);

    private static FacebookManager Social => FacebookManager.Instance;

    private static string OfferName => LocaleManager.Instance?.currentLocale?.languageLocale == "EN" ? "LoginToFacebook-Friends-EnglishOnly" : "LoginToFacebook-Friends";

    /// <summary>The list names sessions; its last number is the step by which they go on after the one before it.</summary>
    public static bool CheckForPopupFrequnecy(List<int> sessions, int session)
    {
        if (sessions is not [.. var named, var step])
        {
            return false;
        }

        var last = named.LastOrDefault();
        return last < session ? step != 0 && last % step == session % step : sessions.Contains(session);
    }

    /// <summary>For the home, which decides when it has room for a greeting.</summary>
    public static void FBLoginPopup()
    {
        if (IsDue)
        {
            Open();
        }
    }

    public static void Open()
    {
        Instance.greetedOn = PlayDay.Today;
        EpisodeScreen.Instance?.callPlayWithFriends = false;
        StackManager.Instance.SpawnUIScreen(!Social.IsUserLoggedIn() ? OfferName : Social.Friends.Any() ? FacebookFriendsPanel.PopupName : "InviteFacebookFriends");
    }

    protected override void Enable() => SelectRoomScreen.OnOpened += OnRoomsOpened;

    protected override void Disable() => SelectRoomScreen.OnOpened -= OnRoomsOpened;

    private void OnRoomsOpened(SelectRoomScreen rooms)
    {
        if (FacebookManager.OffersFriends && !wasOfferedAtRooms && UserProfile.Instance.Multi_MatchPlayed_Session >= MatchesBeforeOffer && !UserProfile.Instance.playWithFriends)
        {
            wasOfferedAtRooms = true;
            rooms.Invoke(() => StackManager.Instance.SpawnUIScreen(Social.IsUserLoggedIn() ? "InviteFacebookFriends" : OfferName), 0.4);
        }
    }
}
