using static Pexlor.Tests.TestAccount;
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

/// <summary>One account on two devices, which are played in turn.</summary>
public sealed class TwoDevicesTests : IDisposable
{
    private readonly string common = Directory.CreateTempSubdirectory("pexlor-common-").FullName;

    private string Store => Path.Combine(common, "store.db");

    public void Dispose() => Directory.Delete(common, recursive: true);

    [Fact]
    public void ADeviceThatWasClosedOverAnOpenPuzzleUndoesNothing()
    {
        using var desktop = Start(Store);
        var code = desktop.SignIn("Anna");
        var coins = UserProfile.CoinBalance;
        BoardSamples.Open(new(BoardSamples.Picture, 24), locked: 0.2f, loose: 2);
        desktop.Host.Run(30);
        Profile.RecordRun(longestStreak: 2, longestCombo: 7);
        var now = desktop.Leave();

        using var laptop = Start(Store);
        laptop.SignIn("Anna", code);
        UserProfile.AddCoins(500);
        Profile.SetNickname("Annie");
        Profile.RecordRun(longestStreak: 9, longestCombo: 5);
        laptop.Rest();
        laptop.Leave();

        desktop.Return(now);
        desktop.Rest();
        Assert.Equal((coins + 500, "Annie"), (UserProfile.CoinBalance, Profile.userData.UserNickName));
        Assert.Equal((9, 7), (Profile.userData.LongestStreak, Profile.userData.LongestCombo));
        Assert.InRange(Profile.userData.TotalPlayedTime, 30, 60);
        Assert.Equal(Profile.userData.TotalPlayedTime, (float)TestCloud.ProfileRow(desktop).Number("TotalPlayedTime"));
    }

    [Fact]
    public void TheLastNicknameTypedHoldsWhicheverComputerIsAhead()
    {
        using var desktop = Start(Store);
        var code = desktop.SignIn("Anna Berg");
        Profile.userData.UserRank = 9;
        UserProfile.AddCoins(1);
        desktop.Rest();
        var now = desktop.Leave();

        using var laptop = Start(Store);
        Profile.SetNickname("Guest of honour");
        laptop.SignIn("Anna Berg", code);
        Assert.Equal("Anna Berg", Profile.userData.UserNickName);
        Profile.SetNickname("Annie");
        laptop.Rest();
        now = laptop.Leave();

        desktop.Return(now);
        desktop.Rest();
        Assert.Equal((9, "Annie"), (Profile.userData.UserRank, Profile.userData.UserNickName));
        Platform.Current.Online = false;
        Profile.SetNickname("Ann");
        now = desktop.Leave();

        laptop.Return(now);
        Profile.userData.UserRank = 12;
        UserProfile.AddCoins(1);
        laptop.Rest();
        now = laptop.Leave();

        // What was typed without a connection is later than what the row has, and an empty name is no name.
        desktop.Return(now);
        desktop.Rest();
        Assert.Equal((12, "Ann", "Ann"), (Profile.userData.UserRank, Profile.userData.UserNickName, TestCloud.ProfileRow(desktop).Text("UserNickName")));
        now = desktop.Leave();
        laptop.Return(now);
        laptop.Rest();
        Assert.Equal("Ann", Profile.userData.UserNickName);
        now = laptop.Leave();
        desktop.Return(now);
        var unnamed = TestCloud.ProfileRow(desktop).With(new() { ["UserNickName"] = "", ["UserRank"] = 13 });
        TestCloud.Ask(desktop, backEnd => backEnd.Put(Tables.UserProfile, unnamed));
        desktop.Restart();
        desktop.Rest();
        Assert.Equal((13, "Ann"), (Profile.userData.UserRank, Profile.userData.UserNickName));
    }

