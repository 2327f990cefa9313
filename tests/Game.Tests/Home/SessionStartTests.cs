using Pexlor.Benchmarks;
using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

public sealed class SessionStartTests
{
    private static readonly SaveName Saved = new(FreePictures.All[1].Name, 140, Rotates: true, InParts: true);

    private static LoadingScreenEpisode Overlay => Scene.Find<LoadingScreenEpisode>()!;

    [Fact]
    public void EveryStartBeginsWithTheTutorialUntilItIsSolved()
    {
        using var game = new TestGame(new GameOptions());
        for (var start = 0; start < 2; start++)
        {
            game.Host.RunUntil(() => !Overlay.IsShown, seconds: 0.2);
            Assert.True(GamePlay.Instance!.Puzzle.IsTutorial);
            Assert.False(StackManager.Instance.IsShown(EpisodeScreen.Instance!.Node));
            Assert.Equal(start, Prefs.GetInt("IsFirstLaunch_chest", -1));
            game.Restart();
        }
    }

    [Fact]
    public void ANewPlayerComesThroughTheTutorialIntoAPuzzleOfTheirChoice()
    {
        using var game = new TestGame(new GameOptions());
        var host = game.Host;
        var choice = FreePictures.All[1].Name;
        host.RunUntil(() => !Overlay.IsShown);
        host.Run(0.5);
        host.Play(new Robot(GamePlay.Instance!) { Mistakes = 0 }.Solve());
        host.RunUntil(() => Top == nameof(FreeImageText) && InputController.canInput);

        foreach (var button in new[] { "btn-home", "btn-friends", $"{choice}/Card", "btn_new" })
        {
            host.Run(0.4);
            host.Click(button);
        }

        host.RunUntil(() => GamePlay.Instance is not null);
        Assert.Equal(choice, GamePlay.Instance!.SaveName.Picture);

        // What the zoom lesson has laid is no game to go on with: that begins with the first move.
        Assert.Equal(8, GamePlay.Instance.Board.fixedPieceCount);
        GamePlay.Instance.onExit();
        Assert.Empty(SaveGameFileFinder.Instance.StartedGames);

        PieceSelectPopupFilter.Open(choice);
        host.Run(0.4);
        game.Tap("btn_new");
        game.Host.RunUntil(() => GamePlay.Instance is not null);
        GamePlay.Instance!.PlusPower(GamePlay.Instance.Board.Tray[0]);
        game.Restart();
        game.Host.Run(0.5);
        Assert.Equal(nameof(LastPuzzleContinue), Top);
    }

    [Fact]
    public void TheOfferComesAtOnceAndLeadsBackIntoTheSameGame()
    {
        using var game = Returning();
        Assert.Equal("14%", StackManager.Instance.PeekScreen()!.GetBelow<PuzzleProgress>()!.Node.GetBelow<Text>()!.Value);

        Continue(game);
        var board = GamePlay.Instance!.Board;
        Assert.Equal((20, true, true, 3), (board.inProgress, board.isRotateMode, board.Layout.Options.InParts, board.Layout.Options.Flip));

        GamePlay.Instance.onExit();
        game.Host.Run(1);
        Assert.Equal(DiscoveryScreenManager.ScreenName, Top);
        Assert.Same(UIAudioController.Instance.MainManuBG, UIAudioController.Instance.BGAudioSource.clip);
        Assert.True(UIAudioController.Instance.BGAudioSource is { IsPlaying: true, IsFadingOut: false });
    }

