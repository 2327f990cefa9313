/*
 * Pins down what a dropped piece does, which is to stay loose, join a neighbour or lock into the
 * picture, and how JoinScore counts such moves. Drop takes an offset in cells, right and up, from
 * the piece's own cell, and turns in quarter turns; the score tests hand its result to
 * JoinScore.Count. Board and score both carry state from move to move, so the order of the drops
 * matters. The split view, inParts, asks more of a piece before it locks than the whole view does.
 */
namespace Pexlor.Tests;

// The 24 pieces:  0  1  2  3  4  5
//                 6  7  8  9 10 11
//                12 13 14 15 16 17
//                18 19 20 21 22 23
public sealed class DropTests
{
    public enum Outcome { Left, Joined, Locked }

    /// <summary>
    /// An offset of 0.45 of a cell still counts as in place, and 0.55 does not. A border piece
    /// locks alone, while an inner one needs a neighbour at its side: 7 joins 8, but 14 touches it
    /// only at a corner.
    /// </summary>
    [Theory]
    // The whole view.
    [InlineData(false, new int[0], 0, 0, 0, 0, Outcome.Locked, 1)]
    [InlineData(false, new int[0], 0, 0.45f, -0.45f, 0, Outcome.Locked, 1)]
    [InlineData(false, new int[0], 0, 0.55f, 0, 0, Outcome.Left, 1)]
    [InlineData(false, new int[0], 0, -1, 0, 0, Outcome.Left, 1)]
    [InlineData(false, new int[0], 7, 0, 0, 0, Outcome.Left, 1)]
    [InlineData(false, new[] { 8 }, 7, 0, 0, 0, Outcome.Joined, 2)]
    [InlineData(false, new[] { 14 }, 7, 0, 0, 0, Outcome.Left, 1)]
    [InlineData(false, new[] { 1 }, 7, 0, 0, 0, Outcome.Locked, 1)]
    [InlineData(false, new[] { 7, 8, 14 }, 1, 0, 0, 0, Outcome.Locked, 4)]
    [InlineData(false, new[] { 7, 9 }, 8, 0, 0, 0, Outcome.Joined, 3)]
    // The split view wants three pieces, or a locked one; and nothing lies beyond its window.
    [InlineData(true, new int[0], 0, 0, 0, 0, Outcome.Left, 1)]
    [InlineData(true, new[] { 0 }, 1, 0, 0, 0, Outcome.Joined, 2)]
    [InlineData(true, new[] { 0, 1 }, 7, 0, 0, 0, Outcome.Locked, 3)]
    [InlineData(true, new[] { 7, 8 }, 9, 0, 0, 0, Outcome.Joined, 3)]
    [InlineData(true, new[] { 0, 1, 2 }, 8, 0, 0, 0, Outcome.Locked, 1)]
    [InlineData(true, new[] { 0, 1, 2 }, 6, -3, 0, 0, Outcome.Locked, 1)]
    // Turned pieces.
    [InlineData(false, new int[0], 0, 0, 0, 1, Outcome.Left, 1)]
    [InlineData(false, new int[0], 0, 0, 0, 2, Outcome.Left, 1)]
    [InlineData(false, new[] { 8 }, 7, 0, 0, 3, Outcome.Left, 1)]
    public void ADropIsLeftJoinedOrLocked(bool inParts, int[] placed, int number, float right, float up, int turns, Outcome outcome, int size)
    {
        var board = TestBoard.New(inParts: inParts, rotate: turns != 0);
        foreach (var neighbour in placed)
        {
            board.Drop(neighbour);
        }

        var drop = board.Drop(number, right, up, turns);

        Assert.Equal(outcome, drop.Piece._IsFixed ? Outcome.Locked : drop.Joined ? Outcome.Joined : Outcome.Left);
        // Without a group the size is the number of pieces this drop locked: 8 beside the locked
        // 0, 1 and 2 gives 1, while 1 above the waiting group 7, 8, 14 gives 4.
        Assert.Equal(size, drop.Piece.Group?.Members.Count ?? drop.Locked.Count);
    }

