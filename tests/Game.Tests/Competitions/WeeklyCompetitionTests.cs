using static Pexlor.Tests.TestGame;
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class WeeklyCompetitionTests : CompetitionTest
{
    private const string Prize = nameof(weeklyCompetitionResult);

    private static readonly TimeSpan PastMonday = TimeSpan.FromDays(3);

    public WeeklyCompetitionTests() => Tournament.Forget();

    private static string Start => Prefs.GetString("Weekly_TournamentStartTime", "");

    [Fact]
    public void ALongNameIsCutBeforeItGetsTooSmallToRead()
    {
        using var game = TestGame.Showing("home-new");
        var frame = Template.FromText("<Node width=\"560\" height=\"90\" />", EpisodeScreen.Instance!.Node);
        var row = Template.Spawn<RankRow>(RankList.RowTemplate, frame);
        (row.Node.AnchorMin, row.Node.AnchorMax, row.Node.OffsetMin, row.Node.OffsetMax) = (default, Vector2.One, default, default);
        row.Show(new("c", "Maximiliane von Berg", 9900, 7) { CurrentLevel = 9 });
        game.Host.Run(0.1);
        var name = row.Node.GetBelow<NameLabel>()!.Node.Get<Text>()!;
        Assert.Matches("^Maxim.*[a-z]…$", name.Value);
        Assert.InRange(name.PreferredSize.X, 0, name.Node.Width / 0.75f);
    }

    [Theory]
    [InlineData(0, "1_Coin-500,2_Coin-300", false, false)]
    [InlineData(7, "1_Coin-500,2_Coin-300", true, true)]
    [InlineData(7, "1_Coin-500", true, false)]
    public void OnlyWhoHasPointsWearsAMedalAndIsShownAGiftWhereThereIsOne(int score, string prizes, bool hasMedal, bool hasGift)
    {
        using var game = TestGame.Showing("home-new");
        var row = Template.Spawn<RankRow>(RankList.RowTemplate, EpisodeScreen.Instance!.Node);
        row.Show(new("c", "Noor", score, 7) { Rank = 2 }, TournamentRewards.Parse(prizes));
        Assert.Equal((hasMedal, hasGift), (row.Node.Find("Rank/badge")!.ActiveSelf, row.Gift.ActiveSelf));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AMatchForFourCountsWithThePlayersShareOfThePot(int place)
    {
        var ranking = new MatchRanking([.. Enumerable.Range(1, 4).Select(seat => new MatchSeat(new() { score = 9 - seat }, seat))], place, Pot: 4000);
        var result = MatchSamples.WonResult() with { Ranking = ranking, Outcome = place == 1 ? MatchOutcome.Won : MatchOutcome.Lost };
        MatchBooks.Settle(result);
        Assert.InRange(ranking.Share, 1, 3999);
        Assert.Equal(ranking.Share, Week.Weekly_TournamentTotalScore);
    }

    [Fact]
    public void TheRankingsHearOfANewNameWithoutAWin()
    {
        Week.WeeklyTournamamentScoreIncement(5000);
        game.Rest();
        UserProfile.Instance.SetNickname("Annie");
        Week.WeeklyTournamentListFetch(TabStatus.World);
        game.Rest();
        Assert.Equal("Annie", Ask(Tables.WeeklySlots, DataBaseManager.WeeklyRow(Week.Current.PlayerId, Week.Current.Start).Key)!.Text("UserName"));
    }

    [Fact]
    public void AWeekRunsFromAWonMatchThroughItsResultIntoTheNext()
    {
        var first = Start;
        var won = MatchSamples.WonResult();
        MatchBooks.Settle(won);
        game.Host.Run(0.2);
        Assert.Equal(won.Prize, WeekRow(first).Int("Score"));

        Week.WeeklyTournamamentScoreIncement(5000);
        game.Host.Away(PastMonday.TotalSeconds);
        Week.WeeklyTournamamentScoreIncement(700);
        WaitAtHomeFor(Prize);
        Assert.Equal(TabStatus.League, Assert.Single(Scene.Find<weeklyCompetitionResult>()!.Result!.Won).Ranking);
        var coins = Stock.Coins;
        game.GoBack();
        Assert.Equal((Prize, coins), (Top, Stock.Coins));

        game.Tap("btn_collect");
        Assert.NotEqual(first, Start);
        Assert.Equal((coins + 500, 1, 700), (Stock.Coins, WeekRow(first).Int("isClaim"), Week.Weekly_TournamentTotalScore));
    }

    [Fact]
    public void ANewWeekDoesNotSlideThePlayerDownFromLastWeeksPlace()
    {
        game.Tap("btn-weekly", "btn_world");
        Assert.Contains(Week.StandingsOf(TabStatus.World)!.Rows, player => player is { IsOwn: false, CurrentLevel: > 1, AvtarId: > 1 });
        Assert.Equal(2, RememberedRanks());
        game.Host.Away(PastMonday.TotalSeconds);
        game.Host.RunUntil(() => Week.IsOpen);
        Assert.Equal(0, RememberedRanks());

        static int RememberedRanks() => Prefs.Keys.Count(key => key is "WeeklyCompetitionLeagueRank" or "WeeklyCompetitionWorldRank");
    }

    [Fact]
    public void ACollectionOfflineAndAKillPayBothPrizesOnce()
    {
        var (first, coins) = (Start, Stock.Coins);
        Week.WeeklyTournamamentScoreIncement(9_000_000);
        game.Restart(PastMonday);
        WaitAtHomeFor(Prize);
        Platform.Current.Online = false;
        game.Tap("btn_collect");
        game.Host.Run(3);
        Assert.Equal(EpisodeScreen.ScreenName, Top);

        game.CrashAndRestart();
        game.Host.Run(5);
        Assert.Equal((coins + 25_500, ""), (Stock.Coins, WeekRow(first).Text("Payer", "none")));
    }

    [Fact]
    public void AKillAtAnyDiskStepOfThePrizesPaysThemOnceAndLeadsIntoTheNextWeek()
    {
        var struck = true;
        for (var steps = 0; struck; steps++)
        {
            var (week, coins) = (Start, Stock.Coins);
            Week.WeeklyTournamamentScoreIncement(9_000_000);
            game.Host.Away(TimeSpan.FromDays(7).TotalSeconds);
            WaitAtHomeFor(Prize);
            var result = Scene.Find<weeklyCompetitionResult>()!.Result!;
            TestCloud.Settle(game);
            SafeFile.Flush();

            struck = game.CrashDuring(
                () =>
                {
                    Week.Collect(result);
                    Week.Collect(result);
                },
                steps);
            game.Host.RunUntil(() => GameStart.IsReady);
            if (Stock.Coins == coins)
            {
                WaitAtHomeFor(Prize);
                game.Tap("btn_collect");
            }

            game.Host.RunUntil(() => Week.IsOpen);
            Assert.Equal((steps, coins + 25_500, 1), (steps, Stock.Coins, WeekRow(week).Int("isClaim")));
        }
    }

    [Fact]
    public void AnOlderScoreReplacesNoLaterOneAndPrizesTakenElsewhereAreNotPaidAgain()
    {
        var (first, coins) = (Start, Stock.Coins);
        ChangeWeekRow(new("Score", 9_000_000));
        Week.WeeklyTournamamentScoreIncement(100);
        game.Host.Run(1);
        Assert.Equal(9_000_000, WeekRow(first).Int("Score"));

        // The week is looked at every hour, and once more before it pays.
        Clock.Skip(TimeSpan.FromHours(54.5).TotalSeconds);
        game.Host.Run(1);
        ChangeWeekRow(new("isClaim", 1));
        Clock.Skip(TimeSpan.FromMinutes(31).TotalSeconds);
        game.Host.RunUntil(() => Week.IsOpen);
        Assert.Equal((true, coins), (Start != first, Stock.Coins));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PrizesArePaidByTheDeviceThatHasReservedThemAndByNoOther(bool isOurs)
    {
        var (first, coins) = (Start, Stock.Coins);
        Week.WeeklyTournamamentScoreIncement(9_000_000);
        StackManager.Instance.SpawnUIScreen(nameof(SettingsScreen));
        game.Host.Away(PastMonday.TotalSeconds);
        game.Host.RunUntil(() => Week.HasResult);
        ChangeWeekRow(new() { ["isClaim"] = 1, ["Payer"] = isOurs ? SharedSums.Device : "laptop" }, first);
        if (isOurs)
        {
            game.CrashAndRestart();
            WaitAtHomeFor(Prize);
            game.Tap("btn_collect");
        }

        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.RunUntil(() => Week.IsOpen);
        Assert.Equal((true, coins + (isOurs ? 25_500 : 0)), (Start != first, Stock.Coins));
    }

    [Fact]
    public void WhoeverWonNoMatchWinsNothingHoweverFewTheOthersAre()
    {
        var (first, before) = (Start, Stock);
        ChangeWeekRow(new("LeaguName", "Brass_0"));
        game.Restart(PastMonday);
        game.Host.RunUntil(() => Week.IsOpen);
        Assert.Equal((true, before), (Start != first, Stock));
    }

    [Theory]
    [InlineData(new[] { 900, 800, 700, 600 }, "2:800 1:900 3:700")]
    [InlineData(new[] { 900, 900, 800, 700 }, "1:900 1:900 3:800")]
    [InlineData(new[] { 900, 800, 800, 700 }, "2:800 1:900 2:800")]
    [InlineData(new[] { 900, 800, 700, 700, 700, 700 }, "3:700 2:800 1:900 3:700 3:700")]
    [InlineData(new[] { 900, 0, 0 }, "1:900")]
    public void ThePodiumHasTheBestInItsMiddleAndAPlaceForTies(int[] scores, string podium)
    {
        var standings = new Standings(scores.Select((score, index) => new LeaderboardData($"{index}", "Yuki", score)), new("own", "Anna", 0));
        Assert.Equal(podium, string.Join(' ', LastWeekResultScreen.Podium(standings).Select(row => $"{row.Rank}:{row.Score}")));
    }

    [Fact]
    public void NobodyWithoutANameStandsOnThePodium()
    {
        var standings = new Standings([new("a", "", 900), new("b", "Yuki", 800), new("c", "Noor", 700)], new("own", "Anna", 0));
        Assert.Equal(["3 Noor", "2 Yuki"], LastWeekResultScreen.Podium(standings).Select(row => $"{row.Rank} {row.UserName}"));
    }

    [Fact]
    public void APodiumWaitsBehindAStartedGameAndEndsItsWeekHoweverItIsClosed()
    {
        var first = Start;
        Week.WeeklyTournamamentScoreIncement(1);
        SampleGames.Save(new(FreePictures.All[1].Name, 35), locked: 5);
        game.Restart(PastMonday);
        game.Host.RunUntil(() => GameStart.IsReady && Top != EpisodeScreen.ScreenName);
        Assert.Equal(LastPuzzleContinue.ScreenName, Top);
        game.Host.RunUntil(() => Week.HasResult && Week.IsOpen && InputController.canInput);
        game.GoBack();
        game.Host.Run(5);
        Assert.Equal(EpisodeScreen.ScreenName, Top);

        LookAtHomeAgain();
        Assert.Equal(nameof(LastWeekResultScreen), Top);
        game.Tap("btn_world");
        Assert.Equal(3, Scene.All().Count(node => node.Get<PodiumStep>() is not null));
        game.CrashAndRestart();
        game.Host.RunUntil(() => GameStart.IsReady && Week.HasResult && Top != EpisodeScreen.ScreenName);
        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Tap("btn-shop");
        game.Host.Click("btn-home");
        game.Host.RunUntil(() => Top == nameof(LastWeekResultScreen));

        // This was meant for the home.
        game.Host.Press(Key.Escape);
        game.Host.Run(1);
        Assert.Equal(nameof(LastWeekResultScreen), Top);
        game.GoBack();
        Assert.Equal((false, true), (Week.HasEnded, Start != first));
        LookAtHomeAgain();
        Assert.NotEqual(nameof(LastWeekResultScreen), Top);

        void LookAtHomeAgain()
        {
            game.Tap("btn-shop", "btn-home");
            game.Host.Run(1);
        }
    }

    [Fact]
    public void AfterALongAbsenceNoPodiumOfLastWeekIsShown()
    {
        Week.WeeklyTournamamentScoreIncement(1);
        game.Restart(PastMonday + TimeSpan.FromDays(7));
        game.Host.RunUntil(() => GameStart.IsReady && Week is { IsOpen: true, HasEnded: false });
        Assert.NotEqual(nameof(LastWeekResultScreen), Top);
    }

    [Fact]
    public void AWeekWithoutALeaguePrizeIsClosedAllTheSame()
    {
        Prefs.SetString("Weekly_LeagueReward", "");
        Week.WeeklyTournamamentScoreIncement(9_000_000);
        game.Host.Away(PastMonday.TotalSeconds);
        WaitAtHomeFor(Prize);
        game.Tap("btn_collect");
        game.Host.RunUntil(() => Week.IsOpen);
        Assert.Equal(0, Week.Weekly_TournamentTotalScore);
    }

    [Fact]
    public void PointsSurviveAFailedUpdateAndARowSurvivesJoiningAgain()
    {
        TestCloud.Fail(Failure.Refused, call => call.Target == Tables.WeeklySlots);
        Week.WeeklyTournamamentScoreIncement(700);
        game.Host.Run(1);
        game.Restart();
        game.Host.Run(5);
        Assert.Equal((700, 700), (Week.Weekly_TournamentTotalScore, WeekRow(Start).Int("Score")));

        Week.Forget();
        Profile.userData.UserRank = 20;
        Week.Look();
        game.Host.RunUntil(() => Week.IsOpen);
        Assert.Equal((700, "Brass"), (Week.Weekly_TournamentTotalScore, Week.League.Name));
    }

    [Fact]
    public void AnotherPlayerOnThisDeviceBeginsFromZeroInTheirOwnLeague()
    {
        Week.WeeklyTournamamentScoreIncement(700);
        Profile.userData.UserRank = 20;
        DataBaseManager.Instance.AdoptId("somebody-else");
        Week.Look();
        game.Host.RunUntil(() => Week.IsOpen);
        Assert.Equal(0, Week.Weekly_TournamentTotalScore);

        var popup = StackManager.Instance.SpawnUIScreen(nameof(LeagueRulePopup))!;
        game.Host.Run(0.5);
        game.Tap("btn_leagues");
        Assert.Equal(["Gold"], League.All.Select(league => league.Name).Where(name => popup.Find($"MainContent/Card/Leagues/{name}/userStatus")!.ActiveSelf));
    }

    [Fact]
    public void TheScreenRetriesPinsAPlayerBelowTheHundredAndEndsASlideForANewList()
    {
        TestCloud.Fail(Failure.Refused, call => call is { Name: "Query", Target: Tables.WeeklySlots });
        Prefs.SetInt("WeeklyCompetitionLeagueRank", 2);
        WaitAtHomeFor(EpisodeScreen.ScreenName);
        game.Tap("btn-weekly");
        TestCloud.Mend();
        game.Tap("btn_retry");
        var list = Scene.Find<RankList>()!;
        Assert.True(list.IsSliding);
        Week.WeeklyTournamentListFetch(TabStatus.League);
        TestCloud.Settle(game);
        Assert.False(list.IsSliding);

        game.Tap("btn_world");
        var pinned = list.Node.Find("Pinned")!;
        Assert.Equal((true, "100+"), (pinned.ActiveSelf, pinned.Find("Rank/Circle/Text")!.Get<Text>()!.Value));
        game.Tap(list.Node.AllBelow<RankRow>().First(row => row.Player is { Rank: 1 }).Node.Find("Avtar")!);
        Assert.Equal(nameof(OpponentProfilePopup), Top);
    }

    [Fact]
    public void AnUpdateIsPaidOnceAndOnlyOnline()
    {
        var coins = Stock.Coins;
        DataBaseManager.Instance.CheckforTournament();
        Prefs.SetString("Game_Version_Name", "0.0.1");
        Platform.Current.Online = false;
        DataBaseManager.Instance.CheckforTournament();
        Assert.Equal(coins, Stock.Coins);

        Platform.Current.Online = true;
        DataBaseManager.Instance.CheckforTournament();
        DataBaseManager.Instance.CheckforTournament();
        Assert.Equal(coins + 50, Stock.Coins);

        // Going back to an older version is no update.
        Prefs.SetString("Game_Version_Name", "99.0");
        DataBaseManager.Instance.CheckforTournament();
        Assert.Equal(coins + 50, Stock.Coins);
    }

    private static Row WeekKey(string start) => new() { ["Unique_id"] = DataBaseManager.Instance.UniqueId, ["TournamentStartTime"] = start };

    private Row WeekRow(string start) => Ask(Tables.WeeklySlots, WeekKey(start))!;

    private void ChangeWeekRow(Row changes, string? start = null) =>
        TestCloud.Ask(game, backEnd => backEnd.Update(new(Tables.WeeklySlots, WeekKey(start ?? Start)) { Set = changes }));
}