    [Fact]
    public void TheLastPortraitChosenHoldsWhicheverComputerIsAhead()
    {
        using var desktop = Start(Store);
        var code = desktop.SignIn("Anna");
        Platform.Current.Online = false;
        Profile.userData.UserRank = 9;
        UserProfile.AddCoins(1);
        var now = desktop.Leave();

        using var laptop = Start(Store);
        laptop.SignIn("Anna", code);
        Choose("2");
        laptop.Rest();
        now = laptop.Leave();

        desktop.Return(now);
        desktop.Rest();
        Assert.Equal((9, "owl", 2), (Profile.userData.UserRank, Profile.playerDisplayImage, TestCloud.ProfileRow(desktop).Int("AvtarId")));
        Platform.Current.Online = false;
        Choose("3");
        now = desktop.Leave();

        laptop.Return(now);
        Profile.userData.UserRank = 12;
        UserProfile.AddCoins(1);
        laptop.Rest();
        now = laptop.Leave();

        // What was chosen without a connection is later than what the row has.
        desktop.Return(now);
        desktop.Rest();
        Assert.Equal((12, "cat", 3), (Profile.userData.UserRank, Profile.playerDisplayImage, TestCloud.ProfileRow(desktop).Int("AvtarId")));

        // An older version did not note which portrait the row has.
        Platform.Current.Online = false;
        Choose("4");
        now = desktop.Leave();
        desktop.Return(now, () => Prefs.SetString(SharedSums.AgreedKey, Prefs.GetString(SharedSums.AgreedKey).Replace(" VIPAvtarId:3", "")));
        Assert.Null(SharedSums.AgreedPortrait);
        desktop.Rest();
        Assert.Equal(("bear", 4), (Profile.playerDisplayImage, TestCloud.ProfileRow(desktop).Int("AvtarId")));

        static void Choose(string portrait) => Profile.UseAvatar(Profile.avatarDetails.Find(avatar => avatar.avatarId == portrait)!);
    }

    [Fact]
    public void SigningInAgainShowsWhatTheOtherComputerHasEarned()
    {
        using var game = Start(Store);
        var code = game.SignIn("Anna");
        var coins = UserProfile.CoinBalance;
        Social.Logout();
        TestCloud.PlayElsewhere(game, coins: 700);
        game.SignIn("Anna", code);
        Assert.Equal(coins + 700, UserProfile.CoinBalance);
    }

    [Theory]
    [InlineData(7)]
    [InlineData(1)]
    public void AGuestWhoSignsInAddsToTheAccountAndTakesNothingAway(int guestLevel)
    {
        using var desktop = Start(Store);
        var code = desktop.SignIn("Anna");
        Profile.userData.UserRank = 5;
        UserProfile.Grant(new(10_000, 90, 2));
        desktop.Rest();
        var annas = Stock;
        var now = desktop.Leave();

        using var laptop = Start(Store);
        Profile.userData.UserRank = guestLevel;
        UserProfile.Grant(new(3000, 20, 1));
        laptop.SignIn("Anna", code);
        Payout both = new(annas.Coins + 3000, annas.Tickets + 20, annas.Hints + 1);
        Assert.Equal((both, Math.Max(5, guestLevel)), (Stock, Profile.userData.UserRank));
        laptop.CrashAndRestart();
        laptop.Rest();
        Assert.Equal(both, Stock);
        laptop.Leave();

        desktop.Return(now);
        desktop.Rest();
        Assert.Equal((both, Math.Max(5, guestLevel)), (Stock, Profile.userData.UserRank));
    }

    [Fact]
    public void AnAccountsOwnProfileIsNoGuestsEvenWithoutItsPreferences()
    {
        using var desktop = Start(Store);
        desktop.SignIn("Anna");
        UserProfile.Grant(new(10_000, 90, 2));
        desktop.Rest();
        var annas = (Stock, Social.meId, Social.meName);
        for (var loss = 0; loss < 2; loss++)
        {
            desktop.Restart(prepare: Prefs.DeleteAll);
            desktop.Rest();
            desktop.Rest();
            Assert.Equal((annas, true), ((Stock, Social.meId, Social.meName), Social.IsUserLoggedIn()));
        }
    }

    [Fact]
    public void TwoComputersThatMoveToAnotherStoreKeepWhatTheyHave()
    {
        var (settings, move) = (Path.Combine(DataBaseManager.Folder, "settings.txt"), $"STORE = {Path.Combine(common, "other.db")}");
        using var desktop = Start(Store);
        var code = desktop.SignIn("Anna");
        UserProfile.Grant(new(10_000, 90, 2));
        desktop.Rest();
        var annas = Stock;
        var now = desktop.Leave();
        using var laptop = Start(Store);
        laptop.SignIn("Anna", code);
        laptop.Leave();

        foreach (var computer in (TestGame[])[desktop, laptop, desktop, laptop])
        {
            computer.Return(now = now.AddHours(1), () => SafeFile.Write(settings, move));
            computer.Rest();
            Assert.Equal((annas, true), (Stock, Social.IsUserLoggedIn()));
            computer.Leave();
        }
    }

