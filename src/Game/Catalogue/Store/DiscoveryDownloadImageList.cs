namespace Pexlor;

/// <summary>The player's pictures of one category or pack, in the order in which they came. It is never empty.</summary>
public sealed class DiscoveryDownloadImageList(DiscoveryImageDownload first)
{
    public string CategoryId { get; } = first.CategoryId;

    public string CategoryName { get; } = first.CategoryName;

    public string CategoryType { get; } = first.CategoryType;

    public bool IsSubCategory => Pictures[0].IsSubCategory;

    public IReadOnlyList<DiscoveryImageDownload> discoveryDownloadedImageDataList => Pictures;

    /// <summary>Shown and removed ones.</summary>
    public int Count => Pictures.Count;

    public IEnumerable<DiscoveryImageDownload> Shown => Pictures.Where(picture => picture.IsImageDisplayInDownload);

    public bool IsDisplayImageInDownload => Shown.Any();

    internal List<DiscoveryImageDownload> Pictures { get; } = [first];
}
