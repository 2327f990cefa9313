/*
 * Builds set pieces out of simple solids such as rods, drums, boxes and sheets. Some methods add
 * them to a model or world that the caller hands in, at points the caller gives; others make a new
 * model around the origin and return it to be placed. Much of the shape comes from fractions along
 * a line or round a circle that are turned into points. Positive Y is up, and negative Z leads
 * towards the eye.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Furniture of streets, quays and gardens.</summary>
internal static class Outdoors
{
    public static void Railing(Model m, Vector3 from, Vector3 to, float height, float gap, float thickness, Substance substance)
    {
        m.Beam(from + Up(height), to + Up(height), thickness * 1.3f, substance);
        m.Beam(from + Up(height * 0.3f), to + Up(height * 0.3f), thickness * 0.8f, substance);
        // The number of spaces is rounded down and kept at one or more, so the division never
        // meets zero. A length of 5 with a gap of 0.4 gives 12 spaces of about 0.417.
        foreach (var t in Every(1f / Math.Max(1, (int)(Vector3.Distance(from, to) / gap)), 0, 1))
        {
            m.Box(Mix(from, to, t), thickness, height, thickness, substance);
        }
    }

    /// <summary>Striped cloth with a scalloped hem, sloping towards the eye from the middle of its upper edge.</summary>
    public static void Awning(Model m, Vector3 top, float width, float reach, Pigment colour)
    {
        // Setting the lowest bit makes the count odd, so that both outer stripes have the same
        // colour: a width of 3 gives 10, which becomes 11.
        var stripes = (int)(width / 0.28f) | 1;
        var cloth = Substances.Stripes(stripes, colour, 0xFBF4E4);
        m.Sheet(1, 4, cloth, (u, v) => top + V((u - 0.5f) * width, -reach * 0.42f * Pow(v, 0.85f), -reach * v));
        // The hem starts where the slope ends and shares its u, so the stripes run on unbroken.
        // The sine is zero at the borders of the stripes, which gives one scallop to a stripe,
        // 0.12 deep at its ends and 0.22 in its middle.
        m.Sheet(stripes * 6, 1, cloth, (u, v) =>
            top + V((u - 0.5f) * width, -reach * 0.42f - v * (0.12f + 0.1f * Abs(Sin(u * stripes * Pi))), -reach));
    }

    public static void Bunting(Model m, Vector3 from, Vector3 to, float sag, float size = 0.4f)
    {
        m.Rope(from, to, sag, size * 0.025f, 0xE8DCC0);
        var count = (int)(Vector3.Distance(from, to) / size);
        foreach (var t in Steps(count))
        {
            Vector3 a = Hanging(from, to, sag, t), b = Hanging(from, to, sag, t + 0.85f / count);
            // Steps of three through eight colours meet all eight before one returns; the added
            // half keeps a rounding error from slipping to the colour before.
            m.Flat(Substances.Leaf(Cycle(Substances.Brights, t * count * 3 + 0.5f)),
                a, b, (a + b) / 2 - Up(size * 1.1f) + InDisc(size * 0.25f));
        }
    }

    public static void FairyLights(Model m, Vector3 from, Vector3 to, float sag, float bulb = 0.07f, Pigment[]? colours = null)
    {
        m.Rope(from, to, sag, bulb * 0.15f, Substances.Iron);
        foreach (var t in Steps((int)(Vector3.Distance(from, to) / bulb / 7)))
        {
            m.Ball(Hanging(from, to, sag, t) - Up(bulb), bulb, Substances.Glowing(Pick(colours ?? [0xFFC870]), 4), 6);
        }
    }

    /// <summary>A street lamp, which really shines if it is given power.</summary>
    public static void Lamppost(World world, Vector3 foot, float power = 0)
    {
        world.Turned(foot, Substances.Iron, [(0.17f, 0), (0.13f, 0.5f), (0.06f, 0.9f), (0.05f, 2.9f), (0.12f, 3.1f)]);
        world.Drum(foot + Up(3.1f), 0.13f, 0.45f, Substances.Glowing(power > 0 ? 0xFFC870 : 0xF4E8C4, power > 0 ? 5 : 0.2f), 0.22f, 6);
        world.Drum(foot + Up(3.55f), 0.3f, 0.28f, Substances.Iron, 0, 6);
        foreach (var turn in Steps(6))
        {
            // The bars follow the slant of the lantern, 0.005 outside its radii, so that they are
            // not buried in it.
            world.Rod(foot + Around(turn, 0.135f, 3.1f), foot + Around(turn, 0.225f, 3.55f), 0.014f, Substances.Iron);
        }

        if (power > 0)
        {
            world.Light(foot + Up(3.3f), 0xFFB868, power, 0.45f);
        }
    }

    /// <summary>A landing stage that leads away from the eye.</summary>
    public static Model Jetty(float length, float width = 2)
    {
        var m = new Model();
        foreach (var z in Every(0.26f, 0, length))
        {
            // Boards 0.23 deep at steps of 0.26 leave slits of 0.03.
            m.Box(V(Spread(0.04f), 0.6f, z), width, 0.06f, 0.23f, Substances.Planks(0.4f, false, Vary(0xB89468, 0.25f)));
        }

        foreach (var z in Every(2.2f, 0.1f, length))
        {
            foreach (var side in BothSides)
            {
                m.Drum(V(side * width / 2, -3, z), 0.11f, Rand(4.05f, 4.3f), Substances.Timber, sides: 10);
            }
        }

        return m;
    }

    public static Model Bench(Substance slats)
    {
        var m = new Model();
        foreach (var t in Steps(3))
        {
            m.Box(V(0, 0.44f, -0.42f * t), 1.7f, 0.04f, 0.11f, slats);
            m.Box(V(0, 0.55f + 0.42f * t, 0.09f + 0.08f * t), 1.7f, 0.11f, 0.03f, slats);
        }

        foreach (var x in new[] { -0.78f, 0.78f })
        {
            m.Bough(Substances.Iron, 0.025f, 0.025f, V(x, 0, 0.2f), V(x, 0.45f, 0.1f), V(x, 0.95f, 0.19f));
            m.Bough(Substances.Iron, 0.025f, 0.025f, V(x, 0, -0.38f), V(x, 0.6f, -0.33f), V(x, 0.66f, 0.13f));
        }

        return m;
    }

    /// <summary>The cloth of an umbrella of radius one, with its tip at the origin.</summary>
    public static void Canopy(Model m, Substance cloth, int panels = 8)
    {
        // At v = 0 this is the tip. At v = 1 the radius is 1.1 times the sine of 1.15, about one,
        // and the drop is about 0.41.
        Vector3 Rib(float turn, float v) => Around(turn, Sin(v * 1.15f) * 1.1f, (Cos(v * 1.15f) - 1) * 0.7f);
        // Midway between two ribs v is shortened by 7 %, so the hem curves inwards there and has
        // its full length only at the ribs.
        m.Sheet(panels * 4, 6, cloth, (u, v) => Rib(u, v * (1 - 0.07f * Abs(Sin(u * panels * Pi)))));
        foreach (var turn in Steps(panels))
        {
            m.Tube(6, Substances.Iron, v => Rib(turn, v) - Up(0.014f), _ => 0.006f, 4);
        }

        m.Ball(Origin, 0.035f, Substances.White);
    }

    public static Model Parasol(params Pigment[] colours)
    {
        var m = new Model();
        m.Rod(Up(-0.3f), Up(2.2f), 0.025f, Substances.White);
        // The placement holds until the method ends, so the pole, which is measured from the
        // ground, has to come before it.
        using var top = m.At(Up(2.2f), scale: 1.25f);
        Canopy(m, Substances.Stripes(12, colours), 12);
        return m;
    }

    public static Model Barrel()
    {
        var m = new Model();
        // Hoops lie where the fraction of V falls in the given band. Elsewhere the whole part of U
        // * 18 picks one brown for a stave, and its fraction darkens the first tenth of the stave
        // as a joint.
        var staves = Substances.Patterned(s => Fract(s.V * 3.8f) is > 0.3f and < 0.52f
            ? 0x3A3A40
            : Blend(0x7A4E2A, 0xB88650, Hash(Floor(s.U * 18))) * Min(1, 0.3f + Fract(s.U * 18) * 7));
        m.Turned(Origin, staves, [(0.29f, 0), (0.35f, 0.25f), (0.36f, 0.45f), (0.35f, 0.65f), (0.29f, 0.9f)]);
        m.Drum(Origin, 0.285f, 0.86f, Substances.Timber);
        return m;
    }

    /// <summary>An open box of slats.</summary>
    public static void Crate(Model m, float width, float height, float depth, Pigment colour)
    {
        var slats = Substances.Planks(height / 2, false, colour);
        var thickness = width * 0.03f;
        m.Box(Origin, width, thickness, depth, slats);
        foreach (var side in BothSides)
        {
            // These walls reach 0.05 of a thickness past the outer faces of the other two, which
            // in turn stand 2 % higher, so that no faces coincide at the corners.
            m.Box(V(0, 0, side * depth / 2), width + thickness * 1.1f, height, thickness, slats);
            m.Box(V(side * width / 2, 0, 0), thickness, height * 1.02f, depth, slats);
        }
    }

    /// <summary>A bicycle seen from its side; the frame takes the tint.</summary>
    public static Model Bicycle()
    {
        var m = new Model();
        Vector3 back = V(-0.55f, 0.35f, 0), front = V(0.55f, 0.35f, 0),
            crank = V(-0.1f, 0.3f, 0), seat = V(-0.27f, 0.88f, 0), neck = V(0.37f, 0.92f, 0);
        foreach (var hub in new[] { back, front })
        {
            // The placement ends with each pass, so the second hub is again measured from the
            // bicycle and not from the first wheel.
            using var wheel = m.At(hub, tilt: 90);
            m.Ring(Origin, 0.33f, 0.022f, 0x2A2828);
            m.Ring(Origin, 0.305f, 0.012f, Substances.White);
            foreach (var turn in Steps(18))
            {
                m.Rod(Origin, Around(turn, 0.31f), 0.003f, 0xD8D8D8, sides: 3);
            }
        }

        foreach (var (from, to) in new[]
        {
            (back, crank), (back, seat), (crank, seat), (crank, neck), (seat - Up(0.12f), neck), (front, neck + Up(0.14f)),
        })
        {
            m.Rod(from, to, 0.02f, Substances.Dyed);
        }

        m.Rod(crank, V(-0.2f, 0, 0.2f), 0.012f, Substances.Iron);
        m.Rod(crank + V(-0.1f, 0.12f, 0.06f), crank + V(0.1f, -0.12f, -0.06f), 0.014f, Substances.Iron);
        m.Egg(seat + Up(0.04f), V(0.14f, 0.04f, 0.08f), 0x6A3C20);
        m.Bough(0xC8C8C8, 0.014f, 0.014f, neck + V(-0.2f, 0.15f, -0.27f), neck + Up(0.14f), neck + V(-0.2f, 0.15f, 0.27f));
        m.Drum(V(0.6f, 0.74f, 0), 0.14f, 0.22f, Substances.Wicker(0xD0A060, 14, 6), 0.19f);
        // This bush flowers, so the tint colours its flowers and not its leaves.
        m.Put(Trees.Bush(0.8f), V(0.6f, 0.92f, 0), 0.24f, tint: 0xF868A0);
        return m;
    }

    /// <summary>Steam or smoke that swells as it drifts from one point to another.</summary>
    public static void Plume(World world, Vector3 from, Vector3 to, float radius)
    {
        foreach (var t in Steps(150))
        {
            var swell = radius * (0.14f + t);
            // Height runs ahead of drift: at t = 0.5 a puff has made 57 % of its rise but only 25
            // % of its way across, which bends the plume.
            var middle = Mix(from, to, t * t) with { Y = Mix(from.Y, to.Y, Pow(t, 0.8f)) };
            world.Puff(middle + AnyDirection() * swell * 0.6f, swell * Rand(0.6f, 1), Ramp(1.05f, 0.3f, t));
        }
    }
}
