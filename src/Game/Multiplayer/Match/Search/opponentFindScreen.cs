using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Between the choice of a room and the board: shows the search, whom it has found, and the stakes.</summary>
public sealed partial class opponentFindScreen : Component, IBackHandler
{
    private static readonly Weak<opponentFindScreen> Current = new();

    [Child("btn_back")] private Node BackButton = null!;
    [Child("Facts/Pieces/Label")] private Text NoOfPieces = null!;
    [Child("Facts/Turns/Label")] private Text Standard = null!;
    [Child("Facts/Turns/Icon")] private Image standardIcon = null!;

    private OpponentSearch search = null!;
    private FriendsPicture? friendsPicture;
    private double? lastStart;

    public static opponentFindScreen? Instance => Current.Value;

    /// <summary>The player may still leave; no longer once the opponent is known.</summary>
    public bool doLeaveRoom => search.MayBeLeft;

    private MatchPlan Plan { get; } = MatchPlan.Present;

    private MatchRoom Room => Plan.Room;

    public bool OnBackButton()
    {
        if (doLeaveRoom)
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
        MatchSession.Present?.End();
        DataManagerScript.Instance.GetMultiplayerImagesFromStorePath();
        GameManager.CurrentGameState = GameStates.PlayerSearchScreen;
        if (Plan.IsRematch)
        {
            lastStart = StartClock.StartTime;
            GameController.Instance.ForgetLastMatch();
        }
        else
        {
            GameController.Instance.ResetForNewMatch();
            StatsHelper.InitOrReset();
        }

        friendsPicture = Plan.Friend is { } friend ? Node.Add(new FriendsPicture(friend)) : null;
        search = Node.Add(OpponentSearch.For(Plan));
        search.OnFound += Reveal;
        search.OnNobodyCame += opponentNotFound;
        BackButton.ActiveSelf = doLeaveRoom;
        NoOfPieces.SetId("txt_roomPieces", ("###", $"{Room.Pieces}"));
        Standard.SetId(Room.Rotates ? "txt_withrotate" : "txt_withoutrotate");
        standardIcon.Icon = Room.Rotates ? "rotate-right" : "check";
        ShowTiles();
    }

    protected override void Enable()
    {
        NetworkManager.OnPhotonDisconnected += OnDisconnected;
        NetworkManager.OnPhotonResponse += OnResponse;
        NetworkManager.OnBackgroundTimeout += Leave;
    }

    protected override void Start()
    {
        if (!Plan.IsRematch)
        {
            // A seat from the match before would be taken for the answer to this search, and nobody can come to a game that is still offline.
            PhotonHelper.RevertOfflineMode();
            NetworkManager.Client.LeaveRoom();
        }

        search.Begin();
    }

    protected override void Update() => BackButton.ActiveSelf = doLeaveRoom;

    protected override void Disable()
    {
        NetworkManager.OnPhotonDisconnected -= OnDisconnected;
        NetworkManager.OnPhotonResponse -= OnResponse;
        NetworkManager.OnBackgroundTimeout -= Leave;
    }

    private void HangUp()
    {
        MatchSession.Present?.End();
        StopAllRoutines();
        search.CallOff();
    }

    private void OnDisconnected(DisconnectCause cause)
    {
        if (search.NeedsService && cause != DisconnectCause.OwnRequest)
        {
            Leave();
            ConnectionLost.Open();
        }
    }

    private void OnResponse(NetworkManager.PhotonResponses response)
    {
        // Whoever has only dropped keeps a seat, and may be back by the time the board is dealt.
        if (response == NetworkManager.PhotonResponses.OnPhotonPlayerDisconnected && MatchSession.Present is { IsAgainstComputer: false, Room.IsForFour: false }
            && NetworkManager.Client.Room is { Players.Count: 1 })
        {
            Leave();
            MatchNotice.Open("txt_matchVoidTitle", "txt_oppLeftBefore");
        }
    }

    private void opponentNotFound()
    {
        HangUp();
        if (Room.IsForFour)
        {
            Leave();
            return;
        }

        userRight.Roll.Enabled = false;
        StackManager.Instance.SpawnUIScreen(nameof(opponentNotFound));
    }
}
