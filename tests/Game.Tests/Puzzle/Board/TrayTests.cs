/*
 * Tests the tray beside the table: how its lanes fit the window, which piece a press takes, how
 * gaps open and close, and how the border filter and the scroll offset behave. Board.Tray holds
 * the order of the pieces now offered, Grid the lanes and slots, and Scroll the offset.
 * TraySlotCentre tells where a slot is, while ShownCentre tells where a piece is shown, and the
 * two may differ while something moves or a gap is kept. Many tests therefore run the host for a
 * second before they compare.
 */
namespace Pexlor.Tests;

public sealed class TrayTests
{
    [Theory]
    [InlineData(24, 1, 1)]
    [InlineData(140, 1, 1)]
    [InlineData(176, 2, 3)]
    [InlineData(280, 2, 3)]
    [InlineData(840, 2, 3)]
    [InlineData(840, 1, 1, true)]
    public void APieceFillsItsLane(int pieces, int usualLanes, int lanesInWideWindow, bool inParts = false)
    {
        using var rig = new TableRig(pieces, inParts);
        var longest = rig.Board.totalPiecesList.Max(piece => Math.Max(piece._MaskSprite.Size.X, piece._MaskSprite.Size.Y));
        foreach (var (width, height, lanes) in new[] { (900, 600, usualLanes), (1000, 1000, usualLanes), (640, 1136, usualLanes), (1440, 900, usualLanes), (1920, 1080, lanesInWideWindow), (3840, 2160, lanesInWideWindow) })
        {
            Screen.Resize(width, height);
            var grid = rig.Game.Tray.Grid;
            var bands = rig.Camera.Bands;
            // The same camera is asked again as if there were few pieces: more lanes must not make
            // the board smaller.
            Assert.Equal((rig.Camera with { Bands = bands with { HasManyPieces = false } }).FitScale, rig.Camera.FitScale);
            Assert.Equal(lanes, grid.Lanes);
            // The longest side of any piece is made to span the slot, so a piece fits its lane
            // whichever way it is turned.
            Assert.Equal(grid.Slot.X / longest, grid.Scale, tolerance: 0.001);
            Assert.All(Enumerable.Range(0, 2 * lanes), slot => Assert.True(rig.Table.IsOverTray(rig.Table.TraySlotCentre(slot))));
            Assert.All(Enumerable.Range(0, 2 * lanes), slot => Assert.Equal(rig.Table.TraySlotCentre(slot), rig.Game.Tray.ShownCentre(rig.Board.Tray[slot])));
        }
    }

    [Fact]
    public void WhileAGapClosesAPressTakesThePieceThatIsDrawnThere()
    {
        using var rig = new TableRig(70);
        rig.Host.Run(1);
        var next = rig.Board.Tray[2];
        rig.Board.FixWithPosition(rig.Board.Tray[0], default);
        rig.Host.Step();

        // One step after the first piece left, the face is still on its way up. The press aims at
        // the face as drawn and not at the slot it will reach.
        var drawnAt = rig.Faces("Table/BottomArea").Single(face => face.Piece == next).Node.ToPixels(default);
        rig.Host.Drag(drawnAt, rig.PixelOf(new Vector2(400, 0)));
        Assert.True(next._IsInPieceHolder);
    }

