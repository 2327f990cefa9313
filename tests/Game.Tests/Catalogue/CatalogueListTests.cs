using static Pexlor.Tests.TestCatalogue;

namespace Pexlor.Tests;

public sealed class CatalogueListTests
{
    private static string[] Rows =>
    [
        .. Catalogue.discoverySubCategaryList.Where(row => row.Cover.CategoryType == "Normal").Select(row =>
            $"{DiscoveryLocalization.GetLocalizedText(row.Cover.CategoryName, "DE")}: {string.Join(' ', row.Items.Select(tile => tile.PhotoId).Order())}"),
    ];

    [Fact]
    public void TheSameOrderedAndTranslatedRowsComeOnlineAndThenOffline()
    {
        using var game = Start();
        game.Browse();
        var (online, all, pack) = (Rows, Catalogue.discoveryAllCategoryList, Catalogue.Rows.Of("zoo")!.Items[0]);
        Assert.StartsWith("Zoo: img_a0 ", online[0]);
        Assert.Contains(online, row => row.StartsWith("Tiere: ", StringComparison.Ordinal));
        Assert.Equal(Pack, pack);

        // Even a catalogue that is known to be out of date is better than none.
        game.Restart();
        Prefs.SetString("CategoryUpdateNewDate", "2030-01-01 00:00:00");
        (Platform.Current.Online, FirebaseController.remoteConfig.disc_shufflecatgory) = (false, false);
        game.Browse();
        Assert.Equal(online, Rows);
        Assert.Equal(all, Catalogue.discoveryAllCategoryList);
        Assert.Equal(pack, Catalogue.Rows.Of("zoo")!.Items[0]);
    }

    [Fact]
    public void ARowIsAskedForOnlyAsFarAsItIsNeeded()
    {
        using var game = Start();
        FirebaseController.remoteConfig.discscrollimage_limit = 4;
        var asked = 0;
        TestCloud.Intercept(call =>
        {
            Interlocked.Add(ref asked, call.Arguments is [RowQuery { Conditions: [{ Value.Text: "zoo" }, ..] }] ? 1 : 0);
            return null;
        });
        game.Browse();
        Assert.Equal(1, asked);
        Catalogue.ForgetRows();
        game.Browse();
        Assert.Equal(1, asked);

        // A played picture gives its place to one from the next page.
        game.Take(Picture(0));
        Catalogue.Collection.UpdateDownloadImagePlayedCount("img_z0");
        Catalogue.ForgetRows();
        game.Browse();
        Assert.Equal(3, asked);
        Assert.Equal(["img_a0", "img_z1", "img_z2", "img_z3"], Catalogue.Rows.Of("zoo")!.Items.Select(tile => tile.PhotoId));
    }

    [Fact]
    public void WhatFailedIsAskedForAgainAndOnlyLaterCategoriesAreNew()
    {
        using var game = Start();
        TestCloud.Fail(which: call => call.Target == Buckets.Localization || call.Arguments is [RowQuery { Conditions: [{ Value.Text: "zoo" }, ..] }]);
        game.Browse();
        Assert.Null(Catalogue.Rows.Of("zoo"));
        Assert.NotNull(Catalogue.Rows.Of("animals"));
        Assert.Equal("Animals", DiscoveryLocalization.GetLocalizedText(" Animals ", "DE"));

        TestCloud.Mend();
        game.Browse();
        Assert.Equal("zoo", Catalogue.discoverySubCategaryList.First(row => row.Cover.CategoryType == "Normal").Cover.CategoryId);
        Assert.Equal("Tiere", DiscoveryLocalization.GetLocalizedText(" aNimals ", "DE"));

        game.Stock([Category("ships", "Ships", 5)], [Entry("img_s1", "ships", 1)]);
        game.Restart();
        Prefs.SetString("CategoryUpdateNewDate", "2030-01-01 00:00:00");
        game.Browse();
        Assert.Equal(",ships", Prefs.GetString("NewTagCategoryId"));
    }

