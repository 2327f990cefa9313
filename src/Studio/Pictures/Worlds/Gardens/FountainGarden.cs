/*
 * Composes a round garden centred on the world origin, crossed by walks along the X and Z axes.
 * Compose lays the ground, then calls PlantRing for each bed, AddFountain and AddArch, and fills
 * in trees, meadow and creatures around them. Beds and Walk are shared: IsPaved colours the ground
 * from them and the planting filters use them through OnWalk, so paving and plants keep to the
 * same outlines. Directions are given as fractions of a full turn.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Rings of dahlias and clipped hedges around a fountain, seen from the terrace above.</summary>
internal sealed class FountainGarden() : WorldPainting("gardens_5", "The fountain garden")
{
    /// <summary>
    /// Half the width of a walk, since OnWalk compares it with the distance from an axis; the walks
    /// are 1.7 wide.
    /// </summary>
    private const float Walk = 0.85f;

    /// <summary>
    /// Inner and outer radius of each bed. IsPaved leaves these bands unpaved and PlantRing fills
    /// them, so a change here moves both.
    /// </summary>
    private static readonly (float From, float To)[] Beds = [(3.9f, 6.6f), (8.2f, 12)];
    private static readonly Pigment[] Dahlias = [0xF02848, 0xFFD030, 0xFF80B8, 0x9868F0, 0xFF8030, 0xFFF4F0, 0xE02898];

    protected override void Compose(World w)
    {
        w.Look(V(-5.5f, 8.6f, -13.5f), V(0, 0.2f, 1.2f), 50);
        w.Weather = Weather.Day with { Sun = (-105, 40), Exposure = 1.05f };
        var paving = Substances.Stones(0xC8A880, 0xF0DCB8, 0.45f);
        w.Level(0, Substances.Patterned(s => IsPaved(s.P) ? paving.Pattern!(s) : Grounds.Grass(s.P)));

        foreach (var (ring, bed) in Beds.Index())
        {
            PlantRing(w, bed.From, bed.To, ring);
        }

        AddFountain(w);
        // The fourth walk leads past the eye.
        foreach (var turn in Steps(4).SkipLast(1))
        {
            AddArch(w, turn, Cycle(Dahlias, turn * 8));
        }

        var cypress = Trees.Cypress();
        // Only places with Z above -2 get a cypress, which keeps the near side open to the eye at
        // Z -13.5.
        foreach (var turn in Steps(28).Where(turn => Around(turn, 14.6f) is { Z: > -2 } place && !OnWalk(place, 0.8f)))
        {
            w.Plant(cypress, Around(turn, 14.6f), 0.5f, Pick(Trees.Firs));
        }

        Trees.Wood(w, w.Scatter(150, 20, 70).Where(p => p.Length() > 19 && !OnWalk(p, 2)), () => Trees.Broadleaf(), [.. Trees.Greens, 0xF8A8C8], 0.7f);
        // The meadow starts at 13.6, just outside the paved circle of 13.4.
        Blooms.Meadow(w, w.Scatter(7000, 8, 45).Where(p => p.Length() > 13.6f && !OnWalk(p, 0.2f)), 0.6f, 1.3f);
        w.Put(Outdoors.Bench(Substances.Paint(0x1C78C8)), Around(0.125f, 3.3f), 1, 45);
        w.Put(Outdoors.Bench(Substances.Paint(0x1C78C8)), Around(0.375f, 3.3f), 1, -45);
        Creatures.Crowd(w, [Around(0.06f, 7.4f), Around(0.07f, 7.5f), Around(0.4f, 7.4f)]);
        Creatures.Flutter(w, 0.14f, 0.2f, 6, 0.4f, 0x2890FF);
        Creatures.Flutter(w, 0.86f, 0.74f, 6, 0.45f, 0xFF9018);
    }

    private static bool OnWalk(Vector3 p, float margin = 0) => Math.Min(Abs(p.X), Abs(p.Z)) < Walk + margin;

    /// <summary>
    /// Off the walks, radius 5 falls in the inner bed and is grass, 7.4 lies between the beds and
    /// is paved, and 14 is beyond the circle and is grass again.
    /// </summary>
    private static bool IsPaved(Vector3 p) => OnWalk(p) || (p.Length() < 13.4f && !Beds.Any(bed => p.Length() > bed.From && p.Length() < bed.To));

    private static void PlantRing(World w, float from, float to, int ring)
    {
        var (box, bloom) = (Trees.Bush(0, 0.1f), Blooms.Rosette(4));
        foreach (var radius in (float[])[from, to])
        {
            // The count grows with the radius, so bushes stay about 2π/26 = 0.24 apart on both
            // edges, the same spacing as the hedges along the walks below.
            foreach (var place in Steps((int)(radius * 26)).Select(turn => Around(turn, radius)).Where(p => !OnWalk(p, 0.25f)))
            {
                w.Plant(box, place, 0.33f, 0x4C9838);
            }
        }

        // The arcsine gives the turn at which a point on this radius lies Walk + 0.2 = 1.05 from
        // the axis, about 0.043 at radius 3.9 and 0.014 at 12. That keeps the hedge parallel to
        // the walk; the radius must not drop below 1.05.
        foreach (var radius in Every(0.24f, from, to))
        {
            // The hedge turns the corner and follows the walk, or bare ground would show beside it.
            var corner = MathF.Asin((Walk + 0.2f) / radius) / Tau;
            foreach (var walk in Steps(4))
            {
                w.Plant(box, Around(walk + corner, radius), 0.33f, 0x4C9838);
                w.Plant(box, Around(walk - corner, radius), 0.33f, 0x4C9838);
            }
        }

        // Colour sectors: 8 in the inner ring, 12 in the outer.
        var sectors = 8 + ring * 4;
        foreach (var radius in Every(0.42f, from + 0.45f, to - 0.35f))
        {
            foreach (var turn in Steps((int)(radius * 13)).Where(turn => !OnWalk(Around(turn, radius), 0.35f)))
            {
                // In the inner ring, turn 0.3 falls in sector 2 and gets index 4. Stepping by two
                // and adding the ring sets neighbouring sectors and rings apart.
                var colour = Cycle(Dahlias, Floor(turn * sectors) * 2 + ring);
                w.Plant(box, Around(turn, radius), 0.42f, 0x3C8838);
                foreach (var aside in Several(4, () => InDisc(0.27f)))
                {
                    w.Plant(bloom, Around(turn, radius) + aside + Up(Rand(0.5f, 0.68f)), Rand(0.24f, 0.33f), Vary(colour), 25);
                }
            }
        }
    }

    private static void AddFountain(World w)
    {
        var stone = Substances.Mottled(0xD8D0C0, 0xFCF8EC, 3);
        var (water, spray) = (Substances.Mottled(0x1088C0, 0x60D8E8, 2.5f, 0.9f), Substances.Paint(0xE0F8FF, 1));
        w.Rod(Origin, Up(2.6f), 0.3f, stone, 0.12f, 20);
        w.Ball(Up(2.75f), 0.22f, Substances.Gold);
        // Each row holds a bowl's height, its radius and how far its spray falls. The lowest bowl
        // has a fall of 0 and so gets no jets.
        foreach (var (height, radius, fall) in new[] { (0.35f, 2.2f, 0), (1.3f, 1.15f, 0.95f), (2.1f, 0.6f, 0.8f) })
        {
            w.Egg(Up(height - 0.12f), V(radius, 0.1f, radius), stone);
            w.Egg(Up(height), V(radius, 0.03f, radius), water);
            w.Ring(Up(height - 0.06f), radius, 0.06f + radius * 0.07f, stone);
            foreach (var turn in Steps(fall > 0 ? 16 : 0))
            {
                foreach (var t in Steps(26))
                {
                    // As t nears 1 the bracket nears -1, so the spray drops by the whole fall: 2.1
                    // - 0.8 = 1.3 and 1.3 - 0.95 = 0.35, the heights of the next bowls down.
                    // Change heights and falls together.
                    w.Ball(Around(turn, radius + t * 0.45f, height + fall * (0.3f * t - 1.3f * t * t)), Rand(0.018f, 0.036f), spray);
                }
            }
        }
    }

    private static void AddArch(World w, float turn, Pigment colour)
    {
        var (leaves, bloom) = (Trees.Bush(0, 0.1f), Blooms.Rosette(4));
        foreach (var t in Every(0.025f, 0, 1))
        {
            // The cosine carries t across the walk from +1.15 to -1.15, so both feet stand outside
            // its 0.85 half width. Abs matters at t = 1, where rounding can leave the sine just
            // below zero and a fractional power of it would not be a number. The power 0.7
            // broadens the shoulders.
            var place = Around(turn, 8.6f) + Around(turn + 0.25f, 1.15f * MathF.Cos(t * MathF.PI)) + Up(2.6f * Pow(Abs(Sin(t * MathF.PI)), 0.7f));
            w.Plant(leaves, place - Up(0.1f), 0.3f, 0x4C9838);
            w.Plant(bloom, place + InDisc(0.25f) + Up(0.3f), 0.25f, Vary(colour), 60);
        }
    }
}
