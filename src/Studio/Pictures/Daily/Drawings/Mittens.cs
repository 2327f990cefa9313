/*
 * Hangs pairs of knitted mittens on four cords across a boarded wall. Draw walks along each cord,
 * picks wools and a pattern number from a running count, and calls Mitten for both hands of a pair
 * before pegging them. Mitten knits stitch by stitch, and the pattern number selects its motif.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Pairs of knitted mittens drying on their lines.</summary>
internal sealed class Mittens() : DailyDrawing(48, "Mittens hung up to dry")
{
    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0x70503C, 125, true);
        int count = 0;
        for (int line = 0; line < 4; line++)
        {
            float y = 26 + line * 262;
            var cord = Curve(-40 - line % 2 * 70, y, 750, y + 36, 1540 + line % 2 * 70, y);
            e.Strand(cord, 6, Palette.Cream);
            // Odd lines have longer cords and closer spacing, so pairs don't line up from one cord
            // to the next.
            foreach (var (place, degrees, _) in cord.Walk(line % 2 == 0 ? 316 : 287))
            {
                // Wools repeat after eight pairs. Adding count / 4 shifts the motif, so pair 8 has
                // the wool of pair 0 but motif 2 instead of 0.
                var (wool, pattern) = (Palette.Bright[count * 3 % 8], count + count / 4);
                count++;
                var (ground, figure) = e.Chance(0.25f) ? (Palette.Cream, wool) : (wool, Palette.Cream);
                // Subtracting 90 turns the direction along the cord into a tilt that is zero where
                // the cord is level.
                using var pair = e.At(place, 1.2f, degrees - 90);
                e.BothSides(() => e.Put(-50, 6, 1, () =>
                {
                    Mitten(e, ground, figure, pattern);
                    e.Peg();
                }, e.Between(0, 5)));
            }

            foreach (var (place, _, _) in cord.Walk(line % 2 == 0 ? 158 : 143.5f))
            {
                e.Sparkle(place.X, place.Y + 4, 13, 0xFFD070);
            }
        }
    }

    /// <summary>A mitten hanging by its cuff from the origin, about 170 units long, knitted in two wools.</summary>
    private static void Mitten(Easel e, Rgb ground, Rgb figure, int pattern)
    {
        var hand = Box(-46, 30, 92, 145, 44) + Line(36, -30, 70, -62, 112) + Box(-42, 20, 84, 60);
        e.Fill(hand, ground.Dark(0.5f), Cushion with { Depth = 0.6f, Lift = 10 }, () =>
        {
            for (int row = 0; row < 27; row++)
            {
                // Columns reach further left, to x -84, because the thumb sticks out there.
                for (int column = -12; column <= 7; column++)
                {
                    int across = Math.Abs(column), down = Math.Abs(row - 13);
                    // Row 13 is the middle. Rows 3, 5, 21 and 23 are solid bands with a dotted row
                    // between each two, and rows 7 to 19 hold the motif: diamond, star, zigzag or
                    // heart.
                    bool marked = down is 8 or 10 || (down == 9 && across % 2 == 0) || (down < 7 && (pattern % 4) switch
                    {
                        0 => across + down < 7 && (across + down) % 3 != 1,
                        1 => Math.Max(across, down) < 6 && (across == down || across == 0 || down == 0),
                        2 => (row + Math.Abs(across % 4 - 2)) % 4 < 2,
                        _ => Heart(5.6f).Contains(new Vector2(column, row - 13.3f)),
                    });
                    var foot = new Vector2(column * 7, 26 + row * 6);
                    // Two threads meeting at the foot make one V stitch; its height of 6 equals
                    // the row step, so stitches stack.
                    e.Thread(foot + new Vector2(-2.4f, -6), foot, 3.2f, marked ? figure : ground);
                    e.Thread(foot + new Vector2(2.4f, -6), foot, 3.2f, marked ? figure : ground);
                }
            }
        });
        e.Fill(Box(-46, 0, 92, 36, 8), Ink.Stripes(4, 90, figure, figure.Dark(0.3f)).Woven(0.2f), Cushion with { Rounding = 6, Lift = 3 });
    }
}
