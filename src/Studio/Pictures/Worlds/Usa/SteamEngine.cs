using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>A steam engine waits at a small station among flowers.</summary>
internal sealed class SteamEngine() : WorldPainting("usa_11", "All aboard")
{
    protected override void Compose(World w)
    {
        w.Look(V(-4.6f, 2, 0), V(-0.6f, 3, 14), 60);
        w.Weather = Weather.Golden with { Sun = (-120, 30), CloudSeed = 5, SoftClouds = true, Cover = 0.3f, Visibility = 3000 };
        w.Land(3, 2500, Grounds.Alpine(330, 420, p => Blend(0xD8A850, 0xA8B048, Turbulence.Rough(p * 0.1f))),
            (x, z) => Grounds.Range(x, z, 200, 1500, 430, 7.7f), 300);
        w.Box(V(0, -0.05f, 20), 3.6f, 0.16f, 80, Substances.Stones(0x7C7068, 0xB0A494, 0.14f));
        foreach (var z in Every(0.62f, 1, 60))
        {
            w.Box(V(0, 0.1f, z), 2.5f, 0.1f, 0.26f, Substances.Timber);
        }

        foreach (var side in BothSides)
        {
            w.Box(V(side * 0.78f, 0.2f, 30), 0.08f, 0.12f, 60, Substances.Paint(0x98A0A8, 0.9f));
        }

        using (w.At(V(0, 0.32f, 10.4f), 90))
        {
            AddEngine(w);
        }

        foreach (var t in Steps(4))
        {
            using var coach = w.At(V(0, 0.32f, 22.5f + t * 4 * 9.6f));
            w.Cushion(Up(2), V(1.35f, 1.25f, 4.5f), Substances.Paint(t is > 0.2f and < 0.3f ? 0x2C6C50 : 0xB83028, 0.5f), 0.2f);
            w.Cushion(Up(3.35f), V(1.25f, 0.25f, 4.5f), 0x38343C, 0.4f);
            foreach (var z in Every(1.15f, -3.6f, 3.7f))
            {
                w.Box(V(-1.33f, 2, z), 0.08f, 0.75f, 0.72f, Substances.Glowing(0xFFD890, 0.7f));
            }
        }

        Outdoors.Plume(w, V(0, 4.6f, 7.6f), V(5, 12, 17), 2.4f);
        AddStation(w);
        Trees.Wood(w, [V(10, 0, 24), V(14, 0, 34), V(9, 0, 42), V(17, 0, 26)], () => Trees.Broadleaf(0.14f), Trees.Autumn, 0.85f);
        Trees.Wood(w, w.Scatter(420, 55, 420).Where(p => Abs(p.X) > 9), () => Trees.Fir(), Trees.Firs, 1);
        Blooms.Meadow(w, w.Scatter(12000, 3.5f, 40).Where(p => Abs(p.X) > 2.15f), 0.3f, 0.8f);
        AddLuggage(w, V(-3.7f, 0, 7.4f));
        Creatures.Flock(w, 0.53f, 0.13f, 30, 4);
    }

