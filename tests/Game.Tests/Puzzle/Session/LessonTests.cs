using Pexlor.Benchmarks;

namespace Pexlor.Tests;

public sealed class LessonTests : IDisposable
{
    private TestGame test = null!;

    private HeadlessHost Host => test.Host;

    private static GamePlay Game => GamePlay.Instance!;

    private static Vector2 EmptySpot => Game.Table.piceHolder.ToPixels(new Vector2(0, -100));

    private static string? Words => Game.Node.Find($"Lessons/{Game.ShownHelp}")!.AllBelow<LessonCard>()
        .Single(card => card.IsLive).Node.Find("Row/Words/Message")!.Get<Text>()!.Id;

    public void Dispose() => test.Dispose();

    [Fact]
    public void TheTutorialHelpsAfterEveryTryUntilAPieceIsPlaced()
    {
        StartTutorial();
        Assert.Equal((18, 21), (Game.Board.fixedPieceCount, Game.Board.Tray[3]._PiceName));
        Assert.False(Game.Menu.IsLive);
        Host.RunUntil(() => Game.ShownHelp == LessonPlan.DragLesson, seconds: 2);

        var (robot, piece) = (new Robot(Game), Game.Lessons.xposforHelp!);
        Host.Play(robot.Carry(piece, () => robot.PixelOf(Game.Board.totalPiecesList[17]._DummyPosition)));
        Assert.Null(Game.ShownHelp);
        Host.RunUntil(() => Game.ShownHelp == LessonPlan.DragReminder, seconds: 4);

        Host.Press(Key.Escape);
        Host.Run(6);
        Assert.False(Game.isHelpShow || Game.Menu.isSettingEnabled);

        Host.Play(robot.Carry(piece, () => robot.PixelOf(piece._DummyPosition)));
        Host.Run(6);
        Assert.Equal((19, null), (Game.Board.fixedPieceCount, Game.ShownHelp));

        // It is no friend's puzzle, and begins anew at the next start.
        Runtime.AskToQuit();
        Assert.True(Runtime.IsQuitting);
    }

    [Fact]
    public void TheWelcomeLeavesTheGapFreeInEveryWindowAndTheWholeBoardInTallOnes()
    {
        StartTutorial();
        Host.RunUntil(() => Game.ShownHelp == LessonPlan.DragLesson, seconds: 2);
        var card = Game.Node.AllBelow<LessonCard>().Single().Node;
        foreach (var (width, height, isBeneath) in new[] { (1000, 1400, true), (1000, 1100, false), (640, 1450, true), (1440, 900, false) })
        {
            Host.Resize(width, height);
            Host.Run(0.2);
            float PixelRow(float y) => Game.Table.piceHolder.ToPixels(new Vector2(0, y)).Y;
            var gapTop = Game.Board.Tray.Max(piece => piece._DummyPosition.Y) + Game.Board.Layout.BoxSize.Y / 2;
            var isClear = isBeneath ? card.PixelBounds.Min.Y > PixelRow(-PuzzleLayout.BoardSize.Y / 2 - 20) : card.PixelBounds.Max.Y < PixelRow(gapTop);
            Assert.True(isClear, $"{width} x {height}");
        }
    }

    [Fact]
    public void ThePieceThatTheTurningLessonAsksForDoesNotVanishUnderItsCard()
    {
        StartAfterTutorial("ZoomAnimHelpDone", "SettingButtonHelpDone");
        Host.Resize(1000, 1400);
        Open(TestBoard.Plain(70) with { Rotate = true });
        Host.RunUntil(() => Game.ShownHelp == LessonPlan.RotationLesson, seconds: 3);
        var (robot, piece) = (new Robot(Game), Game.Board.Tray[2]);
        Host.Play(robot.Carry(piece, () => new Vector2(450, 1000)));
        Host.Run(1);
        Assert.True(piece._IsInPieceHolder && robot.IsInSight(piece));
    }

    [Fact]
    public void APlayerWhoStartsAtOnceIsLeftAlone()
    {
        StartTutorial();
        Host.Run(0.7);
        var robot = new Robot(Game) { Mistakes = 0 };
        Host.Play(robot.Carry(Game.Lessons.xposforHelp!, () => robot.PixelOf(Game.Lessons.xposforHelp!._DummyPosition)));
        Assert.Empty(LessonsWithin(seconds: 8));
        Assert.Equal(1, Prefs.GetInt("HelpNormalMode"));
    }

    [Fact]
    public void WhoFindsTheMenuBeforeItsLessonIsSparedItAndGetsTheNextOne()
    {
        StartAfterTutorial("ZoomAnimHelpDone");
        Open(TestBoard.Plain(24) with { Rotate = true });
        Game.Menu.onSettingButton();
        Host.Run(1);
        Host.Press(Key.Escape);
        Assert.Equal([LessonPlan.RotationLesson], LessonsWithin(seconds: 2));

        Open(TestBoard.Plain(24));
        Assert.Empty(LessonsWithin(seconds: 2));
    }

