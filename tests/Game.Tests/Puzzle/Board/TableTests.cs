/*
 * Plays on the whole table, mostly through TableRig, and checks what the player sees: the view,
 * its zoom and pan, the place of loose pieces, their shadows and the screen after many partial
 * draws. A typical test puts pieces down with FixWithPosition, resizes the window or sends input,
 * lets the host run until movement has ended, and then looks at the camera and the visible area.
 * AssertShowsTheState compares the shown table with the board's state. Time passes only through
 * the host, so an assertion with no run before it sees the moment right after the input.
 */
using Pexlor.Benchmarks;

namespace Pexlor.Tests;

public sealed class TableTests
{
    /// <summary>
    /// The square window counts as portrait, and one pixel more in width makes it landscape; both
    /// stand here to test that border. The loop begins at index 1 and wraps round after eight.
    /// </summary>
    private static readonly (int Width, int Height)[] Shapes =
        [(900, 600), (640, 1136), (3840, 2160), (1000, 1000), (2560, 800), (640, 1500), (1001, 1000), (1440, 900)];

    [Theory]
    [InlineData(140, true)]
    [InlineData(280, false)]
    public void AGameIsSolvedThroughTwentyResizes(int pieces, bool inParts)
    {
        using var rig = new TableRig(pieces, inParts);
        var robot = new Robot(rig.Game);
        for (var resize = 1; resize <= 20; resize++)
        {
            // With 140 pieces the first resize comes at 6 locked pieces and the twentieth at 127,
            // so some are left for the last call of Solve.
            rig.Host.Play(robot.Solve(untilLocked: resize * pieces / 22));
            var (width, height) = Shapes[resize % Shapes.Length];
            rig.Host.Resize(width, height);
            rig.Host.Run(1.6);
            Assert.Equal(height >= width, rig.Board.isPortrait);
            rig.AssertShowsTheState();
        }

        rig.Host.Play(robot.Solve());
        rig.Host.Run(0.55);
        // Two opposite corners in sight mean that the whole board is, also for a game in parts,
        // whose view showed one part before.
        Assert.True(rig.Table.VisibleArea.Contains(PuzzleLayout.BoardSize / 2) && rig.Table.VisibleArea.Contains(-PuzzleLayout.BoardSize / 2));
    }

    [Fact]
    public void AShrinkingWindowZoomsOutAndLeavesSortedPiecesWhereTheyLie()
    {
        using var rig = new TableRig(140);
        rig.Host.Resize(2200, 1000);
        rig.Host.Run(1);
        // The list must be made now, since putting a piece on the table takes it out of the tray
        // and a query read later would yield others.
        var sorted = rig.Board.Tray.Take(2).ToList();
        rig.Board.FixWithPosition(sorted[0], new Vector2(-1000, 200));
        rig.Board.FixWithPosition(sorted[1], new Vector2(1000, -200));
        var places = sorted.ConvertAll(piece => piece.Position);

        rig.Host.Resize(1440, 900);
        rig.Host.Run(1);
        Assert.Equal(places, sorted.Select(piece => piece.Position));
        Assert.All(sorted, piece => Assert.True(rig.Table.VisibleArea.Contains(piece.BodyCentre)));
        Assert.InRange(rig.Camera.Zoom, 0.6f, 0.8f);
    }

