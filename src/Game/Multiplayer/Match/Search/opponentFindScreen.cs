using Pexlor.Rooms;
using static Pexlor.NetworkManager;

namespace Pexlor;

/// <summary>Between the choice of a room and the board: finds the opponent, shows who it is, and takes the fee as the board loads.</summary>
public sealed partial class opponentFindScreen : Component, IBackHandler
{
    private static readonly Weak<opponentFindScreen> Current = new();

    [Child("btn_back")] private Node BackButton = null!;
    [Child("Facts/Pieces/Label")] private Text NoOfPieces = null!;
    [Child("Facts/Turns/Label")] private Text Standard = null!;
    [Child("Facts/Turns/Icon")] private Image standardIcon = null!;

    private MatchPlan plan = null!;

    /// <summary>Made when the opponent is known.</summary>
    private MatchSession? session;

    /// <summary>The search depends on the room service: a person is sought, or has been found.</summary>
    private bool needsService;

    public static opponentFindScreen? Instance => Current.Value;

    /// <summary>The player may still leave; no longer once the opponent is known.</summary>
    public bool doLeaveRoom { get; private set; } = true;

    private static GameController Game => GameController.Instance;

    private static UserProfile Profile => UserProfile.Instance;

    private static RemoteConfig Settings => FirebaseController.remoteConfig;

    private MatchRoom room => plan.Room;

    /// <summary>A new player's first two matches come by themselves, and cannot be left.</summary>
    private bool IsFirstLaunch => WinnerScreen.ResultsSeen < 2 && plan is { Friend: null, IsRematch: false, Room.IsForFour: false };

    public bool OnBackButton()
    {
        if (doLeaveRoom && !IsFirstLaunch)
        {
            Leave();
        }

        return false;
    }

    /// <summary>Gives the search up and returns to the rooms. Nothing has been paid yet.</summary>
    public void Leave()
    {
        HangUp();
        StackManager.Instance.CloseAbove(Node);
        StackManager.Instance.Close(Node);
        MatchFlow.BackToRooms();
    }

    protected override void Wake()
    {
        Current.Value = this;
        plan = MatchPlan.Present;
        MatchSession.Present?.End();
        DataManagerScript.Instance.isFromPuzzle = IsFromPuzzle.PlayMultiplayer;
        DataManagerScript.Instance.GetMultiplayerImagesFromStorePath();
        GameManager.CurrentGameState = GameStates.PlayerSearchScreen;
        if (plan.IsRematch)
        {
            Game.ForgetLastMatch();
        }
        else
        {
            Game.ResetForNewMatch();
            StatsHelper.InitOrReset();
        }

        BackButton.ActiveSelf = !IsFirstLaunch;
        NoOfPieces.SetId("txt_roomPieces", ("###", $"{room.Pieces}"));
        Standard.SetId(room.Rotates ? "txt_withrotate" : "txt_withoutrotate");
        standardIcon.Icon = room.Rotates ? "rotate-right" : "check";
        ShowTiles();
        if (room.IsForFour)
        {
            ShowFourTiles();
        }
    }

    protected override void Enable()
    {
        OnPhotonDisconnected += OnDisconnected;
        OnPhotonResponse += NetworkManager_OnPhotonResponse;
        OnBackgroundTimeout += OnAwayTooLong;
        MyPhotonEvents.OnPhotonEvent += On4PlayerPhotonEvent;
        GameController.OnImageIDReceived += OnImageIDReceived;
        GameController.OnImageMessageReceived += OnImageMessageReceived;
    }

    protected override void Start()
    {
        if (plan.IsRematch)
        {
            StartRoutine(AgreeOnRematch());
            return;
        }

        // A seat from the match before would be taken for the answer to this search, and nobody can come to a game that is still offline.
        PhotonHelper.RevertOfflineMode();
        Client.LeaveRoom();
        lastStartTime = null;
        if (plan.Friend is not null)
        {
            SearchForFriend();
        }
        else if (room.IsForFour)
        {
            Profile.SetGamePuzzleImage();
            StartRoutine(SearchForFour());
        }
        else
        {
            Profile.SetGamePuzzleImage();
            SearchForOne();
        }
    }

    protected override void Disable()
    {
        OnPhotonDisconnected -= OnDisconnected;
        OnPhotonResponse -= NetworkManager_OnPhotonResponse;
        OnBackgroundTimeout -= OnAwayTooLong;
        MyPhotonEvents.OnPhotonEvent -= On4PlayerPhotonEvent;
        GameController.OnImageIDReceived -= OnImageIDReceived;
        GameController.OnImageMessageReceived -= OnImageMessageReceived;
    }

    private void HangUp()
    {
        session?.End();
        if (plan.IsRematch)
        {
            Game.StartForRematch(false);
        }

        needsService = false;
        CancelInvoke();
        StopAllRoutines();
        Disconnect();
    }

    private void NetworkManager_OnPhotonResponse(PhotonResponses response)
    {
        if (!needsService || RotationEffectCalled || room.IsForFour)
        {
            return;
        }

        if (response is PhotonResponses.OnJoinedRoom or PhotonResponses.OnPhotonPlayerConnected && !plan.IsRematch && Client.Room?.ActiveCount == room.Players)
        {
            OnPersonFound();
        }
        else if (response == PhotonResponses.OnPhotonPlayerDisconnected && plan.IsRematch)
        {
            opponentNotFound();
        }
    }

    private void OnDisconnected(DisconnectCause cause)
    {
        if (needsService && cause != DisconnectCause.OwnRequest)
        {
            Leave();
            ConnectionLost.Open();
        }
    }

    private void OnAwayTooLong() => Leave();

    private void opponentNotFound()
    {
        HangUp();
        userRight.Roll.Enabled = false;
        StackManager.Instance.SpawnUIScreen(nameof(opponentNotFound));
    }
}
