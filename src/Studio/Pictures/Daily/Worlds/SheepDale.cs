/*
 * Composes a valley seen over a stone wall, with sheep in front, a village and fields beyond, and
 * a rainbow over the hills. One height function shapes the near pasture, the dip and the far
 * slopes, and most things standing on it ask the World for the ground height at their place. Sheep
 * builds an animal from scratch on each call, so each of the flock has a fleece of its own.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>Sheep behind a dry-stone wall, and a rainbow over the patchwork of the dale.</summary>
internal sealed class SheepDale() : DailyWorld(39, "Sheep in the dale")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2, 0), V(0, 1.3f, 30), 54);
        w.Weather = Weather.Day with { Sun = (-150, 30), CloudSeed = 44, SoftClouds = true, Cover = 0.42f };
        Pigment[] crops = [0x68A830, 0xA8C840, 0xF0D030, 0x48903C, 0x9868B8, 0xC8B858];
        // Ground is level up to z = 13, sinks by 22 by z = 130, then climbs again from 150. The
        // pasture colour gives way to fields at z = 40, on the way down.
        w.Land(2, 2500, Substances.Patterned(s => s.P.Z < 40 ? Grounds.Grass(s.P) : Grounds.Fields(s.P, 70, crops)), (x, z) =>
            -22 * Ramp(13, 130, z) + Ramp(150, 1100, z) * 300 * Rough(x * 0.0016f + 3, z * 0.0016f), 380);
        // Keeps only points close to a cell border, so the trees form hedgerows. The divisor 70
        // matches the size given to the fields above; change both together.
        Trees.Wood(w, w.Scatter(16000, 130, 1000).Where(p => Cell(p.X / 70, p.Z / 70).Border < 0.025f), () => Trees.Broadleaf(0.4f), Trees.Greens, 0.75f);
        var cottages = Several(5, () => (House.Timbered() with { Floors = 2 }).Build());
        foreach (var place in Several(22, () => w.On(Rand(-10, 70), Rand(190, 270))))
        {
            w.Put(Pick(cottages), place, 1, Spread(60));
        }

        w.Put(Landmarks.ClockTower(Substances.Plaster(0xF0E0C0), Substances.Tiles(0x587088)), w.On(30, 240), 1, 30);
        Pigment[] spectrum = [0x9060E0, 0x4890F0, 0x58D070, 0xFFE848, 0xFF9838, 0xF84848];
        // Half a turn at radius 520 to 570 about a centre 200 below zero, so the arch tops out
        // between 320 and 370 and its feet are sunk out of sight.
        w.Sheet(60, 1, Substances.Patterned(s => Gradient(s.V, spectrum) * 0.55f) with { Glow = 0.6f }, (u, v) =>
            V(-150, -200, 1300) + Dial(u / 2, 520 + v * 50));
        var (stone, gorse) = (Grounds.Boulder(0x686460, 0xD0C4B0), Trees.Bush(2.4f, 0.06f));
        // Five courses, 0.17 apart, run the length of the wall. Adding x * 0.2 to the depth sets
        // it aslant, from z = 11.7 on the left to 15.3 on the right.
        foreach (var x in Every(0.3f, -9, 9))
        {
            foreach (var y in Every(0.17f, 0, 0.7f))
            {
                w.Plant(stone, V(x + Spread(0.1f), y, 13.5f + x * 0.2f), 0.2f);
            }
        }

        foreach (var x in new[] { -6.9f, -5.9f, 5.7f, 6.5f, 7.3f })
        {
            w.Plant(gorse, w.On(x, 11.5f), 1, Pick<Pigment>([0xFFD018, 0xE868C8]));
        }

        foreach (var (x, z, size, turn) in new[]
        {
            (-1.6f, 6.4f, 1f, 25), (-0.2f, 5.6f, 0.6f, 140), (1.7f, 7f, 1.05f, 150), (0.1f, 10f, 1f, 40), (-3f, 9.6f, 1f, 160), (3.3f, 10.2f, 0.9f, 30),
            (2.4f, 5.9f, 0.55f, 110),
        })
        {
            w.Put(Sheep(), w.On(x, z), size, turn);
        }

        Blooms.Meadow(w, w.Scatter(9000, 3.5f, 14), 0.22f, 0.55f);
    }

    /// <summary>
    /// Builds one sheep with its feet at height 0 and its head towards positive x. The tufts are
    /// strewn over the same centre and half-axes as the body egg, so those numbers have to change
    /// together.
    /// </summary>
    private static Model Sheep()
    {
        var m = new Model();
        Substance wool = Substances.Mottled(0xE0D0B0, 0xFFFAF0, 20), face = Substances.Paint(0x40342F, 0.2f);
        m.Egg(Up(0.68f), V(0.58f, 0.36f, 0.36f), wool);
        foreach (var outward in Several(700, AnyDirection))
        {
            m.Ball(Up(0.68f) + outward * V(0.58f, 0.36f, 0.36f), Rand(0.04f, 0.07f), wool, 8);
        }

        // This frame tilts and turns the head as one piece. It closes before the legs are drawn,
        // since they are placed in the body's coordinates.
        using (m.At(V(0.68f, 0.98f, 0), 35, roll: -28))
        {
            m.Egg(Origin, V(0.23f, 0.14f, 0.135f), face);
            m.Lump(V(-0.12f, 0.1f, 0), V(0.15f, 0.11f, 0.14f), wool);
            m.Ball(V(0.21f, 0.02f, 0), 0.03f, 0xE89090);
            foreach (var side in BothSides)
            {
                m.Egg(V(-0.09f, 0.03f, side * 0.21f), V(0.05f, 0.035f, 0.11f), face);
                m.Ball(V(0.05f, 0.08f, side * 0.085f), 0.032f, Substances.White);
                // The pupil is set about 0.022 out from the centre of the white, so with its
                // radius of 0.018 it shows past the white's 0.032.
                m.Ball(V(0.068f, 0.088f, side * 0.095f), 0.018f, 0x101010);
            }
        }

        foreach (var (x, z) in new[] { (-0.33f, -0.16f), (-0.33f, 0.16f), (0.33f, -0.16f), (0.33f, 0.16f) })
        {
            // The leg tops at 0.5 end inside the body, whose underside is at about 0.43 there, so
            // no gap shows.
            m.Rod(V(x, 0, z), V(x, 0.5f, z), 0.04f, face, 0.06f);
        }

        return m;
    }
}
