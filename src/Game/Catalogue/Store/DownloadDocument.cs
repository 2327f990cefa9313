using System.Xml.Linq;

namespace Pexlor;

/// <summary>The form of a picture's record in the store's file.</summary>
internal static class DownloadDocument
{
    public const string Element = "ImageData";

    // Absent in files of earlier versions, in which a new game took the completion's place.
    private const string BestCompletion = "BestCompletion";

    public static DiscoveryImageDownload Read(XElement element) => new()
    {
        UniqueId = element.Text("UniqueId"),
        Photoid = element.Text(element.Text("PhotoId").Contains("bundal", StringComparison.Ordinal) ? "BundalImgId" : "PhotoId"),
        CategoryId = element.Text("categoryId"),
        CategoryName = element.Text("CategoryName"),
        CategoryType = element.Text("CategoryType"),
        ImageName = element.Text("ImageName"),
        IsSubCategory = element.Text("IsSubCategory").IsTrue(),
        SubCategoryId = element.Text("SubCategoryId"),
        SubCatName = element.Text("SubCatName"),
        IsImageDisplayInDownload = (element.Attribute("IsImageDisplayInDownload")?.Value ?? element.Text("IsDisplayImageInDownload")).IsTrue(),
        Price = new(element.Number("PremiumFlag"), element.Number("PremiumValue")),
        TileTag = element.Number("SubCatePremiumflag"),
        Took = element.Text("IsFromSubscription").IsTrue() ? Payment.Slot : Payment.Nothing,
        Standing = new(element.Number("Progress"), element.Text(element.Attribute(BestCompletion) is null ? "IsPuzzleCompleted" : BestCompletion)),
        PlayedCount = element.Number("PlayedCount"),
        IgnoreInSync = element.Text("IgnoreInSync").IsTrue(),
    };

    public static XElement Write(DiscoveryImageDownload record)
    {
        var isPlayed = record.Standing != PuzzleStanding.Untouched;
        return CatalogueXml.Element(
            Element,
            ("UniqueId", record.UniqueId),
            ("CategoryName", record.CategoryName),
            ("CategoryType", record.CategoryType),
            ("categoryId", record.CategoryId),
            ("IsSubCategory", record.IsSubCategory ? "true" : "false"),
            ("PremiumFlag", record.PremiumFlag),
            ("PremiumValue", record.PremiumValue),
            ("IgnoreInSync", record.IgnoreInSync ? "true" : null),
            ("ImageName", record.ImageName),
            ("SubCatePremiumflag", record.SubCatePremiumflag),
            ("SubCategoryId", record.SubCategoryId == "" ? null : record.SubCategoryId),
            ("PhotoId", record.Photoid),
            ("BundalImgId", record.IsSubCategory ? record.Photoid : null),
            ("SubCatName", record.IsSubCategory ? record.SubCatName : null),
            ("IsDisplayImageInDownload", record.IsImageDisplayInDownload),
            ("IsFromSubscription", record.IsFromSubscription),
            ("Progress", isPlayed ? record.Standing.Progress : null),
            ("IsPuzzleCompleted", isPlayed ? record.Standing.IsPuzzleCompleted : null),
            (BestCompletion, isPlayed ? record.Standing.BestCompletion : null),
            ("PlayedCount", record.PlayedCount > 0 ? record.PlayedCount : null));
    }
}
