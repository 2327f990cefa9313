namespace Pexlor;

// Pieces, mode and view for the chosen picture, and the one button that starts or continues it, and first fetches what is not here yet.
public sealed partial class DailyPopup
{
    private const int DownloadPrice = 10;

    [Child(Card + "Options/Counts")] private ToggleGroup counts = null!;
    [Child(Card + "Options/Counts")] private Toggle[] countToggles = [];
    [Child(Card + "Options/Ways/Mode")] private ToggleGroup modes = null!;
    [Child(Card + "Options/Ways/View")] private ToggleGroup views = null!;
    [Child(Card + "Options/Reward/Amount")] private Text txtCoinValue = null!;
    [Child(Card + "Options/Reward/Coin")] private Clips coinShine = null!;
    [Child(Card + "Options/btn_new")] private Node NextBtn = null!;
    [Child(Card + "Options/btn_continue")] private Node ContinueBtn = null!;
    [Child(Card + "Options/btn_downloadCoins")] private Node DownloadCoinBtn = null!;
    [Child(Card + "Options/btn_downloadCoins/Price/Label")] private Text price = null!;
    [Child(Card + "Options/downloadProgress")] private Node downloadProgress = null!;
    [Child(Card + "Carousel/progressContent")] private PuzzleProgress progressContent = null!;

    /// <summary>The picture whose game begins as soon as it has been fetched. Whoever pays for one decides after that.</summary>
    private string awaited = "";

    public SaveName Choice { get; private set; }

    public DailyPuzzle Kind => new() { IsFromCatalogue = isfromDiscovery };

    private static bool CostsCoins => FirebaseController.remoteConfig.AllVideoBtnOnOff == 0;

    private bool IsDownloading => DataBaseManager.Instance.IsDownloadingDaily(Selected.puzzleID);

    private StartedGame? SavedGame => Selected.isLocal ? SaveGameFileFinder.Instance.Find(Choice) : null;

    private void OnDownloadFailed(string picture, BackEndException error)
    {
        awaited = "";
        if (error.Failure == Failure.Unreachable)
        {
            ConnectionLost.Open();
        }
        else
        {
            Toast.Show(error.Failure == Failure.Missing ? "txt_dailyNotReady" : "txt_dailyNotFetched");
        }
    }

    /// <summary>The picture's furthest game; without one, the smallest.</summary>
    private SaveName getMaximumProgress()
    {
        var saves = SaveGameFileFinder.Instance;
        var choice = SetupChoice.For(Selected.puzzleID, saves.AllGames, Kind);
        return saves.Find(choice) is not null ? choice : SetupChoice.WithPieces(choice, Kind.PieceCounts[0]) with { Rotates = choice.Rotates && Selected.isLocal };
    }

    private void PiceSelected(int index) => Choose(SetupChoice.WithPieces(Choice, Kind.PieceCounts[index]));

    private void ModeSelected(int index) => Choose(Choice with { Rotates = index == 1 });

    private void ToggleValueChanged(int index)
    {
        BoardViews.PrefersParts = index == 1;
        Choose(Choice with { InParts = index == 1 });
    }

    private void Choose(SaveName choice)
    {
        SetupChoice.Remember(Choice = choice);
        onLoadSaveXML();
    }

    private void onLoadSaveXML()
    {
        foreach (var (index, pieces) in Kind.PieceCounts.Index())
        {
            countToggles[index].Node.Child("Started")!.ActiveSelf = SaveGameFileFinder.Instance.Find(SetupChoice.WithPieces(Choice, pieces)) is not null;
        }

        counts.Show(Kind.PieceCounts.ToList().IndexOf(Choice.Pieces));
        modes.Show(Choice.Mode);
        views.Node.ActiveSelf = BoardViews.CanChoose(Choice.Pieces);
        views.Show(Choice.InParts ? 1 : 0);
        progressContent.Show(SavedGame?.Percent ?? 0);
        ShowButton();
        ShowArrows();
        ShowReward();
    }

    private void ShowButton()
    {
        var shown = IsDownloading ? downloadProgress
            : !Selected.isLocal && CostsCoins ? DownloadCoinBtn
            : SavedGame is null ? NextBtn : ContinueBtn;
        foreach (var button in (Node[])[NextBtn, ContinueBtn, DownloadCoinBtn, downloadProgress])
        {
            button.ActiveSelf = button == shown;
        }

        price.Value = $"{DownloadPrice}";
    }

    private void ShowReward()
    {
        var before = txtCoinValue.Value;
        txtCoinValue.Value = Kind.CoinsFor(Choice.Pieces, Choice.Rotates).ToString("N0", Localisation.Numbers);
        if (before != txtCoinValue.Value)
        {
            coinShine.Play("shine");
        }

        PromisedReward.Show(coinShine.Node.Parent!, Choice);
    }

    private void DownloadGameCoinButtonPressed() => Download(DownloadPrice);

    private void Download(int coins)
    {
        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        if (UserProfile.CanPay(Currency.Coins, coins))
        {
            awaited = coins == 0 ? Selected.puzzleID : "";
            DataBaseManager.Instance.DownLoadDailyPuzzleImage(Selected.puzzleID, coins);
        }
        else
        {
            UserProfile.OfferShop(Currency.Coins, coins);
        }
    }

    private void OnDownloaded(string picture)
    {
        if (picture == awaited && picture == Selected.puzzleID && StackManager.Instance.PeekScreen() == Node)
        {
            OnPlayButtonPressed();
        }
    }

    private void OnPlayButtonPressed()
    {
        if (!Selected.isLocal)
        {
            Download(coins: 0);
            return;
        }

        Kind.OnChosen(Choice, isNewGame: SavedGame is null);
        PuzzleLauncher.Instance.Play(new PuzzleOrder(Choice) { Kind = Kind });
    }
}
