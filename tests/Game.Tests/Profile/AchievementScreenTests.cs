using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class AchievementScreenTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryAchievementHasItsWordsIconRisingTiersAndRewards()
    {
        Assert.Equal(Enum.GetValues<AchievementId>(), Profile.achDetails.Select(goal => goal.Id).Order());
        Assert.All(Profile.achDetails, goal =>
        {
            Assert.NotEmpty(LocalizationExtention.GetTextFromID(goal.title));
            Assert.NotNull(Icons.Find(AchievementEmblem.Of(goal.Id).Icon));
            Assert.All(goal.target, tier => Assert.NotEmpty(LocalizationExtention.GetTextFromID(tier.desc)));
            Assert.All(goal.target, tier => Assert.NotEqual(default, tier.Payout));
            Assert.All(goal.target.Zip(goal.target.Skip(1)), pair => Assert.True(pair.First.totalScore < pair.Second.totalScore));
        });
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void AClickPaysEverythingAtOnceAndTheRowMovesOnToTheNextTier(int videos)
    {
        FirebaseController.remoteConfig.AllVideoBtnOnOff = videos;
        Profile.FindAchievement(AchievementId.Solved630)!.CollectUpTo(1);
        var row = ReachAndOpen(AchievementId.Solved630);
        Assert.Equal(0, row.SiblingIndex);

        game.Host.Click(row.Find("reward-content/btn-collect")!);
        Assert.Equal(new Payout(250, 8, 5), Stock);
        if (videos == 1)
        {
            game.Host.Run(0.5);
            Assert.False(Scene.Find<AchievementCollectVideo>()!.isVideoBtnShow);
            game.Host.Press(Key.Escape);
        }

        game.Host.Run(2);
        Assert.Equal(new Payout(250, 8, 5), Stock);
        Assert.Equal("250", Scene.Find<AchievementScreen>()!.Node.GetBelow<GameCurrency>()!.txtCurrency!.Value);
        Assert.Equal("0 / 8", row.Find("progress-content/Label")!.Get<Text>()!.Value);
        Assert.Equal([true, true, false], LitStars(row));
    }

    [Fact]
    public void AGoalOfOneTierEndsWithThreeStarsAndATick()
    {
        var row = ReachAndOpen(AchievementId.BackgroundsBoughtWithCoins);

        game.Host.Click(row.Find("reward-content/btn-collect")!);
        game.Host.Run(0.5);
        game.Host.Press(Key.Escape);
        game.Host.Run(2);

        Assert.Equal([true, true, true], LitStars(row));
        Assert.True(row.Child("img-checkmark")!.IsActive);
        Assert.False(row.Child("reward-content")!.IsActive);
    }

    [Fact]
    public void AFirstTiersVideoPaysOnlyWhenWatchedToItsEndAndOnlyOnce()
    {
        game.Host.Click(ReachAndOpen(AchievementId.Solved630).Find("reward-content/btn-collect")!);
        game.Host.Run(0.5);

        game.Host.Click("WatchVideoBtn");
        game.Host.Run(2);
        game.StopVideo();
        game.Host.Run(5);
        Assert.Equal(new Payout(160, 7, 3), Stock);

        game.Host.Click("WatchVideoBtn");
        game.Host.Run(8);
        Assert.Equal(new Payout(280, 9, 3), Stock);
        Assert.All([AchievementId.CoinRewards, AchievementId.TicketVideos], id => Assert.Equal(1, Goal(id).Tier.currentScore));
        Assert.False(Scene.Find<AchievementCollectVideo>()!.isVideoBtnShow);
    }

    [Fact]
    public void TiersReachedTogetherAreToldOneAfterTheOther()
    {
        Profile.RecordSolvedPuzzle(new SolvedPuzzle(70, false));
        game.Host.Step();
        var titles = new List<string>();
        for (; AchievementNotification.Instance is { } notice; game.Host.Run(4))
        {
            titles.Add(notice.Node.Find("Place/Card/Lines/Title")!.Get<Text>()!.Id!);
        }

        Assert.Equal(["txt_achTitle14", "txt_achTitle24"], titles);
    }

    [Theory]
    [InlineData(1440, 900)]
    [InlineData(900, 860)]
    [InlineData(860, 900)]
    [InlineData(640, 1136)]
    [InlineData(640, 1450)]
    public void TheNoticeNeverCoversTheBoardsControls(int width, int height)
    {
        Screen.Resize(width, height);
        var board = BoardSamples.Open(TestBoard.Plain(24), locked: 0, loose: 0);
        game.Host.Run(0.5);
        board.Menu.onSettingButton();
        Profile.UpdateAchievementsProgress(AchievementId.BackgroundsUnlocked);
        game.Host.Run(5);
        Assert.Null(AchievementNotification.Instance);

        board.Menu.onSettingButton();
        game.Host.Run(0.5);
        var notice = AchievementNotification.Instance!.Node.Child("Place")!.PixelBounds;
        var controls = board.Node.AllBelow<Button>().Where(button => button.IsLive).Select(button => button.Node).Append(board.Tray.Node);
        Assert.DoesNotContain(controls, control => control.PixelBounds.Overlaps(notice));

        // What comes over a notice only interrupts it.
        board.Menu.onSettingButton();
        game.Host.Run(5);
        Assert.Null(AchievementNotification.Instance);
        board.Menu.onSettingButton();
        game.Host.Run(0.5);
        Assert.NotNull(AchievementNotification.Instance);
        game.Host.Run(5);
        Assert.Null(AchievementNotification.Instance);
    }

    [Fact]
    public void TheNoticeOfATournamentAndThatOfAnAwardTakeTurnsAndBothOutlastAPopup()
    {
        Profile.OnLeaderboardStartNotification();
        Profile.UpdateAchievementsProgress(AchievementId.BackgroundsUnlocked);
        game.Host.Run(1);
        var popup = StackManager.Instance.SpawnUIScreen("StarPopup")!;
        game.Host.Run(1);
        Assert.Null(Scene.Find<NoticeCard>());

        StackManager.Instance.Close(popup);
        List<string> told = [];
        for (var frame = 0; frame < 600; frame++)
        {
            game.Host.Step();
            told.AddRange(Scene.All().Where(node => node.Get<NoticeCard>() is { IsLive: true }).Select(node => node.Name));
        }

        // Each had the whole of its time, one after the other.
        Assert.Equal([nameof(AchievementNotification), "LeaderboardStartNotification(Clone)"], told.Distinct().Order());
        Assert.All(told.CountBy(name => name), notice => Assert.InRange(notice.Value, 190, 220));
        Assert.Equal(told.Count, told.OrderBy(told.IndexOf).Zip(told).Count(pair => pair.First == pair.Second));
    }

    [Fact]
    public void ANoticeThatHasBeenReadDoesNotReturn()
    {
        Profile.OnLeaderboardStartNotification();
        game.Host.Run(2);
        var popup = StackManager.Instance.SpawnUIScreen("StarPopup")!;
        game.Host.Run(1);
        StackManager.Instance.Close(popup);
        for (var frame = 0; frame < 300; frame++)
        {
            game.Host.Step();
            Assert.Null(Scene.Find<NoticeCard>());
        }
    }

    [Theory]
    [InlineData(1440, 900)]
    [InlineData(1024, 768)]
    [InlineData(900, 1136)]
    [InlineData(640, 1136)]
    public void OnTheHomeNoticesStandOnThePictureAndNeverOverEachOther(int width, int height)
    {
        using var home = TestGame.Showing("home-full");
        Screen.Resize(width, height);
        home.Host.Run(1);
        Toast.Show("txt_tournamentPlace", ("###", "20"));
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.BackgroundsUnlocked);
        home.Host.Run(1);
        Assert.Null(AchievementNotification.Instance);
        AssertIsClear(Scene.Find<Toast>()!.Node.Child("Bar")!);

        home.Host.RunUntil(() => AchievementNotification.Instance is not null);
        Assert.Null(Toast.ShownId);
        home.Host.Run(0.5);
        AssertIsClear(Scene.Find<NoticeCard>()!.Card);

        Toast.Show("txtNotEnoughCoins");
        home.Host.Run(1);
        var toast = Scene.Find<Toast>()!.Node.Child("Bar")!;
        AssertIsClear(toast);
        Assert.NotEqual(true, Scene.Find<NoticeCard>()?.Card.PixelBounds.Overlaps(toast.PixelBounds));

        // Where there is room for one only, the other comes again.
        var hasRoomForBoth = AchievementNotification.Instance is not null;
        home.Host.RunUntil(() => Toast.ShownId is null);
        home.Host.Run(1);
        Assert.Equal((Canvas.IsWide, !Canvas.IsWide), (hasRoomForBoth, AchievementNotification.Instance is not null));

        static void AssertIsClear(Node notice)
        {
            var screen = EpisodeScreen.Instance!.Node;
            var controls = screen.AllBelow<Button>().Where(button => button.IsLive && button.Node.Name != "Card").Select(button => button.Node);
            var words = screen.AllBelow<Text>().Where(text => text.IsLive && text.Value != "").Select(text => text.Node);
            Assert.DoesNotContain(controls.Concat(words), node => node.PixelBounds.Overlaps(notice.PixelBounds));
            Assert.True(Scene.Find("Showcase/Card")!.PixelBounds.Contains(notice.PixelBounds.Center));
        }
    }

    [Theory]
    [InlineData("rooms-rules")]
    [InlineData("settings-help")]
    [InlineData("privacy-policy")]
    public void NoNoticeComesOverWhatIsBeingRead(string scene)
    {
        using var reader = TestGame.Showing(scene);
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.BackgroundsUnlocked);
        UserProfile.Instance.OnLeaderboardStartNotification();
        reader.Host.Run(2);
        Assert.Null(Scene.Find<NoticeCard>());

        reader.GoBack();
        reader.Host.RunUntil(() => Scene.Find<NoticeCard>() is not null);
    }

    [Theory]
    [InlineData("rooms", 1440, 900)]
    [InlineData("rooms-race", 640, 1136)]
    [InlineData("rooms-four", 640, 1136)]
    public void ANoticeLeavesTheWayIntoAMatchFree(string scene, int width, int height)
    {
        using var rooms = TestGame.Showing(scene);
        rooms.Host.Resize(width, height);
        rooms.Host.Run(1);
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.BackgroundsUnlocked);
        rooms.Host.RunUntil(() => AchievementNotification.Instance is not null);
        rooms.Host.Run(0.5);
        var notice = Scene.Find<NoticeCard>()!.Card.PixelBounds;
        var ways = StackManager.Instance.PeekScreen()!.AllBelow<Button>().Where(button => button.IsLive && button.Node.Name == "btn_play").ToList();
        Assert.NotEmpty(ways);
        Assert.DoesNotContain(ways, way => way.Node.PixelBounds.Overlaps(notice));
    }

    [Theory]
    [InlineData(1440, 900)]
    [InlineData(640, 1136)]
    public void OnABoardTheNoticeOfATournamentLeavesTheToolsAndTheTrayFree(int width, int height)
    {
        using var board = TestGame.Showing("board-24");
        board.Host.Resize(width, height);
        board.Host.Run(1);
        UserProfile.Instance.OnLeaderboardStartNotification();
        board.Host.RunUntil(() => Scene.Find<NoticeCard>() is not null);
        board.Host.Run(0.5);
        var notice = Scene.Find<NoticeCard>()!.Card.PixelBounds;
        Assert.DoesNotContain(Scene.Find("Tools/Buttons")!.Children, tool => tool.PixelBounds.Overlaps(notice));
        Assert.False(GamePlay.Instance!.Table.IsOverTray(notice.Max) || GamePlay.Instance.Table.IsOverTray(notice.Min));
    }

    [Fact]
    public void ANoticeFollowsThePictureWhenAColumnOfButtonsAppearsBesideIt()
    {
        using var home = TestGame.Showing("home-new");
        Screen.Resize(640, 1136);
        var column = EpisodeScreen.Instance!.Node.Find("Content/Rows/Hero/RightPanel")!;
        column.DestroyChildrenNow();
        home.Host.Run(1);
        Toast.Show("txt_packIncomplete");
        home.Host.Run(1);
        var toast = Scene.Find<Toast>()!.Node.Child("Bar")!;
        var width = toast.Width;
        _ = new Node("Button", column);
        home.Host.Run(0.2);
        Assert.InRange(toast.Width, 280, width - 100);
        Assert.Equal(Scene.Find("Showcase/Card")!.PixelBounds.Center.X, toast.PixelBounds.Center.X, 1f);
    }

    [Fact]
    public void ANoticeThatStillGrowsLeavesTheWordsBeneathReadableToo()
    {
        using var home = TestGame.Showing("home-new");
        home.Host.Resize(1440, 900);
        Profile.OnLeaderboardStartNotification();
        home.Host.Run(0.6);
        Assert.False(Scene.Find<NoticeCard>()!.Card.PixelBounds.Overlaps(Scene.Find("Invitation/Title")!.PixelBounds));
    }

    [Theory]
    [InlineData(1440, 900)]
    [InlineData(1024, 768)]
    [InlineData(640, 1136)]
    public void TheNoticeLeavesTheNamesOfTheCataloguesPicturesReadable(int width, int height)
    {
        using var home = TestGame.Showing("home");
        home.Browse();
        Screen.Resize(width, height);
        Profile.UpdateAchievementsProgress(AchievementId.BackgroundsUnlocked);
        home.Host.Run(0.1);
        EpisodeScreen.Instance!.ShowCatalogue();
        home.Host.Run(1);
        AssertNoNameIsCovered();

        home.Host.Run(4);
        Profile.UpdateAchievementsProgress(AchievementId.ProfileOpened);
        home.Host.Run(0.1);
        AssertNoNameIsCovered();

        static void AssertNoNameIsCovered()
        {
            Assert.Contains(Scene.Find<DiscoveryScreen>()!.Node.AllBelow<Text>(), text => text.Node is { Name: "txt-image-name", IsActive: true });
            Assert.DoesNotContain(TestNotices.HiddenBy(Scene.Find<NoticeCard>()!), path => path.EndsWith("txt-image-name", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void WhereNothingIsFreeTheNoticeStillStandsWhollyOnTheSheet()
    {
        using var home = TestGame.Showing("catalogue-award");
        home.Host.RunUntil(() => AchievementNotification.Instance is not null);
        home.Host.Run(0.5);
        var (notice, sheet) = (Scene.Find<NoticeCard>()!.Card.PixelBounds, Scene.Find<DiscoveryScreen>()!.Node.GetBelow<WideSheet>()!.Node.PixelBounds);
        Assert.InRange(notice.Min.X, sheet.Min.X, sheet.Max.X - notice.Width);
    }

    /// <summary>In a narrow window nothing but the way back would be free.</summary>
    [Theory]
    [InlineData("SettingsScreen")]
    [InlineData("ShopScreenMusic")]
    [InlineData("ranking")]
    public void TheNoticeStandsInLineWithAWidePageAndWaitsForANarrowOneToClose(string page)
    {
        using var game = TestGame.Showing(page);
        game.Host.Resize(640, 1136);
        Profile.UpdateAchievementsProgress(AchievementId.ProfileOpened);
        game.Host.Run(1);
        Assert.Null(AchievementNotification.Instance);

        game.Host.Resize(1440, 900);
        game.Host.Run(1);
        var sheet = StackManager.Instance.PeekScreen()!.PixelBounds;
        Assert.InRange(Scene.Find<NoticeCard>()!.Card.PixelBounds.Max.X, sheet.Center.X, sheet.Max.X);
    }

    [Fact]
    public void WhoeverOpensTheAwardsNeedsNoNoticeOfThem()
    {
        using var home = TestGame.Showing("home");
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.ProfileOpened);
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.BackgroundsUnlocked);
        home.Host.RunUntil(() => AchievementNotification.Instance is not null);
        var awards = StackManager.Instance.SpawnUIScreen(nameof(AchievementScreen))!;
        home.Host.Run(1);
        Assert.Null(AchievementNotification.Instance);
        StackManager.Instance.Close(awards);
        home.Host.Run(1);
        Assert.Null(AchievementNotification.Instance);
    }

    [Fact]
    public void TheNoticeDoesNotLieOverTheFirstChest()
    {
        using var home = TestGame.Showing("chest-help");
        Profile.UpdateAchievementsProgress(AchievementId.ProfileOpened);
        home.Host.Run(2);
        Assert.Null(AchievementNotification.Instance);

        EpisodeScreen.Instance!.Node.Child(EpisodeScreen.ChestHelpName)!.Destroy();
        home.Host.Run(0.5);
        Assert.NotNull(AchievementNotification.Instance);
    }

    [Fact]
    public void TheNoticeWaitsUntilTheResultOfAMatchHasClosed()
    {
        using var match = TestGame.Showing("match-result");
        Profile.UpdateAchievementsProgress(AchievementId.ProfileOpened);
        match.Host.Run(2);
        Assert.Null(AchievementNotification.Instance);

        StackManager.Instance.Close(WinnerScreen.Instance!.Node);
        match.Host.Run(0.5);
        Assert.NotNull(AchievementNotification.Instance);
    }

    private static IEnumerable<bool> LitStars(Node row) => row.Child("stars-content")!.Children
        .Select(star => star.Child("enable-star"))
        .OfType<Node>()
        .Select(lit => lit.IsActive);

    private Node ReachAndOpen(AchievementId id)
    {
        Profile.UpdateAchievementsProgress(id, Profile.FindAchievement(id)!.Tier.totalScore);
        var screen = StackManager.Instance.SpawnUIScreen(nameof(AchievementScreen))!;
        game.Host.Run(0.5);
        return screen.AllBelow<AchievementRow>().Single(row => row.Achievement.Id == id).Node;
    }
}
