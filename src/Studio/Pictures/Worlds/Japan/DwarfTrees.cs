/*
 * Builds a scene of nine miniature trees in pots on two shelves, with raked gravel, stones and a
 * wall behind them. Compose does the placing; each row of its tree table names the method that
 * models the tree, then the colours of crown and glaze. A pot and its tree are put inside one
 * temporary frame, so that they move and turn together. The tree methods only return models, and
 * get their foliage through Cloud.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Very old, very small trees in glazed bowls, before a garden of raked gravel.</summary>
internal sealed class DwarfTrees() : WorldPainting("japan_11", "The garden of dwarf trees")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.05f, -3.3f), V(0, 1.2f, 0.6f), 57);
        w.Weather = Weather.Day with { Sun = (-132, 46), CloudSeed = 3, SoftClouds = true, Skylight = (Pigment)0xE0E4F8 * 0.78f };
        w.Level(0, Substances.Patterned(s =>
        {
            // Lines are raked straight, and in rings round each stone.
            var rings = Min(Hypot(s.P.X + 2.4f, s.P.Z - 5.4f), Hypot(s.P.X - 2.9f, s.P.Z - 6.6f));
            // Within 1.5 of the nearer centre the ripple follows that distance, elsewhere it
            // follows Z; a factor of 34 repeats the lines about every 0.18. The two centres are
            // the places of the first two boulders below, so move them together. The third boulder
            // is only 1.08 from the second and stands inside its rings.
            return (Pigment)0xD8D0BC * (0.8f + 0.16f * Sin((rings < 1.5f ? rings : s.P.Z) * 34) + 0.12f * Wobble(s.P * 30));
        }), 400);
        var boulder = Grounds.Boulder(0x5C6058, 0xA8A89C);
        w.Put(boulder, V(-2.4f, 0, 5.4f), 0.85f, 20);
        w.Put(boulder, V(2.9f, 0, 6.6f), 0.7f, 130);
        w.Put(boulder, V(3.8f, 0, 7.2f), 0.45f, 70);
        w.Box(V(0, 0, 10.5f), 40, 2.2f, 0.4f, Substances.Plaster(0xF0E0C0));
        w.Flat(Substances.Tiles(0x485870, 0.22f), V(-20, 2.15f, 9.9f), V(20, 2.15f, 9.9f), V(20, 2.6f, 10.6f), V(-20, 2.6f, 10.6f));
        Trees.Wood(w, Every(3.1f, -14, 14).Select(x => V(x, 0, 13.5f + Spread(1))), () => Trees.Broadleaf(0.09f, 1.1f, pointed: true), [0xE8483C, 0x7CA83C, 0xF09030, 0x5C9440], 0.5f);
        var moss = Trees.Bush(0, 0.06f);
        foreach (var x in Every(1.1f, -9, 9))
        {
            w.Plant(moss, V(x, 0, 9.6f), 0.55f, Pick(Trees.Greens));
        }

        // Two shelves, one behind and above the other.
        foreach (var (y, z, depth) in new[] { (0.62f, 0.1f, 0.85f), (1.02f, 1.2f, 0.8f) })
        {
            // The board is 0.07 thick and lies on legs of height y, so its top is at 0.69 in front
            // and 1.09 behind. What stands on the shelves repeats these heights as plain numbers
            // and must follow if a shelf is moved.
            w.Box(V(0, y, z), 7, 0.07f, depth, Substances.Planks(0.28f, false, 0xB88858));
            foreach (var x in Every(1.9f, -2.85f, 2.9f))
            {
                w.Box(V(x, 0, z), 0.11f, y, depth * 0.8f, Substances.Wood(0x8C6040));
            }
        }

        (Func<Pigment, Model> Tree, Pigment Crown, Pigment Glaze)[] trees =
        [
            (Pine, 0x3C7848, 0x2C5C9C), (Spreading, 0xE0402C, 0x486858), (Blossoming, 0xF8A0C0, 0xE8E0D0), (Cascade, 0x4C8850, 0x8C3C30), (Spreading, 0xF4B02C, 0x3C4880),
            (Grove, 0x74B040, 0x6C4C3C), (Blossoming, 0xC890F0, 0x28706C), (Pine, 0x4C8048, 0xB0482C), (Spreading, 0x80B838, 0xE0C890),
        ];
        foreach (var (index, (tree, crown, glaze)) in trees.Index())
        {
            // The first five rows of the table go on the front shelf, the other four on the back
            // one. Index 4 gives X = -2.05 + 4 * 1.02 = 2.03, and index 5 starts again at -1.65. A
            // longer table would carry on to the right along the back shelf.
            var (x, y, z) = index < 5 ? (-2.05f + index * 1.02f, 0.69f, 0.05f) : (-1.65f + (index - 5) * 1.1f, 1.09f, 1.2f);
            // The frame lasts until the end of this pass of the loop, so the pot stands at its
            // origin and the tree straight above.
            using var pot = w.At(V(x, y, z), Spread(8));
            AddPot(w, glaze, index % 3);
            // The tree starts at 0.13, below the top of the moss at 0.185, which hides the cut end
            // of the trunk.
            w.Put(tree(crown), Up(0.13f), index < 5 ? 1.08f : 1.15f, tint: crown);
        }

        var flowers = Blooms.Pot();
        foreach (var x in Every(0.62f, -3.1f, 3.2f))
        {
            // The front shelf ends at Z = 0.1 - 0.425 = -0.325, so these stand on the ground just
            // before it.
            w.Plant(flowers, V(x, 0, -0.42f + Spread(0.06f)), 0.62f, Pick(Blooms.Potted), 0);
        }

        w.Drum(V(2.35f, 0.69f, -0.18f), 0.07f, 0.13f, Substances.Paint(0x3C6C8C, 0.7f), 0.085f);
        w.Turned(V(-2.6f, 0.69f, -0.14f), Substances.Gold, [(0.12f, 0), (0.13f, 0.12f), (0.07f, 0.2f), (0.06f, 0.21f)]);
        // The spout begins 0.1 from the axis of the can and 0.07 above its foot, inside the body's
        // radius of about 0.126, so that no gap shows where they join.
        w.Bough(Substances.Gold, 0.02f, 0.012f, V(-2.5f, 0.76f, -0.16f), V(-2.36f, 0.84f, -0.18f), V(-2.26f, 0.96f, -0.2f));
        Creatures.Flutter(w, 0.42f, 0.2f, 2.6f, 0.16f, 0xFFB020);
        Creatures.Flutter(w, 0.86f, 0.3f, 3, 0.16f, 0x60A8F0);
    }

    private static void AddPot(World w, Pigment glaze, int kind)
    {
        var clay = Substances.Patterned(s => glaze * (0.8f + 0.3f * Rough(s.P * 12, 3)), 0.85f);
        if (kind == 1)
        {
            // The outline climbs to the rim at 0.33 and then turns back inwards and down, which
            // gives the bowl an inner edge for the moss to fill.
            w.Turned(Origin, clay, [(0.2f, 0), (0.27f, 0.05f), (0.3f, 0.14f), (0.33f, 0.155f), (0.29f, 0.15f), (0.2f, 0.12f)]);
        }
        else
        {
            w.Cushion(Up(0.085f), V(0.37f, 0.07f, 0.23f), clay, 0.25f);
            w.Cushion(Up(0.145f), V(0.4f, 0.016f, 0.26f), clay, 0.25f);
            foreach (var (x, z) in new[] { (-0.28f, -0.16f), (0.28f, -0.16f), (-0.28f, 0.16f), (0.28f, 0.16f) })
            {
                w.Box(V(x, 0, z), 0.08f, 0.04f, 0.06f, clay);
            }
        }

        w.Egg(Up(0.14f), V(0.31f, 0.045f, 0.19f), Substances.Mottled(0x3C6C28, 0x88A840, 22) with { Relief = p => 0.02f * Rough(p * 40) }, 22);
    }

    private static Substance Bark { get; } = Substances.Wood(0x7C5C44, 4);

    /// <summary>Flat clouds of leaves on a bent trunk.</summary>
    private static void Cloud(Model m, Vector3 middle, float radius, bool flowers = false)
    {
        // Everything put while this frame is open is scaled by the radius, and flattened to 0.55
        // of it in height. The offset below is scaled too: for a radius of 0.16, -0.45 lowers the
        // bush by only 0.04.
        using var cloud = m.Stretched(middle, V(radius, radius * 0.55f, radius));
        m.Put(Trees.Bush(0, flowers ? 0.1f : 0.085f, pointed: !flowers), Up(-0.45f));
    }

    private static Model Pine(Pigment crown)
    {
        var m = new Model();
        m.Bough(Bark, 0.06f, 0.018f, Up(-0.02f), V(0.1f, 0.14f, 0), V(-0.06f, 0.32f, 0.02f), V(0.05f, 0.5f, 0), V(0, 0.66f, 0));
        foreach (var (x, y, z, radius) in new[] { (0.24f, 0.24f, -0.03f, 0.16f), (-0.25f, 0.34f, 0.02f, 0.17f), (0.2f, 0.46f, 0.04f, 0.14f), (-0.1f, 0.55f, -0.05f, 0.12f), (0.01f, 0.7f, 0, 0.14f) })
        {
            // Each bough leaves the middle line of the trunk 0.06 below its end, so it rises a
            // little on its way out to its cloud.
            m.Bough(Bark, 0.022f, 0.01f, V(0, y - 0.06f, 0), V(x * 0.5f, y - 0.04f, z), V(x, y, z));
            Cloud(m, V(x, y + 0.03f, z), radius);
        }

        return m;
    }

    private static Model Spreading(Pigment crown) => Branching(0.2f, flowers: false);

    private static Model Blossoming(Pigment crown) => Branching(0.17f, flowers: true);

    /// <summary>
    /// The shared shape of two kinds of tree, which differ in the size of the clouds and in whether
    /// they bear flowers.
    /// </summary>
    private static Model Branching(float radius, bool flowers)
    {
        var m = new Model();
        m.Bough(Bark, 0.065f, 0.03f, Up(-0.02f), V(-0.05f, 0.13f, 0), V(0.04f, 0.28f, 0));
        foreach (var turn in Steps(7))
        {
            // Steps gives 0, 1/7 and so on up to 6/7, so no branch falls on the first one again.
            // Fract scatters the heights between 0.42 and 0.58 in the same way each time: turn 1/7
            // gives about 0.495.
            var tip = Around(turn, 0.26f, 0.42f + 0.16f * Fract(turn * 3.3f));
            m.Bough(Bark, 0.026f, 0.01f, V(0.03f, 0.26f, 0), tip * V(0.5f, 0.8f, 0.5f), tip);
            Cloud(m, tip, radius, flowers);
        }

        // One more cloud closes the top, over the hollow that the ring of branches leaves.
        Cloud(m, Up(0.66f), radius * 1.05f, flowers);
        return m;
    }

    /// <summary>A trunk that leans over the rim and hangs down beside its pot.</summary>
    private static Model Cascade(Pigment crown)
    {
        var m = new Model();
        // The course climbs to 0.3, crosses to the side and sinks back to the height of its own
        // root.
        m.Bough(Bark, 0.06f, 0.02f, Up(-0.02f), V(0.02f, 0.2f, 0), V(0.2f, 0.3f, -0.04f), V(0.36f, 0.18f, -0.1f), V(0.42f, 0, -0.14f));
        foreach (var (x, y, z, radius) in new[] { (0.02f, 0.32f, 0, 0.15f), (-0.16f, 0.24f, 0.02f, 0.12f), (0.22f, 0.36f, -0.05f, 0.13f), (0.36f, 0.22f, -0.12f, 0.12f), (0.43f, 0.04f, -0.15f, 0.11f) })
        {
            Cloud(m, V(x, y, z), radius);
        }

        return m;
    }

    private static Model Grove(Pigment crown)
    {
        var m = new Model();
        foreach (var (x, z, height) in new[] { (-0.22f, 0.02f, 0.5f), (-0.07f, -0.06f, 0.72f), (0.08f, 0.05f, 0.58f), (0.22f, -0.02f, 0.44f) })
        {
            m.Bough(Bark, 0.028f, 0.01f, V(x, -0.02f, z), V(x + 0.02f, height * 0.5f, z), V(x, height, z));
            // Each trunk carries two clouds, the wider at 72 percent of its height and the smaller
            // at its tip.
            Cloud(m, V(x, height * 0.72f, z), 0.12f);
            Cloud(m, V(x, height, z), 0.1f);
        }

        return m;
    }
}
