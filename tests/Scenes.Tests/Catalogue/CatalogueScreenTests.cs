using Pexlor.Benchmarks;
using static Pexlor.Tests.TestCatalogue;
using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

public sealed class CatalogueScreenTests : IDisposable
{
    private readonly TestGame game = Start(new GameOptions { Scene = "home-new" });

    public CatalogueScreenTests() => DataManagerScript.Instance.CountryCode = "";

    private static Node Shown => StackManager.Instance.PeekScreen()!;

    private static IEnumerable<string> Stack => StackManager.Instance.GameWindowStack.Select(screen => screen.Name);

    public void Dispose() => game.Dispose();

    [Fact]
    public void AFreePictureIsTakenSolvedAndFoundInTheCollection()
    {
        game.Tap("btn-discovery");
        Assert.Equal(["Free today", "Picture 99"], Words("img_z1"));

        // The bubble that points to the daily puzzles leaves the page usable.
        FreeImageText.Open(isFromMypuzzle: false);
        game.Host.Run(0.5);
        game.Tap("zoo/Strip/Viewport/Content/img_z1/Card");
        Assert.Equal((PieceSelectPopupFilter.ScreenName, 19, 500), (Top, FreePictureQuota.Left, UserProfile.CoinBalance));

        game.Tap("Counts/24", "btn_new");
        game.Host.Play(new Robot(game.AwaitBoard()) { Mistakes = 0 }.Solve());
        game.Host.Run(0.6);
        game.GoBack();
        game.Host.Run(2);
        var suggested = Shown.AllBelow<ImageDetails>().Select(tile => tile.Item!).ToList();
        Assert.Equal(["zoo"], suggested.Select(picture => picture.CategoryId).Distinct());
        Assert.DoesNotContain(suggested, picture => picture.PhotoId == "img_z1" || picture.IsPack);

        game.Tap("btn_collect");
        Assert.Equal([DiscoveryScreenManager.ScreenName, EpisodeScreen.ScreenName], Stack);
        Assert.True(Tile("img_z1").Find("Card/Marks/img-Compete-bg")!.IsActive);
        Assert.Equal("Picture 99", Shown.GetBelow<AllPuzzleInBanner>()!.Node.Find("Feature/Title")!.Get<Text>()!.Value);

        game.Tap("btn-friends", "PhotoContent/zoo", "CategoryContent/img_z1/Card");
        Assert.Equal(
            [PieceSelectPopupFilter.ScreenName, nameof(OwnCategoryScreen), DiscoveryDownloadScreen.ScreenName, EpisodeScreen.ScreenName], Stack);
    }

    [Fact]
    public void APuzzleLeadsBackToThePackThatItWasChosenFromAndFromElsewhereToTheCatalogue()
    {
        game.Tap("btn-discovery", "bundal_apes/Card", "PhotoContent/img_a1/Card", "btn_new");
        var board = game.AwaitBoard();
        board.Board.PlaceInAdvance(Enumerable.Range(0, board.Puzzle.Pieces / 2));
        board.onExit();
        game.Host.Run(1);
        Assert.Equal([nameof(SubCatagaryPreminum), DiscoveryScreenManager.ScreenName, EpisodeScreen.ScreenName], Stack);
        Assert.Equal(30, Shown.GetBelow<TileGrid>()!.Count);
        Assert.Matches("^(48|50)%$", Words("img_a1")[0]);

        game.Tap("btn_back", "btn-friends", "btn_continue");
        game.AwaitBoard().onExit();
        Assert.Equal([DiscoveryScreenManager.ScreenName, EpisodeScreen.ScreenName], Stack);
    }

    [Fact]
    public void TilesFollowTheProgressAndTheLanguage()
    {
        game.Host.Run(2);
        game.Tap("btn-discovery", "img_z1/Card", "btn_new");
        var board = game.AwaitBoard();
        board.Board.PlaceInAdvance(Enumerable.Range(0, board.Puzzle.Pieces / 2));
        board.onExit();
        Assert.Matches("^(48|50)%$", Words("img_z1")[0]);

        LocaleManager.Instance!.ChangeLocale("German");
        game.Host.Run(0.2);
        Assert.Equal("Meer und Hafen", Shown.AllBelow<CategoryRow>().Single(row => row.Node.Name == "harbour").Node.Find("Text-title/txt-title")!.Get<Text>()!.Value);
        Assert.Equal("", Tile("img_z1").Find("Card/txt-image-name")!.Get<Text>()!.Value);
    }

