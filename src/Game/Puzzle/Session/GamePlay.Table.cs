namespace Pexlor;

// What the screen shows around the pieces: background, tools, preview and progress.
public sealed partial class GamePlay
{
    private const float PreviewFadeSeconds = 0.2f;

    [Child("Background")] private TableBackground background = null!;
    [Child("Table")] private TableView tableView = null!;
    [Child("Table/PlayArea/Board/Preview")] private BoardPreview showImage = null!;
    [Child("Tools")] private ToolBar tools = null!;
    [Child("Tools/Buttons/Edges/On")] private Node edgesMark = null!;
    [Child("Tools/Buttons/Preview/On")] private Node previewMark = null!;
    [Child("Tools/PieceDisplay")] private PieceCounter PieceDisplay = null!;

    private bool isHeldForShop;

    public event Action<bool>? OnPreviewChanged;

    /// <summary>Where tools, tray and free table are now.</summary>
    public TableBands Bands => Trigger.Bands;

    public TableView Table => tableView;

    public PinchZoom Zoom => tableView.Zoom;

    public TrayView Tray => tableView.Tray;

    /// <summary>The faint picture lies on the mat.</summary>
    public bool isShow { get; private set; }

    /// <summary>A picture that is to stay a surprise has no preview.</summary>
    public bool AllowsPreview { get; private set; }

    private OrientationChangedTrigger Trigger => Node.Get<OrientationChangedTrigger>()!;

    /// <summary>Shows the background named "bg_" and its number.</summary>
    public void manageGameplayBackGround(string bgName) => background.Show(bgName);

    /// <summary>Switches the edges filter, or says why it stays off.</summary>
    public void onEdges()
    {
        if (!TakesMoves)
        {
            return;
        }

        OnDisableHelp();
        Hand.Cancel();
        if (!Board.onEdges())
        {
            Toast.Show("txt_noEdgePieces");
            return;
        }

        if (Board.cornerStatus)
        {
            FirebaseController.analytics.LogEventWithoutParameters("edges_used");
        }

        if (Kind.Mode == GameMode.PieceBase)
        {
            UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Edge_Power_Sound);
        }
    }

    /// <summary>Switches the faint picture, or says why there is none.</summary>
    public void onPreview()
    {
        if (!AllowsPreview)
        {
            Toast.Show("txt_previewOnceSolved");
            return;
        }

        OnDisableHelp();
        isShow = !isShow;
        Runtime.Raise(OnPreviewChanged, isShow, this);
        previewMark.ActiveSelf = isShow;
        if (isShow)
        {
            FirebaseController.analytics.LogEventWithoutParameters("preview_used");
        }

        FadePreview(isShow);
    }

    /// <summary>Fades the faint picture in or out, whatever the player has chosen. One that is still a secret stays away.</summary>
    internal void FadePreview(bool isVisible) =>
        Tweens.Number(showImage, nameof(showImage.Strength), () => showImage.Strength, value => showImage.Strength = value, isVisible && AllowsPreview ? 1 : 0, PreviewFadeSeconds);

    private void ShowBoard(BoardState board, PieceArt pieces)
    {
        manageGameplayBackGround(Prefs.GetString(UserProfile.SelectedBackgroundKey, Prefs.GetString("GamePlayBackGround", TableBackground.Plain)));
        Trigger.HasManyPieces = board.Parts.Count == 1 && board.PresentPart.Window.Cells > TrayGrid.MostInOneLane;
        ArrangeSurroundings(Bands);
        tableView.Begin(board, pieces, Bands);
        showImage.Begin(pieces);
        AllowsPreview = Kind.AllowsPreview(Puzzle.PictureName);
        PreviewButton.Dim(previewMark.Parent!, !AllowsPreview);
        PieceDisplay.Begin(board, countsGroups: !Kind.IsMatch);
        Trigger.OnArranged += ArrangeSurroundings;
        Trigger.OnArranged += tableView.Arrange;
        board.OnChanged += () => edgesMark.ActiveSelf = board.cornerStatus;
    }

    /// <summary>The board keeps its arrangement from the opening of a shop until it is on top again.</summary>
    private void HoldArrangement(Node? pushed, Node? popped)
    {
        if (pushed?.Get<ScreenStyle>() is { HoldsBoard: true } && !gameComplete)
        {
            isHeldForShop = true;
            OrientationDetector.Instance.LockOrientation(doHardLock: true);
        }
        else if (popped is not null && isHeldForShop && StackManager.Instance.PeekScreen() == Node)
        {
            isHeldForShop = false;
            OrientationDetector.Instance.UnlockOrientation(doForceUnlock: true);
        }
    }

    private void ArrangeSurroundings(TableBands bands)
    {
        background.Arrange(bands);
        tools.Arrange(bands);
    }
}
