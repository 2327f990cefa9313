/*
 * Paints a kitchen dresser from back to front, so the order of the calls in Draw decides what
 * covers what. Wall and shelves come first, then the tiled back, the drawers and the worktop, and
 * then Worktop and Pans set objects over them, with sunbeams laid over the finished picture. Draw
 * hands each shelf to Stock, which picks the china by row number. The Easel is the one thing
 * passed between the methods; each At block sets a local origin and scale until it is disposed.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A painted kitchen dresser crowded with china and preserves.</summary>
internal sealed class Dresser : Illustrated
{
    private static readonly Rgb Teal = 0x3C98A0;
    /// <summary>
    /// The blue 0x2858B0 stands in two of the seven places, so a pick that favours no place gives
    /// it twice as often as the others.
    /// </summary>
    private static readonly Rgb[] Glazes = [0x2858B0, 0xD0382F, 0xE8A428, 0x3C9458, 0xE06C8C, 0x2858B0, 0xE8742C];

    public override string Name => "interiors_2";

    public override string Title => "Grandmother’s dresser";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Stripes(26, 90, 0xF8E2A8, 0xF2CC80).Dotted(0xD8604C, 52, 9, 5));
        e.Shelves(SKRect.Create(190, 20, 1120, 620), 3, Teal, Ink.Stripes(40, 90, 0xF0DCB0, 0xE2C894).Streaked(0.1f, 3, 60), (row, width) =>
            Stock(e, row, width));
        e.Fill(Box(160, -10, 1180, 44, 8), Ink.Wood(Teal), Plank with { Rounding = 6 });
        // The circles are 32 across and 32 apart, so they touch without overlapping; the box
        // starting at y keeps only the lower half of each, which makes a scalloped edge.
        for (float x = 222; x < 1290; x += 32)
        {
            // The two strips hang just under the thirds of the shelves above: 620 high from 20
            // gives about 227 and 433. Move them if that rectangle changes.
            foreach (float y in (float[])[238, 439])
            {
                e.Fill(Circle(x, y, 16) & Box(x - 20, y, 40, 20), ((Ink)0xFFFBF0).Dotted(0xA89078, 6, 1.2f), Paper);
            }
        }

        // Joints fall on multiples of 70 and are 0.04 of a tile wide, about 2.8 units; any other
        // point gets the tile colour.
        e.Fill(Box(190, 640, 1120, 190), new Ink(p => (Fraction(p.X / 70) < 0.04f || Fraction(p.Y / 70) < 0.04f ? (Rgb)0xB8B0A0 : 0xF4F0E4)),
            Sunk(14), () =>
        {
            // Counts through 17 columns and 3 rows, with the remainder as column and the quotient
            // as row. For i = 20 that is column 3, row 1, so the rosette lands at 385, 735, the
            // middle of the tile from 350, 700 to 420, 770. Offsets and step must match the 70 in
            // the ink.
            for (int i = 0; i < 17 * 3; i++)
            {
                using (e.At(175 + i % 17 * 70, 665 + i / 17 * 70))
                {
                    e.FolkRosette(27, [0x2858B0, 0x8CB4E0, 0x183878], Flat, 2);
                }
            }
        });
        e.Fill(Box(130, 880, 1240, 220), Ink.Wood(Teal.Dark(0.2f)), Plank.Lifted(18));
        e.Drawers(SKRect.Create(145, 905, 1210, 190), 5, 2, () => e.Vary(Teal));
        e.Fill(Poly(185, 805, 1315, 805, 1400, 872, 100, 872), Ink.Wood(0xE0AC68));
        // Starts at 870, two units above the front of the worktop at 872, so no gap can show, and
        // hides the top of the cupboard that begins at 880.
        e.Fill(Box(98, 870, 1304, 26, 6), Ink.Wood(0xC08848), Plank.Lifted(12));
        // Has to follow the worktop and its edge, because the cloth starts at 830 on the top and
        // falls over the front.
        e.Curtain(Poly(640, 830, 850, 830, 864, 872, 860, 1040, 636, 1050, 630, 872), Ink.Checks(14, 0xD0382F, 0xFBF4E4), new Vector2(750, 100));
        Worktop(e);
        Pans(e);
        e.Sunbeams(-200, -100, 1500, 0xFFF4C8, 0.22f);
    }

    private static void Stock(Easel e, int row, float width)
    {
        // Plates go first, so the row chosen below stands in front of them.
        e.Row(width, 158, 1.58f, _ => e.Plate(e.Pick(Glazes)));
        if (row == 0)
        {
            e.Row(width, 180, 0.95f, _ => e.Cup(e.Pick(Glazes)));
        }
        else if (row == 1)
        {
            // The cast gives the conditional a type, since two bare method names have none; even
            // places get a teapot and odd ones a jug.
            e.Row(width, 215, 1.15f, i => (i % 2 == 0 ? (Action<Rgb>)e.Teapot : e.Jug)(e.Pick(Glazes)));
        }
        else
        {
            e.Row(width, 108, 1.2f, _ => e.Jar(e.Pick<Rgb>([0xC82030, 0xF09020, 0x6A2870, 0x80A830, 0xF0C030])));
        }
    }

    private static void Worktop(Easel e)
    {
        // The contact shadows come before the objects and lie 10 to 22 units right of their
        // origins. If an object moves, its oval has to move too.
        e.Shade(Oval(306, 848, 50, 9) + Oval(540, 850, 76, 10) + Oval(790, 849, 70, 8) + Oval(1062, 852, 80, 10) + Oval(1250, 855, 46, 6), 0.8f, 4);
        using (e.At(290, 850, 1.5f))
        {
            // Beside the handle a leaf would hang in the air.
            e.Fill(Box(-130, -240, 260, 190) - Box(35, -108, 110, 90), null, null, () => e.FlowerBed(Oval(0, -125, 62, 42), 40, Palette.Blossoms));
            e.Jug(0x2858B0);
        }

        using (e.At(520, 852, 1.75f))
        {
            e.Teapot(0xD0382F);
        }

        using (e.At(1240, 856, 1.3f))
        {
            e.Cup(0xE8A428);
        }

        using (e.At(770, 850))
        {
            e.Fill(Turned(50, 0, 16, 14, 14, 34, 112, 44, 116, 52), 0xF4F0E8, Glossy);
            // The cake ends at -50 while the stand rises to 52, so it sits on the plate without a
            // gap.
            e.Fill(Box(-90, -140, 180, 90, 10), Ink.Stripes(15, 0, 0xE8B060, 0xE8B060, 0xFBF0DC, 0xC83048).Gritty(0.12f), Cushion);
            // Joins the icing and nine drips into one shape, so that it is shaded as a single
            // piece. Drips are 22 wide at steps of 21 and so overlap. Their lengths repeat after
            // four: i = 0, 1, 2, 3 gives 26, 44, 38, 32.
            e.Fill(Enumerable.Range(0, 9)
                .Aggregate(Box(-94, -150, 188, 22, 10), (icing, i) => icing + Box(i * 21 - 94, -140, 22, 26 + i * 7 % 4 * 6, 10)), 0xF9C0D0, Glossy);
            for (int i = -3; i <= 3; i++)
            {
                e.Ball(i * 25, -158, 12, 0xC81C30);
            }
        }

        using (e.At(1040, 854))
        {
            for (int i = 0; i < 9; i++)
            {
                // The first four make the back row, at x = -57, -19, 19 and 57; the other five run
                // from -80 to 80, lower and in front. The bowl painted afterwards hides their
                // undersides.
                e.Ball(i < 4 ? i * 38 - 57 : (i - 6) * 40, i < 4 ? -104 : -74, 25,
                    ((Ink)e.Pick<Rgb>([0xD83028, 0xF49020, 0xA8C838, 0xF4CC30])).Streaked(0.2f, 3, 14), Glossy with { Gloss = 0.4f });
            }

            e.Fill(Turned(46, 0, 50, 8, 92, 34, 112, 70), ((Ink)0x2858B0).Dotted(0xFBF6EA, 26, 9, 6), Glossy.Lifted(9));
        }
    }

    private static void Pans(Easel e)
    {
        for (int i = 0; i < 8; i++)
        {
            // Even numbers hang on the left and odd on the right, while i / 2 gives the height: i
            // = 5 is on the right at 60 + 2 * 225 = 510.
            using var hook = e.At(i % 2 == 0 ? 88 : 1412, 60 + i / 2 * 225);
            // Adding the row number makes herbs and pans change places from row to row, so that
            // opposite hooks never match.
            if ((i + i / 2) % 2 == 0)
            {
                using (e.At(0, 10, 1.6f))
                {
                    e.Herbs();
                }
            }
            else
            {
                e.Fill(Box(-9, -50, 18, 90, 9), Palette.Brass, Metal);
                e.Fill(Circle(0, 90, 66), 0xD8743C, Metal.Lifted(12));
                e.Fill(Circle(0, 90, 50), 0xE08448, Metal with { Depth = -0.6f, Lift = 0 });
            }

            e.Ball(0, -42, 6, 0x4A4450);
        }
    }
}
