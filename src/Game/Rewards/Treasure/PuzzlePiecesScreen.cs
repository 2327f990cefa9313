namespace Pexlor;

/// <summary>A treasure: how many pieces it lacks, or the button that claims its pictures.</summary>
public sealed class PuzzlePiecesScreen : Component
{
    public const string ScreenName = "PuzzlePieceScreen";

    private const string Card = "MainContent/Card/";

    [Child(Card + "Frame/Container_15")] private TreasurePicture picture = null!;
    [Child(Card + "runningContainer")] private Node runningContainer = null!;
    [Child(Card + "runningContainer/txt_RemainingPieces")] private Text txt_RemainingPieces = null!;
    [Child(Card + "runningContainer/Progress/Label")] private Text txt_piecesValue = null!;
    [Child(Card + "runningContainer/Progress/Fill")] private Image bar = null!;
    [Child(Card + "txt-msg")] private Text message = null!;
    [Child(Card + "btn_downloadNow")] private Button claim = null!;
    [Child(Card + "btn_downloadNow/Label")] private Text claimLabel = null!;
    [Child(Card + "btn_ok")] private Node okButton = null!;

    private int pictures;

    public PuzzlePieceData Puzzle_data
    {
        get => field ??= ChestBoxController.Instance.Treasures.Foremost ?? new PuzzlePieceData(0, PuzzlePieceData.Slots, [], PuzzleStatus.notStarted);
        set;
    }

    private string TreasureId => $"{Puzzle_data.id}";

    public static void Open(int treasureId) =>
        StackManager.Instance.SpawnUIScreen<PuzzlePiecesScreen>(ScreenName, screen => screen.Puzzle_data = ChestBoxController.Instance.Treasures.Find(treasureId)!);

    protected override void Enable()
    {
        DiscoveryScreenManager.SetTreasureChestDataBeforeDownload += DiscoveryScreenManager_SetDataBeforeDownload;
        var isFull = Puzzle_data.status == PuzzleStatus.completed;
        pictures = DiscoveryScreenManager.Instance.Treasures.PromisedBy(TreasureId);
        picture.Show(Puzzle_data.piecesPlaced);
        runningContainer.ActiveSelf = okButton.ActiveSelf = !isFull;
        claim.Node.ActiveSelf = isFull;
        txt_RemainingPieces.SetId(Puzzle_data.Missing > 1 ? "txt_pieces_puzzle" : "txt_piece", ("###", $"{Puzzle_data.Missing}"));
        txt_piecesValue.Value = $"{Puzzle_data.piecesPlaced.Count} / {Puzzle_data.totalPieces}";
        bar.FillAmount = (float)Puzzle_data.piecesPlaced.Count / Puzzle_data.totalPieces;
        message.SetId((isFull, pictures) switch
        {
            (false, 0) => "txt_treasureHowCoins",
            (false, _) => "txt_treasureHow",
            (_, 0) => "txt_treasureCoins",
            (_, 1) => "txtUnlock1Puzzle",
            _ => "txtUnlock2Puzzle",
        }, ("###", $"{(pictures == 0 ? TreasureHoard.CoinsBeside(0) : pictures)}"));
        ShowDownload(DiscoveryScreenManager.Instance.Treasures.IsFetching(TreasureId) ? $"0/{pictures}" : null);
    }

    protected override void Disable() => DiscoveryScreenManager.SetTreasureChestDataBeforeDownload -= DiscoveryScreenManager_SetDataBeforeDownload;

    private void OnOkButtonPressed()
    {
        StackManager.Instance.Close(Node);
        EpisodeScreen.Instance?.CallMultiplayerHandHelp();
    }

    private void OnDownloadButtonPressed()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            DiscoveryScreenManager.Instance.Treasures.Fetch(TreasureId);
            ShowDownload(pictures > 0 ? $"0/{pictures}" : "…");
        }
    }

    private void ShowDownload(string? progress)
    {
        claim.Interactable = progress is null;
        claimLabel.SetId(progress is null ? "btnClaim" : "txt_treasureFetching", ("###", progress ?? ""));
    }

    private void DiscoveryScreenManager_SetDataBeforeDownload(TreasureProgress progress)
    {
        if (progress.TreasureChestId != TreasureId)
        {
            return;
        }

        ShowDownload(progress.HasEnded ? null : $"{progress.Count}/{progress.TotalCount}");
        if (progress is { HasEnded: true, IsException: true })
        {
            message.SetId("txt_treasureFailed");
        }
    }
}
