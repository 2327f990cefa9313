/*
 * Plays moves straight on a board, without window or pointer, and checks what they leave behind in
 * the tray, the parts, the percentage and the saved state. Drop lays a piece at an offset in cells
 * from its own cell, and PuttingBackPice returns it to the tray. Where a whole board is turned or
 * restored, BoardCheck.Faults is asked as well, as a check on the board beyond the pieces named in
 * the test.
 */
namespace Pexlor.Tests;

public sealed class BoardStateTests
{
    [Fact]
    public void TheTrayKeepsItsOrderThroughFilterDropsAndPuttingBack()
    {
        var board = TestBoard.New();
        var order = board.Tray.Numbers();
        Assert.True(board.onEdges());
        Assert.Equal(order.Where(number => board.totalPiecesList[number]._IsCornerPice), board.Tray.Numbers());
        // The second call switches the filter off, so the piece put back without a slot must
        // return to its old fourth place.
        board.onEdges();
        board.PuttingBackPice(board.Drop(order[3], right: 9).Piece);
        Assert.Equal(order, board.Tray.Numbers());

        // With a tray a b c d, moving a to slot 2 gives b c a d; then b, sent to slot 99 past the
        // end, goes last: c a d b.
        board.PuttingBackPice(board.Tray[0], slot: 2);
        board.PuttingBackPice(board.Tray[0], slot: 99);
        Assert.Equal([order[2], order[0], .. order[3..], order[1]], board.Tray.Numbers());
    }

    [Fact]
    public void TheFilterEndsWithTheLastBorderPieceAndThenRefuses()
    {
        var board = TestBoard.New();
        board.onEdges();
        foreach (var number in board.Tray.Numbers())
        {
            board.Drop(number);
        }

        // Of 24 pieces 16 lie on the border, so 8 are left when the filter ends by itself.
        Assert.Equal((false, 8), (board.cornerStatus, board.Tray.Count));
        Assert.False(board.onEdges());
    }