    /// <summary>Seen from in front, its boiler along x and its front to the left of the frame's eye.</summary>
    private static void AddEngine(World w)
    {
        Substance iron = Substances.Paint(0x2C3440, 0.7f), red = Substances.Paint(0xC42C20, 0.6f), brass = Substances.Gold;
        w.Rod(V(-3.4f, 2.15f, 0), V(2.6f, 2.15f, 0), 0.92f, iron, sides: 36);
        foreach (var x in new[] { -3.1f, -1.4f, 0.3f, 1.9f })
        {
            w.Rod(V(x - 0.05f, 2.15f, 0), V(x + 0.05f, 2.15f, 0), 0.945f, brass, sides: 36);
        }

        w.Rod(V(2.6f, 2.15f, 0), V(3.1f, 2.15f, 0), 0.98f, iron, sides: 36);
        using (w.At(V(3.1f, 2.15f, 0), roll: -90))
        {
            w.Turned(Origin, iron, [(0.98f, 0), (0.9f, 0.06f), (0.5f, 0.13f), (0, 0.16f)]);
            w.Ring(Up(0.1f), 0.5f, 0.09f, red);
            w.Ring(Up(0.05f), 0.78f, 0.03f, brass);
            w.Ball(Up(0.2f), 0.1f, brass);
            foreach (var turn in Steps(10))
            {
                w.Ball(Around(turn, 0.9f, 0.08f), 0.045f, brass, 8);
            }
        }

        w.Turned(V(2.3f, 2.95f, 0), iron, [(0.26f, 0), (0.24f, 0.7f), (0.55f, 1.3f), (0.5f, 1.5f), (0.34f, 1.62f)]);
        w.Turned(V(0.9f, 2.95f, 0), brass, [(0.36f, 0), (0.38f, 0.35f), (0.3f, 0.6f), (0, 0.7f)]);
        w.Turned(V(-0.7f, 2.95f, 0), iron, [(0.34f, 0), (0.35f, 0.3f), (0.22f, 0.5f), (0, 0.56f)]);
        w.Box(V(2.95f, 3.2f, 0), 0.5f, 0.62f, 0.6f, red);
        using (w.At(V(3.22f, 3.52f, 0), roll: -90))
        {
            w.Drum(Origin, 0.27f, 0.06f, brass);
            w.Drum(Up(0.03f), 0.22f, 0.06f, Substances.Glowing(0xFFF0B0, 2));
        }

        w.Bough(brass, 0.05f, 0.05f, V(0.1f, 3, 0), V(0.1f, 3.3f, 0));
        w.Turned(V(0.1f, 3.25f, 0), brass, [(0.2f, 0), (0.13f, 0.16f), (0, 0.27f)]);
        w.Box(V(-4.5f, 1.25f, 0), 2.2f, 2.6f, 2.3f, red);
        w.Cushion(V(-4.5f, 3.95f, 0), V(1.45f, 0.14f, 1.45f), iron, 0.4f);
        foreach (var side in BothSides)
        {
            w.Box(V(-4.4f, 2.5f, side * 1.12f), 1.1f, 0.85f, 0.1f, Substances.Glowing(0xFFD080, 0.8f));
            w.Box(V(-0.4f, 1.22f, side * 1.15f), 6.6f, 0.1f, 0.5f, red);
            foreach (var (x, radius) in new[] { (-2.9f, 0.72f), (-1.2f, 0.72f), (0.5f, 0.72f), (2, 0.4f), (2.95f, 0.4f) })
            {
                using var wheel = w.At(V(x, radius, side * 0.86f), tilt: 90);
                w.Ring(Origin, radius - 0.06f, 0.065f, iron, 36);
                w.Drum(Up(-0.06f), 0.15f, 0.12f, red);
                foreach (var turn in Steps(12))
                {
                    w.Rod(Origin, Around(turn, radius - 0.06f), 0.03f, red);
                }
            }

            w.Beam(V(-2.9f, 0.66f, side * 1.02f), V(0.5f, 0.66f, side * 1.02f), 0.12f, Substances.Paint(0xC8D0D8, 0.9f));
            using (w.At(V(1.7f, 0.95f, side * 1.02f), roll: -90))
            {
                w.Drum(Origin, 0.3f, 1.2f, iron);
                w.Drum(Up(1.2f), 0.22f, 0.05f, brass);
                w.Ring(Up(0.06f), 0.3f, 0.025f, brass);
                w.Ring(Up(1.14f), 0.3f, 0.025f, brass);
            }

            w.Beam(V(0.5f, 0.66f, side * 1.02f), V(1.8f, 0.92f, side * 1.02f), 0.08f, Substances.Paint(0xC8D0D8, 0.9f));
        }

        // The cowcatcher.
        w.Box(V(3.35f, 0.85f, 0), 0.25f, 0.3f, 2.3f, red);
        static Vector3 Toe(float z) => V(4.4f - 0.75f * Abs(z), 0.16f, z * 1.08f);
        foreach (var z in Every(0.2f, -1, 1.05f))
        {
            w.Beam(V(3.45f, 0.98f, z), Toe(z), 0.075f, red);
        }

        foreach (var side in BothSides)
        {
            w.Beam(Toe(0), Toe(side * 1.04f), 0.12f, red);
            w.Beam(V(3.45f, 1, side), V(3.2f, 0.3f, side), 0.09f, red);
        }
    }

