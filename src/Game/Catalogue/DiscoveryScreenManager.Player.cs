namespace Pexlor;

// The player's pictures and their downloads, under the names by which the rest of the game asks for them.
public sealed partial class DiscoveryScreenManager
{
    private Collection? collection;
    private CatalogueDownloads? downloads;
    private TreasureDownloads? treasures;

    /// <summary>The download of a picture or a whole pack has ended; true when it has failed.</summary>
    public static event Action<DiscoveryALLDataImageList, bool>? SetDataAfterDownload;

    /// <summary>A chest's picture has arrived, or its download has ended, well or not.</summary>
    public static event Action<TreasureProgress>? SetTreasureChestDataBeforeDownload;

    /// <summary>Raised with the chest's id inside the saved step in which its pictures join the collection: the moment to close the chest's books, and to make up for pictures that there are none of.</summary>
    public static event Action<string, IReadOnlyList<DiscoveryALLDataImageList>>? OnTreasureArrived;

    public static int TreasureChestImageCount => Math.Max(1, FirebaseController.remoteConfig.chest_puzzle_imagedownload_count);

    public Collection Collection => collection ??= new();

    public CatalogueDownloads Downloads => downloads ??= new(Collection, SetDataAfterDownloadHelper);

    public TreasureDownloads Treasures => treasures ??= new(
        Collection,
        Downloads,
        progress => Runtime.Raise(SetTreasureChestDataBeforeDownload, progress, this),
        (chestId, pictures) => Runtime.Raise(OnTreasureArrived, chestId, pictures, this));

    public FreeStandings FreeStandings => field ??= new();

    public DownloadStore Store => Collection.Store;

    public IReadOnlyList<DiscoveryDownloadImageList> discoveryDownloadImageList => Store.Groups;

    public bool IsTCDownlaodRunning => Treasures.IsAnyRunning;

    /// <inheritdoc cref="CatalogueDownloads.StateOf"/>
    public PictureState StateOf(DiscoveryALLDataImageList item) => Downloads.StateOf(item);

    /// <inheritdoc cref="CatalogueDownloads.StartDownLoad"/>
    public bool StartDownLoad(DiscoveryALLDataImageList item) => Downloads.StartDownLoad(item);

    /// <inheritdoc cref="Collection.SetPuzzlePlayedCompleteData"/>
    public void SetPuzzlePlayedCompleteData(string PhotoId, int PuzzlePieces = 0, int WithRotateOrSimple = 0, int Percentage = 0) =>
        Collection.SetPuzzlePlayedCompleteData(PhotoId, PuzzlePieces, WithRotateOrSimple, Percentage);

    /// <inheritdoc cref="Collection.DeleteImageFromDownloaded"/>
    public void DeleteImageFromDownloaded(params IReadOnlyList<DiscoveryALLDataImageList> items)
    {
        foreach (var item in items)
        {
            Downloads.Stop(item);
        }

        Collection.DeleteImageFromDownloaded(items);
        RefreshDiscoveryData();
    }

    /// <summary>Drops what the catalogue keeps for the present player alone, before another takes over. Their collection waits for them.</summary>
    public void RemoveDscoveryData()
    {
        using var step = SafeFile.Together();
        Treasures.DeleteFiles();
        BannerChoice.LastPlayedImageInBanner(null);
    }

    /// <summary>Goes on with the collection that the files hold, after another player has taken over.</summary>
    public void TakeUpCollection()
    {
        Downloads.Close();
        Treasures.Close();
        (collection, downloads, treasures) = (null, null, null);
        Collection.HideWithoutFile();
        ForgetRows();
        RefreshDiscoveryData();
    }

    private void SetDataAfterDownloadHelper(DownloadEnd end)
    {
        RefreshDiscoveryData();
        Runtime.Raise(SetDataAfterDownload, end.Item, end.HasFailed, this);
        if (end.IsAskedFor)
        {
            OpenSelectDifficultyAfterDownload(end);
        }
    }
}
