using Xunit.Abstractions;
using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

public sealed class GreetingTests(ITestOutputHelper output)
{
    private const string Home = EpisodeScreen.ScreenName;
    private const string Welcome = nameof(WelcomeDailyPuzzlePopup);
    private const string Photo = nameof(CreateOwnPuzzlePopup);
    private const string Resume = LastPuzzleContinue.ScreenName;

    private static readonly string[] Results = [nameof(Congratulation_Leaderboard), nameof(weeklyCompetitionResult)];
    private static readonly SaveName Saved = new(FreePictures.All[1].Name, 35);
    private static readonly DateTime Morning = new DateTime(2026, 3, 10, 8, 0, 0, DateTimeKind.Local).ToUniversalTime();

    private static int Session => SessionManager.Instance.GetSessionInfo().currentSessionCount;

    [Theory]
    [InlineData("15,75", 14, 0, null)]
    [InlineData("15,75", 15, 0, 15)]
    [InlineData("15,75", 16, 0, 15)]
    [InlineData("15,75", 16, 15, null)]
    [InlineData("15,75", 75, 15, 75)]
    [InlineData("15,75", 76, 75, null)]
    [InlineData("1,2", 3, 1, 2)]
    [InlineData("1,2,3,4", 9, 3, 4)]
    [InlineData("", 3, 0, null)]
    [InlineData("x, 4", 5, 0, 4)]
    public void ThePhotoInvitationComesInItsSessions(string sessions, int session, int lastEntry, int? due) =>
        Assert.Equal(due, PhotoInvitation.DueEntry(sessions, session, lastEntry));

    [Fact]
    public void OneGreetingComesToAViewAndTheOthersWaitForTheirOwn()
    {
        using var game = SettledIn();
        SampleGames.Save(Saved, locked: 5);
        game.Restart(TimeSpan.FromDays(1), prepare: () => Prefs.SetInt("currentSessionCount", 14));

        List<string> greetings = [Dismiss(game)];
        for (var view = 0; view < 3; view++)
        {
            game.Tap("starContent");
            game.GoBack();
            Assert.Equal(Home, Top);
            greetings.Add(ComeHomeAgain(game));
        }

        Assert.Equal([Resume, Photo, Welcome, Home], greetings);
    }

    [Fact]
    public void InvitationsLeaveANewPlayerFiveMinutesOfPeaceAndTheWelcomeNeedsAPictureToShow()
    {
        using var game = new TestGame(new GameOptions(), utcNow: Morning, prepare: () =>
        {
            Onboarding.SolveTutorial();
            ChestHelp.Finish();
        });
        List<(string, double)> greetings = [];
        UserProfile.Instance.SetNickname("Anna");
        Note(Dismiss(game));
        while (Clock.RealTime < 700)
        {
            Note(ComeHomeAgain(game, after: 20));
        }

        Assert.Equal([Welcome, nameof(LeaderBoardTournamentOver)], greetings.Select(it => it.Item1));
        Assert.InRange(greetings[1].Item2 - greetings[0].Item2, 300, 330);

        // The day's pictures are no news to whoever has solved one of them.
        SampleGames.Solve("1.jpg", 24);
        game.Restart(TimeSpan.FromDays(1));
        Assert.Equal(Home, Dismiss(game));

        void Note(string screen)
        {
            if (screen != Home)
            {
                greetings.Add((screen, Clock.RealTime));
            }
        }
    }

    [Fact]
    public void AGreetingWaitsForAHeldButtonAndIsNotLostToIt()
    {
        using var game = SettledIn();
        game.Tap("btn-shop");
        game.Host.Away(24 * 3600);
        game.Host.Click("btn-home");
        game.Host.Run(0.35);

        var play = Scene.Find("btn-play")!.PixelBounds.Center;
        Input.Press(play);
        game.Host.Run(2);
        Assert.Equal(Home, Top);

        Input.Release(play);
        game.Host.Run(1);
        Assert.Equal(PieceSelectPopupFilter.ScreenName, Top);
        game.GoBack();

        game.Tap("btn-home");
        Assert.Equal(Welcome, Top);
    }