    /// <summary>
    /// The offsets put the neighbour where the turned pair needs it. One turn is counter-clockwise,
    /// so 8, normally right of 7, belongs above it: one left and one up from its own cell.
    /// </summary>
    [Theory]
    [InlineData(1, 8, -1, 1)]
    [InlineData(1, 13, 1, 1)]
    [InlineData(2, 8, -2, 0)]
    [InlineData(2, 13, 0, 2)]
    [InlineData(3, 8, -1, -1)]
    [InlineData(3, 13, -1, 1)]
    public void PiecesTurnedAlikeJoinAndLockOnceTheyAreTurnedUpright(int turns, int neighbour, int right, int up)
    {
        var board = TestBoard.New(rotate: true, flip: 1);
        board.Drop(1);
        board.Drop(neighbour, right, up, turns);
        var piece = board.totalPiecesList[7];
        Assert.True(board.Drop(7, turns: turns).Joined);

        // Each tap takes off one quarter turn, so the pair is upright after as many taps as it had
        // turns. Not before then can it lock to piece 1, which makes 3 fixed pieces.
        for (var tap = 0; tap < turns; tap++)
        {
            Assert.False(piece._IsFixed);
            board.Tap(piece);
            Assert.Empty(BoardCheck.Faults(board));
        }

        Assert.Equal(3, board.fixedPieceCount);
    }

    [Fact]
    public void AnUprightGroupOfFourNoLongerTurns()
    {
        var board = TestBoard.New(rotate: true);
        int[] square = [7, 8, 13, 14];
        // The pieces join one after another, so this asks groups of 1, 2, 3 and 4 in turn.
        Assert.Equal([true, true, true, false], square.Select(number => board.CanTurn(board.Drop(number, right: 1).Piece)));
        Assert.Equal(0, board.Tap(board.totalPiecesList[7]).Piece.Turns);
    }

