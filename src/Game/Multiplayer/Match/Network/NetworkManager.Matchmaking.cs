using System.Collections;
using Pexlor.Rooms;

namespace Pexlor;

// Finding a room: near the player's level first, then wider, then anywhere, and at last one of our own.
public sealed partial class NetworkManager
{
    private const int FirstFourPlayerProperty = 6;

    public byte MaxPlayersPerRoom = 4;

    /// <summary>The chosen room's place in its prize list, as text.</summary>
    public string RoomType = "0";

    /// <summary>Names the lobby.</summary>
    public GameMode UserGameMode = GameMode.PieceBase;

    /// <summary>Failed random joins after which any level will do.</summary>
    public int MaxRetriesToConnect = 3;

    /// <summary>Seconds from publishing the start to the first move.</summary>
    public int GamePlayCountdown = 10;

    private int currentRetryCount;
    private bool isSearching;

    /// <summary>Sits alone in a room, and goes on looking for others.</summary>
    private bool isLookingAgain;

    /// <summary>Null lets the service choose.</summary>
    public static string? NewRoomName => isFourPlayer ? $"{RoomNames.PublicPrefix}{Rng.Range(10000, 200000)}" : null;

    /// <summary>The level that the lobby shows; outside 1 to 100 no filter would find the room.</summary>
    public int UserLevel { get; private set; } = 1;

    public LevelWindow Window { get; private set; }

    /// <summary>The lobby's name for the level in rooms of the chosen kind.</summary>
    public string LevelProperty => $"C{RoomType.TryParseInt() + (isFourPlayer ? FirstFourPlayerProperty : 0)}";

    private string LobbyName => UserGameMode.ToString();

    /// <summary>Searches as soon as the client is ready, until a room is joined or <see cref="StopMatchMaking"/> is called.</summary>
    public void StartMatchMaking()
    {
        StopMatchMaking();
        GameManager.CurrentGameState = GameStates.PlayerSearchScreen;
        StartRoutine(MatchMakingHelper(), nameof(MatchMakingHelper));
    }

    public void StopMatchMaking()
    {
        isSearching = isLookingAgain = false;
        StopRoutine(nameof(MatchMakingHelper));
        CancelInvoke(nameof(LookAgain));
    }

    public void GetMatchMakingRange()
    {
        var player = UserProfile.Instance.userData;
        UserLevel = Math.Clamp(player.UserRank, LevelWindow.Lowest, LevelWindow.Highest);
        Window = LevelWindow.Around(player.UserRank, player.WinStrike);
    }

    /// <summary>One random join within the present window, or over all levels.</summary>
    public void JoinRoom(bool joinToAll)
    {
        Window = joinToAll ? Window.Whole() : Window;
        isSearching = Client.JoinRandomRoom(LobbyName, MaxPlayersPerRoom, Window.On(LevelProperty));
    }

    public void SetUserDataInPhoton()
    {
        var profile = UserProfile.Instance;
        profile.userData.IsVIPUser = SettingsScreen.ShowsCrown;
        Client.NickName = profile.DisplayName;
        Client.SetProperties(new Dictionary<string, object>(PlayerProperties.Of(profile.userData)) { [MatchPictures.PackProperty] = MatchPictures.OwnPack });
    }

    public void CreateRoomWithFriend(string meId, string friendId)
    {
        SetUserDataInPhoton();
        Client.CreateRoom(RoomNames.OfFriends(meId, friendId), new RoomOptions(MaxPlayersPerRoom));
    }

    public void JoinFriendRoom(string roomName)
    {
        SetUserDataInPhoton();
        Client.JoinRoom(roomName);
    }

    private IEnumerator MatchMakingHelper()
    {
        yield return null;
        GetMatchMakingRange();
        SetUserDataInPhoton();
        yield return Wait.Until(() => Client.State == ClientState.Connected);
        JoinRoom(joinToAll: false);
    }

    private void OnJoinFailed(JoinKind kind, Refusal why)
    {
        if (isSearching && kind == JoinKind.Random)
        {
            OnJoinRandomFailed();
        }
        else if (isSearching && why == Refusal.NameTaken)
        {
            CreateOwnRoom();
        }
    }

    private void OnJoinRandomFailed()
    {
        if (++currentRetryCount > MaxRetriesToConnect)
        {
            CreateOwnRoom();
        }
        else
        {
            Window = Window.Widened();
            JoinRoom(joinToAll: currentRetryCount == MaxRetriesToConnect);
        }

        Respond(PhotonResponses.OnJoinRoomFailed);
    }

    /// <summary>Those who search in the same moment each open a room, and would wait side by side. So whoever is alone looks again, after a while that differs.</summary>
    private void LookAgainSoon()
    {
        isLookingAgain = true;
        CancelInvoke(nameof(LookAgain));
        Invoke(nameof(LookAgain), Rng.Range(2f, 5f));
    }

    private void LookAgain()
    {
        // A room for four has to stay open until its match begins. Whoever comes in just as we leave is alone then, and looks again too.
        if (isFourPlayer)
        {
            if (Client.Room is { IsOpen: true })
            {
                MoveOnIfAlone();
            }

            return;
        }

        // Two would be on their way to the board already.
        Client.CloseRoom();
        Client.AfterRoundTrip(MoveOnIfAlone);
    }

    private void MoveOnIfAlone()
    {
        if (isLookingAgain && Client.Room is { ActiveCount: 1 } && GameManager.CurrentGameState == GameStates.PlayerSearchScreen)
        {
            Client.LeaveRoom();
            StatsHelper.InitOrReset();
            JoinRoom(joinToAll: true);
        }
    }

    private void CreateOwnRoom() => Client.CreateRoom(NewRoomName, new RoomOptions(MaxPlayersPerRoom, LobbyName, LevelProperty, UserLevel));
}
