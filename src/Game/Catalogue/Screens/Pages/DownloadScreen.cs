namespace Pexlor;

/// <summary>The pictures that the player has of a pack. It needs no connection.</summary>
public sealed class DownloadScreen : PictureListScreen
{
    protected override IReadOnlyList<DiscoveryALLDataImageList> Items => [.. Catalogue.Store.Group(Source.SubCategoryId)?.Shown.Select(picture => picture.Item) ?? []];

    protected override void GetCategoryAllData()
    {
    }
}
