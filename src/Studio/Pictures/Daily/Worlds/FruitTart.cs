/*
 * Lays out one large tart and four small ones, then scatters loose fruit between them. AddTart
 * makes the crust and filling and sets the fruit in rings, each given as a fruit with its size,
 * distance from the middle and tilt. Compose enters every tart in taken before it calls Room,
 * which keeps the loose fruit off them.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio.Daily;

/// <summary>A great tart laid with rings of fruit, and little ones round it.</summary>
internal sealed class FruitTart() : DailyWorld(7, "Fruit tarts")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 30, -11), V(0, 0, -0.2f), 42);
        w.Weather = Bakery.WindowLight with { Sun = (-118, 33) };
        w.Level(0, Bakery.Gingham(0x2858B8, 0.7f), 900);
        Model strawberry = Fruit.Strawberry(), kiwi = Fruit.KiwiSlice(), orange = Fruit.CitrusSlice(0xFF8C10), blueberry = Fruit.Blueberry();
        Model raspberry = Fruit.Raspberry(0xE82048), blackberry = Fruit.Raspberry(0x381850), mint = Fruit.Mint();
        var middle = V(-2.4f, 0, 0);
        AddTart(w, middle, 7.4f, (strawberry, 0.62f, 6.4f, 0), (kiwi, 1, 4.9f, 16), (blueberry, 0.33f, 3.7f, 0), (orange, 1, 2.45f, 16),
            (raspberry, 0.5f, 1, 0));
        w.Put(mint, middle + Up(1.9f), 0.9f);
        List<(Vector3 At, float Radius)> taken = [(middle, 7.6f)];
        foreach (var (x, z, outer, inner) in new[]
        {
            (8.2f, 5.2f, raspberry, kiwi), (8.6f, -0.9f, blackberry, orange), (6f, -6.2f, strawberry, blueberry), (-11.4f, 7.4f, blueberry, strawberry),
        })
        {
            // The claim is 0.1 wider than the tart, so loose fruit can't touch the crust.
            taken.Add((V(x, 0, z), 2.8f));
            AddTart(w, V(x, 0, z), 2.7f, (outer, 0.46f, 1.75f, 0), (inner, inner == kiwi || inner == orange ? 0.75f : 0.45f, 0.6f, 14));
        }

        foreach (var (model, size, count) in new[]
        {
            (Fruit.Citrus(0xFFD820, 1.2f), 1.1f, 3), (Fruit.Cherry(), 0.5f, 14), (mint, 0.6f, 14), (raspberry, 0.42f, 20), (blueberry, 0.3f, 30),
        })
        {
            foreach (var place in Room(w, taken, count, size))
            {
                w.Plant(model, place, size, lean: 20);
            }
        }
    }

    private static void AddTart(World w, Vector3 foot, float radius, params (Model Fruit, float Size, float Reach, float Tilt)[] rings)
    {
        // The profile goes up the outer wall, over the rim at 1.3 and down inside to 0.9. The
        // filling's edge, at height 1, is buried in that inner slope.
        w.Turned(foot, Bakery.Crust, [(radius - 0.4f, 0), (radius, 1.1f), (radius - 0.25f, 1.3f), (radius - 0.5f, 0.9f)], (int)(radius * 8), 0.2f / radius);
        w.Drum(foot, radius - 0.35f, 1, Substances.Paint(0xFCE8A0, 0.5f));
        foreach (var (fruit, size, reach, tilt) in rings)
        {
            // As many fruits as fit the ring's length: upright ones stand 1.85 sizes apart, tilted
            // ones only 1.2, so that they overlap. Kiwi of size 1 at 4.9 gives 30.8 / 1.2, cut to
            // 25.
            foreach (var turn in Steps((int)(Tau * reach / size / (tilt > 0 ? 1.2f : 1.85f))))
            {
                // Tilted slices are raised to 1.3 to lift their low edge, and each is turned with
                // its place so that all lean alike towards the middle.
                w.Put(fruit, foot + Around(turn, reach, tilt > 0 ? 1.3f : 1), size, -turn * 360, tilt: tilt + Spread(5));
            }
        }
    }
}
