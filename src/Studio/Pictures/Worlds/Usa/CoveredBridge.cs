using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A covered bridge over a quiet river, in the mist of an autumn morning.</summary>
internal sealed class CoveredBridge() : WorldPainting("usa_8", "The covered bridge")
{
    protected override void Compose(World w)
    {
        w.Look(V(-2, 4.2f, 0), V(0.5f, 5.4f, 40), 56);
        w.Weather = Weather.Golden with
        {
            Sun = (-128, 24),
            CloudSeed = 11,
            SoftClouds = true,
            Cover = 0.55f,
            Sky = [0xFFE0B0, 0xF0D4C0, 0x9CC4E8, 0x4C90D0],
            Sunlight = (Pigment)0xFFE0B0 * 1.9f,
            Skylight = (Pigment)0xC8CCE0 * 0.7f,
            Haze = 0xF6E4CC,
            Visibility = 700,
        };
        w.Land(3, 900, Grounds.Lawn, Height, 360);
        w.Level(0, Substances.Water(0x50707C, 1, 0.03f) with { Mirror = 0.5f });
        AddBridge(w, V(0, 3.3f, 34));
        Trees.Wood(w, [w.On(-11.5f, 17), w.On(15, 24), w.On(-17, 30)], () => Trees.Broadleaf(0.12f, 1.1f, pointed: true), [0xF0901C, 0xE04820, 0xF2C028], 1.05f);
        Trees.Wood(w, w.Scatter(420, 42, 190).Where(p => p.Y > 1), () => Trees.Broadleaf(0.24f), Trees.Autumn, 0.95f);
        Trees.Wood(w, w.Scatter(160, 60, 220).Where(p => p.Y > 1.4f), () => Trees.Fir(), Trees.Firs, 1.1f);
        var (boulder, bush) = (Grounds.Boulder(0x6C6860, 0xB8B0A4), Trees.Bush());
        foreach (var place in w.Scatter(900, 7, 50).Where(p => p.Y is > -0.5f and < 0.4f))
        {
            w.Plant(boulder, place, Rand(0.25f, 0.7f));
        }

        foreach (var place in w.Scatter(260, 9, 60).Where(p => p.Y > 0.9f && Abs(p.Z - 34) > 4))
        {
            w.Plant(bush, place, Rand(0.5f, 0.9f), Pick(Trees.Autumn));
        }

        Blooms.Meadow(w, w.Scatter(9000, 4, 30).Where(p => p.Y > 0.25f), 0.12f, 0.7f);
        w.Put(Boats.Rowing(), V(-1.6f, 0, 14.5f), 1, 24, 0x2C6C88);
        foreach (var t in Steps(36))
        {
            w.Puff(V(Spread(26), Rand(0.3f, 2.4f), 17 + t * 60), Rand(1.6f, 4), 0.07f);
        }

        Creatures.Flock(w, 0.3f, 0.16f, 34, 7, 0x50484C);
    }

    private static float Height(float x, float z)
    {
        var aside = Abs(x - 3.5f * Sin(z * 0.05f));
        return Ramp(4.6f, 8.5f, aside + 1.6f * (Rough(x * 0.2f, z * 0.2f) - 0.5f)) * 2.9f - 0.9f + Ramp(12, 70, aside) * 9 + Ramp(90, 400, z) * 44 * Rough(x * 0.008f, z * 0.008f);
    }

    private static void AddBridge(World w, Vector3 middle)
    {
        using var frame = w.At(middle, 14);
        var (boards, roof, beam) = (Substances.Planks(0.32f, true, 0xB83428), Substances.Tiles(0x6C5C54), Substances.Wood(0x6A4830));
        const float half = 10, width = 2.3f;
        w.Box(Up(-0.35f), half * 2, 0.35f, width * 2 + 0.3f, beam);
        foreach (var side in BothSides)
        {
            // Boards above and below, with an open band between them.
            w.Box(V(0, 0, side * width), half * 2, 1.3f, 0.12f, boards);
            w.Box(V(0, 2.2f, side * width), half * 2, 1.2f, 0.12f, boards);
            foreach (var x in Every(1.25f, -half + 0.1f, half))
            {
                w.Box(V(x, 0, side * width), 0.16f, 3.4f, 0.18f, Substances.White);
            }

            w.Flat(roof, V(-half - 0.8f, 3.2f, side * (width + 0.6f)), V(half + 0.8f, 3.2f, side * (width + 0.6f)), V(half + 0.8f, 5.1f, 0), V(-half - 0.8f, 5.1f, 0));
            w.Egg(V(side * 14.8f, -4.9f, 0.5f), V(5.6f, 4.8f, 4.6f), Grounds.Lawn, 36);
            Apart(3, () =>
            {
                var (bush, grass) = (Trees.Bush(), Blooms.Grass());
                for (var i = 0; i < 1500; i++)
                {
                    // Bushes on every fiftieth place, grass on all others.
                    var up = Unit(AnyDirection() + Up(1.1f));
                    var place = V(side * 14.8f, -4.9f, 0.5f) + (up * V(5.6f, 4.8f, 4.6f));
                    w.Plant(i % 50 == 0 ? bush : grass, place, i % 50 == 0 ? Rand(0.5f, 0.8f) : 1.2f, i % 50 == 0 ? Pick(Trees.Autumn) : 0x98B048);
                }
            });
            using var end = w.At(V(side * half, 0, 0), 90);
            w.Flat(boards, V(-width, 3.3f, 0), V(width, 3.3f, 0), V(0, 4.9f, 0));
            w.Box(V(0, 3.1f, 0), width * 2 + 0.2f, 0.3f, 0.16f, Substances.White);
            foreach (var post in BothSides)
            {
                w.Box(V(post * width, 0, 0), 0.34f, 3.3f, 0.2f, Substances.White);
            }

            w.Box(V(0, -4.6f, -side * 1.6f), 5.4f, 4.3f, 3, Substances.Stones(0x7C7468, 0xB8AC98, 0.5f));
        }
    }
}
