namespace Pexlor;

/// <summary>One banner: a picture to play, or the covers of some categories.</summary>
public sealed class AllPuzzleInBanner : CatalogueView
{
    private const float LeastCoverWidth = 190;

    [Child("Feature")] private Node feature = null!;
    [Child("Feature/Picture")] private Thumbnail photo = null!;
    [Child("Feature/Title")] private Text title = null!;
    [Child("Feature/Solved")] private Node solved = null!;
    [Child("Categories")] private Node categories = null!;
    [Child("Categories/PhotoContent")] private GridLayout PhotoContent = null!;

    /// <param name="shown">None to show the picture instead.</param>
    /// <param name="picture">A picture's name.</param>
    public void Show(IReadOnlyList<DiscoveryCategory>? shown, string picture)
    {
        if (shown is null)
        {
            SetLastPlayedImage(picture);
            return;
        }

        (feature.ActiveSelf, categories.ActiveSelf) = (false, true);
        foreach (var category in shown)
        {
            Template.Spawn<CategoryTile>("Catalogue/CategoryTile", PhotoContent.Node).Show(DiscoveryALLDataImageList.CoverOf(category));
        }
    }

    public void SetLastPlayedImage(string picture)
    {
        photo.Show(picture);
        Refresh();
    }

    protected override void Refresh()
    {
        PuzzlePictures.ShowTitle(title, photo.Picture, otherwiseId: "txt_yourPuzzle");
        solved.ActiveSelf = BannerChoice.IsSolved(photo.Picture);
    }

    // One line of covers where they fit, otherwise two.
    protected override void Resized()
    {
        var lines = PhotoContent.Node.Width >= BannerChoice.PerBanner * LeastCoverWidth ? 1 : 2;
        PhotoContent.Columns = BannerChoice.PerBanner / lines;
        PhotoContent.Cell = PhotoContent.Cell with { Y = (PhotoContent.Node.Height - (lines - 1) * PhotoContent.Spacing.Y) / lines };
    }

    private void OnBannerButtonPressed() => PieceSelectPopupFilter.Open(photo.Picture);
}
