namespace Pexlor;

// The friends, and the invitations that make them.
public sealed partial class FacebookManager
{
    /// <summary>The id of a friend whose picture may have changed.</summary>
    public static event Action<string>? OnImageDownloadCompleted;

    public static event Action<IReadOnlyList<PlayingFriendsData>>? OnFriendsDataFetched;

    public enum InviteOutcome
    {
        Sent,
        Friends,
        NoSuchAccount,
        Failed,
    }

    /// <summary>The player's own entry first, then the friends; empty until they have been asked for.</summary>
    public List<PlayingFriendsData> lstPlayingFriendsData { get; } = [];

    public IEnumerable<PlayingFriendsData> Friends => lstPlayingFriendsData.Skip(1);

    /// <summary>Those whose invitation waits for an answer.</summary>
    public IReadOnlyList<PlayingFriendsData> Inviters { get; private set; } = [];

    public bool FriendsDataFetchedFlag => lstPlayingFriendsData.Count > 0;

    public PlayingFriendsData? FindFriend(string id) => Friends.FirstOrDefault(friend => friend.Id == id);

    public void GetOtherDataAfterVarification()
    {
        if (isUserFriendsPermission && IsInternetAvailable())
        {
            RefreshFriends();
            GetAppRequestData();
        }
    }

    /// <summary>Announces the friends that are known, and asks for them only while there are none.</summary>
    public void GetPlayingFriendsList()
    {
        if (Friends.Any())
        {
            AnnounceFriends();
        }
        else
        {
            RefreshFriends();
        }
    }

    /// <summary>Asks for the friends, their profiles and the invitations. A failure announces nothing.</summary>
    public void RefreshFriends() => Ask(graph => graph.People(), people =>
    {
        var isFirstAnswer = !FriendsDataFetchedFlag;
        var profiles = people.Friends.Select(PlayingFriendsData.Read).ToLookup(profile => profile.FacebookId);
        List<PlayingFriendsData> friends = [.. profiles.Select(rows => FindFriend(rows.Key) ?? PlayingFriendsData.Of(rows.First())).OrderBy(friend => friend.ShownName)];
        lstPlayingFriendsData.Clear();
        lstPlayingFriendsData.AddRange([new(meId, meName), .. friends]);
        foreach (var friend in friends)
        {
            profiles[friend.Id].ToList().ForEach(friend.FillFriendsDetails);
            CheckForAppRequestData(friend);
            Runtime.Raise(OnImageDownloadCompleted, friend.Id, this);
        }

        Inviters = [.. people.Inviters.Select(PlayingFriendsData.Read).DistinctBy(profile => profile.FacebookId).Select(PlayingFriendsData.Of)];
        AnnounceFriends();
        if (isFirstAnswer)
        {
            Greetings.Announce();
        }
    });

    public void NativeInviteFriendsDialog()
    {
        if (isUserFriendsPermission && !ConnectionLost.OpenIfOffline())
        {
            StackManager.Instance.SpawnUIScreen(nameof(InviteDialog));
        }
    }

    /// <summary>Invites an account, or answers its invitation. Two who have agreed are friends.</summary>
    public void SetFriendship(string accountId, bool agrees, Action<InviteOutcome> done) => Ask(
        async graph => (AreFriends: agrees && await graph.IsInvitedBy(accountId), Exists: await graph.SetTie(accountId, agrees)),
        tie =>
        {
            if (tie.Exists && agrees)
            {
                Messaging.Instance.SendNews(accountId, "Invite Friends!", $"{FirstName} has invited you to play Pexlor Puzzles Vrenn!");
            }

            RefreshFriends();
            done(!tie.Exists ? InviteOutcome.NoSuchAccount : tie.AreFriends ? InviteOutcome.Friends : InviteOutcome.Sent);
        },
        () => done(InviteOutcome.Failed));

    public void ClearUserAllData()
    {
        lstPlayingFriendsData.Clear();
        lstAppRequestsData.Clear();
        Inviters = [];
    }

    private void AnnounceFriends() => Runtime.Raise(OnFriendsDataFetched, (IReadOnlyList<PlayingFriendsData>)lstPlayingFriendsData, this);

    /// <summary>A request in the account's name. It counts as failed when that account is no longer signed in at its end.</summary>
    private void Ask<T>(Func<SocialGraph, Task<T>> ask, Action<T> done, Action? failed = null)
    {
        if (!isUserFriendsPermission)
        {
            failed?.Invoke();
            return;
        }

        var account = meId;
        Cloud.RequestAsPlayer(
            (backEnd, playerId) => ask(new(backEnd, playerId, account)),
            answer => (IsUserLoggedIn() && meId == account ? () => done(answer) : failed)?.Invoke(),
            _ => failed?.Invoke());
    }
}