    [Fact]
    public void AGameThatStaysOpenHasItsNewDayToo()
    {
        using var game = SettledIn();
        UserProfile.Instance.CountFreeCoins();
        UserProfile.Instance.CountFreeCoins();
        Clock.Skip(24 * 3600);
        game.Host.Run(31);
        Assert.Equal((1, 0), (Session, Prefs.GetInt(UserProfile.FreeCoinsCountKey)));
        Assert.Equal([Welcome, Home], [ComeHomeAgain(game), ComeHomeAgain(game)]);

        // The day's first start finds that all of this has happened.
        UserProfile.Instance.CountFreeCoins();
        game.Restart();
        game.Host.Run(0.5);
        Assert.Equal((DiscoveryScreenManager.ScreenName, 1), (Top, Prefs.GetInt(UserProfile.FreeCoinsCountKey)));
        Assert.Equal(3, TestProfile.Goal(AchievementId.FreeCoinsCollected).Tier.currentScore);
    }

    [Fact]
    public void WhoeverHasHadTheDaysPicturesBeforeThemIsNotGreetedWithThem()
    {
        using var game = SettledIn();
        Clock.Skip(24 * 3600);
        game.Host.Run(31);
        game.Tap("btn-daily");
        Assert.Equal(DailyPopup.ScreenName, Top);
        game.GoBack();
        Assert.Equal(Home, ComeHomeAgain(game));
    }

    [Fact]
    public void AMondayTellsItsNewsOneAfterTheOther()
    {
        using var game = new TestGame(new GameOptions(), Onboarding.Skip, new DateTime(2026, 3, 15, 18, 0, 0, DateTimeKind.Utc));
        game.Host.RunUntil(() => TournamentController.Instance.IsRunning && WeeklyTournamentController.Instance.IsOpen);
        TournamentController.Instance.ScoreUpdate(70);
        WeeklyTournamentController.Instance.WeeklyTournamamentScoreIncement(50);
        SampleGames.Save(Saved, locked: 5);
        game.Restart(TimeSpan.FromHours(14));

        List<string> news = [];
        Listen(6);
        game.GoBack();
        Listen(10);
        game.Tap("btn-shop", "btn-home");
        Listen(3);
        game.GoBack();
        Listen(10);
        Assert.Equal([Resume, "txt_tournamentPlace", "LeaderboardStartNotification(Clone)", nameof(LastWeekResultScreen)], news);

        void Listen(double seconds)
        {
            for (var end = Clock.RealTime + seconds; Clock.RealTime < end; game.Host.Step())
            {
                var notice = Toast.ShownId ?? Scene.Find<NoticeCard>()?.Node.Name;
                news.AddRange(new[] { Top == Home ? null : Top, notice }.OfType<string>().Where(it => it != news.LastOrDefault()));
            }
        }
    }

    [Fact]
    public void AWrongClockFoundElsewhereIsToldAtHomeOnce()
    {
        using var game = SettledIn();
        game.Tap("btn-shop");
        DataBaseManager.Instance.exceptionFromDateDiff = BackEndException.ExpiredCredentials;
        Greetings.Announce();
        game.Host.Run(1);
        Assert.Equal("ShopScreenMain", Top);
        Assert.Equal([DateTimeInAccurate.ScreenName, Home], [ComeHomeAgain(game), ComeHomeAgain(game)]);
    }

    [Fact]
    public void TheHandPointsAtTheMatchOnceAndNotBehindAGreeting()
    {
        using var game = SettledIn();
        Assert.Null(Scene.Find("Multiplayerhelp"));
        ComeHomeAgain(game);
        Assert.NotNull(Scene.Find("Multiplayerhelp"));
        StackManager.Instance.SpawnUIScreen("SettingsScreen");
        game.Host.Step();
        Assert.Equal(0, Scene.Find("Multiplayerhelp")!.Group().Alpha);
        StackManager.Instance.Close(StackManager.Instance.PeekScreen()!);
        ComeHomeAgain(game);
        Assert.Null(Scene.Find("Multiplayerhelp"));
    }

