using Pexlor.Benchmarks;
using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

public sealed class CompletionTests : IDisposable
{
    private const string Picture = BoardSamples.Picture;

    private readonly TestGame game = new(new GameOptions { Scene = EpisodeScreen.ScreenName });
    private readonly int coinsBefore = UserProfile.CoinBalance;

    // Wider than a shared picture may be, and far quicker to cut and encode than at its full size.
    private readonly Texture picture = PuzzlePictures.Load(Picture, maxSide: 1125)!;

    private static Node Result => welldoneScreen.Instance!.Node;

    private HeadlessHost Host => game.Host;

    /// <summary>Coins gained, wins, puzzles counted, whether the picture counts as solved, and saved games.</summary>
    private (int, int, int, bool, int) Books => (
        UserProfile.CoinBalance - coinsBefore,
        SolvedPuzzle.WinsOf(UserProfile.Instance.userData),
        Prefs.GetInt("ComplatePuzzleCount"),
        PuzzleDataHandler.Instance.IsPuzzleInfoByIDAvailable(Picture),
        SaveGameFileFinder.Instance.StartedGames.Count());

    public void Dispose() => game.Dispose();

    [Fact]
    public void AWatchedFinishPaysWithTheLastPieceAndEndsInTheCatalogue()
    {
        var board = GamePlay.Open(new(Picture, 24) { Rotate = true })!;
        Host.Play(new Robot(board).Solve());
        var (lockedAt, played) = (Clock.GameTime, board.PlayedSeconds);
        Assert.Equal((20, 1, 1, true, 0), Books);

        Host.RunUntil(() => Top == welldoneScreen.ScreenName);
        Assert.InRange(Clock.GameTime - lockedAt, 8.5, 10.5);
        Assert.Equal("+20", board.Node.Find("Celebration/Butterflies/coinObject/Amount")!.Get<Text>()!.Value);
        Assert.Equal(coinsBefore, Result.GetBelow<BalanceLabel>()!.Shown);
        Host.Run(6);
        Assert.Equal(coinsBefore + 20, Result.GetBelow<BalanceLabel>()!.Shown);
        Assert.Equal(CountdownText.Of(played), Result.Find("Facts/Time/Line/Value")!.Get<Text>()!.Value);

        Host.Click(Result.Find("Answers/btn_collect")!);
        Assert.Equal((DiscoveryScreenManager.ScreenName, null), (Top, GamePlay.Instance));
        Assert.Equal((20, 1, 1, true, 0), Books);
        Assert.Equal(played, UserProfile.Instance.userData.TotalPlayedTime, 0.01);
    }

    [Fact]
    public void TheFinishedPictureStaysInTheMiddleWhenTheWindowIsTurned()
    {
        LockLastPiece();
        Host.Run(2.5);
        foreach (var (width, height) in new[] { (640, 1400), (1000, 1400), (1400, 1000) })
        {
            Host.Resize(width, height);
            Host.Run(0.7);
            var middle = GamePlay.Instance!.Table.piceHolder.ToPixels(default);
            Assert.InRange(Vector2.Distance(middle, new Vector2(width, height) / 2), 0, 2);
        }
    }

    [Theory]
    [InlineData(1440, 900)]
    [InlineData(640, 1136)]
    public void ThePictureFliesIntoTheResultWithTheWhiteRimThatItGotOnTheTable(int width, int height)
    {
        Host.Resize(width, height);
        LockLastPiece();
        var rim = GamePlay.Instance!.Node.Find("Table/PlayArea/Board/WinImages/Rim")!;
        Host.RunUntil(() => rim.IsActive);
        Rect lying = default;
        while (rim.IsActive)
        {
            lying = rim.PixelBounds;
            Host.Step();
        }

        var flying = Result.Find("saveObject/Frame")!;
        Assert.Equal(1, flying.Parent!.Group().Alpha);
        Assert.InRange(Vector2.Distance(lying.Min, flying.PixelBounds.Min), 0, 1.5);
        Assert.InRange(Vector2.Distance(lying.Max, flying.PixelBounds.Max), 0, 1.5);
        Host.Run(1);
        Assert.Equal(Vector2.One, flying.Scale);
    }

