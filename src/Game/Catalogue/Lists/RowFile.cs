using System.Xml.Linq;

namespace Pexlor;

/// <summary>The tiles of a category's row as they came from the cloud last.</summary>
public static class RowFile
{
    private const string Category = "Category";
    private const string Element = "ImageData";

    public static List<DiscoveryData> ReadCategoryImageXmlData(string categoryId) =>
        NameOf(categoryId) is { } file && CatalogueXml.Read(file, Category).FirstOrDefault() is { } row
            ? [.. row.Elements(Element).Select(Read).Where(entry => entry.IsWhole)]
            : [];

    public static void CreateImageDataXml(RowTiles row, DownloadStore store)
    {
        if (row.Items.Count > 0 && NameOf(row.Cover.CategoryId) is { } file)
        {
            var category = CatalogueXml.Element(Category, ("CategoryId", row.Cover.CategoryId));
            category.Add(row.Items.Select(tile => Write(tile, row.Cover.CategoryId, store)));
            CatalogueXml.Write(file, [category]);
        }
    }

    private static string? NameOf(string categoryId) => CataloguePicture.PathIn(categoryId, $"{categoryId}.xml");

    private static DiscoveryData Read(XElement element) => DiscoveryData.From(attribute => element.Text(attribute switch
    {
        "SubCategoryId" => "SubCategoryid",
        "PhotoCount" => "PuzzleCount",
        "PremiumFlag" when element.Attribute("OrignalTag") is not null => "OrignalTag",
        _ => attribute,
    }));

    // A pack wears its own tag only while the player has it whole.
    private static XElement Write(DiscoveryALLDataImageList tile, string categoryId, DownloadStore store)
    {
        var pack = tile.IsPack ? tile : null;
        return CatalogueXml.Element(
            Element,
            ("PhotoId", tile.Id),
            ("CategoryId", categoryId),
            ("PhotoName", tile.PhotoName),
            ("PremiumFlag", pack is not null && Packs.IsComplete(store, pack.SubCategoryId, pack.PuzzleCount) ? pack.OrignalTag : tile.PremiumFlag),
            ("PremiumValue", tile.PremiumValue),
            ("BundalImgId", pack?.PhotoId ?? ""),
            ("SubCatName", pack?.PhotoName),
            ("SubCategoryid", pack?.SubCategoryId),
            ("PuzzleCount", pack?.PuzzleCount),
            ("OrignalTag", pack?.OrignalTag));
    }
}