    [Theory]
    [InlineData(1, "60", 500 - CoinPrice, 10)]
    [InlineData(2, "3", 500, 10 - TicketPrice)]
    [InlineData(3, "Watch", 500, 10)]
    public void WithTheFreePicturesUsedUpEachHasItsPrice(int tag, string label, int coins, int tickets)
    {
        OpenZoo();
        UseUpQuota();
        Catalogue.RefreshDiscoveryData();
        Assert.Equal(tag == PriceTag.Video ? "Free" : label, Words($"img_z{tag}")[0]);
        game.Tap($"PhotoContent/img_z{tag}/Card");
        Assert.Equal((DisFreeImagePopup.ScreenName, label), (Top, Shown.GetBelow<PriceButton>()!.Node.Child("Label")!.Get<Text>()!.Value));

        // Where there are no free pictures at all, it speaks of none.
        FirebaseController.remoteConfig.disc_subfreeimage_count = 0;
        Catalogue.RefreshDiscoveryData();
        Assert.DoesNotContain(Shown.AllBelow<Text>(), text => text.Node.IsActive && text.Id is "txtFreeImages" or "txt_freePicturesUsed" or "txt_takePictureNow");

        game.Host.RunUntil(RewardedAdListener.Instance.IsRewardedAdAvailable);
        game.Tap("btn_buy");
        if (tag is PriceTag.Coins or PriceTag.Tickets)
        {
            Assert.Equal((500, 10), (UserProfile.CoinBalance, UserProfile.TicketBalance));
            game.Tap("btn-download");
        }

        game.Host.RunUntil(() => Top == PieceSelectPopupFilter.ScreenName);
        Assert.Equal([PieceSelectPopupFilter.ScreenName, nameof(NewArrivalScreen)], Stack.Take(2));
        Assert.Equal((coins, tickets, PictureState.Owned), (UserProfile.CoinBalance, UserProfile.TicketBalance, Catalogue.StateOf(Picture(tag))));
    }

    [Fact]
    public void TheDaysLastFreePictureIsNotTakenWithoutAsking()
    {
        Prefs.SetInt(FreePictureQuota.TakenKey, FreePictureQuota.Limit - 1);
        OpenZoo();
        Assert.Equal(["Free", "Free today", "Free today", "Free today"], Enumerable.Range(0, 4).Select(number => Words($"img_z{number}")[0]));

        game.Tap("PhotoContent/img_z1/Card");
        Assert.Equal((nameof(DownloadConfirmationPopup), "Free today"), (Top, Shown.GetBelow<PriceButton>()!.Node.Child("Label")!.Get<Text>()!.Value));
        Assert.StartsWith("20 pictures with a price are free each day", Shown.Find("MainContent/Card/txt-desc")!.Get<Text>()!.Value);
        game.GoBack();
        game.Tap("PhotoContent/img_z0/Card");
        Assert.Equal((PieceSelectPopupFilter.ScreenName, 1), (Top, FreePictureQuota.Left));

        game.GoBack();
        game.Tap("PhotoContent/img_z3/Card", "btn-download");
        Assert.Equal([PieceSelectPopupFilter.ScreenName, nameof(NewArrivalScreen)], Stack.Take(2));
        Assert.Equal((0, 500, PictureState.Owned), (FreePictureQuota.Left, UserProfile.CoinBalance, Catalogue.StateOf(Picture(3))));
        game.GoBack();
        Assert.Equal($"{CoinPrice}", Words("img_z1")[0]);
    }

