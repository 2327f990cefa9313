/*
 * For each piece count, times one reading of the cut with the drawing of its masks, then writes a
 * PNG sheet of its outlines. Write does the timing and calls Draw once for each of the four flips,
 * reading the layout again outside the timed part. Existing sheets of the same name are
 * overwritten.
 */
using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>Times the reading and drawing of each cut, and draws it in its four mirror variants on one sheet.</summary>
internal static class CutSheets
{
    private const int Margin = 20;
    private const float AtlasDensity = 1.5f;

    public static int Write(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var count in PuzzleLayout.PieceCounts)
        {
            var watch = Stopwatch.StartNew();
            foreach (var piece in ReadXml.Read(count, new(Flip: 3))!.totalPiecesList)
            {
                piece._MaskSprite.Draw(AtlasDensity).Dispose();
            }

            Console.WriteLine($"{count} pieces read and their masks drawn in {watch.ElapsedMilliseconds} ms");

            // The margin lies on both sides of the board, hence twice.
            var panel = PuzzleLayout.BoardSize + new Vector2(2 * Margin);
            using var sheet = Texture.Draw(2 * (int)panel.X, 2 * (int)panel.Y, canvas =>
            {
                canvas.Clear(SKColors.Black);
                for (var flip = 0; flip < 4; flip++)
                {
                    // The remainder picks the column and the whole-number division the row: flip 3
                    // is centred at 1.5 panels across and down.
                    Draw(canvas, ReadXml.Read(count, new(flip))!, panel * new Vector2(flip % 2 + 0.5f, flip / 2 + 0.5f));
                }
            });
            File.WriteAllBytes(Path.Combine(folder, $"cut-{count}.png"), sheet.EncodePng());
        }

        return 0;
    }

    private static void Draw(SKCanvas canvas, PuzzleLayout layout, Vector2 centre)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var piece in layout.totalPiecesList)
        {
            // Lightness alternates like a chessboard, so side neighbours differ even where hues
            // come close; piece 8 gets hue 376 % 360 = 16.
            paint.Color = SKColor.FromHsl(piece._PiceName * 47 % 360, 55, (piece._ColumnId + piece._RowId) % 2 == 0 ? 80 : 58);
            using var path = piece.OutlineInPicture(1, new(centre.X, centre.Y));
            canvas.DrawPath(path, paint);
        }
    }
}
