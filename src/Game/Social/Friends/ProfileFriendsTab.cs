/*
 * Shows the friends tab and words its page by what is available and whether the player is signed
 * in; its one button opens the friends list or starts the sign-in.
 */
namespace Pexlor;

/// <summary>The profile's third tab, which exists only where friends are offered, and leads to them.</summary>
public sealed class ProfileFriendsTab : AccountView
{
    /// <summary>
    /// Counted from zero, and used both as the toggle's index and as its child position.
    /// </summary>
    private const int Place = 2;

    [Child("Page")] private Node page = null!;
    [Child("Page/Words")] private Text words = null!;
    [Child("Page/btn_connect")] private Node button = null!;
    [Child("Page/btn_connect/Label")] private Text buttonLabel = null!;

    public ToggleGroup Tabs { get; set; } = null!;

    /// <summary>
    /// Tabs must be assigned before this runs, as it subscribes at once.
    /// </summary>
    protected override void Wake() => Tabs.OnChange += index => page.ActiveSelf = index == Place;

    protected override void Show()
    {
        Tabs.Node.Children[Place].ActiveSelf = Constants.isFriendChallengEnable;
        button.ActiveSelf = Constants.isFacebookAvaiable;
        words.Id = Constants.isFacebookAvaiable ? "txt_friendsWhy" : "txt_accountsOff";
        buttonLabel.Id = Social.IsUserLoggedIn() ? "txt_friends" : "txt_signInwithFB";
    }

    private static void OnConnect()
    {
        if (Social.IsUserLoggedIn())
        {
            StackManager.Instance.SpawnUIScreen(FacebookFriendsPanel.ScreenName);
        }
        else
        {
            OnFacebookButton();
        }
    }
}
