namespace Pexlor;

// The pictures that a chest brings: who is promised which, and handing them over once all are there.
public sealed partial class DiscoveryScreenManager
{
    private readonly Dictionary<string, TreasureFetch> chestDownloads = [];

    // What did not arrive when a chest asked for it. Others are taken in its place while there are any.
    private readonly HashSet<string> unfetched = [];

    // Those of which the back end has no file. No chest asks for them again in this run.
    private readonly HashSet<string> gone = [];
    private ChestPictureFile? chestPictures;

    /// <summary>A chest's picture has arrived, or its download has ended, well or not.</summary>
    public static event Action<TreasureProgress>? SetTreasureChestDataBeforeDownload;

    /// <summary>Raised with the chest's id inside the saved step in which its pictures join the collection: the moment to close the chest's books, and to make up for pictures that there are none of.</summary>
    public static event Action<string, IReadOnlyList<DiscoveryALLDataImageList>>? OnTreasureArrived;

    public static int TreasureChestImageCount => Math.Max(1, FirebaseController.remoteConfig.chest_puzzle_imagedownload_count);

    public bool IsTCDownlaodRunning => chestDownloads.Count > 0;

    internal ChestPictureFile ChestPictures => chestPictures ??= new();

    internal SourceCategory Sources => new(discoveryAllCategoryList, Store, [.. discoveryTreasureChestAllImageList.Select(picture => picture.CategoryId)]);

    private List<DiscoveryALLDataImageList> discoveryTreasureChestAllImageList =>
        [.. ChestPictures.All.Select(entry => entry.Picture.Item).Concat(chestDownloads.Values.SelectMany(fetch => fetch.Chosen)).DistinctBy(picture => picture.PhotoId)];

    public bool IsFetchingTreasure(string chestId) => chestDownloads.ContainsKey(chestId);

    /// <summary>Fetches a chest's pictures, or goes on where an earlier try ended. Nothing is reported inside the call.</summary>
    public void FetchTreasure(string chestId)
    {
        if (!IsFetchingTreasure(chestId))
        {
            var fetch = chestDownloads[chestId] = new(this, chestId, (count, of) => TellOfTreasure(new(chestId, count, of)), (count, hasFailed) => EndTreasure(chestId, count, hasFailed));
            fetch.Start();
        }
    }

    /// <summary>One with a receipt is paid for already, and only waits to be fetched.</summary>
    internal bool IsNew(DiscoveryALLDataImageList picture) => StateOf(picture) == PictureState.Locked && Receipts.Find(picture.Id) is null;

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
        var hasAny = unfetched.Any(id => Store.Find(id) is null);
        unfetched.Clear();
        return hasAny;
    }

    private void EndTreasure(string chestId, int arrived, bool hasFailed)
    {
        chestDownloads.Remove(chestId, out var fetch);
        var pictures = fetch!.Chosen;
        if (!hasFailed)
        {
            UserProfile.SaveTogether(() => TransferTreasureChestDataToDownload(chestId, pictures));
            RefreshDiscoveryData();
        }

        TellOfTreasure(new(chestId, arrived, pictures.Count, HasEnded: true, hasFailed));
    }

    private void TellOfTreasure(TreasureProgress progress) => Runtime.Raise(SetTreasureChestDataBeforeDownload, progress, this);

    private void TransferTreasureChestDataToDownload(string chestId, IReadOnlyList<DiscoveryALLDataImageList> pictures)
    {
        ChestPictures.Of(chestId).FindAll(arrived => pictures.Any(picture => picture.PhotoId == arrived.Photoid)).ForEach(InsertDownloadImageData);
        ChestPictures.Remove(chestId);
        Runtime.Raise(OnTreasureArrived, chestId, pictures, this);
    }
}
