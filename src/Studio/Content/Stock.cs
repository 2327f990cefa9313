namespace Pexlor.Studio;

/// <summary>How the pictures are divided and priced. This is the only hand-written part of the content list.</summary>
internal static class Stock
{
    /// <summary>The categories in the order in which the game offers them.</summary>
    public static readonly Shelf[] Categories =
    [
        new(100, "harbour", "Sea and harbour") { BuiltIn = [1, 4], Cover = 2, Related = ["towns", "mountains", "animals"] },
        new(200, "animals", "Animals") { BuiltIn = [4, 5], Cover = 6, Related = ["gardens", "harbour", "fantasy"] },
        new(300, "mountains", "Mountains and lakes") { BuiltIn = [1, 4], Cover = 2, Related = ["gardens", "harbour", "towns"] },
        new(400, "interiors", "Cosy rooms") { BuiltIn = [1, 6], Cover = 4, Related = ["collections", "treats", "patterns"] },
        new(500, "gardens", "Gardens") { BuiltIn = [1, 2], Cover = 6, Related = ["animals", "mountains", "glass"] },
        new(600, "collections", "Collections") { BuiltIn = [1, 3], Cover = 2, Related = ["patterns", "treats", "interiors"] },
        new(700, "towns", "Towns") { BuiltIn = [2, 6], Cover = 3, Related = ["harbour", "fairs", "mountains"] },
        new(800, "glass", "Glass and mosaics") { BuiltIn = [1, 2], Cover = 3, Related = ["patterns", "collections", "fantasy"] },
        new(900, "treats", "Treats") { BuiltIn = [1, 4], Cover = 3, Related = ["collections", "interiors", "fairs"] },
        new(1000, "fantasy", "Stars and maps") { BuiltIn = [1, 6], Cover = 4, Related = ["fairs", "glass", "animals"] },
        new(1100, "fairs", "Balloons and fairs") { BuiltIn = [1, 4], Cover = 5, Related = ["towns", "treats", "fantasy"] },
        new(1200, "patterns", "Quilts and tiles") { BuiltIn = [1, 3], Cover = 5, Related = ["glass", "collections", "interiors"] },
    ];

    /// <summary>The row in which the packs stand, and the number of categories above it.</summary>
    public static readonly (Shelf Shelf, int Place) PackRow = (new(0, "packs", "Picture packs") { Related = ["collections", "animals", "interiors"] }, 2);

    public static readonly Shelf[] Packs =
    [
        new(2100, "eastern", "Journey to Japan") { Price = Price.Coins(150) },
        new(2200, "farm", "Down on the farm") { Price = Price.Coins(120) },
        new(2300, "attic", "Attic treasures") { Price = Price.Tickets(8) },
        new(2400, "winter", "Winter holidays") { Price = Price.Tickets(6) },
    ];

    public static readonly Country[] Countries =
    [
        new(new(3100, "usa", "United States") { Cover = 8, Related = ["mountains", "harbour", "fairs"] }, "US",
            "mountains_5", "harbour_2", "gardens_4", "treats_3", "fairs_5", "gardens_6"),
        new(new(3200, "japan", "Japan") { Cover = 7, Related = ["gardens", "animals", "patterns"] }, "JP",
            "gardens_3", "animals_3", "patterns_6", "fairs_2", "glass_3", "fairs_3"),
    ];

    /// <summary>The built-in pictures that the first matches are played on. Two players' games must agree on their order.</summary>
    public static readonly string[] MatchPictures =
        ["harbour_1", "animals_5", "fairs_1", "gardens_1", "interiors_1", "towns_2", "treats_1", "mountains_1", "fantasy_6", "harbour_4"];

    /// <summary>The catalogue pictures that later matches are played on: those whose parts are easily told apart in a hurry.</summary>
    public static readonly string[] MatchPack =
    [
        "harbour_3", "animals_6", "mountains_3", "interiors_4", "gardens_3", "towns_3", "glass_3", "treats_2", "fantasy_4", "fairs_6",
        "harbour_2", "animals_1", "mountains_6", "interiors_3", "gardens_6", "towns_5", "glass_4", "treats_6", "fantasy_3", "fairs_3",
        "harbour_6", "animals_2", "mountains_2", "interiors_5", "gardens_4", "towns_4", "collections_5", "harbour_5", "mountains_5", "fairs_5",
    ];

    /// <summary>Every picture not named here is free. A puzzle pays 15 to 55 coins.</summary>
    private static readonly Dictionary<string, Price> Prices = new()
    {
        ["harbour_5"] = Price.Coins(50),
        ["harbour_6"] = Price.Video,
        ["animals_1"] = Price.Coins(60),
        ["animals_8"] = Price.Tickets(2),
        ["mountains_6"] = Price.Tickets(2),
        ["mountains_3"] = Price.Video,
        ["interiors_5"] = Price.Coins(50),
        ["interiors_8"] = Price.Video,
        ["gardens_5"] = Price.Coins(40),
        ["collections_6"] = Price.Video,
        ["collections_7"] = Price.Tickets(3),
        ["towns_1"] = Price.Tickets(2),
        ["towns_4"] = Price.Coins(50),
        ["glass_6"] = Price.Coins(60),
        ["glass_5"] = Price.Video,
        ["treats_6"] = Price.Coins(40),
        ["treats_7"] = Price.Tickets(2),
        ["fantasy_5"] = Price.Tickets(3),
        ["fantasy_3"] = Price.Coins(70),
        ["fairs_6"] = Price.Video,
        ["patterns_2"] = Price.Coins(50),
        ["eastern_3"] = Price.Coins(50),
        ["eastern_5"] = Price.Tickets(2),
        ["farm_4"] = Price.Coins(40),
        ["farm_6"] = Price.Video,
        ["attic_2"] = Price.Tickets(2),
        ["attic_5"] = Price.Video,
        ["winter_3"] = Price.Coins(50),
        ["winter_6"] = Price.Tickets(2),
    };

    /// <summary>Everything that has pictures of its own.</summary>
    public static IEnumerable<Shelf> Shelves => [.. Categories, .. Packs, .. Countries.Select(country => country.Shelf)];

    /// <summary>The English names of all categories, packs and pictures, by text id.</summary>
    public static Dictionary<string, string> Titles() =>
        Shelves.Append(PackRow.Shelf).Select(shelf => (shelf.TitleId, shelf.Title))
            .Concat(Shelves.SelectMany(shelf => shelf.Packaged).Select(painting => (painting.TitleId, painting.Title)))
            .ToDictionary();

    public static Price PriceOf(Painting painting) => Prices.GetValueOrDefault(painting.Name);
}