    [Fact]
    public void OnlyALoosePieceThatCoversAnotherWearsARim()
    {
        using var rig = new TableRig(24);
        rig.Board.PlaceInAdvance([0]);
        var (onLocked, onMat, onLoose) = (rig.Board.totalPiecesList[9], rig.Board.totalPiecesList[15], rig.Board.totalPiecesList[4]);
        rig.Board.FixWithPosition(onLocked, rig.Board.totalPiecesList[0].Position);
        // The place of 23 is free, so 15 lies on the bare mat and needs no rim, whereas 9 covers
        // the locked piece 0.
        rig.Board.FixWithPosition(onMat, rig.Board.totalPiecesList[23]._DummyPosition);
        Assert.Equal([onLocked], Rimmed());

        rig.Board.FixWithPosition(onLoose, onMat.Position);
        Assert.Equal([onLocked, onLoose], Rimmed());

        rig.Board.FixWithPosition(onLoose, new Vector2(0, -900));
        Assert.Equal([onLocked], Rimmed());

        // Another that joins the one on the mat; together they lie below all single pieces.
        rig.Board.FixWithPosition(rig.Board.totalPiecesList[16], onMat.PlaceOf(rig.Board.totalPiecesList[16]));
        Assert.Equal([onLocked], Rimmed());
        rig.Board.FixWithPosition(onLoose, onMat.Position);
        Assert.Equal([onLocked, onLoose], Rimmed());

        // Of a heap only the uppermost: hundreds of rims would slow every zoom.
        var onHeap = rig.Board.totalPiecesList[6];
        rig.Board.FixWithPosition(onHeap, onMat.Position);
        // 4 lies where it did and still covers 15, but it loses its rim to 6, which now lies on
        // top of it.
        Assert.Equal([onLocked, onHeap], Rimmed());

        // Reads the shadows anew at each call. The lists are compared in order, so the expected
        // pieces must stand in the order in which the tree is walked.
        IEnumerable<PiceDetails> Rimmed() => rig.Table.piceHolder.AllBelow<PieceShadow>().Where(shadow => shadow.IsRimmed).Select(shadow => shadow.Piece);
    }

    [Fact]
    public void TheWheelZoomsAroundThePointerWithinItsLimitsAndADoubleClickShowsTheWholeBoard()
    {
        using var rig = new TableRig(70);
        var point = new Vector2(400, -300);
        var pixel = rig.PixelOf(point);
        rig.Host.Wheel(pixel, 30);
        // No time has run since the wheel turned, and the zoom has barely begun: it glides towards
        // its limit instead of jumping there.
        Assert.InRange(rig.Camera.Zoom, 1.01f, 1.5f);
        rig.Host.Run(0.6);
        Assert.Equal(2, rig.Camera.Zoom);
        Assert.InRange(Vector2.Distance(pixel, rig.PixelOf(point)), 0, 1);

        rig.Host.Wheel(pixel, -30);
        rig.Host.Run(0.6);
        Assert.Equal(0.5f, rig.Camera.Zoom);
        // Zooming out leads back to the middle of the board, although the pointer is still beside
        // it.
        Assert.InRange(rig.Table.VisibleArea.Centre.Length(), 0, 1);

        // Over the tray the same wheel scrolls the pieces and leaves the zoom at 0.5.
        rig.Host.Wheel(rig.Table.TraySlotCentre(1), -2);
        rig.Host.Run(0.6);
        Assert.Equal((0.5f, true), (rig.Camera.Zoom, rig.Game.Tray.Scroll.Offset > 0));

        rig.Host.Click(pixel);
        // No time passes between the two clicks, so they count as a double click.
        rig.Host.Click(pixel);
        rig.Host.Run(0.3);
        Assert.Equal(rig.Camera.AtRest, rig.Camera);
    }

    [Theory]
    [InlineData(false, PointerButton.Left, false, true)]
    [InlineData(true, PointerButton.Right, false, true)]
    [InlineData(true, PointerButton.Left, true, true)]
    [InlineData(true, PointerButton.Left, false, false)]
    public void ADragPansUnlessItTakesAPiece(bool onPiece, PointerButton button, bool withSpace, bool pans)
    {
        using var rig = new TableRig(24, loose: 1);
        var piece = rig.Board.LooseGroups[0].Members[0];
        // The point opposite the piece, seen from the middle of the board, serves as the empty
        // spot, as no other loose piece is on the table.
        var from = rig.PixelOf(onPiece ? piece.BodyCentre : -piece.BodyCentre);
        var origin = rig.PixelOf(default);
        if (withSpace)
        {
            Input.KeyDown(new KeyEvent(Key.Space));
        }

        rig.Host.Drag(from, from + new Vector2(60, 42), button: button);
        // A pan moves the middle of the board by as much as the pointer, 60 and 42 pixels. If the
        // drag takes the piece instead, the middle must stay where it was.
        Assert.InRange(Vector2.Distance(rig.PixelOf(default) - origin, pans ? new Vector2(60, 42) : default), 0, 1.5f);
    }

