using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio.Daily;

/// <summary>Glowing tents round a fire by the lake, as the first stars come out.</summary>
internal sealed class Campfire() : DailyWorld(25, "Round the campfire")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.6f, 0), V(0, 2.4f, 20), 58);
        w.Weather = Weather.Dusk with { CloudSeed = 14, Cover = 0.4f, Skylight = (Pigment)0x94A4EC * 0.62f, Sunlight = (Pigment)0xFFA8B0 * 0.7f, Bloom = 0.2f };
        w.Land(2, 2600, Grounds.Alpine(120, 210), (x, z) => -1.5f * Ramp(17, 23, z - Abs(x) * 0.5f) * Ramp(150, 120, z) + Grounds.Range(x, z, 300, 1600, 380,
            5.1f), 400);
        w.Level(-0.4f, Substances.Water(0x183878, 1.2f, 0.04f) with { Mirror = 0.5f });
        Trees.Wood(w, w.Scatter(3000, 150, 500).Where(p => p.Y < 50), () => Trees.Fir(), Trees.Firs);
        Trees.Wood(w, [w.On(-8, 15), w.On(8.6f, 16), w.On(-12, 21), w.On(12, 22)], () => Trees.Fir(), Trees.Firs, 0.8f);
        foreach (var (x, z, turn, colour) in new[]
        {
            (-3.9f, 9.6f, -35, 0xFF7020), (4.1f, 10, 38, 0x20B0B8), (-1.9f, 15, -15, 0xFFC828), (3, 15.5f, 20, 0xF04880),
        })
        {
            using var pitch = w.At(V(x, 0, z), turn);
            AddTent(w, colour);
        }

        Outdoors.FairyLights(w, V(-7.5f, 5, 14), V(8, 5.2f, 15), 1.2f, 0.06f, Substances.Brights);
        Outdoors.Bunting(w, V(-3.2f, 2.1f, 8.6f), V(-1.6f, 2.1f, 13.8f), 0.4f, 0.3f);
        var (fire, boulder) = (V(0.2f, 0, 7.6f), Grounds.Boulder(0x585058, 0xB0A8A0));
        w.Drum(fire, 0.95f, 0.02f, Substances.Mottled(0x2C2420, 0x685850, 5));
        foreach (var turn in Steps(12))
        {
            w.Plant(boulder, fire + Around(turn, 0.72f), 0.19f);
            w.Rod(fire + Around(turn * 2, 0.5f), fire + Up(0.45f), 0.05f, Substances.Timber);
            var flame = Substances.Patterned(s => Gradient(s.V, 0xFFD040, 0xFF7010, 0xE83008)) with { Glow = 1.6f };
            using var tongue = w.At(fire + InDisc(0.26f) + Up(0.15f), roll: Spread(14), scale: Rand(0.6f, 1.2f));
            w.Turned(Origin, flame, [(0, 0), (0.12f, 0.22f), (0.05f, 0.6f), (0, 0.95f)]);
        }

        w.Light(fire + Up(1.5f), 0xFF9848, 11, 0.4f);
        for (var i = 0; i < 90; i++)
        {
            w.Ball(i < 40 ? fire + InDisc(0.5f) + Up(Rand(1, 2.8f)) : w.InAir(Rand(), Rand(0.45f, 0.9f), Rand(5, 9)), 0.012f, Substances.Glowing(0xFFC850, 6),
                6);
        }

        foreach (var side in BothSides)
        {
            using var seat = w.At(fire + V(side * 1.9f, 0, -0.6f), side * -55);
            w.Cushion(Up(0.2f), V(0.8f, 0.2f, 0.2f), Substances.Wood(0x9A6A40), 0.5f);
            w.Cushion(Up(0.24f), V(0.4f, 0.22f, 0.25f), Bakery.Gingham(side < 0 ? 0xD82828 : 0x2868C0, 0.07f), 0.5f);
        }

        w.Put(Boats.Rowing(), V(1, -0.4f, 27), 1, 20, 0xE83828);
        Blooms.Meadow(w, w.Scatter(7000, 4, 22).Where(p => p.Y > -0.3f && Vector3.Distance(p, fire) > 0.95f), 0.3f, 0.55f);
    }

    private static void AddTent(World w, Pigment colour)
    {
        var canvas = Substances.Patterned(s => Cycle([colour, colour, colour, Blend(colour, 0xFFF0D0, 0.6f)],
            s.V * 12) * (0.5f + 0.5f * Sin(Fract(s.U * 3) * Pi))) with
        { Glow = 0.5f };
        foreach (var side in BothSides)
        {
            w.Sheet(9, 8, canvas, (u, v) => V(side * 1.3f * Pow(v, 1.2f), 1.9f * (1 - v) - 0.1f * Sin(u * Pi), u * 2.6f - 1.3f));
            w.Sheet(1, 8, canvas, (u, v) => V(side * Mix(0.65f * v * v, 1.3f * Pow(v, 1.2f), u), 1.9f * (1 - v), -1.3f));
            w.Rod(V(0, 2, -1.3f), V(side * 1.2f, 0, -2.4f), 0.008f, Substances.White);
            w.Rod(V(0, 1.7f, side * 1.3f), V(0, 2.15f, side * 1.3f), 0.025f, Substances.Timber);
        }

        w.Flat(Substances.Glowing(0xFFC060, 1), V(-1, 0, -1), V(1, 0, -1), V(0, 1.8f, -1));
        w.Light(V(0, 0.9f, -2), 0xFFB868, 1.6f);
    }
}
