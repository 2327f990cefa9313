namespace Pexlor;

// App requests: gifts and wishes, coming and going.
public sealed partial class FacebookManager
{
    private const string SettledKey = "SettledAppRequests";
    private const int SettledRemembered = 200;

    private readonly RequestLog requestLog = new();
    private bool isAppRequesCalled;

    public static event Action<IReadOnlyList<AppRequestsData>>? OnApprequestListReceived;

    public List<AppRequestsData> lstAppRequestsData { get; } = [];

    private string FirstName => meName.Split(' ')[0];

    /// <summary>The requests that were dealt with here. The back end may list one again, when its deletion has not arrived.</summary>
    private static string[] Settled => Prefs.GetString(SettledKey).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Always ends in <see cref="OnApprequestListReceived"/>; at once when there is nobody to ask, or the question is under way.</summary>
    public void GetAppRequestData()
    {
        if (isAppRequesCalled || !IsInternetAvailable())
        {
            AnnounceRequests();
            return;
        }

        isAppRequesCalled = true;
        Ask(graph => graph.Requests(), requests =>
        {
            lstAppRequestsData.Clear();
            requests.ForEach(TakeRequest);
            End();
        }, End);

        void End()
        {
            isAppRequesCalled = false;
            UpdateRequest();
            AnnounceRequests();
        }
    }

    /// <summary>Sends to those of the friends who may have one today, and answers with the ones that it has reached.</summary>
    public void SendAppRequest(GiftKind kind, IEnumerable<string> to, Action<bool, IReadOnlyList<string>> callback)
    {
        UpdateRequest();
        string[] recipients = [.. to.Distinct().Where(id => FindFriend(id) is { } friend && kind.IsOpenTo(friend))];
        Ask(graph => graph.SendRequests(recipients, kind.Data), reached =>
        {
            using (SafeFile.Together())
            {
                reached.Where(_ => !kind.IsReply).ToList().ForEach(id => requestLog.Insert_FBAppRequestNode(meId, id, kind.Data));
            }

            UpdateRequest();
            var gift = new GiftNotificationData(kind.Data == AppRequestsData.Gift ? AppRequestsData.GiftCoins : 0, tickerCount: 0);
            reached.ForEach(id => Messaging.Instance.SendGift(new(id, kind.Title, FirstName + kind.Words), gift));
            callback(reached.Count > 0, reached);
        }, () => callback(false, []));
    }

    /// <summary>Reserves a gift, so that no other device can take it too; then pays and marks it in one saved step.</summary>
    /// <param name="gift">It leaves the list, unless the back end cannot be reached.</param>
    /// <param name="done">Told whether it was paid; not called after a failure.</param>
    /// <param name="failed">The gift still waits.</param>
    public void AcceptGift(AppRequestsData gift, Action<bool> done, Action failed)
    {
        var device = SharedSums.Device;
        Ask(graph => graph.TakeGift(gift.request_id, AppRequestsData.Gift, device), isOurs =>
        {
            // A second press may have been answered first.
            var isPaid = isOurs && lstAppRequestsData.Contains(gift);
            if (isPaid)
            {
                UserProfile.SaveTogether(() =>
                {
                    UserProfile.AddCoins(AppRequestsData.GiftCoins);
                    UserProfile.Instance.CountFreeCoins();
                    MarkSettled(gift);
                });
                DeleteAppRequests(gift.request_id);
            }

            Drop(gift);
            done(isPaid);
        }, failed);
    }

    /// <summary>Sends the gift that a friend has wished for. After a failure the wish still waits.</summary>
    public void AnswerWish(AppRequestsData wish, Action<bool> done) => SendAppRequest(GiftKind.Reply, [wish.sender_uid], (isSent, _) =>
    {
        if (isSent)
        {
            MarkSettled(wish);
            DeleteAppRequests(wish.request_id);
            Drop(wish);
        }

        done(isSent);
    });

    /// <summary>After a failure the request is listed again, and deleted again. It also stays for as long as a kill could still take back what it has paid.</summary>
    public void DeleteAppRequests(string requestId) => Ask(
        async graph =>
        {
            var isSaved = await DataBaseManager.IsAllSaved();
            await (isSaved ? graph.DeleteRequest(requestId) : Task.CompletedTask);
            return isSaved;
        },
        _ => { });

    public void UpdateRequest()
    {
        requestLog.RemoveOutdated();
        Friends.ToList().ForEach(CheckForAppRequestData);
    }

    public void CheckForAppRequestData(PlayingFriendsData friend)
    {
        friend.CanSendCoins = requestLog.Allows(meId, friend.Id, AppRequestsData.Gift);
        friend.CanRequestCoins = requestLog.Allows(meId, friend.Id, AppRequestsData.Wish);
    }

    public void DeleteAppRequestData() => requestLog.Clear();

    private static void MarkSettled(AppRequestsData request) =>
        Prefs.SetString(SettledKey, string.Join(' ', Settled.Append(request.request_id).TakeLast(SettledRemembered)));

    private void TakeRequest(AppRequest request)
    {
        // A gift that a device has reserved is paid there, be it after a restart.
        if (request.Data.Split(' ') is not [var data, .. var takers] || takers.Any(device => device != SharedSums.Device))
        {
            return;
        }

        var isRepeat = lstAppRequestsData.Exists(listed => (listed.sender_uid, listed.data) == (request.SenderId, data));
        if (isRepeat || Settled.Contains(request.Id) || !Guid.TryParseExact(request.Id, "N", out _) || data is not (AppRequestsData.Gift or AppRequestsData.Wish))
        {
            DeleteAppRequests(request.Id);
        }
        else
        {
            lstAppRequestsData.Add(new(request.Id, request.SenderId, data, Nickname.Clean(request.SenderName)));
        }
    }

    private void Drop(AppRequestsData request)
    {
        lstAppRequestsData.Remove(request);
        AnnounceRequests();
    }

    private void AnnounceRequests() => Runtime.Raise(OnApprequestListReceived, (IReadOnlyList<AppRequestsData>)lstAppRequestsData, this);
}
