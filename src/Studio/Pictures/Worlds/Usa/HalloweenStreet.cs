/*
 * Paints a winding street at dusk on Halloween, with lit houses, carved pumpkins and children in
 * costume coming towards the eye. Compose lays out the scene, while Middle and Aside describe the
 * street's curve, which the paving, the plots and the lampposts follow. The carved and plain
 * pumpkins are built once and placed many times; costumes and bare trees are built anew for each
 * place. Lantern makes its face by laying sheets over the pumpkin's surface, and the costumes
 * share AddBag.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Lit pumpkins, and children in costume on their way from door to door.</summary>
internal sealed class HalloweenStreet() : WorldPainting("usa_12", "Trick or treat")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.3f, 0), V(0.2f, 3.2f, 16), 58);
        w.Weather = Weather.Dusk with { CloudSeed = 31, SoftClouds = true, Cover = 0.3f, Sky = [0xFF9850, 0xA85098, 0x4C3C90, 0x1C2060], Skylight = (Pigment)0x9890E8 * 0.62f, Bloom = 0.26f };
        // Points nearer than 1.6 to the street's middle get paving, the others darkened grass. The
        // stones are made only to borrow their Pattern, so this relies on Stones setting one.
        w.Level(0, Substances.Patterned(s => Aside(s.P) < 1.6f ? Substances.Stones(0x6C5C68, 0xA08C90, 0.3f).Pattern!(s) : Grounds.Grass(s.P) * 0.8f));
        var (carved, plain) = (Lantern(), Fruit.Pumpkin());
        Pigment[] walls = [0x8C78C0, 0xE0B868, 0x6C98A8, 0xC86858, 0x88A070, 0xD8D0C0];
        // Counts the houses across both loops: three rows with two sides use the six wall colours
        // once each.
        var count = 0;
        foreach (var z in new[] { 12.5f, 22, 31.5f })
        {
            foreach (var side in BothSides)
            {
                // Plots lie 7.4 to either side of the street's middle and turn their fronts
                // towards it. The frame lasts for one pass, so porch, pumpkins and railings are
                // placed relative to their own house.
                using var plot = w.At(V(side * 7.4f + Middle(z), 0, z), side * 52);
                w.Put((House.Boarded(Cycle(walls, count++)) with { Floors = 2, Width = 6, Pitch = 1.35f, Lit = 0.85f, Shutters = true, Roof = Substances.Tiles(0x4C4458) }).Build(), V(0, 0.4f, 3));
                w.Box(V(0, 0, -0.9f), 3.2f, 0.38f, 1.9f, Substances.Planks(0.24f, false, 0xB09880));
                w.Light(V(0, 2.3f, -1.2f), 0xFFB860, 5, 0.4f);
                foreach (var x in new[] { -1.2f, 1.2f })
                {
                    // 0.38 is the height of the porch deck added above; the sign of x turns the
                    // two pumpkins in opposite directions.
                    w.Put(carved, V(x, 0.38f, -1.3f), 0.34f, x * 14, Pick<Pigment>([0xFF7810, 0xFF8C18]));
                }

                w.Plant(plain, V(-2, 0, -1.2f), 0.3f, 0xF8A028);
                // The two railings stop at -0.9 and 0.9, which leaves a way through to the porch.
                Outdoors.Railing(w, V(-4.2f, 0, -3.2f), V(-0.9f, 0, -3.2f), 0.75f, 0.25f, 0.07f, Substances.White);
                Outdoors.Railing(w, V(0.9f, 0, -3.2f), V(4.2f, 0, -3.2f), 0.75f, 0.25f, 0.07f, Substances.White);
            }
        }

        AddOldHouse(w, V(1.5f, 0, 56));
        foreach (var (x, z) in new[] { (-4.6f, 8.2f), (5, 9.4f), (-5.6f, 17.5f), (6.4f, 27) })
        {
            w.Plant(BareTree(), V(x, 0, z), 0.8f, lean: 2);
        }

        foreach (var z in Every(7.5f, 9, 36))
        {
            Outdoors.Lamppost(w, V(Middle(z) - 2.1f, 0, z + 1.5f), 4);
        }

        foreach (var (x, z, size) in new[] { (-2.9f, 6.9f, 0.42f), (-2.15f, 6.3f, 0.28f), (2.5f, 6.8f, 0.46f), (3.4f, 7.1f, 0.34f), (1.8f, 6.2f, 0.25f) })
        {
            w.Put(carved, V(x, 0, z), size, x * 9, Pick<Pigment>([0xFF7810, 0xFF8C18, 0xF06010]));
            w.Light(V(x, 0.35f, z - 0.75f), 0xFF9838, 0.5f, 0.2f);
        }

        w.Put(Ghost(), V(-0.75f, 0, 8.2f), 1, 8);
        w.Put(Witch(0x6838A0), V(0.1f, 0, 8.8f), 0.95f, -12);
        w.Put(Pumpkin(), V(0.95f, 0, 8.3f), 0.9f, -24);
        w.Put(Ghost(), V(0.7f, 0, 15), 0.9f, 30);
        w.Put(Witch(0x208058), V(-0.3f, 0, 15.4f), 1, 10);
        foreach (var place in w.Scatter(5200, 3, 34))
        {
            // Only 0.4 of a random direction is added to the upward one, so the leaves lie nearly
            // flat with a slight tilt.
            w.Fleck(place + Up(Rand(0.02f, 0.05f)), Up(1) + AnyDirection() * 0.4f, Rand(0.05f, 0.09f), Substances.Leaf(Pick(Trees.Autumn)));
        }

        AddMoon(w);
    }

    /// <summary>
    /// The street sways 1.1 to either side and repeats after about 70 units; at z = 12.5 its middle
    /// is at about x = 0.99.
    /// </summary>
    private static float Middle(float z) => 1.1f * Sin(z * 0.09f);

    /// <summary>
    /// Measured along x, not square to the curve: a point at x = 2, z = 12.5 is 1.01 from the
    /// middle and thus on the paving.
    /// </summary>
    private static float Aside(Vector3 p) => Abs(p.X - Middle(p.Z));

    private static void AddMoon(World w)
    {
        var moon = w.InAir(0.66f, 0.16f, 800);
        w.Ball(moon, 46, Substances.Patterned(s => Blend(0xF0D890, 0xFFF8D8, Rough(s.P * 0.03f + V(7, 0, 0), 4))) with { Glow = 1.1f }, 40);
        // The bats surround the moon's position in the picture but are placed at 40 instead of
        // 800, so they pass in front of it.
        foreach (var (x, y, size, turn) in new[] { (0.61f, 0.13f, 1f, 10f), (0.69f, 0.2f, 0.8f, -16), (0.74f, 0.1f, 0.7f, 24), (0.55f, 0.22f, 0.65f, -8), (0.79f, 0.19f, 0.55f, 12) })
        {
            using var bat = w.At(w.InAir(x, y, 40), roll: turn, scale: size);
            w.Egg(Origin, V(0.13f, 0.2f, 0.1f), 0x181428, 10);
            foreach (var side in BothSides)
            {
                // A wing is two flat pieces that share the edge from (0.55, 0.42) to (0.62, 0.02);
                // the factor side mirrors it.
                w.Flat(0x181428, V(0, 0.1f, 0), V(side * 0.55f, 0.42f, 0), V(side * 0.62f, 0.02f, 0), V(side * 0.3f, -0.08f, 0));
                w.Flat(0x181428, V(side * 0.55f, 0.42f, 0), V(side * 1.2f, 0.14f, 0), V(side * 0.95f, 0.02f, 0), V(side * 0.62f, 0.02f, 0));
            }
        }
    }

    /// <summary>The house at the street's end, on its hill.</summary>
    private static void AddOldHouse(World w, Vector3 foot)
    {
        using var frame = w.At(foot, 12);
        // The hill's top is at -3 + 7.2 = 4.2. The three parts of the house start at 4 and 3.6,
        // slightly sunk, so no gap opens where the ground curves away.
        w.Egg(Up(-3), V(26, 7.2f, 18), Substances.Patterned(s => Grounds.Grass(s.P) * 0.6f), 40);
        // Kept as an unbuilt description, so the tower and the wing can take over its colours and
        // lighting and change only their sizes.
        var old = House.Boarded(0x5C5478) with { Floors = 3, Width = 7, Pitch = 1.5f, Lit = 0.6f, Roof = Substances.Tiles(0x383048), Trim = 0x9890A8 };
        w.Put(old.Build(), Up(4));
        w.Put((old with { Floors = 4, Width = 3.6f, Depth = 3.6f, Pitch = 2.6f }).Build(), V(4.4f, 3.6f, -1));
        w.Put((old with { Floors = 2, Width = 4.5f }).Build(), V(-5, 3.6f, 0.6f));
    }

    /// <summary>A pumpkin with a face that is lit from within, looking at the eye.</summary>
    private static Model Lantern()
    {
        var m = new Model();
        m.Put(Fruit.Pumpkin(), Origin, tint: 0xFF7C14);
        // Light and the cut rind round it, both bent over the ribs like the skin itself.
        foreach (var (substance, rim, lift) in new[] { (new Substance { Colour = 0xC85808 }, 0.028f, 0.008f), (Substances.Glowing(0xFFC840, 2.6f), 0, 0.016f) })
        {
            // Runs twice through the captured values: first the rind, 0.028 larger on all sides,
            // then the light without a rim but lifted higher, so the rind shows as a border.
            // Clamping x keeps the edge functions within the opening; beyond an eye's corner its
            // slope would otherwise fall about 0.04 below the base.
            void Cut(int columns, float left, float right, Func<float, float> top, Func<float, float> bottom) => m.Sheet(columns, 12, substance, (u, v) =>
            {
                var x = Mix(left - rim, right + rim, u);
                var inside = Math.Clamp(x, left, right);
                return Fruit.OnPumpkin(x, Mix(bottom(inside) - rim, top(inside) + rim, v), lift);
            });
            foreach (var middle in new[] { -0.34f, 0.34f })
            {
                Cut(20, middle - 0.18f, middle + 0.18f, x => 0.83f + 0.28f * (1 - Abs(x - middle) / 0.18f), _ => 0.83f);
            }

            Cut(12, -0.08f, 0.08f, x => 0.68f + 0.14f * (1 - Abs(x) / 0.08f), _ => 0.68f);
            // Both lips are parabolas that almost meet at the corners, 0.68 against 0.66. Two
            // teeth hang 0.1 down round x = -0.24 and 0.24, and one rises 0.09 in the middle. The
            // 80 columns keep their sides steep.
            Cut(80, -0.59f, 0.59f, x => 0.57f + 0.32f * x * x - (Abs(Abs(x) - 0.24f) < 0.07f ? 0.1f : 0), x => 0.4f + 0.74f * x * x + (Abs(x) < 0.08f ? 0.09f : 0));
        }

        return m;
    }

    private static Model Ghost()
    {
        var m = new Model();
        // The sheet hangs from 1.24 down to 0.08. Seven folds deepen with v, so the head stays
        // smooth, and the ramp draws the radius in over the first 0.12 to close the top.
        m.Sheet(48, 14, new Substance { Colour = 0xF8F6FF, Thin = 0.4f, Glow = 0.06f }, (u, v) =>
            Around(u, (0.12f + 0.26f * Pow(v, 0.7f)) * (1 + 0.13f * v * Sin(u * Tau * 7)) * Ramp(0, 0.12f, v), 1.24f - 1.16f * v));
        foreach (var side in BothSides)
        {
            m.Egg(V(side * 0.065f, 1.06f, -0.2f), V(0.03f, 0.045f, 0.02f), 0x181420, 10);
            m.Bough(new Substance { Colour = 0xF8F6FF, Thin = 0.4f }, 0.07f, 0.05f, V(side * 0.2f, 0.86f, 0), V(side * 0.36f, 0.78f, -0.12f), V(side * 0.4f, 0.74f, -0.26f));
        }

        AddBag(m, V(0.4f, 0.5f, -0.3f));
        return m;
    }

    private static Model Witch(Pigment dress)
    {
        var m = new Model();
        Substance cloth = Substances.Paint(dress, 0.2f), skin = 0xF0C09C;
        m.Turned(Origin, cloth, [(0.34f, 0.12f), (0.2f, 0.7f), (0.14f, 0.95f), (0.06f, 1.03f)]);
        m.Egg(Up(1.14f), V(0.12f, 0.14f, 0.12f), skin);
        // The hair is larger than the head but set 0.04 back: it ends at z = -0.09, while the face
        // reaches -0.12 and stays free.
        m.Egg(V(0, 1.14f, 0.04f), V(0.15f, 0.18f, 0.13f), 0xD86828);
        m.Turned(Up(1.22f), cloth, [(0.33f, 0), (0.14f, 0.03f), (0.1f, 0.22f), (0.035f, 0.5f), (0, 0.56f)]);
        m.Ring(Up(1.27f), 0.135f, 0.025f, Substances.Paint(0xF8C028));
        foreach (var side in BothSides)
        {
            m.Ball(V(side * 0.045f, 1.15f, -0.11f), 0.016f, 0x201818, 8);
            m.Bough(cloth, 0.06f, 0.05f, V(side * 0.13f, 0.92f, 0), V(side * 0.26f, 0.72f, -0.05f), V(side * 0.28f, 0.6f, -0.18f));
            m.Rod(V(side * 0.08f, 0.2f, 0), V(side * 0.08f, 0.04f, 0), 0.04f, 0x28202C);
            m.Egg(V(side * 0.08f, 0.04f, -0.04f), V(0.05f, 0.045f, 0.1f), 0x28202C, 10);
        }

        // The squared term lifts both ends by 0.02 over the middle, which makes a smile.
        m.Tube(6, 0xB04840, t => V((t - 0.5f) * 0.07f, 1.085f + 0.02f * (2 * t - 1) * (2 * t - 1), -0.112f), _ => 0.008f, 5);
        AddBag(m, V(-0.3f, 0.36f, -0.22f));
        return m;
    }

    /// <summary>A child dressed as a pumpkin.</summary>
    private static Model Pumpkin()
    {
        var m = new Model();
        m.Put(Fruit.Pumpkin(), Up(0.3f), 0.4f, tint: 0xFF8418);
        m.Egg(Up(1.04f), V(0.13f, 0.15f, 0.13f), 0xB87C54);
        m.Turned(Up(1.1f), Substances.Leaf(0x489038), [(0.17f, 0), (0.14f, 0.09f), (0.03f, 0.15f), (0.02f, 0.26f)], 6, 0.2f);
        foreach (var side in BothSides)
        {
            m.Ball(V(side * 0.05f, 1.05f, -0.12f), 0.017f, 0x201818, 8);
            m.Rod(V(side * 0.11f, 0.4f, 0), V(side * 0.11f, 0.04f, 0), 0.05f, 0x489038);
            m.Egg(V(side * 0.11f, 0.045f, -0.05f), V(0.055f, 0.05f, 0.11f), 0x6A3C20, 10);
            m.Bough(0x489038, 0.05f, 0.045f, V(side * 0.3f, 0.78f, 0), V(side * 0.45f, 0.62f, -0.08f), V(side * 0.46f, 0.5f, -0.2f));
        }

        m.Tube(6, 0x803028, t => V((t - 0.5f) * 0.08f, 0.98f + 0.025f * (2 * t - 1) * (2 * t - 1), -0.122f), _ => 0.009f, 5);
        AddBag(m, V(0.46f, 0.28f, -0.22f));
        return m;
    }

    /// <summary>
    /// The handle peaks 0.27 above the foot, so callers put the foot 0.22 to 0.24 below the end of
    /// an arm to make the hand meet it.
    /// </summary>
    private static void AddBag(Model m, Vector3 foot)
    {
        m.Turned(foot, Substances.Paint(0xFF8A24), [(0.07f, 0), (0.11f, 0.06f), (0.1f, 0.16f), (0.09f, 0.17f)]);
        m.Tube(10, Substances.Iron, t => foot + V(0.09f * Cos(t * Pi), 0.17f + 0.1f * Sin(t * Pi), 0), _ => 0.008f, 5);
    }

    private static Model BareTree()
    {
        var m = new Model();
        var bark = Substances.Wood(0x4C3C48);
        void Grow(Vector3 from, Vector3 way, float length, float radius, int level)
        {
            var to = from + way * length;
            // The middle point is pushed aside by a share of the length, so long boughs bend more.
            // The tip keeps 0.62 of the radius and the next bough starts with 0.6, which hides the
            // joint.
            m.Bough(bark, radius, radius * 0.62f, from, Mix(from, to, 0.5f) + AnyDirection() * length * 0.08f, to);
            foreach (var turn in Steps(level == 0 ? 0 : 3))
            {
                // Each level passes on one less, and level 0 asks for no steps, which ends the
                // recursion. Starting at 5 gives 1 + 3 + 9 + 27 + 81 + 243 = 364 boughs, so one
                // more level would triple the last number.
                Grow(to, Unit(way + Around(turn + Rand(0, 0.3f), 0.8f, 0.15f)), length * Rand(0.6f, 0.8f), radius * 0.6f, level - 1);
            }
        }

        // The trunk starts 0.2 below the ground, so its foot stays hidden when the tree is planted
        // at a lean.
        Grow(Up(-0.2f), Unit(V(Spread(0.1f), 1, Spread(0.1f))), 2.3f, 0.22f, 5);
        return m;
    }
}
