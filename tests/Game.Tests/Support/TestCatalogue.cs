/*
 * Gives tests a small shop of known pictures and prices. Start runs a game, writes the category's
 * rows and picture files to its back end through Stock, and fills the purse; Browse then loads the
 * lists into the game's catalogue, and Take downloads pictures. Pack, Picture and PackPicture are
 * built from the same row functions that Start stocks, so the item a test holds agrees with the
 * stored row. Catalogue is the running game's single instance, so Browse, Take and ChangePlayer
 * need a started game.
 */
namespace Pexlor.Tests;

/// <summary>A category of the tests' own, ahead of the packaged ones: "zoo", with twelve pictures and the pack "apes" of thirty.</summary>
internal static class TestCatalogue
{
    public const string SmallFile = "Pictures/Thumbnails/harbour_1.jpg";
    public const int PackSize = 30;
    public const int PackPrice = 200;
    public const int CoinPrice = 60;
    public const int TicketPrice = 3;

    private const int Pictures = 12;

    public static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    public static DiscoveryALLDataImageList Zoo { get; } = new() { CategoryId = "zoo", CategoryName = "Zoo", CategoryType = "Normal", PhotoId = "img_z0" };

    public static DiscoveryALLDataImageList Pack => Zoo.Holding(DiscoveryData.From(name => PackRow.Text(name)));

    private static Row PackRow => Entry("bundal_apes", "zoo", 9000, PriceTag.Coins, PackPrice).With(new()
    {
        ["SubCategoryId"] = "apes",
        ["SubCatName"] = "Apes",
        ["BundalImgId"] = "img_a0",
        ["PhotoCount"] = PackSize,
    });

    /// <summary>The first four have the price tags 0 to 3; the rest are free.</summary>
    public static DiscoveryALLDataImageList Picture(int number) => Zoo.Holding(DiscoveryData.From(name => PictureRow(number).Text(name)));

    /// <summary>
    /// The picture hangs below Pack, which hangs below Zoo, but its row has "apes" as its category:
    /// the pack's SubCategoryId, not its PhotoId.
    /// </summary>
    public static DiscoveryALLDataImageList PackPicture(int number) =>
        Pack.Holding(DiscoveryData.From(name => PackPictureRow(number).Text(name)));

    public static TestGame Start(GameOptions? options = null)
    {
        // Enough free pictures a day that a test can take what it likes, and use them up where prices matter.
        var game = new TestGame(options, () => File.WriteAllText(Path.Combine(Folders.Persistent, RemoteConfig.FileName), "disc_subfreeimage_count = 20"));
        var inPack = Enumerable.Range(0, PackSize).Select(PackPictureRow);
        // The category's counts have to match the rows beside it: 12 pictures, one of them at the
        // coin price, and "apes_30" for the pack of 30.
        game.Stock(
            [Category("zoo", "Zoo", 9000).With(new() { ["PhotoCount"] = Pictures, ["CoinCount"] = 1, ["SubCatCount"] = $"apes_{PackSize}" })],
            [PackRow, .. Enumerable.Range(0, Pictures).Select(PictureRow), .. inPack]);
        // These sums cover the pack at 200 coins and five pictures at 60 besides, or three
        // pictures at 3 tickets with one ticket left.
        UserProfile.ResetCoins(500);
        UserProfile.ResetTickets(10);
        return game;
    }

    public static Row Category(string id, string name, int order, string type = "Normal", int flag = 1) => new()
    {
        ["CategoryId"] = id,
        ["CategoryName"] = name,
        ["CategoryType"] = type,
        ["OrderNo"] = order,
        ["PromotedFlag"] = flag,
        ["PhotoId"] = "img_z0",
        ["CategoryUpdateDate"] = "2027-01-01 10:00:00",
    };

    public static Row Entry(string id, string category, int order, int tag = 0, int price = 0) => new()
    {
        ["PhotoId"] = id,
        ["CategoryId"] = category,
        ["PhotoName"] = $"Picture {order}",
        ["OrderNo"] = order,
        ["PremiumFlag"] = tag,
        ["PremiumValue"] = price,
    };

    /// <summary>
    /// Goes through TestCloud.Ask, so it works even while a test makes calls fail, and returns only
    /// when rows and files are stored.
    /// </summary>
    public static void Stock(this TestGame game, Row[] categories, Row[] entries) => TestCloud.Ask(game, async backEnd =>
    {
        await backEnd.PutMany(Tables.Categories, categories);
        await backEnd.PutMany(Tables.Discovery, entries);
        // The PhotoId names the file, so "img_z0" becomes "img_z0.jpg" in both buckets. An id that
        // makes no valid file name gets a row but no file.
        foreach (var key in entries.Select(entry => $"{entry.Text("PhotoId")}.jpg").Where(SafeName.IsValid))
        {
            await backEnd.Publish(Buckets.Pictures, key, SmallFile);
            await backEnd.Publish(Buckets.Thumbnails, key, SmallFile);
        }

        return true;
    });

    /// <summary>What a change of account does to the catalogue.</summary>
    public static void ChangePlayer(string leaving, string arriving)
    {
        Catalogue.RemoveDscoveryData();
        AwayPlayers.PutAway(leaving);
        AwayPlayers.BringBack(arriving);
        Catalogue.TakeUpCollection();
    }

    /// <summary>Loads the lists and all rows, as a visit does.</summary>
    public static void Browse(this TestGame game)
    {
        Catalogue.ReadDownloadImageData();
        game.Host.RunUntil(() => !DataBaseManager.Instance.IsBusy && Catalogue.Rows.IsDone);
    }

    public static void Take(this TestGame game, params DiscoveryALLDataImageList[] pictures)
    {
        // A refused download fails the test here, before any waiting; those accepted are then
        // awaited together.
        Assert.All(pictures, picture => Assert.True(Catalogue.StartDownLoad(picture)));
        TestCloud.Settle(game);
    }

    public static void UseUpQuota() => Prefs.SetInt(FreePictureQuota.TakenKey, FreePictureQuota.Limit);

    private static Row PackPictureRow(int number) => Entry($"img_a{number}", "apes", 100 - number, PriceTag.Coins, CoinPrice);

    /// <summary>
    /// Numbers 0 to 3 are their own tag: 1 costs 60 coins, 2 costs 3 tickets, and 3 has a tag but
    /// the price 0. OrderNo falls from 100 for number 0 to 89 for number 11.
    /// </summary>
    private static Row PictureRow(int number) =>
        Entry($"img_z{number}", "zoo", 100 - number, number <= PriceTag.Video ? number : 0, number switch { 1 => CoinPrice, 2 => TicketPrice, _ => 0 });
}
