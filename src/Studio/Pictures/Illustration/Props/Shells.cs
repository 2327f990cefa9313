/*
 * Draws seashore objects round the origin, mostly from formulas in the angle or from parts
 * repeated at changing sizes. The shells share one pearly finish and replace its slope to suggest
 * ribs. The methods do not call one another, and random seeds from the easel vary the markings of
 * some of them.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Things from the tide line, each about 50 units in radius.</summary>
internal static class Shells
{
    private static readonly Finish Pearly = Glossy with { Gloss = 0.35f, Lift = 8, Depth = 0.8f };

    public static void Scallop(this Easel e, Rgb colour)
    {
        using var hinge = e.At(0, 44);
        // The fan spans 51 degrees to either side of upright, with a radius of about 96 in the
        // middle and 70 at the edges. The 0.75 in the cosine is repeated in the slope below, so
        // the notches of the rim line up with the ribs; change both together.
        var fan = Poly(Enumerable.Range(-60, 121).Select(i => Heading(i * 0.85f) * (94 - i * i / 150f + 2.5f * Cos(i * 0.85f * 0.75f)))
            .Append(new Vector2(0, 4)));
        float seed = e.Between(0, 50);
        var bands = new Ink(p => Palette.Cream.To(colour,
            Step(-0.7f, 0.4f, Noise(p.Length() / 9, seed) + 0.3f * Noise(p.Length() / 2, Degrees(p) / 12))));
        e.Fill(Poly(-25, 3, -28, -24, 28, -24, 25, 3), bands, Pearly);
        e.Fill(fan, bands, Pearly with { Slope = p => Heading(Degrees(p) + 90) * 0.42f * Sin(Degrees(p) * 0.75f) });
    }

    /// <summary>A coiled shell, built chamber by chamber from its mouth to its middle.</summary>
    public static void Coil(this Easel e, Rgb colour)
    {
        // Counts down so that the small inner chambers are laid first and the mouth, 36 in size,
        // ends on top. At 9 degrees a step, a turn takes 40 chambers and shrinks the coil to about
        // 0.43.
        for (int i = 130; i >= 0; i--)
        {
            float size = 36 * Exp(-i * 0.021f);
            using (e.At(Heading(-i * 9) * size + new Vector2(0, 8), size / 36, -i * 9))
            {
                e.Fill(Oval(0, 0, 12, 22),
                    Ink.Down(-22, 22, i % 4 < 2 ? colour : Palette.Cream, i % 4 < 2 ? colour.Pale(0.2f) : Palette.Cream, Palette.Cream),
                    Pearly with { Lift = 2.5f, Rounding = 0, Slope = p => new Vector2(p.X / 60, p.Y / 25) });
            }
        }
    }

    public static void Whelk(this Easel e, Rgb colour)
    {
        var ink = new Ink(p => Palette.Cream.To(colour, Step(-0.3f, 0.3f, Sin(p.X / 4 + 2 * Noise(p.X / 9, p.Y / 7)))));
        var ribbed = Pearly with { Slope = p => new Vector2(0, 0.22f * Sin(p.Y * 1.3f)) };
        // Whorls go from the tip down, 0.14 to 0.72 in size, so each larger one overlaps the
        // smaller above it; the body then covers the last.
        for (int whorl = 6; whorl > 0; whorl--)
        {
            float size = Pow(0.72f, whorl);
            using (e.At(0, -60 + 68 * size, size, -12))
            {
                e.Fill(Oval(0, 0, 31, 20), ink, ribbed);
            }
        }

        e.Fill(Blob(-30, 2, 0, -10, 30, -4, 30, 24, 6, 60, 6, 60, -8, 38, -26, 22), ink, ribbed);
        e.Fill(Leaf(50, 24).Moved(20, 2, 1, 195), Ink.Down(0, 50, 0xE08A6A, 0xFBD2B4), Sunk(5));
    }

    public static void Starfish(this Easel e, Rgb colour)
    {
        float seed = e.Between(0, 9);
        // The sine at 2.5 times the angle, without its sign, gives five arms, and it closes
        // because a full turn only flips that sign. The radius runs from about 18 between arms to
        // 62 at the tips. The 0.98 keeps the base of the power above zero.
        var body = Polar(a => 18 + 44 * Pow(1 - Abs(Sin(a * 2.5f + 0.12f * Sin(a * 2 + seed))) * 0.98f, 1.25f));
        e.Fill(body + body.Edge(6), Ink.Around(0, 0, 60, colour.Dark(0.2f), colour, colour.Pale(0.3f)).Dotted(colour.Pale(0.4f), 4, 0.8f),
            Soft.Lifted(6).Rough(0.3f, 2));
        e.Around(5, _ =>
        {
            for (float y = 6; y < 58; y += 6)
            {
                e.Ball(0, -y, 2.7f - y / 42, Palette.Cream, Soft.Lifted(1));
            }
        });
    }

    public static void Urchin(this Easel e, Rgb colour) => e.Ball(0, 0, 48, colour, Soft.Lifted(10), () =>
    {
        e.Around(5, _ => e.Fill(Leaf(54, 15), colour.Pale(0.55f)));
        e.Around(20, i =>
        {
            for (int bead = 2; bead < 10; bead++)
            {
                // The sine bunches the beads towards the rim, as on a ball seen from above:
                // distances go from about 15 to 47. Odd rows have beads twice as large.
                e.Ball(0, -48 * Sin(bead * 0.155f), (0.5f + bead * 0.2f) * (i % 2 + 1) * 0.7f, Palette.Cream, Soft.Lifted(1));
            }
        });
        e.Dot(0, 0, 6, colour.Dark(1));
    });

    public static void Pebble(this Easel e, Ink ink, Finish finish)
    {
        float seed = e.Between(0, 99);
        // The radius goes from 51 along the pebble to 37 across it before the noise, which is read
        // round a circle so that the outline closes.
        e.Fill(Polar(a => 44 + 7 * Cos(a * 2) + 8 * Noise(seed + Sin(a), Cos(a)), 48), ink, finish);
    }
}
