using System.Text;

namespace Pexlor.Tests;

public sealed class MoreGamesTests
{
    private const string Campaign = "&referrer=utm_source%3DGAME%26utm_campaign%3D";

    private static SpotAdController Games => SpotAdController.Instance;

    private static TilePages Pages => Scene.Find<TilePages>()!;

    private static bool HasHomeIcon => Scene.All().Any(node => node is { Name: "SpotAdObject", IsActive: true });

    [Fact]
    public void AListKeepsOnlySoundRowsInTheOrderOfOurOwn()
    {
        var list = SpotAdCatalogue.Parse(string.Join("\r\n",
            "H,Header,h.png,h.png,,,h,,,google,general",
            $"OWN,Own,o.png,o.png,,,{SpotAdCatalogue.OwnPackageName},B;a;OWN;H;UP;ELSE;SHORT;A,K,google,general,first",
            " A ,\"Odd\" name,a.png,a.png,,,a,,,google;ios,general",
            "",
            "A,Again,a2.png,a2.png,,,a2,,,google,general",
            "B,Bee,b.png,b.png,,,b,,,google,general,,,,,,,, 7 ",
            "UP,Up,../../UserData.xml,u.png,,,u,,,google,general",
            "ELSE,Elsewhere,e.png,e.png,,,e,,,ios,general",
            "SHORT,Short,s.png,s.png,,,s,,,google",
            "K,Kid,k.png,k.png,,,k,,,google,kids"));

        Assert.Equal([("Bee", "7"), ("\"Odd\" name", "")], list.Parent.Select(game => (game.GameName, game.UpdateDateAndTime)));
        Assert.Equal((true, "FIRST"), (Assert.Single(list.Child).IsForKids, list.ReferalShuffix));
    }

    [Theory]
    [InlineData("https://example.com/store", "https://example.com/store?id=a%26b%3D%23" + Campaign + "X%20%26")]
    [InlineData("https://example.com/?hl=en", "https://example.com/?hl=en&id=a%26b%3D%23" + Campaign + "X%20%26")]
    [InlineData("market://details", null)]
    [InlineData("", null)]
    public void ALinkIsAWebAddressToWhichAListCannotAdd(string store, string? link)
    {
        using var game = new TestGame();
        FirebaseController.remoteConfig.other_games_store_url = store;
        Assert.Equal(link, StoreLinks.OfGame("a&b=#", "X &"));
    }

    [Fact]
    public void APublishedListAppearsInTheThirdSessionAndLeadsToTheStore()
    {
        using var game = AtHome();
        Play(game);
        Assert.False(HasHomeIcon);

        Publish(game, MadeUpGames.Make(3, 2), "first");
        NextRun(game);
        Assert.False(HasHomeIcon);

        NextRun(game);
        game.Tap("SpotAdObject", "G2", "btn_visit", "Child", "K2", "btn_visit", "btn_back");
        game.Tap("OtherGame_content/List/Viewport/Content/G3", "btn_no", "OtherGame_content/List/Viewport/Content/G1", "btn_yes");
        Assert.Equal(["g2", "k2", "g1"], game.Desktop.OpenedUrls.Select(url => url.Replace($"{MadeUpGames.Store}?id=com.example.", "").Replace($"{Campaign}SAMPLE", "")));

        Platform.Current.Online = false;
        game.Tap("btn_yes");
        Assert.Equal((ConnectionLost.ScreenName, 3), (TestGame.Top, game.Desktop.OpenedUrls.Count));

        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.Run(0.6);
        game.Tap("SpotAdObject");
        Assert.True(Scene.Find("Tiles/K2/Frame")!.IsActive);
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(0, 2)]
    [InlineData(2, 1)]
    public void AListNeedsNeitherBothTabsNorPicturesThatDiffer(int forAll, int forKids)
    {
        using var game = AtHome(session: 3);
        var games = MadeUpGames.Make(forAll, forKids);
        games[1] = games[1] with { IconName = games[0].IconName, BannerName = games[0].BannerName };
        Publish(game, games, "first");
        NextRun(game);

        game.Tap("SpotAdObject", games[1].GameId, "btn_visit");
        Assert.EndsWith($"{games[1].PackageName}{Campaign}SAMPLE", Assert.Single(game.Desktop.OpenedUrls));
    }

