/*
 * Grows flowers, grasses and ferns from blades, rods, balls and bent sheets, mostly rooted at the
 * origin. Each call draws random numbers for its proportions, so repeated calls give siblings
 * rather than copies. Meadow joins them into a landscape: it builds a handful of models once and
 * plants them at many places with differing tints. Frames opened with a using declaration move the
 * origin to a flower head until their block ends, so stems and leaves have to be added before
 * them.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Flowers and grasses at their natural size in metres. Petals take the tint.</summary>
internal static class Blooms
{
    public static Pigment[] Potted { get; } = [0xE8283C, 0xF45C9C, 0xD02C88, 0xFF7A3A, 0xFFE6F0, 0xA864E0];

    private static Substance Stem { get; } = Substances.Leaf(0x5C9A34);

    private static Substance Petal { get; } = Substances.Petal(0.92f);

    public static Model Grass(float height = 0.35f)
    {
        var m = new Model();
        for (var i = 0; i < 46; i++)
        {
            // The tip strays from its root by up to half the height, which lets the tuft lean
            // outwards unevenly.
            var root = InDisc(0.26f);
            m.Blade(root, root + InDisc(height * 0.5f) + Up(height * Rand(0.5f, 1.1f)),
                0.018f, Substances.Petal(Rand(0.7f, 1.2f)), steps: 2, fullness: 0.5f);
        }

        return m;
    }

    /// <summary>A few flowers on one root, with many narrow petals like daisies or few broad ones like poppies.</summary>
    public static Model Daisies(int petals = 12, int heart = 0xF6B818)
    {
        var m = new Model();
        for (var i = 0; i < 5; i++)
        {
            var head = InDisc(0.2f) + Up(Rand(0.3f, 0.58f));
            m.Bough(Stem, 0.004f, 0.003f, Origin, head * V(0.7f, 0.5f, 0.7f), head);
            m.Blade(Origin, InDisc(0.2f) + Up(0.2f), 0.04f, Stem);
            // From here to the end of the pass the origin is the flower head and up is the way it
            // looks. Stem and leaf are added earlier because they start at the root.
            using var face = m.Along(head, Up(1) + InDisc(1.1f));
            m.Egg(Up(0.005f), V(0.014f, 0.009f, 0.014f), heart, 8);
            foreach (var turn in Steps(petals))
            {
                // Width and rise are divided by the number of petals, so the ring stays equally
                // full: twelve petals are 0.0225 wide, five are 0.054.
                m.Blade(Origin, Around(turn, 0.058f, 0.09f / petals + Spread(0.003f)), 0.27f / petals, Petal, 0.05f, 0.45f);
            }
        }

        return m;
    }

    /// <summary>Spires set all round with florets: lupins, foxgloves, larkspur.</summary>
    public static Model Lupins()
    {
        var m = new Model();
        for (var spire = 0; spire < 4; spire++)
        {
            var tip = InDisc(0.22f) + Up(Rand(0.65f, 1));
            m.Rod(Origin, tip, 0.006f, Stem);
            foreach (var t in Steps(90))
            {
                // Florets start at 0.55 of the spire. With 34.4 turns for 90 florets, each stands
                // about 0.38 of a turn after the last, close to the golden angle, so no columns
                // show. Their distance from the stem shrinks from about 0.04 to 0.004 towards the
                // tip.
                var floret = tip * (0.55f + 0.45f * t) + Around(t * 34.4f, 0.036f * (1.1f - t));
                m.Ball(floret, 0.015f * (1.25f - 0.7f * t), Substances.Petal(Rand(0.6f, 1) + t * 0.5f), 5);
            }

            foreach (var hand in Several(4, () => InDisc(0.28f) + Up(Rand(0.15f, 0.42f))))
            {
                foreach (var turn in Steps(8))
                {
                    m.Blade(hand, hand + Around(turn, 0.09f, 0.015f), 0.02f, Stem, steps: 3);
                }
            }
        }

        return m;
    }

    public static Model Tulip()
    {
        var m = new Model();
        var head = InDisc(0.04f) + Up(0.48f);
        var petal = Petal with
        {
            Gloss = 0.4f,
            Pattern = s => Blend(0xFFE890, 0xFFFFFF, s.V * 3) * (0.72f + 0.35f * Wobble(s.U * 14, s.V * 2)),
        };
        m.Bough(Stem, 0.006f, 0.005f, Origin, head * V(0.2f, 0.5f, 0.2f), head);
        foreach (var turn in Steps(6))
        {
            // Alternates larger and smaller petals: turn 0 gives 0.1 and the size 0.04, turn 1/6
            // gives 0.6 and the size 0.035. The added 0.1 keeps the values away from the limit of
            // 0.5, where rounding could swap them.
            var size = Fract(turn * 3 + 0.1f) < 0.5f ? 0.04f : 0.035f;
            var open = Rand(2.3f, 2.6f);
            // Here v climbs the petal and u crosses it. The width falls to nothing at v = 1, which
            // makes the point. The sine swells the cup and draws it in again; since open stays
            // below pi, the sine never turns negative under the fractional power.
            m.Sheet(4, 8, petal, (u, v) =>
                head + Around(turn + (u - 0.5f) * 0.36f * Pow(1 - v * v * v, 0.6f), size * Pow(Sin(v * open), 0.55f), 0.1f * Pow(v, 1.3f)));
        }

        foreach (var turn in Steps(3))
        {
            m.Blade(Origin, Around(turn + Rand(0, 0.2f), 0.13f, Rand(0.26f, 0.4f)), 0.06f, Substances.Leaf(0x5FA050), 0.12f);
        }

        return m;
    }

    public static Model Lavender()
    {
        var m = new Model();
        var stalk = Substances.Leaf(0x7C9A62);
        m.Egg(Origin, V(0.42f, 0.38f, 0.42f), Substances.Mottled(0x2E4428, 0x5C6A58, 25));
        for (var i = 0; i < 420; i++)
        {
            // The fixed lift of 0.8 keeps all stalks pointing upwards, the flattest at about 31
            // degrees. Unit then makes the directions equally long, so that the length is decided
            // by neck alone.
            var outward = Unit(InDisc(1.35f) + Up(0.8f));
            var neck = outward * Rand(0.45f, 0.7f);
            var bloom = Substances.Petal(Rand(0.6f, 1.35f));
            // Starts inside the leafy egg, whose smallest radius is 0.38, so the lower end of the
            // stalk is hidden.
            m.Rod(outward * 0.3f, neck, 0.003f, stalk, sides: 3);
            foreach (var t in Steps(4))
            {
                m.Ball(neck + Unit(outward + Up(0.7f)) * t * 0.1f, 0.018f - t * 0.008f, bloom, 4);
            }
        }

        return m;
    }

    /// <summary>Faces the eye unless it is turned.</summary>
    public static Model Sunflower()
    {
        var m = new Model();
        var head = V(0, 1.6f, -0.12f);
        m.Bough(Stem, 0.02f, 0.014f, Origin, V(Spread(0.04f), 0.9f, 0.03f), V(0, 1.5f, 0), head + V(0, 0, 0.03f));
        // Draws a midrib at U = 0.5 and six pairs of side veins that slant away from it. Max takes
        // the stronger of the two where they meet, so the crossings do not become brighter.
        var leaf = Stem with
        {
            Pattern = s => Blend(0x3E7E26, 0x9CC050,
                Max(Bell(s.U - 0.5f, 0.03f), 0.6f * Bell(Fract(s.V * 6 - Abs(s.U - 0.5f) * 4) - 0.5f, 0.09f))),
        };
        foreach (var t in Steps(11))
        {
            m.Blade(Up(0.4f + t), Around(t * 4.2f, 0.4f, 0.3f + t), 0.24f, leaf, 0.22f, steps: 7);
        }

        // Turns the head towards negative Z, the side of the eye, and a little upwards. Everything
        // below is measured from the head, with up pointing out of its face.
        using var face = m.Along(head, V(0, Rand(0.1f, 0.5f), -1));
        m.Egg(Origin, V(0.095f, 0.02f, 0.095f), 0x3A2210);
        m.Egg(Up(-0.02f), V(0.11f, 0.025f, 0.11f), Stem);
        foreach (var seed in Steps(330))
        {
            // Each seed turns 0.381966 of a circle further, the golden angle. The square root
            // gives equal areas equal numbers of seeds; without it they would crowd in the middle.
            var reach = MathF.Sqrt(seed);
            m.Ball(Around(seed * 330 * 0.381966f, reach * 0.095f, 0.026f - seed * 0.014f),
                0.0046f, Gradient(reach, 0x6A6420, 0x40240E, 0x6A3812, 0xC88018), 5);
        }

        var petal = Petal with { Pattern = s => Blend(0xFFB060, 0xFFFFFF, s.V * 2) * (0.88f + 0.12f * Sin(s.U * 25)) };
        for (var i = 0; i < 42; i++)
        {
            // Odd petals end 0.025 higher than even ones, which makes two layers. An even count is
            // needed for them to alternate where the circle closes.
            m.Blade(Around(i / 42f, 0.08f),
                Around(i / 42f + Spread(0.008f), Rand(0.19f, 0.225f), i % 2 * 0.025f + Spread(0.012f)), 0.04f, petal, 0.08f);
        }

        return m;
    }

    /// <summary>Rings of pointed petals, one unit across: a water lily, or with more rings a dahlia.</summary>
    public static Model Rosette(int rings = 4)
    {
        var m = new Model();
        var petal = Petal with { Glow = 0.1f, Pattern = s => Blend(0xFFFFFF, 0xE8B8D0, s.V * s.V) };
        foreach (var ring in Steps(rings))
        {
            // Inner rings stand steeper, with fewer and shorter petals. At ring = 0.5 the rise is
            // 0.775 radians, about 44 degrees, with 13 - 3 = 10 petals of length 0.465.
            var rise = 0.2f + ring * 1.15f;
            foreach (var turn in Steps(13 - (int)(ring * 6)))
            {
                var tip = Around(turn + ring, Cos(rise), Sin(rise) + Spread(0.04f)) * (0.55f - ring * 0.17f);
                m.Blade(Around(turn + ring, 0.04f), tip, 0.16f, petal, -0.13f, 0.7f, 7);
            }
        }

        for (var i = 0; i < 40; i++)
        {
            m.Rod(Up(0.05f), InDisc(0.1f) + Up(0.25f), 0.009f, Substances.Glowing(0xFFC020, 0.3f));
        }

        return m;
    }

    public static Model Fern()
    {
        var m = new Model();
        foreach (var turn in Steps(11))
        {
            var (outward, lift) = (Around(turn + Spread(0.03f), 1), Rand(0.9f, 1.7f));
            foreach (var t in Every(0.05f, 0.1f, 1))
            {
                // Height is a parabola along the frond. With a lift of 0.9 it peaks at t = 0.56
                // and droops to 0.1 at the end; with 1.7 it is still rising there.
                var rib = outward * t * 0.7f + Up(lift * t - 0.8f * t * t);
                foreach (var way in BothSides)
                {
                    // Swapping X and Z with one sign changed turns the direction by a quarter,
                    // giving the two sides of the rib. The sine makes leaflets longest near t =
                    // 0.43 and shortest at the tip, and stays positive as its angle ends at 3.
                    m.Blade(rib, rib + (V(-outward.Z, 0, outward.X) * way + outward * 0.3f) * 0.15f * Sin(0.5f + t * 2.5f),
                        0.04f, Petal, steps: 2);
                }
            }
        }

        return m;
    }

    /// <summary>A clay pot with a flowering plant, about one metre high.</summary>
    public static Model Pot()
    {
        var m = new Model();
        var clay = Substances.Mottled(0xB85A30, 0xD88850, 6);
        m.Drum(Origin, 0.18f, 0.42f, clay, 0.27f);
        m.Ring(Up(0.42f), 0.27f, 0.03f, clay);
        // The bush starts at the rim's height, where the pot has widened from 0.18 to 0.27.
        m.Put(Trees.Bush(0.7f), Up(0.42f), 0.45f);
        return m;
    }

    /// <summary>Covers places with grass, and a share of them with drifts of wild flowers.</summary>
    public static void Meadow(Model world, IEnumerable<Vector3> places, float flowers = 0.3f, float scale = 1, bool lupins = false)
    {
        // Built once and planted again and again, so the number of models does not grow with the
        // number of places.
        Model[] grasses = Several(3, () => Grass());
        Model[] kinds = [Daisies(), Daisies(5, 0x38281C), Daisies(8), Lupins()];
        // Runs in step with the models above: each entry holds the tints for the flower at the
        // same index, so both lists must be changed together.
        Pigment[][] colours = [[0xFFFFFF], [0xEE3020, 0xFF7A20], [0xFFD428, 0xF470AC, 0xFFD428], [0x8A66EE, 0xEE70B4, 0x5C7CF0]];
        foreach (var place in places)
        {
            world.Plant(Pick(grasses), place, scale, Grounds.Grass(place) * 1.5f);
            // Neighbouring places fall into the same cell and so share a flower, which forms
            // drifts; the random shift frays their borders. An Id has to be at least zero and
            // below one to give a valid index. Times 3 it ends at index 2 and leaves out the
            // lupins; times 3.6 they take the Ids from about 0.83 upwards.
            var kind = Floor(Cell(place.X * 0.5f / scale + Spread(0.6f), place.Z * 0.35f / scale + Spread(0.6f)).Id * (lupins ? 3.6f : 3));
            if (Chance(flowers))
            {
                world.Plant(kinds[kind], place, scale, Pick(colours[kind]), 9);
            }
        }
    }
}