    [Fact]
    public void TheHomeGetsItsPicturesBehindTheOffer()
    {
        using var game = Returning();
        game.Host.Run(0.5);

        var home = EpisodeScreen.Instance!.Node;
        Assert.Equal(1, CanvasGroup.AlphaOf(home));
        Assert.NotNull(home.GetBelow<Showpiece>()!.Node.Get<RawImage>()!.Texture);
        game.Host.Click(home.Find("Bottom-Panel/btn-friends")!.PixelBounds.Center);
        Assert.Null(StackManager.Instance.Find(DownloadMorePuzzleScreen.ScreenName));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void TheOfferEndsByItsCloseButtonOrWhenMyPuzzlesHasShownTheGame(bool byButton, bool visitsList)
    {
        using var game = Returning();
        game.Host.Run(0.4);
        if (byButton)
        {
            game.Host.Click("btn_close");
        }
        else
        {
            game.Host.Press(Key.Escape);
        }

        game.Host.Run(2);
        Assert.Equal(EpisodeScreen.ScreenName, Top);
        if (visitsList)
        {
            game.Tap("btn-friends");
        }

        game.Restart();
        game.Host.Run(0.1);
        Assert.Equal(byButton || visitsList, Top != LastPuzzleContinue.ScreenName);
        Assert.NotNull(SaveGameFileFinder.Instance.Find(Saved));
    }

    [Fact]
    public void LeavingAPuzzleLeadsToTheCatalogueAndItsListShowsTheNewProgress()
    {
        using var game = TestGame.Showing("home-new");
        SampleGames.Save(Saved, locked: 20);
        game.Host.Click("btn-play");
        Continue(game);
        GamePlay.Instance!.Board.PlaceInAdvance(Enumerable.Range(20, 50));
        GamePlay.Instance.onExit();
        game.Host.Run(0.4);

        Assert.Equal((DiscoveryScreenManager.ScreenName, "btn-discovery"), (Top, EpisodeScreen.Instance!.OpenTab.Node.Name));
        game.Tap("btn-friends");
        Assert.Equal("50%", StackManager.Instance.PeekScreen()!.GetBelow<PuzzleProgress>()!.Node.GetBelow<Text>()!.Value);
        game.Host.Click("btn-home");
        Assert.Equal(EpisodeScreen.ScreenName, Top);
    }

    [Fact]
    public void FromTheSecondSessionOnTheGameBeginsInTheCatalogue()
    {
        using var game = new TestGame(new GameOptions(), prepare: Onboarding.SolveTutorial);
        game.Host.Run(1.5);
        Assert.Equal(EpisodeScreen.ScreenName, Top);

        game.Restart();
        game.Host.Step();
        Assert.Equal("btn-discovery", EpisodeScreen.Instance!.OpenTab.Node.Name);
        Assert.Equal(0, StackManager.Instance.PeekScreen()!.Child("MainContent")!.AnchoredPosition.X);

        // Once, when there are pictures, a bubble points to the daily puzzles.
        game.Host.RunUntil(() => Top == nameof(FreeImageText));
        Assert.NotNull(StackManager.Instance.Find(DiscoveryScreenManager.ScreenName)!.GetBelow<CategoryRow>());
        game.Restart();
        game.Host.Run(3);
        Assert.Equal(DiscoveryScreenManager.ScreenName, Top);
    }

    [Fact]
    public void APuzzleThatCannotBeOpenedGivesTheHomeBack()
    {
        using var game = TestGame.Showing("home-new");
        PuzzleLauncher.Instance.Continue(new SaveName("no_such_picture", 35));
        Assert.False(InputController.canInput);

        game.Host.RunUntil(() => !Overlay.IsShown, seconds: 0.2);
        game.Host.Click("btn-friends");
        Assert.Equal(DownloadMorePuzzleScreen.ScreenName, Top);
    }

    private static TestGame Returning()
    {
        var game = new TestGame(new GameOptions(), prepare: Onboarding.SolveTutorial);
        game.Host.Run(0.1);
        SampleGames.Save(Saved, locked: 20, flip: 3);
        game.Restart();
        game.Host.RunUntil(() => Top == LastPuzzleContinue.ScreenName, seconds: 0.1);
        return game;
    }

    private static void Continue(TestGame game)
    {
        game.Host.Run(0.4);
        game.Host.Click("btn_continue");
        game.Host.RunUntil(() => GamePlay.Instance is not null && !Overlay.IsShown, seconds: 0.2);
    }
}
