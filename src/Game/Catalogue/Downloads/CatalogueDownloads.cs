namespace Pexlor;

/// <summary>Takes pictures. What one costs is saved with a receipt; then either the picture is recorded, or exactly that is given back.</summary>
/// <param name="collection">Where the pictures go.</param>
/// <param name="ended">Told of each download that has ended.</param>
public sealed partial class CatalogueDownloads(Collection collection, Action<DownloadEnd> ended)
{
    private readonly HashSet<string> fetching = [];
    private bool isClosed;

    private static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    private DownloadStore Store => collection.Store;

    private ReceiptBook Receipts => collection.Receipts;

    public PictureState StateOf(DiscoveryALLDataImageList item)
    {
        if (item.IsPack)
        {
            return StateOfPack(item);
        }

        return Store.Find(item.PhotoId) switch
        {
            _ when fetching.Contains(item.Id) => PictureState.Downloading,
            { IsImageDisplayInDownload: true } => PictureState.Owned,
            _ when packDownloads.ContainsKey(item.CategoryId) => PictureState.Downloading,
            null when !collection.IsPaidPack(item.CategoryId) => PictureState.Locked,
            _ => PictureState.ToFetchAgain,
        };
    }

    /// <summary>Fetches what has no price, or none today: something of the player's own, the day's free picture, or what a video was watched for.</summary>
    /// <param name="item">A picture, or a whole pack.</param>
    /// <returns>False when its price is due.</returns>
    public bool StartDownLoad(DiscoveryALLDataImageList item)
    {
        if (StateOf(item) == PictureState.Downloading)
        {
            return true;
        }

        if (ReceiptWithoutPrice(item) is not { } receipt)
        {
            return false;
        }

        Begin(receipt);
        return true;
    }

    public bool IsPriceDue(DiscoveryALLDataImageList item) => ReceiptWithoutPrice(item) is null;

    /// <summary>It has a price, but may be had as one of the day's free pictures.</summary>
    public bool IsFreeToday(DiscoveryALLDataImageList item) => ReceiptWithoutPrice(item) is { Took: Payment.Slot };

    /// <summary>Pays and fetches; false, with the shop offered, when the player has too little. What has become free meanwhile is not charged.</summary>
    public bool Buy(DiscoveryALLDataImageList item, Currency currency, int price)
    {
        var receipt = new Receipt(item, currency == Currency.Coins ? Payment.Coins : Payment.Tickets, price);
        if (StartDownLoad(item))
        {
            return true;
        }

        var isPaid = UserProfile.TryPayOrShop(currency, price, () => Receipts.Put(receipt));
        if (isPaid)
        {
            Fetch(receipt);
        }

        return isPaid;
    }

    /// <summary>Fetches what a video has been watched for. The video stays good until it has arrived.</summary>
    public void OnVideoAdCompleted(DiscoveryALLDataImageList item)
    {
        if (StateOf(item) == PictureState.Locked)
        {
            Begin(new(item, Payment.Video));
        }
    }

    /// <summary>To be called inside the saved step in which coins were paid because there was no video.</summary>
    public void OnBoughtInsteadOfVideo(DiscoveryALLDataImageList item, int price) => Begin(new(item, Payment.Coins, price));

    /// <summary>Goes on with what was left unfinished: by the end of the last run, a failure, or a change of player.</summary>
    public void TakeUp()
    {
        var cutOff = Receipts.All.Where(receipt => !fetching.Contains(receipt.Item.Id) && PackOf(receipt.Item) is null).ToList();
        if (cutOff.Count > 0)
        {
            UserProfile.SaveTogether(() => cutOff.ForEach(GiveBack));
        }

        CompletePaidPacks();
    }

    /// <summary>Another player takes over, who is owed neither the pictures that are on their way nor their price.</summary>
    public void Close()
    {
        isClosed = true;
        packDownloads.Values.ToList().ForEach(download => download.Cancel());
    }

    private static void LogPurchase(Receipt receipt)
    {
        var analytics = FirebaseController.analytics;
        analytics.LogEventWithSingleParameter("level_download", "type", "downloaded");
        analytics.LogEventWithSingleParameter("level_download", "type", receipt.Took switch { Payment.Coins => "coin", Payment.Tickets => "ticket", _ => "video" });
        if (receipt.Took != Payment.Video)
        {
            LogEventsManager.Instance.Log_Spent_currancy(VirtualItem.Images, receipt.Took == Payment.Coins ? VirtualCurrency.Coin : VirtualCurrency.Ticket, receipt.Amount);
        }
    }

