/*
 * Paints thirty iced biscuits in five staggered rows on wooden boards strewn with sugar, spices
 * and greenery. Draw lays the boards and the scatter first, then hands Biscuit a kind from 0 to 5.
 * Biscuit and Spice draw round their own origin, while Put and Strew decide where that origin
 * falls. Later paint covers earlier paint, so the order of calls is the order of the layers.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Stars, trees, hearts and little men, fresh from the icing bag.</summary>
internal sealed class IcedBiscuits() : Drawing("winter_3", "Iced biscuits")
{
    private static readonly Finish Icing = Glossy with { Gloss = 0.3f, Rounding = 3, Lift = 2 };
    private static readonly Rgb Sugar = 0xFFFCF4;

    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0x2C5C78, 135);
        e.Strew(Sheet, 9, 1, () => e.Dot(e.InDisc(8), e.Between(0.4f, 1.3f), Sugar, 0.6f));
        e.Evergreens(Box(-10, -10, 1520, 1100).Edge(70));
        e.Strew(Sheet, 105, 1, () => Spice(e));
        for (int i = 0; i < 30; i++)
        {
            // Shifts the run of shapes by two per row: modulo 6 the rows begin with 0, 2, 4, 0 and
            // 2, and a row of six still holds one of each kind.
            int kind = i + i / 6 * 2;
            // Odd rows move 105 to the right so that they nest between their neighbours. Biscuit 7
            // is row 1, column 1, so it lies near x 435, y 328.
            e.Put(85 + i % 6 * 245 + i / 6 % 2 * 105 + e.Spread(10), 115 + i / 6 * 213 + e.Spread(10), e.Between(1.1f, 1.22f), e.Spread(28), () => Biscuit(e, kind % 6));
        }
    }

    private static void Spice(Easel e)
    {
        switch (e.Roll(3))
        {
            case 0:
                e.Around(8, _ => e.Fill(Leaf(30, 12), 0x8C4824, Soft));
                break;
            case 1:
                // The angle in degrees times PI / 30 makes six whole waves in one turn, so the
                // stripes close without a seam; the added length bends them into a swirl.
                e.Fill(Circle(0, 0, 26), new Ink(p => Sugar.To(0xE02030, Step(-0.2f, 0.2f, Sin(Degrees(p) * PI / 30 + p.Length() / 9)))), Glossy);
                break;
            default:
                e.Around(3, _ => e.Ball(0, -12, 10, 0xD81828));
                break;
        }
    }

    private static void Biscuit(Easel e, int kind)
    {
        var shape = kind switch
        {
            0 => Star(5, 92, 48),
            1 => Poly(0, -92, 42, -36, 24, -36, 60, 14, 38, 14, 76, 64, 14, 64, 14, 86, -1, 86, -1, -92).Mirrored(),
            2 => Heart(92).Moved(0, -12),
            3 => Circle(0, -58, 30) + Line(32, -58, -14, 58, -14) + Line(36, 14, 0, 18, 36, 36, 72).Mirrored(),
            4 => Polar(a => 78 + 4 * Cos(a * 12)),
            _ => Poly(-58, 76, -58, -8, -76, -8, 0, -84, 76, -8, 58, -8, 58, 76),
        };
        // Kind 1, the tree, picks from greens only. Kind 3 gets no coat of icing below and uses
        // the colour just for its bow.
        Rgb colour = kind == 1 ? e.Pick<Rgb>([0x38A048, 0x80C040]) : e.Pick<Rgb>([0xE02838, 0x48B0E0, 0xF088A8, 0xF8C038, 0x28A898]);
        // The band of 22 along the outline makes the dough larger than the icing, which leaves a
        // brown rim.
        e.Fill(shape + shape.Edge(22), Ink.Wash(30, 0xB86C2C, 0xD89448).Gritty(0.12f), Cushion with { Rounding = 6, Lift = 13 });
        if (kind != 3)
        {
            e.Fill(shape, colour, Icing);
        }

        if (kind is 2 or 4)
        {
            e.Along(shape, 12, _ => e.Ball(0, 0, 4.5f, Sugar, Icing));
        }
        else
        {
            e.Fill(shape.Edge(4), Sugar, Icing);
        }

        switch (kind)
        {
            case 0 or 4:
                e.Fill(e.Snowflake(4).Moved(0, 0, kind == 0 ? 0.85f : 1.2f), Sugar, Icing);
                break;
            case 1:
                e.Fill(Line(4, -18, -44, 26, -14, -36, 14, 48, 40, -50, 54), Sugar, Icing);
                e.Strew(Poly(0, -70, 56, 60, -56, 60), 26, 1, () => e.Ball(0, 0, 7, e.Pick(Palette.Blossoms), Icing));
                break;
            case 2:
                e.FolkRosette(42, [Sugar, 0xFCE078, Sugar, 0x68C070], Icing, 2);
                break;
            case 3:
                e.Fill(Line(3.5f, -13, -50, 0, -43, 13, -50) + (Circle(10, -65, 4.5f) + Line(4, 50, -28, 45, -20, 52, -10, 46, 0)
                    + Line(4, 14, 64, 24, 54, 34, 58, 44, 48)).Mirrored(), Sugar, Icing);
                e.Fill(Poly(0, -27, 19, -37, 19, -17).Mirrored(), colour, Icing);
                for (int i = 0; i < 3; i++)
                {
                    // Steps of three through the palette give entries 0, 3 and 6, so the buttons
                    // differ; they sit at -6, 12 and 30.
                    e.Ball(0, i * 18 - 6, 7, Palette.Bright[i * 3 % 8], Icing);
                }

                break;
            default:
                e.Fill(Poly(-74, -8, 0, -82, 74, -8), Prints.Scales(12, Sugar, Sugar, Sugar, colour.Dark(0.3f)), Icing);
                e.Fill(Arch(-15, 26, 30, 48), 0x70381C, Icing);
                e.BothSides(() => e.Casement(Box(24, 8, 24, 26), 0xFCD040, Sugar, 3.5f));
                break;
        }
    }
}
