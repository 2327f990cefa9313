/*
 * Builds a rice valley by cutting one smooth hillside into steps. Slopes gives the smooth height;
 * divided by Rise, it splits into a whole part, which picks the field, and a fraction, which tells
 * how far a point lies from that field's bank towards the next. Level, Height, Water, AddRice and
 * the plant filters in Compose and Overgrow read one or both parts, so their thresholds must be
 * changed together. Compose sets the view and weather, lays water and land, then puts huts, trees,
 * people and plants on them.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Flooded steps of rice that curve round a valley in the morning, with huts on stilts and people at work.</summary>
internal sealed class Terraces() : WorldPainting("mountains_7", "The rice terraces")
{
    /// <summary>
    /// Height between one field and the next. Slopes is divided by it wherever a field is looked
    /// up, so a new value moves banks, water and rice together, but not fixed offsets such as the
    /// water's 0.16.
    /// </summary>
    private const float Rise = 1.5f;

    protected override void Compose(World w)
    {
        w.Look(V(0, 13.5f, 0), V(1.5f, 11.4f, 40), 60);
        w.Weather = Weather.Golden with
        {
            Sun = (-104, 30),
            CloudSeed = 21,
            SoftClouds = true,
            Sky = [0xFFE6B8, 0xF8D8C0, 0x90C0E4, 0x4A8CD0],
            Haze = 0xF4E0C8,
            Visibility = 2600,
            Skylight = (Pigment)0xC8D0F0 * 0.75f,
        };
        // Water and land are two height surfaces laid over each other. What shows at a point is
        // the higher one, so Water hides itself by going below Height rather than by having edges.
        w.Land(6, 130, Substances.Water(0x98C8E0, 0.5f, 0.008f) with { Mirror = 0.5f }, Water, 1000);
        w.Land(6, 1500, Substances.Patterned(Bank), Height, 1100);
        AddRice(w);
        foreach (var (x, z, turn) in new[] { (16f, 46f, -24f), (21.5f, 51, -30), (-21, 62, 30) })
        {
            AddHut(w, w.On(x, z), turn);
        }

        Trees.Wood(w, [w.On(12.5f, 50), w.On(24.5f, 46), w.On(-25, 58), w.On(-17, 66), w.On(27, 58)], Trees.Palm, Trees.Greens, 0.95f);
        // The filter keeps these trees off the fields: they stand beyond z 110, or more than 34 to
        // either side.
        Trees.Wood(w, w.Scatter(1500, 88, 420).Where(p => p.Z > 110 || Abs(p.X) > 34), () => Trees.Broadleaf(0.28f), [.. Trees.Greens, 0xB8C040], 0.9f);
        var planters = new[] { (-7.2f, 22.6f), (-4.6f, 22.4f), (-9.4f, 24), (4.6f, 29), (6.4f, 30) };
        foreach (var (index, (x, z)) in planters.Index())
        {
            // The feet go 0.12 below the field's level, which is 0.28 below the water surface, so
            // the legs rise out of the water.
            w.Put(Planter(index), V(x, Level(x, z) - 0.12f, z), 1, 30 + index * 67, Cycle<Pigment>([0xE03A30, 0x2878C0, 0xF0B020, 0x9048B0, 0x20907C], index));
        }

        // The buffalo's feet reach 0.2 below its own origin. With the 0.25 here and the scale of
        // 1.05 they end 0.46 below the field's level, or 0.62 under the water.
        w.Put(Buffalo(), V(0.4f, Level(0.4f, 24.5f) - 0.25f, 24.5f), 1.05f, 12);
        foreach (var t in Steps(46))
        {
            w.Puff(V(Spread(46), 6 + 5 * Rand(), 62 + t * 90), Rand(4, 8), 0.05f);
        }

        // Grass and flowers on the banks.
        Blooms.Meadow(w, w.Scatter(16000, 12, 60).Where(p => Fract(Slopes(p.X, p.Z) / Rise) is < 0.15f or > 0.985f), 0.16f, 0.42f);
        Creatures.Flock(w, 0.3f, 0.2f, 30, 4, 0xFFFFFF);
        Apart(5, () => Overgrow(w));
    }

    /// <summary>Covers the banks with long grass, ferns and wild flowers in drifts.</summary>
    private static void Overgrow(World w)
    {
        Model[] grasses = Several(4, () => Blooms.Grass(0.5f)), ferns = Several(3, Blooms.Fern);
        Model[] flowers = [Blooms.Daisies(), Blooms.Daisies(5, 0x38281C), Blooms.Daisies(8), Blooms.Lupins()];
        Pigment[][] petals = [[0xFFFFFF], [0xF04028, 0xFF7A30], [0xFFD428, 0xF470AC], [0x8A62F0, 0xE868B0]];
        Pigment[] greens = [0x6CA030, 0x98C43C, 0x4C8C34, 0xC0CC50];
        // Fractions from 0.004 to 0.1 are the sloping part of the bank, where Height climbs from
        // one field to the next.
        foreach (var place in w.Scatter(200000, 10, 62).Where(p => Fract(Slopes(p.X, p.Z) / Rise) is > 0.004f and < 0.1f))
        {
            // Points in one cell share an Id, and that Id decides fern, grass tint and flower
            // kind, which makes the drifts. The small spread before the lookup frays the borders
            // between cells.
            var drift = Cell(place.X * 0.4f + Spread(0.2f), place.Z * 0.4f + Spread(0.2f)).Id;
            var (luck, size) = (Rand(), 0.75f + place.Z * 0.006f);
            if (drift < 0.25f && luck < 0.4f)
            {
                w.Plant(Pick(ferns), place, size * 0.65f, Blend(0x3C8830, 0x84BC38, Rand()), 14);
                continue;
            }

            w.Plant(Pick(grasses), place, size, Cycle(greens, drift * 17 + Spread(0.6f)), 12);
            // Flowers are added to the grass just planted at the same place, while a fern replaces
            // both.
            if (drift > 0.48f && luck > 0.6f)
            {
                // The kind follows from the drift alone, so a cell has one kind of flower: drift
                // 0.5 gives 41, and 41 % 4 is 1. The index serves both flowers and petals, so the
                // two arrays and the 4 must keep the same length.
                var kind = Floor(drift * 83) % 4;
                w.Plant(flowers[kind], place, size * 1.2f, Cycle(petals[kind], drift * 331), 10);
            }
        }
    }

    /// <summary>A valley that opens towards the eye and climbs on both sides.</summary>
    private static float Slopes(float x, float z)
    {
        // Distance from the winding middle line of the valley. It is zero on the valley floor, and
        // the sides climb by up to 30 as it grows.
        var middle = x - 3 + 7 * Sin(z * 0.045f + 0.6f);
        return 1.2f + Max(0, Min(z, 95) - 14) * 0.16f + 30 * (1 - Bell(middle, 52)) * Ramp(0, 40, z + 12) + 1.6f * Sin(x * 0.09f + z * 0.06f) + 2.2f * Rough(x * 0.03f, z * 0.03f, 2);
    }

    private static float Level(float x, float z) => Floor(Slopes(x, z) / Rise) * Rise;

    /// <summary>
    /// Ground height. Between fractions 0 and 0.1 the land climbs from the field below to its own
    /// level; the rim then fades out by 0.24. With Slopes at 4.5 the fraction is 0 and the step is
    /// 3.02; at fraction 0.1 it is 4.86, and past the rim 4.52. The next step starts at 4.52 too,
    /// so the surface has no jump. From z 85 to 130 the steps melt into the plain slope.
    /// </summary>
    private static float Height(float x, float z)
    {
        var place = Slopes(x, z) / Rise;
        var within = Fract(place);
        // Each field ends in a low rim, and the rim drops to the field below.
        var step = (Floor(place) + Ramp(0, 0.1f, within) - 1) * Rise + 0.34f * Ramp(0, 0.08f, within) * Ramp(0.24f, 0.14f, within) + 0.02f;
        var wild = Ramp(85, 130, z);
        return Mix(step, Slopes(x, z), wild) + Grounds.Range(x, z, 300, 1300, 230, 2.7f);
    }

    /// <summary>
    /// Earth shows through the grass where the ground is steep: the brown starts as the normal's Y
    /// falls below 0.55 and is strongest from 0.3 down, broken up by noise.
    /// </summary>
    private static Pigment Bank(Spot s) => s.P.Z > 120
        ? Grounds.Alpine(170, 260).Pattern!(s)
        : Blend(Blend(0x5C9428, 0x9CC040, Rough(s.P * 1.4f, 4)), 0x7C5C38, Ramp(0.55f, 0.3f, s.Normal.Y) * Rough(s.P * 3));

    /// <summary>The water of each field, and under the ground wherever a bank stands.</summary>
    private static float Water(float x, float z) =>
        Level(x, z) + (Fract(Slopes(x, z) / Rise) is > 0.15f and < 0.985f && z < 100 ? 0.16f : -1.9f);

    /// <summary>Young rice in rows, on some of the fields.</summary>
    private static void AddRice(World w)
    {
        var tuft = new Model();
        for (var i = 0; i < 9; i++)
        {
            tuft.Blade(Origin, InDisc(0.16f) + Up(Rand(0.25f, 0.42f)), 0.03f, Substances.Leaf(Vary(0x88C83C, 0.2f)), 0.2f, steps: 3);
        }

        // Spacing and row width both grow with distance: 0.4 between tufts and 6.2 to each side at
        // z 10, but 0.76 and 43.4 at z 70. The tufts grow as well, which makes up for the thinner
        // planting.
        for (var z = 10f; z < 75; z += 0.34f + z * 0.006f)
        {
            for (var x = -z * 0.62f; x < z * 0.62f; x += 0.34f + z * 0.006f)
            {
                var within = Fract(Slopes(x, z) / Rise);
                // The fraction range stays clear of the rim, which ends at 0.24, and of the
                // water's edge at 0.985. The hash takes the field number and a strip about 19
                // wide, so whole patches are planted or left bare, with wavy edges from the sine.
                if (within > 0.27f && within < 0.97f && Hash(Floor(Slopes(x, z) / Rise), Floor(x / 19 + 0.3f * Sin(z))) > 0.45f)
                {
                    w.Plant(tuft, V(x + Spread(0.05f), Level(x, z) + 0.08f, z + Spread(0.05f)), 1 + z * 0.008f, lean: 6);
                }
            }
        }
    }

    private static void AddHut(World w, Vector3 foot, float turn)
    {
        // Until the method ends, positions are relative to the hut's foot and turn.
        using var frame = w.At(foot, turn);
        var (thatch, boards) = (Substances.Patterned(s => Blend(0x8A6430, 0xE0B868, Rough(s.U * 60, s.V * 5, 3))), Substances.Planks(0.22f, true, 0xB07840));
        foreach (var x in BothSides)
        {
            foreach (var z in BothSides)
            {
                // The posts start 1.5 below the foot, so they still meet the ground where it falls
                // away.
                w.Rod(V(x * 1.9f, -1.5f, z * 1.5f), V(x * 1.9f, 1.5f, z * 1.5f), 0.12f, Substances.Timber);
            }
        }

        w.Box(Up(1.3f), 4.6f, 0.14f, 4, Substances.Planks(0.3f, false, 0xC89858));
        w.Box(V(0, 1.44f, 0.3f), 3.6f, 2, 2.8f, boards);
        w.Box(V(0.4f, 1.5f, -1.12f), 0.9f, 1.6f, 0.06f, 0x3C2818);
        w.Box(V(-1.05f, 2.1f, -1.12f), 0.8f, 0.7f, 0.06f, 0x3C2818);
        Outdoors.Railing(w, V(-2.2f, 1.44f, -1.9f), V(-0.3f, 1.44f, -1.9f), 0.7f, 0.35f, 0.06f, Substances.Timber);
        Outdoors.Railing(w, V(1.1f, 1.44f, -1.9f), V(2.2f, 1.44f, -1.9f), 0.7f, 0.35f, 0.06f, Substances.Timber);
        foreach (var side in BothSides)
        {
            // One half of the roof for each side. At v 0 it is the ridge, 3.8 wide at height 5.5;
            // at v 1 the eaves, 5.4 wide at height 3. The sine makes the thatch sag between them.
            w.Sheet(20, 8, thatch, (u, v) => V((u - 0.5f) * (5.4f - 1.6f * (1 - v)), 5.5f - 2.5f * v - 0.2f * Sin(v * Pi), side * (2.6f * v) + 0.2f));
        }

        foreach (var t in Every(0.34f, 0, 1))
        {
            // Three rungs, at t 0, 0.34 and 0.68, lead up to the gap between the two railings in
            // front of the door.
            w.Beam(V(0.2f, -0.1f + t * 1.4f, -3.1f + t * 1.1f), V(1.1f, -0.1f + t * 1.4f, -3.1f + t * 1.1f), 0.07f, Substances.Timber);
        }
    }

    /// <summary>Someone who plants rice, bent over, in a wide straw hat. The shirt takes the tint.</summary>
    private static Model Planter(int pose)
    {
        var m = new Model();
        Substance skin = 0xC08858, trousers = 0x34405C;
        // Poses 1, 4 and so on stand nearly upright and the others stoop. Neck, head and hat are
        // worked out from this one value, so they lean together; the hands test the pose again.
        var bent = pose % 3 == 1 ? 0.1f : 0.62f;
        Vector3 hip = Up(0.85f), neck = hip + V(0.52f * bent, 0.55f - 0.24f * bent, 0), head = neck + V(0.14f * bent, 0.15f, 0);
        m.Bough(Substances.Dyed with { Gloss = 0 }, 0.17f, 0.13f, hip, Mix(hip, neck, 0.5f) + Up(0.05f), neck);
        m.Egg(head, V(0.1f, 0.12f, 0.1f), skin);
        using (m.At(head + Up(0.06f), roll: -bent * 34))
        {
            m.Turned(Origin, Substances.Wicker(0xE8C880, 30, 9), [(0.33f, -0.02f), (0.2f, 0.09f), (0.09f, 0.18f), (0, 0.21f)]);
        }

        foreach (var side in BothSides)
        {
            m.Rod(V(side * 0.04f, 0.9f, side * 0.09f), V(side * 0.12f, -0.1f, side * 0.12f), 0.09f, trousers, 0.06f);
            var hand = pose % 3 == 1 ? V(0.22f, 0.9f, side * 0.22f) : V(0.52f + side * 0.08f, 0.2f, side * 0.14f);
            m.Bough(Substances.Dyed with { Gloss = 0 }, 0.055f, 0.04f, neck - Up(0.05f) + V(0, 0, side * 0.14f), Mix(neck, hand, 0.5f) + V(0.05f, 0, side * 0.1f), hand);
            m.Ball(hand, 0.045f, skin, 8);
        }

        for (var i = 0; i < 8; i++)
        {
            // The seedlings sit between the hands of the stooping pose, at x 0.5. They stay there
            // for an upright planter and look like rice already set.
            m.Blade(V(0.5f, 0.16f, 0), V(0.55f, 0.42f, 0) + AnyDirection() * 0.1f, 0.025f, Substances.Leaf(0x90D040));
        }

        return m;
    }

    /// <summary>A water buffalo, up to its knees.</summary>
    private static Model Buffalo()
    {
        var m = new Model();
        var hide = Substances.Patterned(s => Blend(0x3C3838, 0x74686A, Rough(s.P * 4, 3)), 0.3f);
        m.Cushion(Up(1.05f), V(0.95f, 0.44f, 0.42f), hide, 0.8f);
        m.Egg(V(0.5f, 1.25f, 0), V(0.42f, 0.34f, 0.33f), hide);
        m.Rod(V(0.75f, 1.15f, 0), V(1.2f, 1.22f, 0), 0.26f, hide, 0.17f, 12);
        using (m.At(V(1.28f, 1.18f, 0), roll: -40))
        {
            m.Cushion(Origin, V(0.3f, 0.17f, 0.16f), hide, 0.8f);
            m.Cushion(V(0.26f, -0.02f, 0), V(0.1f, 0.12f, 0.13f), 0x585054, 0.8f);
        }

        foreach (var side in BothSides)
        {
            m.Bough(0x9A9084, 0.065f, 0.012f, V(1.14f, 1.36f, side * 0.12f), V(1, 1.5f, side * 0.45f), V(0.78f, 1.62f, side * 0.66f), V(0.55f, 1.74f, side * 0.62f));
            m.Egg(V(1.08f, 1.28f, side * 0.27f), V(0.05f, 0.07f, 0.14f), hide);
            m.Ball(V(1.36f, 1.24f, side * 0.14f), 0.03f, Substances.Paint(0x141010, 0.9f), 8);
            foreach (var x in new[] { -0.66f, 0.6f })
            {
                m.Rod(V(x, 0.95f, side * 0.24f), V(x + side * 0.05f, -0.2f, side * 0.24f), 0.15f, hide, 0.08f);
            }
        }

        m.Bough(hide, 0.035f, 0.02f, V(-0.92f, 1.25f, 0), V(-1.05f, 0.95f, 0), V(-1.02f, 0.55f, 0));
        return m;
    }
}
