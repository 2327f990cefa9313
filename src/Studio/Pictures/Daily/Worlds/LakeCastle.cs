/*
 * Raises a castle on an island and dresses the shores round it. Compose shapes the land around a
 * water level of 0, which later filters use to tell shore from lake. It then builds the halls, the
 * front wall with its gate and a table of towers, all drawn by one loop in local frames. Bridge,
 * woods, flowers, lily pads and birds follow.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>A castle of many turrets stands in its lake, at the end of a long bridge.</summary>
internal sealed class LakeCastle() : DailyWorld(17, "The castle in the lake")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 6, 0), V(0, 12, 70), 54);
        w.Weather = Weather.Golden with { CloudSeed = 41, SoftClouds = true, Sun = (-135, 20) };
        // The closing -1 makes everything lake bed until a term lifts it. The near bank reaches
        // 3.2 and sinks away by z = 12, the island stands 2 above the water round (6, 80), and
        // hills rise from 115 on. The factor 1.4 makes the island shallower than it is wide.
        w.Land(3, 1500, Grounds.Lawn, (x, z) => 4.2f * Ramp(12, 3, z - Abs(x) * 1.1f) + 3 * Ramp(25, 19, Hypot(x - 6, (z - 80) * 1.4f)) + Ramp(115, 500,
            z) * 170 * Rough(x * 0.004f, z * 0.004f) - 1, 320);
        w.Level(0, Substances.Water(0x106878, 1.2f, 0.03f) with { Mirror = 0.45f });
        Substance stone = Substances.Stones(0xD8B090, 0xFCECD0, 0.6f), slate = Substances.Tiles(0x2C68B8);
        var hall = new House
        {
            Width = 16,
            Depth = 10,
            Floors = 4,
            Wall = Substances.Plaster(0xF8C0A8),
            Roof = slate,
            Roofline = Roofline.Eaves,
            Pitch = 1.2f,
            Lit = 0.3f,
            Balconies = 0.15f
        };
        w.Put(hall.Build(), V(6, 3, 82));
        w.Put((hall with { Width = 7, Floors = 5, Roofline = Roofline.Stepped, Wall = Substances.Plaster(0xFAE6B8) }).Build(), V(6, 2, 78));
        w.Box(V(6, 0, 71), 32, 6, 1, stone);
        // Blocks 0.8 wide at steps of 1.4 leave gaps of 0.6 along the top of the wall, which is 6
        // high.
        foreach (var x in Every(1.4f, -10, 22))
        {
            w.Box(V(x, 6, 71), 0.8f, 0.8f, 1, stone);
        }

        // The gate stands 0.1 in front of the wall's face at z = 70.5, so it isn't hidden inside
        // the stone.
        Landmarks.Arch(w, V(6, 1.5f, 70.4f), 3, 4, Substances.Planks(0.4f, true, 0x8A3820));
        // The first two towers close the ends of the wall and the next two flank the gate. The
        // others rise behind.
        foreach (var (x, z, radius, height) in new[]
        {
            (-10f, 71f, 2.6f, 11f), (22f, 71f, 2.6f, 11f), (2f, 70f, 1.4f, 9f), (10f, 70f, 1.4f, 9f), (-3.5f, 78f, 2.4f, 18f), (15.5f, 78f, 2.4f, 17f),
            (10f, 88f, 3f, 27f), (0.5f, 87f, 1.8f, 24f),
        })
        {
            using var tower = w.At(V(x, 0, z));
            w.Drum(Origin, radius, height, stone);
            // The parapet starts 1.2 below the top and widens to 1.2 times the radius, ending
            // level with the tower.
            w.Drum(Up(height - 1.2f), radius, 1.2f, Substances.Stripes(24, 0xFCECD0, 0xA87860) with { Thin = 0 }, radius * 1.2f);
            // The roof overhangs by 1.35 radii, bends in at 1.2 radii up and ends at 3, so a
            // radius of 2.6 gives a roof 7.8 high. Flag and pole use the same factor of 3.
            w.Turned(Up(height), Substances.Patterned(s => Blend(0x1C4898, 0x58A0E0, Fract(s.V * 14)), 0.4f),
                [(radius * 1.35f, 0), (radius * 0.6f, radius * 1.2f), (0, radius * 3)]);
            w.Flat(Substances.Leaf(Pick(Substances.Brights)), Up(height + radius * 3 + 1.3f), Up(height + radius * 3), V(2.6f, height + radius * 3 + 0.7f, 0));
            w.Rod(Up(height), Up(height + radius * 3 + 1.4f), 0.06f, Substances.Gold);
            // Windows stay 3 below the top: a height of 11 gives two, at 3.5 and 7.1.
            foreach (var y in Every(3.6f, 3.5f, height - 3))
            {
                Landmarks.Arch(w, V(0, y, -radius - 0.02f), 0.8f, 1.6f, 0x283050);
            }
        }

        w.Put(Landmarks.Viaduct(6, 6, 6, 3, 0xE8C8A0), V(-29, 4.4f, 72));
        Trees.Wood(w, w.Scatter(3000, 135, 600).Where(p => p.Y > 0.3f), () => Trees.Broadleaf(0.3f), [.. Trees.Autumn, .. Trees.Greens], 1.2f);
        Trees.Wood(w, w.Scatter(500, 62, 72).Where(p => p.Y > 0.1f), () => Trees.Bush(1.4f), Blooms.Potted, 1.2f);
        Blooms.Meadow(w, w.Scatter(4500, 4, 26).Where(p => p.Y > 0.1f), 0.5f, 0.9f, true);
        // Pads need ground below the water level, and the noise gathers them in patches. LilyPads
        // sets their height itself, so the lake bed's doesn't matter.
        LilyPads(w, w.Scatter(900, 17, 45).Where(p => p.Y < 0 && Rough(p.X * 0.2f, p.Z * 0.2f) > 0.55f), 0.45f, 0.25f);
        w.Put(Creatures.Swan(), w.OnLand(0.45f, 0.86f), 1.5f, 10);
        w.Put(Creatures.Swan(), w.OnLand(0.56f, 0.87f), 1.5f, 175);
        Creatures.Flock(w, 0.2f, 0.2f, 30, 6);
    }
}
