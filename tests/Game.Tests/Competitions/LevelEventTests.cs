using Pexlor.BackEnd;
using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

public sealed class LevelEventTests
{
    /// <summary>The first noon of an event of seven levels; three days of rest follow it, and then one of fifteen.</summary>
    private static readonly DateTime Noon = new(2027, 7, 2, 12, 0, 0, DateTimeKind.Utc);

    private static LevelTournamentManager Manager => LevelTournamentManager.Instance;

    private static string Shown(string screen) => StackManager.Instance.Find(screen)!.GetBelow<LevelPath>()!.CurrentProgress.Value;

    [Theory]
    [InlineData(7, "WWL", 0)]
    [InlineData(15, "WWL", 2)]
    [InlineData(7, "LWWLW", 1)]
    [InlineData(7, "WWQ", 0)]
    [InlineData(7, "WVW", 2)]
    [InlineData(7, "WwlW", 2)]
    [InlineData(15, "WwlQW", 3)]
    [InlineData(7, "WWWWWWWLW", 7)]
    public void MatchesCountAsLevels(int levels, string matches, int won)
    {
        using var game = new TestGame();
        LevelEventSamples.Join(levels);
        Play(matches);
        game.CrashAndRestart();
        Manager.StartTournamentLevels();
        Assert.Equal(won, Manager.GetCurrentProgressStatus());
    }

    [Fact]
    public void MatchPicturesThatCannotBeHadKeepNobodyFromTheNextLevel()
    {
        using var game = Showing("home");
        LevelEventSamples.Join(7);
        Prefs.SetInt(MatchPictures.ChoicesKey, 10);
        TestCloud.Fail(Failure.Missing, call => call.Name == "Read");
        StackManager.Instance.SpawnUIScreen("LevelTournament_7_Intro");
        game.Host.Run(3);
        game.Tap("Card/btn_play");
        Assert.Equal(MatchFlow.RoomsForTwo, Top);
    }

    [Fact]
    public void BothEventsAreJoinedWonAndFollowedByTheNextWithoutARestart()
    {
        using var game = StartAsPlayer();
        game.Host.RunUntil(() => Manager.IsRunning);
        game.GoBack();
        game.Tap("btn-shop", "btn-home");
        game.Host.RunUntil(() => Top == "LevelTournament_7_Start");
        Dismiss(game, "btn_ok");
        var id = LevelEventStore.Id.TryParseInt();
        game.Tap("btn_7LevelTournament", "Card/btn_play");
        Assert.Equal("0 / 7", Shown(MatchFlow.RoomsForTwo));

        Play("WWWWWW");
        var (coins, tickets) = WinOnTheBoard(game, "LevelTournament_7_Rewards");
        Assert.Equal((50, 10, 10), (coins, tickets, MoreCoinsRewardTimer.Instance.Percentage));
        Assert.Equal(1, UserProfile.Instance.FindAchievement(AchievementId.ShortTournaments)!.Tier.currentScore);
        GoHome(game);
        Manager.LookForEvent();
        var row = TestCloud.Ask(game, backEnd => backEnd.Get(Tables.LevelTournaments, new("Id", id)))!;
        Assert.Equal((1, 1, 1), (row.Int("TotalUsers"), row.Int("TournamentButtonClick"), row.Int("Total_Completed")));
        Assert.False(Manager.IsTournamentActivated);

        game.Host.Away(TimeSpan.FromDays(3).TotalSeconds);
        game.Host.Run(2);
        Prefs.SetInt("IshomeNotificationShow", 1);
        Manager.LookForEvent();
        game.Host.Run(2);
        Assert.Equal((false, false, 1), (Manager.IsTournamentActivated, Manager.Counts(isAgainstOneStranger: true), Prefs.GetInt("IshomeNotificationShow")));
        Assert.DoesNotContain(EpisodeScreen.Instance!.Node.Tree(), node => node is { Name: "btn_7LevelTournament" or "btn_15LevelTournament", IsActive: true });

        game.Host.Away(TimeSpan.FromDays(3).TotalSeconds);
        game.Host.RunUntil(() => Manager.IsRunning);
        Assert.Equal(0, Prefs.GetInt("IshomeNotificationShow"));
        Prefs.SetInt(LevelEventStore.GreetedKey, 1);
        GoHome(game);
        Play("WWW");
        Assert.Equal((60, 0), WinOnTheBoard(game, "LevelTournament_15_LevelReward"));
        Assert.Equal("ticket_3_10,coin_250_0,ticket_10_0", Prefs.GetString("LevelTournamentRewardsDetails"));
        GoHome(game);
        Play("WWWWWWWWWW");
        Assert.Equal((0, 3), WinOnTheBoard(game, "LevelTournament_15_LevelReward"));
        Assert.Equal((250, 10), GainOf(game, "LevelTournament_15_Rewards"));

        var player = DataBaseManager.Instance.UniqueId;
        row = TestCloud.Ask(game, backEnd => backEnd.Get(Tables.UserProfile, new("UniqueId", player)))!;
        Assert.Equal((1, 1, 0), (row.Int("Level_7_Tournament"), row.Int("Level_15_Tournament"), row.Int("Level_7_Tournament_Total_Retries", -1)));
    }

