namespace Pexlor;

/// <summary>A pack as a whole: on offer at its price, on its way, to be fetched again, or all there to be played.</summary>
public sealed class DiscoverySubCatagary : PictureListScreen
{
    private const string Offer = "MainContent/Sheet/List/Viewport/Content/Txt_topHeder";

    [Child(Offer)] private Node Txt_topHeder = null!;
    [Child(Offer + "/txt-puzzlecount")] private Text puzzleCount = null!;
    [Child(Offer + "/Btn-buy")] private PriceButton Btn_buy = null!;

    /// <summary>The pack with its true size, which the last page tells.</summary>
    private DiscoveryALLDataImageList Pack => Listing is { HasEnded: true, HasFailed: false } ? Source with { PuzzleCount = Items.Count } : Source;

    protected override void Refresh()
    {
        base.Refresh();
        Txt_topHeder.ActiveSelf = Catalogue.StateOf(Pack) != PictureState.Owned;
        puzzleCount.SetId("txt_Puzzle", ("###", $"{Pack.PuzzleCount}"));
        Btn_buy.Show(Pack);
    }

    protected override void Fill(ImageDetails tile, DiscoveryALLDataImageList item)
    {
        (tile.ShowsPrice, tile.OnPick) = (false, OnPhotoContentButtonPressed);
        tile.Show(item);
    }

    private void OnPhotoContentButtonPressed(DiscoveryALLDataImageList picture)
    {
        if (Catalogue.StateOf(Pack) != PictureState.Downloading && Catalogue.StateOf(picture) == PictureState.Owned)
        {
            Catalogue.OnPhotoContentButton(picture);
        }
        else
        {
            OnBuyButtonPressed();
        }
    }

    private void OnBuyButtonPressed()
    {
        var (pack, state) = (Pack, Catalogue.StateOf(Pack));
        if (state == PictureState.Downloading || Items.Count == 0 || ConnectionLost.OpenIfOffline())
        {
            return;
        }

        if (state != PictureState.Locked || !Price.Of(pack).IsVideo)
        {
            DownloadConfirmationPopup.Open(pack);
        }
        else if (!Catalogue.StartDownLoad(pack))
        {
            RewardedAdListener.Instance.Watch(this, AdPlacement.Other, () => Catalogue.Downloads.OnVideoAdCompleted(pack), new(price => Catalogue.Downloads.OnBoughtInsteadOfVideo(pack, price), () => Catalogue.StartDownLoad(pack)));
        }
    }
}
