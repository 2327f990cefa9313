/*
 * Builds an alpine meadow from near to far: a detailed chalet with its balcony, a village of
 * simpler variants, cows, a fence, woods and flowers, with a cable car overhead. Compose places
 * most things with On, which puts them on the ground shaped by Height. The one chalet description
 * serves both the near house and, through changed copies, the village. AddCableCar strings its
 * cabins along a straight line between two points.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Chalets and cows in a flowering meadow, with a cable car on its way to the peaks.</summary>
internal sealed class HighPasture() : WorldPainting("mountains_3", "High pasture")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.6f, 0), V(0, 6.2f, 60), 58);
        w.Weather = Weather.Day with { Sun = (118, 30), CloudSeed = 16, SoftClouds = true, Visibility = 7000 };
        w.Land(1.5f, 3600, Grounds.Alpine(230, 330), Height, 500);

        var flowers = Trees.Bush(1.4f);
        var chalet = new House
        {
            Width = 10,
            Depth = 9,
            Wall = Substances.Planks(0.28f, false, 0xB8763A),
            Roof = Substances.Tiles(0x8A5A48),
            Trim = Substances.Wood(0xE8C890),
            Pitch = 0.52f,
            Overhang = 1.2f,
            Door = 0x2C8A48,
            Shutters = true,
            Flowers = flowers,
        };
        using (w.At(w.On(-10.5f, 36) + Up(0.6f), -26))
        {
            w.Put(chalet.Build(), Origin);
            // The slab reaches from z = -5.6 to -4.4, just into the wall at -4.5, and its top at
            // 2.9 is where the railing stands.
            w.Box(V(0, 2.75f, -5), 10.4f, 0.15f, 1.2f, Substances.Timber);
            Outdoors.Railing(w, V(-5.1f, 2.9f, -5.55f), V(5.1f, 2.9f, -5.55f), 0.9f, 0.24f, 0.14f, Substances.Wood(0x8A5228));
            foreach (var x in Every(0.5f, -5, 5))
            {
                w.Plant(flowers, V(x, 3.5f, -5.7f), 0.42f, Chance(0.7f) ? 0xF02838 : 0xFF78B0);
            }
        }

        // Runs once per variant, so each draws its own wall, while the with copy leaves the near
        // chalet's description unchanged.
        var village = Several(5, () =>
            (chalet with { Wall = Chance(0.5f) ? chalet.Wall : Substances.Plaster(0xFAF0DC), Roof = Substances.Tiles(0xC05838) }).Build());
        foreach (var t in Steps(16))
        {
            // Fract(t * 5) shuffles the houses sideways as they recede: step 0 has x = 8, step 1
            // about 31.4, step 4 about 26.8.
            w.Put(Pick(village), w.On(8 + Fract(t * 5) * 75, 130 + t * 130) + Up(0.5f), 0.85f, Spread(45));
        }

        w.Put(Landmarks.ClockTower(Substances.Plaster(0xFCF6E8), Substances.Paint(0xB83828), true), w.On(36, 150), 1, 25);

        var cow = Creatures.Cow();
        foreach (var (x, z, turn) in new[] { (4.2f, 15, 140), (8.5f, 21, 15), (0.2f, 24, -20), (14, 34, 190), (5, 42, 30) })
        {
            w.Put(cow, w.On(x, z), 1, turn);
        }

        // Each section is 2.2 deep and the next starts 24 / 11, about 2.18, further on, so they
        // join with a slight overlap while each follows its own bit of ground.
        foreach (var t in Steps(11))
        {
            Outdoors.Railing(w, w.On(-6.5f + t * 5, 9 + t * 24),
                w.On(-6.5f + (t + 0.09f) * 5, 11.2f + t * 24), 1.1f, 3, 0.1f, Substances.Wood(0xA88860));
        }

        Trees.Wood(w, w.Scatter(20000, 210, 1500).Where(p => p.Y < 220 && Rough(p.X * 0.008f, p.Z * 0.008f) > 0.54f), () =>
            Trees.Fir(), Trees.Firs, 1.3f);
        // Leaves a widening gap for the view: at z = 100 trees need x below -22 or above 47.
        Trees.Wood(w, w.Scatter(90, 45, 200).Where(p => p.X < -12 - p.Z * 0.1f || p.X > p.Z * 0.47f), () => Trees.Fir(), Trees.Firs, 1.1f);
        Blooms.Meadow(w, w.Scatter(1500, 3, 11), 0.6f);
        Blooms.Meadow(w, w.Scatter(9000, 10, 70), 0.16f, 0.9f);
        AddCableCar(w, w.InAir(1.1f, 0.02f, 34), w.InAir(0.42f, 0.38f, 700));
    }

    private static float Height(float x, float z) =>
        Ramp(8, 70, z) * (Rough(x * 0.02f, z * 0.02f, 3) - 0.5f) * 7 + Ramp(70, 700, z) * 110 * Rough(x * 0.003f, z * 0.003f)
        + Grounds.Range(x, z, 700, 2300, 760, 7.7f) + 330 * Pow(1 - Hypot(x - 60, z - 2300) / 520, 1.2f);

    private static void AddCableCar(World w, Vector3 from, Vector3 to)
    {
        w.Rod(from, to, 0.035f, Substances.Iron);
        foreach (var (t, colour) in new[] { (0.016f, 0xE02828), (0.075f, 0xFFC020), (0.2f, 0xE02828) })
        {
            // Cars hang at fractions of the cable's length. The frame closes after each pass, so
            // the next one is again measured from the world's origin.
            using var car = w.At(Mix(from, to, t), 30);
            w.Bough(Substances.Iron, 0.08f, 0.08f, Origin, V(0.3f, -0.7f, 0), Up(-1.6f));
            w.Cushion(Up(-2.7f), V(1.25f, 1.2f, 1.25f), Substances.Paint(colour, 0.7f));
            foreach (var side in BothSides)
            {
                // Each box is 2.52 long in a cabin 2.5 wide, so its ends show as panes on opposite
                // faces, with a 0.16 post between neighbours.
                w.Box(V(side * 0.48f, -2.7f, 0), 0.8f, 0.75f, 2.52f, Substances.Paint(0x8CC0E0, 0.9f));
                w.Box(V(0, -2.7f, side * 0.48f), 2.52f, 0.75f, 0.8f, Substances.Paint(0x8CC0E0, 0.9f));
            }
        }
    }
}
