namespace Pexlor;

/// <summary>The catalogue's tab with the cover of every category.</summary>
public sealed class ALLPuzzleContent : CatalogueTab
{
    private const string Content = "MainContent/Sheet/List/Viewport/Content/";

    [Child(Content + "Nointernetcontent")] private Node Nointernetcontent = null!;
    [Child(Content + "PhotoContent")] private TileGrid PhotoContent = null!;
    [Child("MainContent/Sheet/Notice")] private ListNotice notice = null!;

    protected override void Refresh()
    {
        var all = Catalogue.discoveryAllCategoryList;
        Nointernetcontent.ActiveSelf = !IsOnline;
        PhotoContent.Show<CategoryTile>(all.Count, (tile, index) => tile.Show(DiscoveryALLDataImageList.CoverOf(all[index])));
        notice.Show(all.Count == 0, DataBaseManager.Instance.IsAllCategoryCallFunctionCalling);
    }
}