    [Fact]
    public void SixtySessionsOverAMonth()
    {
        using var game = SettledIn();
        File.WriteAllText(Path.Combine(Folders.Persistent, RemoteConfig.FileName), "review_page_url = https://example.com/pexlor");
        List<(int Session, string Screen)> greetings = [(1, Welcome)];
        UserProfile.Instance.SetNickname("Anna");
        while (Session < 60)
        {
            if (Session % 7 == 0)
            {
                SampleGames.Save(Saved, locked: 5);
            }

            // Mornings and evenings; the game is mostly left running.
            var halfDay = TimeSpan.FromHours(12);
            var pause = halfDay - TimeSpan.FromTicks((Clock.UtcNow - Morning).Ticks % halfDay.Ticks);
            if (Session % 5 == 1)
            {
                game.Restart(pause);
            }
            else
            {
                game.Host.Away(pause.TotalSeconds);
            }

            game.Host.RunUntil(() => Top != Home || !HomeCompetitions.HasRoundEnded, seconds: 3);
            var hasBeenGreeted = Note(Dismiss(game));
            game.Host.RunUntil(() => TournamentController.Instance.IsRunning);
            Assert.False(Note(Dismiss(game)) && hasBeenGreeted, "The new tournament must wait for a view of its own.");
            while (Note(ComeHomeAgain(game)))
            {
                Assert.True(greetings.Count(it => it.Session == Session) < 6, "The greetings of a session have no end.");
            }

            Assert.True(Scene.Find("btn-ranking")?.IsActive, "The tournament's button returns with the next round.");
            SaveGameFileFinder.Instance.ForgetLastSaved();
            output.WriteLine($"{Session,2} {Clock.Now:MMM dd HH}h  {string.Join(", ", greetings.Where(it => it.Session == Session).Select(it => it.Screen))}");
        }

        int[] SessionsOf(string screen) => [.. greetings.Where(it => it.Screen == screen).Select(it => it.Session)];
        Assert.Equal(Enumerable.Range(0, 30).Select(day => (2 * day) + 1), SessionsOf(Welcome));
        Assert.Equal([8, 15, 22, 29, 36, 43, 50, 57], SessionsOf(Resume));
        Assert.Equal([15], SessionsOf(Photo));
        Assert.Equal([8, 20], SessionsOf(RateUs.ScreenName));

        bool Note(string screen)
        {
            if (screen != Home)
            {
                greetings.Add((Session, screen));
            }

            return screen != Home;
        }
    }

    /// <summary>A player who knows puzzles and chests, on the home, with the day's welcome behind them and no tournament.</summary>
    private static TestGame SettledIn()
    {
        var game = new TestGame(new GameOptions(), utcNow: Morning, prepare: () =>
        {
            Onboarding.Skip();
            ChestHelp.Finish();
            Prefs.SetInt("CallDailyPuzzleHelp", 2);
            File.WriteAllText(Path.Combine(Folders.Persistent, RemoteConfig.FileName), "LeaderboardEnabled = 0");
        });
        Assert.Equal(Welcome, Dismiss(game));
        return game;
    }

    /// <summary>Names what greets the player and closes it. Nothing may follow it, but a further result a result.</summary>
    private static string Dismiss(TestGame game)
    {
        game.Host.Run(1.3);
        if (Top == DiscoveryScreenManager.ScreenName)
        {
            game.Tap("btn-home");
        }

        List<string> screens = [];
        for (var tries = 0; Top != Home; tries++)
        {
            Assert.True(tries < 20, $"{Top} does not close.");
            screens.Add(Top);
            game.GoBack();
            game.Host.Run(1);
        }

        screens = [.. screens.Distinct()];
        Assert.True(screens.Count <= 1 || screens.TrueForAll(Results.Contains), string.Join(", ", screens));
        return screens.Count == 0 ? Home : string.Join(" + ", screens);
    }

    private static string ComeHomeAgain(TestGame game, double after = 300)
    {
        Clock.Skip(after);
        game.Tap("btn-shop");
        game.Host.Click("btn-home");
        return Dismiss(game);
    }
}