    /// <summary>A barrow with trunks and a milk churn, waiting to be loaded.</summary>
    private static void AddLuggage(World w, Vector3 foot)
    {
        using var frame = w.At(foot, -28);
        w.Box(Up(0.55f), 2, 0.08f, 1, Substances.Planks(0.2f, false, 0xC89048));
        foreach (var (x, z) in new[] { (-0.7f, -0.5f), (0.7f, -0.5f), (-0.7f, 0.5f), (0.7f, 0.5f) })
        {
            using var wheel = w.At(V(x, 0.3f, z), tilt: 90);
            w.Ring(Origin, 0.27f, 0.04f, Substances.Paint(0x2C6C50));
            w.Drum(Up(-0.03f), 0.06f, 0.06f, Substances.Gold);
        }

        w.Bough(Substances.Iron, 0.03f, 0.03f, V(-0.95f, 0.6f, 0), V(-1.3f, 0.9f, 0), V(-1.5f, 1.3f, 0));
        foreach (var (x, y, z, width, height, colour) in new[]
        {
            (-0.4f, 0.63f, 0f, 1f, 0.55f, 0x2C5C7C), (-0.5f, 1.18f, 0.05f, 0.75f, 0.35f, 0xC4452C), (0.55f, 0.63f, -0.1f, 0.7f, 0.42f, 0xE0B048),
        })
        {
            w.Box(V(x, y, z), width, height, 0.62f, Substances.Paint(colour, 0.4f));
            foreach (var strap in BothSides)
            {
                w.Box(V(x + strap * width * 0.3f, y, z), 0.07f, height + 0.012f, 0.64f, Substances.Wood(0x6A4020));
            }
        }

        foreach (var (x, z) in new[] { (1.7f, -0.1f), (2.2f, 0.35f) })
        {
            w.Turned(V(x, 0, z), Substances.Paint(0xC8D0D8, 0.8f), [(0.24f, 0), (0.25f, 0.5f), (0.13f, 0.72f), (0.17f, 0.86f), (0, 0.88f)]);
        }
    }

    private static void AddStation(World w)
    {
        using var frame = w.At(V(-8.6f, 0, 18), -78);
        w.Box(V(0, 0, -2.4f), 26, 0.75f, 4, Substances.Planks(0.3f, false, 0xC09060));
        using (w.At(V(0, 0.75f, 2.4f)))
        {
            w.Put((House.Boarded(0xF4D888) with { Floors = 1, Width = 11, Depth = 5, Roofline = Roofline.Eaves, Roof = Substances.Tiles(0x9C4034), Overhang = 0.9f, Flowers = Trees.Bush(1.2f) }).Build(), Origin);
        }

        w.Box(V(0, 3.9f, -2), 13, 0.14f, 3.6f, Substances.Planks(0.3f, false, 0x9C4034));
        foreach (var x in Every(3.1f, -6.2f, 6.3f))
        {
            w.Rod(V(x, 0.75f, -3.5f), V(x, 3.9f, -3.5f), 0.09f, Substances.White);
        }

        w.Put(Outdoors.Bench(Substances.Paint(0x2C6C50)), V(2.4f, 0.75f, -1), 1.1f, 0);
        foreach (var (index, x) in new[] { -4.2f, -2.6f, 0.4f, 4.9f }.Index())
        {
            w.Put(Creatures.Villager(index + 1), V(x, 0.75f, -2.6f), 1.05f, 30 - index * 25, Cycle<Pigment>([0xE8B030, 0x2C7CA8, 0xD83A34, 0x50885C], index));
        }

        w.Box(V(-5.2f, 0.75f, -1.6f), 0.9f, 0.5f, 0.55f, Substances.Wood(0x8C4C28));
        w.Box(V(-5.1f, 1.25f, -1.6f), 0.65f, 0.35f, 0.45f, 0x2C5C6C);
    }
}
