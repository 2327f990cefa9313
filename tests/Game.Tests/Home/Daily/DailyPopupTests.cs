namespace Pexlor.Tests;

public sealed class DailyPopupTests : IDisposable
{
    private readonly TestGame game = TestGame.Showing("home-new");

    private static DailyPopup Popup => DailyPopup.instance!;

    private static string Pill => Scene.Find("Status/Label")!.Get<Text>()!.Value;

    public void Dispose() => game.Dispose();

    [Fact]
    public void APictureIsFetchedSolvedUnseenAndThenUnwrapped()
    {
        game.Tap("btn-daily");
        Assert.Null(Scene.Find("Pages/1.jpg/Picture"));
        game.Tap("btn_new");
        game.AwaitBoard().FadePreview(true);
        game.Host.Run(1);
        Assert.Equal(0, Scene.Find<BoardPreview>()!.Strength);
        game.SolveAndSkip();
        game.GoBack();
        Assert.Equal("1/2", Pill);
        Assert.NotNull(Scene.Find("Pages/1.jpg/img_puzzle"));

        game.Host.Run(3);
        Assert.Null(Scene.Find("Pages/1.jpg/img_puzzle"));
        Assert.NotNull(Scene.Find("Pages/1.jpg/Picture")!.Get<RawImage>()!.Texture);
        Assert.Equal(("2/2", "2.jpg"), (Pill, Popup.Selected.puzzleID));
        Assert.Equal(1, UserProfile.Instance.FindAchievement(AchievementId.Daily24)!.Tier.currentScore);

        // The same count again is neither a new reveal nor another point.
        game.Tap("btn_earlier", "btn_new");
        game.SolveAndSkip();
        Assert.Equal("", DataManagerScript.Instance.previouslyPlayedDailyPuzzle);
    }

    [Fact]
    public void EverySizeAndModeOfAPictureCountsForItsAwardOnce()
    {
        static void Solve(int pieces, bool rotates = false)
        {
            var puzzle = new PuzzleStart("1.jpg", pieces) { Rotate = rotates };
            List<AchievementId> awards = [.. puzzle.Kind.AwardsFor(puzzle)];
            puzzle.Kind.Book(new FinishedPuzzle(puzzle, null!, ReadXml.Read(pieces, new LayoutOptions(0, false))!, 0, 0, 0, 0));
            UserProfile.Instance.RecordSolvedPuzzle(new SolvedPuzzle(pieces, rotates), awards);
        }

        Solve(70);
        Solve(24);
        DiscoveryScreenManager.Instance.DailyStandings.Restate("1.jpg");
        game.Restart();
        Solve(24);
        Solve(24, rotates: true);

        AchievementId[] raised = [AchievementId.Daily24, AchievementId.Daily70, AchievementId.Daily24Rotated];
        Assert.All(raised, id => Assert.Equal(1, UserProfile.Instance.FindAchievement(id)!.Tier.currentScore));
    }

    [Fact]
    public void AGameThatWasLeftIsContinuedAsADailyGameAfterARestart()
    {
        game.Tap("btn-daily", "Counts/35", "Mode/Rotate", "btn_new");
        var board = game.AwaitBoard();
        board.PlusPower(HintChoice.Next(board.Board, Rng.Shared)!);
        board.onExit();
        Assert.Equal(DailyPopup.ScreenName, TestGame.Top);

        Prefs.SetInt("puzzleMode", 0);
        game.Restart();
        game.Tap("btn-daily", "btn_continue");
        board = game.AwaitBoard();
        Assert.Equal((IsFromPuzzle.DailyPuzzle, 1), (board.Puzzle.Origin, board.Board.totalPiecesList.Count(piece => piece._IsFixed)));
        board.onExit();
        Assert.Equal(["DailyPuzzle_SaveGame_1.jpg_35_1_zoom.xml"], TestSaves.Saves.AllGames.Select(started => started.Name.FileName));
    }

