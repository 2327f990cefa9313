/*
 * Turns Stock and the paintings found on disk into category rows, picture rows, keys to withdraw
 * and the painting behind each photo id. The constructor does all the work, and ContentList then
 * reads the four collections. Shelves are added in the order of Stock.Categories, with the packs
 * put in at their place and the countries last. That order matters, because AddCategory derives
 * OrderNo from the number of categories added so far.
 */
using System.Xml.Linq;

namespace Pexlor.Studio;

/// <summary>The rows of the category table and of the picture table, and the painting behind each picture id.</summary>
internal sealed class CatalogueRows
{
    private const int OnHomePage = 1;
    private const int ForOneCountry = 3;

    public CatalogueRows()
    {
        foreach (var (place, category) in Stock.Categories.Index())
        {
            if (place == Stock.PackRow.Place)
            {
                AddPacks();
            }

            AddCategory(category, "Normal", OnHomePage, AddPictures(category));
        }

        foreach (var (shelf, code, doubles) in Stock.Countries)
        {
            foreach (var (place, name) in doubles.Index())
            {
                // The doubles take the first ids of the country's hundred: mountains_5, the first
                // of usa, is img_3101 here as well as img_305 on its own shelf. Add throws on a
                // key it already has, so with six doubles the country's own catalogue pictures
                // must be numbered from 7 on.
                Paintings.Add(shelf.PhotoId(place + 1), Painting.Named([name]).Single());
                Withdrawn.Add(Row(("PhotoId", shelf.PhotoId(place + 1))));
            }

            AddCategory(shelf, $"Country_{code}", ForOneCountry, AddPictures(shelf));
        }
    }

    public List<XElement> Categories { get; } = [];

    public List<XElement> Pictures { get; } = [];

    /// <summary>The keys of pictures that older versions listed.</summary>
    public List<XElement> Withdrawn { get; } = [];

    public Dictionary<string, Painting> Paintings { get; } = [];

    private static XElement Row(params (string Name, object Value)[] attributes) =>
        new("Row", attributes.Select(attribute => new XAttribute(attribute.Name, attribute.Value)));

    private List<XElement> AddPictures(Shelf shelf) => [.. shelf.InCatalogue.Select(painting => AddPicture(shelf, painting.Number, painting))];

    /// <summary>The highest number is listed first, so that a new picture leads its row.</summary>
    private XElement AddPicture(Shelf shelf, int number, Painting painting)
    {
        var (tag, value) = Stock.PriceOf(painting);
        Paintings.Add(shelf.PhotoId(number), painting);
        Pictures.Add(Row(("PhotoId", shelf.PhotoId(number)), ("CategoryId", shelf.Id), ("PhotoName", painting.Title), ("OrderNo", number),
            ("PremiumFlag", tag), ("PremiumValue", value)));
        return Pictures[^1];
    }

    private void AddPacks()
    {
        // Packs without a painted picture are left out. With none left the whole row is dropped,
        // since packs[0] below needs one.
        var packs = Stock.Packs.Where(pack => pack.Packaged.Count > 0).ToList();
        if (packs.Count == 0)
        {
            return;
        }

        var row = Stock.PackRow.Shelf;
        packs.ForEach(pack => AddPictures(pack));
        // A pack is itself a row among the pictures. Its SubCategoryId leads to its own pictures,
        // which carry the pack's id as their CategoryId.
        Pictures.AddRange(packs.Select((pack, place) => Row(("PhotoId", $"bundal_{pack.Id}"), ("CategoryId", row.Id), ("PhotoName", pack.Title),
            ("OrderNo", packs.Count - place), ("PremiumFlag", pack.Price.Tag), ("PremiumValue", pack.Price.Value), ("BundalImgId", pack.PhotoId(pack.Cover)),
            ("SubCategoryId", pack.Id), ("SubCatName", pack.Title), ("PhotoCount", pack.Packaged.Count))));

        // A category counts its single pictures only; those of its packs stand in SubCatCount.
        AddCategory(row, "Pack", OnHomePage, []);
        // AddCategory made img_1 from this shelf's hundred of 0 and cover of 1, so the cover of
        // the first pack replaces it.
        Categories[^1].SetAttributeValue("PhotoId", packs[0].PhotoId(packs[0].Cover));
        Categories[^1].SetAttributeValue("SubCatCount", string.Join(',', packs.Select(pack => $"{pack.Id}_{pack.Packaged.Count}")));
    }

    private void AddCategory(Shelf shelf, string type, int promoted, List<XElement> pictures)
    {
        // The count is read before the row is added: the first category gets 1000, the second 990
        // and the packs, when there are any, 980.
        Categories.Add(Row(("CategoryId", shelf.Id), ("CategoryName", shelf.Title), ("CategoryType", type), ("PromotedFlag", promoted),
            ("OrderNo", 1000 - 10 * Categories.Count), ("PhotoId", shelf.PhotoId(shelf.Cover)), ("IsShuffle", 0), ("PhotoCount", pictures.Count),
            ("CoinCount", Priced(Price.Coins(0))), ("TicketCount", Priced(Price.Tickets(0))), ("VideoCount", Priced(Price.Video)),
            ("RelateGroups", string.Join(',', shelf.Related))));

        // Only the tags are compared, so the 0 in Coins(0) and Tickets(0) matches any amount.
        int Priced(Price like) => pictures.Count(picture => (int)picture.Attribute("PremiumFlag")! == like.Tag);
    }
}
