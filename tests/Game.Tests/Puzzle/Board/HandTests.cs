/*
 * Drives a whole game through mouse, finger, wheel and key input on a headless host and checks
 * what the hand does with pieces, tray and view. Open starts the game, gives it a robot and runs
 * two seconds so that it comes to rest; OpenWithLoosePiece also lays one piece on the table. The
 * fields game and robot are null until then, so each test opens first. Time passes as the host
 * runs or steps, and several tests look right after an input to see that it has already taken
 * effect.
 */
using Pexlor.Benchmarks;

namespace Pexlor.Tests;

public sealed class HandTests : IDisposable
{
    private const PointerKind Finger = PointerKind.Finger;

    private readonly TestGame test = new();
    private GamePlay game = null!;
    private Robot robot = null!;

    private HeadlessHost Host => test.Host;

    private BoardState Board => game.Board;

    /// <summary>
    /// Single throws unless exactly one set of pieces is in the air, so reading this also asserts
    /// that there is one.
    /// </summary>
    private AirPieces Air => game.Table.AirLayer.AllBelow<AirPieces>().Single();

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(24, false, false, 1)]
    [InlineData(35, true, false, 2)]
    [InlineData(70, false, true, 3)]
    [InlineData(70, true, true, 0)]
    public void TheRobotSolvesAPuzzleWhateverInterruptsIt(int count, bool rotate, bool inParts, int flip)
    {
        Open(TestBoard.Plain(count) with { Rotate = rotate, InParts = inParts, Flip = flip });
        var completions = 0;
        game.OnPuzzleCompleted += () => completions++;
        Host.Play(new Robot(game) { Interruptions = 0.2 }.Solve());
        Assert.Equal(1, completions);
    }

    [Fact]
    public void TheGrabbedPointStaysUnderTheMouseFromTheFirstPixel()
    {
        var piece = OpenWithLoosePiece();
        var grabbed = new Vector2(60, -40);
        var pixel = robot.PixelOf(piece.BodyCentre + grabbed);
        Input.Press(pixel);
        foreach (var way in new Vector2[] { new(1, 0), new(90, 40), new(-120, 10) })
        {
            Input.Move(pixel + way);
            // Checked before the host runs, so the first pixel of movement must already carry the
            // piece. The offset is multiplied by the pose's scale, as a piece in the air may be
            // drawn at another size.
            Assert.InRange(Vector2.Distance(robot.PixelOf(Air.Pose.Body + grabbed * Air.Pose.Scale), pixel + way), 0, 0.1f);
            Host.Run(0.05);
        }
    }

    [Fact]
    public void TwentyDropsAtFiveASecondAreEachDecidedAtTheReleaseAndEachGiveOneSound()
    {
        Open(TestBoard.Plain(140));
        // With the tray reduced to border pieces, each one can lock by itself, whatever else is
        // down.
        Board.onEdges();
        Host.Run(1);
        Sound.ForgetPlayed();
        for (var drop = 1; drop <= 20; drop++)
        {
            var piece = Board.Tray.First(robot.IsInSight);
            Input.Press(robot.PixelOf(piece));
            Input.Move(robot.PixelOf(Vector2.Zero));
            Host.Run(0.18);
            Input.Release(robot.PixelOf(piece._DummyPosition));
            // No step lies between release and check, so the drop must count at once and not when
            // its glide ends. The waits of 0.18 and 0.02 seconds make five rounds a second.
            Assert.Equal(drop, Board.fixedPieceCount);
            Host.Step(0.02);
        }

        Host.Run(0.2);
        var landings = Sound.Played.Where(sound => sound.Name is not ("piece-lift" or "praise")).ToList();
        Assert.Equal(20, landings.Count);
        Assert.All(landings, sound => Assert.Equal("piece-snap", sound.Name));
        Assert.True(landings[1].Pitch > landings[0].Pitch);
        Assert.Empty(game.Table.AirLayer.AllBelow<AirPieces>());
    }

    [Fact]
    public void WithTheMagnetOffAPieceLocksWithoutAGlide()
    {
        var piece = OpenWithLoosePiece(number: 0);
        DataManagerScript.Instance.isMegneticEffectActivated = false;
        // Forty units on each axis is well under half of a 250 by 270 cell, so border piece 0
        // still locks.
        Host.Play(robot.Carry(piece, () => robot.PixelOf(piece._DummyPosition + new Vector2(40))));
        Assert.True(piece._IsFixed);
        Assert.Empty(game.Table.AirLayer.AllBelow<AirPieces>());
    }

    /// <summary>
    /// With 0 the piece is pressed but not yet moved; with 300 it is already being carried.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(300)]
    public void EscapePutsThePieceBackAndOpensNothing(float way)
    {
        var piece = OpenWithLoosePiece();
        var before = piece.Position;
        var pixel = robot.PixelOf(piece);
        Input.Press(pixel);
        if (way > 0)
        {
            Input.Move(pixel + new Vector2(way, 0));
        }

        Host.Press(Key.Escape);
        // The late release must not drop the piece after all, and the game must still be the top
        // screen.
        Input.Release(pixel + new Vector2(200));
        Assert.Equal((before, false), (piece.Position, game.Hand.IsHolding));
        Assert.Same(game.Node, StackManager.Instance.PeekScreen());
    }

    [Fact]
    public void APieceCarriedIntoTheTrayTakesTheSlotUnderThePointer()
    {
        var piece = OpenWithLoosePiece();
        Host.Play(robot.Carry(piece, () => game.Table.TraySlotCentre(2)));
        Assert.Equal(2, Board.TraySlotOf(piece));
    }

    [Fact]
    public void AFingerScrollsTheTrayUntilItLeavesItAndASecondFingerChangesNothing()
    {
        var loose = OpenWithLoosePiece();
        var before = loose.Position;
        var piece = Board.Tray[2];
        var pixel = robot.PixelOf(piece);
        Input.Press(pixel, id: 1, kind: Finger);
        Input.Move(pixel - new Vector2(0, 80), 1, Finger);
        Host.Step();
        Assert.False(game.Hand.IsHolding);
        // Pixel y grows downwards, so a finger going up by 80 must have taken the tray up by more
        // than half of that.
        Assert.True(robot.PixelOf(piece).Y < pixel.Y - 40);

        var palm = robot.PixelOf(new Vector2(-300, 300));
        Input.Press(palm, id: 2, kind: Finger);
        Input.Release(palm, id: 2, kind: Finger);

        var finger = robot.PixelOf(new Vector2(300, -300));
        Input.Move(finger, 1, Finger);
        Host.Run(0.4);
        // Carried by a finger, the piece floats one world unit above the touch and not under it.
        Assert.Equal(1, (finger.Y - robot.PixelOf(Air.Pose.Body).Y) / Screen.PixelsPerWorldUnit, 0.02);

        var origin = robot.PixelOf(Vector2.Zero);
        Input.Press(robot.PixelOf(loose), id: 2, kind: Finger);
        Input.Move(new Vector2(400, 700), 2, Finger);
        Input.Release(new Vector2(400, 700), id: 2, kind: Finger);
        Host.Step();
        // While the first finger holds a piece, the second neither lifts the loose one nor pans
        // the table.
        Assert.Equal((piece, before, origin), (game.Hand.HeldPiece, loose.Position, robot.PixelOf(Vector2.Zero)));

        Input.Release(finger, id: 1, kind: Finger);
        // The finger let go over the board, so _IsInPieceHolder is true for a piece on the table,
        // not for one in the tray.
        Assert.True(piece._IsInPieceHolder);
    }

    [Fact]
    public void AClickInTheTrayArmsNothing()
    {
        Open(TestBoard.Plain(24));
        Host.Click(robot.PixelOf(Board.Tray[1]));
        Host.Click((game.Table.TraySlotCentre(0) + game.Table.TraySlotCentre(1)) / 2);
        Host.Hover(robot.PixelOf(Vector2.Zero));
        Host.Drag(robot.PixelOf(Vector2.Zero), robot.PixelOf(new Vector2(100)));
        // Had a click made the piece follow the pointer, the drag over the table would have taken
        // it out of the tray.
        Assert.Equal(24, Board.Tray.Count);
    }

    [Fact]
    public void ARestingHandAtTheEdgePansUntilTheBoardEndsAndADoubleClickShowsItAllAgain()
    {
        var piece = OpenWithLoosePiece();
        var whole = game.Table.VisibleArea;
        Host.Wheel(robot.PixelOf(piece), 5);
        Host.Run(1);
        var zoomed = game.Table.VisibleArea;
        var edge = robot.PixelOf(zoomed.Centre with { X = zoomed.Min.X });
        Input.Press(robot.PixelOf(piece));
        Input.Move(edge);
        Host.Run(0.6);
        // After 0.6 seconds at the edge the view has not moved yet; panning needs a longer rest.
        Assert.Equal(zoomed, game.Table.VisibleArea);
        Host.Run(3);
        // Gives the next check its meaning: the zoomed view started more than 50 units short of
        // the board's left end at -750.
        Assert.True(zoomed.Min.X < whole.Centre.X && zoomed.Min.X > -700);
        Assert.Equal(-750, game.Table.VisibleArea.Min.X, 1.0);
        Input.Release(edge);

        var empty = robot.PixelOf(game.Table.VisibleArea.Centre + new Vector2(200, 0));
        Host.Click(empty);
        // Two clicks 0.45 seconds apart must still make a double click.
        Host.Run(0.45);
        Host.Click(empty);
        Host.Run(1);
        Assert.Equal(whole.Size.X, game.Table.VisibleArea.Size.X, 1.0);
    }

    [Theory]
    [InlineData(1272, 300)]
    [InlineData(700, 5)]
    [InlineData(500, 895)]
    [InlineData(60, 130)]
    [InlineData(-200, 1200)]
    public void APieceLetGoAtTheRimOfTheTableStaysInSight(float x, float y)
    {
        var piece = OpenWithLoosePiece();
        Host.Drag(robot.PixelOf(piece), new Vector2(x, y));
        Assert.True(piece._IsInPieceHolder && robot.IsInSight(piece));
    }

    [Fact]
    public void APieceTakenFromARollingTrayStaysUnderTheMouse()
    {
        Open(TestBoard.Plain(140));
        Host.Wheel(game.Table.TraySlotCentre(3), -3);
        var pixel = robot.PixelOf(Board.Tray[4]);
        Input.Press(pixel);
        Host.Run(0.2);
        Input.Move(pixel - new Vector2(5, 0));
        // The pointer went 5 pixels, which leaves 1 pixel of slack; a tray that rolled on after
        // the press would exceed it.
        Assert.InRange(Vector2.Distance(robot.PixelOf(Air.Pose.Body), pixel), 0, 6);
    }

    [Fact]
    public void CarryingAPieceOutDisturbsNeitherTheTrayNorTheZoomedBoard()
    {
        Open(TestBoard.Plain(840));
        Host.Wheel(robot.PixelOf(Vector2.Zero), 5);
        Host.Run(1);
        var view = game.Table.VisibleArea;
        // Looked up before anything is lifted, so that the same image is followed throughout.
        var bystander = game.Tray.Node.AllBelow<PieceImage>().Single(face => face.Piece == Board.Tray[15]).Node;
        var place = bystander.PixelBounds.Center;
        var from = game.Table.TraySlotCentre(14);
        Input.Press(from);
        Host.Run(0.8);
        for (var frame = 1; frame <= 20; frame++)
        {
            Input.Move(from + frame * new Vector2(-14, 10));
            Host.Step();
            Assert.Equal((place, view), (bystander.PixelBounds.Center, game.Table.VisibleArea));
        }

        // Back over the tray the carried piece is given room, so now the neighbour has to move.
        Input.Move(game.Table.TraySlotCentre(15));
        Host.Run(0.5);
        Assert.NotEqual(place, bystander.PixelBounds.Center);
    }

    [Fact]
    public void ATapTurnsClockwiseEvenWhileTheLastTurnIsStillShown()
    {
        var piece = OpenWithLoosePiece(rotate: true);
        List<float> angles = [];
        game.OnPieceTurned += turned => angles.Add(turned.Angle);
        for (var tap = 0; tap < 4; tap++)
        {
            Host.Click(robot.PixelOf(piece));
        }

        // Clockwise means falling angles: the first tap goes from 0 to 270, and the fourth is back
        // at 0.
        Assert.Equal([270, 180, 90, 0], angles);
    }

    private void Open(PuzzleStart start)
    {
        game = GamePlay.Open(start)!;
        robot = new Robot(game);
        Host.Run(2);
    }

    private PiceDetails OpenWithLoosePiece(int number = 7, bool rotate = false)
    {
        Open(TestBoard.Plain(24) with { Rotate = rotate });
        // One cell right of its own place even border piece 0 stays loose.
        var piece = Board.Drop(number, right: 1).Piece;
        Host.Run(0.5);
        return piece;
    }
}
