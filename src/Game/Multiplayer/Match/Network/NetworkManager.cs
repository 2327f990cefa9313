using System.Collections;
using Pexlor.Rooms;

namespace Pexlor;

/// <summary>The game's connection to the room service. It turns the client's callbacks into the events that the screens of a match listen to.</summary>
public sealed partial class NetworkManager : PhotonSingleton<NetworkManager>
{
    private static LocalRooms? localRooms;
    private static RoomClient? client;

    private double? pausedAt;

    static NetworkManager() => Runtime.Resetting += () => (localRooms, client) = (null, null);

    public enum PhotonResponses
    {
        OnConnectedToMaster,
        OnDisconnectedFromPhoton,
        OnPhotonRandomJoinFailed,
        OnJoinedLobby,
        OnJoinedRoom,
        OnJoinRoomFailed,
        OnRoomLeft,
        OnPhotonPlayerConnected,
        OnPhotonPlayerDisconnected,
        OnWaitingForOtherPlayer,
        ShowLoadingbar,
        DisableLoadingbar,
    }

    public static event Action<PhotonResponses>? OnPhotonResponse;

    /// <summary>Comes just before the response of the same meaning.</summary>
    public static event Action<DisconnectCause>? OnPhotonDisconnected;

    public static event Action? OnMasterSwitched;

    /// <summary>A finished match has been left.</summary>
    public static event Action? OnExitFromRunningGame;

    /// <summary>The player has given a running match up.</summary>
    public static event Action? OnExitButtonPressed;

    public static event Action? OnPhotonFriendsDataFetched;

    /// <summary>The game was paused for longer than a room waits, and has given its seat up.</summary>
    public static event Action? OnBackgroundTimeout;

    /// <summary>The service inside the process, which serves while no server is named.</summary>
    public static LocalRooms LocalService { get => localRooms ??= new(() => LocalTime); internal set => localRooms = value; }

    public static RoomClient Client => client ??= new(LocalService.LineFor(RoomServerLink.LocalGuest));

    /// <summary>Whether the line leads to a server, where other people can come.</summary>
    public static bool HasServer => Client.Line is not LocalLine;

    /// <summary>Unix seconds by this machine's clock.</summary>
    public static double LocalTime => (Clock.TrustedUtcNow - DateTime.UnixEpoch).TotalSeconds;

    public static bool isConnecting => Client.State == ClientState.Connecting;

    public static bool IsConnected => Client.IsReady && UserProfile.Instance.isInternetAvailable();

    public static bool isFourPlayer => DataManagerScript.Instance.thisMultiplayerType == MultiplayerType.FourPlayer;

    public static IReadOnlyDictionary<string, object> PlayerProps => Client.Properties;

    public static IReadOnlyDictionary<string, object> roomCustomProperties => Client.Room?.Properties ?? new Dictionary<string, object>();

    /// <summary>The last answer to <see cref="RoomClient.FindFriends"/>.</summary>
    public IReadOnlyList<Presence> friendList { get; private set; } = [];

    public static void Connect() => Client.Connect();

    /// <summary>Ends a search and the connection, and frees the seat.</summary>
    public static void Disconnect()
    {
        Existing?.StopMatchMaking();
        Client.Disconnect();
    }

    /// <summary>Connects, and ends when the client is ready or the attempt has failed.</summary>
    public static IEnumerator DoConnectToPhoton()
    {
        Connect();
        while (isConnecting)
        {
            yield return null;
        }
    }

    public static void ExitFromRunningGame() => Runtime.Raise(OnExitFromRunningGame, "Leaving a finished match");

    public static void ExitButtonPressed() => Runtime.Raise(OnExitButtonPressed, "Leaving a match");

    /// <summary>Takes in what has arrived. Every frame does it; a line with a thread of its own asks for it sooner.</summary>
    public static void Dispatch() => Client.Update(LocalTime);

    protected override void Enable()
    {
        Client.Connected += OnConnectedToMaster;
        Client.Disconnected += OnDisconnected;
        Client.Joined += OnJoinedRoom;
        Client.JoinFailed += OnJoinFailed;
        Client.LeftRoom += OnLeftRoom;
        Client.PlayerEntered += OnPlayerEnteredRoom;
        Client.PlayerLeft += OnPlayerLeftRoom;
        Client.MasterChanged += OnMasterClientSwitched;
        Client.FriendsFound += OnFriendListUpdate;
        IpAddressManager.OnAppPauseResumeHandle += OnPauseChanged;
    }

