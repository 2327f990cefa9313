/*
 * Runs the sheet that two of the catalogue's tabs share, where ShowTab makes one of its two
 * contents active. Refresh works out the rows afresh from the catalogue's categories and its walk,
 * hands them to the grid and sets the notices for a missing connection or list. Start offers the
 * offline popup when there is nothing to show.
 */
namespace Pexlor;

/// <summary>The catalogue's first tab, with its banners and a row for each category, and its tab of saved pictures.</summary>
public sealed class DiscoveryScreen : CatalogueTab
{
    private const string Sheet = "MainContent/Sheet/";
    private const string Content = Sheet + DiscoveryTopTabSelection.New + "/Viewport/Content/";

    [Child("MainContent/topHeader")] private DiscoveryTopTabSelection topHeader = null!;
    [Child(Sheet + DiscoveryTopTabSelection.New)] private Node NewMatchContent = null!;
    [Child(Sheet + DiscoveryTopTabSelection.Saved)] private Node savedContent = null!;
    [Child(Content + "NoInternet")] private Node NoInternet = null!;
    [Child(Content + "Banner_multiplayer")] private Node multiplayerBanner = null!;
    [Child(Content + "Sub-Category")] private TileGrid NewMatchSubCategory = null!;
    [Child(Content + "LoadingPuzzle")] private ListNotice LoadingMorePuzzle = null!;

    public void ShowTab(string tab)
    {
        topHeader.Tab = tab;
        NewMatchContent.ActiveSelf = tab == DiscoveryTopTabSelection.New;
        savedContent.ActiveSelf = tab == DiscoveryTopTabSelection.Saved;
    }

    protected override void Start()
    {
        multiplayerBanner.ActiveSelf = FirebaseController.remoteConfig.disc_multiplayerbanner_enable;
        base.Start();
        // Needs no categories in memory, no saved file of them and this screen on top, so that the
        // popup does not cover another screen.
        if (!IsOnline && Catalogue.DiscoveryCategoryList.Count == 0 && !SafeFile.Exists(CategoryFile.Home.Name) && StackManager.Instance.PeekScreen() == Node)
        {
            DiscoveryOffline.OpenOnce();
        }
    }

    // A row that is on its way holds its place, so that nothing moves when it comes.
    protected override void Refresh()
    {
        var (categories, walk) = (Catalogue.DiscoveryCategoryList, Catalogue.Rows);
        var rows = categories.Where(category => walk.Of(category.CategoryId) is not null || walk.IsComing(category.CategoryId)).ToList();
        NoInternet.ActiveSelf = !IsOnline;
        // The grid keeps this callback for tiles that scroll into sight later, so it reads the
        // list made above.
        NewMatchSubCategory.Show<CategoryRow>(rows.Count, (row, index) => row.Show(rows[index]));
        // Offline, country categories do not raise the target: of 5 categories with 1 for a
        // country, 3 rows show the notice and 4 hide it.
        LoadingMorePuzzle.Node.ActiveSelf = rows.Count == 0 || (!IsOnline && rows.Count < categories.Count(category => !category.IsCountry));
        // Whether it shows is settled above, so this only chooses between spinner and failure.
        LoadingMorePuzzle.Show(isEmpty: true, isComing: DataBaseManager.Instance.IsLoadingCategories);
    }

    private void OnMultiClick()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            StackManager.Instance.Close(Node);
            EpisodeScreen.Instance?.OnPieceModeButton(MultiplayerType.TwoPlayer);
        }
    }
}
