namespace Pexlor;

// The home's way to the friends.
public sealed partial class EpisodeScreen
{
    /// <summary>The player has just signed in from an offer, and is next greeted with their friends.</summary>
    public bool callPlayWithFriends { get; set; }

    /// <summary>Closes all above the home; where friends are offered, opens their list or what stands before it.</summary>
    public void OnFriendsButton()
    {
        DestroyOtherScreen();
        if (!Constants.isFriendChallengEnable)
        {
            return;
        }

        if (!Constants.isFacebookAvaiable)
        {
            StackManager.Instance.SpawnUIScreen("LoginToFacebook_FBNotEnable");
        }
        else if (FacebookManager.Instance.IsUserLoggedIn())
        {
            StackManager.Instance.SpawnUIScreen(FacebookFriendsPanel.ScreenName);
        }
        else
        {
            StackManager.Instance.SpawnUIScreen<LoginToFacebook>(LoginToFacebook.ScreenName, offer => offer.isFromEpisodeFriendScreen = true);
        }
    }
}
