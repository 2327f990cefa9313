/*
 * Fills four shelves with radios in front of strewn records, then trails vines down the sides. One
 * running count spans the shelves, and Radio takes both the case colour and one of four designs
 * from it. The designs share the small parts Knob, Dial and Scale, which are placed in the radio's
 * own coordinates, where 0 is the shelf and negative y is up.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Wireless sets of wood and bright plastic, stacked on shelves among records.</summary>
internal sealed class Radios() : Drawing("attic_2", "Old radios")
{
    private static readonly Rgb[] Cases = [0xD83830, 0x38B0A8, 0xF0B030, 0x8C4C24, 0x78A8E0, 0xF08898, 0x88B858, 0xE87828, 0x6C3820];

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Prints.Links(84, 0x1C4C58, 0x307078).Woven());
        int count = 0;
        for (int row = 0; row < 4; row++)
        {
            float y = 250 + row * 268;
            e.Strew(Box(0, y - 170, 1500, 60), 250, 0.95f, () => Record(e));
            // Odd shelves start 90 further left and are 180 wider, which staggers the radios while
            // still covering the sheet's width. The shelf is filled afterwards and overlaps their
            // feet by 2.
            e.Put(row % 2 * -90, y, 1, () => e.Row(1500 + row % 2 * 180, 295, 1.36f, _ => Radio(e, count++)));
            e.Fill(Box(-20, y - 2, 1540, 24), Ink.Wood(0xC89050, false, row), Plank.Lifted(16));
        }

        e.Vine(Curve(1480, -10, 1440, 200, 1490, 420, 1460, 600), 0x5CA83C, 56);
        e.Vine(Curve(10, 500, 40, 700, 10, 900), 0x5CA83C, 56);
    }

    private static void Record(Easel e)
    {
        // The twelfth power narrows the sine to two bright streaks on opposite sides of the disc,
        // and the second factor adds rings by distance. The blend runs from 0.1 * 0.2 = 0.02 to
        // 0.6 * 1 = 0.6.
        e.Fill(Circle(0, 0, 92), new Ink(p => ((Rgb)0x24222C).To(0x9098B0,
            (0.1f + 0.5f * Pow(Abs(Sin(Degrees(p) * PI / 180)), 12)) * (0.6f + 0.4f * Sin(p.Length() * 2)))), Paper.Lifted(8));
        e.Fill(Circle(0, 0, 34), Ink.Stripes(34, 0, e.Pick(Palette.Bright), Palette.Cream));
        e.Dot(0, 0, 4, Palette.Soot);
    }

    private static void Radio(Easel e, int kind)
    {
        // Nine colours against four designs means a pairing comes back only after 36 radios.
        var colour = Cases[kind % Cases.Length];
        // Dark colours become wood, except the first case colour, which stays plain whatever its
        // luminance.
        var shell = colour.Luminance < 0.4f && kind % 9 != 0 ? Ink.Wood(colour, true) : colour;
        var moulded = Enamel with { Rounding = 7, Lift = 12 };
        var cloth = ((Ink)0xD8B878).Woven(0.5f, 2.2f);
        // The feet go first, so the case, which ends at -6, covers their upper part and leaves 6
        // showing.
        e.BothSides(() => e.Fill(Box(50, -10, 24, 10, 3), Palette.Soot));
        switch (kind % 4)
        {
            case 0:
                e.Fill(Box(-52, -150, 104, 60, 18).Edge(9), 0x6C4028, Glossy);
                e.Fill(Box(-98, -124, 196, 118, 22), shell, moulded);
                e.Fill(Box(-86, -110, 92, 90, 12), ((Ink)Palette.Cream).Dotted(0x54402C, 7, 2), Sunk(3));
                Dial(e, 50, -76, 33);
                e.Put(18, -22, 1, () => e.Row(66, 22, 0.7f, _ => Knob(e, 0, -4)));
                break;
            case 1:
                e.Fill(Outline("M-82-6V-84Q-76-152 0-168Q76-152 82-84V-6z"), shell, moulded);
                e.Put(0, -68, 1, () =>
                {
                    for (int i = -2; i <= 2; i++)
                    {
                        // The five petals fan out in turns of 28 degrees with lengths 68, 76, 84,
                        // 76 and 68. The dial painted next hides the point where they meet.
                        e.Fill(Petal(84 - Abs(i) * 8, 30).Moved(0, 0, 1, i * 28), cloth, Sunk(3));
                    }
                });
                Dial(e, 0, -46, 25);
                e.BothSides(() => Knob(e, 54, -32));
                break;
            case 2:
                e.Fill(Box(-102, -132, 204, 126, 30), shell, moulded);
                e.Fill(Box(-86, -118, 172, 56, 16), cloth, Sunk(3));
                e.Fill(Box(-86, -118, 172, 56, 16).Edge(3) + Line(4, -22, -100, 0, -82, 0, -82, 22, -100), Palette.Brass, Metal.Lifted(1));
                Scale(e, -56, -56, 112);
                e.BothSides(() => Knob(e, 76, -42));
                e.Grid(SKRect.Create(-48, -28, 96, 16), 6, 1, _ => e.Fill(Arranging.Slab(7, 8, 2), Palette.Cream, Enamel));
                break;
            default:
                e.Fill(Line(3, 70, -110, 20, -172) + Circle(20, -172, 4), 0xD0D8E0, Metal);
                e.Fill(Box(-100, -122, 200, 116, 12), shell, moulded);
                Scale(e, -84, -112, 168);
                // Mirroring puts the speakers at 54 to either side with a radius of 33, which
                // leaves 21 free on each side of the centre for the two knobs.
                e.BothSides(() =>
                {
                    e.Ball(54, -47, 33, ((Ink)0x383440).Dotted(0xB0B0B8, 5, 1.2f), Soft.Lifted(0));
                    e.Fill(Ring(54, -47, 33, 6), 0xD8DCE0, Metal.Lifted(2));
                });
                Knob(e, 0, -64);
                Knob(e, 0, -30);
                break;
        }
    }

    private static void Knob(Easel e, float x, float y)
    {
        e.Fill(Polar(a => 12 + 0.8f * Cos(a * 14)).Moved(x, y), Palette.Cream, Enamel);
        e.Ball(x, y, 6.5f, Palette.Brass, Metal.Lifted(1));
    }

    /// <summary>
    /// The face is drawn at radius 30 and scaled, so 33 gives 1.1. The rim and hub come last and
    /// cover the needle's root.
    /// </summary>
    private static void Dial(Easel e, float x, float y, float radius) => e.Put(x, y, radius / 30, () =>
    {
        e.Fill(Circle(0, 0, 30), Ink.Around(0, 0, 30, 0xFFFCE0, 0xFCC860), Sunk(2));
        e.Around(24, i => e.Dab(0, -25, 0, i % 2 == 0 ? -17 : -21, 1.2f, Palette.Soot));
        e.Dab(Vector2.Zero, Heading(e.Spread(120)) * 24, 3.5f, 1, 0xD82020);
        e.Fill(Ring(0, 0, 30, 5) + Circle(0, 0, 5), Palette.Brass, Metal.Lifted(2));
    });

    private static void Scale(Easel e, float left, float top, float width) =>
        e.Fill(Box(left, top, width, 23, 4), Ink.Down(top, top + 23, 0xFCC050, 0xFFF8D0), Sunk(2), () =>
    {
        // The strict test keeps ticks off the right edge: a width of 112 gives 18 of them, the
        // last at 108. Every fourth one is taller.
        for (int i = 1; i * 6 < width; i++)
        {
            e.Dab(left + i * 6, top + 19, left + i * 6, top + (i % 4 == 0 ? 6 : 13), 1.1f, Palette.Soot);
        }

        // The margin of 15 keeps the pointer's left edge away from both ends of the scale.
        e.Fill(Box(left + e.Between(15, width - 15), top, 3, 23), 0xE02020);
    });
}