    [Fact]
    public void AnEventFinishedBeforeItsEndPaysAfterItAndTheNextIsJoinedOnceThatIsReported()
    {
        using var game = StartAsPlayer();
        game.Host.RunUntil(() => Manager.IsRunning);
        Play("WWWWWWW");
        var tickets = UserProfile.BalanceOf(Currency.Tickets);
        game.Restart(later: TimeSpan.FromDays(3), () => TestCloud.Fail(Failure.Refused, call => call is { Name: "Update", Target: Tables.LevelTournaments }));
        game.Host.RunUntil(() => Top == "LevelTournament_7_Rewards");
        game.Host.Run(5);
        Assert.Equal((tickets + 10, false), (UserProfile.BalanceOf(Currency.Tickets), Manager.IsTournamentActivated));

        // The week has ended too, and neither result keeps the other waiting.
        game.GoBack();
        game.Host.RunUntil(() => WeeklyTournamentController.Instance.IsOpen, seconds: 5);

        TestCloud.Mend();
        game.Host.Step(TimeSpan.FromHours(1).TotalSeconds);
        game.Host.Run(1);
        Assert.Equal(0, Prefs.GetInt(LevelEventStore.UnreportedKey));
        game.Host.Away(TimeSpan.FromDays(3).TotalSeconds);
        game.Host.RunUntil(() => Manager.IsRunning);
        Assert.Equal(("Level_15", tickets + 10), (TournamentManager.GetCurrentRunningLevelTournamentName(), UserProfile.BalanceOf(Currency.Tickets)));
    }

    [Theory]
    [InlineData(7, 7, 50)]
    [InlineData(15, 4, 60)]
    public void AKillDuringTheGiftPaysItOnce(int levels, int won, int prize)
    {
        var coins = 0;
        CrashAtEveryStep(
            () =>
            {
                LevelEventSamples.Join(levels, won, rank: 20);
                coins = UserProfile.CoinBalance;
                SafeFile.Flush();
            },
            Collect,
            () =>
            {
                Collect();
                Assert.Equal((coins + prize, false), (UserProfile.CoinBalance, Manager.IsRewardDue));
            });

        static void Collect() => _ = Manager.CollectLevelRewards().Count + Manager.CollectFinalRewards().Count;
    }

    [Fact]
    public void ALostRunIsWoundBackAndExplainedOnce()
    {
        using var game = new TestGame();
        LevelEventSamples.Join(7, won: 2, rank: 20);
        LoseOnTheBoard();
        Assert.Equal("2 / 7", Shown(nameof(WinnerScreen)));
        Assert.True(WinnerScreen.Instance!.Node.Find("Buttons/btn_play")!.ActiveSelf);
        game.Host.RunUntil(() => Top == "LevelTournament_Loss");
        Assert.Equal(("0 / 7", 0, false), (Shown(nameof(WinnerScreen)), Manager.GetCurrentProgressStatus(), IsCrowned()));
        Dismiss(game, "btn_ok");
        game.Host.RunUntil(IsCrowned);

        StackManager.Instance.Close(WinnerScreen.Instance!.Node);
        Play("W");
        LoseOnTheBoard();
        game.Host.Run(4);
        Assert.Equal((nameof(WinnerScreen), "0 / 7"), (Top, Shown(Top)));

        static bool IsCrowned() => WinnerScreen.Instance!.Node.Find("MPlayerTwo/UserRight/Crown")!.ActiveSelf;

        void LoseOnTheBoard()
        {
            MatchSamples.Open(TestBoard.Plain(24)).LoseByDisconnection();
            game.Host.RunUntil(() => Top == nameof(WinnerScreen));
            game.Host.Run(0.2);
        }
    }