    [Fact]
    public void NothingMovesUnderThePointerWhenSomebodyElseTakesAPiece()
    {
        using var rig = new TableRig(70);
        rig.Host.Run(1);
        var (first, second, aimedAt) = (rig.Board.Tray[0], rig.Board.Tray[1], rig.Board.Tray[2]);
        var place = rig.Game.Tray.ShownCentre(aimedAt);
        rig.Host.Hover(place);
        rig.Game.PlaceForOther(second);
        rig.Host.Run(1);
        rig.Game.PlaceForOther(first);
        rig.Host.Run(1);
        // Two pieces before it are gone, yet the one under the pointer stays and can still be
        // taken there.
        Assert.Equal((place, aimedAt), (rig.Game.Tray.ShownCentre(aimedAt), rig.Table.TrayPieceAt(place)));

        rig.Host.Hover(rig.PixelOf(default));
        rig.Host.Run(1);
        // Once the pointer has left the tray the gaps close, and the piece moves from the third
        // slot to the first.
        Assert.Equal(rig.Table.TraySlotCentre(0), rig.Game.Tray.ShownCentre(aimedAt));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ItMakesRoomOnlyForAPieceThatItWouldShow(bool isEdge)
    {
        using var rig = new TableRig(70);
        rig.Host.Run(1);
        var piece = rig.Board.Tray.First(piece => piece._IsCornerPice == isEdge);
        rig.Host.Drag(rig.Game.Tray.ShownCentre(piece), rig.PixelOf(default));
        rig.Host.Click("Edges");
        rig.Host.Run(1);
        var (next, place) = (rig.Board.Tray[1], rig.Table.TraySlotCentre(1));

        Input.Press(rig.Faces("Table").Single(face => face.Piece == piece).Node.ToPixels(default));
        Input.Move(place);
        rig.Host.Run(1);
        // With the filter on, the tray offers border pieces alone. A border piece held over the
        // second slot pushes its neighbour aside, while an inner one would be hidden and moves
        // nothing.
        Assert.Equal(isEdge, rig.Game.Tray.ShownCentre(next) != place);

        Input.Release(place);
        rig.Host.Run(1);
        // Either piece goes back into the tray, but the inner one is not listed until the filter
        // is off.
        Assert.Equal((isEdge, true), (rig.Board.Tray.Contains(piece), piece._IsInScroll));
        rig.AssertShowsTheState();
    }

    [Fact]
    public void ItsScrollBarTakesNoPressFromTheTable()
    {
        using var rig = new TableRig(280);
        DataManagerScript.Instance.userSide = 1;
        OrientationDetector.Instance.callOrientationChangedEvent();
        rig.Host.Run(1);
        // Walks across the window in steps of half a pixel at mid height. The list of hits must
        // not be empty, or the check after it would pass without a scroll bar.
        var row = Enumerable.Range(0, 2 * Screen.Width).Select(x => new Vector2(x / 2f, Screen.Height / 2f));
        var onBar = row.Where(pixel => HitTest.At(pixel)?.Get<ScrollBar>() is not null).ToList();
        Assert.NotEmpty(onBar);
        Assert.All(onBar, pixel => Assert.True(rig.Table.IsOverTray(pixel)));
    }

    [Fact]
    public void APieceCanBeTakenInTheVeryFirstFrame()
    {
        using var rig = new TableRig(24);
        var piece = rig.Board.Tray[1];
        rig.Host.Drag(rig.Table.TraySlotCentre(1), rig.PixelOf(default));
        Assert.True(piece._IsInPieceHolder);
    }

    [Fact]
    public void ItKeepsOrderAndPlaceThroughTakingResizingFilteringAndAChangeOfSide()
    {
        using var rig = new TableRig(280);
        var (tray, order) = (rig.Game.Tray, rig.Board.Tray.ToList());
        // Half a row past the fiftieth, in two lanes, is 101 pieces from the start, and slot 105
        // is in sight to be taken.
        tray.Scroll.Offset = 50.5f * tray.Grid.Slot.Y;
        rig.Host.Run(1);

        rig.Host.Drag(rig.Table.TraySlotCentre(105), rig.PixelOf(default));
        order.RemoveAt(105);
        AssertUndisturbed();

        rig.Host.Resize(1920, 1080);
        AssertUndisturbed();

        rig.Host.Resize(640, 1136);
        AssertUndisturbed();

        rig.Host.Click("Edges");
        Assert.Equal(order.Where(piece => piece._IsCornerPice), rig.Board.Tray);
        Assert.Equal(0, tray.Scroll.Offset);
        rig.Host.Run(1);
        rig.AssertShowsTheState();
        rig.Host.Resize(1920, 1080);
        rig.Host.Click("Edges");
        AssertUndisturbed();

        rig.Host.Resize(1440, 900);
        DataManagerScript.Instance.userSide = 1;
        OrientationDetector.Instance.callOrientationChangedEvent();
        AssertUndisturbed();
        Assert.True(rig.Table.IsOverTray(new Vector2(20, 450)) && !rig.Table.IsOverTray(new Vector2(1420, 450)));

        void AssertUndisturbed()
        {
            rig.Host.Run(1);
            Assert.Equal(order, rig.Board.Tray);
            // The place is measured in pieces, as rows times lanes, because the offset itself
            // changes with the window: 101 pieces are 50.5 rows in two lanes and about 33.7 in
            // three.
            Assert.Equal(101, tray.Scroll.Offset / tray.Grid.Slot.Y * tray.Grid.Lanes, tolerance: 0.02);
            rig.AssertShowsTheState();
        }
    }

    [Fact]
    public void AtItsEndItRollsBackWithoutAJumpWhenAPieceLeaves()
    {
        using var rig = new TableRig(24);
        var scroll = rig.Game.Tray.Scroll;
        var before = scroll.Offset = scroll.MaxOffset;
        rig.Host.Run(1);
        rig.Host.Drag(rig.Table.TraySlotCentre(22), rig.PixelOf(default));
        // Without its second last piece the tray is shorter, but straight after the drop the
        // offset has moved by less than half a slot, so it rolls to the new end.
        Assert.InRange(before - scroll.Offset, 1, rig.Game.Tray.Grid.Slot.Y / 2);
        rig.Host.Run(1);
        Assert.Equal(scroll.MaxOffset, scroll.Offset);
    }

    [Fact]
    public void TheFilterEndsWithTheLastBorderPieceAndThenSaysWhyItStaysOff()
    {
        using var rig = new TableRig(24);
        var mark = rig.Game.Node.Find("Tools/Buttons/Edges/On")!;
        rig.Host.Click("Edges");
        Assert.True(mark.IsActive);

        // The names are copied into a list of their own first, since locking the pieces empties
        // the tray they are read from.
        rig.Board.PlaceInAdvance([.. rig.Board.Tray.Select(piece => piece._PiceName)]);
        rig.Host.Run(1);
        rig.Host.Click("Edges");
        // Of the 24 pieces 16 lie on the border, so 8 inner ones come back when the filter ends by
        // itself. The second click finds no border piece, leaves the filter off and shows the
        // message.
        Assert.Equal((8, false), (rig.Board.Tray.Count, mark.IsActive));
        Assert.Contains(Scene.All(), node => node.IsActive && node.Get<Text>()?.Value == LocalizationExtention.GetTextFromID("txt_noEdgePieces"));
    }
}
