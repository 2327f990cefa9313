namespace Pexlor;

/// <summary>The picture catalogue: its lists, the player's pictures and their downloads. Tiles and screens only mirror it. See docs/catalogue.md.</summary>
public sealed partial class DiscoveryScreenManager : Singleton<DiscoveryScreenManager>
{
    public const string ScreenName = "DiscoveryScreen";

    /// <summary>A list of categories has come, or a row.</summary>
    public static event Action? OnListsChanged;

    /// <summary>What a tile shows may have changed: ownership, progress, a download or the free pictures left.</summary>
    public static event Action? ReFreshDiscoveryData;

    /// <summary>The categories of the first tab, in the order of their rows.</summary>
    public IReadOnlyList<DiscoveryCategory> DiscoveryCategoryList { get; internal set; } = [];

    /// <summary>Every country, the player's or not.</summary>
    public IReadOnlyList<DiscoveryCategory> DiscoveryCountryCategoryList { get; internal set; } = [];

    public IReadOnlyList<DiscoveryCategory> discoveryAllCategoryList { get; internal set; } = [];

    public RowWalk Rows { get => field ??= new(); private set; }

    /// <summary>The rows that have come so far.</summary>
    public IEnumerable<RowTiles> discoverySubCategaryList =>
        DiscoveryCategoryList.Select(category => Rows.Of(category.CategoryId)).OfType<RowTiles>();

    /// <summary>A session has begun since the rows were made, so the next visit makes them anew.</summary>
    public bool IsSessionChangeDetect { get; private set; }

    /// <summary>Readies the catalogue for a visit: asks for whatever is missing, and goes on with what was left unfinished.</summary>
    public void ReadDownloadImageData()
    {
        if (IsSessionChangeDetect)
        {
            ForgetRows();
        }

        Collection.CountPricedPictures();
        DataBaseManager.Instance.SyncPurchasesIfDue();
        DataBaseManager.Instance.GetCategoryListData();
        Downloads.TakeUp();
    }

    /// <summary>The size that its category gives a pack; 0 while that is unknown.</summary>
    public int FindSubCategoryPuzzleCount(string packId) =>
        discoveryAllCategoryList.Select(category => category.FindSubCategoryPuzzleCount(packId)).FirstOrDefault(size => size > 0);

    public void RefreshDiscoveryData() => Runtime.Raise(ReFreshDiscoveryData, this);

    /// <summary>The rows are made anew at the next visit.</summary>
    public void ForgetRows() => (IsSessionChangeDetect, DiscoveryCategoryList, Rows) = (false, [], new());

    internal static void AnnounceLists() => Runtime.Raise(OnListsChanged, "A listener of the catalogue's lists");

    protected override void Enable()
    {
        SessionManager.OnSessionChangedEvent += OnSessionChanged;
        DataBaseManager.OnOnlineChanged += OnOnlineChanged;
        DataBaseManager.OnProfileLoaded += SyncPurchases;
        DataBaseManager.OnConstantsRead += RenewOldLists;
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
    }

    protected override void Start()
    {
        RemoveOldThumbnail();
        Downloads.TakeUp();
    }

    protected override void Disable()
    {
        SessionManager.OnSessionChangedEvent -= OnSessionChanged;
        DataBaseManager.OnOnlineChanged -= OnOnlineChanged;
        DataBaseManager.OnProfileLoaded -= SyncPurchases;
        DataBaseManager.OnConstantsRead -= RenewOldLists;
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
    }

    // Another device may have paid for pictures, and this one may have failed to tell of its own.
    private static void SyncPurchases() => DataBaseManager.Instance.UserDownloadImageListFromDatabase(DataBaseManager.Instance.UniqueId, IsUploadListCreate: true);

    private static void RemoveOldThumbnail()
    {
        const string DoneKey = "IsFirstTimeDiscThumbnailDeleted";
        if (Prefs.GetInt(DoneKey) == 0)
        {
            CataloguePicture.DeleteThumbnails(folder => folder.Contains("cat", StringComparison.Ordinal));
            Prefs.SetInt(DoneKey, 1);
        }
    }

    // A start may open the catalogue before the back end has said that it has changed.
    private void RenewOldLists()
    {
        if (DiscoveryCategoryList.Count > 0 && DataBaseManager.AreCategoriesOld)
        {
            ForgetRows();
            discoveryAllCategoryList = [];
            DataBaseManager.Instance.GetCategoryListData();
        }
    }

    private void OnOnlineChanged(bool isOnline)
    {
        if (isOnline)
        {
            Downloads.CompletePaidPacks();
        }
    }

    // Progress is recorded at every move, but the tiles hear of it only once the board has gone.
    private void OnStackChanged(Node? pushed, Node? popped)
    {
        if (popped?.Name == GamePlay.ScreenName)
        {
            RefreshDiscoveryData();
        }
    }

    private void OnSessionChanged(SessionInfo session) =>
        IsSessionChangeDetect |= DiscoveryCategoryList.Count > 0 && StackManager.Instance.Find(ScreenName) is null;
}
