namespace Pexlor;

/// <summary>The player's pictures of one category, and of its packs.</summary>
public sealed class OwnCategoryScreen : CatalogueView
{
    private const string List = "MainContent/Sheet/List";

    [Child(".")] private Bin bin = null!;
    [Child("MainContent/Header/Title/Label")] private Text HeaderTitle = null!;
    [Child(List)] private ScrollView list = null!;
    [Child(List + "/Viewport/Content/Prompt")] private Node prompt = null!;
    [Child(List + "/Viewport/Content/CategoryContent")] private TileGrid categoryPictures = null!;
    [Child(List + "/Viewport/Content/RoomForBar")] private Node roomForBar = null!;

    private List<DiscoveryALLDataImageList> pictures = [];

    /// <summary>In English; the packs of a category share it.</summary>
    public string CategoryName { get; private set; } = "";

    public static void Open(string categoryName) => StackManager.Instance.SpawnUIScreen<OwnCategoryScreen>(nameof(OwnCategoryScreen), screen => screen.CategoryName = categoryName);

    protected override void Wake()
    {
        bin.OnToggled += () =>
        {
            list.Offset = 0;
            Refresh();
        };
        bin.OnMarked += ShowCategoryPictures;
        bin.OnRemove += OnDeleteContentButtonPressed;
    }

    protected override void Enable()
    {
        base.Enable();
        Refresh();
        if (HelpDeletePhotos.IsDue())
        {
            Invoke(nameof(ShowDeletePhotoHelp), 1);
        }
    }

    protected override void Refresh()
    {
        HeaderTitle.Value = DiscoveryLocalization.GetLocalizedText(CategoryName);
        pictures = [.. Catalogue.discoveryDownloadImageList.Where(group => group.CategoryName == CategoryName).SelectMany(TilesOf)];
        ShowCategoryPictures();
    }

    /// <summary>A whole pack is one tile, named by its first picture.</summary>
    private static IEnumerable<DiscoveryALLDataImageList> TilesOf(DiscoveryDownloadImageList group)
    {
        var shown = group.Shown.Select(picture => picture.Item).ToList();
        return shown is [var first, ..] && group.IsSubCategory && Catalogue.Collection.CheckIFSubCategoryAlreadyDownload(group.CategoryId)
            ? [first with { Kind = PictureKind.Pack, SubCategoryId = group.CategoryId, PuzzleCount = shown.Count }]
            : shown;
    }

    private void ShowCategoryPictures()
    {
        bin.Offer(pictures.Select(picture => picture.Id));
        prompt.ActiveSelf = roomForBar.ActiveSelf = bin.IsChoosing;
        categoryPictures.Show<ImageDetails>(pictures.Count, (tile, index) =>
        {
            tile.Show(pictures[index]);
            tile.OnPick = OnPhotoContentButtonPressed_1;
            tile.ShowMark(bin.MarkOf(pictures[index].Id));
        });
    }

    private void OnPhotoContentButtonPressed_1(DiscoveryALLDataImageList item)
    {
        CancelInvoke(nameof(ShowDeletePhotoHelp));
        if (bin.IsChoosing)
        {
            bin.Toggle(item.Id);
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

    private void OnDeleteContentButtonPressed()
    {
        // The list may change under the question, and what was a picture then be a whole pack.
        var chosen = pictures.FindAll(picture => bin.IsMarked(picture.Id));
        bin.Remove(chosen.Exists(item => item.IsPack) ? "txt_removePacks" : "txt_removePictures", chosen.Count, () =>
        {
            Catalogue.DeleteImageFromDownloaded(chosen);
            if (pictures.Count == 0)
            {
                StackManager.Instance.Close(Node);
            }
        });
    }

    private void ShowDeletePhotoHelp()
    {
        if (StackManager.Instance.PeekScreen() == Node && bin.IsOffered)
        {
            StackManager.Instance.SpawnUIScreen<HelpDeletePhotos>(nameof(HelpDeletePhotos), help => help.OnDelete = () => bin.Begin());
        }
    }
}