    [Fact]
    public void NoCoinsAreTakenForAPictureThatHasBecomeFreeUnderTheOffer()
    {
        OpenZoo();
        UseUpQuota();
        TakeAwayVideos();
        game.Tap("PhotoContent/img_z3/Card", "btn_buy");
        FreePictureQuota.StartTimerForSubNewFreeImage();
        game.Tap("btn_coins");

        Assert.Equal([PieceSelectPopupFilter.ScreenName, nameof(NewArrivalScreen)], Stack.Take(2));
        Assert.Equal((500, PictureState.Owned), (UserProfile.CoinBalance, Catalogue.StateOf(Picture(PriceTag.Video))));
    }

    [Fact]
    public void APictureThatArrivesLateOpensNothingOverAnotherTab()
    {
        OpenZoo();
        var gate = new TaskCompletionSource();
        game.Host.WaitsForWorkers = false;
        TestCloud.Intercept(call => call.Target == Buckets.Pictures ? gate.Task : null);
        game.Tap("PhotoContent/img_z0/Card", "btn_back", "btn-friends");
        gate.SetResult();
        game.Host.WaitsForWorkers = true;
        game.Host.RunUntil(() => Catalogue.StateOf(Picture(0)) == PictureState.Owned);
        game.Host.Run(0.5);
        Assert.Equal(DownloadMorePuzzleScreen.ScreenName, Top);
    }

    [Fact]
    public void ACategoryThatIsCutOffSaysSoAndGoesOnWhenAsked()
    {
        game.Stock([], [.. Enumerable.Range(20, 20).Select(i => Entry($"img_z{i}", "zoo", 200 + i))]);
        TestCloud.Fail(which: call => call.Arguments is [RowQuery { Start: not null }]);
        OpenZoo();
        Assert.True(Scene.Find("Content/More/Failed")!.IsActive);

        TestCloud.Mend();
        Scene.Find("Content/More/Failed/btn_retry")!.Get<Button>()!.Press();
        TestCloud.Settle(game);
        Assert.Null(Scene.Find("Content/More/Failed"));
        Assert.Equal(33, Shown.Get<NewArrivalScreen>()!.Node.GetBelow<TileGrid>()!.Count);
    }

    [Fact]
    public void WhatWasChosenAsAPictureIsNotRemovedAsAWholePack()
    {
        // Until the start has asked whether there are newer lists.
        game.Host.Run(2);
        game.Browse();
        Catalogue.Downloads.Buy(Pack, Currency.Coins, PackPrice);
        TestCloud.Settle(game);
        var categories = Catalogue.discoveryAllCategoryList;
        Catalogue.discoveryAllCategoryList = [];
        OwnCategoryScreen.Open("Zoo");
        game.Host.Run(1);
        game.Tap("deleteButton", "CategoryContent/img_a3/Card", "btn_remove");

        Catalogue.discoveryAllCategoryList = categories;
        Catalogue.RefreshDiscoveryData();
        game.Tap("btn_yes");
        Assert.Equal((PackSize - 1, PictureState.ToFetchAgain), (Catalogue.Store.ShownCount, Catalogue.StateOf(Pack)));
    }

    [Fact]
    public void CoinsWillDoWhereThereIsNoVideo()
    {
        OpenZoo();
        UseUpQuota();
        TakeAwayVideos();
        game.Tap("PhotoContent/img_z3/Card", "btn_buy");
        game.Tap("btn_coins");

        Assert.Equal([PieceSelectPopupFilter.ScreenName, nameof(NewArrivalScreen)], Stack.Take(2));
        Assert.Equal((500 - 75, PriceTag.Coins), (UserProfile.CoinBalance, Catalogue.Store.Find("img_z3")!.PremiumFlag));
        Assert.Equal(1, TestProfile.Goal(AchievementId.PicturesBoughtWithCoins).Tier.currentScore);
    }

    [Fact]
    public void WhatDoesNotArriveGivesBackThePriceThatWasShown()
    {
        OpenZoo();
        UseUpQuota();
        TakeAwayVideos();
        game.Tap("PhotoContent/img_z3/Card", "btn_buy");
        Prefs.SetInt("NoVideoImageDownloadCoinValue", 400);
        TestCloud.Fail(which: call => call.Target == Buckets.Pictures);
        game.Tap("btn_coins");
        TestCloud.Settle(game);
        Assert.Equal((500, PictureState.Locked), (UserProfile.CoinBalance, Catalogue.StateOf(Picture(PriceTag.Video))));
    }

