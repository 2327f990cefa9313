namespace Pexlor;

// Whole packs. With the first picture the price is spent for good, and the receipt turns into a claim on the rest.
public sealed partial class CatalogueDownloads
{
    private readonly Dictionary<string, PackDownload> packDownloads = [];

    // The packs with a picture of which the back end has no file. It is asked for once in a run.
    private readonly HashSet<string> soughtInVain = [];

    public bool CheckIsAnySubCatDownloading() => packDownloads.Count > 0;

    /// <summary>The download of a pack, while there is one.</summary>
    public PackDownload? PackOf(DiscoveryALLDataImageList item) => item.IsPack ? packDownloads.GetValueOrDefault(item.SubCategoryId) : null;

    /// <summary>Fetches, free, whatever is still missing of the packs that were paid for. Of a removed one, nothing comes before the player asks for it.</summary>
    public void CompletePaidPacks()
    {
        foreach (var receipt in Receipts.All.Where(receipt => receipt.Took == Payment.Nothing && PackOf(receipt.Item) is null).ToList())
        {
            var isRemoved = receipt.IsLeft || Store.Group(receipt.Item.SubCategoryId)?.Shown.Any() == false;
            if (!isRemoved && (receipt.Gone.Count == 0 || !soughtInVain.Contains(receipt.Item.Id)))
            {
                FetchPack(receipt, isAskedFor: false);
            }
        }
    }

    /// <summary>For a pack that the player removes, maybe while it is still on its way.</summary>
    public void Stop(DiscoveryALLDataImageList pack)
    {
        if (pack.IsPack && collection.ClaimOn(pack.SubCategoryId) is { } claim)
        {
            Receipts.Put(claim with { IsLeft = true });
        }

        if (PackOf(pack) is { } download)
        {
            download.Cancel();
            packDownloads.Remove(pack.SubCategoryId);
        }
    }

    private PictureState StateOfPack(DiscoveryALLDataImageList pack) => Store.Group(pack.SubCategoryId) switch
    {
        _ when PackOf(pack) is not null => PictureState.Downloading,
        var group when collection.ClaimOn(pack.SubCategoryId) is { } claim =>
            claim.Gone.Count > 0 && group?.Pictures.All(picture => picture.IsImageDisplayInDownload || claim.Gone.Contains(picture.Photoid)) == true
                ? PictureState.Owned
                : PictureState.ToFetchAgain,
        { } group when Packs.IsComplete(Store, pack.SubCategoryId, pack.PuzzleCount) =>
            group.Shown.Count() == group.Count ? PictureState.Owned : PictureState.ToFetchAgain,
        _ => PictureState.Locked,
    };

    /// <param name="receipt">What was taken for the pack.</param>
    /// <param name="isAskedFor">The player has asked just now: removed pictures come back too, and a failure is told.</param>
    private void FetchPack(Receipt receipt, bool isAskedFor)
    {
        var pack = receipt.Item;
        if (isAskedFor && collection.ClaimOn(pack.SubCategoryId) is { IsLeft: true } claim)
        {
            Receipts.Put(claim with { IsLeft = false });
        }

        packDownloads[pack.SubCategoryId] = new(pack, IsWanted, OnArrived, OnEnded);
        Catalogue.RefreshDiscoveryData();

        bool IsWanted(DiscoveryALLDataImageList picture) => Store.Find(picture.PhotoId) is not { } known
            || ((isAskedFor || receipt.Gone.Contains(picture.PhotoId)) && !(known.IsImageDisplayInDownload && CataloguePicture.CheckIsImageExistinPersistant(known.CategoryId, known.Photoid)));

        void OnArrived(DiscoveryALLDataImageList picture)
        {
            UserProfile.SaveTogether(() =>
            {
                receipt = DeductSubCategoryPremimumValue(receipt);
                collection.InsertDownloadImageData(DiscoveryImageDownload.Of(picture));
            });
            Catalogue.RefreshDiscoveryData();
        }

        void OnEnded(bool isWhole)
        {
            // A price of which nothing has come is given back, whatever else the player has of the pack.
            var gone = packDownloads[pack.SubCategoryId].Gone;
            var hasGaps = isWhole && gone.Count > 0 && receipt.Took == Payment.Nothing;
            var news = gone.Where(picture => hasGaps && collection.ClaimOn(pack.SubCategoryId)?.Gone.Contains(picture.PhotoId) != true).ToList();
            isWhole &= gone.Count == 0;
            UserProfile.SaveTogether(() =>
            {
                if (hasGaps)
                {
                    soughtInVain.Add(pack.Id);
                    Receipts.Put(receipt with { Gone = [.. gone.Select(picture => picture.PhotoId)] });

                    // Without them, the player's other devices would sell the pack again.
                    news.ForEach(picture => DataBaseManager.Instance.InsertImagePurchaseData(DiscoveryImageDownload.Of(picture)));
                }
                else if (isWhole)
                {
                    DeductSubCategoryPremimumValue(receipt);
                    StoredIds.VipPacks.Remove(pack.SubCategoryId);
                    Receipts.Remove(pack.Id);
                }
                else
                {
                    GiveBack(receipt);
                }
            });
            packDownloads.Remove(pack.SubCategoryId);
            ended(new(pack, HasFailed: !(isWhole || hasGaps), isAskedFor, news.Count > 0));
        }
    }

    /// <summary>Counts the purchase, once, and answers with what is left of the receipt.</summary>
    private Receipt DeductSubCategoryPremimumValue(Receipt receipt)
    {
        if (receipt.Took == Payment.Nothing)
        {
            return receipt;
        }

        var claim = new Receipt(receipt.Item, Payment.Nothing);
        Receipts.Put(claim);
        LogPurchase(receipt);
        CompletedCategories.TellOfPack(receipt.Item.SubCategoryId);
        return claim;
    }
}
