using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A bear at the rapids in the blue hour, and the salmon that leap past it.</summary>
internal sealed class BearRiver() : WorldPainting("usa_10", "The bear at the river")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.1f, 0), V(0.1f, 2.05f, 10), 54);
        w.Weather = Weather.Day with
        {
            Sun = (-128, 26),
            CloudSeed = 28,
            SoftClouds = true,
            Sunlight = (Pigment)0xFFD8B8 * 1.15f,
            Skylight = (Pigment)0x90A8E0 * 0.95f,
            Sky = [0xF8CCB8, 0xC8B8D8, 0x7890C8, 0x3C5C9C],
            CloudLit = 0xF8C8C8,
            CloudShade = 0x7880B0,
            Haze = 0xA0B0D0,
            Visibility = 420,
        };
        var rock = Substances.Rock(0x4C5060, 0x98A0AC, 1.6f);
        w.Land(2, 700, rock with { Pattern = s => Blend(rock.Pattern!(s), Grounds.Grass(s.P) * 0.8f, Ramp(0.75f, 1.2f, s.P.Y)) }, Height, 380);
        var pool = Substances.Water(0x2C6484, 0.8f, 0.07f) with { Mirror = 0.3f };
        w.Sheet(300, 300, pool with { Pattern = s => Blend(pool.Pattern!(s), 0xF4FAFF, Ramp(0.5f, 0.72f, Rough(s.P.X * 2.2f, s.P.Z * 1.2f, 5) + 0.35f * Bell(s.P.Z - 9.6f, 1.5f))) },
            (u, v) => V((u - 0.5f) * (10 + v * 60), Surface((u - 0.5f) * (10 + v * 60), 3 + 40 * v * v), 3 + 40 * v * v));
        foreach (var t in Steps(70))
        {
            w.Puff(V(Spread(6), 0.3f + Rand(0, 0.4f), 9.4f + Spread(0.5f)), Rand(0.2f, 0.5f), 0.5f);
        }

        var boulder = Grounds.Boulder(0x484C58, 0x98A0A8);
        foreach (var place in w.Scatter(240, 4.5f, 30).Where(p => p.Y is > -0.5f and < 0.35f))
        {
            w.Plant(boulder, place, Rand(0.25f, 0.8f));
        }

        Trees.Wood(w, w.Scatter(700, 34, 260).Where(p => p.Y > 0.7f), () => Trees.Fir(), Trees.Firs, 0.9f);
        Trees.Wood(w, [w.On(-8.5f, 15), w.On(9, 16.5f), w.On(11.5f, 14)], () => Trees.Fir(), Trees.Firs, 0.62f);
        Blooms.Meadow(w, w.Scatter(2600, 4, 20).Where(p => p.Y > 0.6f), 0.2f, 0.6f, lupins: true);
        w.Put(Bear(), V(-1.35f, -0.42f, 7.7f), 1.35f, 12);
        foreach (var (x, y, z, turn, roll) in new[] { (1.45f, 1.1f, 7.6f, 14f, 48f), (2.75f, 0.85f, 8.4f, -10, 62), (1.9f, 0.16f, 6.2f, 25, -32) })
        {
            w.Put(Salmon(), V(x, y, z), 0.72f, turn, roll: roll);
            for (var i = 0; i < 60; i++)
            {
                var drop = InDisc(0.45f);
                w.Ball(V(x + drop.X - 0.2f, y - Rand(0.1f, 0.7f), z + drop.Z), Rand(0.006f, 0.022f), new Substance { Colour = 0xFFFFFF, Glow = 0.2f }, 5);
            }
        }

        foreach (var t in Steps(60))
        {
            w.Puff(V(Spread(30), Rand(0.6f, 3), 26 + t * 70), Rand(2, 5), 0.08f);
        }
    }

    private static float Height(float x, float z) =>
        Ramp(3.4f, 7, Abs(x - 0.8f * Sin(z * 0.2f)) + 2 * (Rough(x * 0.4f, z * 0.4f) - 0.5f)) * 1.9f - 0.8f + Ramp(30, 130, z + Abs(x)) * 34 * Rough(x * 0.012f + 4, z * 0.012f)
        + Ramp(9, 10.4f, z) * 0.6f;

    /// <summary>Calm below, a low fall, and the upper river behind it.</summary>
    private static float Surface(float x, float z) => Ramp(9.1f, 10.2f, z + 0.5f * Sin(x * 1.3f)) * 0.75f + 0.05f * (Rough(x * 2, z * 2) - 0.5f);

    private static Model Salmon() => Creatures.Fish(0.13f, 0.075f, p => Blend(Blend(0xE8E4E0, 0xE86858, Ramp(-0.06f, 0.03f, p.Y)), 0x4C6470, Ramp(0.04f, 0.1f, p.Y)), 0x986860, 0.07f);

    /// <summary>A brown bear on all fours, its head low over the water.</summary>
    private static Model Bear()
    {
        var m = new Model();
        var fur = Substances.Patterned(s => Blend(0x54341C, 0xA87040, Rough(s.P * V(9, 5, 9), 4) + s.Normal.Y * 0.25f)) with { Relief = p => 0.03f * Rough(p * V(16, 7, 16), 3) };
        m.Egg(V(-0.34f, 0.9f, 0), V(0.56f, 0.48f, 0.44f), fur, 30);
        m.Egg(V(0.2f, 0.96f, 0), V(0.54f, 0.47f, 0.42f), fur, 30);
        m.Egg(V(0.36f, 1.24f, 0), V(0.32f, 0.22f, 0.28f), fur, 24);
        m.Egg(V(0.62f, 1.1f, -0.08f), V(0.36f, 0.33f, 0.33f), fur, 26);
        using (m.At(V(0.93f, 1.08f, -0.2f), 34, roll: 10))
        {
            m.Egg(Origin, V(0.29f, 0.285f, 0.3f), fur, 30);
            foreach (var side in BothSides)
            {
                m.Egg(V(0.05f, -0.07f, side * 0.17f), V(0.17f, 0.17f, 0.13f), fur, 20);
                m.Egg(V(-0.05f, 0.26f, side * 0.21f), V(0.055f, 0.1f, 0.095f), fur, 16);
                m.Egg(V(-0.02f, 0.26f, side * 0.205f), V(0.045f, 0.065f, 0.06f), 0x7A5030, 12);
                m.Ball(V(0.245f, 0.07f, side * 0.125f), 0.034f, 0x120C08, 14);
                m.Ball(V(0.268f, 0.085f, side * 0.138f), 0.012f, 0xFFFFFF, 8);
            }

            m.Egg(V(0.29f, -0.08f, 0), V(0.19f, 0.115f, 0.13f), 0xC89868, 22);
            m.Egg(V(0.46f, -0.03f, 0), V(0.04f, 0.042f, 0.06f), Substances.Paint(0x18120E, 0.8f), 14);

            // Lips that run back along the muzzle and turn up at their ends, and the cleft below the nose.
            Vector3 Lip(float around, float y) => V(0.29f, -0.08f, 0) + V(0.19f * Cos(around), 0, 0.13f * Sin(around)) * MathF.Sqrt(1 - y * y) * 1.02f + Up(0.115f * y);
            m.Tube(24, 0x2C1A12, t => Lip((t - 0.5f) * 2.3f, -0.5f + 0.35f * Pow(Abs(2 * t - 1), 3)), t => 0.011f - 0.005f * Pow(Abs(2 * t - 1), 4), 7);
            m.Tube(6, 0x2C1A12, t => Lip(0, -0.5f + 0.7f * t), _ => 0.008f, 7);
        }

        foreach (var (x, z, step) in new[] { (0.52f, -0.24f, 0.12f), (0.46f, 0.24f, -0.05f), (-0.56f, -0.25f, -0.06f), (-0.66f, 0.25f, 0.02f) })
        {
            m.Egg(V(x, 0.84f, z * 0.8f), V(0.33f, 0.4f, 0.27f), fur, 22);
            m.Bough(fur, 0.23f, 0.15f, V(x, 0.9f, z), V(x + step * 0.5f, 0.5f, z), V(x + step, -0.1f, z));
        }

        return m;
    }
}