    [Fact]
    public void ClosingTheWindowOrCrashingAtAnyMomentKeepsExactlyOnePayment()
    {
        foreach (var (run, seconds) in new[] { 0, 0.2, 1.6, 3.5, 6, 8.5, 9.6, 11.5, 13.6, 16 }.Index())
        {
            LockLastPiece();
            for (var waited = 0.0; waited < seconds; waited += 0.1)
            {
                Host.Step(0.1);
            }

            if (run % 2 == 0)
            {
                game.CrashAndRestart();
            }
            else
            {
                game.Restart();
            }

            Assert.Equal((15 * (run + 1), run + 1, run + 1, true, 0), Books);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACrashWhileTheBooksAreWrittenKeepsEitherTheGameOrItsReward(bool byHint)
    {
        const int Hints = 90;
        UserProfile.Instance.UpdatePowerCount(GameRewardType.HintPower, Hints - UserProfile.Instance.GetPowerCount());
        var wins = 0;
        for (var (steps, struck) = (0, true); struck; steps += 2)
        {
            var last = AlmostSolve();
            Action finish = byHint ? GamePlay.Instance!.Powers.OnHintPowerClick : () => GamePlay.Instance!.PlusPower(last);
            struck = game.CrashDuring(finish, steps);
            var saves = Books.Item5;
            wins += 1 - saves;
            Assert.Equal((15 * wins, wins, wins, wins > 0, saves), Books);
            Assert.Equal(byHint ? Hints - wins : Hints, UserProfile.Instance.GetPowerCount());
        }

        Assert.True(wins > 0);
    }

    [Theory]
    [InlineData(0, Key.Escape)]
    [InlineData(2, Key.Enter)]
    [InlineData(5.5, Key.None)]
    [InlineData(10, Key.Escape)]
    [InlineData(11.6, Key.None)]
    public void AClickOrKeySkipsToTheResultAndItsRepeatDoesNotCloseIt(double seconds, Key key)
    {
        LockLastPiece();
        Host.Run(seconds);
        for (var presses = 0; presses < 2; presses++)
        {
            if (key == Key.None)
            {
                Host.Click(new Vector2(860, 715));
            }
            else
            {
                Host.Press(key);
            }

            Assert.Equal(welldoneScreen.ScreenName, Top);
        }

        Host.Run(1.5);
        Assert.Equal((0, Vector2.One), (GamePlay.Instance!.Node.Group().Alpha, Result.Child("saveObject")!.Scale));
        Assert.Equal(UserProfile.CoinBalance, Result.GetBelow<BalanceLabel>()!.Shown);
        Host.Run(10);
        Host.Press(Key.Escape);
        Assert.Equal((DiscoveryScreenManager.ScreenName, (15, 1, 1, true, 0)), (Top, Books));
    }

    [Fact]
    public void OnlyAVideoWatchedToItsEndAddsThreeTimesTheCoinsAndOnlyOnce()
    {
        SkipToResult();
        var video = Result.Find("Answers/btn_video")!;
        Host.Click(video);
        Host.Run(2);
        game.StopVideo();
        Host.Run(1);
        RewardedAdListener.Instance.ShowRewardedAd(AdPlacement.FreeCoins);
        Host.Run(7);
        Assert.Equal(coinsBefore + 15, UserProfile.CoinBalance);

        Host.Click(video);
        Host.RunUntil(() => Top == welldoneScreen.ScreenName);
        Assert.False(video.IsActive);
        game.CrashAndRestart();
        Assert.Equal(coinsBefore + 60, UserProfile.CoinBalance);
        Assert.Equal(1, UserProfile.Instance.FindAchievement(AchievementId.CoinRewards)!.Tier.currentScore);
    }

    [Fact]
    public void ThePictureIsSavedAtItsOwnSizeEvenAfterACancelledAndAFailedTry()
    {
        SkipToResult();
        var file = Path.Combine(Host.Data, "mine");
        (string? Answer, string? Notice)[] tries = [(null, null), (Path.Combine(file, "nowhere.png"), "txt_pictureNotSaved"), (file, "txt_pictureSaved")];
        foreach (var (answer, notice) in tries)
        {
            game.Desktop.DialogAnswer = answer;
            Host.Click(Result.Find("Side/btn_save")!);
            Host.Run(0.4);
            Assert.Equal(notice, Toast.ShownId);
        }

        Assert.Equal("The button tin.png", game.Desktop.SuggestedName);
        var bar = Scene.Find("Toast/Bar")!.PixelBounds;
        Assert.All(["Facts", "CoinPanel", "Answers", "DiscoveryContent"], part => Assert.False(bar.Overlaps(Result.Find(part)!.PixelBounds), part));

        using var saved = Texture.FromFile(file + ".png")!;
        var played = GamePlay.Instance!.Picture;
        Assert.Equal((played.Size, played.Pixel(350, 450)), (saved.Size, saved.Pixel(350, 450)));
    }

    [Fact]
    public void ADoubleClickOnContinueOpensNothingBeneathIt()
    {
        SkipToResult();
        var spot = Result.Find("Answers/btn_collect")!.PixelBounds.Center;
        Host.Click(spot);

        // Whatever the uncovered screen has at that spot.
        var (beneath, presses) = (Template.Spawn<Button>("Widgets/Button", StackManager.Instance.PeekScreen()), 0);
        beneath.Node.Size = new Vector2(4000);
        beneath.OnClick += () => presses++;
        Host.Run(0.1);
        Host.Click(spot);
        Host.Run(0.5);
        Assert.Equal(0, presses);

        Host.Click(spot);
        Assert.Equal(1, presses);
    }

    [Fact]
    public void SharingOutlivesTheScreenAndCopiesPictureAndWords()
    {
        SkipToResult();
        Result.Find("Side/btnShare")!.Get<Button>()!.Press();
        StackManager.Instance.Close(Result);
        Host.Run(0.1);

        using var shared = Texture.FromBytes(game.Desktop.ClipboardPicture!)!;
        Assert.Equal(new Vector2(1000, 720), shared.Size);
        Assert.Equal(LocalizationExtention.GetTextFromID("txtOfflineWinShare"), game.Desktop.ClipboardText);
    }

    [Fact]
    public void ASuggestionLeadsStraightIntoAnotherPuzzle()
    {
        SkipToResult();
        Host.Run(0.5);
        Host.Click(Result.GetBelow<ImageDetails>()!.Node.Child("Card")!);
        Host.Run(0.5);

        // It is the day's only free picture.
        Host.Click("btn-download");
        Host.Run(0.5);
        Host.Click("btn_new");
        Host.RunUntil(() => Top == GamePlay.ScreenName);
        Host.Run(6);

        Assert.NotEqual(Picture, GamePlay.Instance!.Puzzle.PictureName);
        Assert.Equal([GamePlay.ScreenName, EpisodeScreen.ScreenName], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
        Assert.Equal((15, 1, 1, true, 0), Books);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheTutorialEndsWithPraiseAndNoCoinsOnThePlayersPictures(bool skips)
    {
        var last = CompletionSamples.OpenAlmostSolved(new(TutorialPuzzle.Picture, 24));
        GamePlay.Instance!.PlusPower(last);
        Assert.Equal((1, 2), (Prefs.GetInt("isFirstTimeGameLaunch"), Prefs.GetInt("IsOfflineHelpFinish")));

        foreach (var shown in new[] { GamePlay.ScreenName, nameof(greatJob) })
        {
            Host.Run(0.4);
            Assert.Equal(shown, Top);
            if (skips)
            {
                Host.Press(Key.Escape);
            }

            Host.RunUntil(() => Top != shown, skips ? 0.1 : 5.2);
        }

        Assert.Equal((nameof(FreeImageText), null, 1), (Top, GamePlay.Instance, Prefs.GetInt("IsOfflineHelpFinish")));
        Assert.False(EpisodeScreen.Instance!.Node.Child("Content")!.ActiveSelf, "The home shows on the way to the pictures.");
        Assert.Equal(1, StackManager.Instance.Find(DownloadMorePuzzleScreen.ScreenName)!.Child("MainContent")!.Group().Alpha);
        Assert.Equal((0, 0, 0, false, 0), Books);
    }

    [Fact]
    public void PlayTimeAndRatePointsAreCountedOnce()
    {
        foreach (var pieces in new[] { 35, 280, 840, 630, 70, 140 })
        {
            CompletionCounters.AddPlayTime(pieces, 20 * 60);
        }

        Assert.Equal((40, 40), (Prefs.GetFloat("play_time_30_big"), Prefs.GetFloat("play_time_30_small")));

        FirebaseController.remoteConfig.rate_popup_freq_singleplayer_winList = [2, 20, 50];
        var points = Enumerable.Range(1, 125).Where(wins =>
        {
            CompletionCounters.NoteRatePoint(wins);
            return Prefs.GetInt("rate_last_singleplayer_count") == wins;
        });
        Assert.Equal([2, 20, 70, 120], points.ToList());
    }

    private PiceDetails AlmostSolve()
    {
        var last = CompletionSamples.OpenAlmostSolved(new(Picture, 24) { Picture = picture });
        GamePlay.Instance!.SaveGame();
        SafeFile.Flush();
        Assert.Single(SaveGameFileFinder.Instance.StartedGames);
        Host.Step();
        return last;
    }

    private void LockLastPiece()
    {
        var last = AlmostSolve();
        GamePlay.Instance!.PlusPower(last);
    }

    private void SkipToResult()
    {
        LockLastPiece();
        Host.Press(Key.Space);
        Host.Run(0.5);
    }
}
