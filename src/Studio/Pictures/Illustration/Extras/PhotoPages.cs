/*
 * Paints two pages on a wooden table and saves them reduced in size. Both use Snapshot, which
 * draws its scene around the origin in the area of Print: Taken shows it whole on a card beside a
 * camera, Cut shows it as a puzzle of Columns by Rows. Piece draws the entire snapshot again
 * inside the outline of one piece, so the parts fit together without the picture ever being cut
 * up. Snapshot must therefore give the same result on every call.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The two pages that introduce puzzles from own photos: a snapshot beside a camera, and the same snapshot in pieces.</summary>
internal static class PhotoPages
{
    private const int Columns = 4;
    private const int Rows = 3;
    private const float Cell = 250;

    /// <summary>
    /// 4 x 250 by 3 x 250 gives 1000 by 750, centred on the origin; Middle relies on the same
    /// centring.
    /// </summary>
    private static Shape Print => Box(-Columns * Cell / 2, -Rows * Cell / 2, Columns * Cell, Rows * Cell);

    public static void Write()
    {
        Write(1, Taken);
        Write(2, Cut);
    }

    private static void Write(int number, Action<Easel> draw)
    {
        var e = new Easel(number);
        e.Fill(Sheet, Ink.Wood(0xD9A566));
        draw(e);
        using var full = e.ToBitmap();
        using var page = PictureFiles.Shrink(full, 1125, 810);
        Cutout.Save(page, $"Photos/page{number}.webp");
    }

    private static void Taken(Easel e)
    {
        using (e.At(640, 480, 0.92f, 7))
        {
            e.Fill(Box(-540, -415, 1080, 830, 14), 0xF1E6D0, Paper.Lifted(12));
        }

        using (e.At(630, 490, 0.92f, -5))
        {
            // The card is 40 larger than the print on each side, which leaves the white margin.
            e.Fill(Box(-540, -415, 1080, 830, 14), 0xFFFDF6, Paper.Lifted(20));
            e.Fill(Print, 0x8FD0F5, Flat, () => Snapshot(e));
        }

        using (e.At(1170, 800, 1.05f, 9))
        {
            e.Fill(Box(-190, -196, 90, 60, 14), 0xF5C033, Glossy);
            e.Fill(Box(-80, -210, 200, 100, 30), 0xE9E4DA, Enamel.Lifted(16));
            // The body is painted after the top housing and hides its lower part. The coloured
            // band is wider than the body and is trimmed by it, so it reaches both edges.
            e.Fill(Box(-240, -150, 480, 320, 52), 0xE9E4DA, Cushion.Lifted(30), () => e.Fill(Box(-250, -62, 500, 180), ((Ink)0xD63E78).Woven()));
            e.Fill(Box(140, -124, 66, 40, 10), 0xFFF6C8, Enamel);
            e.Ball(10, 18, 128, 0xCFCAC2, Metal with { Rounding = 14, Lift = 16 });
            e.Ball(10, 18, 100, 0x20263C, Sunk(8));
            e.Ball(10, 18, 66, 0x2D6CC9, Glossy);
        }
    }

    private static void Cut(Easel e)
    {
        (int Column, int Row, float X, float Y, float Degrees)[] loose = [(3, 0, 200, -10, 14), (3, 2, 215, 70, -12), (2, 2, 90, 140, 9)];
        using (e.At(640, 490, 0.98f, -3))
        {
            for (var piece = 0; piece < Columns * Rows; piece++)
            {
                // Pieces are numbered row by row, so column 3 of row 2 is 2 x 4 + 3 = 11. Loose
                // pieces are left out here and drawn afterwards, to lie on top of the rest.
                if (!loose.Any(other => other.Row * Columns + other.Column == piece))
                {
                    Piece(e, piece % Columns, piece / Columns, lift: 7);
                }
            }

            foreach (var (column, row, x, y, degrees) in loose)
            {
                // Piece draws at its place in the picture, not at the origin. The inner shift
                // brings its middle to the origin, so the outer one can turn it about itself and
                // set it down displaced: column 3 of row 0 goes from (375, -250) to (575, -260).
                using (e.At(Middle(column, Columns) + x, Middle(row, Rows) + y, 1, degrees))
                using (e.At(-Middle(column, Columns), -Middle(row, Rows)))
                {
                    Piece(e, column, row, lift: 22);
                }
            }
        }
    }

    /// <summary>
    /// Counts from the centre of the whole: of four columns the middles are -375, -125, 125 and
    /// 375, of three rows -250, 0 and 250.
    /// </summary>
    private static float Middle(int index, int count) => (index - (count - 1) / 2f) * Cell;

    private static void Piece(Easel e, int column, int row, float lift)
    {
        var (x, y) = (Middle(column, Columns), Middle(row, Rows));
        var shape = Box(x - Cell / 2, y - Cell / 2, Cell, Cell);
        foreach (var (across, down) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
        {
            // Sides without a neighbour are passed over, so the outer edge of the puzzle stays
            // straight.
            if (column + across is >= 0 and < Columns && row + down is >= 0 and < Rows)
            {
                // Pieces with an even sum of column and row have knobs left and right and sockets
                // above and below; odd ones the reverse. Neighbours differ in parity, so a knob
                // always meets a socket.
                var isKnob = (column + row) % 2 == 0 == (down == 0);
                // Both sides use the same circle: a knob is centred 125 + 30 = 155 from its own
                // middle, the matching socket 125 - 30 = 95 from the neighbour's, and together
                // that is one Cell.
                var reach = Cell / 2 + (isKnob ? 30 : -30);
                var knob = Circle(x + across * reach, y + down * reach, 42);
                shape = isKnob ? shape + knob : shape - knob;
            }
        }

        e.Fill(shape, 0x8FD0F5, Enamel with { Rounding = 5, Lift = lift, Gloss = 0.4f }, () => Snapshot(e));
    }

    /// <summary>A dog in a meadow. It leaves nothing to chance, since every piece draws it anew.</summary>
    private static void Snapshot(Easel e)
    {
        e.Fill(Print, Ink.Down(-375, 150, 0x4FA8EE, 0xCDEEFB));
        e.Fill(Circle(370, -240, 78), 0xFFE066);
        e.Fill(Circle(-380, -230, 50) + Circle(-310, -255, 68) + Circle(-240, -228, 48) + Box(-380, -230, 140, 50), 0xFFFFFF);
        e.Fill(Ridge(-600, 60, -250, -10, 150, 70, 600, -20), 0x8CCB52);
        e.Fill(Ridge(-600, 170, -200, 210, 200, 160, 600, 200), Ink.Down(160, 380, 0x55AD48, 0x2F8F48));
        for (var i = 0; i < 12; i++)
        {
            // The remainder scatters the heights without chance: 0, 53, 106, 49, 102 and so on are
            // added to 235, while x moves on by 84.
            using (e.At(-460 + i * 84, 235 + i * 53 % 110))
            {
                e.Around(6, _ => e.Fill(Petal(28, 16), Palette.Blossoms[i % 4]));
                e.Dot(0, 0, 8, 0xF2AE1F);
            }
        }

        using (e.At(-30, 0, 1, -6))
        {
            // The dog is built from back to front: the head covers the top of the collar, and the
            // mouth is drawn over the tongue.
            e.Fill(Oval(0, 330, 175, 230), 0xE3A458, Soft, () => e.Fill(Oval(0, 330, 85, 170), 0xFBEBD0));
            e.Fill(Box(-128, 125, 256, 48, 24), 0xD9382F, Cushion);
            e.Ball(0, 195, 25, 0xF5C033, Glossy);
            e.Fill(Oval(0, -20, 175, 165), 0xEBB068, Soft, () => e.Fill(Oval(0, 70, 108, 90) + Oval(0, -60, 26, 130), 0xFBEBD0));
            e.Fill(Oval(0, 112, 30, 42), 0xF0718A, Soft);
            // Given for one side and mirrored about x = 0. The mouth starts at x = 0, so its two
            // halves join under the nose.
            e.BothSides(() =>
            {
                e.Fill(Oval(0, 0, 58, 122).Moved(172, -20, 1, -16), 0x8A5228, Soft);
                e.Ball(70, -42, 23, 0x2A1E1E, Glossy);
                e.Fill(Line(8, 0, 50, 12, 84, 44, 92, 70, 72), 0x4A2E22);
            });
            e.Fill(Oval(0, 32, 38, 27), 0x2A1E1E, Glossy);
        }
    }
}
