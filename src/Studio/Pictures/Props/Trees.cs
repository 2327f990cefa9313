/*
 * Grows plants from random numbers, so that two calls with the same arguments give different
 * models. Trunks and limbs are rods and boughs; foliage is mostly scattered by Clump, which the
 * broad tree, the cypress and the bush share, while fir and palm lay theirs along branches. Leaves
 * made from Foliage are coloured by the tint given at planting, but the palm and a flowering bush
 * use fixed greens for their leaves. Wood takes any of these builders and spreads a few results
 * over many places.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Trees and shrubs, leaf by leaf. Their foliage takes the tint they are planted with.</summary>
internal static class Trees
{
    public static Pigment[] Greens { get; } = [0x4E8F2E, 0x6FA834, 0x3F7F38, 0x8DB63A];

    public static Pigment[] Autumn { get; } = [0xF2B01E, 0xEE8018, 0xD8431C, 0xF6C82E, 0xB82A22, 0xE8961C, 0x9AA82E];

    public static Pigment[] Firs { get; } = [0x3F8248, 0x54943E, 0x387858, 0x74A240];

    private static Substance Bark { get; } = Substances.Wood(0x5E4634);

    /// <summary>
    /// The shades are factors on the tint, and one is picked for each leaf, so a tree of one tint
    /// is still varied. The second, a dull dark one, also fills the cores of fir and cypress by its
    /// index, so the order matters.
    /// </summary>
    private static Substance[] Foliage { get; } =
        [Shade(V(1, 1, 1)), Shade(V(0.7f, 0.7f, 0.75f)), Shade(V(1.15f, 1.2f, 1)), Shade(V(1.05f, 0.85f, 0.8f))];

    /// <summary>A broad tree about ten high. Give trees near the eye smaller leaves, and pointed ones.</summary>
    public static Model Broadleaf(float leaf = 0.2f, float spread = 1, float density = 1, bool pointed = false)
    {
        var m = new Model();
        var fork = V(Spread(0.3f), Rand(2.2f, 3), Spread(0.3f));
        // The trunk starts half a unit below the ground, so that it shows no gap on uneven soil.
        m.Bough(Bark, 0.4f, 0.26f, Up(-0.5f), fork / 2 + InDisc(0.15f), fork);
        foreach (var turn in Steps(8))
        {
            // Tripling the turn gives the eight limbs eight different steepnesses, with neighbours
            // far apart. The angle stays below 1.47, short of upright, so the cosine in the next
            // step is positive.
            var rise = Rand(0.8f, 1.1f) * (0.15f + Fract(turn * 3) * 1.35f);
            var elbow = fork + Around(turn + Spread(0.05f), 2.9f * spread * Cos(rise), 0.9f + 4.2f * Sin(rise));
            m.Bough(Bark, 0.2f, 0.07f, fork - Up(0.3f), Mix(fork, elbow, 0.5f) + AnyDirection() * 0.4f, elbow);
            for (var twig = 0; twig < 7; twig++)
            {
                var tip = elbow + (AnyDirection() * V(spread, 0.75f, spread) + Unit(elbow - fork) * 0.4f) * Rand(0.8f, 1.6f);
                m.Bough(Bark, 0.06f, 0.02f, Mix(fork, elbow, 0.9f), Mix(elbow, tip, 0.5f) + AnyDirection() * 0.2f, tip);
                // There are 56 clumps to a tree, so leaf size and density weigh heavily on the
                // size of the model.
                Clump(m, tip, V(1, 0.62f, 1) * Rand(0.6f, 1.05f), leaf, density, pointed: pointed);
            }
        }

        return m;
    }

    /// <summary>A spruce about twelve high.</summary>
    public static Model Fir(bool snowy = false)
    {
        var m = new Model();
        Substance snow = 0xF2F6FF;
        m.Rod(Up(-1), Up(11.6f), 0.24f, Bark, 0.03f);
        // A dark cone inside the branches closes the view through them.
        m.Drum(Up(1.8f), 1, 10.2f, Foliage[1], 0, 7);
        for (var i = 0; i < 150; i++)
        {
            // The power spreads the lowest branches a little farther apart than the upper ones.
            var level = Pow(i / 150f, 0.85f);
            var root = Up(1.7f + level * 10);
            var reach = (2.9f * (1 - level) + 0.25f) * Rand(0.7f, 1.1f);
            // A turn of 0.382 is close to the golden angle, which keeps branches from lining up
            // above one another.
            var outward = Around(i * 0.382f, 1);
            var side = V(-outward.Z, 0, outward.X);
            foreach (var t in Every(0.22f / reach, 0.3f, 1))
            {
                // The branch falls steeply at first and then levels out; its end lies 0.37 of its
                // reach below its root.
                var point = root + outward * reach * t - Up(reach * (0.62f * t - 0.25f * t * t));
                foreach (var way in Every(1, -1, 1))
                {
                    // The sideways part shrinks from 1.25 towards 0.55 along the branch, so that
                    // it narrows to its end.
                    var tip = point + (outward * 0.8f + side * way * (1.25f - 0.7f * t) - Up(Rand(0.15f, 0.6f))) * 0.5f;
                    var across = Vector3.Cross(tip - point, Vector3.UnitY) * 0.24f;
                    m.Flat(Pick(Foliage), point - across, point + across, tip);
                }

                if (snowy && t > 0.5f && Chance(0.7f))
                {
                    m.Egg(point + side * Spread(0.15f), V(0.3f, 0.13f, 0.3f) * Rand(0.7f, 1.2f), snow, 6);
                }
            }
        }

        return m;
    }

    public static Model Cypress()
    {
        var m = new Model();
        m.Egg(Up(4.6f), V(0.7f, 5, 0.7f), Foliage[1], 8);
        foreach (var t in Steps(60))
        {
            // Sixty steps of t times 23 give about 0.383 of a turn from clump to clump, again near
            // the golden angle. The sine makes the column widest below its middle and closes it at
            // the top.
            Clump(m, Around(t * 23, 0.62f * Sin(Pi * (0.2f + 0.8f * t)), 0.6f + t * 9.6f),
                V(0.4f, 0.8f, 0.4f) * (1.1f - 0.5f * t), 0.11f, 1.2f);
        }

        return m;
    }

    /// <summary>A shrub of radius one; if it flowers, the tint goes to the flowers instead of the leaves.</summary>
    public static Model Bush(float flowering = 0, float leaf = 0.08f, bool pointed = false)
    {
        var m = new Model();
        var greens = Greens.Select(Substances.Leaf).ToArray();
        for (var clump = 0; clump < 26; clump++)
        {
            var middle = AnyDirection() * V(0.7f, 0.5f, 0.7f) + Up(0.45f);
            // Null leads Clump to the tinted Foliage; with flowers, fixed greens leave the tint to
            // them.
            Clump(m, middle, new Vector3(0.36f), leaf, 1, flowering > 0 ? greens : null, pointed);
            for (var head = 0; head < flowering * 8; head++)
            {
                // The push away from a point low in the shrub puts most flower heads on the
                // outside, just beyond the clump's radius of 0.36.
                Clump(m, middle + Unit(AnyDirection() + (middle - Up(0.2f)) * 1.4f) * 0.38f, new Vector3(0.1f), leaf * 0.55f, 1.3f);
            }
        }

        return m;
    }

    public static Model Palm()
    {
        var m = new Model();
        var top = V(Rand(1.5f, 3), 9, 0);
        var trunk = Substances.Patterned(s => Blend(0x6A4E36, 0xBC9C70, Fract(s.V * 38)));
        m.Bough(trunk, 0.3f, 0.16f, Up(-0.5f), V(top.X * 0.55f, 4, 0), top);
        var greens = Greens.Select(Substances.Leaf).ToArray();
        for (var frond = 0; frond < 24; frond++)
        {
            var outward = Around(frond * 0.382f, 1);
            // Early fronds hang and late ones stand up, from -0.3 to nearly 1.2.
            var lift = Mix(-0.3f, 1.2f, frond / 24f);
            var green = Pick(greens);
            // The square of t bends the frond down more and more towards its end; the factor 4
            // sets its scale.
            Vector3 Rib(float t) => top + (outward * Cos(lift * 0.8f) * t + Up(lift * t - 0.62f * t * t)) * 4;
            m.Tube(8, green, Rib, t => 0.04f * (1.1f - t), 4);
            foreach (var t in Every(0.028f, 0.12f, 1))
            {
                foreach (var way in BothSides)
                {
                    var leaflet = V(-outward.Z * way, -Rand(0.35f, 0.7f), outward.X * way) + outward * 0.5f;
                    // The sine makes leaflets longest near the middle of the frond and shortest at
                    // its end.
                    m.Blade(Rib(t), Rib(t) + leaflet * 0.75f * Sin(0.5f + t * 2.3f), 0.11f, green, steps: 2);
                }
            }
        }

        foreach (var turn in Steps(6))
        {
            m.Ball(top + Around(turn, 0.3f, -0.3f), 0.18f, 0x7A7028);
        }

        return m;
    }

    /// <summary>Plants a few variants of a tree on all the given places.</summary>
    public static void Wood(Model world, IEnumerable<Vector3> places, Func<Model> tree, Pigment[] colours, float scale = 1)
    {
        // The places share these few models, and differ further by the colour picked for each.
        var kinds = Several(3, tree);
        foreach (var place in places)
        {
            world.Plant(Pick(kinds), place, scale, Pick(colours), 3);
        }
    }

    /// <summary>
    /// Keeps the tint and the thinness of a petal and replaces only the colour; factors may exceed
    /// one.
    /// </summary>
    private static Substance Shade(Vector3 shade) => Substances.Petal() with { Colour = new Pigment(shade) };

    private static void Clump(Model m, Vector3 middle, Vector3 radii, float leaf, float density, Substance[]? leaves = null, bool pointed = false)
    {
        // The count follows the area of the clump over that of a leaf, so halving the leaf gives
        // four times as many. Radii of 0.36 with leaves of 0.08 and density 1 give 112. The leaf
        // size must be above zero, or the loop has no end.
        for (var i = 0; i < density * 5.5f * radii.X * radii.Y / (leaf * leaf); i++)
        {
            var outward = AnyDirection();
            // Leaves lie in a loose shell from 0.6 to 1.1 of the radii and face outwards and
            // somewhat up.
            var (place, facing) = (middle + outward * radii * Rand(0.6f, 1.1f), outward + AnyDirection() * 0.7f + Up(0.5f));
            var (size, green) = (leaf * Rand(0.7f, 1.2f), Pick(leaves ?? Foliage));
            if (pointed)
            {
                m.Leaflet(place, facing, size, green);
            }
            else
            {
                m.Fleck(place, facing, size, green);
            }
        }
    }
}
