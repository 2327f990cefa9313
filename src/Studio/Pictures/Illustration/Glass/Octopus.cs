/*
 * Paints an underwater scene in flat shapes and then lays it as a floor mosaic. Draw goes from
 * water, sand and weed to the octopus, the fish and the border. Creature and Fish paint around
 * their own origin, so Draw sets place, size and tilt with a placement that lasts for the using
 * block. Outlined gives the octopus its dark contours. The call to Mosaic.Lay has to stay at the
 * end, since it needs the finished picture.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A floor mosaic of an octopus among fish and weed.</summary>
internal sealed class Octopus : Illustrated
{
    private static readonly Rgb Outlines = 0x40182C;

    public override string Name => "glass_5";

    public override string Title => "The octopus floor";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Around(750, 460, 900, 0xB8F0E0, 0x48C8D0, 0x1880C0, 0x184898));
        for (int row = 0; row < 7; row++)
        {
            // Seventy-six points 20 apart run from x 0 to 1500, the full width. The row shifts the
            // phase, so the waves do not line up.
            var swell = Poly(Enumerable.Range(0, 76).Select(i => new Vector2(i * 20, 100 + row * 125 + 22 * MathF.Sin(i * 0.42f + row * 2))), false);
            // Dividing by 6f keeps the fraction; whole numbers would give 0 for all rows but the
            // last.
            e.Fill(swell.Edge(33), Rgb.Along(row / 6f, 0xD8F8F0, 0x58D8C0, 0x2040A8), Faint(0.6f));
        }

        e.Fill(Ridge(-60, 950, 300, 920, 800, 975, 1200, 920, 1560, 950), 0xF0D498);
        foreach (float x in (float[])[90, 160, 240, 1270, 1350, 1420])
        {
            // Just the tip's height is random, so the weeds share a sway but differ in length.
            e.Fill(Taper([36, 44, 0], x, 1020, x + 24, 930, x - 20, 840, x + 20, 750, x - 6, e.Between(600, 690)),
                e.Pick<Rgb>([0x58B030, 0x187840, 0xA0C830]));
        }

        using (e.At(750, 430))
        {
            Creature(e);
        }

        // Fish right of the middle have a negative scale, which turns their heads to the left, so
        // both groups look inwards.
        foreach (var (x, y, scale, colour) in (ReadOnlySpan<(float, float, float, Rgb)>)
            [(240, 170, 1.25f, 0xFCC820), (1260, 170, -1.2f, 0xF87828), (1330, 500, -0.85f, 0xFCE8C8), (170, 480, 0.85f, 0xF068A0),
            (520, 110, 0.6f, 0xF87828), (990, 110, -0.6f, 0xFCC820)])
        {
            using (e.At(x, y, scale, e.Spread(14)))
            {
                Fish(e, colour);
            }
        }

        e.Fill(Star(5, 76, 32).Moved(420, 965, 1, 14) + Star(5, 66, 28).Moved(1110, 970, 1, -10), 0xD83030);
        e.Fill(Box(18, 18, 1464, 1044).Edge(44), 0xF8ECD0);
        // Walks the same rectangle as the pale band above, so the squares sit on its centre line,
        // 22 wide on a band of 44.
        foreach (var (place, _, _) in Box(18, 18, 1464, 1044).Walk(46))
        {
            e.Fill(Box(place.X - 11, place.Y - 11, 22, 22), 0xB03820);
        }

        e.Fill(Box(44, 44, 1412, 992).Edge(11), Outlines);
        Mosaic.Lay(e, 11, 0x686058);
    }

    private static void Creature(Easel e)
    {
        // Four arms as x, y pairs from body to tip; mirroring makes eight. They are painted before
        // the head, which hides where they start.
        float[][] arms =
        [
            [50, 60, 190, 50, 270, -50, 350, -130, 430, -80, 400, -10, 360, -40],
            [50, 80, 200, 150, 340, 110, 450, 160, 450, 260, 380, 270, 376, 220],
            [40, 90, 140, 220, 240, 270, 320, 360, 270, 440, 205, 410, 236, 372],
            [14, 90, 46, 240, 60, 350, 120, 450, 90, 520, 40, 500, 56, 468],
        ];
        e.BothSides(() =>
        {
            foreach (var xy in arms)
            {
                Outlined(e, Taper([84, 66, 48, 30, 8], xy), Ink.Around(0, 0, 520, 0xE84828, 0xF06830, 0xF8A040));
                // Suckers skip the root and the thin tip, and shrink from about 12.6 to 7.5 along
                // the arm.
                foreach (var (place, _, share) in Curve(xy).Walk(42).Where(step => step.Share is > 0.16f and < 0.72f))
                {
                    e.Fill(Circle(place, 14 - share * 9), 0xFCF0D8);
                }
            }
        });
        Outlined(e, Blob(0, 120, 90, 90, 104, 0, 146, -110, 106, -222, 0, -260, -106, -222, -146, -110, -104, 0, -90, 90),
            Ink.Around(-40, -150, 260, 0xFCA858, 0xF06030, 0xD83828));
        e.BothSides(() =>
        {
            Outlined(e, Circle(52, 0, 34), 0xFFFFFF);
            e.Fill(Circle(50, 4, 17), 0x181428);
            e.Fill(Circle(70, -130, 17) + Circle(28, -196, 12), 0xFCD880);
        });
        e.Fill(Line(11, -30, 64, 0, 78, 30, 64), Outlines);
    }

    private static void Fish(Easel e, Rgb colour)
    {
        // Tail and fins come first, so the body covers their inner edges. The stripes on the body
        // are painted as its inside.
        e.Fill(Poly(-60, 0, -136, -54, -116, 0, -136, 54) + Poly(-46, -30, -30, -82, 40, -44) + Poly(-26, 36, -20, 74, 26, 42), 0xD83048);
        e.Fill(Leaf(190, 116).Moved(-84, 0, 1, 90), colour, Flat, () => e.Fill(Box(-44, -70, 20, 140) + Box(-2, -70, 20, 140), 0x282868));
        e.Fill(Circle(52, -6, 11), 0x181428);
    }

    /// <summary>
    /// The order matters: the fill covers the inner half of the 21-wide edge and leaves about 10 of
    /// it showing outside.
    /// </summary>
    private static void Outlined(Easel e, Shape shape, Ink ink)
    {
        e.Fill(shape.Edge(21), Outlines);
        e.Fill(shape, ink);
    }
}
