namespace Pexlor;

// The pictures that a chest brings: choosing them, fetching them, and handing them over once all are there.
public sealed partial class DiscoveryScreenManager
{
    private const int ChestPageSize = 100;

    // The pictures chosen so far for each chest that is being fetched. An answer whose list is no longer here comes too late.
    private readonly Dictionary<string, List<DiscoveryALLDataImageList>> chestDownloads = [];
    private ChestPictureFile? chestPictures;

    /// <summary>A chest's picture has arrived, or its download has ended, well or not.</summary>
    public static event Action<TreasureProgress>? SetTreasureChestDataBeforeDownload;

    /// <summary>Raised with the chest's id inside the saved step in which its pictures join the collection: the moment to close the chest's books.</summary>
    public static event Action<string, IReadOnlyList<DiscoveryALLDataImageList>>? OnTreasureArrived;

    public static int TreasureChestImageCount => Math.Max(1, FirebaseController.remoteConfig.chest_puzzle_imagedownload_count);

    public bool IsTCDownlaodRunning => chestDownloads.Count > 0;

    private ChestPictureFile ChestPictures => chestPictures ??= new();

    private List<DiscoveryALLDataImageList> discoveryTreasureChestAllImageList =>
        [.. ChestPictures.All.Select(entry => entry.Picture.Item).Concat(chestDownloads.Values.SelectMany(chosen => chosen)).DistinctBy(picture => picture.PhotoId)];

    private SourceCategory Sources => new(discoveryAllCategoryList, Store, [.. discoveryTreasureChestAllImageList.Select(picture => picture.CategoryId)]);

    public bool IsFetchingTreasure(string chestId) => chestDownloads.ContainsKey(chestId);

    /// <summary>Fetches a chest's pictures, or goes on where an earlier try ended. Nothing is reported inside the call.</summary>
    public void FetchTreasure(string chestId)
    {
        List<DiscoveryALLDataImageList> chosen = [.. ChestPictures.Of(chestId).Where(picture => Store.Find(picture.Photoid) is null).Select(picture => picture.Item)];
        if (chestDownloads.TryAdd(chestId, chosen))
        {
            DataBaseManager.Instance.GetDiscoveryAllCategoryOnAllCategoryTab(then: () => MainQueue.Post(() => GetTreasureChestImages(chestId, chosen)));
        }
    }

    private void GetTreasureChestImages(string chestId, List<DiscoveryALLDataImageList> chosen)
    {
        if (!IsAwaited(chestId, chosen))
        {
            return;
        }

        if (IsFull() || Sources.HighestDownloadedCategoryName(TreasureChestImageCount, StoredIds.ExhaustedCategories.Contains) is not { } category)
        {
            DownloadTreasureChestImage(chestId, chosen);
            return;
        }

        var cover = DiscoveryALLDataImageList.CoverOf(category);
        DataBaseManager.Instance.QueryPictures(category.CategoryId, ChestPageSize, TakePage, isWhole =>
        {
            if (!IsAwaited(chestId, chosen))
            {
                return;
            }

            if (!isWhole)
            {
                EndTreasure(chestId, arrived: 0, hasFailed: true);
                return;
            }

            // An id that the preference cannot hold would be chosen again for ever.
            if (IsFull() || (StoredIds.ExhaustedCategories.Add(category.CategoryId) && StoredIds.ExhaustedCategories.Contains(category.CategoryId)))
            {
                GetTreasureChestImages(chestId, chosen);
            }
            else
            {
                DownloadTreasureChestImage(chestId, chosen);
            }
        });

        bool IsFull() => chosen.Count >= TreasureChestImageCount;

        bool TakePage(IEnumerable<DiscoveryData> page)
        {
            var promised = discoveryTreasureChestAllImageList.Select(picture => picture.PhotoId).ToHashSet();

            // One with a receipt is paid for already, and only waits to be fetched.
            var free = page.Select(cover.Holding).Where(picture =>
                !picture.IsSubcategory && StateOf(picture) == PictureState.Locked && !promised.Contains(picture.PhotoId) && Receipts.Find(picture.Id) is null);
            chosen.AddRange(free.Take(TreasureChestImageCount - chosen.Count));
            return !IsFull();
        }
    }

    private bool IsAwaited(string chestId, List<DiscoveryALLDataImageList> chosen) => chestDownloads.GetValueOrDefault(chestId) == chosen;

    private void DownloadTreasureChestImage(string chestId, List<DiscoveryALLDataImageList> chosen)
    {
        var (answers, arrived) = (0, 0);
        if (chosen.Count < TreasureChestImageCount)
        {
            // A treasure is not spent on less than it promises; it waits for the catalogue to grow, which any category may.
            StoredIds.ExhaustedCategories.Clear();
            chosen.Clear();
            EndTreasure(chestId, arrived, hasFailed: discoveryAllCategoryList.Count == 0);
        }

        foreach (var picture in chosen)
        {
            if (CataloguePicture.CheckIsImageExistinPersistant(picture.CategoryId, picture.PhotoId))
            {
                OnAnswer(picture, stands: true);
            }
            else
            {
                DataBaseManager.Instance.DownLoadBucketBigImage(picture, stands => OnAnswer(picture, stands));
            }
        }

        void OnAnswer(DiscoveryALLDataImageList picture, bool stands)
        {
            if (!IsAwaited(chestId, chosen))
            {
                return;
            }

            if (stands)
            {
                arrived++;
                ChestPictures.InsertTreasureChestDownloadImageData(chestId, DiscoveryImageDownload.Of(picture) with { UniqueId = DataBaseManager.Instance.UniqueId });
            }

            if (++answers == chosen.Count)
            {
                EndTreasure(chestId, arrived, hasFailed: arrived < answers);
            }
            else if (stands)
            {
                Runtime.Raise(SetTreasureChestDataBeforeDownload, new TreasureProgress(chestId, arrived, chosen.Count), this);
            }
        }
    }

    private void EndTreasure(string chestId, int arrived, bool hasFailed)
    {
        chestDownloads.Remove(chestId, out var chosen);
        if (!hasFailed)
        {
            UserProfile.SaveTogether(() => TransferTreasureChestDataToDownload(chestId, chosen!));
            RefreshDiscoveryData();
        }

        Runtime.Raise(SetTreasureChestDataBeforeDownload, new TreasureProgress(chestId, arrived, chosen!.Count, HasEnded: true, hasFailed), this);
    }

    private void TransferTreasureChestDataToDownload(string chestId, IReadOnlyList<DiscoveryALLDataImageList> pictures)
    {
        ChestPictures.Of(chestId).ForEach(InsertDownloadImageData);
        ChestPictures.Remove(chestId);
        Runtime.Raise(OnTreasureArrived, chestId, pictures, this);
    }
}
