namespace Pexlor;

/// <summary>The cover of a category, with its name. It opens the category's pictures.</summary>
public sealed class CategoryTile : CatalogueView
{
    [Child("img_photo")] private CheckObjVisible photo = null!;
    [Child("txt-image-name")] private Text title = null!;

    public DiscoveryALLDataImageList? Cover { get; private set; }

    /// <summary>Takes the press while set.</summary>
    public Action<DiscoveryALLDataImageList>? OnPick { get; set; }

    public void Show(DiscoveryALLDataImageList cover)
    {
        Cover = cover;
        Node.Name = cover.CategoryId;
        photo.Show(cover);
        Refresh();
    }

    protected override void Refresh() => title.Value = DiscoveryLocalization.GetLocalizedText(Cover?.CategoryName ?? "");

    private void OnPhotoContentButtonPressed()
    {
        if (Cover is not null)
        {
            (OnPick ?? NewArrivalScreen.Open)(Cover);
        }
    }
}