    [Fact]
    public void AStoppedVideoUnlocksNothingLaterAndANewDayMakesTheOfferFree()
    {
        OpenZoo();
        UseUpQuota();
        game.Host.RunUntil(RewardedAdListener.Instance.IsRewardedAdAvailable);
        game.Tap("PhotoContent/img_z3/Card", "btn_buy");
        game.StopVideo();
        game.Host.RunUntil(RewardedAdListener.Instance.IsRewardedAdAvailable);
        RewardedAdListener.Instance.ShowRewardedAd(AdPlacement.Other);
        game.Host.Run(7);
        Assert.Equal((DisFreeImagePopup.ScreenName, PictureState.Locked), (Top, Catalogue.StateOf(Picture(3))));

        game.Host.Away(24 * 3600);
        game.Host.Run(1.1);
        Assert.Equal("0:00", Shown.Find("MainContent/Card/Timer/txt_timer")!.Get<Text>()!.Value);
        game.Tap("btn_buy");
        Assert.Equal((PieceSelectPopupFilter.ScreenName, 19), (Top, FreePictureQuota.Left));
    }

    [Fact]
    public void APackIsTakenPictureByPictureOrBoughtWholeThoughItsPopupCloses()
    {
        game.Tap("btn-discovery", "bundal_apes/Card", "PhotoContent/img_a1/Card");
        Assert.Equal([PieceSelectPopupFilter.ScreenName, nameof(SubCatagaryPreminum)], Stack.Take(2));
        Assert.Equal((1, 19), (Catalogue.Store.ShownCount, FreePictureQuota.Left));

        EpisodeScreen.Instance!.ShowCatalogue();
        Catalogue.CallSubcatagaryScreen(Pack);
        game.Host.Run(0.6);
        game.Tap("PhotoContent/img_a0/Card");
        game.Host.Click("btn-download");
        game.Host.Press(Key.Escape);
        game.Host.Run(2);

        Assert.Equal((PackSize, 500 - PackPrice), (Catalogue.Store.ShownCount, UserProfile.CoinBalance));
        Assert.False(Shown.GetBelow<PriceButton>() is { IsLive: true });
        Assert.Single(LogLines(), line => line.Contains("level_download") && line.Contains("coin"));
        game.Tap("PhotoContent/img_a0/Card");
        Assert.Equal(PieceSelectPopupFilter.ScreenName, Top);
    }

    [Theory]
    [InlineData(PriceTag.Coins, 500 - PackPrice, 10)]
    [InlineData(PriceTag.Tickets, 500, 2)]
    [InlineData(PriceTag.Video, 500, 10)]
    [InlineData(PriceTag.Video, 500 - 75, 10, true)]
    public void AWholePackIsPaidForOnce(int tag, int coins, int tickets, bool hasNoVideo = false)
    {
        game.Host.RunUntil(RewardedAdListener.Instance.IsRewardedAdAvailable);
        if (hasNoVideo)
        {
            TakeAwayVideos();
        }

        var pack = Pack with { OrignalTag = tag, PremiumValue = tag == PriceTag.Tickets ? 8 : PackPrice };
        Catalogue.CallSubcatagaryScreen(pack);
        game.Host.Run(0.6);
        game.Tap("Btn-buy");
        if (tag != PriceTag.Video || hasNoVideo)
        {
            game.Host.Click(hasNoVideo ? "btn_coins" : "btn-download");
            game.Host.Press(Key.Enter);
        }

        game.Host.RunUntil(() => Catalogue.StateOf(pack) == PictureState.Owned);
        game.Host.Run(1);
        game.Tap("PhotoContent/img_a3/Card");
        game.Restart();
        Assert.Equal((PackSize, coins, tickets), (Catalogue.Store.ShownCount, UserProfile.CoinBalance, UserProfile.TicketBalance));
    }

