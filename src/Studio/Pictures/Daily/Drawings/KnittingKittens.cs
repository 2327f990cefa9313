/*
 * Paints a room with a wool basket, layered so that things sit inside one another. The dark oval,
 * three kittens and six balls go in first, then the woven basket front covers their lower parts,
 * and the rim strand covers its top edge. Ball supplies the wool on the shelf, in the basket and
 * on the floor.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Kittens have got into the knitting basket.</summary>
internal sealed class KnittingKittens() : DailyDrawing(18, "Kittens in the basket")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Stripes(50, 90, 0xE8C878, 0xF4E0B0).Dotted(0xD06858, 50, 12, 5).Woven(0.06f));
        e.Floor(640, 0xA86838);
        e.WallShelf(40, 190, 1420, 0x28787C, () => e.Row(1420, 120, 1, i =>
        {
            if (i % 4 == 1)
            {
                e.Put(0, 0, 0.95f, () => e.PottedPlant(i));
            }
            else
            {
                e.Put(0, -52, 0.52f, () => Ball(e, i), e.Spread(90));
            }
        }));
        e.RagRug(750, 930, 800, 210, 0x2F5690, 0xE9DABA, 0xB5382F, 0x27797A, 0xE0AE45);
        e.Fill(Oval(750, 690, 430, 70), 0x6A4020);
        e.Put(510, 800, -1.5f, () => e.Cat(0x9CA0AC, 0x4C505E, 0xF8F4EC, 0x70C8E8, showsTail: false), -6);
        e.Put(990, 800, 1.5f, () => e.Cat(0xF8F0E0, 0xD8B890, 0xFFFFFF, 0x58A8E8, showsTail: false), 6);
        e.Put(750, 800, 1.75f, () => e.Cat(0xF0A04C, 0xC4601E, 0xFFF4E0, 0x8CC044, showsTail: false));
        for (int i = 0; i < 6; i++)
        {
            // The sine runs through about half a turn over the six balls, so they dip from 700 to
            // about 720 and back, following the sagging rim.
            e.Put(400 + i * 140, 700 + 20 * Sin(i * 0.63f), 0.7f, () => Ball(e, i + 3));
        }

        e.Fill(Outline("M320 700Q750 800 1180 700L1110 930Q750 1010 390 930z"), 0x5A3418, Cushion with { Rounding = 40, Lift = 16 }, () =>
        {
            for (int row = 0; row < 14; row++)
            {
                for (float x = 300 + row % 2 * 34; x < 1220; x += 68)
                {
                    // The parabola bends each row like the basket and the angle matches its slope:
                    // at x 300 a strip is raised 56 and turned 14 degrees. Odd rows shift by 34,
                    // half the 68 step, to give the weave.
                    e.Fill(Oval(0, 0, 36, 11).Moved(x, 750 + row * 19 - Pow(x - 750, 2) / 3600, 1, (750 - x) / 32), Ink.Wood(e.Vary(0xE0A860)), Soft.Lifted(2));
                }
            }
        });
        e.Strand(Curve(320, 700, 530, 738, 750, 750, 970, 738, 1180, 700), 30, 0xD09850);
        // These two loose strands must match their balls: Ball turns shade 5 into colour 7 and
        // shade 4 into colour 4. The balls are drawn afterwards and cover the strand ends.
        e.Strand(Curve(200, 980, 380, 1040, 600, 1000, 520, 960, 480, 1020, 800, 1060, 900, 1010), 8, Palette.Bright[7]);
        e.Strand(Curve(930, 1020, 1100, 1050, 1200, 1010, 1290, 900), 8, Palette.Bright[4]);
        e.Put(180, 930, 1.05f, () => Ball(e, 5));
        e.Put(930, 1000, 0.62f, () => Ball(e, 4));
        e.Put(1320, 990, 1.15f, () => e.Cat(0x3A3640, 0x2E2A34, 0xFBF6EC, 0xF0C030));
        e.Put(150, 720, 2.4f, () => e.PottedPlant(4));
        e.Put(1340, 400, 1.7f, () => e.Framed(8, 52, 56));
    }

    /// <summary>
    /// Since 3 and 8 share no factor, eight consecutive shades give eight different colours. A
    /// negative shade could give a negative index.
    /// </summary>
    private static void Ball(Easel e, int shade) => e.YarnBall(Palette.Bright[shade * 3 % 8], Palette.Bright[shade * 3 % 8].Pale(0.3f), 10);
}
