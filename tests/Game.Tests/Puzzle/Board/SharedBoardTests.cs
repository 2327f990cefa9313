/*
 * Checks the rules of a puzzle in which somebody else places pieces too. The first tests use a
 * bare board, where PlaceForOther locks one piece out of a group and BoardCheck looks for broken
 * state. The later ones open a GamePlay of the kind SharedPuzzle, because there the hand, the deal
 * and the end matter as well. The hand can take nothing until the game is dealt, which Open does;
 * the test of the deal itself does it in its own time.
 */
using Pexlor.Benchmarks;

namespace Pexlor.Tests;

public sealed class SharedBoardTests
{
    [Theory]
    [InlineData(false, 0, 0)]
    [InlineData(true, 0, 2)]
    [InlineData(true, 1, 0)]
    public void InnerPiecesLockAtTheirPlaceOnlyOnABoardThatSaysSo(bool locksAnywhere, int cellsOff, int locked)
    {
        var board = new BoardState(ReadXml.Read(24, new(0, false))!, rotateMode: false, new Random(1)) { LocksAnywhere = locksAnywhere };
        board.Drop(7, up: -1);
        board.Drop(8, up: -1);
        // 8 was dropped with the same offset as 7 and hangs on it, so bringing 7 home locks two
        // pieces. One cell beside the place nothing locks, even on a board that locks anywhere.
        Assert.True(board.Drop(7, right: cellsOff).isOwnedPieceFlag);
        Assert.Equal(locked, board.fixedPieceCount);
    }

    // Six columns: 8 lies below 2, and 9 below 3.
    [Theory]
    [InlineData("1 2 3 9", 2, "1 3_9")]
    [InlineData("1 2 3 8", 2, "1 3 8")]
    [InlineData("1 2 3 8", 3, "1_2_8")]
    [InlineData("1 2 7 8", 1, "2_7_8")]
    [InlineData("1", 1, "")]
    [InlineData("1 2", 20, "1_2")]
    public void APieceTakenByAnotherLocksAloneAndLeavesConnectedGroups(string group, int taken, string left)
    {
        var board = TestBoard.New();
        // One cell to the right and one down, the pieces join each other but lock nowhere. What is
        // left is split by what still touches: without 2, the pieces 3 and 9 hold together while 1
        // has no neighbour.
        Array.ForEach(group.Split(' '), number => board.Drop(int.Parse(number), right: 1, up: -1));

        var move = board.PlaceForOther(board.totalPiecesList[taken]);
        Assert.Equal([taken], move.Locked.Numbers());
        Assert.False(move.isOwnedPieceFlag);
        Assert.Equal(left, string.Join(' ', board.LooseGroups.Select(rest => string.Join('_', rest.Members.Numbers().Order())).Order()));
        Assert.Empty(BoardCheck.Faults(board));

        Assert.Empty(board.PlaceForOther(move.Piece).Locked);
        Assert.Equal(1, board.fixedPieceCount);
    }

    [Fact]
    public void RemainingPiecesAreTheBorderAndTheNeighboursOfLockedOnesWhateverTheTrayShows()
    {
        var board = TestBoard.New();
        board.PlaceInAdvance([1, 14]);
        board.onEdges();
        // On six columns 1 touches 0, 2 and 7, and 14 touches 8, 13, 15 and 20. The inner pieces
        // 9, 10 and 16 touch neither, and 1 and 14 are locked, so 19 of the 24 remain.
        int[] notYet = [1, 14, 9, 10, 16];
        Assert.Equal(Enumerable.Range(0, 24).Except(notYet), board.remainingPieces(new Random(1)).Numbers().Order());
    }

