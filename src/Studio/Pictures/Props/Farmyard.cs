using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>What is driven about on a farm.</summary>
internal static class Farmyard
{
    public static Substance Straw { get; } = Substances.Patterned(s => Blend(0xB88428, 0xF8D870, Rough(s.P * V(3, 30, 30))));

    /// <summary>A tractor that heads to the right, with a trailer behind it that is empty or full of straw.</summary>
    public static void Tractor(World w, Pigment paint, Pigment hubs, bool laden = true)
    {
        var (metal, rims) = (Substances.Paint(paint, 0.8f), Substances.Paint(hubs));
        w.Cushion(V(0.85f, 1.25f, 0), V(0.95f, 0.36f, 0.38f), metal);
        w.Box(V(1.78f, 1, 0), 0.06f, 0.48f, 0.5f, Substances.Stripes(14, 0xE0E0E0, 0x202020));
        w.Box(V(0.4f, 0.6f, 0), 2.4f, 0.4f, 0.6f, Substances.Iron);
        w.Drum(V(1.2f, 1.5f, 0.15f), 0.055f, 0.9f, Substances.Iron);
        w.Rod(V(0, 1.4f, 0), V(-0.25f, 1.85f, 0), 0.03f, Substances.Iron);
        using (w.At(V(-0.25f, 1.85f, 0), roll: 35))
        {
            w.Ring(Origin, 0.22f, 0.025f, Substances.Iron);
        }

        w.Cushion(V(-0.95f, 1.55f, 0), V(0.07f, 0.28f, 0.3f), rims);
        w.Box(V(-3.4f, 0.8f, 0), 3, 0.45f, 1.7f, Substances.Planks(0.22f, false, 0xD83828));
        w.Rod(V(-0.8f, 0.7f, 0), V(-2, 0.85f, 0), 0.05f, Substances.Iron);
        foreach (var side in BothSides)
        {
            w.Ball(V(1.7f, 1.4f, side * 0.46f), 0.11f, Substances.Glowing(0xFFF0B0, 0.5f));
            w.Sheet(12, 1, metal, (u, v) => V(-0.7f, 0.8f, side * (0.45f + v * 0.5f)) + Dial(0.08f + u * 0.38f, 0.92f));
            foreach (var (x, radius) in new[] { (-0.7f, 0.8f), (1.35f, 0.46f), (-3.5f, 0.5f) })
            {
                using var wheel = w.At(V(x, radius, side * (x < -2 ? 0.95f : 0.72f)), tilt: 90, scale: radius);
                w.Ring(Origin, 0.74f, 0.25f, 0x2C2A2C);
                w.Egg(Origin, V(0.58f, 0.14f, 0.58f), rims);
                w.Egg(Origin, V(0.16f, 0.24f, 0.16f), metal);
                foreach (var turn in Steps(20))
                {
                    w.Beam(Around(turn, 0.95f, -0.2f), Around(turn + 0.02f, 0.95f, 0.2f), 0.11f, 0x343234);
                }
            }

            (float X, float Y)[] bales = laden ? [(-2.45f, 1.5f), (-3.4f, 1.5f), (-4.35f, 1.5f), (-2.9f, 2.05f), (-3.9f, 2.05f)] : [];
            foreach (var (x, y) in bales)
            {
                w.Cushion(V(x, y, side * 0.4f), V(0.47f, 0.29f, 0.4f), Straw, 0.3f);
            }
        }
    }
}