    [Fact]
    public void OfflineTheRowsStayAndOwnPicturesPlayAndMissingRowsComeWithTheConnection()
    {
        TestCloud.Fail(which: call => call.Arguments is [RowQuery { Conditions: [{ Value.Text: "harbour" }, ..] }]);
        game.Tap("btn-discovery", "img_z0/Card");
        game.Restart();
        Platform.Current.Online = false;
        (DataManagerScript.Instance.CountryCode, FirebaseController.remoteConfig.disc_shufflecatgory) = ("", false);
        game.Tap("btn-discovery");
        game.Host.Wheel(Shown.PixelBounds.Center, -4);
        game.Host.Run(1);
        Assert.True(Tile("img_z1").GetBelow<CheckObjVisible>()!.HasPicture);
        Assert.Null(Catalogue.Rows.Of("harbour"));

        game.Tap("img_z1/Card");
        Assert.Equal((ConnectionLost.ScreenName, 20), (Top, FreePictureQuota.Left));
        game.GoBack();
        game.Tap("img_z0/Card");
        Assert.Equal(PieceSelectPopupFilter.ScreenName, Top);

        game.GoBack();
        Platform.Current.Online = true;
        game.Host.Run(1);
        Assert.Contains(Shown.AllBelow<CategoryRow>(), row => row.Node.Name == "harbour");
    }

    [Fact]
    public void NewPaintingsReachWhoeverHasSeenTheOldOnes()
    {
        const string Old = "Pictures/Thumbnails/harbour_1.jpg";
        const string New = "Pictures/Rows/usa.png";
        Assert.Equal([false, false, false], AreNew(Old, "2027-01-01 10:00:00"));
        Assert.Equal([false, false, false], AreNew(New, "2027-01-01 10:00:00"));
        Assert.Equal([true, true, true], AreNew(New, "2027-02-01 10:00:00"));
        Assert.Equal([false, false, false], AreNew(Old, "2027-03-01 10:00:00", isOpen: true));

        // The new ones are the only wide ones.
        bool[] AreNew(string file, string date, bool isOpen = false)
        {
            var changed = new Row("CategoryUpdateDate", date) { ["SubCatCount"] = $"apes_{PackSize}" };
            game.Stock(
                [Category("france", "France", 9100, "Country_FR", 3).With(changed), Category("zoo", "Zoo", 9000).With(changed)],
                [Entry("img_f1", "france", 1)]);
            TestCloud.Ask(game, async backEnd =>
            {
                await backEnd.Publish(Buckets.Thumbnails, "img_f1.jpg", file);
                await backEnd.Publish(Buckets.Thumbnails, "img_a0.jpg", file);
                await backEnd.Publish(Buckets.CategoryArt, "france.png", file);
                return await backEnd.Put(Tables.Constants, new("ConstantName", "Discovery_Category_Update") { ["ConstantValue"] = date });
            });
            if (!isOpen)
            {
                game.Restart();
                DataManagerScript.Instance.CountryCode = "FR";
                Prefs.SetString(DataBaseManager.CatalogueDateKey, date);
                game.Tap("btn-discovery");
            }

            // A start asks for this when the catalogue may be open already.
            DataBaseManager.Instance.GetAllConstantsValues();
            game.Host.Run(1.5);
            var band = Shown.AllBelow<CategoryRow>().Single(row => row.Node.Name == "france").Node.Find("Img_Tab")!;
            return [.. new[] { Tile("img_f1").GetBelow<CheckObjVisible>()!.Node, Tile("bundal_apes").GetBelow<CheckObjVisible>()!.Node, band }
                .Select(node => node.Get<RawImage>()!.Texture!).Select(picture => picture.Width > 2 * picture.Height)];
        }
    }