    [Fact]
    public void ThePlayersFavouriteStaysAboveWhileTheListOfAllCategoriesIsRenewed()
    {
        using var game = Start();
        game.Stock([Category("ships", "Ships", 1).With(new("PhotoCount", 5))], [Entry("img_s1", "ships", 1)]);
        game.Browse();
        game.Take(Catalogue.Rows.Of("ships")!.Items[0]);
        game.Stock([Category("trains", "Trains", 2, flag: 2)], []);

        game.Restart();
        Prefs.DeleteKey("cat_MDate_IsAllCategoryUpdate");
        FirebaseController.remoteConfig.disc_shufflecatgory = false;
        game.Browse();
        Assert.Equal("ships", Catalogue.discoverySubCategaryList.First(row => row.Cover.CategoryType == "Normal").Cover.CategoryId);
        Assert.Contains(Catalogue.discoveryAllCategoryList, category => category.CategoryId == "trains");
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("FR", "france bastille")]
    [InlineData("US", "usa")]
    [InlineData("IT", "france")]
    public void FestivalsAreForTheirOwnPlayersAndTheCountryRowBeginsAtHome(string region, string expected)
    {
        using var game = Start();
        DataManagerScript.Instance.CountryCode = region;
        game.Stock(
            [Category("france", "France", 9100, "Country_FR", 3), Category("empty", "Empty", 9050, "Country_ZZ", 3), Category("bastille", "Bastille", 9100, "Festival_FR"), Category("gone", "Gone", 9200, "Removed"), Category("../up", "Up", 9300)],
            [Entry("img_f1", "france", 2), Entry("../img_f2", "france", 1), Entry("img_b1", "bastille", 1), Entry("img_g1", "gone", 1), Entry("img_u1", "../up", 1)]);
        game.Browse();

        Assert.Equal(expected, string.Join(' ', Catalogue.discoverySubCategaryList.Select(row => row.Cover.CategoryId).TakeWhile(id => id != "zoo")));
        if (Catalogue.Rows.Of("france") is { } france)
        {
            Assert.Equal("img_f1", Assert.Single(france.Items).PhotoId);
            DataBaseManager.Instance.GetCountryCategoryData("france");
            Assert.Same(france, Catalogue.Rows.Of("france"));
            game.Host.RunUntil(() => Catalogue.Rows.IsDone);
            Assert.Equal("empty", Catalogue.DiscoveryCountryCategoryList[1].CategoryId);
            Assert.Equal(Catalogue.DiscoveryCountryCategoryList[2].CategoryId, Catalogue.Rows.Of("france")!.Cover.CategoryId);
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("FR")]
    public void TheCountryRowFollowsWhoeverChangesTheirRegion(string before)
    {
        using var game = Start();
        game.Stock([Category("france", "France", 9100, "Country_FR", 3)], [Entry("img_f1", "france", 1)]);
        DataManagerScript.Instance.CountryCode = before;
        game.Browse();

        game.Restart();
        DataManagerScript.Instance.CountryCode = "US";
        game.Browse();
        Assert.Equal("usa", Catalogue.discoverySubCategaryList.First().Cover.CategoryId);
        Assert.Equal("usa", Assert.Single(Catalogue.discoveryAllCategoryList, category => category.IsCountry).CategoryId);
    }

    [Fact]
    public void ACatalogueWithoutCountriesIsNotAskedForAnewWithEachStart()
    {
        using var game = Start();
        game.Stock([Category("usa", "United States", 1, "Country_US", flag: 0), Category("japan", "Japan", 1, "Country_JP", flag: 0)], []);
        DataManagerScript.Instance.CountryCode = "US";
        game.Browse();
        Assert.Empty(Catalogue.DiscoveryCountryCategoryList);
        StoredIds.NewCategories.Add("zoo");

        game.Restart();
        var asked = 0;
        TestCloud.Intercept(call =>
        {
            Interlocked.Add(ref asked, call.Arguments is [RowQuery { Table: Tables.Categories }] ? 1 : 0);
            return null;
        });
        DataManagerScript.Instance.CountryCode = "US";
        game.Browse();
        Assert.Equal(0, asked);
        Assert.True(StoredIds.NewCategories.Contains("zoo"));
    }

    [Theory]
    [InlineData("", false, "A B C D E", "B A C D E")]
    [InlineData("D D C", false, "A B D C E", "B D E C A")]
    [InlineData("D D D C", false, "A B C D E", "B D E C A")]
    [InlineData("D D D C", true, "A B C D E", "B C A D E")]
    [InlineData("A A E", false, "A B C D E", "B A E C D")]
    public void TheRowsFollowWhatThePlayerTakes(string taken, bool isPlayed, string fromCloud, string fromFiles)
    {
        DiscoveryCategory[] all =
        [
            .. "ABCDE".Select(id => new DiscoveryCategory
            {
                CategoryId = $"{id}", CategoryName = $"{id}", CategoryType = id == 'B' ? "Special" : "Normal", PhotoCount = 3, RelateGroups = id == 'D' ? "D,E" : "",
            }),
        ];
        var store = new DownloadStore(taken.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select((id, i) =>
            new DiscoveryImageDownload { Photoid = $"img_{i}", CategoryId = id, CategoryName = id, CategoryType = "Normal", PlayedCount = isPlayed ? 1 : 0 }));

        Assert.Equal(fromCloud, string.Join(' ', CategoryOrder.WithFavouriteRaised(all, store).Select(category => category.CategoryId)));
        Assert.Equal(fromFiles, string.Join(' ', CategoryOrder.FromFiles(all, all, store, new() { disc_shufflecatgory = false }).Select(category => category.CategoryId)));
    }

    [Fact]
    public void SuggestionsBeginWithWhatIsUnplayedAndGoOnByPriceTag()
    {
        using var game = Start();
        game.Take(Picture(4), Picture(5));
        Catalogue.Collection.UpdateDownloadImagePlayedCount("img_z4");
        (FirebaseController.remoteConfig.discwelldonescreen_imagepriority, FirebaseController.remoteConfig.discwelldonescreen_displayimagecount) = ("2,1,0", 5);
        IReadOnlyList<DiscoveryALLDataImageList>? suggestions = null;
        Catalogue.FillWellDoneScreenData("zoo", found => suggestions = found);
        TestCloud.Settle(game);
        Assert.Equal(["img_z5", "img_z2", "img_z1", "img_z0", "img_z6"], suggestions!.Select(picture => picture.PhotoId));
    }

    [Fact]
    public void SuggestionsComeFromWhateverIsLeftACountrysRowIncluded()
    {
        using var game = Start();
        game.Stock([Category("france", "France", 8000, "Country_FR", flag: 3).With(new("PhotoCount", 9)), Category("ships", "Ships", 7000).With(new("PhotoCount", 1))],
            [Entry("img_f1", "france", 1), Entry("img_s1", "ships", 1)]);
        game.Browse();
        Catalogue.discoveryAllCategoryList = [.. new[] { "france", "ships", "zoo" }.Select(id => Catalogue.DiscoveryCountryCategoryList.Concat(Catalogue.discoveryAllCategoryList).First(category => category.CategoryId == id))];
        for (var i = 0; i < 10; i++)
        {
            Catalogue.Store.Insert(DiscoveryImageDownload.Of(Picture(i)) with { PlayedCount = 1 });
        }

        IReadOnlyList<DiscoveryALLDataImageList> suggestions = [];
        Catalogue.FillWellDoneScreenData("zoo", found => suggestions = found);
        TestCloud.Settle(game);
        Assert.Equal(["img_f1", "img_z10", "img_z11", "img_s1"], suggestions.Select(picture => picture.PhotoId));
    }
}
