namespace Pexlor;

/// <summary>Asks before coins, tickets or the day's last free picture are spent on a picture or a pack. The download goes on when it is closed.</summary>
public sealed class DownloadConfirmationPopup : CatalogueView
{
    private const string Card = "MainContent/Card/";

    [Child(Card + "Title/Ribbon/Label")] private Text txt_title = null!;
    [Child(Card + "Preview/Photo/img_photo")] private CheckObjVisible Img_photo = null!;
    [Child(Card + "txt")] private Text photoName = null!;
    [Child(Card + "txt-desc")] private Text description = null!;
    [Child(Card + "btn-download")] private PriceButton btn_download = null!;

    private DiscoveryALLDataImageList Data = new();

    public static void Open(DiscoveryALLDataImageList item) =>
        StackManager.Instance.SpawnUIScreen<DownloadConfirmationPopup>(nameof(DownloadConfirmationPopup), popup => popup.Data = item);

    protected override void Enable()
    {
        base.Enable();
        DiscoveryScreenManager.SetDataAfterDownload += OnDownloadEnded;
        Img_photo.Show(Data);

        // Not again while it is on its way: with the day's last one taken, nothing is free today any more.
        description.SetId(
            Data.IsPack ? "txt_Puzzle" : Catalogue.Downloads.IsFreeToday(Data) ? "txt_freePictureADay" : "txt_pictureToKeep",
            ("###", $"{(Data.IsPack ? Data.PuzzleCount : FreePictureQuota.Limit)}"));
        Refresh();
    }

    protected override void Disable()
    {
        base.Disable();
        DiscoveryScreenManager.SetDataAfterDownload -= OnDownloadEnded;
    }

    protected override void Refresh()
    {
        txt_title.Id = Data.IsPack ? "txtDownloadPuzzles" : "txt_downloadPhoto";
        photoName.Value = Data.IsPack ? DiscoveryLocalization.GetLocalizedText(Data.SubCategoryName) : DiscoveryLocalization.TitleOf(Data.PhotoName);
        photoName.Node.ActiveSelf = photoName.Value != "";
        btn_download.Show(Data);
    }

    private void OnYesButtonPressed()
    {
        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        if (Price.Of(Data) is { Currency: { } currency } price)
        {
            Catalogue.Downloads.Buy(Data, currency, price.Value);
        }
        else
        {
            Catalogue.StartDownLoad(Data);
        }
    }

    private void OnDownloadEnded(DiscoveryALLDataImageList item, bool hasFailed)
    {
        if (item.Id == Data.Id && !(hasFailed && UserProfile.Instance.isInternetAvailable()))
        {
            StackManager.Instance.Close(Node);
            if (hasFailed)
            {
                ConnectionLost.Open();
            }
        }
    }
}