    [Theory]
    [InlineData(640, 1136)]
    [InlineData(3840, 2160)]
    public void ALongCategoryFillsTheWindowToItsEndWithFewTiles(int width, int height)
    {
        game.Stock([], [.. Enumerable.Range(1, 400).Select(i => Entry($"img_l{i}", "long", i))]);
        game.Host.Resize(width, height);
        var fetched = 0;
        TestCloud.Intercept(call =>
        {
            fetched += call is { Name: nameof(IBackEnd.Read), Target: Buckets.Thumbnails } ? 1 : 0;
            return null;
        });
        NewArrivalScreen.Open(Zoo with { CategoryId = "long" });
        game.Host.Run(1);
        game.Host.Press(Key.End);
        game.Host.Run(1.5);

        Assert.True(Mask.Shows(Tile("img_l1")) && Tile("img_l1").GetBelow<CheckObjVisible>()!.HasPicture);
        Assert.InRange(Shown.GetBelow<TileGrid>()!.Node.Children.Count, 8, 60);

        // Those that only flew past would have kept the last ones waiting.
        Assert.InRange(fetched, 8, 100);
    }

    [Fact]
    public void ARemovedPictureLeavesTheCollectionWithItsGamesAndComesBackFree()
    {
        game.Take(Picture(1), Picture(4));
        var save = new SaveName(Picture(1).PictureName, 35).Saved(locked: 5);
        game.Tap("btn-friends", "PhotoContent/zoo", "deleteButton", "CategoryContent/img_z1/Card", "btn_remove", "btn_yes");
        Assert.Equal((1, false, false), (Catalogue.Store.ShownCount, SafeFile.Exists(save.FileName), PuzzlePictures.Exists(save.Picture)));

        game.Tap("deleteButton", "btn_all", "btn_remove", "btn_yes");
        Assert.Equal(DiscoveryDownloadScreen.ScreenName, Top);
        UseUpQuota();
        game.Tap("btn_discover");
        Assert.True(Tile("img_z1").Find("Card/img-download")!.IsActive);
        game.Tap("img_z1/Card");
        Assert.Equal((PieceSelectPopupFilter.ScreenName, 500), (Top, UserProfile.CoinBalance));
    }

    [Fact]
    public void WhoeverHasRemovedAllFreePicturesFindsThemAgainInTheCollection()
    {
        game.Take(Picture(1));
        game.Tap("btn-friends", "FreeImageContent/Text-title/txt-more", "deleteButton", "btn_all", "btn_remove", "btn_back");
        Assert.Equal(DiscoveryDownloadScreen.ScreenName, Top);
        Assert.Null(Scene.Find("FreeImageContent"));

        game.Tap("btn_bringBack");
        Assert.Equal(FreePictures.All.Count, Catalogue.FreeStandings.Listed.Count);
        Assert.NotNull(Scene.Find("FreeImageContent"));
    }

    [Fact]
    public void TheBannerKeepsThePictureSolvedLastThoughItIsRemovedAndOnlyThatOne()
    {
        game.Take(Picture(1), Picture(4));
        var name = CataloguePicture.NameOf("zoo", "img_z1");
        BannerChoice.LastPlayedImageInBanner(Catalogue.Store.Find("img_z1"));
        Catalogue.DeleteImageFromDownloaded(Picture(1));
        game.Tap("btn-discovery", "Banner_1/Feature/btn_play");
        Assert.Equal((name, PictureState.ToFetchAgain), (PieceSelectPopupFilter.instance!.Choice.Picture, Catalogue.StateOf(Picture(1))));
        game.Tap("btn_new");
        game.AwaitBoard();

        BannerChoice.LastPlayedImageInBanner(Catalogue.Store.Find("img_z4"));
        Assert.False(PuzzlePictures.Exists(name));
    }

