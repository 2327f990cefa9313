/*
 * Shows friends and invitations, and keeps them fresh while the panel is enabled. A repeating call
 * asks FacebookManager for the friends, and its announcement, like the one for presence, leads
 * back to SetFriendsData. That method redraws everything from the manager's present state, so it
 * can be called at any time and in any order.
 */
using Pexlor.Rooms;

namespace Pexlor;

/// <summary>The list of friends, as a page or in a popup: those who are online first, and above them the invitations.</summary>
public sealed class FacebookFriendsPanel : Component
{
    public const string ScreenName = "FriendsScreen";
    public const string PopupName = "PlayWithFriends";

    private const double PollSeconds = 10;

    [Child("List/Viewport/Content/Invitations")] private Node invitations = null!;
    [Child("List/Viewport/Content/Container")] private Node Container = null!;
    [Child("List/Viewport/Content/Status")] private Text txtLoadingText = null!;
    [Child("Search")] private TextField searchBox = null!;

    private static FacebookManager Social => FacebookManager.Instance;

    protected override void Enable()
    {
        FacebookManager.OnLoginResponse += FacebookManager_OnLoginResponse;
        FacebookManager.OnFriendsDataFetched += FacebookManager_OnFriendsDataFetched;
        NetworkManager.OnPhotonFriendsDataFetched += SetFriendsData;
        InvokeRepeating(nameof(GetFriendsData), 0, PollSeconds);
        // Draws what is already known, without waiting for the first answer.
        SetFriendsData();
    }

    protected override void Disable()
    {
        FacebookManager.OnLoginResponse -= FacebookManager_OnLoginResponse;
        FacebookManager.OnFriendsDataFetched -= FacebookManager_OnFriendsDataFetched;
        NetworkManager.OnPhotonFriendsDataFetched -= SetFriendsData;
        CancelInvoke();
    }

    /// <summary>
    /// The cast to a nullable type makes a friend without an entry come out as null, which the
    /// callers treat as not online.
    /// </summary>
    private static Presence? PresenceOf(PlayingFriendsData friend) =>
        Messaging.Instance.IsConnected ? NetworkManager.Instance.friendList.Where(user => user.UserId == friend.Id).Cast<Presence?>().FirstOrDefault() : null;

    private static void GetFriendsData() => Social.RefreshFriends();

    private static void OnInviteButtonPressed() => Social.NativeInviteFriendsDialog();

    private void FacebookManager_OnLoginResponse(bool isLoggedIn)
    {
        if (!isLoggedIn)
        {
            EpisodeScreen.Instance?.OnFriendsButton();
        }
    }

    private void FacebookManager_OnFriendsDataFetched(IReadOnlyList<PlayingFriendsData> friends) => SetFriendsData();

    private void OnSearchCloseButton()
    {
        searchBox.Value = "";
        SetFriendsData();
    }

    private void SetFriendsData()
    {
        // The sort is stable, so within the online and the offline group friends keep the order by
        // name that RefreshFriends gave them.
        var friends = Social.Friends.Where(friend => friend.ProfileData.UserRank > 0).OrderByDescending(friend => PresenceOf(friend) is { IsOnline: true }).ToList();
        RowList.Show<PlayingFriendsData, FriendRow>(Container, "Social/FriendRow", friends, friend => $"PlayingFriend_{friend.Id}", (row, friend) =>
        {
            row.Show(friend, PresenceOf(friend));
            // A row that does not match the search is hidden, not removed; an empty search matches
            // every name.
            row.Node.ActiveSelf = friend.ShownName.Contains(searchBox.Value, StringComparison.CurrentCultureIgnoreCase);
        });
        InvitationRow.ShowAll(invitations, Social.Inviters);
        Container.ActiveSelf = Container.Children.Any(row => row.ActiveSelf);
        txtLoadingText.Node.ActiveSelf = !Container.ActiveSelf;
        // The fetched list starts with the player's own entry, so an answer without friends has
        // one entry and gives "txt_nofriends", not "txt_fetching". Three friends whom the search
        // all hides give "txt_noFriendFound".
        txtLoadingText.Id = !Social.FriendsDataFetchedFlag ? "txt_fetching" : friends.Count == 0 ? "txt_nofriends" : "txt_noFriendFound";
        searchBox.Node.Child("Clear")!.ActiveSelf = searchBox.Value.Length > 0;
    }
}
