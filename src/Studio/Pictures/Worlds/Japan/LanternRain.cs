using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Paper lanterns and umbrellas in an old street, on a rainy evening.</summary>
internal sealed class LanternRain() : WorldPainting("japan_10", "Lanterns in the rain")
{
    protected override void Compose(World w)
    {
        w.Look(V(0.2f, 3.5f, 0.4f), V(0, 2.5f, 14), 58);
        w.Weather = Weather.Dusk with { Cover = 0.7f, CloudSeed = 6, SoftClouds = true, Stars = 0, Sky = [0x98A0C8, 0x6878A8, 0x485890, 0x303C70], CloudLit = 0x8890B8, Skylight = (Pigment)0x7C90D8 * 0.62f, Haze = 0x7080A8, Visibility = 90 };
        var paving = Substances.Stones(0x3C4450, 0x6C7480, 0.42f);
        w.Level(0, paving with { Mirror = 0.34f, Gloss = 0.9f, Relief = p => 0.02f * Rough(p * 6, 3) });
        foreach (var side in BothSides)
        {
            using var street = w.At(V(side * 3.6f, 0, 18), side * 90);
            foreach (var (index, x) in Every(5.2f, -15.6f, 16).Index())
            {
                AddHouse(w, x, index + (side > 0 ? 2 : 0));
            }
        }

        using (w.At(V(0, 0, 35)))
        {
            AddHouse(w, -2.6f, 1);
            AddHouse(w, 2.6f, 2);
        }

        var lantern = Lantern();
        foreach (var z in Every(3.4f, 7, 31))
        {
            Vector3 left = V(-3.4f, 4.7f, z), right = V(3.4f, 4.7f, z);
            w.Rope(left, right, 0.35f, 0.01f, Substances.Iron);
            foreach (var t in Every(0.2f, 0.2f, 0.81f))
            {
                w.Put(lantern, Hanging(left, right, 0.35f, t) - Up(0.1f), 0.44f);
            }

            w.Light(V(0, 3.9f, z), 0xFF9048, 3.6f, 0.6f);
        }

        foreach (var (index, (x, z, turn)) in new[] { (-1.25f, 6.2f, 200f), (0.5f, 8.4f, 188f), (1.5f, 6.9f, 170), (-0.6f, 12.5f, 200), (1.7f, 14, 160), (-1.8f, 17, 180) }.Index())
        {
            w.Put(Stroller(Cycle<Pigment>([0x6C4C90, 0x30708C, 0xB8484C, 0x3C6C54], index)), V(x, 0, z), 1, turn, Cycle<Pigment>([0xE04838, 0xF0B040, 0x4880B0, 0xF0E4D0, 0xC86890], index));
        }

        var drop = new Substance { Colour = 0xD8E4F8, Glow = 0.25f };
        for (var i = 0; i < 1100; i++)
        {
            var at = w.InAir(Rand(), Rand(), Rand(3, 22));
            w.Rod(at, at + V(0.02f, Rand(0.12f, 0.3f), 0), 0.0012f * (0.6f + at.Z * 0.2f), drop, sides: 3);
        }
    }

