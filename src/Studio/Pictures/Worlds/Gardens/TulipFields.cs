/*
 * Fills the foreground with slanting, gently bending stripes of tulips, then sets mills, cottages,
 * a railing and trees behind them. The planting loop works out a stripe coordinate for each spot,
 * which decides both whether a tulip grows there and its colour. Bare soil and planting both end
 * at z 46, so those two limits must move together.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Stripes of tulips run to a windmill and its cottages.</summary>
internal sealed class TulipFields() : WorldPainting("gardens_1", "Tulips by the mill")
{
    public override bool IsCover => true;

    protected override void Compose(World w)
    {
        w.Look(V(0.1f, 1.5f, 0), V(0, 2.2f, 30), 56);
        w.Weather = Weather.Day with { Sun = (-118, 34), CloudSeed = 63, SoftClouds = true, Cover = 0.44f };
        w.Level(0, Substances.Patterned(s => s.P.Z < 46 ? Blend(0x4A3820, 0x4C7A2C, Rough(s.P * 5)) : Grounds.Grass(s.P)));

        Pigment[] stripes = [0xF02028, 0xFFD018, 0xF868B0, 0xFFF8F0, 0x9840D0, 0xFF7818, 0xD01860, 0xC8A0F8];
        var tulips = Several(5, Blooms.Tulip);
        foreach (var z in Every(0.125f, 1.5f, 46))
        {
            // Spacing widens from about 0.13 in front to 0.22 at z 46, which spares plants where
            // they look small. The row widens with distance too, to 28.1 on either side.
            foreach (var x in Every(0.125f + z * 0.002f, -z * 0.6f - 0.5f, z * 0.6f + 0.5f))
            {
                // One unit of across is a stripe 1.25 wide: the first 0.8 holds flowers and the
                // rest is a bare furrow. At x 2, z 10 it is about 1.41, so a tulip grows there.
                var across = (x - z * 0.16f + 0.9f * Sin(z * 0.13f)) / 1.25f + 0.4f;
                if (Fract(across) < 0.8f)
                {
                    // Colour follows the spot before the jitter, so stripe edges stay clean; about
                    // one tulip in eighty takes a random colour.
                    w.Plant(Pick(tulips), V(x + Spread(0.05f), 0, z + Spread(0.05f)), 1.15f, Chance(0.012f)
                        ? Pick(stripes) : Cycle(stripes, across), 9);
                }
            }
        }

        w.Put(Landmarks.Windmill(0x24784C), V(10, 0.8f, 54), 0.95f, 22);
        w.Put(Landmarks.Windmill(0xB83828), V(-48, 0.8f, 135), 1, -15);
        var cottage = House.Boarded(0x2C8858) with
        {
            Floors = 1,
            Roof = Substances.Tiles(0xE06830),
            Pitch = 1.2f,
            Door = 0xC83028,
            Shutters = true,
            Flowers = Trees.Bush(1),
        };
        w.Put(cottage.Build(), V(-3, 0.3f, 58), 1, -20);
        w.Put((cottage with { Wall = Substances.Bricks(0xC05838), Roofline = Roofline.Eaves, Width = 9 })
            .Build(), V(-11.5f, 0.3f, 63), 1, -8);
        w.Put(cottage.Build(), V(22, 0.3f, 60), 0.9f, 30);
        Outdoors.Railing(w, V(-30, 0, 48), V(30, 0, 48), 1.3f, 0.35f, 0.1f, Substances.White);
        // Leaves out trees near the direction x/z = -0.355, which is that of the far mill at (-48,
        // 135), so it stays in view.
        Trees.Wood(w, w.Scatter(46, 72, 130).Where(p => Abs(p.X / p.Z + 0.355f) > 0.09f), () =>
            Trees.Broadleaf(), [.. Trees.Greens, 0xF8B8D0]);
        Trees.Wood(w, w.Scatter(300, 170, 260), () => Trees.Broadleaf(0.4f), Trees.Greens);
        Creatures.Flock(w, 0.22f, 0.2f, 24, 5);
    }
}