    [Theory]
    [InlineData(Failure.Unreachable, null)]
    [InlineData(Failure.Missing, "txt_dailyNotReady")]
    [InlineData(Failure.Refused, "txt_dailyNotFetched")]
    public void OnlyADownloadThatSucceedsIsPaidFor(Failure failure, string? notice)
    {
        FirebaseController.remoteConfig.AllVideoBtnOnOff = 0;
        UserProfile.ResetCoins(10);
        TestCloud.Fail(failure, call => call.Target == Buckets.DailyPictures);
        game.Tap("btn-daily", "btn_downloadCoins");
        Assert.Equal((notice, 10), (Toast.ShownId, UserProfile.CoinBalance));
        if (failure == Failure.Unreachable)
        {
            Assert.Equal(ConnectionLost.ScreenName, TestGame.Top);
            game.GoBack();
        }

        TestCloud.Mend();
        game.Tap("btn_downloadCoins", "btn_later", "btn_downloadCoins");
        Assert.Equal((0, "1 (2)", "ShopScreenCoins"), (UserProfile.CoinBalance, DailyStoreTests.Listed, TestGame.Top));
    }

    [Fact]
    public void AGameFromTheTabLeadsBackThereAndItsTileShowsTheProgressButNotThePicture()
    {
        EpisodeScreen.Instance!.ShowCatalogue(DiscoveryTopTabSelection.Daily, atOnce: true);
        game.Host.Run(0.5);
        game.Tap("PhotoContent/2.jpg");

        // A download that ends after the popup was closed opens it again.
        Scene.Find("btn_new")!.Get<Button>()!.Press();
        StackManager.Instance.OnBackButtonPressed();
        game.Host.Run(0.6);
        game.Tap("btn_new");
        var board = game.AwaitBoard();
        Assert.Equal((IsFromPuzzle.DiscDailyPuzzle, "2.jpg"), (board.Puzzle.Origin, board.Puzzle.PictureName));
        board.PlusPower(HintChoice.Next(board.Board, Rng.Shared)!);
        board.onExit();
        game.GoBack();

        Assert.Equal(DiscoveryTopTabSelection.Daily, TestGame.Top);
        Assert.Equal("4%", Scene.Find("PhotoContent/2.jpg/Marks/img-Process/Label")!.Get<Text>()!.Value);
        Assert.Null(Scene.Find("PhotoContent/2.jpg/Picture"));
    }

    [Fact]
    public void MidnightAddsTheNewPicturesToTheOpenPopup()
    {
        game.Tap("btn-daily", "btn_later", "btn_new");
        game.AwaitBoard().onExit();
        game.Host.Away(TimeSpan.FromDays(1).TotalSeconds);
        game.Host.Run(0.5);

        Assert.Equal(("2 (3) (4)", "1/3", "2.jpg"), (DailyStoreTests.Listed, Pill, Popup.Selected.puzzleID));
    }

    [Fact]
    public void ADamagedPictureCanBeFetchedAgain()
    {
        game.Tap("btn-daily", "btn_new");
        game.AwaitBoard().onExit();
        SafeFile.Write(DailyPuzzleImageManage.PictureOf("1.jpg"), "no picture", keepBackup: false);
        game.Tap("btn_new");
        Assert.Equal("txt_puzzleNotOpened", Toast.ShownId);
        game.Tap("btn_new");

        Assert.Equal("1.jpg", game.AwaitBoard().Puzzle.PictureName);
    }

    [Fact]
    public void TheCarouselOpensOnTodayAndTurnsByKeysWheelAndHand()
    {
        DailySamples.Store(Enumerable.Range(1, 7));
        DailyPopup.Open("99.jpg");
        game.Host.Run(0.5);
        var middle = Scene.Find("Carousel/Pages")!.PixelBounds.Center;
        void Expect(int number)
        {
            game.Host.Run(0.5);
            Assert.Equal(($"{number}/9", number), (Pill, Popup.Selected.Number));
            Assert.Equal(middle.X, Scene.Find($"Pages/{number}.jpg")!.PixelBounds.Center.X, 0.5f);
        }

        Expect(8);
        game.Host.Press(Key.Left);
        Expect(7);
        game.Host.Wheel(middle, 2);
        Expect(5);
        game.Host.Drag(middle, middle + new Vector2(250, 0), frames: 120);
        Expect(4);
        game.Host.Drag(middle, middle - new Vector2(300, 0), frames: 3);
        Expect(9);
    }

    [Theory]
    [InlineData(3.4f, 50, 3)]
    [InlineData(3.6f, -50, 4)]
    [InlineData(3, -2500, 6)]
    [InlineData(3, -9000, 7)]
    [InlineData(1, 2500, 0)]
    [InlineData(8, -2500, 9)]
    public void AFlingGoesFurtherWithItsSpeedButNotFar(float position, float speed, int page) =>
        Assert.Equal(page, ScrollDailyPopup.PageAfterRelease(position, speed, count: 10));
}