    [Fact]
    public void GroupsMoveAsOneNeverWrapAroundRowsAndLieBelowSmallerOnes()
    {
        var board = TestBoard.New();
        // Puts 5 in column 3, row 1, and 6 then lands just right of it. The numbers follow each
        // other, but 5 ends one row and 6 begins the next, so they are no neighbours.
        board.Drop(5, right: -2, up: -1);
        Assert.False(board.Drop(6, right: 4).Joined);
        board.Drop(14, right: -4);
        board.Drop(15, right: -4);

        var moved = board.Drop(15, right: -5);
        Assert.False(moved.Joined);
        Assert.Equal([14, 15], moved.Dropped.Numbers().Order());
        // The largest group comes first, which is lowest on the table; a single piece has an empty
        // text.
        Assert.Equal(["15_14", "", ""], board.LooseGroups.Select(group => group.Text));
        Assert.False(board.PuttingBackPice(moved.Piece));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void ACoveredPieceJoinsOnlyInTheWholeView(bool inParts, bool joins)
    {
        var board = TestBoard.New(inParts: inParts);
        board.Drop(8);
        // Two cells left of its own, 10 lies exactly on 8 and hides it from 7.
        board.Drop(10, right: -2);
        Assert.Equal(joins, board.Drop(7).Joined);
    }

    [Fact]
    public void AHintLocksALoneBorderPieceEvenInTheSplitViewAndBringsItsGroup()
    {
        var board = TestBoard.New(inParts: true, rotate: true);
        Assert.Equal([0], board.PlusPower(board.totalPiecesList[0]).Locked.Numbers());
        board.Drop(7, right: 2, turns: 2);
        // Turned half round, 1 belongs below 7 instead of above it, so it goes to column 3, row 2.
        board.Drop(1, right: 2, up: -2, turns: 2);
        Assert.Equal([1, 7], board.PlusPower(board.totalPiecesList[1]).Locked.Numbers());
        Assert.Empty(BoardCheck.Faults(board));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryPieceLaidWithoutAMissCountsOnceInTheStreak(bool rotates)
    {
        var board = TestBoard.New(rotate: rotates);
        var score = new JoinScore();
        score.Begin(board);
        var praises = 0;
        foreach (var piece in board.totalPiecesList)
        {
            if (rotates)
            {
                // Laid on the free table, turned upright there, and dragged in.
                score.Count(board.Drop(piece._PiceName, right: 12, turns: 3), isRotateMode: true);
                while (piece.Turns != 0)
                {
                    score.Count(board.Tap(piece), isRotateMode: true);
                }
            }

            praises += score.Count(board.Drop(piece._PiceName), rotates).Praise ? 1 : 0;
        }

        // The detour over the free table neither breaks nor lengthens the run: 24 pieces count 24,
        // with one praise for each three.
        Assert.Equal((24, 24, 8), (score.comboCount, score.localStreakCount, praises));
    }

    [Fact]
    public void StreaksCombosAndPraiseFollowTheMoves()
    {
        var board = TestBoard.New();
        var score = new JoinScore();
        JoinScore.Cheer Drop(int number, float right = 0) => score.Count(board.Drop(number, right), isRotateMode: false);

        // Four lock, and four more find each other elsewhere: the first of them lies in no place of its own, which is a miss.
        Assert.Equal([default, new(2, 0), new(3, 0, Praise: true), new(4, 0)], new[] { Drop(0), Drop(1), Drop(2), Drop(3) });
        Assert.Equal([default, new(2, 0), new(3, 0, Praise: true), new(4, 0)], new[] { Drop(7, right: 2), Drop(8, right: 2), Drop(13, right: 2), Drop(14, right: 2) });

        // The group's own place is worth a badge for its size, but its pieces have been counted.
        Assert.Equal(new(0, Combo: 4), Drop(7));
        // The miss restarted comboCount, and locking the group left it at 4. satisfactionCount is
        // 1 and not 2, as the praise of the first run went with that run.
        Assert.Equal((4, 1, 4, 4), (score.comboCount, score.satisfactionCount, score.localComboCount, score.localStreakCount));

        score.Count(board.PlusPower(board.totalPiecesList[4]), isRotateMode: false);
        // A hint ends the run in progress, but localStreakCount keeps its 4.
        Assert.Equal((0, 0, 4), (score.comboCount, score.satisfactionCount, score.localStreakCount));
    }

    [Theory]
    [InlineData("onto a wrong cell", true)]
    [InlineData("onto a wrong cell, turned", false)]
    [InlineData("onto its own cell, with nothing around it", false)]
    [InlineData("onto the free table", false)]
    [InlineData("clicked on a wrong cell", false)]
    public void OnlyAnUprightPieceDraggedOntoAWrongCellIsAMiss(string move, bool isMiss)
    {
        var board = TestBoard.New(rotate: true);
        // The tap turns the piece upright on the wrong cell, yet a click is no drag and so no
        // miss; the pattern also takes a null result as none.
        Assert.Equal(isMiss, move switch
        {
            "onto a wrong cell" => board.Drop(7, right: 2),
            "onto a wrong cell, turned" => board.Drop(7, right: 2, turns: 1),
            "onto the free table" => board.Drop(7, right: 12),
            "clicked on a wrong cell" => board.Tap(board.Drop(7, right: 2, turns: 1).Piece),
            _ => board.Drop(7),
        } is { IsMiss: true });
    }

    [Fact]
    public void PraiseIsCountedAnewInEachPart()
    {
        var board = TestBoard.New(140, inParts: true);
        var score = new JoinScore();
        // Copied into a list first, because the second drop completes the part and PresentPart
        // then moves on.
        var last = board.PresentPart.Pieces.TakeLast(2).ToList();
        board.PlaceInAdvance(board.PresentPart.Pieces.Except(last));
        last.ForEach(number => score.Count(board.Drop(number), isRotateMode: false));
        Assert.Equal((1, 2), (score.satisfactionCount, score.comboCount));
    }
}