    [Theory]
    [InlineData(10, 10)]
    [InlineData(20, 0.1f)]
    public void TwoFingersZoom(float leftStep, float rightStep)
    {
        using var rig = new TableRig(140);
        for (var step = 0; step <= 10; step++)
        {
            foreach (var finger in new[] { 1, 2 })
            {
                // Both cases double the distance between the fingers, which begins at 200 pixels.
                // Steps of 10 and 10 end at 500 and 900, 400 apart; steps of 20 and 0.1 end at 400
                // and 801, 401 apart, with one finger almost still.
                var pixel = new Vector2(finger == 1 ? 600 - leftStep * step : 800 + rightStep * step, 450);
                if (step == 0)
                {
                    Input.Press(pixel, id: finger, kind: PointerKind.Finger);
                }
                else
                {
                    Input.Move(pixel, finger, PointerKind.Finger);
                }
            }
        }

        Assert.InRange(rig.Camera.Zoom, 1.8f, 2.01f);
    }

    [Fact]
    public void AResizeKeepsTheZoomAndLeavesWhatWasPutOutOfSightWhileTheSmallestZoomShowsIt()
    {
        using var rig = new TableRig(140);
        rig.Host.Resize(2560, 800);
        var (far, near) = (rig.Board.Tray[0], rig.Board.Tray[1]);
        rig.Board.FixWithPosition(far, new Vector2(3000, 0));
        rig.Board.FixWithPosition(near, new Vector2(0, 900));
        var nearPlace = near.Position;
        rig.Host.Wheel(rig.PixelOf(default), 30);
        rig.Host.Run(1);
        // Zoomed in, the piece is far out of sight, yet it must not be fetched back; a little
        // movement is allowed for.
        Assert.True(far.Position.X > 2900);

        rig.Host.Resize(1440, 900);
        rig.Host.Run(1);
        // The largest zoom depends on the game and is 3 here, while the wheel test with 70 pieces
        // stops at 2. The near piece may stay out of sight, since zooming out shows it again.
        Assert.Equal((3, nearPlace), (rig.Camera.Zoom, near.Position));
        Assert.True(rig.Camera.Reachable.Contains(far.BodyCentre));
    }

    [Fact]
    public void PiecesSortedBeneathTheBoardStayInSightAndApartWhenTheWindowIsTurned()
    {
        using var rig = new TableRig(140);
        rig.Host.Resize(640, 1400);
        rig.Host.Run(1);
        var sorted = rig.Board.totalPiecesList.Where(piece => piece._PiceName is 20 or 50 or 80).ToList();
        foreach (var (row, piece) in sorted.Index())
        {
            // The three lie one below the other at -750, -970 and -1190, where a tall window has
            // room and a wide one has little.
            rig.Board.FixWithPosition(piece, new Vector2(50, -750 - 220 * row));
        }

        rig.Host.Resize(1440, 900);
        rig.Host.Run(1);
        Assert.All(sorted, piece => Assert.True(rig.Table.VisibleArea.Contains(piece.BodyCentre)));
        // Asking for the uppermost loose piece at each centre shows that none was pushed over
        // another when they were brought into sight.
        Assert.Equal(sorted, sorted.Select(piece => rig.Board.LoosePieceAt(piece.BodyCentre)));
    }

    [Theory]
    [InlineData(50, -300, false)]
    [InlineData(50, -900, true)]
    [InlineData(50, -2500, true)]
    [InlineData(1500, 0, true)]
    public void AResumedGameOpensWithItsParkedPiecesInSight(float x, float y, bool zoomsOut)
    {
        using var game = new TestGame();
        game.Host.Resize(1440, 900);
        // The second piece lies at 400, close to the board, in every case. The first decides the
        // outcome: at -300 the usual view shows it, while -900, -2500 or 1500 to the side need a
        // smaller zoom.
        var resumed = GamePlay.Open(new PuzzleStart(BoardSamples.Picture, 140)
        {
            Prepare = board => board.Restore([new(20, x, y, 0, IsFixed: false, ""), new(50, -50, 400, 0, IsFixed: false, "")], []),
        })!;

        game.Host.Run(1);
        Assert.All(resumed.Board.LooseGroups, group => Assert.True(resumed.Table.VisibleArea.Contains(group.Members[0].BodyCentre)));
        Assert.Equal(zoomsOut, resumed.Zoom.Camera.Zoom < 1);
    }