    [Fact]
    public void TheSolvedPictureLeadsTheBannersOnlyOnItsDayAndSaysThatItIsSolved()
    {
        game.Take(Picture(4));
        Catalogue.SetPuzzlePlayedCompleteData("img_z4", PuzzlePieces: 24);
        BannerChoice.LastPlayedImageInBanner(Catalogue.Store.Find("img_z4"));
        game.Tap("btn-discovery");
        Assert.Equal(["Solved: play it again", "Picture 96", "Play"], Banner());

        Clock.Skip(24 * 3600);
        game.Tap("btn-home", "btn-discovery");
        Assert.Equal("Play", Banner()[1]);
        Assert.False(BannerChoice.IsSolved(BannerChoice.DiscoveryBannerImage()[0]));

        static List<string> Banner() => [.. Shown.GetBelow<AllPuzzleInBanner>()!.Node.Child("Feature")!.Tree().Where(node => node.IsActive).Select(node => node.Get<Text>()?.Value).OfType<string>().Order().OrderBy(text => text == "Play").ThenBy(text => !text.StartsWith("Solved"))];
    }

    [Fact]
    public void TheListOfStartedGamesHasPhotosTooAndItsTabLeadsOnToTheCollection()
    {
        game.Take(Picture(4));
        var photo = new SaveName(game.Store("Beach").Stamp, 24).Saved(locked: 3);
        game.Tap("btn-started");
        Assert.Equal(DownloadMorePuzzleScreen.ScreenName, Top);
        game.Tap("Last/Photo");
        Assert.Equal(photo, PieceSelectPopupFilter.instance!.Choice);

        game.GoBack();
        game.Tap("btn-friends");
        Assert.Equal([DiscoveryDownloadScreen.ScreenName, EpisodeScreen.ScreenName], Stack);
    }

    [Fact]
    public void APictureStaysWhereItWasTakenThoughItsCategoryIsRenamedAndThePictureMovedOn()
    {
        game.Take(Picture(1), Picture(4) with { CategoryName = "Wild animals" });
        Platform.Current.Online = false;
        Catalogue.OnPhotoContentButton(Picture(1) with { CategoryId = "ships" });
        Assert.Equal("img_z1_zoo", PieceSelectPopupFilter.instance!.Choice.Picture);

        game.GoBack();
        game.Tap("btn-friends", "PhotoContent/zoo");
        Assert.Equal(["img_z1", "img_z4"], Shown.AllBelow<ImageDetails>().Where(tile => tile.IsLive).Select(tile => tile.Item!.PhotoId));
    }

    [Fact]
    public void AGameOfARemovedPictureBringsThePictureBack()
    {
        game.Take(Picture(1), Picture(4));
        BannerChoice.LastPlayedImageInBanner(Catalogue.Store.Find("img_z1"));
        Catalogue.DeleteImageFromDownloaded(Picture(1));
        game.Tap("btn-discovery", "Banner_1/Feature/btn_play", "btn_new");
        var board = game.AwaitBoard();
        board.Board.PlaceInAdvance([0, 1, 2]);
        board.onExit();

        // Another solved picture takes the banner.
        BannerChoice.LastPlayedImageInBanner(Catalogue.Store.Find("img_z4"));
        game.Restart();
        var started = Assert.Single(SaveGameFileFinder.Instance.StartedGames);
        Assert.True(PuzzlePictures.Exists(started.Name.Picture));
        Assert.Equal(2, Catalogue.Store.ShownCount);
        using var picture = PuzzlePictures.Load(started.Name.Picture);
        Assert.NotNull(picture);
    }

    [Fact]
    public void TheBannerForMatchesLeadsToTheRooms()
    {
        FirebaseController.remoteConfig.disc_multiplayerbanner_enable = true;
        game.Tap("btn-discovery", "Banner_multiplayer/Button");
        game.Host.Run(1);
        Assert.Equal([MatchFlow.RoomsForTwo, EpisodeScreen.ScreenName], Stack);
    }

