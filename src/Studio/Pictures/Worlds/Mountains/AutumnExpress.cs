/*
 * Builds a river valley and sets a viaduct with a train across it. Compose lays the land from
 * Height, then opens a turned local frame in which viaduct, railings, engine, carriages and smoke
 * share one straight track along x. Engine and Carriage build their models with the rails at y = 0
 * and both call AddWheels. The woods come last, filtered so that they leave the bridge and the
 * view of it open.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A steam train crosses a stone viaduct high over a river and autumn woods.</summary>
internal sealed class AutumnExpress() : WorldPainting("mountains_4", "The autumn express")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 23, 0), V(0, 19, 70), 56);
        w.Weather = Weather.Golden with { Sun = (-128, 27), CloudSeed = 15, SoftClouds = true, Visibility = 4200, Haze = 0xC4C8E0 };
        w.Land(25, 3400, Grounds.Alpine(190, 270, p => Blend(Grounds.Grass(p), 0xC89A38, 0.5f)), Height);
        w.Level(0, Substances.Water(0x1A88A0, 1.5f, 0.14f));

        // Inside this frame x runs along the track and y = 0 is its bed. The 24 degree turn is
        // repeated as a slope in Clear, so change both together.
        using (w.At(V(0, 18, 58), 24))
        {
            w.Put(Landmarks.Viaduct(13, 10, 22, 4, 0xD8B890), Origin);
            Outdoors.Railing(w, V(-65, 0.2f, -2.1f), V(65, 0.2f, -2.1f), 0.6f, 1.2f, 0.07f, Substances.Iron);
            w.Put(Engine(), V(11, 0.35f, 0), 1.25f);
            // The steps fall at 0, 0.2, 0.4, 0.6 and 0.8, so carriages stand 11 apart. That is the
            // 8.8 underframe at scale 1.25, which makes them just touch; the tint test picks the
            // second and fourth.
            foreach (var t in Steps(5))
            {
                w.Put(Carriage(), V(0.5f - t * 55, 0.35f, 0), 1.25f,
                    tint: t is > 0.1f and < 0.3f or > 0.5f and < 0.7f ? 0x1E7C9C : 0xC82C24);
            }

            // Starts at the chimney's mouth: its top at (2.5, 4.15) in the engine, scaled by 1.25
            // and moved by (11, 0.35), comes to about (14.1, 5.5).
            Outdoors.Plume(w, V(14.1f, 5.6f, 0), V(-14, 13, 3), 2.9f);
        }

        // The viaduct follows z = 58 - 0.445 * x, as 0.445 is the tangent of 24 degrees, and trees
        // keep 7 away from it in z. On the near side only ground below 7 is planted, which keeps
        // tall trees out of the view.
        bool Clear(Vector3 p) => p.Y > 0.8f && Abs(p.Z + p.X * 0.445f - 58) > 7 && (p.Z > 62 || p.Y < 7);
        Trees.Wood(w, w.Scatter(900, 30, 170).Where(Clear), () => Trees.Broadleaf(), Trees.Autumn, 0.72f);
        Trees.Wood(w, w.Scatter(9000, 170, 900).Where(p => p.Y is > 1 and < 150), () => Trees.Broadleaf(0.4f), Trees.Autumn);
        Trees.Wood(w, w.Scatter(5000, 70, 1400).Where(p => Clear(p) && p.Y < 200), () => Trees.Fir(), Trees.Firs, 1.1f);
        Trees.Wood(w, w.Scatter(1500, 35, 110).Where(p => p.Y > 0.6f), () => Trees.Bush(), [.. Trees.Autumn, .. Trees.Greens], 1.1f);
        var boulder = Grounds.Boulder(0x70685C, 0xC0B4A0);
        foreach (var place in w.Scatter(2200, 35, 160).Where(p => p.Y is > -0.7f and < 1))
        {
            w.Plant(boulder, place, Rand(0.4f, 1.2f));
        }
    }

    private static float Height(float x, float z)
    {
        // Distance from the winding river's middle line, which the terms below turn into bed,
        // banks and valley sides.
        var aside = Abs(x - 9 * Sin(z * 0.04f - 1.8f));
        // The bed lies at -1.5 within 5 of the middle and the bank at 1.5 beyond 13. Past z = 400
        // the added 14 exceeds 13 on its own, so the channel closes.
        return Ramp(5, 13, aside + Ramp(250, 400, z) * 14) * 3 - 1.5f + Ramp(14, 75, aside) * 19
            + Ramp(30, 380, aside + z * 0.12f) * 130 * Rough(x * 0.004f, z * 0.004f) + Grounds.Range(x, z, 700, 2200, 500, 11.4f);
    }

    private static Model Engine()
    {
        var m = new Model();
        Substance green = Substances.Paint(0x1C8048, 0.7f), red = Substances.Paint(0xD02C20);
        m.Box(Up(0.95f), 7.2f, 0.25f, 2.2f, red);
        m.Rod(V(-1.4f, 2.05f, 0), V(2.4f, 2.05f, 0), 0.85f, green, sides: 20);
        m.Cushion(V(2.55f, 2.05f, 0), V(0.7f, 0.88f, 0.88f), Substances.Iron, 0.8f);
        m.Turned(V(2.5f, 2.7f, 0), Substances.Iron, [(0.27f, 0), (0.25f, 0.7f), (0.48f, 1.2f), (0.35f, 1.45f)]);
        m.Egg(V(0.7f, 2.9f, 0), V(0.42f, 0.6f, 0.42f), Substances.Gold);
        m.Ball(V(3.25f, 2.8f, 0), 0.22f, Substances.Glowing(0xFFE0A0));
        m.Box(V(-2.4f, 1.2f, 0), 2.1f, 2.4f, 2.1f, green);
        m.Box(V(-2.3f, 2.45f, 0), 1.2f, 0.8f, 2.14f, Substances.Glowing(0xFFC870, 0.5f));
        m.Cushion(V(-2.4f, 3.65f, 0), V(1.35f, 0.16f, 1.25f), Substances.Iron);
        Landmarks.Pyramid(m, V(3.6f, 0.25f, 0), 0.8f, 1, 1, red);
        foreach (var x in Every(1.1f, -1.1f, 2.1f))
        {
            using var band = m.At(V(x, 2.05f, 0), roll: 90);
            m.Ring(Origin, 0.85f, 0.05f, Substances.Gold);
        }

        // Gives axles at -2.4, -0.85, 0.7 and 2.25.
        foreach (var x in Every(1.55f, -2.4f, 2.4f))
        {
            AddWheels(m, x, 0.7f);
        }

        m.Beam(V(-2.1f, 0.5f, -1.25f), V(2.6f, 0.5f, -1.25f), 0.12f, Substances.White);
        return m;
    }

    private static Model Carriage()
    {
        var m = new Model();
        m.Box(Up(0.6f), 8.8f, 0.25f, 1.2f, Substances.Iron);
        // Marked Tinted so that one shape can be painted in the colour Compose passes for each
        // carriage.
        m.Box(Up(0.85f), 7.8f, 1.1f, 2.2f, Substances.Planks(0.31f, true, 0xFFFFFF) with { Tinted = true });
        m.Box(Up(1.75f), 7.84f, 0.07f, 2.24f, Substances.Gold);
        m.Box(Up(1.95f), 7.8f, 1.2f, 2.16f, Substances.Paint(0xF8E8C0));
        m.Cushion(Up(3.2f), V(4.15f, 0.3f, 1.25f), 0x70707C);
        foreach (var x in Every(1.24f, -3.1f, 3.1f))
        {
            // One box glazes both sides: at 2.2 deep it stands 0.02 proud of the 2.16 wall on
            // either face.
            m.Box(V(x, 2.08f, 0), 0.85f, 0.78f, 2.2f, Substances.Paint(0x345070, 0.9f));
        }

        foreach (var x in new[] { -3, -2, 2, 3 })
        {
            AddWheels(m, x, 0.42f);
        }

        return m;
    }

    private static void AddWheels(Model m, float x, float radius)
    {
        foreach (var side in BothSides)
        {
            // The hub sits one radius up, so wheels of either size rest on the rails.
            using var wheel = m.At(V(x, radius, side * 1.14f), tilt: 90);
            m.Ring(Origin, radius - 0.08f, 0.09f, Substances.Iron);
            foreach (var turn in Steps(10))
            {
                m.Rod(Origin, Around(turn, radius - 0.1f), 0.06f, 0xE03020);
            }
        }
    }
}