    [Fact]
    public void TheIntroTellsOfARunLostWithTheWindowAndClosesWhenTimeIsUp()
    {
        using var game = Showing("levels-home");
        Play("WWQ");
        game.Tap("btn_7LevelTournament");
        game.Host.RunUntil(() => Top == "LevelTournament_Loss");
        Dismiss(game, "btn_ok");
        Assert.Equal("0 / 7", Shown("LevelTournament_7_Intro"));

        game.Host.Away(TimeSpan.FromHours(53).TotalSeconds);
        game.Host.RunUntil(() => StackManager.Instance.Find("LevelTournament_7_Intro") is null, seconds: 2);
    }

    [Fact]
    public void ABeginnerWaitsAndIsGreetedAfterTheLevelThatAdmitsThem()
    {
        using var game = Showing("home");
        LevelEventSamples.Join(7, rank: 2);
        Prefs.DeleteKey(LevelEventStore.GreetedKey);
        game.Tap("btn_7LevelTournament");
        Assert.Contains("level\u00A03", Scene.Find("Card/Words")!.Get<Text>()!.Value);
        game.GoBack();

        UserProfile.Instance.userData.currentLevelAchievedExPoints = LevelTable.XpToLeave(2) - 1;
        MatchSamples.Open(TestBoard.Plain(24)).GameCompleteWhenOtherPlayerLeft();
        game.Host.RunUntil(() => Top == nameof(LevelUpScreen));
        game.Host.Run(4);
        game.GoBack();
        game.Host.RunUntil(() => Top == "LevelTournament_7_Start");
        Assert.Equal(0, Manager.GetCurrentProgressStatus());
    }

    [Theory]
    [InlineData(119, 0)]
    [InlineData(121, 2)]
    [InlineData(200 * 60, 200)]
    public void AnEventNeedsTwoHoursAndIsRestoredWithAllThatIsLeft(int minutes, int hoursAfterRestart)
    {
        using var game = new TestGame();
        Manager.StartLevelTournament(new(3, "Level_15", Tables.TimeText(Clock.TrustedUtcNow), Tables.TimeText(Clock.TrustedUtcNow.AddMinutes(minutes))));
        var joined = Manager.CurrentTournamentDetails;
        game.Restart();
        Assert.Equivalent(joined, Manager.CurrentTournamentDetails);
        Assert.Equal(hoursAfterRestart, Math.Round(LevelTournamentTimer.Instance.RemainingTime / 3600));
    }

    [Theory]
    [InlineData(-3650)]
    [InlineData(-2)]
    [InlineData(3)]
    public void AStartWithAWrongDateLeavesARunAsItWas(int days)
    {
        using var game = StartAsPlayer();
        game.Host.RunUntil(() => Manager.IsRunning);
        Play("WWWWW");
        foreach (var change in new[] { days, -days })
        {
            game.Restart(TimeSpan.FromDays(change));
            game.Host.RunUntil(() => GameStart.IsReady);
            game.Host.Run(15);
        }

        Assert.Equal((TournamentTypes.Level_7, 5), (Manager.CurrentTournamentDetails?.tournamentType, Manager.GetCurrentProgressStatus()));
    }

    [Fact]
    public void ALevelBegunInTimeCountsAfterTheEndOfItsEvent()
    {
        using var game = StartAsPlayer();
        game.Host.RunUntil(() => Manager.IsRunning);
        Play("WWWWWW");
        Manager.BeginLevel(isAgainstOneStranger: true);
        game.Host.Away(TimeSpan.FromDays(3).TotalSeconds);
        game.Host.Run(3);
        DataBaseManager.Instance.GetUserDetails(DataBaseManager.Instance.UniqueId);
        game.Host.Run(1);
        Manager.EndLevel(isWon: true);
        Assert.NotEmpty(Manager.CollectFinalRewards());
    }