    [Fact]
    public void PartsFollowOneAnotherUntilThePuzzleIsComplete()
    {
        var board = TestBoard.New(140, inParts: true);
        List<DropResult> drops = [];
        while (board.Tray.Count > 0)
        {
            drops.Add(board.Drop(board.Tray[0]._PiceName));
        }

        // Four parts of 35 end at the zero-based drops 34, 69, 104 and 139, but the last reports a
        // completed puzzle instead of a completed part.
        Assert.Equal([34, 69, 104], drops.Index().Where(drop => drop.Item.PartCompleted).Select(drop => drop.Index));
        Assert.Same(drops[139], drops.Single(drop => drop.PuzzleCompleted));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryHintLocksAPieceAndTheBorderOfThePartComesFirst(bool inParts)
    {
        var board = TestBoard.New(280, inParts, rotate: true);
        var random = new Random(1);
        static bool ContinuesTheBorder(PiceDetails piece) => piece._IsCornerPice && piece._AdjacentPieces.Any(other => other is { _IsFixed: true, _IsCornerPice: true });

        while (HintChoice.Next(board, random) is { } piece)
        {
            Assert.Equal(board.Tray.Any(other => other._IsCornerPice), piece._IsCornerPice);
            if (board.Tray.Any(ContinuesTheBorder))
            {
                Assert.True(ContinuesTheBorder(piece));
            }

            Assert.Equal([piece], board.PlusPower(piece).Locked);
        }

        Assert.True(board.IsComplete);
    }

    [Fact]
    public void TurningTheWindowLeavesNothingOfThePresentPartOutOfSight()
    {
        var board = TestBoard.New(140, inParts: true);
        var lone = board.Drop(0, right: 6).Piece;
        board.Drop(15, right: 4);
        var joined = board.Drop(16, right: 4).Piece;

        board.SetOrientation(portrait: true);

        // A lone piece outside the new window goes back to the tray, while a group stays on the
        // table with at least one member inside.
        Assert.Contains(lone, board.Tray);
        Assert.Contains(joined.Group!.Members, piece => board.Layout.AreaOf(board.PresentPart.Window).Contains(piece.BodyCentre));
        Assert.Empty(BoardCheck.Faults(board));
    }

    [Fact]
    public void PiecesThatASmallerWindowBringsInDoNotHideOneAnother()
    {
        var board = TestBoard.New();
        board.Drop(7, right: 12);
        board.Drop(9, right: 12);
        board.allPieceUpdatePos(BoardArea.Around(Vector2.Zero, PuzzleLayout.BoardSize));
        // Both pieces lay in one row beyond the right edge, so simply holding them to that edge
        // would put them on the same spot.
        Assert.Equal(2, board.LooseGroups.Select(group => group.Members[0].BodyCentre).Distinct().Count());
    }

    [Fact]
    public void ARestoredBoardEqualsTheSavedOneAndShrugsOffNonsense()
    {
        var played = TestBoard.New(rotate: true);
        played.Drop(0);
        // A quarter turn brings 8 from the right of 7 to above it, which is one left and one up
        // from its own cell, so 7 joins it next.
        played.Drop(8, -1, 1, turns: 1);
        played.Drop(7, turns: 1);
        played.Drop(20, right: 7, turns: 2);
        played.PuttingBackPice(played.Tray[5], slot: 0);

        var board = TestBoard.New(rotate: true);
        currGame[] nonsense = [new(99, 0, 0, 0, true, ""), new(3, float.NaN, 0, 0, false, ""), new(0, 5, 5, 0, false, "0_20")];
        // The bad entries follow the good ones: a number past 23, a NaN coordinate, and a second
        // entry for piece 0 tying it to 20. None may change the outcome, nor may the -1 in the
        // tray order.
        board.Restore([.. played.BoardPieces(), .. nonsense], [.. played.TrayOrder, -1]);

        Assert.Equal(played.BoardPieces(), board.BoardPieces());
        Assert.Equal(played.Tray.Numbers(), board.Tray.Numbers());
        Assert.Equal((2, 8), (board.inProgress, board.Percent));
        Assert.Empty(BoardCheck.Faults(board));
    }

    [Fact]
    public void TheBoardAndTheListsShowOnePercentageFromTheFirstPieceOn()
    {
        var board = TestBoard.New();
        Assert.Equal(0, board.Percent);

        var loose = board.Drop(0, right: 5).Piece;
        // One piece of 24 would be 4 percent; a loose one that is neither locked nor joined shows
        // as 1, so a started puzzle does not read 0.
        Assert.Equal((1, StartedGame.Of(new(TestSaves.Picture, 24), SaveGameData.Of(board)).Percent), (board.Percent, board.Percent));

        board.PuttingBackPice(loose);
        Assert.Equal(0, board.Percent);
    }

    [Fact]
    public void ThePickGoesByShapeThenByNearness()
    {
        var board = TestBoard.New(rotate: true);
        var below = board.Drop(7, turns: 1).Piece;
        // Piece 16 belongs in column 4, row 2, so three left and one up puts it exactly over 7.
        var above = board.Drop(16, right: -3, up: 1, turns: 2).Piece;
        Assert.Same(above, board.LoosePieceAt(above.BodyCentre));

        board.PuttingBackPice(above);
        var tip = below._MaskSprite.Rim.MaxBy(point => point.X);
        // Goes past the rightmost rim point of the unturned shape, then turns the result like the
        // piece. At -1 the point is inside, at 4 outside, and a reach of 6 bridges that gap.
        Vector2 Beyond(float units) => below.Position + QuarterTurns.Rotate(tip + new Vector2(units, 0), 1);
        Assert.Same(below, board.LoosePieceAt(Beyond(-1)));
        Assert.Null(board.LoosePieceAt(Beyond(4)));
        Assert.Same(below, board.LoosePieceAt(Beyond(4), reach: 6));
    }
}
