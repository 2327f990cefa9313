using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

public sealed class HomeTests
{
    private static Node Content => EpisodeScreen.Instance!.Node.Child("Content")!;

    [Theory]
    [InlineData("btn-settings", "SettingsScreen")]
    [InlineData("starContent", "StarPopup")]
    [InlineData("btn-awards", "AchievementScreen")]
    [InlineData("btn-started", DownloadMorePuzzleScreen.ScreenName)]
    [InlineData("btn-discovery", DiscoveryScreenManager.ScreenName)]
    [InlineData("btn-friends", DownloadMorePuzzleScreen.ScreenName)]
    [InlineData("Showcase/Card", PieceSelectPopupFilter.ScreenName)]
    public void EachButtonLeadsToItsScreenAndEscapeBackHome(string button, string screen)
    {
        using var game = TestGame.Showing("home");
        game.Host.Click(button);
        Assert.Equal(screen, Top);

        game.Host.Run(0.4);
        game.GoBack();
        if (screen == DownloadMorePuzzleScreen.ScreenName)
        {
            Assert.Equal(DiscoveryScreenManager.ScreenName, Top);
            game.GoBack();
        }

        AssertAtHome();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PlayOpensThePictureThatItLiesOnOverMyPuzzles(bool isStarted)
    {
        using var game = TestGame.Showing("home-new");
        var started = new SaveName(TestSaves.Picture, 24);
        if (isStarted)
        {
            started.Saved(locked: 3);
        }

        var shown = Scene.Find<Showpiece>()!.Picture;
        game.Tap("btn-play");
        Assert.Equal((PieceSelectPopupFilter.ScreenName, shown), (Top, PieceSelectPopupFilter.instance!.Choice.Picture));
        Assert.Equal(isStarted, PieceSelectPopupFilter.instance.Choice == started);
        game.GoBack();
        Assert.Equal(DownloadMorePuzzleScreen.ScreenName, Top);
    }

    [Fact]
    public void ANewChestLandsInItsSlotBeforeAnythingGreetsThePlayer()
    {
        using var game = TestGame.Showing("home-new");
        StackManager.Instance.SpawnUIScreen("SettingsScreen");
        game.Host.Run(1);
        TestChests.Add(ChestBoxType.Wooden);
        ChestHelp.Finish();
        Prefs.SetInt(DataBaseManager.SyncNoticeKey, 1);
        var fell = false;
        static bool IsFalling() => EpisodeScreen.Instance!.Node.AllBelow<ChestBoxSlotManager>().Any(slot => slot.IsMoving);
        game.Host.Press(Key.Escape);
        game.Host.RunUntil(() =>
        {
            fell |= IsFalling();
            return Top == "SyncCompleted";
        });
        Assert.Equal((true, false), (fell, IsFalling()));
    }

    [Fact]
    public void TheWaysToPlayStayReadableInANarrowWindowInEveryLanguage()
    {
        using var game = TestGame.Showing("home");
        Prefs.SetInt(MatchRoom.FirstMatchOfFourKey, 1);
        game.Host.Resize(640, 1136);
        foreach (var language in LocaleManager.Instance!.locales)
        {
            LocaleManager.Instance.ChangeLocaleNow(language);
            game.Host.Run(0.1);
            var notes = Content.AllBelow<Text>().Where(text => text is { IsLive: true, Node.Name: "Note" }).ToList();
            Assert.True(notes.TrueForAll(note => note.Size > 21.5f), $"{language.languageName}: {string.Join(", ", notes.Select(note => $"{note.Value} {note.Size}"))}");
        }
    }

    [Fact]
    public void TheTabUnderAPopupIsSeenWhereItStaysAndNotOnItsWay()
    {
        using var game = TestGame.Showing("home-new");
        game.Host.Click("btn-play");
        var list = Scene.Find($"{DownloadMorePuzzleScreen.ScreenName}/MainContent")!;
        Assert.Equal((Vector2.Zero, 1), (list.AnchoredPosition, list.Group().Alpha));
        Assert.Null(Scene.Find("EpisodeScreen/Content"));
    }

    [Fact]
    public void APictureThatComesUnderAnOpenPopupIsSeenBehindIt()
    {
        using var game = TestGame.Showing("home");
        game.Tap("Showcase/Card");
        var ground = Scene.Find("EpisodeScreen(Still)")!;
        Scene.Find<Showpiece>()!.Show("collections_1");
        game.Host.Run(1);
        Assert.True(ground.IsDestroyed);
        Assert.True(Scene.Find("EpisodeScreen(Still)")!.Get<Still>()!.HasPicture);
    }

    [Fact]
    public void ThePageUnderAPurchaseOutlastsAnotherFormOfTheWindow()
    {
        using var game = TestGame.Showing("pack-confirm");
        foreach (var (width, height) in new[] { (640, 1136), (1440, 900) })
        {
            game.Host.Resize(width, height);
            game.Host.Run(1);
            Assert.True(Scene.Find("DiscoverySubCatagary(Still)")?.Get<Still>()!.HasPicture);
        }
    }

    [Fact]
    public void APictureThatWasRemovedIsNoLongerOffered()
    {
        using var game = TestGame.Showing("home-new");
        var showpiece = Scene.Find<Showpiece>()!;
        var removed = showpiece.Picture;
        DiscoveryScreenManager.Instance.FreeStandings.Hide(removed);
        Assert.NotEqual(removed, showpiece.Picture);

        foreach (var picture in BannerChoice.DiscoveryBannerImage())
        {
            DiscoveryScreenManager.Instance.FreeStandings.Hide(picture);
            Assert.DoesNotContain(picture, BannerChoice.DiscoveryBannerImage());
        }

        // Whoever has removed them all is offered them again, not the tutorial.
        FreePictures.All.ToList().ForEach(picture => DiscoveryScreenManager.Instance.FreeStandings.Hide(picture.Name));
        Assert.All([showpiece.Picture, .. BannerChoice.DiscoveryBannerImage()], picture => Assert.Contains(FreePictures.All, free => free.Name == picture));
        game.Tap("btn-play", "btn_new");
        Assert.True(game.AwaitBoard().Puzzle.Kind.IsSaved);
    }

    [Fact]
    public void OnlyDevelopersHaveAWayToTheSoundTool()
    {
        using var tools = new TestGame();
        AllSettings.Instance.useSoundReplacement = true;
        StackManager.Instance.SpawnUIScreen(EpisodeScreen.ScreenName);
        tools.Host.Run(1);
        tools.Tap("btn-replaceSounds");
        Assert.Equal("ReplaceSound", TestGame.Top);

        tools.Restart();
        StackManager.Instance.SpawnUIScreen(EpisodeScreen.ScreenName);
        Assert.False(Scene.Find("Corner")!.Child("btn-replaceSounds")!.ActiveSelf);
    }

    [Fact]
    public void AStartedPictureIsOfferedWithItsEffect()
    {
        using var game = TestGame.Showing("home-new");
        new SaveName(TestSaves.Picture, 24).Saved(locked: 3, effect: new FilterDetails("Mono"));
        StackManager.Instance.SpawnUIScreen(LastPuzzleContinue.ScreenName);
        game.Host.Run(1);
        Assert.All(["Showcase/Card/Puzzle", "Game/Photo/Picture"], path =>
        {
            var colour = Scene.Find(path)!.Get<RawImage>()!.Texture!.Pixel(60, 60);
            Assert.InRange(colour.Red - colour.Blue, -2, 2);
        });
    }

    [Fact]
    public void OnlyTabsWithAScreenAreShown()
    {
        using var game = TestGame.Showing("home-new");
        var tabs = EpisodeScreen.Instance!.Node.Child("Bottom-Panel")!.Children.Select(node => node.Get<HomeTab>()!);
        Assert.All(tabs, tab => Assert.Equal(tab.Screen == "" || Template.Exists(tab.Screen), tab.Node.IsActive));

        var orphan = Template.FromText("""<Node><Include template="Home/Tab" name="Tab" icon="puzzle" text="txt_ok" screen="NoSuchScreen" /></Node>""", EpisodeScreen.Instance.Node);
        Assert.False(orphan.Child("Tab")!.ActiveSelf);
    }

    [Fact]
    public void ALongWordTakesRoomFromTheOtherTabsAndNoneOverlap()
    {
        using var game = TestGame.Showing("home-new");
        game.Host.Resize(640, 1136);
        var tabs = EpisodeScreen.Instance!.Node.Child("Bottom-Panel")!.Children;
        tabs[2].Child("Label")!.Get<Text>()!.Value = "Meine Puzzles";
        game.Host.Run(0.1);

        Assert.All(tabs, tab => Assert.True(tab.Child("Label")!.Get<Text>()!.PreferredSize.X <= tab.Child("Label")!.Width, tab.Name));
        Assert.All(tabs.Zip(tabs.Skip(1)), pair => Assert.True(pair.First.PixelBounds.Max.X < pair.Second.PixelBounds.Min.X, pair.Second.Name));
    }

    [Theory]
    [InlineData(640, 1136)]
    [InlineData(1440, 900)]
    [InlineData(2560, 1080)]
    public void TheCountOfNewChestsLiesOnTheIconOfItsTab(int width, int height)
    {
        using var game = TestGame.Showing("home");
        game.Host.Resize(width, height);
        var badge = Scene.Find("btn-home")!.Child("NewChests")!;
        badge.ActiveSelf = true;
        game.Host.Run(0.1);
        Assert.True(badge.PixelBounds.Overlaps(Scene.Find("btn-home/Icon")!.PixelBounds));
    }

    [Fact]
    public void ARestingPointerNamesTheButtonsInTheCorner()
    {
        using var game = TestGame.Showing("home-new");
        Input.Move(Scene.Find("btn-vip")!.PixelBounds.Center);
        game.Host.Run(0.5);
        Assert.NotNull(Scene.Find("btn-vip/Name"));

        Input.Move(Scene.Find("btn-play")!.PixelBounds.Center);
        game.Host.Run(0.1);
        Assert.Null(Scene.Find("btn-vip/Name"));
    }

    [Fact]
    public void APressTakesTheTabWhateverStillMoves()
    {
        using var game = TestGame.Showing("home");
        for (var frames = 0; frames < 24; frames += 4)
        {
            game.Host.Click("btn-friends");
            Assert.Equal(DownloadMorePuzzleScreen.ScreenName, Top);
            game.Host.Run(frames / 60.0);
            Assert.InRange(Content.AnchoredPosition.X, -Canvas.StageSize.X, 0);
            game.Host.Click("btn-home");
            Assert.Equal(EpisodeScreen.ScreenName, Top);
        }

        game.Host.Run(0.4);
        AssertAtHome();
        Assert.Null(Scene.Find<Still>());
    }

    [Fact]
    public void TheMenuMusicThatAResultBeganGoesOnAtHome()
    {
        using var game = TestGame.Showing("finish");
        var audio = UIAudioController.Instance;
        game.Host.RunUntil(() => audio.BGAudioSource.clip == audio.MainManuBG && audio.BGAudioSource.Volume == 1, seconds: 30);

        GamePlay.Instance!.onNext();
        game.Host.Run(0.1);
        Assert.Equal((true, 1), (audio.BGAudioSource.IsPlaying, audio.BGAudioSource.Volume));
    }

    [Fact]
    public void TheLargeCardShowsTheNewestGameOrElseAnUntouchedPicture()
    {
        static MyCollectionImgDataDetails Picture(string name, string done = "") => new(new(name, "", name[..1]), new(0, done));
        MyCollectionImgDataDetails[] pictures = [Picture("a1"), Picture("a2", done: "70_1"), Picture("b1"), Picture("c1", done: "24_0")];
        var newest = new StartedGame(new SaveName("b1", 70), 40, default, FilterDetails.None, 0);

        Assert.Equal(newest.Name, HomeOffers.Choose(pictures, [newest], default).Save);
        Assert.Equal(["a1", "b1"], Enumerable.Range(1, 20).Select(day => HomeOffers.Choose(pictures, [], DateOnly.FromDayNumber(day)).Picture).Distinct().Order());
    }

    private static void AssertAtHome()
    {
        Assert.Equal(EpisodeScreen.ScreenName, Top);
        Assert.Equal("btn-home", EpisodeScreen.Instance!.OpenTab.Node.Name);
        Assert.Equal((true, 1, 0), (Content.IsActive, CanvasGroup.AlphaOf(Content), Content.AnchoredPosition.X));
    }
}
