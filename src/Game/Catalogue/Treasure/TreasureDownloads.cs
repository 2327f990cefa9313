namespace Pexlor;

/// <summary>The pictures that chests bring: who is promised which, and handing them over once all are there.</summary>
/// <param name="collection">Where the pictures go.</param>
/// <param name="downloads">Knows which pictures the player is taking.</param>
/// <param name="told">A chest's picture has arrived, or its download has ended, well or not.</param>
/// <param name="arrived">Called with the chest's id inside the saved step in which its pictures join the collection.</param>
public sealed class TreasureDownloads(
    Collection collection,
    CatalogueDownloads downloads,
    Action<TreasureProgress> told,
    Action<string, IReadOnlyList<DiscoveryALLDataImageList>> arrived)
{
    private readonly Dictionary<string, TreasureFetch> chestDownloads = [];

    // What did not arrive when a chest asked for it. Others are taken in its place while there are any.
    private readonly HashSet<string> unfetched = [];

    // Those of which the back end has no file. No chest asks for them again in this run.
    private readonly HashSet<string> gone = [];

    public bool IsAnyRunning => chestDownloads.Count > 0;

    internal ChestPictureFile ChestPictures { get; } = new();

    internal SourceCategory Sources => new(AllCategories, collection.Store, [.. discoveryTreasureChestAllImageList.Select(picture => picture.CategoryId)]);

    private static IReadOnlyList<DiscoveryCategory> AllCategories => DiscoveryScreenManager.Instance.discoveryAllCategoryList;

    private List<DiscoveryALLDataImageList> discoveryTreasureChestAllImageList =>
        [.. ChestPictures.All.Select(entry => entry.Picture.Item).Concat(chestDownloads.Values.SelectMany(fetch => fetch.Chosen)).DistinctBy(picture => picture.PhotoId)];

    public bool IsFetching(string chestId) => chestDownloads.ContainsKey(chestId);

    /// <summary>How many pictures a chest can promise: fewer than usual, or none, to a player who has nearly the whole catalogue.</summary>
    public int PromisedBy(string chestId) => AllCategories.Count == 0 || IsFetching(chestId)
        ? DiscoveryScreenManager.TreasureChestImageCount
        : Math.Min(DiscoveryScreenManager.TreasureChestImageCount, ChestPictures.Of(chestId).Count + Sources.LeftInAll);

    /// <summary>Fetches a chest's pictures, or goes on where an earlier try ended. Nothing is reported inside the call.</summary>
    public void Fetch(string chestId)
    {
        if (!IsFetching(chestId))
        {
            var fetch = chestDownloads[chestId] = new(this, chestId, (count, of) => told(new(chestId, count, of)), (count, hasFailed) => End(chestId, count, hasFailed));
            fetch.Start();
        }
    }

    /// <summary>Another player takes over. An answer that is still on its way comes too late.</summary>
    public void Close() => chestDownloads.Values.ToList().ForEach(fetch => fetch.Cancel());

    /// <summary>Deletes what has arrived for chests that still wait for other pictures.</summary>
    public void DeleteFiles()
    {
        foreach (var (_, picture) in ChestPictures.All)
        {
            StoredPicture.Delete(CataloguePicture.FullFile(picture.CategoryId, picture.Photoid)!);
        }
    }

    /// <summary>One with a receipt is paid for already, and only waits to be fetched.</summary>
    internal bool IsNew(DiscoveryALLDataImageList picture) => downloads.StateOf(picture) == PictureState.Locked && collection.Receipts.Find(picture.Id) is null;

    internal bool IsGone(DiscoveryALLDataImageList picture) => gone.Contains(picture.PhotoId);

    /// <summary>Those that are new to the player and promised to no other chest.</summary>
    internal IEnumerable<DiscoveryALLDataImageList> FreeForChests(IEnumerable<DiscoveryALLDataImageList> pictures)
    {
        var taken = discoveryTreasureChestAllImageList.Select(picture => picture.PhotoId).Concat(unfetched).Concat(gone).ToHashSet();
        return pictures.Where(picture => !picture.IsSubcategory && IsNew(picture) && !taken.Contains(picture.PhotoId));
    }

    /// <summary>Keeps a picture that has arrived for its chest, and passes over one that has not until a chest needs it again.</summary>
    internal void NoteForChest(string chestId, DiscoveryALLDataImageList picture, Failure? failure)
    {
        if (failure is null)
        {
            ChestPictures.InsertTreasureChestDownloadImageData(chestId, DiscoveryImageDownload.Of(picture) with { UniqueId = DataBaseManager.Instance.UniqueId });
        }
        else
        {
            (failure == Failure.Missing ? gone : unfetched).Add(picture.PhotoId);
        }
    }

    /// <summary>Gives the pictures that did not arrive another chance, and answers whether there are any.</summary>
    internal bool ForgetUnfetched()
    {
        var hasAny = unfetched.Any(id => collection.Store.Find(id) is null);
        unfetched.Clear();
        return hasAny;
    }

    private void End(string chestId, int count, bool hasFailed)
    {
        chestDownloads.Remove(chestId, out var fetch);
        var pictures = fetch!.Chosen;
        if (!hasFailed)
        {
            UserProfile.SaveTogether(() => TransferTreasureChestDataToDownload(chestId, pictures));
            DiscoveryScreenManager.Instance.RefreshDiscoveryData();
        }

        told(new(chestId, count, pictures.Count, HasEnded: true, hasFailed));
    }

    private void TransferTreasureChestDataToDownload(string chestId, IReadOnlyList<DiscoveryALLDataImageList> pictures)
    {
        ChestPictures.Of(chestId).FindAll(stored => pictures.Any(picture => picture.PhotoId == stored.Photoid)).ForEach(collection.InsertDownloadImageData);
        ChestPictures.Remove(chestId);
        arrived(chestId, pictures);
    }
}