    [Fact]
    public void AnEventOfTenDaysIsNotBegunAnewEveryHour()
    {
        using var game = new TestGame();
        UserProfile.Instance.userData.UserRank = 20;
        Manager.StartLevelTournament(new(3, "Level_15", Tables.TimeText(Clock.TrustedUtcNow), Tables.TimeText(Clock.TrustedUtcNow.AddDays(10))));
        Play("WW");
        Manager.LookForEvent();
        Assert.Equal(2, Manager.GetCurrentProgressStatus());
    }

    [Fact]
    public void TheBonusRaisesThePrizeOfAMatch()
    {
        using var game = new TestGame();
        UserProfile.Instance.userData.UserRank = 20;
        MoreCoinsRewardTimer.Instance.Grant(25, hours: 1, "Level_7");
        var coins = UserProfile.CoinBalance;
        MatchSamples.Open(TestBoard.Plain(24)).GameCompleteWhenOtherPlayerLeft();
        Assert.Equal(coins + 100 + 10 + 25, UserProfile.CoinBalance);
    }

    [Fact]
    public void TheOperatorRestsAfterEachEventKeepsTheNextReadyAndDropsOldOnes()
    {
        using var game = new TestGame(utcNow: Noon);
        var first = Assert.Single(Rows());
        var end = StoredCountdown.Read(first.Text("EndDate"))!.Value;

        // A store from before there were rests has announced an event for this one.
        var announced = new Row { ["Id"] = first.Int("Id") + 1, ["StartDate"] = Tables.TimeText(end), ["EndDate"] = Tables.TimeText(end.AddDays(3)), ["EventType"] = "Level_15" };
        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.LevelTournaments, announced));
        game.Restart(later: TimeSpan.FromDays(3));
        Assert.Equal([0, 1, 2], Ids());
        Assert.Equal((end.AddDays(3), "Level_15"), (StoredCountdown.Read(Rows()[2].Text("StartDate")), Rows()[2].Text("EventType")));

        game.Restart(later: TimeSpan.FromDays(60));
        Assert.Equal([1, 2, 22], Ids());

        List<Row> Rows() => [.. TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.LevelTournaments)).OrderBy(row => row.Int("Id"))];

        IEnumerable<int> Ids() => Rows().Select(row => row.Int("Id") - first.Int("Id"));
    }

    /// <summary>W is a win, L a loss, Q a match that is left and V a void one; in small letters they are against a friend.</summary>
    private static void Play(string matches)
    {
        foreach (var match in matches)
        {
            Manager.BeginLevel(isAgainstOneStranger: char.IsUpper(match));
            if (match == 'V')
            {
                Manager.AnnulLevel();
            }
            else if (match != 'Q')
            {
                Manager.EndLevel(isWon: match is 'W' or 'w');
            }
        }
    }

    private static TestGame StartAsPlayer()
    {
        var game = new TestGame(new GameOptions(), Onboarding.Skip, Noon);
        UserProfile.Instance.userData.UserRank = 20;
        UserProfile.Instance.userData.UserNickName = "Robin";
        UserProfile.Instance.UpdateUserDataInXml(AWSUpdateProfile.All);
        return game;
    }

    private static void Dismiss(TestGame game, string button)
    {
        game.Host.Run(1);
        game.Tap(button);
    }

    private static void GoHome(TestGame game)
    {
        StackManager.Instance.CloseAbove(EpisodeScreen.Instance!.Node);
        game.Host.Step();
    }

    private static (int Coins, int Tickets) WinOnTheBoard(TestGame game, string popup)
    {
        MatchSamples.Open(TestBoard.Plain(24)).GameCompleteWhenOtherPlayerLeft();
        var gain = GainOf(game, popup);
        game.Host.Run(1);
        StackManager.Instance.OnBackButtonPressed();
        return gain;
    }

    private static (int Coins, int Tickets) GainOf(TestGame game, string popup)
    {
        var (coins, tickets) = (UserProfile.CoinBalance, UserProfile.BalanceOf(Currency.Tickets));
        game.Host.RunUntil(() => Top == popup);
        game.Host.Run(0.5);
        return (UserProfile.CoinBalance - coins, UserProfile.BalanceOf(Currency.Tickets) - tickets);
    }
}
