/*
 * Builds a white town on a slope that rises from the sea towards negative x. Height shapes the
 * cliff, and Compose reads it back through w.On to set houses, domes and a windmill. Dwelling
 * makes a house with its own terrace, roof and flowers; 26 are made first, and the grid then picks
 * from them. Since houses stand on sloping ground, Dwelling and the domes carry walls far below
 * their own base.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>White houses and blue domes step down a cliff to the sea, draped in bougainvillea.</summary>
internal sealed class BlueDomes() : WorldPainting("towns_3", "Blue domes")
{
    protected override void Compose(World w)
    {
        w.Look(V(24, 33, 0), V(-3, 26, 60), 58);
        w.Weather = Weather.Day with
        {
            Sun = (112, 35),
            CloudSeed = 18,
            Cover = 0.45f,
            Sunlight = (Pigment)0xFFE8C8 * 1.55f,
            Visibility = 2500,
        };
        var cliff = Substances.Rock(0x5A4838, 0xB09060, 0.5f);
        w.Land(8, 260, cliff, Height, 320);
        w.Sheet(160, 80, Substances.Rock(0x305C30, 0x988060, 0.02f), (u, v) =>
            V(u * 900 - 750, Sin(u * Pi) * Sin(v * Pi) * 190 * Crests(u * 4, v * 2) - 9, 1100 + v * 400));
        w.Level(0, Substances.Water(0x0878C0, 3, 0.3f) with { Mirror = 0.02f });

        Substance white = Substances.Plaster(0xF8F4EC) with { Relief = p => 0.05f * Rough(p * 2.5f) },
            blue = Substances.Paint(0x1458D0, 0.55f);
        var (flowers, pot, dome) = (Trees.Bush(1.5f, 0.06f), Blooms.Pot(), Landmarks.Dome(white, blue));
        // The flower and pot models are made once and shared by the houses, and each call makes
        // its own random choices.
        var houses = Several(26, () =>
            Dwelling(Chance(0.68f) ? white : Substances.Plaster(Pick<Pigment>([0xF8C870, 0xF4A088, 0xF8B8B0])), flowers, pot));
        foreach (var z in Every(8.2f, 19, 165))
        {
            foreach (var x in Every(6.4f, -100, 30))
            {
                var place = w.On(x + Spread(1), z + Spread(1.2f));
                // Grid points in the sea or low on the shore are skipped, so the edge of the town
                // follows the cliff.
                if (place.Y > 3)
                {
                    w.Put(Pick(houses), place + Up(1), Rand(0.8f, 0.95f), -28 + Spread(14));
                }
            }
        }

        foreach (var (x, z, radius) in new[] { (-1, 27, 3.2f), (6, 41, 2.7f), (-19, 52, 2.8f), (-8, 84, 3) })
        {
            // The dome is set 9 above the ground. The white block under it starts 14.6 below the
            // dome's foot, so it goes 5.6 into the slope and leaves no gap on the downhill side.
            var foot = w.On(x, z) + Up(9);
            w.Put(dome, foot, radius);
            using var nave = w.At(foot, -28);
            w.Box(Up(-14.6f), radius * 2.3f, 14, radius * 2.3f, white);
            w.Box(Up(-0.8f), radius * 2.45f, 0.25f, radius * 2.45f, blue);
            foreach (var turn in Steps(4))
            {
                // Each quarter turn brings another wall round to the front, so one set of three
                // arches serves all four.
                using var side = w.At(Origin, turn * 360);
                foreach (var along in Every(1.8f, -1.8f, 1.8f))
                {
                    // The block is 2.3 radii wide, so its wall is 1.15 radii out. The extra 0.02
                    // brings the arch just clear of the wall.
                    Landmarks.Arch(w, V(along, -3.8f, -radius * 1.15f - 0.02f), 1, 2.2f, blue);
                }
            }
        }

        w.Put(Landmarks.Windmill(0xB88C50), w.On(-36, 100) + Up(4), 0.75f, -25);

        Trees.Wood(w, w.Scatter(2200, 30, 150).Where(p => p.Y is > 0.8f and < 4), () => Trees.Bush(), Trees.Greens);

        var terrace = w.InAir(0.02f, 1.1f, 14);
        foreach (var t in Steps(26))
        {
            w.Plant(flowers, terrace + V(Spread(2.4f), Spread(0.7f) - 0.2f, t * 2), 0.9f, Chance(0.7f) ? 0xF0288C : 0xFF70B0);
        }

        w.Put(Boats.Sailing(0xE5383B, 0xFFFFFF), w.OnLand(0.88f, 0.72f), 1.4f, 20, 0xF4F0E6);
        w.Put(Boats.Sailing(0xFFCB2E), w.OnLand(0.83f, 0.52f), 1.6f, 160, 0xF4F0E6);
        w.Put(Boats.Sailing(0xFFFFFF), w.OnLand(0.95f, 0.49f), 1.9f, 10, 0xE5383B);
        w.Put(Boats.Fishing(), w.OnLand(0.91f, 0.9f), 1, 150, 0xE85830);
        Creatures.Flock(w, 0.76f, 0.12f, 20, 4);
    }

    /// <summary>
    /// The land climbs 0.6 for each unit towards negative x, up to a limit of 38, before 2 is taken
    /// off and the crags are added. From z 150 to 200 it sinks below the sea, which ends the
    /// headland.
    /// </summary>
    private static float Height(float x, float z) =>
        Math.Clamp((19 - x - z * 0.05f + 5 * Sin(z * 0.07f)) * 0.6f, -3, 38) * Ramp(200, 150, z) - 2
            + (Crests(x * 0.1f, z * 0.1f, 4) - 0.5f) * 3;

    private static Model Dwelling(Substance wall, Model flowers, Model pot)
    {
        var m = new Model();
        // The first blue is listed twice, so it comes up twice as often as the other. The railing,
        // and at times the roof dome, take the door's colour.
        var door = Pick<Pigment>([0x1C68D8, 0x1C68D8, 0x18A0B8]);
        var plan = new House
        {
            Width = 5.8f,
            Depth = 4.6f,
            Floors = Chance(0.3f) ? 2 : 1,
            Wall = wall,
            Roofline = Roofline.Terrace,
            Door = door,
            Shutters = true,
        };
        // Roof height for 2.8 a floor plus 0.5: 3.3 for one floor, 6.1 for two. The roof dome,
        // paving, parasol and climbing flowers hang on it, so it must agree with what House
        // builds.
        var roof = plan.Floors * 2.8f + 0.5f;
        m.Put(plan.Build(), Origin);
        // The block under the terrace reaches 6 down, which fills the space below it on a slope.
        m.Box(V(0, -6, -3.7f), 6.2f, 5.95f, 3, wall);
        m.Box(V(0, -0.05f, -3.7f), 6, 0.04f, 2.8f, Substances.Stones(0xB8A898, 0xE0C8A8, 0.45f));
        Outdoors.Railing(m, V(-3, 0, -5.1f), V(3, 0, -5.1f), 0.9f, 0.35f, 0.07f, Substances.Paint(door));
        foreach (var x in Every(1.7f, -2.6f, 2.6f))
        {
            m.Plant(pot, V(x, 0, -4.5f), 1, Pick(Blooms.Potted));
        }

        if (Chance(0.45f))
        {
            m.Egg(Up(roof - 0.3f), V(2.1f, 1.4f, 2), Chance(0.3f) ? Substances.Paint(door) : wall, 24);
        }
        else
        {
            m.Box(Up(roof), 5.2f, 0.06f, 4, Chance(0.3f) ? Substances.Water(0x30C8E0, 0.3f) : Substances.Bricks(0xE09060, 0.7f));
            m.Put(Outdoors.Parasol(Pick(Substances.Brights), 0xFFFFFF), V(1.5f, roof, 1), 0.9f);
        }

        if (Chance(0.55f))
        {
            foreach (var t in Steps(9))
            {
                // For the first half of t the flowers climb the corner at x 2.9; from then on they
                // stay just below the roof and run along the front, to about x 0.6. They grow
                // larger on the way.
                m.Plant(flowers, V(2.9f - Max(0, t - 0.5f) * 6, Min(t * 2, 1) * (roof - 0.5f), -2.4f), 0.5f + t * 0.5f, 0xF0388C);
            }
        }

        return m;
    }
}