    [Fact]
    public void OnlyWhatHasChangedIsFetchedAgainAndADamagedStampFileOnlyCostsThePictures()
    {
        using var game = AtHome(session: 3);
        var games = MadeUpGames.Make(2, 1);
        Publish(game, games, "first");
        Assert.Equal(7, NextRun(game).Count);
        Assert.Empty(NextRun(game));

        games[1] = games[1] with { UpdateDateAndTime = "2" };
        Publish(game, games, "second");
        Assert.Equal([SpotAdController.ListName, games[1].IconName, games[1].BannerName], NextRun(game));

        SafeFile.Write("SpotAdData/SpotAdDateAndTime_Icon.csv", "AAAA", keepBackup: false);
        Assert.Equal(games.Select(other => other.IconName).Order(), NextRun(game).Order());
        Assert.True(Games.IsSpotAdAvailable);
    }

    [Fact]
    public void TheOfflinePageShowsAPackagedListAndBringsTheChildrensGamesEarly()
    {
        using var game = AtHome();
        Publish(game, MadeUpGames.Make(2, 2), "first");
        Games.PackagedIcons = MadeUpGames.Thumbnails;
        Games.CSVReading_Offline(MadeUpGames.PackagedList(MadeUpGames.Make(1, 0)));
        Play(game);
        game.Tap("SpotAdObject", "G1");
        Assert.Equal((MoreGamesMainMenu.OfflineName, $"{MadeUpGames.Store}?id=com.example.g1{Campaign}PACKAGED"), (TestGame.Top, Assert.Single(game.Desktop.OpenedUrls)));

        Assert.Equal(3, NextRun(game).Count);
        game.Tap("SpotAdObject");
        Assert.Equal((MoreGamesMainMenu.OfflineName, "K1 K2"), (TestGame.Top, string.Join(' ', Pages.Tiles.Children.Select(tile => tile.Name))));
    }

    [Fact]
    public void PagesFollowFromTheTilesAndTurnByWheelKeysDragArrowsAndTime()
    {
        using var game = TestGame.Showing("more-games");
        game.Host.Resize(640, 1136);
        game.Host.Run(0.1);
        Assert.Equal((12, 2), (Pages.PerPage, Pages.PageCount));

        var middle = Pages.Node.ToPixels(default);
        (Action Act, int Page)[] steps =
        [
            (() => game.Host.Wheel(middle, -1), 1),
            (() => game.Host.Press(Key.Right), 1),
            (() => game.Host.Press(Key.Left), 0),
            (() => game.Host.Drag(middle, middle - new Vector2(25, 0)), 0),
            (() => game.Host.Drag(middle, middle - new Vector2(120, 0)), 1),
            (() => game.Host.Click("Previous"), 0),
            (() => game.Host.Run(7), 0),
            (() => game.Host.Hover(default), 0),
            (() => game.Host.Run(6), 1),
            (() => game.Host.Run(6), 0),
        ];
        foreach (var (index, (act, page)) in steps.Index())
        {
            act();
            game.Host.Run(0.5);
            Assert.Equal((index, page), (index, Pages.Page));
        }
    }

    [Theory]
    [InlineData("5", 5)]
    [InlineData("55", 0)]
    [InlineData("gameplay_1, welldoneScreen_0;x", 1)]
    [InlineData("welldoneScreen_1;", 0)]
    [InlineData("12;", 12)]
    public void ASettingChoosesTheStripOfAScreen(string setting, int kind) => Assert.Equal(kind, SpotAdController.StripKindOf(setting, "GamePlay"));

