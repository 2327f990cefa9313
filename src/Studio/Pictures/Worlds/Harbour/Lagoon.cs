/*
 * Composes a shallow bay with a beach on the left and a wooded island far off. Height shapes
 * beach, seabed and island in one formula with the water at 0, and the later steps sort plants by
 * the height of each place: coral well below the water, bushes and palms above it, trees higher
 * up. Hut builds one model that is placed five times. Palms, bushes and coral are likewise built
 * first and then repeated.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Thatched huts on stilts over clear water, framed by palms and hibiscus.</summary>
internal sealed class Lagoon() : WorldPainting("harbour_5", "The turquoise lagoon")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 6, 0), V(0, 3.4f, 40), 58);
        // Light ripples apply below -0.05 alone; elsewhere the factor 1 leaves the light
        // unchanged.
        w.Weather = Weather.Day with
        {
            Sun = (135, 48),
            CloudSeed = 10,
            SoftClouds = true,
            Dapple = p => p.Y < -0.05f ? Substances.Caustics(p.X * 1.3f, p.Z * 1.3f) : 1,
        };
        // Sand turns to grass between heights 1.3 and 2.5, so the low beach stays sandy.
        var ground = Substances.Patterned(s =>
            Blend(Blend(Grounds.Sand(s.P), 0xFFF4DC, 0.15f), Grounds.Grass(s.P) * 0.7f, Ramp(1.3f, 2.5f, s.P.Y)));
        w.Land(4, 1400, ground, Height, 380);
        w.Level(0, Substances.Water(0x08B4CC, 1.1f, 0.08f, 6));

        var hut = Hut();
        foreach (var (x, z) in new[] { (10.5f, 30), (3, 46), (20, 50), (10, 68), (31, 74) })
        {
            w.Put(hut, V(x, 0, z), 1, 25);
        }

        w.Put(Outdoors.Jetty(75, 1.8f), V(-7, 0.4f, 17), 1, 30);
        w.Put(Boats.Rowing(4.6f, 1.1f), w.OnLand(0.62f, 0.83f), 1, -20, 0xF04830);
        w.Put(Boats.Rowing(4.6f, 1.1f), w.OnLand(0.83f, 0.76f), 1, 200, 0xFFC020);
        w.Put(Boats.Sailing(0xFF7A24, 0xFFCB2E, 0xF2629E), V(-7, 0, 88), 1.1f, 15, 0xF4F0E6);

        var palms = Several(3, Trees.Palm);
        foreach (var (x, z, turn, scale) in new[]
        {
            (-9.5f, 15, 0, 1), (-10.5f, 23, -30, 1.15f), (-15, 30, 20, 1.1f), (-17, 40, 0, 0.9f), (-23, 47, 60, 1.1f),
        })
        {
            w.Put(Pick(palms), w.On(x, z), scale, turn, roll: -8);
        }

        foreach (var place in w.Scatter(5000, 150, 420).Where(p => p.Y is > 0.5f and < 9))
        {
            w.Plant(Pick(palms), place, 1.2f);
        }

        Trees.Wood(w, w.Scatter(26000, 250, 620).Where(p => p.Y > 5), () => Trees.Broadleaf(0.5f), Trees.Greens, 0.8f);

        var (bush, fern) = (Trees.Bush(1, 0.06f), Blooms.Fern());
        foreach (var place in w.Scatter(900, 7, 50).Where(p => p.Y > 0.5f))
        {
            // Drawn once because it settles model, size and colour together; separate draws could
            // give a fern a flower's colour.
            var flowering = Chance(0.45f);
            w.Plant(flowering ? bush : fern, place, flowering ? 0.9f : 1.5f, flowering ? Pick(Blooms.Potted) : Pick(Trees.Greens));
        }

        var coral = new Model();
        foreach (var place in Several(9, () => InDisc(0.8f)))
        {
            coral.Lump(place, new Vector3(Rand(0.2f, 0.45f)), Substances.Dyed, 1.1f);
        }

        // The height limit keeps coral on the deeper floor, and the noise limit gathers it in
        // patches with bare sand between them.
        foreach (var place in w.Scatter(700, 10, 90).Where(p => p.Y < -1.1f && Wobble(p.X * 0.25f, p.Z * 0.25f) > 0.62f))
        {
            w.Plant(coral, place, 0.8f, Pick<Pigment>([0xF07890, 0x806848, 0xF0A040, 0x507858]));
        }

        foreach (var (x, y, heading, colour) in new[]
        {
            (0.4f, 0.91f, 20, 0xFFC010), (0.62f, 0.95f, 160, 0xF85020), (0.79f, 0.9f, -15, 0x3060E0), (0.95f, 0.94f, 30, 0xFFC010),
        })
        {
            // Built inside the loop because the pattern captures this shoal's colour.
            var fish = Creatures.Fish(0.2f, 0.13f, p => Abs(p.X - 0.1f) < 0.06f ? 0xFFFFFF : colour, colour, 0.06f);
            foreach (var t in Steps(9))
            {
                // Nine steps over 3.44 turns put each fish about 0.382 of a circle after the last,
                // the golden angle. With the square root for the radius this fills the shoal
                // evenly without visible rows. The 0.05 keeps the first fish about 0.25 from the
                // centre.
                var place = w.OnLand(x, y) + Around(t * 3.44f, 1.1f * Pow(t + 0.05f, 0.5f)) * V(1.3f, 1, 0.8f);
                w.Put(fish, place - Up(Rand(0.25f, 0.5f)), Rand(0.3f, 0.5f), heading + Spread(16));
            }
        }
    }

    private static float Height(float x, float z)
    {
        // The ramps run backwards: the beach is full where the sum is below -7, on the left, and
        // gone above 7. It also fades out between Z 60 and 90.
        var beach = Ramp(7, -7, x + z * 0.3f + 1.5f * Sin(z * 0.2f) + 1) * Ramp(90, 60, z) * 3.2f;
        var island = Ramp(1, 0.75f, Hypot((x + 40) / 330, (z - 480) / 270));
        var peaks = (Bell(Hypot(x + 10, z - 520), 85) * 105 + Bell(Hypot(x - 130, z - 540), 60) * 55 + 14)
            * (0.45f + Crests(x * 0.012f, z * 0.012f, 4));
        // The floor lies around -1.7 and the full beach 3.2 higher, near 1.5. Squaring island
        // holds the peaks back from the coast: where island is 0.5 they count for a quarter.
        return beach - 1.7f + (Rough(x * 0.1f, z * 0.1f) - 0.5f) * 0.9f + island * 3 + island * island * peaks;
    }

    private static Model Hut()
    {
        var m = new Model();
        var bamboo = Substances.Planks(0.14f, true, 0xD8A860);
        m.Box(Up(1.1f), 6.6f, 0.2f, 6.6f, Substances.Planks(0.25f, true, 0xB88C58));
        m.Box(Up(1.3f), 4.2f, 2.5f, 4.2f, bamboo);
        // The box is 4.26 deep against walls of 4.2, so it shows 0.03 on both faces and one box
        // serves front and back. The dark windows below work the same way.
        m.Box(V(-0.8f, 1.3f, 0), 1, 2, 4.26f, Substances.Stripes(7, 0xF2629E, 0xFFF0E0));
        m.Box(V(0.9f, 2.2f, 0), 1.1f, 0.9f, 4.26f, 0x30261C);
        m.Box(Up(2.2f), 4.26f, 0.9f, 1.8f, 0x30261C);
        foreach (var turn in Steps(4))
        {
            // Each pass turns the frame by a quarter, so one side's code serves all four. The
            // first side's railing stops at -1.4 and leaves an opening. Posts stand at one corner
            // and the middle, as the next side supplies the other corner.
            using var side = m.At(Origin, turn * 360);
            Outdoors.Railing(m, V(-3.2f, 1.3f, -3.2f), V(turn == 0 ? -1.4f : 3.2f, 1.3f, -3.2f), 0.85f, 0.8f, 0.08f, Substances.Timber);
            foreach (var x in new[] { -3f, 0 })
            {
                m.Rod(V(x, -3, -3), V(x, 1.1f, -3), 0.12f, Substances.Timber);
            }
        }

        m.Drum(Up(3.6f), 3.7f, 2.9f, 0x8A6838, 0);
        for (var straw = 0; straw < 5000; straw++)
        {
            // The square root spreads straws evenly over the roof's area, and the rounding up
            // gathers them in six tiers. A draw of 0.25 gives 0.5, so that straw runs from radius
            // 1.14 at height 5.68 to radius 2 at 5.08, before the small random shift.
            var (turn, down) = (Rand(), MathF.Ceiling(MathF.Sqrt(Rand()) * 6) / 6 + Spread(0.025f));
            m.Rod(Around(turn, (down - 0.2f) * 3.8f, 7.15f - down * 2.95f),
                Around(turn, down * 4, 6.6f - down * 3.05f), 0.03f, Vary(0xD8B068, 0.3f), 0.012f, 3);
        }

        return m;
    }
}
