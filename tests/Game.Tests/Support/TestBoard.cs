namespace Pexlor.Tests;

/// <summary>Short ways to set up and move a board.</summary>
internal static class TestBoard
{
    public static BoardState New(int count = 24, bool inParts = false, bool rotate = false, int flip = 0) =>
        new(ReadXml.Read(count, new(flip, inParts))!, rotate, new Random(1));

    /// <summary>A puzzle whose picture is small and plain, which spares a test the decoding and the large atlas.</summary>
    public static PuzzleStart Plain(int pieces) =>
        new(BoardSamples.Picture, pieces) { Picture = Texture.Draw(375, 270, canvas => canvas.Clear(SKColors.Orange)) };

    /// <summary>Drops a piece a number of cells to the right of and above its place, and checks the board afterwards.</summary>
    public static DropResult Drop(this BoardState board, int number, float right = 0, float up = 0, int? turns = null)
    {
        var piece = board.totalPiecesList[number];
        if (piece._IsInScroll)
        {
            piece.Turns = turns ?? 0;
        }

        var body = piece._DummyPosition - piece._DiffPosition + new Vector2(right, up) * board.Layout.BoxSize;
        var result = board.FixWithPosition(piece, body + QuarterTurns.Rotate(piece._DiffPosition, piece.Turns));
        Assert.Empty(BoardCheck.Faults(board));
        return result;
    }

    public static int[] Numbers(this IEnumerable<PiceDetails> pieces) => [.. pieces.Select(piece => piece._PiceName)];
}
