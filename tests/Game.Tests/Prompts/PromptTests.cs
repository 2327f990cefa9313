namespace Pexlor.Tests;

public sealed class PromptTests
{
    private const string Page = "https://example.com/pexlor";

    [Fact]
    public void TheRatingIsAskedForAfterTheFirstWinAndInItsSessionsUntilItIsGiven()
    {
        using var game = new TestGame();
        Prefs.SetInt("rate_after_help", 1);
        FirebaseController.remoteConfig.store_page_url = "file:///etc/passwd";
        Assert.False(RateUs.OfferOnHome());

        FirebaseController.remoteConfig.store_page_url = Page;
        List<int> asked = [];
        for (var session = 1; session <= 125; session++, game.Host.Away(180))
        {
            while (RateUs.OfferOnHome())
            {
                asked.Add(session);
                game.Host.Run(0.6);
                game.Tap(session == 70 ? "btn_rate" : "btn_no");
            }
        }

        Assert.Equal([1, 8, 20, 70], asked);
        Assert.Equal([Page], game.Desktop.OpenedUrls);
        Assert.Equal(3, Prefs.GetInt("rate_after_help"));
    }

    [Theory]
    [InlineData(Page)]
    [InlineData("")]
    public void EveryThirdResultInvitesToRateIfThereIsAPage(string address)
    {
        using var game = new TestGame();
        FirebaseController.remoteConfig.review_page_url = address;
        UserProfile.Instance.Session_Offline_Win_Count = 2;
        AdsManager.Instance.StartRoutine(SampleScenes.Show("puzzle-finished"));
        game.Host.RunUntil(() => welldoneScreen.Instance is not null);
        game.Host.Run(6);

        game.Tap(address == "" ? "btnShare" : "btnRateUs(Clone)");
        Assert.Equal((address, address != ""), (string.Concat(game.Desktop.OpenedUrls), Rating.IsDone));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void AnyStarsEndTheAskingButOnlyFiveLeadToThePage(int stars)
    {
        using var game = Start();
        RateUs_Manage.Instance.CallPOpupOnFrequency();
        game.Host.Run(0.6);
        game.Tap("btn_yes");
        RateUs_Manage.Instance.CallPOpupOnFrequency();
        game.Host.Run(0.6);
        game.Host.Click(Scene.Find($"Star{stars}")!.ToPixels(default));
        if (stars == 5)
        {
            game.Host.Run(3);
            game.Tap("btn_rate");
        }

        game.Host.Run(2.5);
        Assert.Equal(("", true, stars / 5), (TestGame.Top, Rating.IsDone, game.Desktop.OpenedUrls.Count));
    }

    [Fact]
    public void ADislikeRestsTheStarsForEightSessionsAndASecondEndsThem()
    {
        using var game = Start();
        List<int> asked = [];
        for (var session = 1; session <= 20; session++, game.Host.Away(180))
        {
            RateUs_Manage.Instance.CallPOpupOnFrequency();
            if (TestGame.Top == nameof(LikeTheGame))
            {
                asked.Add(session);
                game.Host.Run(0.6);
                game.GoBack();
            }
        }

        Assert.Equal([1, 9], asked);
    }

    [Theory]
    [InlineData("99.0", true)]
    [InlineData("0.0.99.99", false)]
    [InlineData("99.soon", false)]
    [InlineData("", false)]
    public void OnlyAHigherMinimumForcesAnUpdate(string minimum, bool isForced)
    {
        using var game = Start();
        InAppUpdateController.Instance.SetGameUpdatePreference(minimum);
        Assert.Equal(isForced, InAppUpdateController.Instance.DoForceUpdate());
    }

    [Theory]
    [InlineData("1", EpisodeScreen.ScreenName)]
    [InlineData("yes", EpisodeScreen.ScreenName)]
    [InlineData("0", nameof(InappUpdatePopup))]
    public void AForcedUpdateInsistsAndIsRememberedOffline(string access, string topAfterEscape)
    {
        using var game = AtHome();
        ReadConstants(game, ("Google_Force_Update", "99.0"), ("Google_Update_Version", "99.1"), ("Google_Update_App_Access", access));
        game.Host.Run(1);
        game.GoBack();
        game.Tap("BtnUpdate");
        Assert.Equal((nameof(InappUpdatePopup), Page), (TestGame.Top, Assert.Single(game.Desktop.OpenedUrls)));

        game.Host.Run(3);
        game.GoBack();
        game.Host.Run(3);
        Assert.Equal(topAfterEscape, TestGame.Top);

        game.Restart();
        Platform.Current.Online = false;
        game.Host.Run(0.5);
        Assert.Equal(nameof(InappUpdatePopup), TestGame.Top);

        game.Restart(prepare: () => File.Delete(Path.Combine(Folders.Persistent, RemoteConfig.FileName)));
        game.Host.Run(3);
        Assert.Null(Scene.Find<InappUpdatePopup>());
    }

    [Fact]
    public void AnOptionalUpdateGreetsOnceAndPaysNothingBeforeItIsMade()
    {
        using var game = AtHome();
        var coins = UserProfile.CoinBalance;
        ReadConstants(game, ("Google_Update_Version", "99.1"));
        game.Restart();
        game.Host.Run(3);
        game.Tap("btn-home");
        game.Host.Run(2);
        Platform.Current.Online = false;
        game.Tap("BtnUpdate");
        Assert.Equal((ConnectionLost.ScreenName, false), (TestGame.Top, Prefs.HasKey("Game_Version_Name")));

        Platform.Current.Online = true;
        game.GoBack();
        game.Tap("BtnUpdate", "btn-settings", "btn_back");
        game.Host.Run(3);
        Assert.Equal([Page], game.Desktop.OpenedUrls);
        Assert.Equal((EpisodeScreen.ScreenName, GameStart.Version, coins), (TestGame.Top, Prefs.GetString("Game_Version_Name"), UserProfile.CoinBalance));
    }

    [Fact]
    public void TheHomeGreetsTheFirstWinnerWithTheRating()
    {
        using var game = AtHome();
        Prefs.SetInt("rate_after_help", 1);
        game.Restart();
        game.Host.Run(3);
        Assert.Equal(RateUs.ScreenName, TestGame.Top);
    }

    /// <summary>A player's own start, after the day's welcome.</summary>
    private static TestGame AtHome()
    {
        var game = new TestGame(new GameOptions(), prepare: () =>
        {
            File.WriteAllText(Path.Combine(Folders.Persistent, RemoteConfig.FileName), $"store_page_url = {Page}");
            Prefs.SetInt("CallDailyPuzzleHelp", 2);
            Onboarding.Skip();
            ChestHelp.Finish();
        });
        game.Host.Run(3);
        EpisodeScreen.Instance!.DestroyOtherScreen();
        return game;
    }

    private static TestGame Start()
    {
        var game = new TestGame();
        FirebaseController.remoteConfig.store_page_url = Page;
        return game;
    }

    private static void ReadConstants(TestGame game, params (string Name, string Value)[] constants)
    {
        foreach (var (name, value) in constants)
        {
            TestCloud.Ask(game, backEnd => backEnd.Put(Tables.Constants, new Row { ["ConstantName"] = name, ["ConstantValue"] = value }));
        }

        DataBaseManager.Instance.GetAllConstantsValues();
        TestCloud.Settle(game);
    }
}
