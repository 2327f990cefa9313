namespace Pexlor;

/// <summary>A list of categories as it came from the cloud last.</summary>
/// <param name="HasRelations">Whether it also keeps each one's related categories and packs.</param>
public sealed record CategoryFile(string Name, bool HasRelations = false)
{
    private const string Element = "Category";
    private const string Order = "Order";

    public static CategoryFile Home { get; } = new("Discovery/DiscoveryCategory.xml");

    public static CategoryFile Countries { get; } = new("Discovery/DiscoveryCountryCategory.xml");

    public static CategoryFile All { get; } = new("Discovery/DiscoveryAllCategory.xml", HasRelations: true);

    public List<DiscoveryCategory> Read() =>
    [
        .. CatalogueXml.Read(Name, Element)
            .Select(element => DiscoveryCategory.From(element.Text, Order))
            .Where(category => category.IsWhole)
            .DistinctBy(category => category.CategoryId),
    ];

    public void Write(IEnumerable<DiscoveryCategory> categories) => CatalogueXml.Write(Name, categories.Where(category => category.IsWhole).ToArray().Select(
        category => CatalogueXml.Element(
            Element,
            ("CategoryId", category.CategoryId),
            ("CategoryName", category.CategoryName),
            ("CategoryType", category.CategoryType),
            (Order, category.OrderNo),
            ("PromotedFlag", category.PromotedFlag),
            ("PhotoId", category.PhotoId),
            ("CategoryUpdateDate", category.CategoryUpdateDate),
            ("IsShuffle", category.IsShuffle),
            ("PhotoCount", category.PhotoCount),
            ("TicketCount", category.TicketCount),
            ("CoinCount", category.CoinCount),
            ("VideoCount", category.VideoCount),
            ("RelateGroups", HasRelations ? category.RelateGroups : null),
            ("SubCatCount", HasRelations ? category.SubCatCount : null))));
}