    [Fact]
    public void TheFirstPuzzleCannotZoomSoAResizeKeepsItsPiecesInSight()
    {
        using var game = new TestGame();
        game.Host.Resize(640, 1136);
        var first = GamePlay.Open(new PuzzleStart(BoardSamples.Picture, 24) { Kind = new TutorialPuzzle() })!;
        var piece = first.Board.Tray[0];
        first.Board.FixWithPosition(piece, new Vector2(0, -950));
        game.Host.Resize(1440, 900);
        game.Host.Run(1);
        // Looks at where the piece is now and not at -950, because without a zoom the piece itself
        // may have to move to be seen.
        Assert.True(first.Table.VisibleArea.Contains(piece.BodyCentre));
    }

    [Fact]
    public void TheBoardKeepsItsArrangementUnderTheHintShopAndCatchesUpAfterwards()
    {
        using var rig = new TableRig(70, inParts: true);
        StackManager.Instance.SpawnUIScreen(nameof(PowerShopPopup));
        rig.Host.Resize(640, 1136);
        // Read straight after the resize, while the popup is open: the window is already taller
        // than wide, but the board must not follow until Escape has closed the popup.
        Assert.False(rig.Board.isPortrait);

        rig.Host.Run(1);
        rig.Host.Press(Key.Escape);
        rig.Host.Run(1);
        Assert.True(rig.Board.isPortrait);
        rig.AssertShowsTheState();
    }

    [Fact]
    public void TheSplitViewNeitherZoomsNorPansAndSlidesOnToTheNextPart()
    {
        using var rig = new TableRig(140, inParts: true);
        var before = rig.Camera;
        rig.Host.Wheel(new Vector2(600, 400), 3);
        rig.Host.Drag(new Vector2(600, 400), new Vector2(700, 500));
        Assert.Equal(before, rig.Camera);

        rig.Board.PlaceInAdvance(rig.Board.PresentPart.Pieces);
        rig.Host.Run(0.45);
        // At 0.45 seconds the view still rests on the finished part; the slide comes later and has
        // ended after another 1.2 seconds.
        Assert.Equal(before.Origin, rig.Camera.Origin);
        rig.Host.Run(1.2);
        var (min, max) = rig.Board.Layout.AreaOf(rig.Board.Parts[1].Box);
        Assert.True(rig.Table.VisibleArea.Contains(min) && rig.Table.VisibleArea.Contains(max));
        rig.AssertShowsTheState();
    }

    [Fact]
    public void APieceOfALaterPartStaysWhereItWasLeftWhenTheWindowChanges()
    {
        using var rig = new TableRig(280, inParts: true);
        var piece = rig.Board.totalPiecesList[rig.Board.Parts[^1].Pieces[0]];
        rig.Board.FixWithPosition(piece, rig.Board.totalPiecesList[0]._DummyPosition);
        // Finishing two parts moves the view on, away from the place of piece 0 where the later
        // piece was left.
        rig.Board.PlaceInAdvance([.. rig.Board.Parts[0].Pieces, .. rig.Board.Parts[1].Pieces]);
        rig.Host.Run(2);
        var left = piece.Position;
        // Makes sure that the piece is out of sight, for otherwise the resize would have no reason
        // to move it and the test would prove nothing.
        Assert.False(rig.Table.VisibleArea.Contains(left));

        rig.Host.Resize(1400, 900);
        rig.Host.Run(1);

        Assert.Equal(left, piece.Position);
    }