    [Fact]
    public void TheTabsTakeEachOthersPlaceAndASecondPressLeadsToTheFirst()
    {
        var ofEarlierTests = Leftovers.Find().ToList();
        game.Tap("btn-discovery", "topHeader/ALLPuzzle-Content");
        Assert.Equal([DiscoveryTopTabSelection.All, EpisodeScreen.ScreenName], Stack);
        game.Tap("topHeader/Download-Content");
        Assert.True(Shown.GetBelow<DiscoveryDownloadScreen>()!.IsLive);
        game.Tap("btn-discovery");
        Assert.True(Shown.GetBelow<BannerCarousel>()!.IsLive);
        Assert.Equal([DiscoveryScreenManager.ScreenName, EpisodeScreen.ScreenName], Stack);

        // The bar stands in the same place on each tab's screen, and so a quick player may click on at once.
        game.Host.Click("topHeader/ALLPuzzle-Content");
        game.Host.Run(0.2);
        game.Host.Click("topHeader/DailyPuzzle-Content");
        Assert.Equal(DiscoveryTopTabSelection.Daily, Top);
        game.Host.Run(1);

        game.Tap("topHeader/ALLPuzzle-Content");
        game.GoBack();
        Assert.Equal((EpisodeScreen.ScreenName, "btn-home"), (Top, EpisodeScreen.Instance!.OpenTab.Node.Name));
        game.Host.Run(2);
        Assert.Empty(Leftovers.Find().Except(ofEarlierTests));
    }

    [Fact]
    public void TheBannersStandStillUntilTurnedAndThenGoRound()
    {
        game.Host.Resize(1000, 1136);
        game.Tap("btn-discovery");
        var banners = Shown.GetBelow<BannerCarousel>()!;
        var middle = banners.Node.PixelBounds.Center;
        game.Host.Drag(middle, middle - new Vector2(400, 0));
        Assert.Equal((2, DiscoveryScreenManager.ScreenName), (banners.nos_i, Top));
        game.Tap("Carousel/btn_right");
        game.Host.Run(10);
        Assert.Equal(3, banners.nos_i);
        game.Host.Hover(Vector2.One);
        game.Host.Run(4.5);
        Assert.Equal(1, banners.nos_i);

        game.Tap("btn-home", "btn-discovery");
        game.Host.Run(10);
        Assert.Equal(1, Shown.GetBelow<BannerCarousel>()!.nos_i);
        Assert.Equal(12, Shown.AllBelow<CategoryTile>().Select(tile => tile.Cover!.CategoryId).Distinct().Count());
    }

    [Theory]
    [InlineData(1112)]
    [InlineData(1440)]
    public void InAWideWindowEveryKindOfPictureComesByBesideTheFirstBanner(int width)
    {
        game.Host.Resize(width, 900);
        game.Tap("btn-discovery");
        var banners = Shown.GetBelow<BannerCarousel>()!;
        HashSet<string> seen = [];
        for (var last = 0; last < banners.nos_i;)
        {
            last = banners.nos_i;
            seen.UnionWith(banners.Node.AllBelow<CategoryTile>().Where(tile => Mask.Shows(tile.Node, -10)).Select(tile => tile.Cover!.CategoryId));
            Assert.True(banners.Node.Find("First/Banner_1")!.IsActive);
            banners.Node.Child("btn_right")!.Get<Button>()!.Press();
            game.Host.Run(1);
        }

        Assert.Equal(2 * BannerChoice.PerBanner, seen.Count);
    }

    [Fact]
    public void TheHintAtTheBinComesInTheFirstAndEveryThirdRunWithManyPictures() =>
        Assert.Equal([true, false, true, false, false, true], new[] { 50, 60, 50, 50, 49, 50 }.Select(HelpDeletePhotos.CountRun).ToList());

    private static Node Tile(string id) => Shown.AllBelow<ImageDetails>().Single(tile => tile.IsLive && tile.Item?.Id == id).Node;

    private static string[] Words(string id) => [.. Tile(id).AllBelow<Text>().Where(text => text.IsLive).Select(text => text.Value)];

    private static void TakeAwayVideos()
    {
        GoogleAdMobController.Instance.Network.LoadError = new(3, "No fill", "test");
        GoogleAdMobController.Instance.RefreshVideoOnExpire();
    }

    /// <summary>The log is open, so Windows lets it be read only by those who allow that.</summary>
    private static string[] LogLines()
    {
        using var reader = new StreamReader(new FileStream(ActivityLog.DefaultPath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd().Split('\n');
    }

    private void OpenZoo() => game.Tap("btn-discovery", "zoo/Text-title/txt-more");
}
