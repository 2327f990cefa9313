using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A bear with her catch at the rapids, two cubs that wait for it, and the salmon that leap past them.</summary>
internal sealed class BearRiver() : WorldPainting("usa_10", "The bear at the river")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 1.95f, 0), V(0.1f, 2.15f, 10), 54);
        w.Weather = Weather.Golden with { Sun = (-128, 30), CloudSeed = 28, SoftClouds = true, Cover = 0.35f, Skylight = (Pigment)0xB4C8F4 * 0.72f, Visibility = 2600 };
        w.Land(2, 2600, Grounds.Alpine(300, 360), Height, 420);
        AddRiver(w);

        var boulder = Grounds.Boulder(0x50545C, 0xA8ACB0);
        foreach (var place in w.Scatter(420, 4.5f, 30).Where(p => p.Y is > -0.5f and < 0.45f))
        {
            w.Plant(boulder, place, Rand(0.25f, 0.8f));
        }

        foreach (var (x, z, size) in new[] { (-4.4f, 9.9f, 0.75f), (-2.6f, 10.3f, 0.5f), (2.3f, 10.1f, 0.5f), (3.9f, 9.8f, 0.9f), (-0.9f, 10.9f, 0.45f) })
        {
            w.Plant(boulder, V(x, Surface(x, z) - 0.12f, z), size);
        }

        AddWoods(w);
        w.Put(Bear(90000, 34), V(-1.25f, -0.28f, 6.9f), 1.2f, 24);
        w.Put(boulder, V(2.35f, -0.05f, 6.6f), 0.95f, 40);
        w.Put(Bear(50000, -34, isCub: true), V(2.3f, 0.56f, 6.5f), 0.62f, 142);
        w.Put(Bear(50000, 38, isCub: true), V(-4.15f, 1.35f, 9.9f), 0.6f, 16);
        foreach (var (x, y, z, turn, roll) in new[] { (0.55f, 1.2f, 9.2f, 14f, 52f), (1.5f, 1.55f, 9.3f, 20, 34) })
        {
            w.Put(Salmon(), V(x, y, z), 0.72f, turn, roll: roll);
            for (var i = 0; i < 90; i++)
            {
                var drop = InDisc(0.4f);
                w.Ball(V(x + drop.X - 0.1f, y - Rand(0.1f, 0.8f), z + drop.Z), Rand(0.005f, 0.02f), new Substance { Colour = 0xFFFFFF, Glow = 0.2f }, 5);
            }
        }
    }

    /// <summary>A river in a valley that opens towards the mountains.</summary>
    private static float Height(float x, float z)
    {
        var aside = Abs(x - 0.8f * Sin(z * 0.2f) - 0.12f * Max(0, z - 14)) - 0.05f * z;
        return Ramp(3.2f, 7, aside + 2 * (Rough(x * 0.4f, z * 0.4f) - 0.5f)) * 1.9f - 0.8f + Ramp(9, 10.4f, z) * 0.6f
            + Ramp(14, 140, aside) * 26 * Rough(x * 0.014f + 4, z * 0.014f) + Grounds.Range(x, z, 200, 1500, 430, 7.7f);
    }

    /// <summary>Calm below, a low fall, and the upper river behind it.</summary>
    private static float Surface(float x, float z) => Ramp(9.1f, 10.2f, z + 0.5f * Sin(x * 1.3f)) * 0.75f + 0.05f * (Rough(x * 2, z * 2) - 0.5f);

    private static void AddRiver(World w)
    {
        var water = Substances.Water(0x28687C, 0.7f, 0.06f) with { Mirror = 0.22f };
        w.Sheet(320, 360, water with { Pattern = s => Blend(water.Pattern!(s), 0xF0F8FC, Foam(s.P)) }, (u, v) =>
        {
            var z = 3 + 90 * v * v * v;
            var x = (u - 0.5f) * (12 + z * 0.9f);
            return V(x, Surface(x, z), z);
        });
        foreach (var t in Steps(60))
        {
            w.Puff(V(Spread(6), 0.15f + Rand(0, 0.3f), 9 + Spread(0.4f)), Rand(0.2f, 0.45f), 0.4f);
        }
    }

    /// <summary>White threads down the fall, a boiling foot, and flakes that drift away from it.</summary>
    private static float Foam(Vector3 p)
    {
        var edge = p.Z + 0.5f * Sin(p.X * 1.3f);
        var fall = Ramp(9, 9.3f, edge) * Ramp(10.5f, 10, edge) * Ramp(0.3f, 0.62f, Rough(p.X * 5, p.Z * 0.8f, 4));
        var foot = Bell(edge - 8.9f, 0.5f) * Ramp(0.25f, 0.5f, Rough(p.X * 3, p.Z * 3, 4));
        var flakes = Ramp(5, 8.6f, edge) * Ramp(9.2f, 8.6f, edge) * Ramp(0.55f, 0.62f, Rough(p.X * 1.1f + 3, p.Z * 2.6f, 5));
        return Min(1, fall + foot + 0.8f * flakes);
    }

    private static void AddWoods(World w)
    {
        bool Dry(Vector3 p) => p.Y > 0.75f;
        Trees.Wood(w, [w.On(-8.2f, 15.5f), w.On(-11, 19), w.On(9.5f, 17)], () => Trees.Fir(), Trees.Firs, 0.6f);
        Trees.Wood(w, [w.On(-6.6f, 21), w.On(8.2f, 24), w.On(12.5f, 21)], () => Trees.Broadleaf(0.13f, 0.75f, pointed: true), [0xF2B828, 0xF6CC30, 0xE89420], 0.6f);
        Trees.Wood(w, w.Scatter(260, 30, 130).Where(p => Dry(p) && Rough(p.X * 0.05f, p.Z * 0.05f) > 0.5f), () => Trees.Broadleaf(0.22f, 0.8f), [0xF2B828, 0xE89420, 0x9CB038, 0xD86020], 0.75f);
        Trees.Wood(w, w.Scatter(700, 34, 420).Where(p => Dry(p) && Rough(p.X * 0.05f, p.Z * 0.05f) < 0.52f), () => Trees.Fir(), Trees.Firs, 0.9f);
        Blooms.Meadow(w, w.Scatter(5000, 4, 24).Where(p => p.Y > 0.5f), 0.25f, 0.7f, lupins: true);
    }

    private static Model Salmon(float bend = 0.07f) => Creatures.Fish(0.13f, 0.075f, p => Blend(Blend(0xE8E4E0, 0xE86858, Ramp(-0.06f, 0.03f, p.Y)), 0x4C6470, Ramp(0.04f, 0.1f, p.Y)), 0x986860, bend);

    /// <summary>A brown bear on all fours, about two metres long, with its head turned by so many degrees.</summary>
    private static Model Bear(int hairs, float look, bool isCub = false)
    {
        var headSize = isCub ? 1.5f : 1;
        var m = new Model();
        var pelt = new Pelt();
        pelt.Add(V(-0.6f, 0.93f, 0), V(0.4f, 0.4f, 0.35f));
        pelt.Add(V(-0.15f, 0.88f, 0), V(0.55f, 0.4f, 0.37f));
        pelt.Add(V(0.34f, 0.92f, 0), V(0.4f, 0.43f, 0.34f));
        pelt.Add(V(0.34f, 1.2f, 0), V(0.32f, 0.2f, 0.22f));
        pelt.Add(V(0.74f, 1.08f, -0.03f), V(0.34f, 0.27f, 0.25f), -8);
        pelt.Add(V(-0.99f, 0.98f, 0), V(0.07f, 0.1f, 0.07f));
        foreach (var (side, step) in new[] { (-1, 0.1f), (1, -0.1f) })
        {
            pelt.Add(V(0.42f + step * 0.4f, 0.64f, side * 0.22f), V(0.19f, 0.34f, 0.16f), -step * 60);
            pelt.Add(V(0.44f + step, 0.3f, side * 0.23f), V(0.125f, 0.27f, 0.12f), -step * 40);
            pelt.Add(V(0.5f + step * 1.2f, 0.07f, side * 0.23f), V(0.17f, 0.085f, 0.13f));
            pelt.Add(V(-0.62f - step * 0.3f, 0.66f, side * 0.21f), V(0.25f, 0.34f, 0.18f), 12);
            pelt.Add(V(-0.74f - step, 0.3f, side * 0.22f), V(0.12f, 0.26f, 0.115f), -10);
            pelt.Add(V(-0.66f - step, 0.07f, side * 0.22f), V(0.19f, 0.085f, 0.125f));
            foreach (var claw in Every(0.055f, -0.09f, 0.1f))
            {
                m.Bough(0x2C241C, 0.014f, 0.004f, V(0.63f + step * 1.2f, 0.07f, side * 0.23f + claw), V(0.7f + step * 1.2f, 0.06f, side * 0.23f + claw), V(0.74f + step * 1.2f, 0.015f, side * 0.23f + claw));
            }
        }

        var head = Matrix4x4.CreateScale(headSize) * Pelt.Pose(V(1.06f, 1.1f, -0.08f), look, roll: -6);
        pelt.Frame = head;
        pelt.Add(Origin, V(0.2f, 0.185f, 0.185f));
        pelt.AddPair(V(0.02f, -0.07f, 0.09f), V(0.15f, 0.13f, 0.11f));
        pelt.Add(V(0.1f, 0.07f, 0), V(0.1f, 0.06f, 0.12f));
        pelt.Add(V(isCub ? 0.21f : 0.25f, -0.035f, 0), V(isCub ? 0.13f : 0.17f, 0.075f, 0.08f), -6);
        pelt.Add(V(0.2f, isCub ? -0.1f : -0.2f, 0), V(0.15f, 0.035f, 0.06f), isCub ? 0 : -24);
        pelt.AddPair(V(-0.05f, 0.19f, 0.14f), V(0.035f, 0.075f, 0.065f));
        Matrix4x4.Invert(head, out var intoHead);
        bool IsFace(Vector3 p) => Vector3.Transform(p, intoHead) is { X: > -0.1f } face && face.Length() < 0.5f;
        var (dark, light) = isCub ? ((Pigment)0x5C3A1E, (Pigment)0xB07C48) : (0x4A2A14, 0xA86E38);
        pelt.Grow(m, hairs, p =>
        {
            // Short and pale on the muzzle, long on the back, dark on the legs.
            var face = Vector3.Transform(p, intoHead);
            var muzzle = IsFace(p) ? Ramp(0.1f, 0.2f, face.X) : 0;
            var length = IsFace(p) ? Mix(0.055f, 0.016f, Ramp(-0.08f, 0.18f, face.X)) * headSize : Mix(0.05f, 0.1f, Ramp(0.3f, 1.1f, p.Y));
            var colour = Blend(dark, light, Ramp(0.25f, 0.75f, Rough(p * V(5, 4, 6))) * 0.6f + Ramp(0.7f, 1.3f, p.Y) * 0.4f) * Mix(0.62f, 1, Ramp(0.2f, 0.8f, p.Y));
            var toEye = Vector3.Distance(face with { Z = Abs(face.Z) }, V(0.178f, 0.05f, 0.088f));
            return (length * Ramp(0.02f, 0.06f, toEye), Blend(colour, 0xC89C68, muzzle * 0.75f));
        }, p => IsFace(p) ? Vector3.TransformNormal(V(-1, -0.15f, 0), head) : p.Y < 0.62f ? V(-0.25f, -1, 0) : V(-1, -0.75f, 0));

        using (m.At(V(1.06f, 1.1f, -0.08f), look, roll: -6, scale: headSize))
        {
            foreach (var side in BothSides)
            {
                m.Ball(V(0.178f, 0.05f, side * 0.088f), 0.027f, Substances.Paint(0x140C08, 0.95f), 18);
                m.Ball(V(0.2f, 0.062f, side * 0.094f), 0.007f, 0xFFFFFF, 8);
                m.Egg(V(-0.025f, 0.19f, side * 0.142f), V(0.03f, 0.05f, 0.042f), 0x3C2416, 14);
            }

            m.Egg(V(isCub ? 0.332f : 0.408f, -0.02f, 0), V(0.034f, 0.036f, 0.05f), Substances.Paint(0x18120E, 0.85f), 18);
            if (!isCub)
            {
                m.Put(Salmon(0.015f), V(0.27f, -0.16f, 0.02f), 0.6f, 92, roll: 4);
            }
        }

        return m;
    }
}
