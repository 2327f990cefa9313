/*
 * Makes repeating patterns as inks, functions that work out a colour for each point, so they fit
 * any shape without being drawn tile by tile. Print picks one of them at random in shades of a
 * given colour. PlumTwig differs in painting directly on the easel.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The patterns of printed paper and silk.</summary>
internal static class Prints
{
    /// <summary>Rows of overlapping arcs, like waves or the scales of a fish.</summary>
    public static Ink Scales(float radius, params Rgb[] rings) => new(p =>
    {
        // Starts with the lowest row whose arcs can reach the point and moves up, so lower scales
        // overlap higher ones. Alternate rows shift by half a scale, which guarantees a hit by the
        // third row and ends the loop.
        for (float row = Floor(p.Y / radius * 2) + 2; ; row--)
        {
            var offset = new Vector2((Fraction(p.X / radius / 2 + row / 2) - 0.5f) * 2, p.Y / radius - row / 2);
            if (offset.Length() < 1)
            {
                float ring = offset.Length() * rings.Length;
                // Needs at least one colour. With six, a distance of 0.46 gives ring 2.76, the
                // third colour starting to blend into the fourth; the last ring blends into
                // itself.
                return rings[(int)ring].To(rings[Math.Min((int)ring + 1, rings.Length - 1)], Step(0.7f, 1, Fraction(ring)));
            }
        }
    });

    /// <summary>Circles that overlap into four-pointed flowers.</summary>
    public static Ink Links(float size, Rgb ground, Rgb petal) => new(p =>
    {
        var q = new Vector2(Fraction(p.X / size), Fraction(p.Y / size)) - new Vector2(0.5f);
        // Positive where the circle round the cell's middle overlaps one round its nearest corner.
        // The middle itself gives -0.21, which is ground, and a point halfway to a corner gives
        // 0.15, which is petal.
        float inside = 0.5f - Max(q.Length(), (new Vector2(0.5f) - Vector2.Abs(q)).Length());
        return ground.To(petal, Step(-0.4f, 0.4f, inside * size));
    });

    public static Ink Chevrons(float size, params Rgb[] colours)
    {
        var bands = Ink.Stripes(size, 180, colours);
        // Shifting y by a zigzag bends straight bands into chevrons: the shift falls from 1.5
        // sizes to 0 and back over a width of 3 sizes, a slope of 45 degrees.
        return new(p => bands.At(new Vector2(0, p.Y + Abs(Fraction(p.X / size / 3) - 0.5f) * size * 3)));
    }

    public static Ink Print(this Easel e, Rgb colour, float size)
    {
        Rgb gold = 0xF4CC68;
        return e.Roll(5) switch
        {
            0 => Scales(size * 0.7f, colour, Palette.Cream, colour, colour.Pale(0.6f), colour, gold),
            1 => Links(size * 1.2f, colour, colour.Pale(0.75f)),
            2 => ((Ink)colour).Dotted(gold, size * 0.43f, size * 0.05f).Dotted(Palette.Cream, size * 1.3f, size * 0.42f, 5),
            3 => Chevrons(size * 0.3f, colour, colour.Pale(0.7f), colour, colour.Dark(0.3f)),
            _ => ((Ink)colour).Dotted(colour.Pale(0.85f), size, size * 0.36f, 8),
        };
    }

    /// <summary>A twig of plum blossom along a curve.</summary>
    public static void PlumTwig(this Easel e, float size, Rgb petals, params float[] xy)
    {
        e.Fill(Taper([size * 0.5f, size * 0.3f, size * 0.08f], xy), 0x4A2C24, Soft.Lifted(size * 0.15f));
        e.Along(Curve(xy), size * 0.62f, _ =>
            e.Put(e.Spread(size * 0.8f), 0, size / 100 * e.Between(0.7f, 1.3f), () => e.Blossom(e.Vary(petals, 0.05f), 0xD83860)));
    }
}
