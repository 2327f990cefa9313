using static Pexlor.Tests.TestGame;
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class TournamentTests : CompetitionTest
{
    private const string Gift = nameof(Congratulation_Leaderboard);
    private const string Introduction = nameof(LeaderBoardTournamentOver);

    private static readonly TimeSpan PastMidnight = TimeSpan.FromHours(8);

    private static int FinalRank => Tournament.StandingsIn(Tournament.Unpaid.Single(round => round.IsOver), TabStatus.Slot)!.Own.Rank;

    private static string Id => Prefs.GetString("Tournament_Id", "");

    [Fact]
    public void PointsCountWithTheLockStayWithTheSaveAndReachTheRowWithTheFinish()
    {
        var board = GamePlay.Open(TestBoard.Plain(24))!;
        board.Board.Drop(9, right: 9);
        board.Board.Drop(10, right: 9);
        board.PlusPower(board.Board.totalPiecesList[9]);
        board.PlusPower(board.Board.Tray[0]);
        Assert.Equal(("5", 0), (board.SavedValues["TournamentScore"], Tournament.ModeScore));

        var last = CompletionSamples.OpenAlmostSolved(TestBoard.Plain(24) with { SavedValues = new Dictionary<string, string> { ["TournamentScore"] = "700" } });
        GamePlay.Instance!.PlusPower(last);
        Assert.Equal(701, Tournament.ModeScore);

        game.Host.RunUntil(() => Top == welldoneScreen.ScreenName);
        var rank = Scene.Find<TournamentResultPanel>()!.Node.Find("Tag/Label")!.Get<Text>()!;
        Assert.Equal("# 20", rank.Value);
        game.Host.RunUntil(() => rank.Value == $"# {Tournament.GetOurRank()}");
        Assert.Equal(701, SlotRow(Id).Int("Score"));
    }

    [Fact]
    public void ThePointsStandClearOfTheBoardsFrameInANarrowWindow()
    {
        const float frame = 14;
        Prefs.SetInt("ZoomAnimHelpDone", 1);
        game.Host.Resize(640, 1136);
        GamePlay.Open(TestBoard.Plain(24));
        game.Host.Run(2);
        var points = Scene.Find<TournamentScoreBox>()!.Node.Child("Box")!;
        Assert.Equal((true, false), (points.ActiveSelf, points.PixelBounds.Overlaps(Scene.Find("Table/PlayArea/Board")!.PixelBounds.Grown(frame))));
    }

    [Fact]
    public void ATournamentThatIsSwitchedOffStillPaysWhatWasWon()
    {
        var before = Stock;
        Tournament.ScoreUpdate(5000);
        game.Host.Run(1);
        game.Restart(PastMidnight, () => File.WriteAllText(Path.Combine(Folders.Persistent, RemoteConfig.FileName), "LeaderboardEnabled = 0"));
        WaitAtHomeFor(Gift);
        Assert.Equal((before.Coins + 500, false), (Stock.Coins, Tournament.IsRunning));
    }

    [Fact]
    public void ADayRunsFromJoiningToThePrizeAndIntoTheNextWithThatOnesPrizes()
    {
        var (first, before) = (Id, Stock);
        TestCloud.Ask(game, async backEnd =>
        {
            var next = (await backEnd.ScanAll(Tables.Tournaments)).Single(row => row.Text("Tournament_Id") != first);
            return await backEnd.Put(Tables.Tournaments, next.With(new("Reward", "1_Coin-7")));
        });
        Tournament.ScoreUpdate(5000);
        game.Tap("btn-ranking");
        game.Host.Away(PastMidnight.TotalSeconds);
        game.Host.Run(1);
        Assert.Null(StackManager.Instance.Find(leaderBoard.ScreenName));

        WaitAtHomeFor(Gift);
        Assert.Equal(new(before.Coins + 500, before.Tickets + 20, before.Hints + 5), Stock);
        var balance = Scene.Find(Gift)!.AllBelow<GameCurrency>().Single();
        Assert.Equal(before.Coins, balance.Shown);
        game.Host.Run(5);
        Assert.Equal(Stock.Coins, balance.Shown);
        Assert.False(UIAudioController.Instance.IsPlayingMusic(UIAudioController.Instance.MainManuBG));
        game.Tap("freeCoin_btn");
        game.Host.RunUntil(() => Stock.Coins > before.Coins + 500);
        Assert.Equal(new(before.Coins + 1500, before.Tickets + 60, before.Hints + 15), Stock);

        Assert.True(Tournament.IsRunning);
        Assert.Equal((0, 1, new Payout(Coins: 7)), (Tournament.ModeScore, SlotRow(first).Int("IsClaim"), Tournament.RewardDetailsList[0]));

        game.Host.RunUntil(() => Top == Gift && InputController.canInput);
        game.Tap("btnContinue");
        game.Host.RunUntil(() => UIAudioController.Instance.IsPlayingMusic(UIAudioController.Instance.MainManuBG), seconds: 2);
    }

    [Fact]
    public void ATournamentOfThreeWeeksIsPlayedToItsEnd()
    {
        var first = Id;
        var row = new Row { ["Tournament_Id"] = "3-weeks", ["StartTime"] = "2030-01-04 00:00:00", ["EndTime"] = "2030-01-25 00:00:00", ["UserLimit"] = 10 };
        TestCloud.Ask(game, async backEnd =>
        {
            await backEnd.Delete(Tables.Tournaments, new("Tournament_Id", first));
            return await backEnd.Put(Tables.Tournaments, row);
        });
        Tournament.Forget();
        Tournament.Look();
        game.Host.RunUntil(() => Id == "3-weeks");
        game.Host.Run(1);
        Assert.True(Tournament.IsRunning);
    }

    [Fact]
    public void AnEveningLandsInTheMiddleAndItsResultWaitsBesideTheNextRound()
    {
        var (first, before) = (Id, Stock);
        Tournament.ScoreUpdate(180);
        game.Restart(TimeSpan.FromDays(1));
        game.Host.RunUntil(() => GameStart.IsReady && Tournament.HasResult && Tournament.IsRunning);
        Assert.NotEqual(first, Id);
        Assert.InRange(FinalRank, 11, 13);

        // What greets the player is read first, and an interrupted sentence begins again.
        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.Run(5);
        Assert.Equal((nameof(WelcomeDailyPuzzlePopup), null), (TestGame.Top, Toast.ShownId));
        game.GoBack();
        game.Host.RunUntil(() => Toast.ShownId == "txt_tournamentPlace");
        var popup = StackManager.Instance.SpawnUIScreen("StarPopup")!;
        game.Host.Run(1);
        Assert.Null(Toast.ShownId);
        StackManager.Instance.Close(popup);
        game.Host.RunUntil(() => Toast.ShownId == "txt_tournamentPlace");
        game.Host.Run(6);
        Assert.Null(Toast.ShownId);
        Assert.Equal(before, Stock);
    }

    [Fact]
    public void AKillAtAnyDiskStepOfTheGiftPaysItOnce()
    {
        var struck = true;
        for (var steps = 0; struck; steps++)
        {
            var (round, coins) = (Id, Stock.Coins);
            Tournament.ScoreUpdate(5000);
            StackManager.Instance.SpawnUIScreen(nameof(SettingsScreen));
            game.Host.Away(TimeSpan.FromDays(1).TotalSeconds);
            game.Host.RunUntil(() => Tournament.HasResult && DataBaseManager.Instance.IsRowInStep);
            Tournament.RewardPopupCalling();
            TestCloud.Settle(game);
            SafeFile.Flush();

            struck = game.CrashDuring(() => Tournament.RewardPopupCalling(), steps);
            game.Host.RunUntil(() => GameStart.IsReady);
            if (Stock.Coins == coins)
            {
                WaitAtHomeFor(Gift);
            }

            game.Host.RunUntil(() => Tournament.IsRunning);
            TestCloud.Settle(game);
            Assert.Equal((steps, coins + 500, 1), (steps, Stock.Coins, SlotRow(round).Int("IsClaim")));
        }
    }

    [Fact]
    public void LostUpdatesCostNeitherPointsNorTheNextRoundAndAreSentLater()
    {
        var (first, coins) = (Id, Stock.Coins);
        LoseUpdates(Tables.TournamentSlots);
        Tournament.ScoreUpdate(5000);
        game.Host.Away(PastMidnight.TotalSeconds);
        WaitAtHomeFor(Gift);
        game.Host.RunUntil(() => Tournament.IsRunning);
        Tournament.ScoreUpdate(30);
        game.Host.Run(1);
        Assert.Equal(SharedSums.Device, SlotRow(first).Text("Payer"));

        TestCloud.Mend();
        Clock.Skip(121);
        game.Host.Run(1);
        Assert.Equal((coins + 500, "", 30), (Stock.Coins, SlotRow(first).Text("Payer"), SlotRow(Id).Int("Score")));
    }

    [Fact]
    public void AnOwedClaimIsMadeInNobodyElsesName()
    {
        var (first, me) = (Id, DataBaseManager.Instance.UniqueId);
        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.TournamentSlots, new() { ["Unique_Id"] = "brother", ["Tournament_Id"] = first }));
        LoseUpdates(Tables.TournamentSlots);
        Tournament.ScoreUpdate(5000);
        game.Host.Away(PastMidnight.TotalSeconds);
        WaitAtHomeFor(Gift);
        TestCloud.Mend();
        Assert.Equal("none", ClaimAs("brother"));
        Assert.Equal("", ClaimAs(me));

        string ClaimAs(string player)
        {
            DataBaseManager.Instance.AdoptId(player);
            Clock.Skip(121);
            game.Host.Run(1);
            return SlotRow(first).Text("Payer", "none");
        }
    }

    [Fact]
    public void TheBoardNeedsANicknameShowsGiftsAndSlidesTheRowToItsNewPlace()
    {
        // What a stranger has put among the slot's rows under another tournament's name is no rank.
        var junk = SlotRow(Id).With(new() { ["Unique_Id"] = "stranger", ["Tournament_Id"] = "junk", ["Score"] = 1_000_000 });
        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.TournamentSlots, junk));
        Tournament.Look();
        UserProfile.Instance.userData.UserNickName = "";
        WaitAtHomeFor(EpisodeScreen.ScreenName);
        game.Tap("btn-ranking");
        game.Host.Type("Bea");
        game.Host.Press(Key.Enter);
        game.Host.Run(1);
        Assert.Equal(leaderBoard.ScreenName, Top);
        Assert.False(Scene.Find<RankList>()!.IsSliding);

        game.GoBack();
        Tournament.ScoreUpdate(5000);
        game.Tap("btn-ranking");
        var list = Scene.Find<RankList>()!;
        var own = list.Node.Find("Viewport/Content/Own")!.Get<RankRow>()!;
        Assert.Equal(20, own.Player.Rank);
        Assert.Contains(Tournament.Standings.Rows, player => player is { IsOwn: false, AvtarId: > 1 });
        game.Host.RunUntil(() => !list.IsSliding);
        Assert.Equal((1, 0), (own.Player.Rank, list.Node.Get<ScrollView>()!.Offset));

        game.Tap(own.Gift);
        var bubble = Scene.Find("RewardPanel")!;
        Assert.Equal("500", bubble.Find("Prize/coin/txt-rewardValue")!.Get<Text>()!.Value);
        game.Tap(own.Gift);
        Assert.False(bubble.ActiveSelf);
    }

    [Fact]
    public void ALinkOpensTheIntroductionOnceEvenOnAHomeThatHasGreeted()
    {
        Prefs.DeleteKey(TournamentController.IntroducedKey);
        for (var visit = 0; visit < 5 && Top != Introduction; visit++)
        {
            EpisodeScreen.Instance!.DestroyOtherScreen();
            Clock.Skip(300);
            game.Tap("btn-shop", "btn-home");
            game.Host.Run(1);
        }

        Assert.Equal(Introduction, Top);
        game.GoBack();
        game.Host.Run(2);
        Assert.Equal(EpisodeScreen.ScreenName, Top);

        GDPRController.Instance.onDeepLinkActivated("pexlor://open?event=PieceEvent");
        game.Host.Run(1);
        Assert.Equal(Introduction, Top);
        game.GoBack();
        game.Host.Run(2);
        Assert.Equal(EpisodeScreen.ScreenName, Top);
    }

    [Fact]
    public void APlayerWhoTookNoPartWinsNothingAndIsNotToldOfTheEnd()
    {
        // Alone in a slot, such a player even stands first.
        var (first, before) = (Id, Stock);
        Prefs.SetInt("SlotNo", 7);
        game.Restart(TimeSpan.FromDays(1));
        game.Host.RunUntil(() => GameStart.IsReady && Tournament.HasResult);
        EpisodeScreen.Instance!.DestroyOtherScreen();
        Assert.Equal(1, FinalRank);
        Tournament.RewardPopupCalling();

        Assert.Equal((EpisodeScreen.ScreenName, before), (Top, Stock));
        game.Host.RunUntil(() => Tournament.IsRunning && Id != first);
    }

    [Fact]
    public void AnOlderScoreReplacesNoLaterOneAndAPrizeTakenElsewhereIsNotPaidAgain()
    {
        var (first, coins) = (Id, Stock.Coins);
        ChangeSlotRow(new("Score", 9000));
        Tournament.ScoreUpdate(30);
        game.Host.Run(1);
        Assert.Equal(9000, SlotRow(first).Int("Score"));
        Clock.Skip(121);
        game.Host.Run(1);
        Assert.Equal(9000, Tournament.ModeScore);

        ChangeSlotRow(new("IsClaim", 1));
        Clock.Skip(PastMidnight.TotalSeconds);
        game.Host.RunUntil(() => Tournament.IsRunning && Id != first);
        Assert.Equal(coins, Stock.Coins);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APrizeIsPaidByTheDeviceThatHasReservedItAndByNoOther(bool isOurs)
    {
        var (first, coins) = (Id, Stock.Coins);
        Tournament.ScoreUpdate(5000);
        StackManager.Instance.SpawnUIScreen(nameof(SettingsScreen));
        game.Host.Away(PastMidnight.TotalSeconds);
        game.Host.RunUntil(() => Tournament.HasResult);
        ChangeSlotRow(new() { ["IsClaim"] = 1, ["Payer"] = isOurs ? SharedSums.Device : "laptop" }, first);
        if (isOurs)
        {
            game.CrashAndRestart();
            WaitAtHomeFor(Gift);
        }

        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.RunUntil(() => Tournament.IsRunning && Id != first);
        Assert.Equal((coins + (isOurs ? 500 : 0), isOurs ? "" : "laptop"), (Stock.Coins, SlotRow(first).Text("Payer")));
    }

    [Fact]
    public void WhoeverWinsNothingInEitherCompetitionIsToldOfEachOnce()
    {
        Tournament.ScoreUpdate(120);
        Week.WeeklyTournamamentScoreIncement(1);
        game.Host.Away(TimeSpan.FromDays(3).TotalSeconds);
        var told = NewsAtHome(seconds: 40);
        Assert.Single(told, "txt_tournamentPlace");
        Assert.Single(told, nameof(LastWeekResultScreen));
        Assert.DoesNotContain(nameof(weeklyCompetitionResult), told);
        Assert.False(Tournament.HasEnded || Week.HasEnded);
    }

    [Theory]
    [InlineData(30, 20, null)]
    [InlineData(75, 17, "txt_tournamentPlace")]
    [InlineData(150, 13, "txt_tournamentPlace")]
    [InlineData(300, 10, Gift)]
    [InlineData(300, 10, "txt_tournamentPlace", "1_Coin-500,2_Coin-300")]
    public void AMorningTellsOfAPrizeOrAPlaceButOfTheLastPlaceNothing(int points, int rank, string? news, string prizes = Tables.UsualTournamentReward)
    {
        Prefs.SetString("Reward", prizes);
        Tournament.ScoreUpdate(points);
        game.Restart(TimeSpan.FromDays(1));
        game.Host.RunUntil(() => GameStart.IsReady && Tournament.HasResult);
        Assert.InRange(FinalRank, rank - 1, rank);
        Assert.Equal(news is null ? [] : [news], NewsAtHome(seconds: 20).Intersect(["txt_tournamentPlace", Gift]));
    }

    [Fact]
    public void TheIntroductionAsksOnceForANameAndTakesNoForAnAnswer()
    {
        UserProfile.Instance.userData.UserNickName = "";
        StackManager.Instance.SpawnUIScreen(Introduction);
        game.Host.Run(1);
        game.GoBack();
        Assert.Equal(nameof(AddNickNamePopup), Top);
        game.Tap(Scene.Find<AddNickNamePopup>()!.mainCloseBtn);
        Assert.NotEqual(nameof(AddNickNamePopup), Top);

        StackManager.Instance.SpawnUIScreen(Introduction);
        game.Host.Run(1);
        game.GoBack();
        Assert.Null(StackManager.Instance.Find(nameof(AddNickNamePopup)));
    }

    [Fact]
    public void RivalsFinishTheirDayWhileTheComputerSleeps()
    {
        Tournament.ScoreUpdate(Tournament.Standings.Rows[0].Score + 1);
        Assert.Equal(1, Tournament.GetOurRank());
        StackManager.Instance.SpawnUIScreen(nameof(SettingsScreen));
        game.Host.Away(PastMidnight.TotalSeconds);
        game.Host.RunUntil(() => Tournament.HasResult);
        Assert.True(FinalRank > 1);
    }

    private static Row SlotKey(string tournament) => new() { ["Unique_Id"] = DataBaseManager.Instance.UniqueId, ["Tournament_Id"] = tournament };

    private Row SlotRow(string tournament) => Ask(Tables.TournamentSlots, SlotKey(tournament))!;

    private void ChangeSlotRow(Row changes, string? tournament = null) =>
        TestCloud.Ask(game, backEnd => backEnd.Update(new(Tables.TournamentSlots, SlotKey(tournament ?? Id)) { Set = changes }));

    /// <summary>The notices and screens that come one after the other, while whatever opens is soon closed.</summary>
    private List<string> NewsAtHome(int seconds)
    {
        List<string> told = [];
        for (var step = 0; step < 10 * seconds; step++)
        {
            game.Host.Run(0.1);
            told.AddRange(new[] { Toast.ShownId, Top == EpisodeScreen.ScreenName ? null : Top }.OfType<string>().Where(news => news != told.LastOrDefault()));
            if (step % 30 == 29)
            {
                EpisodeScreen.Instance!.DestroyOtherScreen();
            }
        }

        return told;
    }
}
