/*
 * Opens real boards in prepared states as sample scenes. Open passes a Prepare callback that first
 * locks a share of the pieces, then scatters some from the tray over cells that are still empty.
 * The scenes vary size, rotation, parts and zoom, and two of them lay the last piece down as a
 * move.
 */
namespace Pexlor;

/// <summary>Boards in the states that are worth a look.</summary>
internal static class BoardSamples
{
    public const string Picture = "collections_1";

    /// <summary>Opens a board with a share of each part's pieces locked from the border inwards, and some lying about.</summary>
    public static GamePlay Open(PuzzleStart start, float locked, int loose) => GamePlay.Open(start with
    {
        Prepare = board =>
        {
            var layout = board.Layout;
            // True sorts above false in descending order, so flagged pieces come first; the rest
            // follow diagonally by the sum of their coordinates.
            var fromBorder = board.totalPiecesList.OrderByDescending(piece => piece._IsCornerPice).ThenBy(piece => piece._DummyPosition.X + piece._DummyPosition.Y);
            // The cast rounds down: 0.55 of 840 gives 462 pieces.
            board.PlaceInAdvance(fromBorder.Take((int)(locked * start.Pieces)).Select(piece => piece._PiceName));

            // Listed after the locking, so that no loose piece is laid on a locked cell.
            var places = board.totalPiecesList.Where(piece => !piece._IsFixed && board.IsInPresentPart(piece)).ToArray();
            Rng.Shared.Shuffle(places);
            // Pairing tray pieces with shuffled places gives each a cell of its own, and the
            // shorter list sets the limit if loose asks for more.
            var rows = board.Tray.Zip(places).Take(loose).Select(pair =>
            {
                var (piece, place) = pair;
                // The piece's offset must turn with it, or a rotated piece would lie off the
                // cell's centre.
                var centre = layout.CellCentre(place._ColumnId, place._RowId) + QuarterTurns.Rotate(piece._DiffPosition, piece.Turns);
                return new currGame(piece._PiceName, centre.X, centre.Y, piece.Angle, IsFixed: false, ConnectedPices: "");
            });
            // The spread runs the lazy query to its end before Restore is called, so the tray is
            // read first.
            board.Restore([.. rows], []);
        },
    })!;

    [SampleScene("board")]
    private static void HalfDone() => Open(new(Picture, 140), locked: 0.6f, loose: 7).onPreview();

    [SampleScene("board-24")]
    private static void Smallest() => Open(new(Picture, 24), locked: 0.5f, loose: 2);

    [SampleScene("board-280")]
    private static void TurnedAndMirrored() => Open(new(Picture, 280) { Rotate = true, Flip = 3 }, locked: 0.4f, loose: 20);

    [SampleScene("board-840")]
    private static void Largest() => Open(new(Picture, 840), locked: 0.55f, loose: 40);

    [SampleScene("board-parts")]
    private static void InParts() => Open(new(Picture, 140) { InParts = true }, locked: 0.35f, loose: 3);

    [SampleScene("board-last-piece")]
    private static void LastPieceOnLocked() => LayOnLocked(24);

    [SampleScene("board-last-piece-840")]
    private static void LastOfManyOnLocked() => LayOnLocked(840);

    private static void LayOnLocked(int pieces)
    {
        // Half a piece short of full rounds down to all but one: 23.5 of 24 locks 23, with room
        // for float error.
        var board = Open(new(Picture, pieces), locked: (pieces - 0.5f) / pieces, loose: 0).Board;
        board.FixWithPosition(board.Tray[0], new Vector2(-150, 100));
    }

    [SampleScene("board-zoomed")]
    private static void Zoomed()
    {
        var game = Open(new(Picture, 840), locked: 0.55f, loose: 40);
        game.manageGameplayBackGround("bg_2");
        Input.Wheel(game.Table.piceHolder.ToPixels(Vector2.Zero), new Vector2(0, 10));
    }
}
