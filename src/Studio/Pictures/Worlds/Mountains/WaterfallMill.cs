/*
 * Builds a gorge whose stream drops over three ledges into a pool, with a mill beside it. Course
 * gives the middle of the stream, Breadth half its width and Ledges the climb of its bed, all by
 * z. Height cuts the rock from these three, and Flow in AddFalls shapes the water from the same
 * three, so a change to one moves rock and water together. Compose lays land and pool before the
 * falls, the mill and the plants, and Rainbow colours the sky through the weather's Glow.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A water mill beside falls that tumble down a green gorge, under a rainbow.</summary>
internal sealed class WaterfallMill() : WorldPainting("mountains_6", "The mill at the falls")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 5, 0), V(0, 9, 50), 58);
        w.Weather = Weather.Day with { Sun = (-138, 38), CloudSeed = 12, Glow = Rainbow, Cover = 0.3f };
        var rock = Substances.Rock(0x54504C, 0xB0A088, 0.5f);
        // Grass covers the flatter rock. With noise of 0.5, a normal with Y 0.55 stays bare and
        // one with 0.8 is fully green. The pattern calls that of the separate rock value, so it
        // does not call itself.
        var cliffs = rock with
        {
            Pattern = s => Blend(rock.Pattern!(s), Grounds.Grass(s.P), Ramp(0.45f, 0.7f, s.Normal.Y + Rough(s.P * 0.7f) - 0.6f)),
        };
        w.Land(5, 190, cliffs, Height, 460);
        w.Sheet(200, 200, Grounds.Alpine(260, 380), (u, v) => Peak((u - 0.5f) * 3400, 1100 + v * 1400));
        var pool = Substances.Water(0x129C98, 1.1f, 0.08f);
        // White foam gathers round the point (6, 38), just before the first ledge, and thins out
        // with distance.
        w.Level(0, pool with { Pattern = s => Blend(pool.Pattern!(s), 0xFFFFFF, Ramp(0.75f, 0.95f, Rough(s.P * 1.6f) + 0.62f * Bell(Hypot(s.P.X - 6, s.P.Z - 38), 9))) }, 60);
        AddFalls(w);

        using (w.At(V(-11.5f, 1.7f, 33), -14))
        {
            w.Put((House.Timbered() with { Width = 7.8f, Floors = 2, Pitch = 1, Wall = Substances.Plaster(0xFAE8C4), Flowers = Trees.Bush(1.2f) }).Build(), Origin);
            w.Put(new House { Width = 3.7f, Depth = 4, Floors = 1, Wall = Substances.Stones(0x8E8478, 0xC4B49C, 0.4f), Roofline = Roofline.Eaves, Door = 0x8E8478 }.Build(), V(5.7f, 0.6f, -0.2f));
            // The tilt lays the axle level, so the circles drawn below stand upright. The hub is
            // 2.3 above the pool and the paddles reach out 3.1, so the lowest dips 0.8 under the
            // surface.
            using var wheel = w.At(V(6.9f, 0.6f, -3.6f), tilt: 90);
            foreach (var turn in Steps(18))
            {
                foreach (var y in new[] { -0.5f, 0.5f })
                {
                    // Each rim piece ends one eighteenth of a turn on, where the next begins, so
                    // the 18 must match the number of steps for the rim to close.
                    w.Beam(Around(turn, 2.7f, y), Around(turn + 1 / 18f, 2.7f, y), 0.3f, Substances.Wood(0xA86C38));
                    w.Beam(Up(y), Around(turn, 2.7f, y), 0.11f, Substances.Timber);
                }

                w.Flat(Substances.Timber, Around(turn, 2.3f, -0.5f),
                    Around(turn, 3.1f, -0.5f), Around(turn, 3.1f, 0.5f), Around(turn, 2.3f, 0.5f));
            }

            w.Drum(Up(-0.7f), 0.4f, 2.2f, Substances.Iron);
        }

        // Ground fit for plants: above the waterline, more than 5.5 from the middle of the stream
        // once z reaches 36, and more than 8 from a point by the mill.
        bool Dry(Vector3 p) => p.Y > 0.4f && (p.Z < 36 || Abs(p.X - Course(p.Z)) > 5.5f) && Hypot(p.X + 9, p.Z - 29) > 8;
        // The last condition keeps a wedge free of firs that widens with distance, 10 to each side
        // at z 50, so the falls stay in view.
        Trees.Wood(w, w.Scatter(260, 44, 130).Where(p => Dry(p) && w.Slope(p) < 1 && Abs(p.X - 6) > p.Z * 0.2f), () =>
            Trees.Fir(), Trees.Firs, 0.8f);
        Trees.Wood(w, [w.On(-19, 38), w.On(19.5f, 33), w.On(-6, 50), w.On(19, 52)], () =>
            Trees.Broadleaf(0.13f), [0x8DB63A, 0xF8A8C8], 0.8f);
        var (bush, fern, boulder) = (Trees.Bush(1), Blooms.Fern(), Grounds.Boulder(0x5C6450, 0xB0A890));
        foreach (var place in w.Scatter(700, 16, 70).Where(p => Dry(p) && w.Slope(p) < 1.6f))
        {
            w.Plant(Chance(0.4f) ? bush : fern, place, 1.2f, Chance(0.5f) ? Pick(Trees.Greens) : 0x8CC040);
        }

        foreach (var place in w.Scatter(160, 16, 62).Where(Dry))
        {
            w.Plant(bush, place, 1.2f, Pick<Pigment>([0xF0509C, 0xC060E0, 0xFF88B0]));
        }

        // Boulders are kept to heights close to the pool's surface at 0, where they line the
        // shore.
        foreach (var place in w.Scatter(700, 10, 42).Where(p => p.Y is > -0.6f and < 0.3f))
        {
            w.Plant(boulder, place, Rand(0.3f, 0.9f));
        }

        w.Put(Creatures.Swan(), w.OnLand(0.6f, 0.92f), 1.5f, 10);
        w.Put(Creatures.Swan(), w.OnLand(0.72f, 0.89f), 1.5f, 170);
        Blooms.Meadow(w, w.Scatter(2500, 8, 28).Where(Dry), 0.3f, 1.1f);
    }

    private static Vector3 Peak(float x, float z) => V(x, Grounds.Range(x, z, 1000, 1900, 800, 3.3f), z);

    private static float Course(float z) => 6 + 2.5f * Sin((z - 40) * 0.2f);

    private static float Breadth(float z) => Mix(4.6f, 2.6f, Ramp(40, 58, z));

    private static float Ledges(float x, float z)
    {
        // The noise depends on x alone, so each lip runs unevenly across the stream. Rock and
        // water both get it here, and their lips match.
        z += (Rough(x * 0.4f, 3, 3) - 0.5f) * 5;
        return 4 * Ramp(39, 41, z) + 5 * Ramp(46, 48, z) + 8.5f * Ramp(56, 59, z);
    }

    private static float Height(float x, float z)
    {
        // Lower valley: a bed at -1.2 between banks at 1.2, widest near z 30, where it forms the
        // pool. Between z 35 and 39 the ground changes over to the stream's own channel.
        var bank = Ramp(0, 5, Abs(x - 1 - (z - 12) * 0.16f) - 2 - 5.5f * Bell(z - 30, 14)) * 2.4f - 1.2f;
        // This is 0 in the stream and 1 from 1.5 beyond its edge. It raises the banks and also
        // holds the crags out of the water.
        var beside = Ramp(0, 1.5f, Abs(x - Course(z)) - Breadth(z));
        return Mix(bank, beside * 2.6f - 1.2f, Ramp(35, 39, z)) + Ledges(x, z) * (1 + 0.12f * beside)
            + Ramp(34, 42, z) * beside * 3.5f * (Crests(x * 0.16f, z * 0.16f, 5) - 0.3f);
    }

    private static void AddFalls(World w)
    {
        var foam = new Substance { Colour = 0xF4FAFF, Thin = 0.6f, Glow = 0.04f };
        var stream = foam with
        {
            Pattern = s => Gradient(Rough(s.P.X * 4, s.P.Y * 0.45f + s.P.Z * 0.3f, 5) * 2.6f - 0.7f, 0x2C7890, 0x88BCD4, 0xE8F0F8),
        };
        Vector3 Flow(float u, float z)
        {
            var x = Course(z) + (2 * u - 1) * (Breadth(z) + 0.5f);
            // Towards its sides the water dips under the rock instead of ending in the air.
            var depth = 0.8f + 2.2f * Pow(Abs(2 * u - 1), 10);
            // The water reads the ledge 0.4 further on, so it falls just in front of the rock. In
            // midstream it lies 0.4 above the bed before the wobble. The lower limit of -0.1 tucks
            // its end under the pool.
            return V(x, Max(-0.1f, Ledges(x, z + 0.4f) - depth + 0.3f * Wobble(x * 2, z)), z);
        }

        w.Sheet(90, 260, stream, (u, v) => Flow(u, 35 + v * 32));
        Apart(7, () =>
        {
            var boulder = Grounds.Boulder(0x54504C, 0xB0A088);
            // The depths come in pairs, one pair to each ledge, so boulders flank each fall and
            // cover the edges of the water.
            foreach (var z in new[] { 39.6f, 40.6f, 46.6f, 47.6f, 56.8f, 58 })
            {
                foreach (var side in BothSides)
                {
                    var x = Course(z) + side * (Breadth(z) + Rand(0.3f, 0.6f));
                    w.Plant(boulder, V(x, Ledges(x, z) - Rand(0.6f, 1.4f), z - 0.3f), Rand(0.9f, 1.3f));
                }
            }
        });
        foreach (var t in Steps(60))
        {
            // Spray rises at the foot of each fall, with three fifths of it at the lowest one.
            w.Puff(Flow(Rand(), t < 0.6f ? 36.5f : t < 0.8f ? 44 : 53) + V(0, Rand(0, 1), -0.5f), Rand(1, 2.2f), 0.3f);
        }

        for (var i = 0; i < 12000; i++)
        {
            var drop = Flow(Rand(), Rand(36, 59));
            // Of the 12000 tries, only those on steep land and in patches of the noise become
            // streaks, so the level reaches stay smooth.
            if (w.Slope(drop) > 0.7f && Wobble(drop.X * 1.6f, drop.Y * 0.15f) > 0.55f)
            {
                w.Rod(drop - V(0, 0, 0.25f), drop - V(Spread(0.03f), Rand(0.3f, 0.9f), 0.4f), 0.018f, foam, sides: 3);
            }
        }
    }

    /// <summary>What the bow changes in the light of the sky: its colours take the place of part of the blue.</summary>
    private static Pigment Rainbow(float bearing, float height)
    {
        // Place runs from 0 at the violet inner edge, radius 0.475, to 1 at the red outer edge,
        // 0.535. The centre lies below the horizon, so only an arch shows.
        var place = (Hypot(bearing - 0.05f, height + 0.12f) - 0.475f) / 0.06f;
        var bow = Gradient(place, 0x7030C0, 0x2070E0, 0x30B050, 0xFFE000, 0xFF8010, 0xF02020);
        // Taking away the blue can leave parts of the light below zero, which darkens the sky
        // there. The two ramps fade the edges and give zero outside the band.
        return new((bow.Light * 1.15f - ((Pigment)0x68A8E8).Light) * (0.62f * Ramp(0, 0.14f, place) * Ramp(1, 0.86f, place)));
    }
}
