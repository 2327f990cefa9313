using System.Collections.Concurrent;
using System.Xml.Linq;
using static Pexlor.Tests.TestCatalogue;

namespace Pexlor.Tests;

public sealed class DownloadTests
{
    private static (int Slots, int Coins, int Tickets) Means => (FreePictureQuota.Left, UserProfile.CoinBalance, UserProfile.TicketBalance);

    // A hosted back end refuses all others, and with them the whole update.
    [Fact]
    public void PicturesAreCountedOnlyInCountersThatPlayersMayWrite()
    {
        using var game = new TestGame();
        var counted = new ConcurrentQueue<RowUpdate>();
        TestCloud.Intercept(call =>
        {
            call.Arguments.OfType<RowUpdate>().ToList().ForEach(counted.Enqueue);
            return null;
        });
        DataBaseManager.Instance.ImageDownloadCountUpdate("img_1");
        Enumerable.Range(0, 4).ToList().ForEach(kind => DataBaseManager.Instance.AllImageDownloadCountUpdate("1", kind));
        Constants.PieceCounts.ToList().ForEach(pieces => DataBaseManager.Instance.ImagePlayedCountUpdate("img_1", pieces));
        TestCloud.Settle(game);

        Assert.Equal(5 + Constants.PieceCounts.Count, counted.Count);
        Assert.All(counted, update => Assert.Subset(Tables.Named(update.Table).Counters.ToHashSet(), update.Add.Keys.ToHashSet()));
    }

    [Fact]
    public void AThumbnailIsKeptAndFollowsNoLinkOnItsWay()
    {
        using var game = new TestGame();
        var (file, outside) = (CataloguePicture.ThumbnailFile("12", "img_7")!, Path.Combine(Folders.Cache, "profile"));
        var path = Path.Combine(Folders.Persistent, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.CreateSymbolicLink($"{path}.{Environment.CurrentManagedThreadId}.new", outside);

        CataloguePicture.KeepThumbnail(file, [1, 2, 3]);
        Assert.Equal([3, 2, 1], File.ReadAllBytes(path));
        Assert.False(File.Exists(outside));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OldThumbnailsGoAndNothingElseBehindALink(bool isPlayersOwnLink)
    {
        using var game = new TestGame();
        Folders.Use(Folders.Persistent, Folders.Cache, isPlayersOwnLink);
        var (pictures, discovery) = (Path.Combine(Folders.Cache, "Pictures"), Path.Combine(Folders.Persistent, "Discovery"));
        string[] files = ["Pictures/Thumbnail/img_7.jpg", "Pictures/Thumbnail/Anna.jpg", "Pictures/Thumbnails of Anna/img_7.jpg"];
        foreach (var file in files.Select(file => Path.Combine(Folders.Cache, file)).Append(Path.Combine(discovery, "cat_8", "Thumbnail", "img_8.jpg")))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, "");
        }

        Directory.CreateSymbolicLink(Path.Combine(discovery, "cat_7"), pictures);
        Assert.True(CataloguePicture.DeleteThumbnails(_ => true));
        Assert.Equal(files.Skip(isPlayersOwnLink ? 1 : 0), files.Where(file => File.Exists(Path.Combine(Folders.Cache, file))));
        Assert.Empty(Directory.GetFileSystemEntries(Path.Combine(discovery, "cat_8")));
    }

    [Theory]
    [InlineData("offline", Payment.Coins)]
    [InlineData("offline", Payment.Slot)]
    [InlineData("missing", Payment.Tickets)]
    [InlineData("empty", Payment.Coins)]
    [InlineData("broken", Payment.Slot)]
    [InlineData("broken", Payment.Tickets)]
    [InlineData("full disk", Payment.Coins)]
    [InlineData("full disk", Payment.Slot)]
    [InlineData("kill", Payment.Slot)]
    [InlineData("kill", Payment.Coins)]
    [InlineData("kill", Payment.Tickets)]
    public void AFailedDownloadGivesBackExactlyWhatItTook(string failure, Payment payment)
    {
        using var game = Start();
        var picture = Picture(payment == Payment.Tickets ? 2 : 1);
        if (payment != Payment.Slot)
        {
            UseUpQuota();
        }

        var (before, earned) = (Means, Ledger.Of(UserProfile.Instance.userData, Currency.Coins).Free);
        var whole = File.ReadAllBytes(Path.Combine(Folders.Resources, SmallFile));
        if (failure is "empty" or "broken")
        {
            TestCloud.Ask(game, async backEnd =>
            {
                await backEnd.Write(Buckets.Pictures, $"{picture.PhotoId}.jpg", failure == "empty" ? [] : whole[..(whole.Length / 2)]);
                return true;
            });
        }

        Platform.Current.Online = failure != "offline";
        TestCloud.Fail(Failure.Missing, call => failure is "missing" or "kill" && call.Name == "Read");
        using (failure == "full disk" ? DiskFault.Full() : null)
        {
            Assert.True(Catalogue.Downloads.Buy(picture, Price.Of(picture).Currency!.Value, picture.PremiumValue));
            Assert.NotEqual(before, Means);
            if (failure == "kill")
            {
                SafeFile.Flush();
                game.CrashAndRestart();
            }

            TestCloud.Settle(game);
        }

        Assert.Equal(before, Means);
        game.Restart();
        Assert.Equal((before, earned), (Means, Ledger.Of(UserProfile.Instance.userData, Currency.Coins).Free));
        Assert.Equal(PictureState.Locked, Catalogue.StateOf(picture));
        Assert.False(PuzzlePictures.Exists(picture.PictureName));
        Assert.Equal(0, TestProfile.Goal(AchievementId.PicturesBoughtWithCoins).Tier.currentScore);
    }