    protected override void Update()
    {
        LeaveIfAwayTooLong();
        Dispatch();
    }

    protected override void Disable()
    {
        Client.Connected -= OnConnectedToMaster;
        Client.Disconnected -= OnDisconnected;
        Client.Joined -= OnJoinedRoom;
        Client.JoinFailed -= OnJoinFailed;
        Client.LeftRoom -= OnLeftRoom;
        Client.PlayerEntered -= OnPlayerEnteredRoom;
        Client.PlayerLeft -= OnPlayerLeftRoom;
        Client.MasterChanged -= OnMasterClientSwitched;
        Client.FriendsFound -= OnFriendListUpdate;
        IpAddressManager.OnAppPauseResumeHandle -= OnPauseChanged;

        // The game is closing: nobody should wait a minute for this seat.
        Client.Disconnect();
    }

    private static void Respond(PhotonResponses response) => Runtime.Raise(OnPhotonResponse, response, "A listener of the room service");

    private static void OnConnectedToMaster()
    {
        Client.NickName = UserProfile.Instance.DisplayName;
        Respond(PhotonResponses.OnConnectedToMaster);
    }

    private static void OnDisconnected(DisconnectCause cause)
    {
        GameController.Instance.isOtherPlayerConnected &= Client.InRoom;
        Runtime.Raise(OnPhotonDisconnected, cause, "A listener of the room service");
        Respond(PhotonResponses.OnDisconnectedFromPhoton);
    }

    private static void OnLeftRoom() => Respond(PhotonResponses.OnRoomLeft);

    private static void OnMasterClientSwitched() => Runtime.Raise(OnMasterSwitched, "A listener of the room service");

    private static void OnPlayerEnteredRoom(RoomPlayer player)
    {
        NPlayerManager.CountPlayers();
        GameController.Instance.Meet(player);
        Respond(PhotonResponses.OnPhotonPlayerConnected);
        if (isFourPlayer && Client.IsMaster && Client.Room is { IsOpen: true } room && room.ActiveCount == AllSettings.MaxPlayer)
        {
            AllSettings.Instance.startGameNow = true;
        }
    }

    private void OnPlayerLeftRoom(RoomPlayer player)
    {
        var game = GameController.Instance;
        game.OtherPlayerName = Nickname.Clean(player.NickName);
        game.isOtherPlayerConnected = false;
        if (Client.Room is { IsOpen: true } && GameManager.CurrentGameState <= GameStates.PlayerSearchScreen)
        {
            NPlayerManager.CountPlayers();
            StatsHelper.Remove(player.UserId);
            if (isFourPlayer && Client.Room.ActiveCount == 1)
            {
                LookAgainSoon();
            }
        }

        if (Client.Room?.ActiveCount < 2 || game.isOtherPlayerGamePause)
        {
            Respond(PhotonResponses.OnPhotonPlayerDisconnected);
        }
    }

    private void OnJoinedRoom(JoinKind kind)
    {
        var isOwnOfSearch = isSearching && kind == JoinKind.Create;
        isSearching = false;
        currentRetryCount = 0;
        NPlayerManager.CountPlayers();
        if (isOwnOfSearch && !Client.IsOffline)
        {
            LookAgainSoon();
        }

        if (kind == JoinKind.Create)
        {
            Client.SetRoomProperties(StartClock.PictureProperties());
        }

        Client.Spawn(nameof(NPlayer));
        if (!Client.IsMaster && Client.Room?.Master is { } master)
        {
            GameController.Instance.Meet(master);
        }

        Respond(PhotonResponses.OnJoinedRoom);
    }

    internal void OnFriendListUpdate(IReadOnlyList<Presence> friends)
    {
        friendList = friends;
        Runtime.Raise(OnPhotonFriendsDataFetched, "A listener of the friends' presence");
    }

    private void OnPauseChanged(bool isPaused)
    {
        LeaveIfAwayTooLong();
        pausedAt = isPaused ? Clock.RealTime : null;
    }

    private void LeaveIfAwayTooLong()
    {
        if (Clock.RealTime - pausedAt > FirebaseController.remoteConfig.BackgroundTimeout && Client.Room is not null && !Client.IsOffline)
        {
            Disconnect();
            Runtime.Raise(OnBackgroundTimeout, "A listener of the room service");
        }
    }
}
