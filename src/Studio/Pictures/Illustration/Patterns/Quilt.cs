/*
 * Paints a tilted quilt of seven columns by five rows, with one of seven block patterns in each
 * cell. Draw opens a frame per cell, lays the strips and the ground cloth, then passes the easel
 * and four prints to a block method. The block methods work round the cell's centre, on a ground
 * running from -130 to 130, and build their figures with Patch, which fills, stitches and outlines
 * one piece of cloth. Later patches cover earlier ones, so the order of calls within a block
 * matters.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A sampler quilt: every block another pattern, every patch another print.</summary>
internal sealed class Quilt : Illustrated
{
    private static readonly Rgb[] Dyes = [0xD0383C, 0xEE8434, 0xF0BC3C, 0x68A84C, 0x209898, 0x2C68B0, 0x8858A8, 0xE8789C];
    private static readonly Finish Padded = Cushion with { Rounding = 8, Depth = 0.62f, Lift = 0 };

    public override string Name => "patterns_1";

    public override string Title => "The sampler quilt";

    protected override void Draw(Easel e)
    {
        Action<Easel, Ink[]>[] blocks = [EightPoints, LogCabin, Plate, Geese, Hearts, Pinwheels, House];
        using (e.At(750, 540, 1, -7))
        {
            for (int i = 0; i < 35; i++)
            {
                // The pitch of 304 is a 260 block plus a 44 strip. A cell paints strips only below
                // and to its right, since its neighbours supply the others.
                using var place = e.At((i % 7 - 3) * 304, (i / 7 - 2) * 304);
                var sashing = ((Ink)0x24406C).Dotted(0xE8DCC0, 17, 4.5f, 5);
                Patch(e, Box(-130, 130, 260, 44), sashing);
                Patch(e, Box(130, -130, 44, 260), sashing);
                Patch(e, Box(130, 130, 44, 44), Print(e, Dyes[i % 3]));
                // Print rolls anew at each call, so blocks reuse these entries where patches must
                // match. The offsets 0, 2 and 5 keep the three dyes distinct: cell 3 gets dyes 1,
                // 3 and 6.
                Ink[] prints = [((Ink)0xFAF0DA).Dotted(e.Pick(Dyes).Pale(0.45f), 15, 2), Print(e, Dyes[i * 3 % 8]), Print(e, Dyes[(i * 3 + 2) % 8]),
                    Print(e, Dyes[(i * 3 + 5) % 8])];
                Patch(e, Box(-130, -130, 260, 260), prints[0]);
                // Three extra steps per row keep a pattern from repeating in any row or column:
                // the rows start with blocks 5, 1, 4, 0 and 3.
                blocks[(i + i / 7 * 3 + 5) % 7](e, prints);
            }
        }

        e.Rumple(Sheet, 0.4f);
    }

    private static Ink Print(Easel e, Rgb dye) => e.Roll(5) switch
    {
        0 => ((Ink)dye).Dotted(Palette.Cream, 14, 2.6f),
        1 => Ink.Checks(7, dye, dye.Pale(0.6f)),
        2 => Ink.Stripes(5, 45, dye, dye, dye.Pale(0.5f)),
        3 => ((Ink)dye).Dotted(dye.Dark(0.6f), 11, 4, 4),
        _ => ((Ink)dye).Dotted(0x4C8C48, 13, 2.5f).Dotted(dye.Pale(0.8f), 24, 8, 5),
    };

    private static void Patch(Easel e, Shape shape, Ink print, float lift = 0) =>
        e.Fill(shape, print.Woven(0.06f, 2), Padded.Lifted(lift).Rough(0.12f, 14), () =>
    {
        var bounds = shape.Bounds;
        // Sets the seam 6.5 units inside the shorter sides: a strip 44 wide is scaled by 1 -
        // 13/44, about 0.70. Both bounds must exceed 13, or the scale is no longer positive.
        float scale = 1 - 13 / MathF.Min(bounds.Width, bounds.Height);
        e.Stitch(shape.Moved(-bounds.MidX, -bounds.MidY).Moved(bounds.MidX, bounds.MidY, scale), Palette.Cream, 8, 1.3f);
        e.Fill(shape.Edge(1.5f), 0x40282C, Faint(0.5f));
    });

    private static void EightPoints(Easel e, Ink[] prints)
    {
        e.Around(4, _ => Patch(e, Box(76, 76, 54, 54), prints[3]));
        e.Around(8, i => Patch(e, Poly(0, 0, -29, -70, 0, -140, 29, -70), prints[1 + i % 2]), 0.5f);
        e.Around(8, _ => Patch(e, Poly(0, 0, -13, -31, 0, -62, 13, -31), prints[3]), 0.5f);
    }

    private static void LogCabin(Easel e, Ink[] prints)
    {
        // The rings begin at 130, 97 and 64, which leaves exactly the 62 unit square for the
        // centre. Each strip stops 33 short of its side to leave the corner to the next one.
        for (float reach = 130; reach > 40; reach -= 33)
        {
            e.Around(4, side => Patch(e, Box(-reach, -reach, reach * 2 - 33, 33), Print(e, Dyes[side < 2 ? e.Roll(3) : 3 + e.Roll(3)])));
        }

        Patch(e, Box(-31, -31, 62, 62), prints[1]);
    }

    private static void Plate(Easel e, Ink[] prints)
    {
        e.Around(16, i => Patch(e, Outline("M-6-30L-20-100Q0-138 20-100L6-30z"), Print(e, Dyes[i % 8]), 2));
        Patch(e, Circle(0, 0, 38), prints[1], 3);
    }

    private static void Geese(Easel e, Ink[] prints) => e.Around(4, i =>
    {
        Patch(e, Poly(0, 0, 130, 0, 65, -65), prints[1 + i % 2]);
        Patch(e, Poly(0, -65, 130, -65, 65, -130), prints[3]);
    });

    private static void Hearts(Easel e, Ink[] prints)
    {
        e.Around(4, _ => Patch(e, Poly(130, 130, 40, 130, 130, 40), prints[2]));
        Patch(e, Heart(128), Print(e, Dyes[0]), 3);
        Patch(e, Heart(62), prints[0], 3);
        e.Ball(0, 4, 12, Dyes[4]);
    }

    private static void Pinwheels(Easel e, Ink[] prints) => e.Around(4, i =>
    {
        using var quarter = e.At(65, 65);
        e.Around(4, _ => Patch(e, Poly(0, 0, 0, -65, 65, -65), prints[1 + i % 3]));
    });

    private static void House(Easel e, Ink[] prints)
    {
        Patch(e, Box(-130, 92, 260, 38), Print(e, Dyes[3]));
        // The chimney goes down before the roof, which hides its foot.
        Patch(e, Box(40, -108, 28, 60), prints[3], 2);
        Patch(e, Box(-86, -16, 172, 112), prints[1], 2);
        Patch(e, Poly(-112, -14, 0, -112, 112, -14), prints[2], 3);
        Patch(e, Box(-62, 20, 48, 76), prints[3], 2);
        Patch(e, Box(14, 14, 50, 46), prints[0], 2);
    }
}