    [Theory]
    [InlineData("strip-board", 0, "G2", "g2" + Campaign + "SAMPLE")]
    [InlineData("strip-result", 0, "G2", "g2" + Campaign + "SAMPLE")]
    [InlineData("strip-banner", 40, "HouseAdsLandscape/Card", "g2" + Campaign + "SAMPLE")]
    [InlineData("strip-fixed", 0, "Game3", "g3" + Campaign + "CAMPAIGN")]
    public void EveryStripAsksBeforeItLeadsToTheStore(string scene, double seconds, string icon, string link)
    {
        using var game = TestGame.Showing(scene);
        game.Host.Run(seconds);
        game.Tap(StackManager.Instance.PeekScreen()!.Tree().First(node => node.Path.EndsWith(icon, StringComparison.Ordinal)));
        Assert.Empty(game.Desktop.OpenedUrls);
        game.Tap("btn_yes");
        Assert.Equal([$"{MadeUpGames.Store}?id=com.example.{link}"], game.Desktop.OpenedUrls);
    }

    [Fact]
    public void AHouseCardLeadsToTheGameThatItShowsNow()
    {
        using var game = TestGame.Showing("house-cards");
        game.Host.Run(4.5);
        game.Tap("btnPlay");
        Assert.Equal([$"{MadeUpGames.Store}?id=com.example.g2"], game.Desktop.OpenedUrls);
    }

    [Fact]
    public void HouseVideosAreFetchedByBareNamesAndShownInSilenceUpToTheLimit()
    {
        using var game = new TestGame();
        Put(game, StaticVideoAdsController.Bucket, StaticVideoAdsController.ListName,
            Encoding.UTF8.GetBytes("header\n1,Lost,lost,a,lost\n2,Up,../up,b,one\nx,No id,one,c,one\n3,One, o ne,d,one"));
        Put(game, StaticVideoAdsController.Bucket, "one.png", MadeUpGames.PictureOf(MadeUpGames.Make(1, 0)[0], SpotAdArt.Icon));
        Put(game, StaticVideoAdsController.Bucket, "one.mp4", [1]);
        var videos = StaticVideoAdsController.Instance;
        videos.SetValueFromAWS(StaticVideoAdsController.VersionKey, "1,4");
        game.Host.Run(3);

        var shown = 0;
        for (; videos.isVideoAviableToShow() && shown < 5; shown++)
        {
            videos.ShowRewardedVideo();
            Assert.Equal(("One", false), (Scene.Find("Game/Name")!.Get<Text>()!.Value, AudioManager.SoundStatus || AudioManager.MusicStatus));
            game.Host.Run(6);
        }

        Assert.Equal((2, true), (shown, AudioManager.SoundStatus && AudioManager.MusicStatus));
    }

    private static TestGame AtHome(int session = 1) => new(new GameOptions { Scene = "home" }, prepare: () =>
    {
        File.WriteAllText(Path.Combine(Folders.Persistent, RemoteConfig.FileName), $"other_games_store_url = {MadeUpGames.Store}");
        GDPRController.StoreConsent();
        Prefs.SetInt("currentSessionCount", session - 1);
    });

    private static void Play(TestGame game) => game.Host.Run(25);

    /// <summary>Answers what was fetched for the other games.</summary>
    private static List<string> NextRun(TestGame game)
    {
        game.Restart();
        List<string> fetched = [];
        TestCloud.Intercept(call =>
        {
            if (call.Target?.StartsWith(Buckets.Promotion, StringComparison.Ordinal) == true)
            {
                fetched.Add((string)call.Arguments[1]!);
            }

            return null;
        });
        Play(game);
        return fetched;
    }

    private static void Publish(TestGame game, List<SpotAdDetails> games, string date)
    {
        Put(game, SpotAdController.ListBucket, SpotAdController.ListName, Encoding.UTF8.GetBytes(MadeUpGames.Catalogue(games)));
        foreach (var kind in new[] { SpotAdArt.Icon, SpotAdArt.Banner })
        {
            games.ForEach(other => Put(game, kind.Bucket, kind.NameOf(other), MadeUpGames.PictureOf(other, SpotAdArt.Icon)));
        }

        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.Constants, new Row { ["ConstantName"] = "SpotAdUpdateDateTime", ["ConstantValue"] = date }));
        DataBaseManager.Instance.GetAllConstantsValues();
        TestCloud.Settle(game);
    }

    private static void Put(TestGame game, string bucket, string key, byte[] bytes) => TestCloud.Ask(game, async backEnd =>
    {
        await backEnd.Write(bucket, key, bytes);
        return true;
    });
}
