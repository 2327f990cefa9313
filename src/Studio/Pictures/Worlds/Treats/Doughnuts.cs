/*
 * Lays doughnuts in staggered rows on a table, puts a few more on top and strews sprinkles between
 * them. Doughnut builds a new model for each place from a glaze, a topping style and the shared
 * berry models. Crust, icing and toppings take their points from Skin, which maps a turn round the
 * ring and an angle over it to a position, with a lift above the crust.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Glazed doughnuts with all kinds of toppings, heaped on a baker's table.</summary>
internal sealed class Doughnuts() : WorldPainting("treats_3", "A dozen doughnuts and more")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 13, -8.5f), V(0, 0, -0.1f), 38);
        w.Weather = Bakery.WindowLight;
        w.Level(0, Substances.Planks(1.7f, true, 0x9A6238), 400);

        Pigment[] glazes = [0xF868A8, 0x54280F, 0x58C8D8, 0xFFD040, 0xFCF2E0, 0xA878E8, 0xE83048, 0x90D060, 0xFF9440, 0x6A3818, 0xFAB0C8];
        Model[] berries = [Fruit.Raspberry(0xE82048), Fruit.Blueberry()];
        var count = 0;
        for (var row = -2; row <= 3; row++)
        {
            foreach (var column in Every(1, -3, 3))
            {
                // Odd rows shift by half a step, and row & 1 is also 1 for row -1. Neighbours are
                // 2.2 apart along a row and about 2.21 across rows, while a crust is 2.08 wide, so
                // they nearly touch.
                var place = V((column + (row & 1) * 0.5f) * 2.2f + Spread(0.06f), 0, row * 1.92f + Spread(0.06f));
                // Arguments run from left to right, so the glaze uses the count before it is
                // raised. Steps of 4 through 11 glazes visit them all before repeating: count 3
                // gives 12, which wraps to glaze 1.
                w.Put(Doughnut(Cycle(glazes, count * 4), count++ % 6, berries), place, 1, Rand(0, 360));
            }
        }

        foreach (var (x, z, style, glaze) in new[] { (-2.2f, 1.2f, 0, 2), (2.2f, -1.2f, 3, 4), (3.3f, 3.1f, 1, 6), (-3.3f, -2.6f, 0, 0) })
        {
            w.Put(Doughnut(glazes[glaze], style, berries), V(x, 0.8f, z), 1.05f, Rand(0, 360), tilt: 6);
        }

        for (var i = 0; i < 2600; i++)
        {
            Bakery.Sprinkle(w, V(Spread(7), 0.025f, Rand(-4.5f, 6)), 0.14f);
        }
    }

    /// <summary>A point of the ring: once round it, and from the outer side over the top to the hole.</summary>
    private static Vector3 Skin(float turn, float over, float lift) =>
        Around(turn, 0.65f + (0.39f + lift) * Cos(over * Pi), 0.36f + (0.36f + lift) * Sin(over * Pi));

    private static Model Doughnut(Pigment glaze, int style, Model[] berries)
    {
        var m = new Model();
        // A random offset into the noise gives each doughnut its own ripples and drips.
        var shift = AnyDirection() * 30;
        m.Sheet(48, 20, Bakery.Crust, (u, v) => Skin(u, v * 2, 0));
        var icing = Substances.Paint(glaze, 0.8f) with { Relief = p => 0.025f * Wobble(p * 4 + shift) };
        // The wavy start makes drips down the outer side, and 0.88 stops short of the hole. At
        // both edges the lift is -0.003, which tucks the icing into the crust; in the middle it is
        // 0.037.
        m.Sheet(120, 18, icing, (u, v) =>
            Skin(u, Mix(0.32f * Wobble(Around(u, 3.2f) + shift) - 0.04f, 0.88f, v), 0.04f * Pow(Sin(v * Pi), 0.25f) - 0.003f));
        // Toppings stay on the upper part, and their lift of 0.055 clears the icing.
        Vector3 OnTop() => Skin(Rand(), Rand(0.22f, 0.75f), 0.055f);
        switch (style)
        {
            case 0 or 4:
                for (var i = 0; i < 110; i++)
                {
                    Bakery.Sprinkle(m, OnTop(), 0.14f, style == 0 ? null : [0xFFFFFF, 0xFFE8A0, 0xFF90B8]);
                }

                break;
            case 1:
                // Thirteen whole waves make the zigzag meet itself. Pale glazes get chocolate and
                // dark ones cream, so the line stands out.
                m.Tube(400, glaze.Light.Y > 0.4f ? Bakery.Chocolate : Bakery.Cream, t =>
                    Skin(t, 0.48f + 0.3f * Sin(t * Tau * 13), 0.045f), _ => 0.028f, 6);
                break;
            case 2:
                for (var i = 0; i < 60; i++)
                {
                    m.Ball(OnTop(), Rand(0.03f, 0.065f), Substances.Paint(Pick<Pigment>([.. Substances.Pastels, 0xFFFFFF]), 0.8f));
                }

                break;
            case 3:
                foreach (var turn in Steps(10))
                {
                    // The factor 10.1 keeps each product just above a whole number, so rounding
                    // cannot repeat a berry; step 3 gives 3.03. Large raspberries alternate with
                    // smaller blueberries.
                    m.Put(Cycle(berries, turn * 10.1f), Skin(turn, 0.5f, 0), Floor(turn * 10.1f) % 2 == 0 ? 0.18f : 0.13f);
                }

                break;
            default:
                for (var i = 0; i < 80; i++)
                {
                    m.Lump(OnTop(), V(0.06f, 0.04f, 0.045f), Pick<Pigment>([0xE8C080, 0xB87838, 0x98B848]), 1.2f, 6);
                }

                break;
        }

        return m;
    }
}
