namespace Pexlor;

/// <summary>A page with the pictures of one category or pack.</summary>
public abstract class PictureListScreen : CatalogueView
{
    [Child("MainContent/Header/Title/Label")] private Text HeaderTitle = null!;
    [Child("MainContent/Sheet/List/Viewport/Content/PhotoContent")] private TileGrid PhotoContent = null!;
    [Child("MainContent/Sheet/List/Viewport/Content/More")] private ListNotice more = null!;
    [Child("MainContent/Sheet/Notice")] private ListNotice notice = null!;

    /// <summary>The pack, or the cover of the category.</summary>
    public DiscoveryALLDataImageList Source { get; private set; } = new();

    protected CategoryListing? Listing { get; private set; }

    protected virtual IReadOnlyList<DiscoveryALLDataImageList> Items => Listing?.Items ?? [];

    public static T? Open<T>(DiscoveryALLDataImageList source) where T : PictureListScreen
    {
        var screen = StackManager.Instance.SpawnUIScreen<T>(typeof(T).Name, screen => screen.Source = source);
        screen?.GetCategoryAllData();
        screen?.Refresh();
        return screen;
    }

    protected override void Enable()
    {
        base.Enable();
        DataBaseManager.OnOnlineChanged += OnOnlineChanged;

        // A puzzle or another page has lain over it while the list was still growing.
        if (Listing is { HasEnded: false } or { HasFailed: true })
        {
            GetCategoryAllData();
            Refresh();
        }
    }

    protected override void Disable()
    {
        base.Disable();
        DataBaseManager.OnOnlineChanged -= OnOnlineChanged;
        Listing?.Cancel();
    }

    protected virtual void GetCategoryAllData() => Listing = new(Source, Refresh);

    protected override void Refresh()
    {
        var items = Items;
        HeaderTitle.Value = DiscoveryLocalization.GetLocalizedText(Source.IsPack ? Source.SubCategoryName : Source.CategoryName);
        PhotoContent.Show<ImageDetails>(items.Count, (tile, index) => Fill(tile, items[index]));
        notice.Show(items.Count == 0 && Listing is { HasEnded: false } or { HasFailed: true }, isComing: Listing is { HasEnded: false });
        more.Node.ActiveSelf = items.Count > 0 && Listing is { HasFailed: true };
        more.Show(isEmpty: true, isComing: false);
    }

    protected virtual void Fill(ImageDetails tile, DiscoveryALLDataImageList item) => tile.Show(item);

    protected void OnLoadingMorePuzzleButtonClick() => OnOnlineChanged(!ConnectionLost.OpenIfOffline());

    private void OnOnlineChanged(bool isOnline)
    {
        if (isOnline && Listing is { HasFailed: true })
        {
            GetCategoryAllData();
            Refresh();
        }
    }
}
