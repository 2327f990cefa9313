namespace Pexlor;

// The pictures that a chest brings: choosing them, fetching them, and handing them over once all are there.
public sealed partial class DiscoveryScreenManager
{
    private const int ChestPageSize = 100;

    // An answer to a try that is no longer here comes too late.
    private readonly Dictionary<string, TreasureFetch> chestDownloads = [];

    // What did not arrive when a chest asked for it. Others are taken in its place while there are any.
    private readonly HashSet<string> unfetched = [];
    private ChestPictureFile? chestPictures;

    /// <summary>A chest's picture has arrived, or its download has ended, well or not.</summary>
    public static event Action<TreasureProgress>? SetTreasureChestDataBeforeDownload;

    /// <summary>Raised with the chest's id inside the saved step in which its pictures join the collection: the moment to close the chest's books, and to make up for pictures that there are none of.</summary>
    public static event Action<string, IReadOnlyList<DiscoveryALLDataImageList>>? OnTreasureArrived;

    public static int TreasureChestImageCount => Math.Max(1, FirebaseController.remoteConfig.chest_puzzle_imagedownload_count);

    public bool IsTCDownlaodRunning => chestDownloads.Count > 0;

    private ChestPictureFile ChestPictures => chestPictures ??= new();

    private List<DiscoveryALLDataImageList> discoveryTreasureChestAllImageList =>
        [.. ChestPictures.All.Select(entry => entry.Picture.Item).Concat(chestDownloads.Values.SelectMany(fetch => fetch.Chosen)).DistinctBy(picture => picture.PhotoId)];

    // The pictures of a country are those of other categories under other ids, and nobody wants one twice.
    private SourceCategory Sources => new([.. discoveryAllCategoryList.Where(category => !category.IsCountry)], Store, [.. discoveryTreasureChestAllImageList.Select(picture => picture.CategoryId)]);

    public bool IsFetchingTreasure(string chestId) => chestDownloads.ContainsKey(chestId);

    /// <summary>Fetches a chest's pictures, or goes on where an earlier try ended. Nothing is reported inside the call.</summary>
    public void FetchTreasure(string chestId)
    {
        var fetch = new TreasureFetch(ChestPictures.Of(chestId).Select(picture => picture.Item).Where(IsNew));
        if (chestDownloads.TryAdd(chestId, fetch))
        {
            DataBaseManager.Instance.GetDiscoveryAllCategoryOnAllCategoryTab(then: () => MainQueue.Post(() => GetTreasureChestImages(chestId, fetch)));
        }
    }

    private bool IsAwaited(string chestId, TreasureFetch fetch) => chestDownloads.GetValueOrDefault(chestId) == fetch;

    // One with a receipt is paid for already, and only waits to be fetched.
    private bool IsNew(DiscoveryALLDataImageList picture) => StateOf(picture) == PictureState.Locked && Receipts.Find(picture.Id) is null;

    private void GetTreasureChestImages(string chestId, TreasureFetch fetch)
    {
        if (!IsAwaited(chestId, fetch))
        {
            return;
        }

        if (IsFull())
        {
            DownloadTreasureChestImage(chestId, fetch);
            return;
        }

        // Those that had nothing left for an earlier chest come last, for the catalogue grows.
        if ((Choose(id => fetch.Asked.Contains(id) || StoredIds.ExhaustedCategories.Contains(id)) ?? Choose(fetch.Asked.Contains)) is not { } category)
        {
            var mayHoldMore = fetch.HasGaps || unfetched.Any(id => Store.Find(id) is null) || discoveryAllCategoryList.Count == 0;
            unfetched.Clear();
            if (mayHoldMore)
            {
                EndTreasure(chestId, arrived: 0, hasFailed: true);
            }
            else
            {
                DownloadTreasureChestImage(chestId, fetch);
            }

            return;
        }

        fetch.Asked.Add(category.CategoryId);
        var cover = DiscoveryALLDataImageList.CoverOf(category);
        DataBaseManager.Instance.QueryPictures(category.CategoryId, ChestPageSize, TakePage, isWhole =>
        {
            fetch.HasGaps |= !isWhole;
            if (isWhole && !IsFull() && IsAwaited(chestId, fetch))
            {
                StoredIds.ExhaustedCategories.Add(category.CategoryId);
            }

            GetTreasureChestImages(chestId, fetch);
        });

        bool IsFull() => fetch.Chosen.Count >= TreasureChestImageCount;

        DiscoveryCategory? Choose(Func<string, bool> isExhausted) => Sources.HighestDownloadedCategoryName(TreasureChestImageCount, isExhausted);

        bool TakePage(IEnumerable<DiscoveryData> page)
        {
            var taken = discoveryTreasureChestAllImageList.Select(picture => picture.PhotoId).Concat(unfetched).ToHashSet();
            var free = page.Select(cover.Holding).Where(picture => !picture.IsSubcategory && IsNew(picture) && !taken.Contains(picture.PhotoId));
            fetch.Chosen.AddRange(free.Take(TreasureChestImageCount - fetch.Chosen.Count));
            return !IsFull();
        }
    }

    private void DownloadTreasureChestImage(string chestId, TreasureFetch fetch)
    {
        var (answers, arrived, pictures) = (0, 0, fetch.Chosen.ToArray());
        if (pictures.Length == 0)
        {
            EndTreasure(chestId, arrived, hasFailed: false);
        }

        foreach (var picture in pictures)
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
            if (!IsAwaited(chestId, fetch))
            {
                return;
            }

            if (stands)
            {
                arrived++;
                ChestPictures.InsertTreasureChestDownloadImageData(chestId, DiscoveryImageDownload.Of(picture) with { UniqueId = DataBaseManager.Instance.UniqueId });
            }
            else
            {
                unfetched.Add(picture.PhotoId);
            }

            if (++answers < pictures.Length)
            {
                if (stands)
                {
                    Runtime.Raise(SetTreasureChestDataBeforeDownload, new TreasureProgress(chestId, arrived, pictures.Length), this);
                }
            }
            else if (fetch.Chosen.RemoveAll(chosen => !IsNew(chosen)) > 0)
            {
                // The player has taken one of them meanwhile.
                fetch.Asked.Clear();
                GetTreasureChestImages(chestId, fetch);
            }
            else
            {
                EndTreasure(chestId, arrived, hasFailed: arrived < answers);
            }
        }
    }

    /// <param name="chestId">The chest.</param>
    /// <param name="arrived">Fewer than promised when the player has all others.</param>
    /// <param name="hasFailed">Another try may bring the rest.</param>
    private void EndTreasure(string chestId, int arrived, bool hasFailed)
    {
        chestDownloads.Remove(chestId, out var fetch);
        if (!hasFailed)
        {
            UserProfile.SaveTogether(() => TransferTreasureChestDataToDownload(chestId, fetch!.Chosen));
            RefreshDiscoveryData();
        }

        Runtime.Raise(SetTreasureChestDataBeforeDownload, new TreasureProgress(chestId, arrived, fetch!.Chosen.Count, HasEnded: true, hasFailed), this);
    }

    private void TransferTreasureChestDataToDownload(string chestId, IReadOnlyList<DiscoveryALLDataImageList> pictures)
    {
        ChestPictures.Of(chestId).FindAll(arrived => pictures.Any(picture => picture.PhotoId == arrived.Photoid)).ForEach(InsertDownloadImageData);
        ChestPictures.Remove(chestId);
        Runtime.Raise(OnTreasureArrived, chestId, pictures, this);
    }
}
