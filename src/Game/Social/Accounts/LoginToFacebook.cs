namespace Pexlor;

/// <summary>The offer to sign in or, for a player who has, to invite friends.</summary>
public sealed class LoginToFacebook : AccountView
{
    public const string ScreenName = "LoginToFacebook";

    [Child("MainContent/Card/Reward")] private Node? reward = null;
    [Child("MainContent/Card/Reward/txt_coin")] private Text? txt_coin = null;

    /// <summary>It was opened on the way to the friends, and leads on there.</summary>
    public bool isFromEpisodeFriendScreen { get; set; }

    public bool IsInvitation { get; set; }

    protected override void Show()
    {
        reward?.ActiveSelf = IsRewardOpen;
        txt_coin?.SetId("txtFBAdvantage1", ("###", LoginSucessfulPopup.rewardvalue.ToString("N0", Localisation.Numbers)));
    }

    protected override void OnLoginResponse(bool isLoggedIn)
    {
        if (!isLoggedIn || IsInvitation)
        {
            return;
        }

        StackManager.Instance.Close(Node);
        EpisodeScreen.Instance?.callPlayWithFriends = !isFromEpisodeFriendScreen;
        if (isFromEpisodeFriendScreen)
        {
            EpisodeScreen.Instance?.OnFriendsButton();
        }
    }

    private void OnInviteButtonPressed()
    {
        StackManager.Instance.Close(Node);
        Social.NativeInviteFriendsDialog();
    }
}
