/*
 * Paints a tree-lined path in low sun. Middle gives the path's centre at any z and Aside the
 * distance from it, and nearly everything follows these two: paving, avenue trees, lampposts,
 * walkers, fallen leaves and flowers. Bench, bicycle and cart have fixed places instead, so check
 * them after bending the path. MapleLeaf builds the small leaf models that Compose scatters on the
 * ground and in the air, and AddCart builds the pumpkin cart.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Low sun falls through an avenue in autumn, on a bench and a cart of pumpkins.</summary>
internal sealed class AutumnAvenue() : WorldPainting("gardens_4", "The golden avenue")
{
    protected override void Compose(World w)
    {
        w.Look(V(0.3f, 1.7f, 0), V(0, 2.9f, 20), 60);
        w.Weather = Weather.Golden with
        {
            Sun = (-118, 33),
            Skylight = (Pigment)0xE0E0F0 * 0.7f,
            Sky = Weather.Day.Sky,
            Haze = 0xFFE0A0,
            Visibility = 900,
            Beams = (0.018f, 40),
        };
        var cobbles = Substances.Stones(0x8C8078, 0xC8B8A0, 0.24f);
        // Calls the stones' own pattern function within 1.7 of the centre and grass beyond. The !
        // merely silences the null warning: a substance without a Pattern would throw here.
        w.Level(0, Substances.Patterned(s => Aside(s.P) < 1.7f ? cobbles.Pattern!(s) : Grounds.Grass(s.P)));

        var near = Several(4, () => Trees.Broadleaf(0.1f, 1.15f, 0.7f, pointed: true));
        var count = 0;
        foreach (var z in Every(7.5f, 12, 50))
        {
            foreach (var side in BothSides)
            {
                // The offset of side * 1.5 in z staggers each pair by 3, so the two rows do not
                // stand exactly opposite. The counter runs on across both loops, giving successive
                // trees successive colours.
                w.Plant(Pick(near), V(Middle(z) + side * 5.2f, 0, z + side * 1.5f), 0.98f, Cycle(Trees.Autumn, count++));
            }
        }

        // Keeps the woods off the path and away from the house at z = 62 that closes the view.
        Trees.Wood(w, w.Scatter(110, 48, 130).Where(p => p.Z > 72 || Aside(p) > 9), () => Trees.Broadleaf(), Trees.Autumn);
        w.Put((House.Timbered() with { Floors = 2, Width = 7.8f, Pitch = 1.1f, Wall = Substances.Plaster(0xFAF0DC) })
            .Build(), V(Middle(60), 0, 62), 0.9f);

        Trees.Wood(w, w.Scatter(260, 90, 170), () => Trees.Fir(), Trees.Firs);

        // ToArray builds each leaf model once; a lazy query would build them anew whenever it was
        // read.
        var leaves = Trees.Autumn.Select(MapleLeaf).ToArray();
        // On the paving about 12 leaves in 100 stay. The chance rises from 0.8 off the centre and
        // passes 1 before 2.2, beyond which all are kept.
        foreach (var place in w.Scatter(26000, 2.5f, 45).Where(p => Chance(0.12f + Ramp(0.8f, 2.2f, Aside(p)))))
        {
            // Leaves grow with distance, from about 0.12 at the front to 0.245 at z = 45, so that
            // far ones still show.
            w.Plant(Pick(leaves), place + Up(Rand(0.02f, 0.08f)), 0.11f + place.Z * 0.003f, lean: 28);
        }

        for (var i = 0; i < 60; i++)
        {
            w.Plant(Pick(leaves), w.InAir(Rand(), Rand(0.05f, 0.55f), Rand(4, 12)), 0.09f, lean: 90);
        }

        Blooms.Meadow(w, w.Scatter(2500, 3, 30).Where(p => Aside(p) > 2), 0, 0.5f);
        var asters = Trees.Bush(1.6f, 0.06f);
        foreach (var place in w.Scatter(130, 9, 45).Where(p => Aside(p) > 4.2f))
        {
            w.Plant(asters, place, 0.8f, Pick<Pigment>([0xA868E8, 0xE83860, 0xFFC828]));
        }

        w.Put(Outdoors.Bench(Substances.Paint(0x1C8C94)), V(-2, 0, 6.8f), 1.05f, -52);
        w.Put(Outdoors.Bicycle(), V(-1.9f, 0, 10.4f), 1, -25, 0xD82828);
        foreach (var z in Every(11, 9, 45))
        {
            Outdoors.Lamppost(w, V(Middle(z) + 2.1f, 0, z + 2), 3);
        }

        Creatures.Crowd(w, [V(Middle(26), 0, 26), V(Middle(26) + 0.6f, 0, 26)]);
        AddCart(w, V(2.75f, 0, 7));
    }

    private static float Middle(float z) => 1.2f * Sin(z * 0.08f) - 0.3f;

    /// <summary>
    /// Measured along x, not square to the path, which is close enough while the bends stay gentle.
    /// </summary>
    private static float Aside(Vector3 p) => Abs(p.X - Middle(p.Z));

    private static Model MapleLeaf(Pigment colour)
    {
        var m = new Model();
        // Five lobes fan out 0.13 of a turn apart, with lengths 0.6, 0.8, 1, 0.8 and 0.6, opposite
        // the stem. Steps and sides are kept low because thousands of leaves are planted.
        foreach (var lobe in Every(1, -2, 2))
        {
            m.Blade(Origin, Around(lobe * 0.13f, 1 - Abs(lobe) * 0.2f), 0.42f, Substances.Leaf(Vary(colour)), 0.08f, steps: 3);
        }

        m.Rod(Origin, V(-0.5f, 0, 0), 0.02f, 0x7A3820, sides: 3);
        return m;
    }

    private static void AddCart(World w, Vector3 foot)
    {
        using var frame = w.At(foot, 25);
        var pumpkin = Fruit.Pumpkin();
        Pigment[] skins = [0xFF7810, 0xFF8C18, 0xF06010, 0xF8E8C0, 0xFFB020, 0x6C9850];
        using (w.At(Up(0.55f)))
        {
            Outdoors.Crate(w, 1.6f, 0.34f, 0.9f, 0x3878B0);
        }

        foreach (var t in Steps(6))
        {
            // Multiplying by 6.1 and not 6 keeps Floor from slipping to the number below through
            // rounding: the last t, 5/6, gives 5.08 and so 5. The remainder by 2 picks the row, at
            // z = -0.2 or 0.2.
            w.Plant(pumpkin, V(Floor(t * 6.1f) / 2 * 0.5f - 0.5f, 0.58f, (Floor(t * 6.1f) % 2 - 0.5f) * 0.4f), 0.22f, Cycle(skins, t * 6.1f), 8);
        }

        foreach (var t in Steps(7))
        {
            w.Plant(pumpkin, V(t * 2.1f - 1.2f, 0, -Rand(0.8f, 1.5f)), Rand(0.15f, 0.3f), Cycle(skins, t * 7.1f), 8);
        }

        foreach (var (x, z, skin) in new[] { (-0.27f, 0, 0xFFB020), (0.24f, 0.08f, 0xF06010), (0, -0.22f, 0xF8E8C0) })
        {
            // Turning by x * 300 gives -81, 72 and 0 degrees, so the three top pumpkins show
            // different sides.
            w.Put(pumpkin, V(x, 0.8f, z), 0.2f, x * 300, skin, tilt: 6);
        }

        w.Beam(V(-0.7f, 0, 0), V(-0.7f, 0.55f, 0), 0.07f, Substances.Timber);
        foreach (var side in BothSides)
        {
            // The hub height of 0.45 matches the ring's 0.42 plus its thickness, so the wheels
            // reach the ground, and 0.54 clears the crate's half depth of 0.45.
            using var wheel = w.At(V(0.2f, 0.45f, side * 0.54f), tilt: 90);
            w.Ring(Origin, 0.42f, 0.035f, Substances.Timber);
            foreach (var turn in Steps(12))
            {
                w.Rod(Origin, Around(turn, 0.42f), 0.018f, 0xE8C070);
            }
        }
    }
}