    [Theory]
    [InlineData(9)]
    [InlineData(1)]
    public void AGuestBringsAllThatWasPaidForIntoTheAccount(int guestLevel)
    {
        AccountCode code;
        using (var desktop = Start(Store))
        {
            code = desktop.SignIn("Anna");
            Profile.userData.UserRank = 5;
            Buy("6", "7");
            Collect(AchievementId.SignedIn);
            desktop.Rest();
        }

        using var laptop = Start(Store);
        Profile.userData.UserRank = guestLevel;
        Buy("8", "8");
        Profile.AddTrack("4");
        Collect(AchievementId.PuzzlesSolved);
        laptop.SignIn("Anna", code);
        laptop.Restart();
        laptop.Rest();

        Assert.All(["6", "8"], id => Assert.True(Profile.avatarDetails.Find(avatar => avatar.avatarId == id)!.IsBought));
        Assert.All(["7", "8"], id => Assert.True(Profile.BGDetails.Find(table => table.backgroundId == id)!.IsBought));
        Assert.True(Profile.OwnsTrack("4"));
        Assert.Equal((1, 1), (Goal(AchievementId.SignedIn).star, Goal(AchievementId.PuzzlesSolved).star));

        static void Buy(string avatar, string table)
        {
            (Profile.userData.CoinBalance, Profile.userData.TicketBalance) = (90_000, 900);
            Assert.True(Profile.TryBuy(Profile.avatarDetails.Find(item => item.avatarId == avatar)!));
            Assert.True(Profile.TryBuy(Profile.BGDetails.Find(item => item.backgroundId == table)!));
        }

        static void Collect(AchievementId id)
        {
            Profile.UpdateAchievementsProgress(id, 100);
            Assert.NotNull(Profile.UpdateAchievementsData(id));
        }
    }

    [Fact]
    public void PicturesPaidForOnOneDeviceComeToTheOther()
    {
        DiscoveryALLDataImageList picture = TestCatalogue.Picture(1), ofPack = TestCatalogue.Pack.Holding(DiscoveryData.From(name => TestCatalogue.Entry("img_a4", "apes", 9, PriceTag.Coins, 60).Text(name)));
        using var desktop = Start(Store);
        var code = desktop.SignIn("Anna");
        var now = desktop.Leave();

        using var laptop = Start(Store);
        laptop.Stock([TestCatalogue.Category("zoo", "Zoo", 1)], [TestCatalogue.Entry("img_z1", "zoo", 1), TestCatalogue.Entry("img_a4", "apes", 1)]);
        laptop.SignIn("Anna", code);
        TestCatalogue.UseUpQuota();
        Assert.All([picture, ofPack], bought => Assert.True(TestCatalogue.Catalogue.Downloads.Buy(bought, Currency.Coins, 60)));
        laptop.Rest();
        laptop.Leave();

        desktop.Return(now);
        desktop.Rest();
        Assert.All([picture, ofPack], bought => Assert.Equal(PictureState.ToFetchAgain, TestCatalogue.Catalogue.StateOf(bought)));
    }

    [Fact]
    public void AWonLevelEventIsNotOverBeforeItsRewardsAreSaved()
    {
        using var desktop = Start(Store);
        desktop.SignIn("Anna");
        LevelEventSamples.Join(7, won: 7);
        desktop.Rest();
        desktop.CrashDuring(() =>
        {
            LevelTournamentManager.Instance.CollectFinalRewards();
            TestCloud.Settle(desktop);
        }, 0);

        desktop.Rest();
        Assert.NotEmpty(LevelTournamentManager.Instance.CollectFinalRewards());
    }

    [Fact]
    public void ALevelEventThatWasWonOnOneDeviceIsOverOnTheOther()
    {
        using var desktop = Start(Store);
        var code = desktop.SignIn("Anna");
        LevelEventSamples.Join(7, won: 7);
        var now = desktop.Leave();

        using var laptop = Start(Store);
        laptop.SignIn("Anna", code);
        LevelEventSamples.Join(7, won: 7);
        Assert.NotEmpty(LevelTournamentManager.Instance.CollectFinalRewards());
        laptop.Rest();
        var coins = UserProfile.CoinBalance;
        laptop.Leave();

        desktop.Return(now);
        desktop.Rest();
        Assert.Empty(LevelTournamentManager.Instance.CollectFinalRewards());
        Assert.Equal((coins, false), (UserProfile.CoinBalance, LevelTournamentManager.Instance.IsTournamentActivated));
    }
}
