/*
 * Builds a lake scene whose shores come from Height and whose water lies at 0. Compose groups the
 * boathouse, its annex and the jetty in one turned frame, then adds boats, swans, woods, flowers
 * and stones. Height above the water sorts the scattered points: trees and flowers take dry land,
 * boulders the waterline.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A red boathouse on a still lake under snowy peaks, seen over a bank of wild flowers.</summary>
internal sealed class MirrorLake() : WorldPainting("mountains_1", "The red boathouse")
{
    public override bool IsCover => true;

    protected override void Compose(World w)
    {
        w.Look(V(0, 3.4f, 0), V(0, 5.5f, 60), 56);
        w.Weather = Weather.Day with { Sun = (-112, 33), CloudSeed = 3, SoftClouds = true, Visibility = 6000 };
        w.Land(2, 3200, Grounds.Alpine(190, 280), Height, 520);
        w.Level(0, Substances.Water(0x0E7C84, 1.1f, 0.03f));

        var house = House.Boarded(0xC8301F) with { Width = 7, Depth = 8, Flowers = Trees.Bush(1), Shutters = true };
        using (w.At(V(10.5f, 1.2f, 51), 28))
        {
            w.Put(house.Build(), Origin);
            // A smaller copy of the same house. Half widths of 3.5 and 2.25 make 5.75, so at 5.7
            // the annex sinks 0.05 into the main wall and leaves no gap.
            w.Put((house with { Floors = 1, Width = 4.5f, Depth = 6 }).Build(), V(-5.7f, -0.3f, 0));
            // Its -1 under the frame's 1.2 puts the jetty's origin 0.2 above the lake.
            w.Put(Outdoors.Jetty(9, 2.4f), V(0, -1, -13));
        }

        w.Put(Boats.Rowing(), w.OnLand(0.56f, 0.715f), 1, 20, 0xF6C030);
        w.Put(Boats.Rowing(), w.OnLand(0.47f, 0.84f), 0.9f, 205, 0x2A78C8);
        w.Put(Boats.Sailing(0xF4F0E6, 0xE5383B), V(-22, 0, 92), 1, 15, 0xF4F0E6);
        w.Put(Creatures.Swan(), w.OnLand(0.66f, 0.83f), 1.1f, 170);
        w.Put(Creatures.Swan(), w.OnLand(0.73f, 0.8f), 1.1f, 195);

        bool Wooded(Vector3 p) => p.Y is > 0.7f and < 190 && Rough(p.X * 0.012f, p.Z * 0.012f) > 0.5f;
        Trees.Wood(w, w.Scatter(22000, 130, 1400).Where(Wooded), () => Trees.Fir(), Trees.Firs, 1.15f);
        Trees.Wood(w, w.Scatter(420, 60, 130).Where(p => p.Y > 0.7f), () => Trees.Fir(), Trees.Firs, 1.15f);
        Trees.Wood(w, w.Scatter(900, 58, 260).Where(p => p.Y is > 0.4f and < 4), () =>
            Trees.Broadleaf(), [.. Trees.Greens, 0xE8B828, 0xE88A20], 0.8f);
        Trees.Wood(w, [w.On(-21, 36)], () => Trees.Fir(), Trees.Firs, 1.05f);
        Blooms.Meadow(w, w.Scatter(2600, 3, 22).Where(p => p.Y > 0.15f), 0.45f, lupins: true);
        var boulder = Grounds.Boulder(0x6A6660, 0xB8B0A0);
        // Only ground within 0.2 of the water level qualifies, which draws a stony rim along the
        // shore.
        foreach (var place in w.Scatter(2600, 8, 110).Where(p => p.Y is > -0.2f and < 0.2f))
        {
            w.Plant(boulder, place, Rand(0.2f, 0.55f) + place.Z * 0.008f);
        }
    }

    private static float Height(float x, float z)
    {
        var wander = (Rough(x * 0.06f, z * 0.06f) - 0.5f) * 2;
        // The near bank ends about 12 away, but further out on the left: at x = -10 the edge moves
        // back by 15.
        var bank = 2.6f * Ramp(12, 2, z + Min(x, 0) * 1.5f + wander * 2);
        // The headland under the boathouse; halving x makes it twice as long across the view as it
        // is deep.
        var point = 2.8f * Bell(Hypot((x - 36) * 0.5f, z - 66), 21 + wander * 4);
        var hills = Ramp(120, 190, z + Abs(x) * 0.35f + wander * 12) * 5 + Ramp(150, 600, z) * 80 * Rough(x * 0.004f, z * 0.004f);
        // The -0.9 is the lake bed, so water shows wherever the other terms add up to less than
        // that.
        return bank + point + hills - 0.9f + Grounds.Range(x, z, 600, 2100, 680, 2.3f);
    }
}
