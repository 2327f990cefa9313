/*
 * Builds natural scenery out of many small strokes, with shape and light coming from how position
 * sets their size and tone. Tree gathers balls of Foliage into a crown; the other pieces stand by
 * themselves. Placement is random through the easel, and strokes run from back to front, so
 * reordering a loop changes which parts overlap.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Clouds, trees and hills. Trees stand on the origin and are about 100 units high.</summary>
internal static class Scenery
{
    /// <summary>A heaped cloud about 220 units wide, with its base on the origin.</summary>
    public static void Cloud(this Easel e, Rgb lit, Rgb shade)
    {
        // Puffs in the middle rise up to 62 units with radii of about 12 to 30, and those towards
        // the ends are lower and smaller. Sorting by top edge draws the highest first, so lower
        // ones overlap them. The query runs when it is looped over, so looping twice would draw
        // different puffs.
        var puffs = Enumerable.Range(0, 46).Select(_ => e.Spread(100))
            .Select(x => (X: x, Y: -e.Between(0, 62) * Step(115, 10, Abs(x)), Radius: e.Between(11, 27) * (1.1f - Abs(x) / 190)))
            .OrderBy(puff => puff.Y - puff.Radius);
        e.Fill(Blob(-88, -4, -45, -34, 0, -52, 45, -34, 88, -4, 0, 4), Ink.Down(-40, 6, lit, shade), Faint(1, 2));
        foreach (var (x, y, radius) in puffs)
        {
            var ink = new Ink(p => lit.To(shade,
                Step(-0.7f, 1.5f, ((p.X - x) * 0.4f + p.Y - y) / radius * 0.6f + 0.55f + p.Y / 70 + 0.3f * Clouds(p / 9, 3))));
            // Noise is read along a circle, through the sine and cosine of the angle, so the
            // wobbly outline meets itself after a full turn.
            e.Fill(Polar(a => radius * (1 + 0.12f * Noise(x + 3 * Sin(a), 3 * Cos(a))), 40).Moved(x, y - radius * 0.5f), ink, Faint(0.96f, 0.5f));
        }
    }

    /// <summary>A ball of small leaves, lit as one mass.</summary>
    public static void Foliage(this Easel e, Vector2 middle, float radius, Rgb colour, float leaf)
    {
        e.Fill(Circle(middle, radius * 0.85f), colour.Dark(0.45f), Flat.Lifted(radius * 0.3f));
        // The count follows area over leaf size, keeping the cover equally dense: radius 15 with
        // leaf 3 gives 175 leaves. The leaf size must be above zero, as it is divided by.
        for (int i = 0; i < 7 * radius * radius / (leaf * leaf); i++)
        {
            var offset = e.InDisc(1);
            var place = middle + offset * radius;
            // Leaves up and to the left of the middle are lighter, and Tree tones its clumps the
            // same way, so both agree on where the light is.
            var tone = e.Vary(colour.Tone(-0.24f * offset.X - 0.36f * offset.Y), 0.1f);
            e.Dab(place, place + Heading(Degrees(offset) + e.Spread(70)) * leaf * 0.7f, leaf * 0.8f, leaf * 0.2f, tone);
        }
    }

    public static void Tree(this Easel e, Rgb colour, float leaf = 3, Rgb? fruit = null)
    {
        e.Shade(Oval(12, 0, 36, 6), 0.5f, 3);
        var bark = ((Ink)0x6E4A30).Streaked(0.35f, 1.2f, 9);
        e.Fill(Taper([13, 7, 5], 0, 1, 1, -25, -2, -55) + Taper([6, 2], 0, -20, 12, -34, 20, -52) + Taper([5, 2], 0, -24, -12, -35, -20, -50), bark,
            Soft.Lifted(0));
        e.Fur(Oval(0, 3, 10, 1.5f), 4, _ => 0, 0.15f, 0.8f);
        // Turning 137.5 degrees at a time spreads the clumps evenly. The root shrinks from 1 to
        // about 0.2, so the crown fills from its rim inwards and the middle clumps lie on top; the
        // last factor flattens the circle into an oval.
        foreach (var offset in Enumerable.Range(0, 24).Select(i => Heading(i * 137.5f) * Sqrt(1 - i / 24f) * new Vector2(31, 24) + e.InDisc(3)))
        {
            e.Foliage(new Vector2(0, -66) + offset, e.Between(11, 15), e.Vary(colour.Tone(-(offset.X + offset.Y) / 170), 0.06f), leaf);
        }

        if (fruit is not { } ripe)
        {
            return;
        }

        foreach (var place in e.Scatter(Oval(0, -65, 35, 28), 12))
        {
            e.Ball(place.X, place.Y, 2.5f, ripe, Glossy.Lifted(1));
        }
    }

    public static void Fir(this Easel e, Rgb colour)
    {
        e.Shade(Oval(10, 0, 24, 5), 0.5f, 3);
        e.Dab(0, 0, 0, -30, 5, 0x553522);
        e.Fill(Poly(-22, -14, 0, -96, 22, -14), colour.Dark(0.6f));
        // Needles run from the bottom to the top, so upper tiers hang over lower ones. The width
        // factor y + 102 falls from 82 to nothing, which makes the point, and the tier repeats
        // after 15 units to form the ledges.
        for (float y = -20; y > -102; y -= 0.22f)
        {
            float side = e.Spread(1);
            float tier = Fraction(y / 15);
            var root = new Vector2(side * (y + 102) * (0.2f + 0.1f * tier), y);
            e.Dab(root, root + new Vector2(side * 7, 7), 2.8f, 0.4f, e.Vary(colour.Tone(tier * 0.35f - 0.2f - side * 0.28f), 0.07f));
        }
    }

    /// <summary>A craggy peak 100 units high, with snow above the given share of its height.</summary>
    public static void Mountain(this Easel e, Rgb rock, float snowLine = 0.6f)
    {
        float seed = e.Between(0, 99);
        // The roughness fades to nothing at both ends, so the foot stays at y = 0. Halfway out, at
        // i = 10, the height is about 45.
        var skyline = Enumerable.Range(-20, 41)
            .Select(i => new Vector2(i * 4, -100 * Pow(1 - Abs(i) / 20f, 1.15f) + 6 * Noise(i * 0.55f, seed) * Step(20, 14, Abs(i))));
        e.Fill(Poly([.. skyline, new Vector2(30, 9), new Vector2(-30, 9)]), new Ink(p =>
        {
            // Lines fan out from a point at y = -112. That lies above the summit, which keeps the
            // divisor positive across the peak.
            float fan = (p.X + 7 * Clouds(new Vector2(seed, p.Y / 13), 3)) / (p.Y + 112);
            float gully = Noise(fan * 7 + seed, p.Y / 34) + 0.5f * Noise(fan * 17, p.Y / 11);
            var ground = rock.To(0xF4F6FF, Step(-1, 1, -p.Y - snowLine * 100 + 11 * gully));
            return ground.Tone(0.1f - 0.36f * Step(-0.03f, 0.03f, fan + gully * 0.16f) + 0.11f * gully);
        }));
    }

    public static void Starfield(this Easel e, Shape within, float spacing)
    {
        foreach (var place in e.Scatter(within, spacing))
        {
            Rgb colour = e.Pick<Rgb>([0xFFFFFF, 0xFFE6B0, 0xB8D4FF]);
            if (e.Chance(0.025f))
            {
                e.Sparkle(place.X, place.Y, e.Between(6, 15), colour);
            }
            else
            {
                // Cubing the random number makes most stars small: 0.5 gives a radius of about
                // 0.8, against a largest of 2.1.
                e.Dot(place + e.InDisc(spacing), 0.6f + 1.5f * Pow(e.Between(0, 1), 3), colour, e.Between(0.5f, 1));
            }
        }
    }

    public static void Bough(this Easel e, float[] widths, params float[] xy) =>
        e.Fill(Taper(widths, xy), ((Ink)0x6B4832).Streaked(0.4f, 22, 4), Soft.Lifted(9).Rough(0.3f, 7));

    /// <summary>A hot-air balloon 100 units in radius, with its envelope round the origin.</summary>
    public static void Balloon(this Easel e, params Rgb[] gores)
    {
        e.BothSides(() => e.Dab(24, 118, 14, 156, 1.6f, 0x4A3528));
        e.Fill(Box(-18, 152, 36, 28, 5), ((Ink)0xB07A3E).Woven(0.4f, 4), Soft.Lifted(0));
        e.Fill(Outline("M-24 122C-45 85-100 60-100 0a100 100 0 0 1 200 0C100 60 45 85 24 122z"), gores[0],
            Glossy with { Lift = 0, Gloss = 0.2f }, () =>
        {
            for (int i = 0; i < 5; i++)
            {
                // Half-widths shrink from 98 to 17, so each panel covers the middle of the one
                // before and leaves a strip at its sides. At least one colour is needed, and a
                // short list starts again.
                float w = 100 * Cos(0.2f + i * 0.3f);
                e.Fill(Outline($"M0-100C{w * 0.6f}-100 {w}-55 {w} 0C{w} 60 {w * 0.45f} 85 {w * 0.24f} 124H-1z").Mirrored(),
                    gores[(i + 1) % gores.Length], Paper);
            }
        });
    }
}
