/*
 * Sets three houses side by side and fills the pavement before the middle one with flowers.
 * Compose makes the neighbours as altered copies of one house record, then grows climbers up both
 * edges of the shop and builds stepped stands. AddBucket fills each place on the stands with a
 * single kind of flower.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio.Daily;

/// <summary>A florist's front, with half the shop put out on the pavement.</summary>
internal sealed class FlowerShop() : DailyWorld(1, "The flower shop")
{
    protected override void Compose(World w)
    {
        w.Look(V(0.8f, 2.3f, -9.6f), V(0, 2.05f, 0), 48);
        w.Weather = Weather.Day with { Sun = (-150, 34), Cover = 0, Skylight = (Pigment)0xE0E0F8 * 0.75f };
        w.Level(0, Substances.Stones(0x887870, 0xD8C0A0, 0.2f));
        var flowers = Trees.Bush(1.6f, 0.06f);
        var shop = new House { Width = 6, Wall = Substances.Planks(0.22f, false, 0x38A098), Door = 0xE8B028, Shutters = true, Flowers = flowers };
        w.Put(shop.Build(), V(0, 0, 3));
        // The neighbours are 6.05 away for a width of 6, which leaves a narrow gap, and stand 0.3
        // further back.
        w.Put((shop with { Wall = Substances.Bricks(0xD07050, 0.3f), Door = 0x2A68A8 }).Build(), V(-6.05f, 0, 3.3f));
        w.Put((shop with { Wall = Substances.Bricks(0xF0C878, 0.3f), Door = 0x9A3428 }).Build(), V(6.05f, 0, 3.3f));
        Outdoors.Awning(w, Up(3.3f), 5.8f, 1.1f, 0xE8486C);
        foreach (var side in BothSides)
        {
            foreach (var t in Steps(34))
            {
                // The climber widens as it rises, its spread growing from 0.15 towards 0.65.
                w.Plant(flowers, V(side * 3.2f + Spread(0.15f + t * 0.5f), t * 5.6f, 0), 0.36f, side < 0 ? 0xB088F8 : 0xFF5C90);
            }

            foreach (var tier in Every(1, 0, 2))
            {
                // Each tier comes 0.7 nearer the viewer and is 0.42 lower, so the heights are 1,
                // 0.58 and 0.16. The buckets below use the same height.
                var step = V(side * 2.5f, 0, -0.5f - tier * 0.7f);
                w.Box(step, 3.4f, 1 - tier * 0.42f, 0.66f, Substances.Planks(0.14f, false, 0xD8A868));
                foreach (var x in Every(0.56f, -1.4f, 1.4f))
                {
                    AddBucket(w, step + V(x, 1 - tier * 0.42f, 0));
                }
            }
        }

        var pot = Blooms.Pot();
        foreach (var x in Every(0.48f, -3.6f, 0.2f))
        {
            w.Plant(pot, V(x, 0, -Rand(2.5f, 3.1f)), Rand(0.5f, 0.75f), Pick(Blooms.Potted), 0);
        }

        w.Put(Outdoors.Bicycle(), V(2.2f, 0, -2.8f), 1.1f, 170, 0xE83030);
    }

    private static void AddBucket(World w, Vector3 foot)
    {
        w.Turned(foot, Substances.Paint(Pick(Substances.Pastels), 0.6f), [(0.13f, 0), (0.19f, 0.32f)], 10);
        // Kind and colour are drawn once, outside the loop, so a bucket holds one sort. Tulips are
        // listed twice, which gives them half the chances.
        var (flower, colour) = (Pick([Blooms.Tulip(), Blooms.Tulip(), Blooms.Daisies(), Blooms.Daisies(5)]),
            Pick<Pigment>([0xF02830, 0xFFD020, 0xF878B8, 0x9848D0, 0xFF8020, 0xFFF8F0, 0x5888F8]));
        for (var i = 0; i < 36; i++)
        {
            w.Plant(flower, foot + InDisc(0.13f) + Up(Rand(0, 0.2f)), 1.1f, colour, 24);
        }
    }
}