    [Theory]
    [InlineData(3, 0)]
    [InlineData(0, 2)]
    public void AGroupInTheHandGivesUpOnePieceAndStaysWhereTheHandIs(int cellsOff, int lockedByPlayer)
    {
        using var game = new TestGame();
        var play = Open(game, 24, rotate: false);
        var (board, robot) = (play.Board, new Robot(play));
        Array.ForEach([7, 8, 9], number => board.Drop(number, up: -1));
        var (first, middle) = (board.totalPiecesList[7], board.totalPiecesList[8]);
        var goal = first._DummyPosition - first._DiffPosition + new Vector2(cellsOff * board.Layout.BoxSize.X, 0);
        Input.Press(robot.PixelOf(first));
        Input.Move(robot.PixelOf(goal));
        game.Host.Step();

        Vector2? burst = null;
        play.PlaceForOther(middle, setOut: pixel => burst = pixel);
        Assert.Equal((false, robot.PixelOf(goal)), (play.Hand.IsHolding, burst));
        Assert.InRange(Vector2.Distance(goal, first.BodyCentre), 0, 1);
        // With no cells off, the hand holds the group over its own place, so 7 and 9 lock for the
        // player once 8 is gone from between them: 3 altogether. Three cells off, 8 locks alone.
        Assert.Equal(1 + lockedByPlayer, board.fixedPieceCount);

        Input.Release(robot.PixelOf(goal));
        Input.Press(robot.PixelOf(board.Tray[0]));
        Assert.True(play.Hand.IsHolding);
    }

    [Fact]
    public void NothingCanBeTakenBeforeTheDealOrAfterTheEnd()
    {
        using var game = new TestGame();
        var play = GamePlay.Open(TestBoard.Plain(24) with { Kind = new SharedPuzzle() })!;
        bool Takes()
        {
            game.Host.Run(1);
            var pixel = new Robot(play).PixelOf(play.Board.Tray[0]);
            Input.Press(pixel);
            var holds = play.Hand.IsHolding;
            Input.Release(pixel);
            return holds;
        }

        // The tuple is filled from left to right, so Takes has already let a second pass when
        // PlayedSeconds is read as 0.
        Assert.Equal((false, 0), (Takes(), play.PlayedSeconds));
        play.Deal();
        Assert.True(Takes());
        play.EndPlay();
        Assert.Equal((false, true, 24), (Takes(), play.gameComplete, play.Board.UnlockedCount));
        Assert.Equal(1, play.PlayedSeconds, 0.05);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheBoardStaysWholeThroughThousandsOfMovesOfTwoPlayers(bool rotate)
    {
        using var game = new TestGame();
        var (random, moves, fromHand) = (new Random(5), 0, 0);
        for (var round = 0; moves < 1200; round++)
        {
            var play = Open(game, 140, rotate);
            var robot = new Robot(play, round) { Mistakes = 0.6 };
            foreach (var _ in robot.Solve())
            {
                game.Host.Step();
                if (play.gameComplete || random.Next(12) > 0)
                {
                    continue;
                }

                var held = play.Hand.HeldPiece;
                // While something is held, half of these moves aim at the held group, which a free
                // choice among 140 pieces would seldom hit. The count in fromHand proves at the
                // end that this happened often enough.
                var choices = held is not null && random.Next(2) == 0 ? held.Group?.Members ?? [held] : play.Board.totalPiecesList;
                var piece = choices[random.Next(choices.Count)];
                fromHand += play.Hand.Holds(piece) ? 1 : 0;
                play.PlaceForOther(piece);
                moves++;
                Assert.Empty(BoardCheck.Faults(play.Board));
            }

            moves += robot.Drops;
            game.Host.Run(1);
            Assert.Equal(140, play.Table.piceHolder.AllBelow<PieceImage>().Count(face => face.IsLive));
        }

        Assert.True(fromHand > 20);
    }

    private static GamePlay Open(TestGame game, int pieces, bool rotate)
    {
        var play = GamePlay.Open(TestBoard.Plain(pieces) with { Kind = new SharedPuzzle(), Rotate = rotate })!;
        play.Deal();
        game.Host.Run(1);
        return play;
    }

    private sealed class SharedPuzzle : PuzzleKind
    {
        public override IsFromPuzzle Origin => IsFromPuzzle.PlayMultiplayer;

        public override GameMode Mode => GameMode.PieceBase;

        public override bool IsSaved => false;

        public override void Finish(GamePlay game)
        {
        }
    }
}
