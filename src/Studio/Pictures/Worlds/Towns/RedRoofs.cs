/*
 * Builds a river town by placing things on one shared curve. River gives the water's middle for a
 * depth z, and Height carves the bed from it, while Compose sets houses, bridges and boats by the
 * same function, so a change to River moves them together. The land must be laid with Height
 * before On is asked for places on it. AddCastle then works in its own frame on the hill that
 * Height raises around (40, 275).
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>An old town from above: steep roofs, a river with its bridge, towers and a castle.</summary>
internal sealed class RedRoofs() : WorldPainting("towns_4", "Over the red roofs")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 36, 4), V(0, 17, 100), 54);
        w.Weather = Weather.Day with { Sun = (-140, 34), Sunlight = (Pigment)0xFFE4B8 * 1.75f, CloudSeed = 21, Visibility = 4500 };
        Pigment[] crops = [0x7CA838, 0xD8BC50, 0x58903C, 0xA8B848];
        var cobbles = Substances.Stones(0x9A8870, 0xD0BC9C, 0.6f);
        // The change from cobbles to fields at z 205 matches the end of the house rows below; move
        // both together.
        w.Land(25, 3500, Substances.Patterned(s => s.P.Z < 205 ? cobbles.Pattern!(s) : Grounds.Fields(s.P, 70, crops)), Height, 380);
        w.Level(0, Substances.Water(0x1888A8, 1.6f, 0.1f));

        var flowers = Trees.Bush(1);
        // Forty houses are built once and then reused by Pick, which keeps the model count fixed
        // however many plots there are. The nested Chance gives red roofs 75% of the time and the
        // blue and green 12.5% each.
        var houses = Several(40, () => (House.Timbered() with
        {
            Depth = 6.4f,
            Width = 6.2f,
            HalfTimbered = Chance(0.5f),
            Flowers = flowers,
            Roof = Substances.Tiles(Vary(Chance(0.75f) ? 0xD05C34 : Chance(0.5f) ? 0x5C7890 : 0x48987C, 0.35f)),
        }).Build());
        var tree = Trees.Broadleaf();
        foreach (var z in Every(8.4f, 40, 205))
        {
            // Distances start at 17 and are mirrored, so a strip of 17 on either side of the
            // river's middle has no plots.
            foreach (var aside in Every(8.6f, 17, 150).SelectMany(aside => new[] { -aside, aside }))
            {
                var place = w.On(River(z) + aside + Spread(0.6f), z);
                // With rows 8.4 apart from 40, the row at 90.4 falls within 4 of 92 and gets trees
                // alone, which keeps houses off the line of the bridge at z 90. Elsewhere about
                // one plot in seven is a tree.
                if (Chance(0.86f) && Abs(z - 92) > 4)
                {
                    w.Put(Pick(houses), place, 1, Pick([0, 0, Math.Sign(aside) * 90]) + 18 * Cos(z * 0.03f) + Spread(5));
                }
                else
                {
                    w.Plant(tree, place, 0.95f, Pick(Trees.Greens));
                }
            }
        }

        using (w.At(V(River(90), 5.4f, 90), -12))
        {
            w.Put(Landmarks.Viaduct(4, 8, 7, 5, 0xE0C498), Origin);
            Creatures.Crowd(w, Several(16, () => V(Spread(14), 0.25f, Spread(1.8f))));
            foreach (var side in BothSides)
            {
                Outdoors.Railing(w, V(-16, 0.2f, side * 2.5f), V(16, 0.2f, side * 2.5f), 0.9f, 0.6f, 0.2f, 0xE8D4B0);
            }
        }

        w.Put(Landmarks.Viaduct(4, 8, 7, 5, 0xE0C498), V(River(150), 5, 150), 1, 10);
        w.Put(Landmarks.ClockTower(Substances.Bricks(0xE8C890, 0.8f), Substances.Paint(0x38A890), true), w.On(-23, 70), 1.3f, -25);
        w.Put(Landmarks.Dome(Substances.Plaster(0xFAE6C8), Substances.Paint(0x48B098)), w.On(42, 122) + Up(15), 6);
        w.Put(Boats.Fishing(), V(River(66), 0, 66), 1, 65, 0x2A68B8);
        w.Put(Boats.Sailing(0xE5383B, 0xFFFFFF), V(River(118), 0, 118), 1.1f, 40, 0xF4F0E6);
        AddCastle(w, w.On(40, 275));
        // Keeps trees out of the water and off the castle hill; the noise threshold makes them
        // grow in clumps.
        Trees.Wood(w, w.Scatter(7000, 210, 1300).Where(p => p.Y > 1 && Hypot(p.X - 40, p.Z - 270) > 30
            && Wobble(p.X * 0.02f, p.Z * 0.02f) > 0.56f), () => Trees.Broadleaf(0.4f), Trees.Greens);
        Creatures.Flock(w, 0.36f, 0.12f, 24, 4);
    }

    /// <summary>
    /// At z 80 the sine is zero and the middle is at x 4; from z 120 to 260 the river also swings
    /// 70 to the left.
    /// </summary>
    private static float River(float z) => 4 + 16 * Sin(z * 0.03f - 2.4f) - Ramp(120, 260, z) * 70;

    /// <summary>
    /// The bed lies at -2 within 9 of the middle and the banks at 2.4 beyond 11.5. Past z 300 the
    /// added 12 pushes the distance over that edge, so the river closes by z 400. The castle hill
    /// adds 24, giving 26.4 at its top.
    /// </summary>
    private static float Height(float x, float z) =>
        Ramp(9, 11.5f, Abs(x - River(z)) + Ramp(300, 400, z) * 12) * 4.4f - 2 + 24 * Ramp(80, 24, Hypot(x - 40, z - 275))
        + Ramp(300, 1500, z) * 90 * Rough(x * 0.002f, z * 0.002f) + Ramp(1500, 3000, z) * 330 * Pow(Rough(x * 0.0012f, z * 0.0012f), 2);

    private static void AddCastle(World w, Vector3 foot)
    {
        using var frame = w.At(foot, -20);
        var (stone, slate) = (Substances.Plaster(0xF8ECD4), Substances.Paint(0x3868B0));
        w.Put(new House { Width = 20, Depth = 11, Floors = 5, Wall = stone, Roof = slate, Roofline = Roofline.Eaves, Pitch = 1.2f }.Build(),
            Origin);
        w.Box(Up(-8), 40, 12, 28, Substances.Stones(0xB0A088, 0xE0D0B0, 1.2f));
        foreach (var (x, z, height) in new[] { (-20, -14, 9), (20, -14, 9), (20, 14, 10), (-11, -5, 19), (11, -5, 17), (2, 5, 25) })
        {
            // Towers start 8 below the foot, like the base, so the falling hillside leaves no gap.
            // For height 25 the shaft ends at 25, the cone at 32, and the flag spans 31.8 to 33.6.
            w.Drum(V(x, -8, z), 2.6f, height + 8, stone);
            w.Drum(V(x, height, z), 3.3f, 7, slate, 0);
            // The box is 5.3 deep against a shaft 5.2 across, so its ends show as dark windows
            // front and back.
            w.Box(V(x, height - 3, z), 0.8f, 1.6f, 5.3f, 0x303848);
            w.Flat(0xE5383B, V(x, height + 6.8f, z), V(x, height + 8.6f, z), V(x + 3, height + 7.7f, z));
        }
    }
}
