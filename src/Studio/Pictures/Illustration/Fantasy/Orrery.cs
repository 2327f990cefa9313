/*
 * Paints a brass planetarium: gears around the edge, a dial in the middle, and planets on arms
 * about a sun. Draw lays the gears on the sheet, then moves the origin to (750, 540) for the rest
 * of its work, so a radius and an angle are enough to place a part. House is called through
 * e.Around and Gear through e.Strew, and Engraved supplies the metal that the dial's rings and the
 * gears share.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A brass clockwork of the planets on a chart of the stars.</summary>
internal sealed class Orrery : Illustrated
{
    private static readonly Finish Machined = Metal with { Rounding = 2.5f, Lift = 10, Gloss = 0.6f };

    public override string Name => "fantasy_5";

    public override string Title => "The clockwork heavens";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, ((Ink)0x184048).Dotted(0x386860, 40, 14, 6));
        // Each pass darkens what is there before it adds gears, so the first, smaller layer falls
        // back behind the second.
        foreach (var (spacing, scale) in (ReadOnlySpan<(float, float)>)[(150, 0.95f), (215, 1.15f)])
        {
            e.Shade(Sheet, 0.3f, 0);
            // The gap of 500 is smaller than the dial's 590, so gears along its edge are tucked
            // under the rim.
            e.Strew(Sheet - Circle(750, 540, 500), spacing, scale, () => Gear(e, e.Pick<Rgb>([Palette.Brass, 0xD07840, 0xA8B4B8, 0xE8C060])));
        }

        using var middle = e.At(750, 540);
        e.Fill(Circle(0, 0, 590), Ink.Wash(230, 0x101858, 0x183C98, 0x2878B8, 0x6840A8), Flat.Lifted(24));
        e.Starfield(Circle(0, 0, 480), 17);
        e.Around(24, _ => e.Dab(0, -120, 0, -480, 1, 0xE8C870, 0.45f));
        // Twelve turns of 30 degrees match the sector from -15 to 15 that House fills, so the
        // houses meet without gaps.
        e.Around(12, i => House(e, i));
        // These radii are the inner and outer edges of the houses, and the rings cover those edges
        // because they come afterwards.
        foreach (float radius in (float[])[470, 590])
        {
            // The 120 ticks stand 3 degrees apart, and every fifth is longer. On the ring at 470 a
            // short tick runs from -463 to -470 and a long one on to -477.
            e.Fill(Ring(0, 0, radius, 22), Engraved(Palette.Brass), Machined, () =>
                e.Around(120, i => e.Dab(0, 7 - radius, 0, (i % 5 == 0 ? -7 : 0) - radius, 1.5f, 0x583410)));
        }

        (float Radius, float Degrees, float Size, Rgb Dark, Rgb Light)[] planets =
        [
            (415, 305, 44, 0x2050D0, 0x90E0F8), (415, 150, 36, 0x7838B8, 0xF0B0E8), (350, 62, 62, 0xB85828, 0xFCE8C0),
            (350, 232, 50, 0xC89038, 0xFCF0C0),
            (285, 118, 34, 0xB82818, 0xF89058), (285, 350, 42, 0x1868C8, 0x68D068), (215, 190, 32, 0x189888, 0xD0F8E0),
            (215, 275, 25, 0xD84880, 0xFCD0D0),
        ];
        // Two planets share each radius, so Distinct leaves four rings for the eight of them.
        foreach (float radius in planets.Select(planet => planet.Radius).Distinct())
        {
            e.Fill(Ring(0, 0, radius, 7), Palette.Brass, Metal.Lifted(9));
        }

        foreach (var (radius, degrees, size, dark, light) in planets)
        {
            // The turn lets arm and planet be drawn straight up, at -radius. It has to end with
            // the pass, or the angles would add up.
            using var arm = e.At(0, 0, 1, degrees);
            e.Fill(Taper([22, 9], 0, 0, 0, -radius) + Ring(0, -radius, size + 8, 6), Palette.Brass, Metal.Lifted(14));
            e.Ball(0, -radius, size, Ink.Wash(size * 0.7f, dark, dark, light).Streaked(0.4f, size, 5), Glossy.Lifted(18));
        }

        e.Around(16, _ => e.Fill(Taper([36, 22, 0], 0, -80, 10, -118, -8, -150, 4, -186), 0xE88028, Metal), 0.5f);
        e.Around(16, _ => e.Fill(Poly(-20, -80, 0, -168, 20, -80), 0xF8C840, Metal));
        // The sun's radius of 92 hides the feet of the rays, which start at 80, and the inner ends
        // of the arms.
        e.Ball(0, 0, 92, 0xF8B830, Metal with { Mirror = 0.4f, Lift = 10 }, () => e.FolkRosette(78, [0xFCD860, 0xE89020, 0xFFF0A8], Paper));
        e.Glow(0, 0, 300, Palette.Candlelight, 0.35f);
    }

    /// <summary>
    /// Four times the angle gives four light and four dark sectors, and the pattern closes after a
    /// full turn. The noise depends on distance alone, which makes circular scratches. Both are
    /// centred on the local origin, so the shape has to be too.
    /// </summary>
    private static Ink Engraved(Rgb metal) => new(p => metal.Tone(0.22f * Cos(Atan2(p.X, p.Y) * 4 + 1) + 0.08f * Noise(p.Length() * 0.9f, 0)));

    /// <summary>One twelfth of the outer ring: a constellation on enamel and a phase of the moon.</summary>
    private static void House(Easel e, int month)
    {
        // Steps of 3 through eight colours give 0, 3, 6, 1, 4, 7, 2, 5 before one returns, so
        // neighbours differ, even month 11 with index 1 beside month 0 with 0.
        e.Fill(Sector(470, 590, -15, 15), ((Ink)Palette.Mellow[month * 3 % 8].Dark(0.15f)).Mottled(0.2f, 20), Enamel);
        // ToList fixes the random places. Without it the line and the stars would each draw new
        // ones and no longer meet.
        var stars = Enumerable.Range(0, 6).Select(i => new Vector2(i * 30 - 75 + e.Spread(10), -528 + e.Spread(30))).ToList();
        e.Fill(Poly(stars, false).Edge(2), 0xFCE8A8);
        foreach (var star in stars)
        {
            e.Fill(Star(5, 11, 5).Moved(star.X, star.Y, e.Between(0.7f, 1.3f)), 0xFFF0B8, Paper);
        }

        using var moon = e.At(Heading(-15) * 530);
        e.Fill(Circle(0, 0, 36), Palette.Brass, Machined);
        // A dark disc moves across the moon by 10 a month. At month 0 its centre is 60 away, the
        // sum of the radii 29 and 31, so the moon is full; at month 6 it covers the moon; by month
        // 11 it has moved 50 to the other side.
        e.Ball(0, 0, 29, ((Ink)0xF8F4E0).Mottled(0.25f, 8), Soft.Lifted(0), () => e.Fill(Circle(month * 10 - 60, 0, 31), 0x202858, Faint(0.92f, 1)));
    }

    private static void Gear(Easel e, Rgb metal)
    {
        int teeth = e.Pick([16, 22, 30]);
        int spokes = e.Pick([4, 5, 6]);
        // Dividing by the number of spokes keeps metal between the openings: with 4 spokes the
        // sector spans 65 of its 90 degrees, with 6 about 43 of 60.
        var opening = e.Chance(0.5f) ? Circle(0, -51, 108f / spokes) : Sector(30, 72, -130f / spokes, 130f / spokes);
        // The rim swings between 88 and 100, one sine wave to a tooth, and Step flattens the wave
        // at top and bottom. Then one opening per spoke is cut out, each turned by an equal share
        // of the circle.
        var wheel = Enumerable.Range(0, spokes)
            .Aggregate(Polar(a => 88 + 12 * Step(-0.4f, 0.4f, Sin(a * teeth)), 480), (shape, i) => shape - opening.Moved(0, 0, 1, 360f * i / spokes));
        e.Fill(wheel, Engraved(metal), Machined);
        e.Fill(Circle(0, 0, 21), metal, Machined.Lifted(3));
        e.Ball(0, 0, 11, e.Pick<Rgb>([0xD82040, 0x20A8A0, 0x2868D8]));
    }
}