    private static void AddHouse(World w, float x, int index)
    {
        using var frame = w.At(V(x, 0, 0));
        Substance wood = Substances.Planks(0.22f, true, Cycle<Pigment>([0x6A4630, 0x54382C, 0x7C5434], index)), beam = Substances.Wood(0x3C2820), tiles = Substances.Tiles(0x485468, 0.3f);
        var paper = Substances.Glowing(0xFFC880, 0.95f);
        w.Box(V(0, 0, 2), 5.3f, 6.7f, 4, wood);
        foreach (var (y, height) in new[] { (0.5f, 1.9f), (3.5f, 1.4f) })
        {
            w.Box(V(0, y, 0), 3.9f, height, 0.1f, paper);
            foreach (var bar in Every(0.26f, -1.95f, 2))
            {
                w.Box(V(bar, y, -0.06f), 0.045f, height, 0.05f, beam);
            }

            foreach (var rail in new[] { 0, 0.5f, 1 })
            {
                w.Box(V(0, y + rail * (height - 0.06f), -0.07f), 4, 0.07f, 0.07f, beam);
            }
        }

        foreach (var (y, reach) in new[] { (2.75f, 1.15f), (5.6f, 1.5f) })
        {
            w.Flat(tiles, V(-2.7f, y, -reach), V(2.7f, y, -reach), V(2.7f, y + reach * 0.55f, 0.15f), V(-2.7f, y + reach * 0.55f, 0.15f));
            w.Box(V(0, y - 0.1f, -reach), 5.4f, 0.12f, 0.14f, beam);
        }

        w.Flat(tiles, V(-2.7f, 5.95f, 0), V(2.7f, 5.95f, 0), V(2.7f, 7.2f, 2.4f), V(-2.7f, 7.2f, 2.4f));
        var curtain = Cycle<Pigment>([0x28487C, 0xB03C34, 0x3C6C54, 0x6C3C6C], index);
        foreach (var t in Steps(4))
        {
            w.Sheet(6, 6, Substances.Cloth(s => Hypot(s.U - 0.5f, s.V - 0.5f) < 0.22f ? 0xF4ECDC : curtain), (u, v) =>
                V(-1.3f + t * 2.6f + u * 0.6f, 2.45f - v * 0.75f, -0.2f - 0.05f * Sin(u * Pi * 2 + t * 9) * v));
        }

        w.Put(Lantern(), V(index % 2 == 0 ? 1.9f : -1.9f, 2.3f, -0.75f), 0.62f);
        w.Light(V(0, 2.1f, -1), 0xFFA860, 2.4f, 0.5f);
        w.Put(Blooms.Pot(), V(index % 2 == 0 ? -1.9f : 1.9f, 0, -0.45f), 0.85f, tint: Pick(Blooms.Potted));
    }

    private static Model Lantern()
    {
        var m = new Model();
        var paper = Substances.Patterned(s => (Pigment)(Abs(Sin(s.V * 26)) < 0.24f ? 0xC83C20 : 0xFF6C38) * (1.2f - 0.5f * Abs(s.V - 0.5f))) with { Glow = 1.5f };
        m.Turned(Up(-0.62f), paper, [(0.15f, 0), (0.32f, 0.12f), (0.37f, 0.3f), (0.32f, 0.48f), (0.15f, 0.6f)]);
        m.Drum(Up(-0.68f), 0.17f, 0.07f, Substances.Iron);
        m.Drum(Up(-0.04f), 0.17f, 0.07f, Substances.Iron);
        m.Rod(Up(-0.68f), Up(-0.9f), 0.02f, 0xE8B040);
        return m;
    }

    /// <summary>Someone in a long robe under a paper umbrella, which takes the tint.</summary>
    private static Model Stroller(Pigment robe)
    {
        var m = new Model();
        var cloth = Substances.Patterned(s => Hypot(Fract(s.U * 7 + Floor(s.V * 9) * 0.5f) - 0.5f, Fract(s.V * 9) - 0.5f) < 0.2f ? 0xF4E4D0 : robe);
        m.Turned(Up(0.06f), cloth, [(0.19f, 0), (0.2f, 0.5f), (0.17f, 0.85f), (0.2f, 1.2f), (0.06f, 1.38f)]);
        m.Rod(Up(0.82f), Up(1.02f), 0.19f, Substances.Paint(0xE8B850), 0.185f, 16);
        m.Egg(Up(1.54f), V(0.1f, 0.12f, 0.1f), 0xF0C8A4);
        m.Egg(V(0, 1.6f, 0.03f), V(0.12f, 0.11f, 0.12f), 0x201820);
        m.Ball(V(0, 1.73f, 0.05f), 0.06f, 0x201820);
        foreach (var side in BothSides)
        {
            m.Box(V(side * 0.08f, 0, -0.02f), 0.09f, 0.07f, 0.24f, Substances.Timber);
            m.Bough(cloth, 0.07f, 0.08f, V(side * 0.17f, 1.3f, 0), V(side * 0.26f, 1.1f, -0.06f), V(side * 0.12f, 1.12f, -0.22f));
        }

        m.Rod(V(0.27f, 1.02f, -0.1f), V(0.2f, 2.14f, -0.02f), 0.02f, Substances.Timber);
        using var top = m.At(V(0.2f, 2.16f, -0.02f), scale: 0.72f);
        m.Sheet(48, 5, Substances.Petal() with { Thin = 0.7f, Glow = 0.08f, Pattern = s => s.V is > 0.62f and < 0.76f ? 0xFFFFFF : (Pigment)0xB8B8B8 * (0.85f + 0.15f * Sin(s.U * Tau * 24)) },
            (u, v) => Around(u, v, -0.3f * v * (0.7f + 0.3f * v)));
        return m;
    }
}
