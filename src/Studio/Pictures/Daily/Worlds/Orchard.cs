/*
 * Composes an orchard at picking time, with rows of trees, a house and wood behind them, and a
 * ladder, crates and windfalls in front. AppleTree builds a few tree models up front, and the rows
 * then plant random picks of those. The same three apple models fill the crates and lie scattered
 * in the grass, though the trees bear only the first.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio.Daily;

/// <summary>Picking time: a ladder in the apple trees and full crates in the grass.</summary>
internal sealed class Orchard() : DailyWorld(21, "Apple picking")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 1.6f, 0), V(0, 1.5f, 12), 58);
        w.Weather = Weather.Day with { Sun = (-150, 36), CloudSeed = 23, SoftClouds = true, Skylight = (Pigment)0xD8E0F8 * 0.8f };
        w.Level(0, Grounds.Lawn);
        Model[] apples = [Fruit.Apple(0xD81818, 0xF04820), Fruit.Apple(0xF8C828, 0xF07020), Fruit.Apple(0x88C020, 0xC8D838)];
        var trees = Several(3, () => AppleTree(apples[0]));
        foreach (var z in Every(5.5f, 8, 36))
        {
            // The widest gap, from -3.1 to 3.4, leaves an open alley in front of the camera, which
            // stands at x = 0.
            foreach (var x in new[] { -14f, -8.5f, -3.1f, 3.4f, 9, 14.5f })
            {
                w.Plant(Pick(trees), V(x, 0, z + Spread(0.6f)), 1, lean: 2);
            }
        }

        w.Put((House.Timbered() with { Floors = 2, Wall = Substances.Plaster(0xFAF0DC) }).Build(), V(0.5f, 0, 46), 1, 15);
        Trees.Wood(w, w.Scatter(200, 60, 120), () => Trees.Broadleaf(0.3f), Trees.Greens);
        // Half is half a rung. Rails run at foot and top plus or minus half, and the rungs below
        // interpolate between the same points, so moving foot or top keeps the ladder joined.
        Vector3 foot = V(1.75f, 0, 6.1f), top = V(2.45f, 2.3f, 7.1f), half = V(0.24f, 0, -0.1f);
        foreach (var side in BothSides)
        {
            w.Beam(foot + half * side, top + half * side, 0.06f, Substances.Wood(0xE8C890));
        }

        foreach (var t in Every(0.1f, 0.1f, 0.9f))
        {
            w.Rod(Mix(foot, top, t) - half, Mix(foot, top, t) + half, 0.022f, Substances.Wood(0xE8C890));
        }

        var count = 0;
        foreach (var (place, paint) in new[]
        {
            (V(-1.35f, 0, 4.4f), 0x3888C0), (V(-0.3f, 0, 4.1f), 0xD8B078), (V(0.85f, 0, 4.3f), 0xF4E8D0), (V(-0.9f, 0, 5.5f), 0xD8B078),
            (V(1.9f, 0, 4.9f), 0x38A098),
        })
        {
            // The frame closes at the end of each pass, so one crate's position and turn do not
            // carry over to the next.
            using var crate = w.At(place, Spread(25));
            Outdoors.Crate(w, 0.85f, 0.36f, 0.56f, paint);
            var apple = Cycle(apples, count++);
            // Layers shrink as they rise, counting both ends of each range: reach 0.28 gives 5 by
            // 3 apples, 0.21 gives 4 by 2 and 0.14 gives 3 by 1, or 26 in a crate. Each layer
            // shifts by half a step of 0.14, so its apples sit over the gaps below.
            foreach (var (layer, reach) in new[] { (0.27f, 0.28f), (0.35f, 0.21f), (0.43f, 0.14f) })
            {
                foreach (var x in Every(0.14f, -reach, reach))
                {
                    foreach (var z in Every(0.14f, 0.14f - reach, reach - 0.14f))
                    {
                        w.Plant(apple, V(x, layer, z), 0.068f, lean: 18);
                    }
                }
            }
        }

        foreach (var place in w.Scatter(260, 3, 14))
        {
            w.Plant(Pick(apples), place + Up(0.04f), 0.065f, lean: 50);
        }

        Blooms.Meadow(w, w.Scatter(12000, 2.8f, 30), 0.14f, 0.45f);
    }

    private static Model AppleTree(Model apple)
    {
        var m = new Model();
        m.Put(Trees.Broadleaf(0.13f, 1.1f, pointed: true), Origin, 0.48f, tint: 0x68A830);

        // The apples sit on sprays of leaves, so that none hangs in the open air.
        var spray = Trees.Bush(0, 0.1f, pointed: true);
        foreach (var outward in Several(44, AnyDirection))
        {
            // Multiplying a direction by this vector puts the spray on a flattened shell, 1.45 out
            // to the sides but only 0.8 up or down from a centre at height 2.55.
            using var bough = m.At(Up(2.55f) + outward * V(1.45f, 0.8f, 1.45f));
            m.Put(spray, Origin, 0.6f, Rand(0, 360), 0x68A830);
            foreach (var turn in Steps(11))
            {
                // A ring radius of 0.62, against the spray's scale of 0.6, keeps the fruit towards
                // the outer leaves where it shows.
                m.Plant(apple, Around(turn + Spread(0.015f), 0.62f, Rand(-0.1f, 0.4f)), 0.075f, lean: 20);
            }
        }

        return m;
    }
}
