namespace Pexlor;

// The same screen as a page over the collection, and with the player's pictures of one category in place of its usual lists.
public sealed partial class DownloadMorePuzzleScreen
{
    private const float BarBottomOnPage = 28;

    [Child(Rows + "/CategoryContent")] private TileGrid categoryPictures = null!;
    [Child("MainContent/Header/Title/Label")] private Text HeaderTitle = null!;
    [Child("MainContent/Header/btn_back")] private Node backButton = null!;

    private List<DiscoveryALLDataImageList> pictures = [];

    /// <summary>The category that is listed; none for the started games and the free pictures.</summary>
    public string? CategoryName { get; private set; }

    private static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    public static void OpenPage(string? categoryName = null) => StackManager.Instance.SpawnUIScreen<DownloadMorePuzzleScreen>(ScreenName, screen =>
    {
        screen.CategoryName = categoryName;
        screen.Node.Get<ScreenStyle>()!.Kind = ScreenKind.Page;
    });

    /// <summary>A whole pack is one tile, named by its first picture.</summary>
    private static IEnumerable<DiscoveryALLDataImageList> TilesOf(DiscoveryDownloadImageList group)
    {
        var shown = group.Shown.Select(picture => picture.Item).ToList();
        return shown is [var first, ..] && group.IsSubCategory && Catalogue.Collection.CheckIFSubCategoryAlreadyDownload(group.CategoryId)
            ? [first with { SubCategoryId = group.CategoryId, PuzzleCount = shown.Count, CategoryId = "" }]
            : shown;
    }

    private void ArrangeAsPage()
    {
        backButton.ActiveSelf = Node.Get<ScreenStyle>()!.Kind == ScreenKind.Page;
        if (backButton.ActiveSelf)
        {
            Deletecontent.AnchoredPosition += new Vector2(0, BarBottomOnPage - Deletecontent.OffsetMin.Y);
        }
    }

    private void SetDownloadDataOfSubCategory()
    {
        pictures = [.. Catalogue.discoveryDownloadImageList.Where(group => group.CategoryName == CategoryName).SelectMany(TilesOf)];
        categoryPictures.Node.ActiveSelf = CategoryName is not null;
        if (CategoryName is not null)
        {
            HeaderTitle.Value = DiscoveryLocalization.GetLocalizedText(CategoryName);
        }
    }

    private void ShowCategoryPictures() => categoryPictures.Show<ImageDetails>(pictures.Count, (tile, index) =>
    {
        tile.Show(pictures[index]);
        tile.OnPick = OnPhotoContentButtonPressed_1;
        tile.ShowMark(IsDeleting ? marked.Contains(pictures[index].Id) : null);
    });

    private void OnPhotoContentButtonPressed_1(DiscoveryALLDataImageList item)
    {
        CancelInvoke(nameof(ShowDeletePhotoHelp));
        if (IsDeleting)
        {
            ToggleMark(item.Id);
        }
        else if (item.IsPack)
        {
            PictureListScreen.Open<DownloadScreen>(item);
        }
        else
        {
            Catalogue.OnPhotoContentButton(item);
        }
    }

    private void CloseWhenEmpty()
    {
        if (CategoryName is not null && pictures.Count == 0)
        {
            StackManager.Instance.Close(Node);
        }
    }

    private void ShowDeletePhotoHelp()
    {
        if (StackManager.Instance.PeekScreen() == Node && deleteButton.ActiveSelf)
        {
            StackManager.Instance.SpawnUIScreen<HelpDeletePhotos>(nameof(HelpDeletePhotos), help => help.OnDelete = OnDeleteTopButtonPressed);
        }
    }
}
