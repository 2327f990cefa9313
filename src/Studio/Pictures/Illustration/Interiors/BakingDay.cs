/*
 * Paints a kitchen from the tiled wall forwards: dressers with crockery and bread, a shelf of
 * plants, hanging pans, the range, then the rug, cat and basket on the floor. Draw arranges the
 * room, while Pan, Range, Loaf and Baguette each paint one thing around an origin that the caller
 * has placed. Both kinds of bread take their colouring from Crust. The warm light goes over the
 * finished scene.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A red range under copper pans, with loaves cooling on every shelf.</summary>
internal sealed class BakingDay() : Drawing("interiors_8", "Baking day")
{
    private static readonly Rgb Copper = 0xD87838;

    protected override void Draw(Easel e)
    {
        // The area gives square cells of 75, and the slabs fill 74 of it, leaving a thin joint.
        e.Grid(SKRect.Create(0, 0, 1500, 975), 20, 13, i => e.Fill(Arranging.Slab(37, 37, 3), e.Vary(0xF4F0E0, 0.04f), Enamel.Lifted(1), () =>
        {
            // Adding the row number, i / 20, shifts the pattern by one in every other row. With 20
            // tiles to a row, i % 2 alone would give upright stripes: tile 20 starts row 1 and 20
            // + 1 is odd, so it stays plain under tile 0.
            if ((i + i / 20) % 2 == 0)
            {
                e.FolkRosette(32, [0x2858A8, 0x68A0D8, 0xF0B030], Flat, 2);
            }
        }));
        e.Floor(950, 0xB87444);
        foreach (float left in (float[])[0, 1130])
        {
            e.Shelves(SKRect.Create(left, 10, 370, 690), 4, 0x58988C, ((Ink)0x386860).Dotted(0x78A890, 30, 7, 5), (row, width) =>
                e.Row(width, row % 2 == 0 ? 110 : 165, 1.2f, i =>
            {
                var colour = e.Pick(Palette.Bright);
                if (row % 2 == 1)
                {
                    // Varies the bread by place, row and side: 1130 leaves 2 when divided by 3, so
                    // the right dresser starts two kinds further on than the left.
                    Loaf(e, i + row / 2 + (int)left);
                }
                else
                {
                    // Picks a drawing method and calls it with the colour. The explicit type lets
                    // the method names convert to delegates.
                    e.Pick<Action<Rgb>>(row == 0 ? [e.Plate, e.Jug] : [e.Jar])(colour);
                }
            }));
            e.Fill(Box(left - 10, 700, 390, 270), 0x488478, Plank.Lifted(14));
            e.Drawers(SKRect.Create(left, 725, 370, 240), 2, 3, () => 0x68A89C);
            // The worktop covers the cupboard's upper edge at y = 700, so it has to follow it.
            e.Fill(Box(left - 16, 692, 402, 28, 5), Ink.Wood(0xD8A868), Plank);
        }

        e.WallShelf(400, 150, 700, 0xA86C38, () => e.Row(700, 116, 1.05f, i => e.PottedPlant(i * 5 + 1)));
        for (int i = 0; i < 5; i++)
        {
            // The middle pan is the largest: 0.84, 0.98, 1.12, 0.98, 0.84.
            e.Put(475 + i * 138, 170, 1.12f - Abs(i - 2) * 0.14f, () => Pan(e));
        }

        e.Put(750, 985, 1, () => Range(e));
        e.RagRug(750, 1040, 480, 44, 0x2D7CC9, 0xF8EDD4, 0xD9382F, 0xF5C033);
        e.Put(1230, 1050, 0.95f, () => e.Cat(0xF0A04C, 0xC4601E, 0xFFF4E0, 0x8CC044));
        for (int i = 0; i < 6; i++)
        {
            // Turns run from -20 to 20 in steps of 8, which fans the loaves out. The basket
            // painted next hides their lower ends.
            e.Put(130 + i * 30, 1000, 1.4f, i * 8 - 20, () => Baguette(e));
        }

        e.Put(205, 1062, 1, () => e.Basket(Turned(96, 0, 120, 60, 126, 130), 12));
        e.Illuminate(new Rgb(0.92f, 0.88f, 0.84f), (750, 620, 560, new Rgb(0.24f, 0.18f, 0.08f)));
    }

    private static Ink Crust(Rgb colour) => Ink.Wash(22, colour.Dark(0.25f), colour, colour.Pale(0.2f)).Gritty(0.1f);

    private static void Baguette(Easel e) => e.Fill(Box(-15, -170, 30, 170, 15), Crust(0xD89440), Soft, () =>
        e.Along(Curve(0, 0, 0, -160), 30, _ => e.Fill(Leaf(32, 10).Moved(-8, 12, 1, 30), 0xFCE8B8, Sunk(1.5f))));

    /// <summary>
    /// The remainder of kind by 3 chooses the bread: 0 a plait, 1 a golden loaf, 2 a dark one.
    /// Callers pass zero or more.
    /// </summary>
    private static void Loaf(Easel e, int kind)
    {
        if (kind % 3 == 0)
        {
            for (int i = 0; i < 9; i++)
            {
                // Nine overlapping pieces in two staggered rows, leaning opposite ways and smaller
                // towards the ends. Piece 3 gets x = -11, y = -42, scale 0.95 and a turn of 35.
                e.Fill(Oval(0, 0, 24, 15).Moved(i * 11 - 44, -22 - i % 2 * 20, 1 - Abs(i - 4) * 0.05f, i % 2 * 70 - 35), Crust(0xE09838), Glossy with { Gloss = 0.3f });
            }

            return;
        }

        e.Fill(Blob(-54, -4, -58, -40, 0, -76, 58, -40, 54, -4, 0, 0), Crust(kind % 3 == 1 ? 0xC88438 : 0x985828), Soft, () =>
            e.Along(Curve(-50, -40, 50, -50), 26, _ => e.Fill(Leaf(50, 12).Moved(20, 10, 1, -62), 0xFCE8B8, Sunk(2))));
    }

    /// <summary>
    /// The pan hangs down from the origin. Its disc starts at y = 96, above the handle's end at
    /// 110, so the two join.
    /// </summary>
    private static void Pan(Easel e)
    {
        e.Fill(Box(-8, 0, 16, 110, 8) - Circle(0, 12, 4), Palette.Brass, Metal.Lifted(9));
        e.Fill(Circle(0, 156, 60), Copper, Metal with { Rounding = 7, Lift = 14 });
        // Multiplying degrees by PI / 90 doubles the angle, so the shine has two light and two
        // dark sectors and meets itself without a seam. The centre (0, 156) must match the
        // circle's.
        e.Fill(Circle(0, 156, 46), new Ink(p => Copper.Tone(0.3f * Sin(Degrees(p - new Vector2(0, 156)) * PI / 90 - 0.5f))).Gritty(0.05f), Sunk(2));
    }

    /// <summary>
    /// The origin is the middle of the base, at floor level, and heights are negative. Things on
    /// the hob come before the body, whose top plate then covers their feet.
    /// </summary>
    private static void Range(Easel e)
    {
        var enamel = Enamel with { Rounding = 8, Lift = 12 };
        e.Put(-190, -392, 1.6f, () => e.Teapot(0x2878C8));
        e.Fill(Line(9, 70, -470, 50, -476, 70, -450) + Line(9, 250, -470, 270, -476, 250, -450) + Oval(160, -492, 86, 18) + Circle(160, -516, 11), Palette.Brass, Metal);
        e.Put(160, -440, 1, () => e.Fill(Arranging.Slab(88, 50, 16), Copper, Metal.Barrel(92)));
        e.Fill(Box(-330, -380, 660, 380, 18), 0xC82828, enamel);
        e.Fill(Box(-345, -396, 690, 30, 8), 0x302C38, enamel);
        e.Grid(SKRect.Create(-300, -356, 600, 46), 7, 1, _ => e.Ball(0, 0, 15, Palette.Brass, Metal));
        e.Grid(SKRect.Create(120, -296, 195, 280), 1, 2, _ =>
        {
            e.Fill(Arranging.Slab(86, 60, 16), 0xD83430, enamel);
            e.Fill(Arranging.Slab(44, 7, 7), Palette.Brass, Metal);
        });
        e.Fill(Box(-305, -286, 410, 260, 18), 0xD83430, enamel);
        e.Fill(Box(-270, -240, 340, 180, 26), Ink.Around(-100, -130, 220, 0xFFE088, 0xF07820, 0x581810), Sunk(10), () =>
        {
            // The loaf's base is at -92, the top of the shelf drawn next, so both have to move
            // together.
            e.Put(-100, -92, 1.6f, () => Loaf(e, 1));
            e.Fill(Box(-280, -92, 360, 8), 0x402820);
        });
        // Repeats the opening's box to frame it in brass; the two must keep the same measurements.
        e.Fill(Box(-270, -240, 340, 180, 26).Edge(8) + Box(-310, -300, 620, 11, 5), Palette.Brass, Metal);
        // The cloth starts just above the brass rail at -300 and is painted after it, so it seems
        // to hang over it.
        e.Curtain(Box(60, -304, 110, 190, 6), Ink.Checks(11, 0x2868B8, 0xFFFFFF), new Vector2(115, -700));
    }
}
