using Pexlor.Rooms;

namespace Pexlor;

/// <summary>The hub of the custom events. It checks each payload, drops replays of what it has handed on before, and answers two questions itself.</summary>
public sealed class MyPhotonEvents : PhotonSingleton<MyPhotonEvents>
{
    private const float maxWaitForResponse = 0.5f;

    private readonly HashSet<(int ViewId, double SentAt, int Score)> seen = [];
    private Action<bool>? OnResponseSuccess;

    public static event Action<PhotonEvents>? OnPhotonEvent;

    /// <summary>Right after <see cref="OnPhotonEvent"/>, with the payload as <see cref="EventPayloads"/> has read it.</summary>
    public static event Action<PhotonEvents, object[]>? OnPhotonEvent_withData;

    /// <summary>The master has answered somebody's <see cref="PhotonEvents.CheckMasterClientResponse"/>. Not raised on the master.</summary>
    public static event Action? OnMasterResponded;

    public static bool checkingResponse => Instance.OnResponseSuccess is not null;

    /// <param name="cached">Whether the room replays it to those who join or come back later.</param>
    public static void SendTOAll(PhotonEvents code, bool cached = false, params object[] payload) => RoomClient.RaiseEvent((byte)code, payload, toAll: true, cached);

    /// <inheritdoc cref="SendTOAll"/>
    public static void SendOthers(PhotonEvents code, bool cached = false, params object[] payload) => RoomClient.RaiseEvent((byte)code, payload, toAll: false, cached);

    /// <summary>Answers whether the room echoes within half a second. A call while one check is under way is ignored.</summary>
    public static void CheckConnectionResponse(Action<bool> answer)
    {
        if (!checkingResponse)
        {
            Instance.OnResponseSuccess = answer;
            Instance.Invoke(nameof(OnNoResponse), maxWaitForResponse);
            SendTOAll(PhotonEvents.CheckNetworkResponse2);
        }
    }

    protected override void Enable()
    {
        RoomClient.EventReceived += Receive;
        RoomClient.Joined += OnJoined;
    }

    protected override void Disable()
    {
        RoomClient.EventReceived -= Receive;
        RoomClient.Joined -= OnJoined;
    }

    /// <summary>A ranking ends a match that is over; only the master lists computer players, and only while players are sought.</summary>
    private static bool FitsTheMoment(PhotonEvents code, int sender) => code switch
    {
        PhotonEvents.Game_Results => GameController.MayEnd(hasGivenIn: false),
        PhotonEvents.AIDataInit_test => AI_Data_OnNetwork.IsSearchOn && RoomClient.Room?.MasterActor == sender,
        _ => true,
    };

    private void OnJoined(JoinKind kind)
    {
        if (kind != JoinKind.Rejoin)
        {
            seen.Clear();
        }
    }

    private void Receive(Notice.Event received)
    {
        var code = (PhotonEvents)received.Code;
        if (code >= PhotonEvents.None)
        {
            return;
        }

        var payload = EventPayloads.Read(code, received.Values);
        var identity = payload is null ? null : EventPayloads.IdentityOf(code, payload);

        // Computer players are run by whoever has taken them over; everything else speaks only for its sender's own objects.
        if (payload is null || !FitsTheMoment(code, received.Sender)
            || (code != PhotonEvents.AI_ScoreSynch && identity is { } it && RoomObject.OwnerOf(it.ViewId) != received.Sender))
        {
            PeerLog.Ignored(received.Sender, $"event {received.Code}");
        }
        else if (identity is null || seen.Add(identity.Value))
        {
            Handle(code, payload);
        }
    }

    private void Handle(PhotonEvents code, object[] payload)
    {
        switch (code)
        {
            // A minimised game still hears, but plays nothing: its silence has somebody take over.
            case PhotonEvents.CheckMasterClientResponse when RoomClient.IsMaster && !Runtime.IsPaused:
                SendTOAll(PhotonEvents.MasterClientResponded);
                break;
            case PhotonEvents.MasterClientResponded when !RoomClient.IsMaster:
                Runtime.Raise(OnMasterResponded, "A listener of match events");
                break;
            case PhotonEvents.CheckNetworkResponse2:
                EndCheck(true);
                break;
            case not (PhotonEvents.CheckMasterClientResponse or PhotonEvents.MasterClientResponded):
                Runtime.Raise(OnPhotonEvent, code, "A listener of match events");
                Runtime.Raise(OnPhotonEvent_withData, code, payload, "A listener of match events");
                break;
        }
    }

    private void OnNoResponse() => EndCheck(false);

    private void EndCheck(bool hasEchoed)
    {
        var answer = OnResponseSuccess;
        OnResponseSuccess = null;
        CancelInvoke(nameof(OnNoResponse));
        answer?.Invoke(hasEchoed);
    }
}
