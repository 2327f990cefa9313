/*
 * Draws china and glass on an easel, each piece built upwards from the origin, so heights are
 * negative y. A piece is a run of fills in which later ones cover earlier ones, so handles, spouts
 * and corks come first and the bodies hide where they join. Glaze rolls a random pattern for the
 * bodies of the teapot, cup and jug. Contents such as fruit or potion are drawn in the callback of
 * an outer fill and overrun its outline, so they rely on that shape to trim them.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>China and glass for shelves. Each piece stands on the origin and is about 100 units high.</summary>
internal static class Crockery
{
    private static readonly Rgb China = 0xFBF6EA;
    private static readonly Finish Glazed = Glossy with { Gloss = 0.55f, Depth = 0.85f, Lift = 8 };

    /// <summary>
    /// Rolls afresh on each call, so parts that must share a pattern are joined into one shape and
    /// filled once, as Jug does with its body and lip.
    /// </summary>
    public static Ink Glaze(this Easel e, Rgb colour) => e.Roll(5) switch
    {
        0 => ((Ink)colour).Dotted(China, 17, 4),
        1 => Ink.Stripes(10, 0, colour, China),
        2 => ((Ink)China).Dotted(colour, 20, 8, 5),
        3 => ((Ink)colour).Dotted(China, 22, 8, 6),
        _ => Ink.Checks(8, colour, China),
    };

    public static void Plate(this Easel e, Rgb colour)
    {
        using var middle = e.At(0, -50);
        // Gives 8, 10, 12 or 14 leaf pairs. The rim has twice as many waves, and it takes a whole
        // number of them for the outline to close.
        int count = 8 + e.Roll(4) * 2;
        bool dark = e.Chance(0.5f);
        e.Fill(Polar(a => 49 + Cos(a * count * 2)), dark ? colour : China, Enamel with { Rounding = 1.5f, Lift = 6 }, () =>
        {
            e.Around(count, _ => e.Fill(Leaf(13, 7).Moved(-1, -37, 1, -42) + Leaf(13, 7).Moved(1, -37, 1, 42) + Circle(0, -45, 1.8f),
                dark ? China : colour));
            e.Fill(Circle(0, 0, 33), China, Sunk(2.5f), () =>
            {
                // Half scale brings the rosette's radius of 52 down to 26, inside the well of
                // radius 33.
                using var scale = e.At(0, 0, 0.5f);
                if (e.Chance(0.4f))
                {
                    e.Vignette(e.Roll(Vignettes.Count));
                }
                else
                {
                    e.FolkRosette(52, [colour, e.Pick(Palette.Mellow), colour.Dark(0.4f)], Flat);
                }
            });
            e.Fill(Ring(0, 0, 33, 1.2f), Palette.Brass);
        });
    }

    public static void Teapot(this Easel e, Rgb colour)
    {
        e.Fill(Line(8, 38, -62, 64, -68, 72, -44, 42, -20), colour, Glazed);
        e.Fill(Taper([24, 13, 9], -36, -26, -58, -38, -64, -60, -77, -72), colour, Glazed);
        e.Ball(0, -94, 7, colour);
        // The body is filled next and reaches 76 high, the middle of this oval, so only the upper
        // half of the lid stays in view.
        e.Fill(Oval(0, -76, 25, 13), colour, Glazed);
        e.Fill(Turned(27, 0, 42, 14, 49, 40, 40, 65, 26, 76), e.Glaze(colour), Glazed);
        e.Dab(-25, -76, 25, -76, 2.5f, Palette.Brass);
    }

    public static void Cup(this Easel e, Rgb colour)
    {
        e.Fill(Ring(31, -29, 12, 5), colour, Glazed.Lifted(4));
        e.Fill(Turned(14, 2, 25, 14, 31, 32, 32, 48), e.Glaze(colour), Glazed.Lifted(5));
        e.Fill(Oval(0, -48, 32, 4), China, Sunk(2));
        e.Fill(Turned(18, 0, 34, 3, 42, 7), colour, Glazed.Lifted(3));
    }

    public static void Jug(this Easel e, Rgb colour)
    {
        e.Fill(Line(7, 20, -84, 44, -82, 48, -54, 30, -30), colour, Glazed);
        e.Fill(Turned(22, 0, 34, 22, 32, 50, 20, 76, 25, 98) + Poly(-18, -80, -36, -101, 0, -98), e.Glaze(colour), Glazed);
    }

    /// <summary>A preserving jar with a cloth tied over it.</summary>
    public static void Jar(this Easel e, Rgb filling)
    {
        e.Fill(Box(-31, -84, 62, 84, 13), filling.Dark(0.45f), Glazed with { Gloss = 0.9f }, () =>
        {
            e.Strew(Box(-34, -72, 68, 74), 13, 1, () => e.Fill(Oval(0, 0, 9, 7), e.Vary(filling, 0.18f), Soft.Lifted(2)));
            e.Fill(Oval(0, -33, 17, 12), Palette.Cream, Paper.Lifted(1), () => e.Fill(Heart(8).Moved(0, -34), filling));
        });
        e.Fill(Outline("M-27-95H27L28-84L38-68Q28-64 22-70Q12-62 2-69Q-10-62-20-70Q-30-64-38-68L-28-84z"),
            Ink.Checks(5, e.Pick(Palette.Bright), China), Cushion with { Rounding = 4, Lift = 3 });
        // The string joins the two points, 28 to either side and 84 high, where the cloth's
        // outline pinches in. Move them together.
        e.Thread(new Vector2(-28, -84), new Vector2(28, -84), 2.4f, 0xC9A060);
    }

    public static void Bottle(this Easel e, Rgb potion)
    {
        // Each flask stands on 0 and has a neck that ends 92 high, 8 or 9 units to either side.
        // The cork and the collar are placed by those numbers, so a new shape must keep them.
        var flask = e.Roll(4) switch
        {
            0 => Circle(0, -34, 34) + Box(-9, -92, 18, 34),
            1 => Turned(32, 0, 33, 9, 11, 58, 8, 92),
            2 => Box(-22, -66, 44, 66, 11) + Box(-8, -92, 16, 34),
            _ => Turned(13, 0, 25, 18, 22, 36, 11, 48, 16, 62, 8, 76, 8, 92),
        };
        float level = -e.Between(34, 56);
        e.Fill(Box(-7, -104, 14, 18, 3), ((Ink)0xC49A62).Gritty(0.2f), Soft);
        e.Fill(flask, null, Glossy with { Depth = 0.8f, Lift = 3 }, () =>
        {
            e.Fill(flask, potion.Pale(0.7f), Faint(0.32f));
            // The surface lies 34 to 56 high and the liquid is 60 deep, so it ends 4 to 26 units
            // below the base and leaves no gap there.
            e.Fill(Box(-40, level, 80, 60), Ink.Around(0, level / 2.4f, 40, potion.Pale(0.55f) * 1.3f, potion * 1.25f, potion.Dark(0.3f)));
            e.Fill(Oval(0, level, 34, 2.5f), potion.Pale(0.5f));
            e.Strew(Box(-22, level, 44, -level), 13, 1, () => e.Fill(Ring(0, 0, 1.8f, 0.7f), 0xFFFFFF, Faint(0.7f)));
        });
        e.Fill(Box(-11, -94, 22, 6, 3), potion.Pale(0.6f), Glossy.Lifted(1));
    }
}