    [Fact]
    public void AGroupThatGrewPieceByPieceIsShownLikeOneMadeAtOnce()
    {
        using var rig = new TableRig(70);
        // Reversed, so that the group grows from its last piece to its first, against the order in
        // which it is later built at once.
        var block = rig.Board.totalPiecesList.Where(piece => new CellBox(2, 5, 2, 4).Contains(piece._ColumnId, piece._RowId)).Reverse().ToList();
        foreach (var piece in block)
        {
            rig.Board.FixWithPosition(piece, piece._DummyPosition);
        }

        rig.Host.Run(1);
        rig.AssertShowsTheState();

        var grown = rig.Table.piceHolder.Find("Loose")!.Children.Single();
        var atOnce = new Node("Group");
        rig.Table.ShowPieces(atOnce, block, block[0]);
        // The leading shadows are sorted by name and the rest keep their order, so a shadow that
        // came after a face would show up as a difference.
        Assert.Equal(Layers(atOnce), Layers(grown));

        // Shadows lie under all faces, in any order.
        static IEnumerable<string> Layers(Node group) =>
            group.Children.TakeWhile(IsShadow).OrderBy(node => node.Name).Concat(group.Children.SkipWhile(IsShadow)).Select(node => node.Name);
        static bool IsShadow(Node node) => node.Get<PieceShadow>() is not null;
    }

    [Fact]
    public void PlayLeavesNoTrailsOnTheScreen()
    {
        using var rig = new TableRig(70, locked: 0.3f, loose: 5);
        rig.Host.Resize(900, 600);
        rig.Game.onPreview();
        foreach (var _ in new Robot(rig.Game).Solve(untilLocked: 26))
        {
            rig.Host.Step();
            rig.Host.Draw();
        }

        // 40 steps of 0.06 seconds, 2.4 in all, let movements end while the screen is still
        // repaired frame by frame, so that the last remains of a moved piece would be seen.
        for (var frame = 0; frame < 40; frame++)
        {
            rig.Host.Step(0.06);
            rig.Host.Draw();
        }

        using var repaired = rig.Host.Drawn();
        using var fresh = rig.Host.Render();
        var wrong = repaired.ReadPixels().Zip(fresh.ReadPixels()).Count(pair => Math.Abs(pair.First.Red - pair.Second.Red) > 24);
        Assert.InRange(wrong, 0, 20);
    }

    [Fact]
    public void PlayTimeIsTimePlayedAndEachSittingCountsOnceInTheProfile()
    {
        using var game = new TestGame();
        var before = UserProfile.Instance.userData.TotalPlayedTime;
        var board = GamePlay.Open(new PuzzleStart(BoardSamples.Picture, 24) { PlayedSeconds = 100 })!;
        game.Host.Run(2);
        game.Host.Away(600);
        game.Host.Run(1);
        game.Host.LeaveAlone(9 * 3600, isBehind: true);
        game.Host.Run(1);
        game.Host.LeaveAlone(3600, isBehind: false);
        game.Host.Run(1);
        // Counts the stored 100 seconds and the runs of 2, 1, 1 and 1. The time away, the nine
        // hours behind another window and the hour without input add nothing.
        Assert.Equal(105, board.PlayedSeconds, tolerance: 0.2);

        game.Restart();
        // The profile gains the 5 seconds of this sitting and not the 100 that the game brought
        // with it.
        Assert.Equal(before + 5, UserProfile.Instance.userData.TotalPlayedTime, tolerance: 0.2);
    }

    /// <summary>
    /// An unknown picture, a name that leads out of the folder and a piece count without a cut each
    /// give null, and no half-opened game may remain as the Instance.
    /// </summary>
    [Theory]
    [InlineData("no-such-picture", 24)]
    [InlineData("../Help_Image", 24)]
    [InlineData(BoardSamples.Picture, 25)]
    public void NothingOpensWithoutPictureAndCut(string picture, int pieces)
    {
        using var game = new TestGame();
        Assert.Null(GamePlay.Open(new PuzzleStart(picture, pieces)));
        Assert.Null(GamePlay.Instance);
    }
}