    private Receipt? ReceiptWithoutPrice(DiscoveryALLDataImageList item) => item switch
    {
        _ when StateOf(item) != PictureState.Locked => new(item, Payment.Nothing),
        _ when Receipts.Find(item.Id) is { Took: Payment.Video } watched => watched with { Item = item },
        _ when Price.Of(item).IsNothing => new(item, item.IsPack ? Payment.Nothing : Payment.Free),
        { IsPack: true } => null,
        { IsSubcategory: true } when StoredIds.UncountedPacks.Contains(item.CategoryId) => new(item, Payment.Nothing),
        _ => FreePictureQuota.Left > 0 ? new(item, Payment.Slot, Window: FreePictureQuota.Window) : null,
    };

    private void Begin(Receipt receipt)
    {
        using (SafeFile.Together())
        {
            if (receipt.Took == Payment.Slot)
            {
                FreePictureQuota.Take();
            }

            if (receipt.Took > Payment.Free)
            {
                Receipts.Put(receipt);
            }
        }

        Fetch(receipt);
    }

    private void Fetch(Receipt receipt)
    {
        var item = receipt.Item;
        if (item.IsPack)
        {
            FetchPack(receipt, isAskedFor: true);
            return;
        }

        var askedOn = DiscoveryScreenManager.PictureScreen;
        fetching.Add(item.Id);
        Catalogue.RefreshDiscoveryData();
        DataBaseManager.Instance.DownLoadBucketBigImage(item, failure =>
        {
            if (isClosed)
            {
                return;
            }

            fetching.Remove(item.Id);
            UserProfile.SaveTogether(() =>
            {
                if (failure is null)
                {
                    SetDownloadeDataFromS3(receipt);
                }
                else
                {
                    GiveBack(receipt);
                }
            });
            ended(new(item, HasFailed: failure is not null, AskedOn: askedOn));
            if (failure is null && item.IsSubcategory && collection.ClaimOn(item.CategoryId) is { Gone: [] } claim && PackOf(claim.Item) is null
                && (!claim.IsLeft || Packs.IsComplete(Store, item.CategoryId, claim.Item.PuzzleCount)))
            {
                // It may have been the last that its pack was waiting for.
                FetchPack(claim, isAskedFor: false);
            }
        });
    }

    private void SetDownloadeDataFromS3(Receipt receipt)
    {
        var picture = receipt.Item;
        var isNew = Store.Find(picture.PhotoId) is null;
        var record = DiscoveryImageDownload.Of(picture) with
        {
            Took = receipt.Took,
            Amount = receipt.Amount,
            IgnoreInSync = picture is { IsSubcategory: true, OrignalTag: < PriceTag.Video } && receipt.Took <= Payment.Slot && !collection.IsPaidPack(picture.CategoryId),
        };
        Receipts.Remove(picture.Id);
        collection.InsertDownloadImageData(record);
        if (receipt.Took == Payment.Slot)
        {
            FreePictureQuota.Settle(receipt.Window, hasArrived: true);
        }
        else if (receipt.Took > Payment.Slot)
        {
            LogPurchase(receipt);
        }

        if (isNew && !collection.IsPaidPack(picture.CategoryId))
        {
            CountNewPicture(picture, record.IsFromSubscription);
        }
    }

    private void CountNewPicture(DiscoveryALLDataImageList picture, bool wasFree)
    {
        DataBaseManager.Instance.ImageDownloadCountUpdate(picture.PhotoId);
        if (wasFree)
        {
            return;
        }

        FirebaseController.analytics.LogDiscoveryDownloadImageEvent();
        if (picture.IsSubcategory)
        {
            Packs.SaveDOwnlaodSubCatData(Store, picture.CategoryId, picture.PuzzleCount);
        }
    }

    // A refund is no gain: it counts towards no total and no achievement.
    private void GiveBack(Receipt receipt)
    {
        switch (receipt.Took)
        {
            case Payment.Slot:
                FreePictureQuota.Settle(receipt.Window, hasArrived: false);
                break;
            case Payment.Coins:
                UserProfile.Add(Currency.Coins, receipt.Amount, source: null);
                break;
            case Payment.Tickets:
                UserProfile.Add(Currency.Tickets, receipt.Amount, source: null, isCounted: false);
                break;
            default:
                return;
        }

        Receipts.Remove(receipt.Item.Id);
    }
}
