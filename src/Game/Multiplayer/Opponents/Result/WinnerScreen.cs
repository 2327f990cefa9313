namespace Pexlor;

/// <summary>The result of a match. Prize, experience and chest were booked at the decision; here they are only shown.</summary>
public sealed partial class WinnerScreen : Component, IBackHandler
{
    private const string ResultsSeenKey = "isFirstTimeYouWin";
    private const string Two = "MPlayerTwo/";

    private static readonly Weak<WinnerScreen> Current = new();

    [Child("Title")] private Text title = null!;
    [Child("Room/Name/Label")] private Text RoomName = null!;
    [Child("Room/Pieces/Label")] private Text NoOfPieces = null!;
    [Child("Room/Pieces/Icon")] private Image modeIcon = null!;
    [Child("Room/Mode/Label")] private Text Standard = null!;
    [Child(Two + "Series/Label")] private Text txtResult = null!;
    [Child(Two + "UserLeft")] private Node userLeft = null!;
    [Child(Two + "UserRight")] private Node userRight = null!;
    [Child("Rewards")] private Node rewardGrid = null!;
    [Child("Share_Panel")] private Node Share_Panel = null!;
    [Child("Buttons/btn_back")] private Node backButton = null!;
    [Child("Chat")] private GameplayChat chat = null!;

    /// <summary>A result has opened: the moment to add to it.</summary>
    public static event Action<WinnerScreen>? OnOpened;

    public static WinnerScreen? Instance => Current.Value;

    /// <summary>The results that the player has seen, counted up to 2.</summary>
    public static int ResultsSeen => Prefs.GetInt(ResultsSeenKey);

    public MatchResult Result { get; private set; } = null!;

    private bool isAgainstComputer => Result.Session.IsAgainstComputer;

    public Node BackButton => backButton;

    /// <summary>Closing leaves the room; false once a rematch or a new match has begun.</summary>
    public bool doLeaveRoom { get; private set; } = true;

    /// <summary>A help leads from here to the home, so that no further match is offered.</summary>
    public bool DoEnableChestHelpFlow { get; set; }

    public static WinnerScreen? Open(MatchResult result) => StackManager.Instance.SpawnUIScreen<WinnerScreen>(nameof(WinnerScreen), screen => screen.Result = result);

    /// <summary>Adds a card to the prize and the experience.</summary>
    public Node? AddReward(string template) => Template.Spawn(template, rewardGrid);

    public bool OnBackButton()
    {
        OnBackButtonPressed();
        return false;
    }

    public void OnBackButtonPressed()
    {
        if (!doLeaveRoom)
        {
            return;
        }

        // The home has something to show after the very first match, and when the match pictures have all been played. Friends met without the rooms.
        var leadsHome = ResultsSeen == 1 || Result.Session.Plan.Friend is not null
            || Prefs.GetInt(MatchPictures.ChoicesKey) == FirebaseController.remoteConfig.DefaultMultiPlayerImages;
        var stack = StackManager.Instance;
        stack.CloseAbove(Node);
        stack.Close(Node);
        if (!leadsHome)
        {
            MatchFlow.BackToRooms();
        }
        else if (stack.Find(StackManager.HomeName) is { } home)
        {
            stack.CloseAbove(home);
        }
    }

    protected override void Wake()
    {
        Current.Value = this;
        Result ??= MatchSamples.WonResult();
    }

    protected override void Enable()
    {
        LogOpening();
        ShowMatch();
        Runtime.Raise(OnOpened, this, this);
        Prefs.SetInt(ResultsSeenKey, Math.Min(ResultsSeen + 1, 2));
        OfferRematch();
        StartRoutine(enableCall());
    }

    protected override void Disable()
    {
        UserProfile.Existing?.CoinsToCome = 0;
        NetworkManager.OnPhotonResponse -= NetworkManager_OnPhotonResponse;
        GameController.OnRematchMessageReceived -= GameController_OnRematchMessageReceived;
        NetworkManager.ExitFromRunningGame();
        if (doLeaveRoom && !isAgainstComputer)
        {
            NetworkManager.Client.LeaveRoom();
        }

        Result.Session.End();
    }

    private void LogOpening()
    {
        FirebaseController.analytics.LogEventWithSingleParameter("game_completed", "mode", "multiplayer");
        FirebaseController.analytics.LogEventWithSingleParameter("game_completed_multiplayer", "selection", "show");
        LogEventsManager.Instance.LogOnMultiplayerGamePlayed();
        LogEventsManager.Instance.Log_M_Multi_Rooms_All($"{Result.Puzzle.Pieces}");
    }

    private void ShowMatch()
    {
        var (link, puzzle) = (GameController.Instance, Result.Puzzle);
        title.Id = Result.Outcome switch { MatchOutcome.Won => "txt_youWon", MatchOutcome.Draw => "txt_matchDraw", _ => "txt_youLost" };
        RoomName.Id = Result.Room.NameId;
        NoOfPieces.Value = $"{puzzle.Pieces}";
        modeIcon.Icon = puzzle.Rotate ? "rotate-right" : "puzzle";
        Standard.Id = puzzle.Rotate ? "txt_withrotate" : "txt_withoutrotate";
        txtResult.Value = $"{link.PlayerTotalWin}-{link.OtherPlayerTotalWin}";

        var scoreId = puzzle.Kind.Mode == GameMode.PieceBase ? "txt_matchPoints" : "txt_matchPiecesPlaced";
        userLeft.Child("Score")!.Get<Text>()!.SetId(scoreId, ("###", $"{Result.Score.PlayerCount}"));
        userRight.Child("Score")!.Get<Text>()!.SetId(scoreId, ("###", $"{Result.Score.OtherPlayerCount}"));
        Share_Panel.ActiveSelf = Result.isPlayerWon;
        FillRewards();
        if (Result.Ranking is { } ranking)
        {
            ShowRanking(ranking);
        }
    }

    private void OnShareButtonPressed()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            NativeShareController.ShareWithImage(LocalizationExtention.GetTextFromID("txtGameCompletedShare"));
        }
    }

    private void OnOpponentProfileViewButtonPressed() => ShowProfile(isOtherPlayerData: true);

    private void OnUserProfileViewButtonPressed() => ShowProfile(isOtherPlayerData: false);

    private void ShowProfile(bool isOtherPlayerData)
    {
        if (doLeaveRoom)
        {
            OpponentProfilePopup.Open()?.DataUpdate(isOtherPlayerData, isDisplayAchievement: true);
        }
    }
}
