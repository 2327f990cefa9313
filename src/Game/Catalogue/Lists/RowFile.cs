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

    public static void CreateImageDataXml(DiscoverySubCategaryList row)
    {
        if (row.Commentlist.Count > 0 && NameOf(row.CategoryId) is { } file)
        {
            var category = CatalogueXml.Element(Category, ("CategoryId", row.CategoryId));
            category.Add(row.Commentlist.Select(tile => Write(tile, row.CategoryId)));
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

    private static XElement Write(DiscoveryDataDeatilList tile, string categoryId)
    {
        var pack = tile.isSubCategory ? tile : null;
        return CatalogueXml.Element(
            Element,
            ("PhotoId", pack is null ? tile.PhotoId : DiscoveryData.PackPrefix + pack.SubCategoryId),
            ("CategoryId", categoryId),
            ("PhotoName", tile.ImageName),
            ("PremiumFlag", tile.IsImagePriceTag),
            ("PremiumValue", tile.imgPriceValue),
            ("BundalImgId", pack?.PhotoId ?? ""),
            ("SubCatName", pack?.ImageName),
            ("SubCategoryid", pack?.SubCategoryId),
            ("PuzzleCount", pack?.PuzzleCount),
            ("OrignalTag", pack?.OrignalTag));
    }
}