    [Fact]
    public void WhoPlaysOnIsRidOfTheMenuLessonAndLearnsToTurn()
    {
        StartAfterTutorial("ZoomAnimHelpDone");
        Open(TestBoard.Plain(24) with { Rotate = true });
        Host.Run(2);
        Assert.Equal(LessonPlan.MenuLesson, Game.ShownHelp);

        Host.Play(new Robot(Game).Carry(Game.Board.Tray[0], () => EmptySpot));
        Assert.Equal([LessonPlan.RotationLesson], LessonsWithin(seconds: 2));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ALessonAndTheNoticeOfAnAwardTakeTurns(int awardAfterSeconds)
    {
        StartAfterTutorial("ZoomAnimHelpDone");
        Open(TestBoard.Plain(24));
        Host.Run(awardAfterSeconds);
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.BackgroundsUnlocked);
        static (bool Lesson, bool Notice) Showing() => (Game.isHelpShow, AchievementNotification.Instance is not null);
        var lessonFirst = awardAfterSeconds > 0;
        Host.Run(2);
        Assert.Equal((lessonFirst, !lessonFirst), Showing());

        Game.OnDisableHelp();
        Host.Run(2);
        Assert.Equal((!lessonFirst, lessonFirst), Showing());
    }

    [Fact]
    public void TheMenuFoundInAnEarlierPuzzleNeedsNoLesson()
    {
        StartAfterTutorial();
        Open(TestBoard.Plain(24));
        Assert.Equal([LessonPlan.ZoomLesson], LessonsWithin(seconds: 2));
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.True(Game.Menu.isSettingEnabled);

        Open(TestBoard.Plain(24));
        Assert.Empty(LessonsWithin(seconds: 2));
    }

    [Fact]
    public void ANewPlayerMeetsEachLessonOnceAndInOrder()
    {
        StartAfterTutorial();
        List<string> Play(bool rotate)
        {
            Open(TestBoard.Plain(24) with { Rotate = rotate });
            return LessonsWithin(seconds: 3);
        }

        Assert.Equal([LessonPlan.ZoomLesson, LessonPlan.RotationLesson], Play(rotate: true));
        Assert.Equal(8, Game.Board.fixedPieceCount);
        Assert.Equal([LessonPlan.MenuLesson], Play(rotate: false));
        Assert.Equal(0, Game.Board.fixedPieceCount);
        test.Restart();
        Assert.Empty(Play(rotate: true));
    }

