using System.Text.Json;
using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Push messages between friends. They arrive over a line of their own, which stays open while matches come and go on the other.</summary>
public sealed partial class Messaging : Singleton<Messaging>
{
    private const double RetrySeconds = 5;

    private static readonly JsonSerializerOptions Strict = new() { TypeInfoResolver = MessageJson.Default, RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    private RoomClient? post;
    private AccountCode? account;
    private double nextAttemptAt;
    private bool isRegistered;

    static Messaging() => Runtime.Resetting += () =>
        (OnChallengeReceivedEvent, OnChallengeAcceptedEvent, OnChallengeDeclinedEvent, OnChallengeOnLineEvent, OnGiftReceivedEvent) = (null, null, null, null, null);

    public static event Action<GiftNotificationData>? OnGiftReceivedEvent;

    public bool IsConnected => post is { IsReady: true };

    private static FacebookManager Social => FacebookManager.Instance;

    /// <summary>Asks who of the friends is there; the answer is <see cref="NetworkManager.friendList"/>.</summary>
    public void AskPresence() => post?.FindFriends(Social.Friends.Select(friend => friend.Id));

    public void OnTokenReceived(string token)
    {
        var profile = UserProfile.Instance;
        profile.PushTokenId = token;
        if (token.Length > 0 && profile.userData.PushNotificationId != token)
        {
            profile.userData.PushNotificationId = token;
            DataBaseManager.Instance.UpdatePushTokenData();
            profile.UpdateUserDataInXml(AWSUpdateProfile.None);
        }
    }

    /// <summary>Only the relay's word counts about who has sent a message.</summary>
    public void OnMessageReceived(Notice.Push message)
    {
        if (Read<ChallengeNotificationData>(message.Data) is { } challenge)
        {
            OnChallengeNotificationReceived(challenge with { fbID = message.Sender, pushToken = message.Sender });
            return;
        }

        if (Social.FindFriend(message.Sender) is not null && Read<GiftNotificationData>(message.Data) is { } gift)
        {
            OnGiftRewardNotificationReceived(gift);
        }

        // Invitations come from strangers, so however many write, the back end is asked only now and then.
        if (!IsInvoking(nameof(FetchNews)))
        {
            Invoke(nameof(FetchNews), 2);
        }
    }

    public void OnGiftRewardNotificationReceived(GiftNotificationData gift) => Runtime.Raise(OnGiftReceivedEvent, gift, this);

    public void SendGift(NotificationInfo info, GiftNotificationData gift) => Send(info, JsonSerializer.Serialize(gift, MessageJson.Default.GiftNotificationData));

    /// <summary>Tells somebody that the back end has something new for them.</summary>
    public void SendNews(string pushToken, string title, string message) => Send(new(pushToken, title, message), "{}");

    protected override void Enable()
    {
        FacebookManager.OnLoginResponse += OnLoginResponse;
        FacebookManager.OnFriendsDataFetched += OnFriendsDataFetched;
        NetworkManager.OnPhotonFriendsDataFetched += managedPlayerOnline;
        GamePlay.OnOpened += ReportFriendMatch;
    }

    protected override void Start() => InvokeRepeating(nameof(RegisterWhenAllowed), 1, 1);

    protected override void Update()
    {
        if (post is { State: ClientState.Disconnected } && Clock.RealTime >= nextAttemptAt && Social.IsInternetAvailable())
        {
            nextAttemptAt = Clock.RealTime + RetrySeconds;
            post.Connect();
        }

        post?.Update(NetworkManager.LocalTime);
    }

    protected override void Disable()
    {
        FacebookManager.OnLoginResponse -= OnLoginResponse;
        FacebookManager.OnFriendsDataFetched -= OnFriendsDataFetched;
        NetworkManager.OnPhotonFriendsDataFetched -= managedPlayerOnline;
        GamePlay.OnOpened -= ReportFriendMatch;
        post?.Disconnect();
    }

    private static T? Read<T>(string data)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(data, Strict);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static void FetchNews() => Social.GetOtherDataAfterVarification();

    private void RegisterWhenAllowed()
    {
        if (GoogleAdMobController.Instance.Network.Consent is ConsentStatus.Obtained or ConsentStatus.NotRequired)
        {
            CancelInvoke(nameof(RegisterWhenAllowed));
            isRegistered = true;
            FollowAccount();
        }
    }

    private void OnLoginResponse(bool isLoggedIn) => FollowAccount();

    private void OnFriendsDataFetched(IReadOnlyList<PlayingFriendsData> friends) => AskPresence();

    // A player's address is the id of their account. Only for friends does a server ever learn its code.
    private void FollowAccount()
    {
        var signedIn = isRegistered && Social.IsUserLoggedIn() ? Social.Current!.Code : null;
        OnTokenReceived(signedIn?.Id ?? "");
        var wanted = Social.isUserFriendsPermission ? signedIn : null;
        if (wanted?.Id == account?.Id)
        {
            return;
        }

        post?.Disconnect();
        (account, post, nextAttemptAt, awaited) = (wanted, null, 0, null);
        RoomServerLink.Instance.PlayAs(account?.Secret);
        if (account is not null)
        {
            post = new(RoomServerLink.Instance.LineFor(account.Secret));
            post.Connected += AskPresence;
            post.Pushed += OnMessageReceived;
            post.FriendsFound += NetworkManager.Instance.OnFriendListUpdate;
        }
    }

    // Nothing is tried again: a message is of use only at its moment, and gifts wait in the back end.
    private void Send(NotificationInfo info, string data)
    {
        if (account is null || new PushMessage(info.pushToken, info.title, info.message, data) is not { IsValid: true } message)
        {
            return;
        }

        if (RoomServerLink.Instance.Server is { } server)
        {
            var secret = account.Secret;
            MainQueue.When(Task.Run(() => PushRelay.Post(server, secret, message)), fault => Log.Info($"A push message was {(fault is null ? "relayed" : $"lost: {fault}")}"));
        }
        else
        {
            NetworkManager.LocalService.Push(account.Id, message);
        }
    }
}
