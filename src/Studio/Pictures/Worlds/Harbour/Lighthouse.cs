/*
 * Builds a rocky island with a lighthouse, and a headland close to the viewer. Height gives the
 * land, and Foam reads it again to whiten the sea near the rock, so reshaping the land moves the
 * surf with it. The sea is a sheet of its own, raised by Swell, instead of a flat level. AddTower,
 * AddSpray and AddLanding then add the details, with the tower and cottages set on the ground by
 * asking for its height.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A striped lighthouse on its rock, with surf below and the evening sky behind.</summary>
internal sealed class Lighthouse() : WorldPainting("harbour_2", "The lighthouse at sundown")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 9, 0), V(0, 8.6f, 60), 56);
        w.Weather = Weather.Sunset with { Sun = (-110, 15), CloudSeed = 17, SoftClouds = true, Cover = 0.42f, Bloom = 0.2f };
        var rock = Substances.Rock(0x585050, 0xB8A898, 0.5f);
        // Grass needs both a fairly level surface and a height above 3, since the two ramps are
        // multiplied; steep faces and the wave zone stay bare.
        var turf = rock with
        {
            Pattern = s => Blend(rock.Pattern!(s), Grounds.Grass(s.P), Ramp(0.7f, 0.85f, s.Normal.Y) * Ramp(3, 4.5f, s.P.Y)),
        };
        w.Land(3, 110, turf, Height, 400);
        var sea = Substances.Water(0x1494AC, 1.4f, 0.14f) with { Mirror = 0.08f };
        w.Sheet(420, 520, sea with { Pattern = s => Blend(sea.Pattern!(s), 0xFFFFFF, Foam(s.P)) }, (u, v) =>
        {
            // Rows are packed close to the viewer and stretch out with distance: Z is 8 at v 0,
            // about 75 at v 0.5 and 4800 at v 1. The width grows with Z as well, so the sheet
            // widens like the view.
            var z = 8 * Pow(600, v * v * 0.6f + v * 0.4f);
            return V((u - 0.5f) * 1.5f * z, Swell((u - 0.5f) * 1.5f * z, z), z);
        });

        AddTower(w, w.On(10, 60) - Up(0.5f));
        var cottage = House.Boarded(0xFAF4E8) with
        {
            Roof = Substances.Tiles(0xD04428),
            Floors = 1,
            Width = 8,
            Roofline = Roofline.Eaves,
            Lit = 0.8f,
            Shutters = true,
        };
        w.Put(cottage.Build(), w.On(18, 59) + Up(0.3f), 1, 12);
        w.Put((cottage with { Width = 4.5f, Roofline = Roofline.Gable }).Build(), w.On(3.5f, 61) + Up(0.2f), 0.8f, -15);
        // Each piece asks for the ground height at both ends, so the fence follows the land and
        // neighbouring pieces meet.
        foreach (var x in Every(2, 4, 22))
        {
            Outdoors.Railing(w, w.On(x, 53), w.On(x + 2, 53), 1, 0.3f, 0.1f, Substances.White);
        }

        var (boulder, thrift) = (Grounds.Boulder(0x483C3A, 0xA8886C), Trees.Bush(1.4f));
        // The band from -2.1 to 1.5 follows the waterline, which rings the rock with boulders.
        foreach (var place in w.Scatter(7000, 16, 80).Where(p => p.Y is > -2.1f and < 1.5f))
        {
            w.Plant(boulder, place, Rand(0.8f, 2));
            if (place.Z > 30 && Chance(0.3f))
            {
                // Only where the sea reaches: on dry rock a puff is a bubble.
                var (rise, radius) = (Rand(0.6f, 1.2f), Rand(0.6f, 1.3f));
                w.Puff(place with { Y = -0.4f } + V(-0.6f, rise * 0.5f, -2.2f), radius, 0.2f);
            }
        }

        foreach (var place in w.Scatter(1100, 45, 70).Where(p => p.Y > 4 && w.Slope(p) < 0.9f))
        {
            w.Plant(thrift, place, 0.55f, Pick<Pigment>([0xF878B0, 0xFFD038]));
        }

        Blooms.Meadow(w, w.Scatter(1800, 4, 17).Where(p => p.Y > 3.6f), 0.4f, 0.9f);
        w.Put(Boats.Sailing(0xC8442C), V(-19, 0.1f, 58), 1.15f, 160, 0x244C90, 6);
        w.Put(Boats.Sailing(0xFFF0D8), V(-22, 0, 140), 1.2f, 20, 0xF4F0E6);
        Creatures.Flock(w, 0.25f, 0.25f, 19, 6);
        AddSpray(w);
        AddLanding(w);
        foreach (var (x, z, turn, size) in new[] { (-7.5f, 33, 15, 1.5f), (-5.4f, 31.5f, 160, 1.25f), (-9.6f, 35, 40, 1.2f) })
        {
            // The seal's height is set by hand to rest on this boulder, so move or resize the two
            // together.
            w.Plant(boulder, V(x, -0.6f, z), 1.5f);
            w.Put(Creatures.Seal(), V(x, 0.55f, z - 0.3f), size, turn, roll: 4);
        }
    }

    /// <summary>Drops that leap up where the swell meets the rock.</summary>
    private static void AddSpray(World w)
    {
        var foam = new Substance { Colour = 0xFFFFFF, Thin = 0.6f, Glow = 0.3f };
        foreach (var (x, z, height) in new[] { (0.5f, 48.5f, 3.6f), (12, 44.3f, 4.2f) })
        {
            for (var i = 0; i < 420; i++)
            {
                var (side, rise) = (Spread(1), Rand());
                // The plume widens from 0.3 at the bottom to 2 at the top and is highest in the
                // middle. For a height of 3.6, a full rise reaches 3.7 at the centre and 1.9 at
                // the edges.
                var drop = V(x + side * (0.3f + 1.7f * rise), 0.1f + height * rise * (1 - side * side * 0.5f), z + Spread(0.4f));
                w.Ball(drop, Rand(0.012f, 0.04f), foam, 5);
                // The first 70 drops also carry mist, in puffs that get smaller towards the top.
                if (i < 70)
                {
                    w.Puff(drop * V(1, 0.75f, 1), Rand(0.3f, 0.6f) * (1.2f - 0.6f * rise), 0.45f);
                }
            }
        }
    }

    /// <summary>The keeper's landing stage with his boat.</summary>
    private static void AddLanding(World w)
    {
        w.Put(Outdoors.Jetty(9, 1.8f), V(-5, 0.4f, 47.5f), 1, -78);
        w.Put(Boats.Rowing(), V(-9.5f, 0.1f, 45.4f), 1, 12, 0x2878B8);
    }

    private static float Height(float x, float z)
    {
        // The same noise is added to the distances below, which makes the coastlines ragged, and
        // to the height for rough slopes.
        var crags = Crests(x * 0.12f, z * 0.12f, 6) - 0.4f;
        var island = Ramp(19, 9, Hypot((x - 14) * 0.8f, z - 59) + crags * 9);
        var headland = Ramp(14, 8, Hypot((x - 6) * 0.8f, z - 6) + crags * 4);
        // The sine is zero where island is 0 or 1, so the roughness is confined to the slopes. The
        // plateau lies at exactly 9.5 - 2.5 = 7, a level place for tower and cottages; the open
        // seabed is -2.5.
        return island * 9.5f + headland * 7.3f - 2.5f + crags * 2 * Sin(island * Pi);
    }

    private static float Swell(float x, float z) => (Crests(x * 0.07f + z * 0.03f, z * 0.19f, 4) - 0.45f) * 1.5f;

    /// <summary>
    /// White appears above 0.68, from noise, from the height of the swell and from rising ground
    /// close by. Open seabed at -2.5 adds nothing, and beyond Z 90 the call to Height is skipped.
    /// </summary>
    private static float Foam(Vector3 p) =>
        Ramp(0.68f, 1, Rough(p.X * 2.6f, p.Z * 1.8f, 5) + p.Y * 0.45f
            + (p.Z < 90 ? 0.38f * Ramp(-2.5f, -1.6f, Height(p.X + 2, p.Z + 3)) : 0));

    /// <summary>
    /// Gives each brick its own brightness, 24 to a round and 48 rows. Half the row number shifts
    /// alternate rows by half a brick.
    /// </summary>
    private static float Courses(Spot s) => 0.8f + 0.25f * Hash(Floor(s.U * 24 + Floor(s.V * 48) * 0.5f), Floor(s.V * 48));

    private static void AddTower(World w, Vector3 foot)
    {
        using var frame = w.At(foot);
        var bands = Substances.Patterned(s =>
            (Pigment)(Fract(s.P.Y / 6.4f) < 0.5f ? 0xFAF4E8 : 0xDC2C22) * (0.75f + 0.4f * Rough(s.P * V(2, 0.6f, 2))) * Courses(s));
        w.Drum(Up(-1), 3.3f, 2.6f, Substances.Stones(0x8E8478, 0xC4B49C, 0.5f));
        // From here up each part rests on the one below: 15.2 + 0.9 = 16.1, then 17, then 18.9.
        // Changing one height means moving everything above it, the posts and railing too.
        w.Drum(Origin, 2.9f, 16, bands, 1.8f);
        w.Drum(Up(15.2f), 1.8f, 0.9f, Substances.White, 2.7f);
        w.Drum(Up(16.1f), 1.45f, 0.9f, Substances.White);
        w.Drum(Up(17), 1.3f, 1.9f, Substances.Glowing(0xFFD070, 5));
        w.Turned(Up(18.9f), Substances.Paint(0xC82820), [(1.8f, 0), (1.2f, 0.8f), (0.25f, 1.5f), (0.03f, 2.7f)], 12);
        // Each railing runs to the next twelfth of the circle, so the twelve pieces close the
        // ring.
        foreach (var turn in Steps(12))
        {
            w.Rod(Around(turn, 1.36f, 17), Around(turn, 1.36f, 19), 0.06f, Substances.Iron);
            Outdoors.Railing(w, Around(turn, 2.6f, 16.1f), Around(turn + 1 / 12f, 2.6f, 16.1f), 1.1f, 0.4f, 0.06f, Substances.Iron);
        }

        foreach (var y in Every(4, 3.5f, 12))
        {
            // The wall narrows from 2.9 to 1.8 over 16, or 0.069 for each unit of height. The same
            // factor here keeps every window 0.05 in front of the sloping wall.
            using var window = w.At(V(-0.3f, y, -2.95f + y * 0.069f));
            w.Box(V(0, -0.1f, 0.31f), 0.86f, 1.35f, 0.6f, Substances.Iron);
            Landmarks.Arch(w, Origin, 0.62f, 1.12f, Substances.Glowing(0xFFB648, 0.8f));
            w.Box(Origin, 0.06f, 1.12f, 0.04f, Substances.Iron);
            w.Box(Up(0.6f), 0.62f, 0.06f, 0.04f, Substances.Iron);
        }
    }
}