    [Fact]
    public void WheneverTheGameDiesThePlayerHasEitherThePictureOrTheCoins()
    {
        var outcomes = new HashSet<PictureState>();
        for (var (steps, struck) = (0, true); struck; steps++)
        {
            using var game = Start();
            DataBaseManager.Instance.RequestAsPlayer((_, id) => Task.FromResult(id), _ => { });
            TestCloud.Settle(game);
            UseUpQuota();
            SafeFile.Flush();
            struck = game.CrashDuring(
                () =>
                {
                    Catalogue.Downloads.Buy(Picture(1), Currency.Coins, CoinPrice);
                    TestCloud.Settle(game);
                },
                steps);

            var state = Catalogue.StateOf(Picture(1));
            outcomes.Add(state);
            Assert.Equal(state == PictureState.Owned ? 500 - CoinPrice : 500, UserProfile.CoinBalance);
            Assert.True(state != PictureState.Owned || PuzzlePictures.Exists(Picture(1).PictureName));
            Assert.True(state == PictureState.Owned || TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.PurchasedImages)).Count == 0, "A picture whose price came back is in the cloud's list.");
        }

        Assert.Equal([PictureState.Locked, PictureState.Owned], outcomes);
    }

    [Fact]
    public void OnlyWhatWasPaidForCountsAsAPurchaseAndGoesToTheCloud()
    {
        using var game = Start();
        DataBaseManager.Instance.RequestAsPlayer((_, id) => Task.FromResult(id), _ => { });
        TestCloud.Settle(game);
        game.Take(Picture(2));
        Assert.Equal((19, 500, 10), Means);
        Assert.Equal(1, Prefs.GetInt(FreePictureQuota.ArrivedKey));

        UseUpQuota();
        Assert.False(Catalogue.StartDownLoad(Picture(1)));
        Catalogue.Downloads.Buy(Picture(1), Currency.Coins, CoinPrice);
        Catalogue.Downloads.Buy(Picture(1), Currency.Coins, CoinPrice);
        TestCloud.Settle(game);

        Assert.Equal((0, 500 - CoinPrice, 10), Means);
        Assert.Equal((1, 1), (TestProfile.Goal(AchievementId.PicturesBoughtWithCoins).Tier.currentScore, TestProfile.Goal(AchievementId.PicturesBoughtWithTickets).Tier.currentScore));
        Assert.Equal(["img_z1"], TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.PurchasedImages)).Select(row => row.Text("Photoid")));
        Assert.Equal(1, TestCloud.Ask(game, backEnd => backEnd.Get(Tables.Discovery, new("PhotoId", "img_z1")))!.Int("DownloadCount"));
        Assert.Equal(1, TestCloud.Ask(game, backEnd => backEnd.Get(Tables.Categories, new("CategoryId", "zoo")))!.Int("ALLCoinDownloadCount"));

        // Another device of the same player has the bought picture for nothing, and not the free one.
        SafeFile.Delete(CataloguePicture.FullFile("zoo", "img_z1")!);
        SafeFile.Delete(CataloguePicture.FullFile("zoo", "img_z2")!);
        ChangePlayer("one", "other");
        DataBaseManager.Instance.UserDownloadImageListFromDatabase(DataBaseManager.Instance.UniqueId);
        TestCloud.Settle(game);
        Assert.Equal((PictureState.ToFetchAgain, PictureState.Locked), (Catalogue.StateOf(Picture(1)), Catalogue.StateOf(Picture(2))));
        game.Take(Picture(1));
        DataBaseManager.Instance.UserDownloadImageListFromDatabase(DataBaseManager.Instance.UniqueId);
        TestCloud.Settle(game);
        Assert.Equal((PictureState.Owned, 500 - CoinPrice), (Catalogue.StateOf(Picture(1)), UserProfile.CoinBalance));
    }

    [Theory]
    [InlineData("paid for in part")]
    [InlineData("taken anew after a removal")]
    public void APackHeldPictureByPictureLosesOnlyTheOneThatIsRemoved(string how)
    {
        using var game = Start();
        UserProfile.ResetCoins(PackSize * CoinPrice);
        game.Browse();
        var pictures = Enumerable.Range(0, PackSize).Select(PackPicture).ToList();
        game.Take(pictures[0]);
        if (how != "paid for in part")
        {
            Catalogue.DeleteImageFromDownloaded(pictures[0]);
        }

        foreach (var picture in pictures)
        {
            Prefs.SetInt(FreePictureQuota.TakenKey, how == "paid for in part" ? FreePictureQuota.Limit : 0);
            Catalogue.Downloads.Buy(picture, Currency.Coins, CoinPrice);
            TestCloud.Settle(game);
        }

        Assert.Equal(PackSize, Catalogue.Store.ShownCount);
        Catalogue.DeleteImageFromDownloaded(pictures[1]);
        Assert.Equal(PackSize - 1, Catalogue.Store.ShownCount);
    }

    [Fact]
    public void PicturesWithoutAPriceTakeNoSlotAndOneWithoutAReadableIdIsNotListed()
    {
        using var game = Start();
        game.Stock([], [Entry("photo_7", "zoo", 99), Entry("img_b_1", "zoo", 98)]);
        UseUpQuota();
        game.Take(Picture(0), Picture(4));
        Assert.False(Catalogue.StartDownLoad(Picture(1)));
        Assert.Equal((0, 2), (FreePictureQuota.Left, Catalogue.Store.ShownCount));

        game.Browse();
        Assert.Equal(["img_z0", "img_z1"], Catalogue.Rows.Of("zoo")!.Items.Where(item => !item.IsPack).Take(2).Select(item => item.PhotoId));
    }

    [Fact]
    public void ThreeWeeksOfTakingWhateverIsFreeLeavePicturesWithAPriceAndTheirAwardsInReach()
    {
        using var game = new TestGame();
        game.Browse();
        List<DiscoveryALLDataImageList> pictures = [];
        var lists = new Queue<DiscoveryALLDataImageList>(Catalogue.discoveryAllCategoryList.Select(DiscoveryALLDataImageList.CoverOf));
        while (lists.TryDequeue(out var source))
        {
            var listing = new CategoryListing(source, () => { });
            TestCloud.Settle(game);
            pictures.AddRange(listing.Items.Where(item => !item.IsPack));
            listing.Items.Where(item => item.IsPack).ToList().ForEach(lists.Enqueue);
        }

        for (var day = 0; day < 21; day++)
        {
            game.Take([.. pictures.Where(picture => Catalogue.StateOf(picture) == PictureState.Locked && Price.Of(picture).IsNothing)]);
            game.Take(pictures.First(picture => Catalogue.StateOf(picture) == PictureState.Locked));
            Assert.All(pictures, picture => Assert.Equal(Catalogue.StateOf(picture) == PictureState.Locked, Catalogue.Downloads.IsPriceDue(picture)));
            game.Host.Away(24 * 3600);
            game.Host.Run(1.1);
        }

        var left = pictures.FindAll(picture => Catalogue.StateOf(picture) == PictureState.Locked);
        Assert.InRange(left.Count, 5, 12);

        UseUpQuota();
        UserProfile.ResetCoins(10_000);
        UserProfile.ResetTickets(1000);
        foreach (var picture in left)
        {
            if (Price.Of(picture) is { Currency: { } currency } price)
            {
                Catalogue.Downloads.Buy(picture, currency, price.Value);
            }
            else
            {
                Catalogue.Downloads.OnVideoAdCompleted(picture);
            }

            TestCloud.Settle(game);
        }

        AchievementId[] awards = [AchievementId.PicturesBoughtWithCoins, AchievementId.PicturesUnlockedByVideo, AchievementId.PicturesBoughtWithTickets];
        Assert.All(awards, id => Assert.All(TestProfile.Goal(id).target, tier => Assert.True(tier.targetCompleted, $"{id} lacks pictures.")));
    }

    [Fact]
    public void APackBoughtOnAnotherDeviceIsNotSoldAgainWhereOneOfItsPicturesCameFree()
    {
        using var game = Start();
        game.Browse();
        var pictures = Enumerable.Range(0, PackSize).Select(PackPicture).ToList();
        game.Take(pictures[4]);
        Catalogue.DeleteImageFromDownloaded(pictures[4]);
        Assert.Equal(PictureState.Locked, Catalogue.StateOf(Pack));

        TestCloud.Connect(game);
        var player = DataBaseManager.Instance.UniqueId;
        TestCloud.Ask(game, async backEnd =>
        {
            await backEnd.PutMany(Tables.PurchasedImages, [.. pictures.Select(picture => PurchaseRow.Write(player, DiscoveryImageDownload.Of(picture)))]);
            return true;
        });
        TestCloud.Connect(game);
        Assert.Equal(PictureState.ToFetchAgain, Catalogue.StateOf(Pack));
    }

    [Fact]
    public void AnUploadStaysDueUntilItHasGoneThrough()
    {
        using var game = Start();
        UseUpQuota();
        Catalogue.Downloads.Buy(Pack, Currency.Coins, PackPrice);
        TestCloud.Settle(game);

        TestCloud.Fail(which: call => call.Name == "PutMany");
        DataBaseManager.Instance.UserDownloadImageListFromDatabase("region:other", IsUploadListCreate: true);
        TestCloud.Settle(game);
        game.Restart();
        game.Browse();

        Assert.Equal(PackSize, TestCloud.Ask(game, backEnd => backEnd.QueryAll(new(Tables.PurchasedImages, new RowCondition("UniqueId", "region:other")))).Count);
        Assert.Equal(0, Prefs.GetInt("IsSyncRequesd"));
    }

    [Fact]
    public void AFreePictureCountsForTheAwardOfItsPriceTag()
    {
        using var game = Start();
        game.Take(Picture(0), Picture(1), Picture(3));
        Assert.Equal((18, 500, 10), Means);
        Assert.Equal((1, 1), (TestProfile.Goal(AchievementId.PicturesUnlockedByVideo).Tier.currentScore, TestProfile.Goal(AchievementId.PicturesBoughtWithCoins).Tier.currentScore));
    }

    [Fact]
    public void AWatchedVideoStaysGoodForItsPictureAlone()
    {
        using var game = Start();
        UseUpQuota();
        TestCloud.Fail();
        Catalogue.Downloads.OnVideoAdCompleted(Picture(3));
        TestCloud.Settle(game);
        game.Restart();

        Assert.False(Catalogue.StartDownLoad(Picture(1)));
        game.Take(Picture(3));
        Assert.Equal(PictureState.Owned, Catalogue.StateOf(Picture(3)));
        Assert.Equal(1, TestProfile.Goal(AchievementId.PicturesUnlockedByVideo).Tier.currentScore);
    }

    [Fact]
    public void ATreasureGivesNoPictureThatOnlyWaitsToBeFetched()
    {
        using var game = Start();
        game.Take(Picture(0));
        UseUpQuota();
        TestCloud.Fail();
        Catalogue.Downloads.OnVideoAdCompleted(Picture(3));
        TestCloud.Settle(game);
        game.Restart();

        Catalogue.Treasures.Fetch("1");
        game.Host.RunUntil(() => !Catalogue.IsTCDownlaodRunning);
        Assert.Equal(["img_z0", "img_z1", "img_z2", "img_z4"], Catalogue.Store.Group("zoo")!.Shown.Select(picture => picture.Photoid).Order());
    }

    [Fact]
    public void APackCutOffHalfWayArrivesFreeAfterARestart()
    {
        using var game = Start();
        Catalogue.Downloads.Buy(Pack, Currency.Coins, PackPrice);
        game.Host.RunUntil(() => Catalogue.Store.ShownCount >= 10);
        Platform.Current.Online = false;
        TestCloud.Settle(game);
        Assert.Equal(PictureState.ToFetchAgain, Catalogue.StateOf(Pack));
        Assert.InRange(Catalogue.Store.ShownCount, 10, 11);

        game.Restart();
        TestCloud.Settle(game);

        Assert.Equal((PictureState.Owned, PackSize), (Catalogue.StateOf(Pack), Catalogue.Store.ShownCount));
        Assert.Equal((20, 500 - PackPrice, 10), Means);
        Assert.Equal(1, TestCloud.Ask(game, backEnd => backEnd.Get(Tables.Discovery, new("PhotoId", "bundal_apes")))!.Int("DownloadCount"));

        // A bought pack goes as one, and comes back as one.
        Catalogue.DeleteImageFromDownloaded(Pack);
        Assert.Equal((PictureState.ToFetchAgain, 0), (Catalogue.StateOf(Pack), Catalogue.Store.ShownCount));
        game.Take(Pack);
        Assert.Equal((PackSize, 500 - PackPrice), (Catalogue.Store.ShownCount, UserProfile.CoinBalance));
    }

    [Theory]
    [InlineData("img_a", 0, 500)]
    [InlineData("img_a4.", PackSize - 1, 500 - PackPrice)]
    public void APackGoesOnPastAFailureAndIsRefundedOnlyWhenNothingCame(string failing, int arrived, int coins)
    {
        using var game = Start();
        TestCloud.Fail(Failure.Missing, call => call.Name == "Read" && ((string)call.Arguments[1]!).StartsWith(failing, StringComparison.Ordinal));
        Catalogue.Downloads.Buy(Pack, Currency.Coins, PackPrice);
        TestCloud.Settle(game);
        Assert.Equal((arrived, coins), (Catalogue.Store.ShownCount, UserProfile.CoinBalance));
    }

    [Fact]
    public void APackOfWhichAFileIsGoneIsWholeWithTheOthersUntilThatFileIsBack()
    {
        using var game = Start();
        var tries = 0;
        LoseFile();
        Catalogue.Downloads.Buy(Pack, Currency.Coins, PackPrice);
        TestCloud.Settle(game);
        Assert.Equal((PictureState.Owned, PackSize - 1, "txt_packIncomplete"), (Catalogue.StateOf(Pack), Catalogue.Store.ShownCount, Toast.ShownId));

        // Each start asks for it once, however often the catalogue is visited, and says no more about it.
        game.Browse();
        Assert.Equal(1, tries);
        game.Restart(prepare: LoseFile);
        game.Browse();
        game.Browse();
        Assert.Equal((2, PictureState.Owned, null), (tries, Catalogue.StateOf(Pack), Toast.ShownId));

        // A removed picture of the pack is not brought back along with it.
        Catalogue.DeleteImageFromDownloaded(PackPicture(7));
        Assert.Equal(PictureState.ToFetchAgain, Catalogue.StateOf(Pack));
        TestCloud.Mend();
        game.Restart();
        TestCloud.Settle(game);
        Assert.Equal((PictureState.Owned, PictureState.ToFetchAgain), (Catalogue.StateOf(PackPicture(4)), Catalogue.StateOf(PackPicture(7))));
        game.Take(PackPicture(7));
        Assert.Equal((PictureState.Owned, PackSize, 500 - PackPrice), (Catalogue.StateOf(Pack), Catalogue.Store.ShownCount, UserProfile.CoinBalance));

        void LoseFile() => TestCloud.Fail(Failure.Missing, call => call is { Name: "Read", Arguments: [_, "img_a4.jpg"] } && ++tries > 0);
    }

    [Fact]
    public void APackThatIsRemovedOnItsWayStaysAwayUntilThePlayerFetchesItAgain()
    {
        using var game = Start();
        Catalogue.Downloads.Buy(Pack, Currency.Coins, PackPrice);
        game.Host.RunUntil(() => Catalogue.Store.ShownCount >= 10);
        Catalogue.DeleteImageFromDownloaded(Pack);
        TestCloud.Settle(game);
        game.Restart();
        game.Browse();
        TestCloud.Settle(game);
        Assert.Equal((PictureState.ToFetchAgain, 0), (Catalogue.StateOf(Pack), Catalogue.Store.ShownCount));

        // One of its pictures does not bring the others along.
        game.Take(PackPicture(0));
        game.Restart();
        game.Browse();
        TestCloud.Settle(game);
        Assert.Equal((PictureState.ToFetchAgain, 1), (Catalogue.StateOf(Pack), Catalogue.Store.ShownCount));

        // The pack asked for as a whole does, also after a break.
        Assert.True(Catalogue.StartDownLoad(Pack));
        game.Host.RunUntil(() => Catalogue.Store.ShownCount >= 10);
        game.Restart();
        game.Browse();
        TestCloud.Settle(game);
        Assert.Equal((PictureState.Owned, PackSize, 500 - PackPrice), (Catalogue.StateOf(Pack), Catalogue.Store.ShownCount, UserProfile.CoinBalance));
    }

    [Fact]
    public void APackOfWhichAFileIsGoneIsNotSoldAgainOnAnotherDevice()
    {
        using var game = Start();
        game.Browse();
        DataBaseManager.Instance.RequestAsPlayer((_, id) => Task.FromResult(id), _ => { });
        TestCloud.Settle(game);
        TestCloud.Fail(Failure.Missing, call => call is { Name: "Read", Arguments: [_, "img_a4.jpg"] });
        Catalogue.Downloads.Buy(Pack, Currency.Coins, PackPrice);
        TestCloud.Settle(game);

        ChangePlayer("one", "other");
        DataBaseManager.Instance.UserDownloadImageListFromDatabase(DataBaseManager.Instance.UniqueId);
        TestCloud.Settle(game);
        Assert.Equal(PictureState.ToFetchAgain, Catalogue.StateOf(Pack));
        game.Take(Pack);
        Assert.Equal((PictureState.Owned, PackSize - 1, 500 - PackPrice), (Catalogue.StateOf(Pack), Catalogue.Store.ShownCount, UserProfile.CoinBalance));
    }

    [Fact]
    public void ARemovedPictureWhoseFileIsGoneDoesNotKeepItsPackFromBeingWhole()
    {
        using var game = Start();
        Catalogue.Downloads.Buy(Pack, Currency.Coins, PackPrice);
        TestCloud.Settle(game);
        Catalogue.DeleteImageFromDownloaded(Pack);
        TestCloud.Fail(Failure.Missing, call => call is { Name: "Read", Arguments: [_, "img_a4.jpg"] });
        game.Take(Pack);
        Assert.Equal((PictureState.Owned, PackSize - 1), (Catalogue.StateOf(Pack), Catalogue.Store.ShownCount));

        // The player tries that one by itself, and the file is back.
        TestCloud.Mend();
        game.Take(PackPicture(4));
        Assert.Equal((PictureState.Owned, PackSize), (Catalogue.StateOf(Pack), Catalogue.Store.ShownCount));
        Assert.Empty(Catalogue.Collection.Receipts.All);
    }

    [Fact]
    public void TheQuotaRenewsEveryDayAndAnOldSlotIsNotGivenToTheNewDay()
    {
        using var game = Start();
        game.Take(Picture(1), Picture(2));
        game.Restart(later: TimeSpan.FromHours(23));
        Assert.Equal(18, FreePictureQuota.Left);
        Assert.StartsWith("59:", DiscSubscriptionFreeImgTimer.Countdown);

        game.Host.Away(3600);
        game.Host.Run(1.1);
        Assert.Equal(20, FreePictureQuota.Left);

        Catalogue.StartDownLoad(Picture(3));
        game.Restart(later: TimeSpan.FromDays(3.5));
        Assert.Equal(20, FreePictureQuota.Left);
        Assert.StartsWith("23:59:", DiscSubscriptionFreeImgTimer.Countdown);
    }

    [Fact]
    public void TheCollectionOutlivesADamagedStoreAndADamagedPictureComesAgainFree()
    {
        using var game = Start();
        game.Take(Picture(0));
        SafeFile.Flush();
        game.Take(Picture(1));
        SafeFile.Flush();
        Catalogue.SetPuzzlePlayedCompleteData("IMG_Z1", PuzzlePieces: 70);
        game.Restart(prepare: () =>
        {
            File.WriteAllText(Path.Combine(Folders.Persistent, DownloadStore.FileName), "torn");
            File.WriteAllText(Path.Combine(Folders.Persistent, CataloguePicture.FullFile("zoo", "img_z0")!), "torn");
        });

        Assert.Equal(["img_z0", "img_z1"], Catalogue.Store.All.Select(picture => picture.Photoid));
        Assert.Null(PuzzlePictures.Load(Picture(0).PictureName));
        Assert.False(PuzzlePictures.Exists(Picture(0).PictureName));
        game.Take(Picture(0));
        using var picture = PuzzlePictures.Load(Picture(0).PictureName);
        Assert.NotNull(picture);
        Assert.Equal(19, FreePictureQuota.Left);
    }

    [Fact]
    public void APlayedPictureKeepsItsStandingInTheStoreAndNotInTheRegistry()
    {
        using var game = Start();
        game.Take(Picture(0));
        var save = new SaveName(Picture(0).PictureName, 24).Saved(locked: 12);
        Assert.Equal("SaveGame_img_z0_zoo_24_0_zoom.xml", save.FileName);
        game.Restart();
        Assert.Equal(new PuzzleStanding(50), Catalogue.Store.Find("img_z0")!.Standing);

        var board = game.Launch(save);
        Assert.Equal((IsFromPuzzle.DiscoveryPuzzle, "Zoo"), (DataManagerScript.Instance.isFromPuzzle, DataManagerScript.Instance.categoryName));
        board.BookAndCelebrate();
        TestCloud.Settle(game);

        var record = Catalogue.Store.Find("img_z0")!;
        Assert.Equal((new PuzzleStanding(0, "24_0"), 1), (record.Standing, record.PlayedCount));
        Assert.False(PuzzleDataHandler.Instance.IsPuzzleInfoByIDAvailable(save.Picture));
        Assert.Equal(1, TestCloud.Ask(game, backEnd => backEnd.Get(Tables.Discovery, new("PhotoId", "img_z0")))!.Int("Pieces_24"));
    }

    [Fact]
    public void ASolvedPictureKeepsItsMarkThroughANewGame()
    {
        using var game = Start();
        game.Take(Picture(0));
        Catalogue.SetPuzzlePlayedCompleteData("img_z0", PuzzlePieces: 140, WithRotateOrSimple: 1);
        var save = new SaveName(Picture(0).PictureName, 70).Saved(locked: 7);
        game.Restart();
        Assert.Equal(new PuzzleStanding(10, "140_1"), Catalogue.Store.Find("img_z0")!.Standing);

        SaveGameFileFinder.Instance.Delete(save);
        Assert.Equal("140_1", Catalogue.Store.Find("img_z0")!.Standing.IsPuzzleCompleted);
    }

    [Theory]
    [InlineData(false, Payment.Slot, "3, 0, 3, True")]
    [InlineData(false, Payment.Video, "3, 0, 3, False")]
    [InlineData(false, Payment.Coins, "1, 75, 1, False")]
    [InlineData(true, Payment.Nothing, "1, 60, 4, False")]
    [InlineData(true, Payment.Tickets, "2, 75, 4, False")]
    public void FilesAndTheCloudWriteThePriceThatWasPaidAsTheyAlwaysHave(bool isOfPack, Payment took, string written)
    {
        var item = isOfPack ? PackPicture(1) : Picture(3);
        var record = DiscoveryImageDownload.Of(item) with { Took = took, Amount = 75 };
        var row = PurchaseRow.Write("one", record);
        Assert.Equal(written, $"{row.Text("PremiumFlag")}, {row.Text("PremiumValue")}, {row.Text("SubCatePremiumflag")}, {record.IsFromSubscription}");

        var element = DownloadDocument.Write(record);
        Assert.Equal(written, string.Join(", ", new[] { "PremiumFlag", "PremiumValue", "SubCatePremiumflag", "IsFromSubscription" }.Select(element.Text)));
        Assert.Equal($"{element}", $"{DownloadDocument.Write(DownloadDocument.Read(element))}");
    }

    [Theory]
    [InlineData("""<ImageData Progress="0" IsPuzzleCompleted="70_1" />""", 0, "70_1")]
    [InlineData("""<ImageData Progress="40" IsPuzzleCompleted="" />""", 40, "")]
    [InlineData("""<ImageData />""", 0, "")]
    public void RecordsOfEarlierVersionsKeepTheirStanding(string record, int progress, string completion) =>
        Assert.Equal(new PuzzleStanding(progress, completion), DownloadDocument.Read(XElement.Parse(record)).Standing);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADownloadThatEndsUnderAnotherPlayerGivesThemNothingAndTheBuyerTheCoins(bool fails)
    {
        using var game = Start();
        UseUpQuota();
        TestCloud.Fail(which: call => fails && call.Name == "Read");
        Catalogue.Downloads.Buy(Picture(1), Currency.Coins, CoinPrice);
        ChangePlayer("buyer", "other");
        UserProfile.ResetCoins(100);
        TestCloud.Settle(game);
        game.Browse();
        Assert.Equal((100, PictureState.Locked), (UserProfile.CoinBalance, Catalogue.StateOf(Picture(1))));

        ChangePlayer("other", "buyer");
        game.Browse();
        game.Browse();
        Assert.Equal((100 + CoinPrice, PictureState.Locked), (UserProfile.CoinBalance, Catalogue.StateOf(Picture(1))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APackAndATreasureOnTheirWayDoNotReachTheNextPlayer(bool fails)
    {
        using var game = Start();
        UseUpQuota();
        TestCloud.Fail(which: call => fails && call.Name == "Read");
        Catalogue.Downloads.Buy(Pack, Currency.Coins, PackPrice);
        Catalogue.Treasures.Fetch("1");
        game.Host.Step();
        ChangePlayer("buyer", "other");
        UserProfile.ResetCoins(100);
        game.Host.Run(1);
        TestCloud.Settle(game);

        Assert.Equal((100, 0, false), (UserProfile.CoinBalance, Catalogue.Store.ShownCount, Catalogue.IsTCDownlaodRunning));
        Assert.Equal(PictureState.Locked, Catalogue.StateOf(Pack));
    }

    [Theory]
    [InlineData(1, false, 3, 0)]
    [InlineData(3, true, 3, 2)]
    [InlineData(2, true, 0, 3)]
    [InlineData(0, false, 2, 0)]
    public void ATreasureBringsThreeNewPicturesOrAllThatThereAre(int ships, bool zooFails, int first, int second)
    {
        using var game = Start();
        game.Stock([Category("ships", "Ships", 8000)], [.. Enumerable.Range(0, ships).Select(i => Entry($"img_s{i}", "ships", i + 1))]);
        KeepOnly(game, "zoo", "ships");

        // Two are left in the zoo, and neither category had enough for an earlier chest.
        Own(10);
        Array.ForEach(["zoo", "ships"], id => StoredIds.ExhaustedCategories.Add(id));
        TestCloud.Fail(which: call => zooFails && call.Arguments is [RowQuery { Conditions: [{ Value.Text: "zoo" }, ..] }]);
        Assert.Equal((first, zooFails && first == 0), Claim(game));

        TestCloud.Mend();
        Assert.Equal((second, false), Claim(game));
    }

    [Theory]
    [InlineData(8, "img_z9.jpg", 3)]
    [InlineData(9, "img_z9.jpg", 2)]
    [InlineData(9, "img_z", 0)]
    public void APictureWhoseFileIsGoneGivesWayInATreasure(int owned, string gone, int gained)
    {
        using var game = Start();
        KeepOnly(game, "zoo");
        Own(owned);
        TestCloud.Fail(Failure.Missing, call => call.Name == "Read" && ((string)call.Arguments[1]!).StartsWith(gone, StringComparison.Ordinal));
        Assert.Equal((gained, false), Claim(game));
    }

    [Fact]
    public void WhatHasArrivedForATreasureStaysPromisedUntilItIsWhole()
    {
        using var game = Start();
        KeepOnly(game, "zoo");
        Own(9);
        TestCloud.Fail(which: call => call.Name == "Read" && call.Arguments[1] is "img_z10.jpg");
        Assert.Equal((0, true), Claim(game));

        TestCloud.Mend();
        game.Take(Picture(10));
        Assert.Equal((2, false), Claim(game));
    }

    [Fact]
    public void APictureThatThePlayerTakesFromUnderATreasureIsReplaced()
    {
        using var game = Start();
        KeepOnly(game, "zoo");
        DiscoveryScreenManager.SetTreasureChestDataBeforeDownload += TakeOne;
        Claim(game);
        DiscoveryScreenManager.SetTreasureChestDataBeforeDownload -= TakeOne;
        TestCloud.Settle(game);
        Assert.Equal(["img_z0", "img_z1", "img_z2", "img_z3"], Catalogue.Store.Group("zoo")!.Shown.Select(picture => picture.Photoid).Order());

        void TakeOne(TreasureProgress progress) => Catalogue.StartDownLoad(Picture(2));
    }

    [Fact]
    public void TwoChestsAndAPackDoNotDisturbEachOtherAndAChestGoesOnAfterAFailure()
    {
        using var game = Start();
        game.Take(Picture(0));
        TestCloud.Fail(which: call => call.Name == "Read" && call.Arguments[1] is "img_z2.jpg");
        List<TreasureProgress> reports = [];
        DiscoveryScreenManager.SetTreasureChestDataBeforeDownload += reports.Add;
        Catalogue.Treasures.Fetch("1");
        Catalogue.Treasures.Fetch("2");
        Catalogue.Downloads.Buy(Pack, Currency.Coins, PackPrice);
        game.Host.RunUntil(() => !Catalogue.IsTCDownlaodRunning && !Catalogue.Downloads.CheckIsAnySubCatDownloading());
        DiscoveryScreenManager.SetTreasureChestDataBeforeDownload -= reports.Add;

        Assert.Equal([new("1", 2, 3, true, true), new("2", 3, 3, true)], reports.Where(report => report.HasEnded));
        Assert.Equal(["img_z0", "img_z4", "img_z5", "img_z6"], Catalogue.Store.Group("zoo")!.Shown.Select(picture => picture.Photoid).Order());
        Assert.Equal(PictureState.Owned, Catalogue.StateOf(Pack));

        game.Restart();
        Catalogue.Treasures.Fetch("1");
        game.Host.RunUntil(() => !Catalogue.IsTCDownlaodRunning);
        Assert.Equal(["img_z1", "img_z2", "img_z3"], Catalogue.Store.Group("zoo")!.Shown.Skip(4).Select(picture => picture.Photoid).Order());
        Assert.Equal(20, FreePictureQuota.Left);
    }

    private static void KeepOnly(TestGame game, params string[] categories)
    {
        game.Browse();
        Catalogue.discoveryAllCategoryList = [.. Catalogue.discoveryAllCategoryList.Where(category => categories.Contains(category.CategoryId))];
    }

    private static void Own(int pictures) => Enumerable.Range(0, pictures).ToList().ForEach(i => Catalogue.Store.Insert(DiscoveryImageDownload.Of(Picture(i))));

    /// <summary>Tries to fetch a treasure, and answers with how many pictures the collection has gained and whether it has failed.</summary>
    private static (int Gained, bool HasFailed) Claim(TestGame game)
    {
        var (before, hasFailed) = (Catalogue.Store.ShownCount, false);
        DiscoveryScreenManager.SetTreasureChestDataBeforeDownload += Note;
        Catalogue.Treasures.Fetch("1");
        game.Host.RunUntil(() => !Catalogue.IsTCDownlaodRunning);
        DiscoveryScreenManager.SetTreasureChestDataBeforeDownload -= Note;
        return (Catalogue.Store.ShownCount - before, hasFailed);

        void Note(TreasureProgress progress) => hasFailed = progress.IsException;
    }
}
