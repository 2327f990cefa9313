/*
 * Stands seven cones in a rack with three bowls of ice cream in front. Compose sets up a frame for
 * each cone or bowl and calls AddScoop for the ice, then adds cream, toppings or a wafer. The
 * running count passes from the cones to the bowls and decides flavours, bowl colours and the
 * number of scoops, so changing one cone alters what follows.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>Cones piled with scoops, in their stand on the parlour's counter.</summary>
internal sealed class IceCreams() : DailyWorld(23, "Three scoops please")
{
    private static readonly Pigment[] Flavours = [0xF878A0, 0x98D880, 0xFCECC0, 0x6A3818, 0xFFB030, 0x9878D8, 0x70C8E8, 0xE83858, 0xFFE060];

    protected override void Compose(World w)
    {
        w.Look(V(0, 9, -24), V(0, 4.6f, 0), 42);
        w.Weather = Bakery.WindowLight with { Sun = (-155, 32) };
        w.Level(0, Substances.Patterned(s => Cell(s.P.X * 1.6f, s.P.Z * 1.6f) is { Border: > 0.14f } chip ? Cycle(Substances.Pastels, chip.Id * 31)
            : 0xF8F0E4, 0.5f), 900);
        w.Box(V(0, 0, 5), 60, 30, 1, Substances.Patterned(s => Min(Fract(s.P.X / 1.3f), Fract(s.P.Y / 1.3f)) < 0.07f ? 0xF8F0E0
            : Blend(0x1878A0, 0x58C8C8, Hash(Floor(s.P.X / 1.3f), Floor(s.P.Y / 1.3f))), 0.5f));
        w.Box(V(0, 2, 1), 21, 0.3f, 2.6f, Substances.Wood(0xE05060));
        var waffle = Substances.Patterned(s => Min(Fract(s.U * 12 + s.V * 7), Fract(s.U * 12 - s.V * 7)) < 0.25f ? 0xF0C070 : 0xB87830);
        Model[] toppings = [Fruit.Cherry(), Fruit.Strawberry(), Fruit.Raspberry(0xE82048)];
        var count = 0;
        // The end lies just past the last cone at 8.7, so rounding can't drop it.
        foreach (var x in Every(2.9f, -8.7f, 8.8f))
        {
            w.Box(V(x + 1.45f, 0, 1), 0.3f, 2, 2.2f, Substances.White);
            using var cone = w.At(V(x, 0.2f, 0.7f), roll: Spread(5));
            w.Drum(Origin, 0.1f, 4.6f, waffle, 1.1f);
            // Gives 2 or 3 scoops from the count so far: 0 gives 2, 2 gives 3, and 5 gives 2
            // again.
            var scoops = 2 + count / 2 % 2;
            // Centres are 1.5 apart from 5.2 up. The limit is 0.1 above the last one: three scoops
            // stop at 8.3 and reach 8.2.
            foreach (var level in Every(1.5f, 5.2f, 3.8f + scoops * 1.5f))
            {
                // Steps of 4 through nine flavours use them all before one returns: 0, 4, 8, 3, 7
                // and so on.
                AddScoop(w, V(Spread(0.15f), level, 0), Cycle(Flavours, count++ * 4));
            }

            Bakery.Swirl(w, Up(4.5f + scoops * 1.5f), 0.6f, Bakery.Cream);
            w.Put(Pick(toppings), Up(5.2f + scoops * 1.5f), 0.33f);
        }

        foreach (var x in Every(5, -5, 5))
        {
            using var bowl = w.At(V(x, 0, -4.2f));
            w.Turned(Origin, Bakery.Dotted(Cycle(Substances.Brights, count * 3), 16, 3), [(0.8f, 0), (1.5f, 0.45f), (1.85f, 1.2f)]);
            // This smaller frame lasts to the end of the pass, so the topping and the wafer are
            // scaled by 0.75 too.
            using var scoops = w.At(Origin, scale: 0.75f);
            foreach (var turn in Steps(3))
            {
                AddScoop(w, Around(turn + 0.08f, 0.92f, 2.1f), Cycle(Flavours, count++));
            }

            w.Put(Pick(toppings), Up(2.9f), 0.5f);
            w.Rod(Up(2), V(1.4f, 4.6f, 0.6f), 0.18f, Substances.Patterned(s => Fract(s.U + s.V * 5) < 0.6f ? 0xE8B868 : 0x54280F));
        }

        // The bowls are entered first so that loose fruit keeps clear of them. A refused place is
        // not tried again, so fewer than 40 may lie there.
        List<(Vector3 At, float Radius)> taken = [.. Every(5, -5, 5).Select(x => (V(x, 0, -4.2f), 1.8f))];
        foreach (var place in Several(40, () => V(Spread(9), 0, -Rand(1, 7))))
        {
            if (Claim(taken, place, 0.45f))
            {
                w.Plant(Pick(toppings), place, 0.36f, lean: 20);
            }
        }
    }

    private static void AddScoop(World w, Vector3 middle, Pigment flavour)
    {
        var ice = Substances.Patterned(s => Blend(flavour, 0xFFF4E0, 0.5f * Ramp(0.55f, 0.7f, Rough(s.P * V(1, 3, 1)))), 0.25f) with
        {
            Relief = p =>
            0.07f * Rough(p * V(4, 8, 4))
        };
        w.Lump(middle, V(1.2f, 1.05f, 1.2f), ice, 0.12f, 36);
        // A ring of small lumps below the middle forms the ragged skirt of the scoop.
        foreach (var turn in Steps(18))
        {
            w.Lump(middle + Around(turn, 1.08f, -0.5f + Spread(0.08f)), new Vector3(0.26f), ice, 0.6f, 10);
        }

        foreach (var outward in Several(Chance(0.5f) ? 120 : 0, AnyDirection))
        {
            // The sprinkles sit 0.03 outside the scoop's half sizes of 1.2 and 1.05, so they rest
            // on the ice and don't sink into it.
            Bakery.Sprinkle(w, middle + outward * V(1.23f, 1.08f, 1.23f), 0.2f);
        }
    }
}
