/*
 * Builds sweets, cakes and tableware as models from turned profiles, tubes, sheets and small
 * balls. Most methods start an empty model, add parts from the bottom up and return it; Swirl and
 * Sprinkle instead add to a model they are given, and Cupcake uses both. Plates are reused below
 * cups and on stands. Many shapes and colours draw random numbers, so two calls can give different
 * pieces.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Cakes, sweets and crockery, each of about radius one and resting on height zero.</summary>
internal static class Bakery
{
    /// <summary>Soft daylight from a window on the left.</summary>
    public static Weather WindowLight { get; } = Weather.Day with
    {
        Sun = (-118, 46),
        SunSize = 0.07f,
        Sunlight = (Pigment)0xFFF0DC * 1.35f,
        Skylight = (Pigment)0xF0ECF8 * 0.66f,
        Cover = 0,
        Visibility = 1e6f,
    };

    public static Substance Crust { get; } = Substances.Mottled(0xC07C30, 0xE8B464, 3) with { Relief = p => 0.02f * Rough(p * 9) };

    public static Substance Chocolate { get; } = Substances.Paint(0x54280F, 0.65f);

    public static Substance Cream { get; } = Substances.Paint(0xFCF2DC, 0.3f);

    /// <summary>The shells take the tint.</summary>
    public static Model Macaron(Substance filling)
    {
        var m = new Model();
        var shell = Substances.Dyed with { Gloss = 0.3f, Relief = p => 0.006f * Wobble(p * 14) };
        m.Turned(Origin, filling, [(0.8f, 0.4f), (0.93f, 0.55f), (0.8f, 0.7f)]);
        // The same half is built twice around height 0.55, once upright and once mirrored. Its
        // profile starts 0.2 away from the middle and closes at 0.56, so the filling shows between
        // the shells and the whole sweet spans about -0.01 to 1.11.
        foreach (var side in BothSides)
        {
            using var half = m.Stretched(Up(0.55f), V(1, side, 1));
            m.Turned(Origin, shell, [(0.9f, 0.2f), (1, 0.27f), (0.88f, 0.44f), (0.5f, 0.54f), (0, 0.56f)]);
            // Small uneven balls along the inner rim make the frilled foot of the shell.
            foreach (var turn in Steps(130))
            {
                m.Ball(Around(turn, Rand(0.9f, 0.96f), Rand(0.13f, 0.21f)), Rand(0.035f, 0.06f), shell, 6);
            }
        }

        return m;
    }

    /// <summary>A piped swirl of radius one and height 1.3.</summary>
    public static void Swirl(Model m, Vector3 foot, float size, Substance cream)
    {
        using var frame = m.At(foot, Rand(0, 360), scale: size);
        m.Drum(Origin, 0.7f, 1, cream, 0);
        // Here t follows the piped rope and u goes round its section. The rope winds 3.2 times
        // while its circle shrinks from 0.72 to nothing and its height grows from 0.22 to 1.32.
        // The cosine gives it seven ridges, which the t * 5 in the angle twists along the way, and
        // the two ramps taper both ends.
        m.Sheet(28, 110, cream, (u, t) =>
        {
            var thickness = 0.33f * Pow(Ramp(0, 0.04f, t) * Ramp(1, 0.86f, t), 0.7f) * (1 + 0.16f * Cos(u * Tau * 7));
            var angle = u * Tau + t * 5;
            return Around(t * 3.2f, 0.72f * (1 - t) + thickness * Cos(angle), 0.22f + 1.1f * Pow(t, 1.25f) + thickness * Sin(angle));
        });
    }

    public static void Sprinkle(Model m, Vector3 at, float length, Pigment[]? colours = null)
    {
        // Half the sprinkle as a vector, so the tube can run from minus to plus this around its
        // middle.
        var half = Around(Rand(), length / 2, Spread(length * 0.12f));
        // The tanh crowds the points towards both ends: t = 0.25 already gives about -0.96. With a
        // radius of zero at the very ends the tube closes in blunt, round caps.
        m.Tube(4, Substances.Paint(Pick(colours ?? Substances.Brights)), t =>
            at + half * MathF.Tanh((2 * t - 1) * 4), t => t is 0 or 1 ? 0 : length * 0.16f, 6);
    }

    public static Model Cupcake(Pigment paper, Substance frosting, Model? topping)
    {
        var m = new Model();
        // The sine's absolute value peaks 26 times round the case, shading each pleat between 0.6
        // and the full paper colour.
        var pleats = Substances.Patterned(s => paper * (0.6f + 0.4f * Abs(Sin(s.U * 26 * Pi))), 0.3f);
        m.Turned(Origin, pleats, [(0.66f, 0), (0.94f, 0.95f)], 26, 0.06f);
        m.Lump(Up(0.98f), V(0.97f, 0.32f, 0.97f), Chance(0.3f) ? Substances.Mottled(0x48240C, 0x704020, 9) : Crust, 0.15f);
        Swirl(m, Up(1.1f), 0.9f, frosting);
        foreach (var t in Steps(46))
        {
            Sprinkle(m, Around(t * 3.2f + Rand(), 0.9f * (1 - t * 0.72f), 1.48f + t * 0.78f), 0.13f);
        }

        if (topping is not null)
        {
            // The frosting, scaled by 0.9 from height 1.1, ends near 2.29, so a topping at 2.15
            // sits a little way in it instead of floating.
            m.Put(topping, Up(2.15f), 0.25f, Rand(0, 360), tilt: Spread(14));
        }

        return m;
    }

    public static Model Plate(Pigment rim)
    {
        var m = new Model();
        var china = Substances.Patterned(s =>
        {
            var reach = Hypot(s.P.X, s.P.Z);
            // Sets 28 dots on the circle of radius 0.87. One step round it is about 0.195 long,
            // and the factor 0.2 turns the fraction of a step into that length, which keeps the
            // dots round.
            var dot = Hypot((Fract(s.U * 28) - 0.5f) * 0.2f, reach - 0.87f) < 0.028f;
            return reach > 0.975f ? 0xE0A838 : reach > 0.77f && !dot ? rim : 0xF4F0E8;
        }, 0.7f);
        m.Turned(Origin, china, [(0, 0.03f), (0.55f, 0.03f), (0.72f, 0.045f), (0.98f, 0.11f)], 14, 0.025f);
        return m;
    }

    /// <summary>A plate on a foot; its top is at height 0.5.</summary>
    public static Model Stand(Pigment colour)
    {
        var m = new Model();
        m.Turned(Origin, Substances.Paint(colour, 0.7f), [(0.45f, 0), (0.15f, 0.1f), (0.1f, 0.3f), (0.35f, 0.47f)], 12);
        // The flat part of the plate lies 0.03 above its own foot, which brings the top to 0.5.
        m.Put(Plate(colour), Up(0.47f));
        return m;
    }

    /// <summary>
    /// Every other row is shifted by half a step, so the dots stand in the gaps of the rows next to
    /// them.
    /// </summary>
    public static Substance Dotted(Pigment colour, float around, float rows) => Substances.Patterned(
        s => Hypot(Fract(s.U * around + Floor(s.V * rows) * 0.5f) - 0.5f, Fract(s.V * rows) - 0.5f) < 0.24f ? 0xFFFAF0 : colour, 0.8f);

    public static Model Cup(Pigment colour, Substance drink)
    {
        var m = new Model();
        m.Put(Plate(colour), Origin, 1.6f);
        m.Turned(Origin, Dotted(colour, 14, 4), [(0.45f, 0.05f), (0.8f, 0.4f), (0.95f, 0.85f), (1, 1.3f)]);
        m.Turned(Origin, Substances.White, [(0.88f, 0.9f), (0.96f, 1.3f)]);
        m.Ring(Up(1.3f), 0.98f, 0.035f, Substances.Gold);
        // The disc is slightly wider than the lining at this height, about 0.91, and narrower than
        // the outer wall, about 0.97. Its edge therefore hides between them and leaves no gap.
        m.Drum(Up(1.04f), 0.92f, 0.02f, drink);
        m.Tube(16, Substances.Gold, t => V(1.05f, 0.8f, 0) + Dial(t * 0.68f - 0.4f, 0.34f), _ => 0.07f);
        return m;
    }

    /// <summary>
    /// The two parities add up to 0, 1 or 2, giving light squares, half-tone squares (0.5 to the
    /// power 0.7 is about 0.62) and full ones where both stripes cross. The lowest bit also
    /// alternates below zero, so the cloth runs on across the origin.
    /// </summary>
    public static Substance Gingham(Pigment colour, float size) => Substances.Patterned(s =>
        Blend(0xFAF6EC, colour, Pow(((Floor(s.P.X / size) & 1) + (Floor(s.P.Z / size) & 1)) * 0.5f, 0.7f))
            * (0.82f + 0.25f * Wobble(s.P.X * 30, s.P.Z * 30)));

    /// <summary>Stands on its stick and faces the eye; the disc's middle is at height three.</summary>
    public static Model Lollipop(params Pigment[] colours)
    {
        var m = new Model();
        m.Rod(Origin, Up(2.4f), 0.05f, Substances.White);
        // The length of a spiral grows roughly with the square of t, so squaring V keeps the
        // stripes about equally wide from the middle to the rim.
        var twist = Substances.Patterned(s => Cycle(colours, (s.U + s.V * s.V * 16) * colours.Length), 0.85f);
        // Four windings within a radius of 0.9 lie 0.225 apart, less than the tube's thickness of
        // 0.3, so they merge into a closed disc.
        m.Tube(150, twist, t => Up(3) + Dial(t * 4, 0.9f * t), t => 0.15f * Ramp(1, 0.97f, t), 10);
        return m;
    }

    public static Model CandyCane(Pigment stripe)
    {
        var m = new Model();
        var twist = Substances.Patterned(s => Fract(s.U + s.V * 11) < 0.45f ? stripe : 0xFFFAF4, 0.8f);
        // The first 0.66 of the tube is the straight stick. The hook's centre lies one hook radius
        // to the left at height three, so the arc takes over where the stick ends and goes a
        // little beyond half a turn, 0.34 * 1.6 = 0.544.
        m.Tube(50, twist, t => t < 0.66f ? Up(t / 0.66f * 3) : V(-0.45f, 3, 0) + Dial((t - 0.66f) * 1.6f, 0.45f), t =>
            t == 1 ? 0 : 0.14f, 10);
        return m;
    }

    /// <summary>A sugared sweet that takes the tint.</summary>
    public static Model Gumdrop()
    {
        var m = new Model();
        // The pattern is a plain grey factor, so the hue is left to the tint. The fourth power
        // keeps most of the surface even and lets only the peaks of the noise sparkle.
        var sugar = Substances.Dyed with
        {
            Glow = 0.1f,
            Pattern = s => (Pigment)0xFFFFFF * (0.75f + 1.2f * Pow(Wobble(s.P * 13), 4)),
            Relief = p => 0.03f * Wobble(p * 13),
        };
        m.Turned(Origin, sugar, [(0, 0), (0.95f, 0.1f), (0.85f, 0.8f), (0.5f, 1.4f), (0, 1.55f)]);
        return m;
    }

    public static Model Peppermint()
    {
        var m = new Model();
        // The centre is as high as the vertical radius, so the sweet rests on zero. Adding V to U
        // slants the seven stripes into a whirl.
        m.Egg(Up(0.35f), V(1, 0.35f, 1), Substances.Patterned(s => Fract(s.U * 7 + s.V * 2.5f) < 0.5f ? 0xE81828 : 0xFFFAF4, 0.8f), 24);
        return m;
    }
}
