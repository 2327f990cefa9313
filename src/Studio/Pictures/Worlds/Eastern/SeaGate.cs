/*
 * Composes a bay with a gate, temples, woods and boats. Compose first sets the eye, then lays the
 * land, because the land's fan spreads from the eye and the later calls to On, OnLand and Scatter
 * read the heights that Land stores. Height shapes shore, sea bed and hills around a water level
 * of 0. AddGate and AddLantern build in their own local axes at a given foot.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A great red gate standing in the tide, before hills of autumn maples.</summary>
internal sealed class SeaGate() : WorldPainting("eastern_1", "The gate in the sea")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 3, 0), V(0, 6.2f, 40), 58);
        w.Weather = Weather.Golden with { Sun = (-135, 24), CloudSeed = 4, SoftClouds = true, Visibility = 3800, Cover = 0.44f };
        w.Land(3, 2400, Grounds.Alpine(420, 900), Height, 360);
        w.Level(0, Substances.Water(0x107888, 0.8f, 0.045f) with { Mirror = 0.32f });
        AddGate(w, V(-2.5f, 0, 33));
        Vector3[] temples = [w.On(29, 104) + Up(2), V(-36, 1.2f, 96), V(-8, 1.2f, 96)];
        w.Put(Landmarks.Pagoda(5), temples[0], 1.35f, 20);
        foreach (var place in temples[1..])
        {
            w.Put(Landmarks.Pagoda(2), place, 1.3f, 8);
        }

        // Keeps trees off low ground and 11 away from the temples, so that the pagodas aren't
        // swallowed by the wood.
        bool Wooded(Vector3 p) => p.Y > 1 && temples.All(temple => Vector3.Distance(temple, p) > 11);
        Trees.Wood(w, w.Scatter(9000, 100, 900).Where(Wooded), () => Trees.Broadleaf(0.28f), [.. Trees.Autumn, .. Trees.Greens], 1.05f);
        Trees.Wood(w, [w.On(11.6f, 17)], () => Trees.Broadleaf(0.07f, 1.25f, 0.7f, pointed: true), [0xE8301C], 0.95f);
        var (boulder, azalea) = (Grounds.Boulder(0x58605C, 0xB0ACA0), Trees.Bush(0, 0.05f));
        // The 1500 are candidates: only those near the waterline, where the ground is between
        // -0.25 and 0.2, become boulders.
        foreach (var place in w.Scatter(1500, 6, 30).Where(p => p.Y is > -0.25f and < 0.2f))
        {
            w.Plant(boulder, place, Rand(0.2f, 0.5f));
        }

        foreach (var place in w.Scatter(260, 7, 26).Where(p => p.Y > 0.3f))
        {
            w.Plant(azalea, place, 0.5f, Pick(Trees.Autumn));
        }

        // The noise threshold gathers the leaves into drifts instead of an even sprinkling.
        foreach (var place in w.Scatter(2600, 6, 24).Where(p => Rough(p.X * 0.5f, p.Z * 0.5f) > 0.53f))
        {
            // Over land a leaf lies 0.03 above the ground; over a bed at -0.8 the maximum lifts it
            // to 0.01, just above the water.
            w.Fleck(place with { Y = Max(0.01f, place.Y + 0.03f) }, Up(1), 0.07f, Substances.Leaf(Pick(Trees.Autumn)));
        }

        AddLantern(w, w.On(4.5f, 11.5f));
        w.Put(Boats.Rowing(), w.OnLand(0.2f, 0.87f), 1, 20, 0x2A68B8);
        w.Put(Boats.Sailing(0xFBF4E4, 0xF0B030), V(-30, 0, 64), 0.9f, 15, 0x8A4A28);
        Creatures.Flock(w, 0.13f, 0.13f, 20, 4);
    }

    /// <summary>
    /// With the other terms at 0, the near shore rises to 1.7 - 0.8 = 0.9 where both its ramps are
    /// 1, and the bed lies at -0.8 where either is 0. Farther terms add the temple shore, hills and
    /// mountains.
    /// </summary>
    private static float Height(float x, float z) =>
        1.7f * Ramp(1.5f, 6, x - z * 0.12f + Rough(x * 0.4f, z * 0.4f)) * Ramp(30, 20, z) - 0.8f + Ramp(92, 110, z) * 3
        + Ramp(105, 600, z) * 150 * Rough(x * 0.004f, z * 0.004f) + Grounds.Range(x, z, 700, 1700, 470, 4.1f);

    private static void AddGate(World w, Vector3 foot)
    {
        using var frame = w.At(foot, -20);
        var red = Substances.Patterned(s => Blend(0x403028, Blend(0xD83418, 0xF85C24, Rough(s.P * V(3, 0.5f, 3))), Ramp(0.3f, 1, s.P.Y)), 0.35f);
        var copper = Substances.Mottled(0x24484C, 0x4C8078, 2, 0.3f);
        foreach (var side in BothSides)
        {
            // The posts start at -1, below the water, and lean inwards from 4.5 to 3.9.
            w.Rod(V(side * 4.5f, -1, 0), V(side * 3.9f, 11, 0), 0.85f, red, 0.56f, 20);
            foreach (var way in BothSides)
            {
                w.Drum(V(side * 4.4f, -1, way * 3), 0.5f, 6.6f, red);
                Landmarks.Pyramid(w, V(side * 4.4f, 5.7f, way * 3), 0.8f, 0.8f, 0.55f, copper);
                w.Box(V(side * 4.4f, 3.5f + way, 0), 0.32f, 0.5f, 7.6f, red);
            }
        }

        w.Box(Up(8.1f), 11.6f, 0.8f, 0.5f, red);
        w.Box(Up(8.7f), 1.5f, 2.1f, 0.8f, Substances.Gold);
        w.Box(Up(8.95f), 1, 1.6f, 0.9f, 0x1C3060);
        // Short blocks make the curved top beam: at the ends they are 1 higher and rolled by 19
        // degrees. They stand 0.37 apart but are 0.46 wide, so no gaps open.
        foreach (var t in Every(0.05f, -1, 1))
        {
            using var beam = w.At(V(t * 7.4f, 10.5f + Pow(Abs(t), 2.5f), 0), roll: t * Abs(t) * 19);
            // The slightly varying depth keeps the faces of overlapping blocks out of one plane.
            w.Box(Origin, 0.46f, 1.05f, 1 + t * 0.01f, red);
            w.Cushion(Up(1.25f), V(0.26f, 0.24f, 1), copper);
        }
    }

    private static void AddLantern(World w, Vector3 foot)
    {
        using var frame = w.At(foot, 20, scale: 1.3f);
        var stone = Substances.Stones(0x8A8C7C, 0xC8C0B0, 0.16f);
        // Pairs of radius and height; the profile starts at -0.4, so the foot is sunk into uneven
        // ground.
        w.Turned(Origin, stone, [(0.42f, -0.4f), (0.34f, 0.15f), (0.15f, 0.3f), (0.15f, 0.8f), (0.38f, 1), (0, 1.02f)]);
        w.Drum(Up(1), 0.22f, 0.4f, Substances.Glowing(0xFFB850, 1.2f), sides: 6);
        foreach (var turn in Steps(6))
        {
            w.Box(Around(turn, 0.23f, 1), 0.07f, 0.4f, 0.07f, stone);
        }

        w.Drum(Up(1.4f), 0.56f, 0.3f, stone, 0.06f, 6);
        w.Ball(Up(1.78f), 0.1f, stone);
    }
}
