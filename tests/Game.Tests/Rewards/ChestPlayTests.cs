using Pexlor.Benchmarks;
using static Pexlor.ChestBoxStatus;
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class ChestPlayTests
{
    private static ChestBoxController Chests => ChestBoxController.Instance;

    private static int Pieces => Chests.allRunningPuzzleData.Sum(treasure => treasure.piecesPlaced.Count);

    [Fact]
    public void AChestIsStartedWaitedForAcrossARestartAndASleepAndOpenedWithItsNewLevelLast()
    {
        using var game = AtHome(ChestBoxType.Silver, ChestBoxType.Wooden);
        game.Tap("Container_1/slot-enable", "btn_startUnlock");
        game.Restart(later: TimeSpan.FromHours(3));
        game.Host.Run(1);
        Assert.StartsWith("4:59:", Scene.Find("Container_1/slot-enable/timerTag/Label")!.Get<Text>()!.Value);

        Clock.Skip(5 * 3600);
        game.Host.Run(1.1);
        game.Tap("Container_1/slot-enable");
        game.Host.Run(10);
        Assert.Equal("ChestRewardScreen", TestGame.Top);

        var clicks = ClickThrough(game, "ChestRewardScreen");
        game.Host.Run(1);
        Assert.InRange(clicks, 5, 9);
        Assert.Equal((nameof(LevelUpScreen), 8, 2, 0), (TestGame.Top, UserProfile.TicketBalance, Pieces, Chests.GetEmptySlotIndex()));
        Assert.True(Goal(AchievementId.ChestsOpened).CanCollect);
        Assert.Equal(1, Goal(AchievementId.ChestStreak).Tier.currentScore);
    }

    [Fact]
    public void AChestWhoseArrivalIsCutShortLiesInItsSlotAfterwards()
    {
        using var game = AtHome(ChestBoxType.Silver);
        TestChests.Add(ChestBoxType.Wooden);
        game.Host.Run(0.1);
        var place = Scene.Find("Container_2/slot-enable/chest_container")!;
        Assert.InRange(place.Group().Alpha, 0, 0.99f);

        EpisodeScreen.Instance!.ShowCatalogue(atOnce: true);
        game.Host.Run(1);
        game.Tap("btn-home");
        game.Host.Run(1);
        Assert.Equal((1, Vector2.Zero), (place.Group().Alpha, place.Child("Chest")!.AnchoredPosition));
    }

    [Fact]
    public void TheSetupSaysWhyAPuzzleBringsNoChest()
    {
        using var game = TestGame.Showing("chest-no-place");
        Text Caption() => Scene.Find("Options/Reward/Caption")!.Get<Text>()!;
        Assert.Equal("txt_chestPlacesFull", Caption().Id);

        game.GoBack();
        Assert.NotNull(Chests.CollectChestBox(0));
        PieceSelectPopupFilter.Open(BoardSamples.Picture);
        Assert.Equal("txt_setupReward", Caption().Id);
    }

    [Theory]
    [InlineData(0, 9, 5, Unlocked)]
    [InlineData(1, 4, 0, Unlocked)]
    [InlineData(1, 3, 3, Locked)]
    public void TicketsOpenTheChestInTheSlotAtThePriceShownEvenAfterAPause(int slot, int tickets, int left, ChestBoxStatus status)
    {
        using var game = AtHome(ChestBoxType.Silver, ChestBoxType.Wooden);
        UserProfile.ResetTickets(tickets);
        Chests.UnlockChestBox(0);
        Clock.Skip(3.5 * 3600);
        game.Tap($"Container_{slot + 1}/slot-enable");
        Runtime.Pause();
        Clock.Skip(2 * 3600);
        Runtime.Resume();
        game.Host.Run(2);
        game.Tap("btn_openNow");
        Assert.Equal(status == Locked, TestGame.Top == nameof(ShopScreenTickets));
        game.CrashAndRestart();

        Assert.Equal((left, status), (UserProfile.TicketBalance, Chests.allChestBoxes[slot].status));
    }

    [Fact]
    public void AChestFoundReadyStaysSoWhateverDateTheNextStartHas()
    {
        using var game = AtHome(ChestBoxType.Wooden);
        Chests.UnlockChestBox(0);
        game.Restart(later: TimeSpan.FromHours(5));
        game.Restart(later: TimeSpan.FromHours(-4));
        Assert.Equal(Unlocked, Chests.allChestBoxes[0].status);
    }

    [Fact]
    public void AnotherChestThatGetsReadyLeavesThePopupOpenWithWhatIsPossibleThen()
    {
        using var game = AtHome(ChestBoxType.Silver, ChestBoxType.Wooden);
        Chests.UnlockChestBox(0);
        game.Tap("Container_2/slot-enable");
        Assert.Null(Scene.Find("btn_startUnlock"));
        Clock.Skip(Chests.allChestBoxes[0].remainingTime.TotalSeconds);
        game.Host.Run(2);
        game.Tap("btn_startUnlock");
        Assert.Equal([Unlocked, Unlocking], Chests.allChestBoxes.Take(2).Select(chest => chest.status));
    }

    [Fact]
    public void AnOpeningGrantsAllOrNothing() => TestGame.CrashAtEveryStep(
        () => TestChests.Add(ChestBoxType.Platinum, Unlocked),
        () => Chests.CollectChestBox(0),
        () =>
        {
            Chests.CollectChestBox(0);
            Assert.Equal((310, 8, 2, 2), (UserProfile.CoinBalance, UserProfile.TicketBalance, Profile.userData.UserRank, Pieces));
        });

    [Fact]
    public void TheFirstPuzzlesChestLeadsHomeAndIsOpenedByTheHandWithTheWelcomeBesideIt()
    {
        using var game = TestGame.Showing("home");
        ChestHelp.IsAskedFor = true;
        StackManager.Instance.SpawnUIScreen(DownloadMorePuzzleScreen.ScreenName);
        CompletionSamples.OpenAlmostSolved(new(BoardSamples.Picture, 24));
        game.Host.Run(1);
        GamePlay.Instance!.PlusPower(GamePlay.Instance.Board.Tray[0]);
        game.Host.RunUntil(() => Scene.Find<WonChest>() is not null, 30);
        Assert.Null(Chests.WinSoloChest(24, rotates: false));
        game.Host.Run(6);
        game.Tap("btn_collect");
        game.Host.Run(1);
        game.GoBack();
        Assert.True(TestGame.Top == EpisodeScreen.ScreenName && EpisodeScreen.Instance!.IsChestHelpShown);

        game.CrashAndRestart();
        ChestHelp.IsAskedFor = true;
        game.Host.Run(1);
        ClickAnywhere(game);
        ClickAnywhere(game);
        ClickAnywhere(game);
        Assert.Equal((EpisodeScreen.ScreenName, Unlocking), (TestGame.Top, Chests.allChestBoxes[0].status));
        game.Host.Run(6);
        ClickAnywhere(game);
        ClickThrough(game, "ChestRewardScreen");
        game.Host.Run(1);

        Assert.True(EpisodeScreen.Instance!.isCheckBoxHelpOver() && InputController.canInput);
        Assert.Equal(450, Assert.Single(Chests.allChestBoxes, chest => !chest.IsFree).Amount(ChestBoxRewardType.coin));

        // No match was ever played, so it comes from no room.
        game.Tap("Container_2/slot-enable");
        Assert.Equal((Chest_UnlockScreen.ScreenName, null), (TestGame.Top, Scene.Find("Origin")));
    }

    [Fact]
    public void TheVeryFirstMatchBringsTheWelcomeEvenWhenLostAndNoMoreUntilItIsExplained()
    {
        using var game = new TestGame();
        ChestHelp.IsAskedFor = true;
        var first = Chests.WinMatchChest(hasWon: false);
        Assert.Equal((450, true), (first.Chest!.Amount(ChestBoxRewardType.coin), first.BeginsHelp));
        Assert.Null(Chests.WinMatchChest(hasWon: true).Chest);

        ChestHelp.Finish();
        Assert.Null(Chests.WinMatchChest(hasWon: false).Chest);
        Assert.Equal(1, Chests.WinMatchChest(hasWon: true).Chest!.slotId);
    }

    [Fact]
    public void AMatchsChestIsInItsSlotBeforeTheResultAndAfterAKill()
    {
        using var game = AtHome(ChestBoxType.Gold);
        MatchSamples.Open(TestBoard.Plain(24)).GameCompleteWhenOtherPlayerLeft();
        Assert.Equal((Locked, false), (Chests.allChestBoxes[1].status, Chests.allChestBoxes[1].isSinglePlayer));
        game.Host.RunUntil(() => Scene.Find<WonChest>() is not null);

        game.CrashAndRestart();
        Assert.Equal([Locked, Locked, Empty, Empty], Chests.allChestBoxes.Select(chest => chest.status));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    public void AWonMatchWithoutAFreeSlotSaysSoAndLetsNothingFallIntoTheButton(int chests)
    {
        using var game = AtHome([.. Enumerable.Repeat(ChestBoxType.Wooden, chests)]);
        var result = MatchSamples.WonResult();
        result.Add(Chests.WinMatchChest(hasWon: true));
        WinnerScreen.Open(result);
        var hasFallen = false;
        for (var step = 0; step < 60; step++)
        {
            game.Host.Run(0.1);
            hasFallen |= Scene.Find("ChestInFlight") is not null;
        }

        Assert.Equal((chests == 4, chests < 4), (Scene.Find<WonChest>()!.Node.Child("Name")!.Get<Text>()!.Id == "txt_chestPlacesFull", hasFallen));
    }

    [Fact]
    public void TheDevelopersPanelTakesAChestThroughItsLifeForNothingAndForgetsAll()
    {
        using var game = TestGame.Showing("chest-panel");
        var (coins, tickets) = (UserProfile.CoinBalance, UserProfile.TicketBalance);
        game.Tap("btn_add", "btn_add", "Slot1", "Slot1", "Slot1");
        Assert.Equal([Locked, Received, Empty, Empty], Chests.allChestBoxes.Select(chest => chest.status));
        Assert.Equal((coins + 50, tickets, 1), (UserProfile.CoinBalance, UserProfile.TicketBalance, Pieces));

        game.Tap("btn_reset");
        game.Restart();
        Assert.Equal((true, 0, 0), (Chests.allChestBoxes.All(chest => chest.IsFree), Pieces, ChestFamily.ChestsWon));
    }

    [Fact]
    public void TheFirstMatchsResultPointsHomeWhereItsChestWaits()
    {
        using var game = TestGame.Showing("chest-first-match");
        game.Host.RunUntil(() => Scene.Find("ChestHelpObj") is not null);
        game.Host.Run(0.5);
        ClickAnywhere(game);
        game.Host.Run(1);

        Assert.Equal((EpisodeScreen.ScreenName, true), (TestGame.Top, EpisodeScreen.Instance!.IsChestHelpShown));
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(2, false)]
    [InlineData(4, true)]
    public void AMatchPlayedFromTheHomeBringsOneChestThatOpens(int players, bool isFirst)
    {
        using var game = isFirst ? TestGame.Showing("home") : AtHome();
        ChestHelp.IsAskedFor = true;
        Prefs.SetInt("isFirstTimeYouWin", isFirst ? 0 : 2);
        Profile.SetNickname("Anna");
        game.Host.Play(new MatchRobot(new RobotOptions(0) { Players = players }) { Thinking = 0 }.FromTheHome());
        var chest = Assert.Single(Chests.allChestBoxes, chest => !chest.IsFree);
        Assert.NotNull(WinnerScreen.Instance!.Node.GetBelow<WonChest>());
        if (isFirst)
        {
            game.Host.RunUntil(() => Scene.Find("ChestHelpObj") is not null);
            game.Host.Run(0.5);
            ClickAnywhere(game);
            game.Host.Run(1);
            Assert.True(TestGame.Top == EpisodeScreen.ScreenName && EpisodeScreen.Instance!.IsChestHelpShown);
            ClickAnywhere(game);
            ClickAnywhere(game);
        }
        else
        {
            game.CrashAndRestart();
            game.Tap("Container_1/slot-enable", "btn_startUnlock");
        }

        Assert.Equal(Unlocking, Assert.Single(Chests.allChestBoxes, chest => !chest.IsFree).status);
        var coins = UserProfile.CoinBalance;
        Clock.Skip(isFirst ? 6 : 8 * 3600);
        game.Host.Run(2);
        game.Tap(isFirst ? "blackBG" : "Container_1/slot-enable");
        ClickThrough(game, "ChestRewardScreen");
        Assert.True(Chests.allChestBoxes[0].IsFree && UserProfile.CoinBalance >= coins + chest.Amount(ChestBoxRewardType.coin));
    }

    [Fact]
    public void AFullTreasureIsClaimedAfterAFailureAndItsPicturesJoinTheCollection()
    {
        using var game = AtHome();
        TestChests.Add(ChestBoxType.Gold, Unlocked, pieces: 16);
        game.Tap("Container_1/slot-enable");
        ClickThrough(game, "ChestRewardScreen");
        Assert.NotNull(StackManager.Instance.Find(PuzzlePiecesScreen.ScreenName));

        game.Restart();
        Assert.True(Scene.Find("puzzlePieceButton/Badge")!.IsActive);
        game.Tap("puzzlePieceButton");
        Platform.Current.Online = false;
        game.Tap("btn_downloadNow");
        Assert.Equal(ConnectionLost.ScreenName, TestGame.Top);
        Platform.Current.Online = true;
        game.GoBack();
        game.Tap("btn_downloadNow");
        game.Host.RunUntil(() => TestGame.Top == nameof(PuzzlePieceDisplayScreen));
        game.Restart();

        Assert.Equal((3, PuzzleStatus.downloaded), (DiscoveryScreenManager.Instance.Store.All.Count(), Chests.allRunningPuzzleData[0].status));
        game.Tap("btn-friends");
        Assert.NotNull(Scene.Find("Treasure_running_2"));
        game.Tap(Scene.Find("NewObj_notification")!.Parent!);
        Assert.Empty(Chests.Badge_Categories);
    }

    [Fact]
    public void ATreasureIsMarkedRedOnlyOnceItCanBeOpened()
    {
        using var game = TestGame.Showing("chests");
        Assert.Equal((false, "9/15"), (Scene.Find("puzzlePieceButton")!.Child("Badge")!.IsActive, Scene.Find("puzzlePieceButton/Progress/Label")!.Get<Text>()!.Value));
    }

    [Fact]
    public void ATreasurePaysForThePicturesThatThereAreNoMoreOf()
    {
        using var game = TestGame.Showing("treasure-full");
        var catalogue = DiscoveryScreenManager.Instance;
        game.Browse();
        catalogue.discoveryAllCategoryList = [.. catalogue.discoveryAllCategoryList.Where(category => category.CategoryId == "harbour")];
        var (offered, coins) = (catalogue.discoveryAllCategoryList[0].PhotoCount, UserProfile.CoinBalance);
        FirebaseController.remoteConfig.chest_puzzle_imagedownload_count = offered + 4;
        game.Tap("btn_downloadNow");
        game.Host.RunUntil(() => TestGame.Top == nameof(PuzzlePieceDisplayScreen));

        Assert.Equal((offered, coins + 200), (catalogue.Store.ShownCount, UserProfile.CoinBalance));
        Assert.Contains(" 200 ", Scene.Find("txt_msg")!.Get<Text>()!.Value);
        Assert.Equal(PuzzleStatus.downloaded, Chests.allRunningPuzzleData[0].status);

        // The next one promises no pictures any more.
        catalogue.discoveryAllCategoryList = [.. catalogue.discoveryAllCategoryList.Where(category => category.CategoryId == "harbour")];
        TestChests.Add(ChestBoxType.Gold, Unlocked, pieces: 15);
        Chests.CollectChestBox(0);
        StackManager.Instance.SpawnUIScreen(PuzzlePiecesScreen.ScreenName);
        game.Host.Step();
        Assert.Equal("txt_treasureCoins", Scene.Find("txt-msg")!.Get<Text>()!.Id);
        game.Host.Click("btn_downloadNow");
        Assert.Equal("Fetching …", Scene.Find("btn_downloadNow/Label")!.Get<Text>()!.Value);
    }

    [Fact]
    public void ADayLaterTheVipsChestAndGiftWaitAndEachComesOnce()
    {
        using var game = AtHome();
        game.Restart(later: TimeSpan.FromHours(25));
        game.Host.Run(2);
        Assert.Equal((EpisodeScreen.ScreenName, ChestBoxType.VIP), (TestGame.Top, Chests.allChestBoxes[0].type));

        game.Tap("btn-vip", "Box2/btn-claim");
        for (var round = 0; round < 3; round++)
        {
            game.GoBack();
            game.Tap($"Cards/Card{round + 1}");
            game.Host.Run(6);
        }

        game.Tap("btn-great");
        Assert.Equal((1100, 25), (UserProfile.CoinBalance, UserProfile.TicketBalance));
        game.Tap("Box4/btn-claim");
        ClickThrough(game, "ChestRewardScreen_VIP");
        game.Host.Run(2);

        Assert.DoesNotContain(Scene.Find(SubscriptionGiftPack.ScreenName)!.Tree(), node => node is { Name: "btn-claim", IsActive: true });
        Assert.Equal((0, 0f), (Chests.GetEmptySlotIndex(), Goal(AchievementId.TicketsCollected).Tier.currentScore));
    }

    [Fact]
    public void AGiftThatFallsDueBeforeThePlayersEyesOpensByItself()
    {
        using var game = AtHome();
        SubscriptionController.Week.Start(TimeSpan.FromSeconds(3));
        game.Host.Run(5);
        Assert.Equal((SubscriptionRewardAnim.ScreenName, 7), (TestGame.Top, (int)Math.Round(SubscriptionController.Week.Remaining.TotalDays)));
    }

    [Fact]
    public void NoKillRepeatsAGiftOrAVipChest() => TestGame.CrashAtEveryStep(
        () =>
        {
            Prefs.SetString("VIP_Chest_Rewards", "coin_7");
            SubscriptionController.Week.Start(TimeSpan.Zero);
            SubscriptionController.Day.Start(TimeSpan.Zero);
        },
        ClaimBoth,
        () =>
        {
            ClaimBoth();
            Assert.Equal((1107, 1), (UserProfile.CoinBalance, SubscriptionController.GiftsTaken));
        });

    private static void ClaimBoth()
    {
        SubscriptionController.Instance.ClaimWeeklyGift();
        SubscriptionController.Instance.ClaimDailyChest();
    }

    private static TestGame AtHome(params ChestBoxType[] chests)
    {
        var game = TestGame.Showing("home");
        ChestHelp.Finish();
        Array.ForEach(chests, type => TestChests.Add(type));
        game.Host.Run(1);
        return game;
    }

    private static void ClickAnywhere(TestGame game)
    {
        var corner = new Vector2(20, 20);
        Input.Press(corner);
        Input.Release(corner);
        game.Host.Run(0.6);
    }

    private static int ClickThrough(TestGame game, string screen)
    {
        Assert.Equal(screen, TestGame.Top);
        var clicks = 0;
        for (; TestGame.Top == screen; clicks++)
        {
            Assert.True(clicks < 15, "The opening does not end.");
            game.Host.Press(Key.Space);
            game.Host.Run(0.1);
        }

        return clicks;
    }
}
