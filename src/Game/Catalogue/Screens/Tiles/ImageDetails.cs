namespace Pexlor;

/// <summary>The tile of a catalogue picture or pack. Without either it is an empty frame that holds a place.</summary>
public sealed class ImageDetails : CatalogueView
{
    [Child("Card")] private Button card = null!;
    [Child("Card/img_photo")] private CheckObjVisible photo = null!;
    [Child("Card/img-currency-bg")] private Node priceBadge = null!;
    [Child("Card/img-currency-bg/Icon")] private Node watch_video = null!;
    [Child("Card/img-currency-bg/Art")] private Image currency = null!;
    [Child("Card/img-currency-bg/Label")] private Text price = null!;
    [Child("Card/img-download")] private Node fetchAgain = null!;
    [Child("Card/img-photodownload")] private Node spinner = null!;
    [Child("Card/txt_PuzzleCount/Label")] private Text puzzleCount = null!;
    [Child("Card/Marks")] private TileMarks marks = null!;
    [Child("Card/txt-image-name")] private Text? title = null;
    [Child("Img_sub")] private Node packCards = null!;

    public DiscoveryALLDataImageList? Item { get; private set; }

    /// <summary>False where a whole pack is on offer, and its pictures are not to be had singly.</summary>
    public bool ShowsPrice { get; set; } = true;

    /// <summary>Takes the press while set, in place of the catalogue.</summary>
    public Action<DiscoveryALLDataImageList>? OnPick { get; set; }

    public void Show(DiscoveryALLDataImageList? item)
    {
        Item = item;
        Node.Name = item?.Id ?? "Waiting";
        photo.Node.Get<RawImage>()!.Enabled = item is not null;
        if (item is not null)
        {
            photo.Show(item);
        }

        Refresh();
    }

    /// <inheritdoc cref="TileMarks.ShowMark"/>
    public void ShowMark(bool? isMarked) => marks.ShowMark(isMarked, photo.Node);

    protected override void Wake() => card.OnClick += OnPhotoContentButtonPressed;

    protected override void Enable()
    {
        base.Enable();
        Refresh();
    }

    protected override void Refresh()
    {
        var state = Item is null ? (PictureState?)null : Catalogue.StateOf(Item);
        var pack = Item is { IsPack: true } ? Item : null;
        priceBadge.ActiveSelf = state == PictureState.Locked && pack is null && ShowsPrice;
        if (priceBadge.ActiveSelf)
        {
            SetImageCoinData(Price.Of(Item!), isDue: Catalogue.Downloads.IsPriceDue(Item!));
        }

        fetchAgain.ActiveSelf = state == PictureState.ToFetchAgain;
        spinner.ActiveSelf = state == PictureState.Downloading;
        marks.Show(state == PictureState.Owned && pack is null ? Catalogue.Store.Find(Item!.PhotoId)!.Standing : PuzzleStanding.Untouched);
        title?.Value = pack is null ? DiscoveryLocalization.TitleOf(Item?.PhotoName ?? "") : DiscoveryLocalization.GetLocalizedText(pack.SubCategoryName);
        packCards.ActiveSelf = puzzleCount.Node.Parent!.ActiveSelf = pack is not null;
        if (pack is not null && Catalogue.Downloads.PackOf(pack) is { } download)
        {
            puzzleCount.Value = $"{download.ImageDownLoadCount}/{download.Total}";
        }
        else if (pack is not null)
        {
            puzzleCount.SetId("txt_Puzzle", ("###", $"{pack.PuzzleCount}"));
        }
    }

    // While the day's free pictures last, no tile asks for its price.
    private void SetImageCoinData(Price full, bool isDue)
    {
        watch_video.ActiveSelf = isDue && full.IsVideo;
        currency.Node.ActiveSelf = isDue && full.Currency is not null;
        if (currency.Node.ActiveSelf)
        {
            currency.Art = full.Art;
            price.Value = $"{full.Value:N0}";
        }
        else
        {
            price.Id = Catalogue.Downloads.IsFreeToday(Item!) ? "txt_freeToday" : "txt_free";
        }
    }

    private void OnPhotoContentButtonPressed()
    {
        // Nobody spends one of the day's free pictures on one that they cannot see yet.
        if (Item is not null && (photo.HasPicture || Catalogue.StateOf(Item) != PictureState.Locked || !UserProfile.Instance.isInternetAvailable()))
        {
            (OnPick ?? Catalogue.OnPhotoContentButton)(Item);
        }
    }
}