    [Theory]
    [InlineData("Buttons/Preview")]
    [InlineData("Buttons/Edges")]
    [InlineData("btn_close")]
    public void HowToTurnAPieceIsToldUntilItHasBeenRead(string control)
    {
        StartAfterTutorial("ZoomAnimHelpDone", "SettingButtonHelpDone");
        Open(TestBoard.Plain(24) with { Rotate = true });
        Host.RunUntil(() => Game.ShownHelp == LessonPlan.RotationLesson, seconds: 2);
        Host.Run(0.5);
        Host.Click(control);
        Host.Run(8);
        Host.Click(EmptySpot);
        Host.Run(9);
        Assert.Null(Game.ShownHelp);

        Host.Run(2);
        Assert.Equal(LessonPlan.RotationLesson, Game.ShownHelp);
        Host.Click("btn_next");
        Host.Run(15);
        Assert.Null(Game.ShownHelp);
        Open(TestBoard.Plain(24) with { Rotate = true });
        Assert.Empty(LessonsWithin(seconds: 3));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverTurnsAPieceNeedsNoLesson(bool isToldBefore)
    {
        StartAfterTutorial("ZoomAnimHelpDone", "SettingButtonHelpDone");
        Open(TestBoard.Plain(24) with { Rotate = true, Prepare = board => board.Drop(9, right: 9) });
        Host.Run(isToldBefore ? 2 : 0.7);
        Assert.Equal(isToldBefore ? LessonPlan.RotationLesson : null, Game.ShownHelp);
        Host.Click(new Robot(Game).PixelOf(Game.Board.totalPiecesList[9]));
        Host.Run(15);
        Assert.Equal((null, true), (Game.ShownHelp, LessonPlan.KnowsRotation));
    }

    [Fact]
    public void DoingAZoomStepLeadsOnAndTheWordsFollowTheDevice()
    {
        StartAfterTutorial();
        Open(TestBoard.Plain(70));
        Host.RunUntil(() => Game.Zoom.Camera.Zoom > 1.4f, seconds: 4);
        Assert.Equal("txt_lessonCornersMouse", Words);

        Host.Wheel(EmptySpot, 1);
        Host.Run(1.5);
        Assert.Equal("txt_lessonMoveMouse", Words);
        Host.Drag(EmptySpot, EmptySpot + new Vector2(80, 0), kind: PointerKind.Finger);
        var view = Game.Zoom.Camera;
        Host.Run(3);
        Assert.Equal(("txt_lessonResetFinger", view), (Words, Game.Zoom.Camera));

        Host.Click(EmptySpot);
        Host.Click(EmptySpot);
        Host.Run(1.5);
        Assert.Equal((false, true, 1), (Game.isHelpShow, LessonPlan.KnowsZoom, Game.Zoom.Camera.Zoom));
    }

    [Fact]
    public void EachZoomStepIsShownTwiceAndThenRests()
    {
        StartAfterTutorial();
        Open(TestBoard.Plain(70));
        Host.RunUntil(() => Game.ShownHelp == LessonPlan.ZoomLesson, seconds: 2);
        foreach (var step in new[] { "txt_lessonCornersMouse", "txt_lessonMoveMouse", "txt_DoubleClicktoreset" })
        {
            Host.Run(9);
            var view = Game.Zoom.Camera;
            Host.Run(3);
            Assert.Equal((step, view, 0), (Words, Game.Zoom.Camera, view.Shift.X));
            Host.Click(Game.Node.Find($"Lessons/{LessonPlan.ZoomLesson}")!.Tree().First(node => node is { Name: "btn_next", IsActive: true }));
        }

        Assert.False(Game.isHelpShow);
    }

    [Fact]
    public void AFirstPuzzleIsNotStartedOnceItsOnlyPieceIsBackInTheTray()
    {
        StartAfterTutorial();
        var name = new SaveName(TestSaves.Picture, 24);
        var board = test.Launch(name).Board;
        var piece = board.Tray[0]._PiceName;
        board.Drop(piece, right: 1);
        Host.Run(1);
        test.Restart();
        Assert.Single(TestSaves.Saves.StartedGames);

        board = test.Launch(name).Board;
        board.PuttingBackPice(board.totalPiecesList[piece]);
        Game.onExit();
        Assert.Empty(TestSaves.Saves.StartedGames);
    }

    [Fact]
    public void TakingAPieceEndsTheZoomLessonAndBringsTheBoardBack()
    {
        StartAfterTutorial();
        Open(TestBoard.Plain(70));
        Host.RunUntil(() => Game.Zoom.Camera.Zoom > 1.4f, seconds: 4);
        Host.Play(new Robot(Game).Carry(Game.Board.Tray[0], () => EmptySpot));
        Host.Run(3);

        Assert.Equal((false, 1), (Game.isHelpShow, Game.Zoom.Camera.Zoom));
        Assert.Equal(0, Game.Node.GetBelow<BoardPreview>()!.Strength);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheIdleHandComesOnlyToAnUntouchedBoardAndLeavesByItself(bool touched)
    {
        StartAfterTutorial("ZoomAnimHelpDone", "SettingButtonHelpDone");
        Open(TestBoard.Plain(24));
        Host.Run(9);
        if (touched)
        {
            Host.Click(EmptySpot);
        }

        Host.Run(2);
        Assert.Equal(touched ? null : LessonPlan.IdleHand, Game.ShownHelp);
        Host.Run(8);
        Assert.False(Game.isHelpShow);
    }

    [Fact]
    public void WithoutTheThreeStepsOneCardTellsOfZooming()
    {
        StartAfterTutorial("HelpNormalMode", "SettingButtonHelpDone");
        FirebaseController.remoteConfig.abtest_gameplay_pinchzoom_help = 0;
        foreach (var expected in new[] { LessonPlan.PinchLesson, null })
        {
            Open(TestBoard.Plain(24));
            Host.Run(1);
            Host.Play(new Robot(Game).Carry(Game.Board.Tray[0], () => EmptySpot));
            Assert.Equal(expected, Game.ShownHelp);
        }
    }

    private static void Open(PuzzleStart start)
    {
        GamePlay.Instance?.onExit();
        StackManager.Instance.CloseAbove(EpisodeScreen.Instance!.Node);
        GamePlay.Open(start);
    }

    private void StartTutorial()
    {
        test = new TestGame(new GameOptions());
        Host.RunUntil(() => GamePlay.Instance is not null);
    }

    private void StartAfterTutorial(params string[] learnt) => test = new TestGame(new GameOptions(), () =>
    {
        foreach (var key in learnt.Append("isFirstTimeGameLaunch"))
        {
            Prefs.SetInt(key, 1);
        }
    });

    /// <summary>Closes each lesson as one who has read it, and names them.</summary>
    private List<string> LessonsWithin(int seconds)
    {
        List<string> seen = [];
        for (var second = 0; second < seconds; second++)
        {
            Host.Run(1);
            if (Game.ShownHelp is not { } name)
            {
                continue;
            }

            seen.Add(name);
            Host.Click(Game.Node.Find($"Lessons/{name}")!.Tree().First(node => node.IsActive && node.Name == (name == LessonPlan.RotationLesson ? "btn_next" : "btn_close")));
        }

        return seen;
    }
}
