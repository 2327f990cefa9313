using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>An old tram coming down a cobbled street of sunny houses.</summary>
internal sealed class YellowTram() : WorldPainting("towns_8", "The yellow tram")
{
    protected override void Compose(World w)
    {
        w.Look(V(-3.4f, 2.3f, 0), V(0.6f, 3.9f, 20), 60);
        w.Weather = Weather.Day with { Sun = (-168, 44), CloudSeed = 9, Skylight = (Pigment)0xD8E0FF * 0.75f };
        w.Level(0, Substances.Stones(0x8C7C78, 0xD8C0A0, 0.24f));
        var flowers = Trees.Bush(1.5f);
        House Plan() => House.Southern(flowers) with
        {
            Floors = (int)Rand(2.6f, 4),
            Balconies = 0.35f,
            Awning = Chance(0.6f) ? Pick(Substances.Brights) : (Pigment?)null
        };
        foreach (var side in BothSides)
        {
            w.Box(V(side * 0.6f, 0, 20), 0.09f, 0.02f, 60, Substances.Paint(0x505058, 0.9f));
            using var street = w.At(V(side * 7.5f - 1, 0, 28), side * 90);
            House.Row(w, -20, 18, Plan);
            w.Box(V(0, 0, -1), 50, 0.12f, 2.6f, Substances.Stones(0xE0D0B8, 0xF8F0E0, 0.2f));
            foreach (var x in Every(2.6f, -20, 20))
            {
                w.Put(Blooms.Pot(), V(x, 0.1f, -1.9f), 1.1f, tint: Pick(Blooms.Potted));
            }

            foreach (var x in Every(9, -13, 16))
            {
                Outdoors.Lamppost(w, V(x, 0, -2.3f));
            }

            Creatures.Crowd(w, Several(6, () => V(Spread(12), 0.1f, -1.1f)));
        }

        using (w.At(V(0, 0, 54)))
        {
            House.Row(w, -16, 16, Plan);
        }

        w.Put(Landmarks.ClockTower(Substances.Plaster(0xF8E8C8), Substances.Paint(0x48A890), true), V(-4, 0, 68), 1.1f, 15);
        foreach (var z in Every(6, 15, 40))
        {
            Outdoors.Bunting(w, V(-8.5f, 7.4f, z), V(6.5f, 7.4f, z + 2), 0.9f, 0.5f);
        }

        // Clear things cast no shadow, and the wire's would be no more than a smear on the tram.
        w.Rod(V(0, 5.4f, -2), V(0, 5.4f, 54), 0.012f, Substances.Iron with { Clear = 0.001f });
        w.Put(Outdoors.Bicycle(), V(-5, 0, 9.5f), 1, 20, 0xE83030);
        Creatures.Crowd(w, Several(13, () => V(Rand(-6, -2.4f), 0, Rand(16, 38))));
        using var stop = w.At(V(0, 0, 11.4f));
        AddTram(w);
    }

    private static void AddTram(World w)
    {
        var (yellow, cream, teak) = (Substances.Paint(0xFFB810, 0.7f), Substances.Paint(0xFCF4E0), Substances.Wood(0x9C5428));
        var pane = Substances.Patterned(s => Blend(0x203C50, 0x78B0D0, (s.P.Y - 1.9f) * 0.7f + Wobble(s.P * 2) - 0.4f), 0.9f);
        w.Cushion(Up(1.15f), V(1.16f, 0.68f, 3.5f), yellow, 0.14f);
        w.Box(Up(1.7f), 2.16f, 1.25f, 6.6f, cream);
        w.Cushion(Up(3.02f), V(1.22f, 0.2f, 3.6f), cream, 0.3f);
        w.Cushion(Up(3.25f), V(0.7f, 0.16f, 2.4f), Substances.Paint(0xC83828));
        w.Cushion(Up(0.52f), V(1.2f, 0.08f, 3.62f), Substances.Iron, 0.2f);
        w.Box(Up(0.14f), 1.9f, 0.36f, 6.7f, Substances.Iron);
        w.Box(V(0, 0.1f, -3.4f), 1.9f, 0.3f, 0.1f, Substances.Planks(0.14f, true, 0x9C5428));
        w.Cushion(Up(1.72f), V(1.19f, 0.05f, 3.53f), Substances.Paint(0xC83828), 0.14f);
        foreach (var z in Every(0.9f, -2.7f, 2.7f))
        {
            w.Box(V(0, 1.86f, z), 2.2f, 0.98f, 0.78f, teak);
            w.Box(V(0, 1.92f, z), 2.22f, 0.86f, 0.66f, pane);
            w.Box(V(0, 0.8f, z + 0.45f), 2.33f, 0.8f, 0.025f, teak);
        }

        foreach (var x in Every(0.7f, -0.7f, 0.7f))
        {
            w.Box(V(x, 1.86f, 0), 0.64f, 0.98f, 6.64f, teak);
            w.Box(V(x, 1.92f, 0), 0.53f, 0.86f, 6.66f, pane);
        }

        using (w.At(V(0, 1.15f, -3.5f), tilt: 90))
        {
            w.Ring(Origin, 0.2f, 0.045f, Substances.Gold);
            w.Egg(Origin, V(0.19f, 0.1f, 0.19f), Substances.Glowing(0xFFF0C0, 1));
        }

        w.Box(V(0, 3.15f, -3.1f), 1, 0.34f, 0.2f, 0x203050);
        w.Box(V(0, 3.21f, -3.1f), 0.9f, 0.22f, 0.22f, cream);
        foreach (var x in Every(0.2f, -0.3f, 0.3f))
        {
            w.Ball(V(x, 3.32f, -3.2f), 0.05f, Substances.Paint(0xC83828));
        }

        w.Rod(Up(3.3f), V(0, 5.4f, 2.6f), 0.03f, Substances.Iron);
        foreach (var side in BothSides)
        {
            w.Ball(V(side * 0.72f, 0.95f, -3.47f), 0.08f, Substances.Paint(0xE02818));
            foreach (var z in new[] { -1.7f, 1.7f })
            {
                w.Egg(V(side * 0.62f, 0.36f, z), V(0.08f, 0.36f, 0.36f), Substances.Iron);
            }
        }
    }
}
