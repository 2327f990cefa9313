/*
 * Composes a family of five snowmen before a snowy village, with firs, a fence, bunting and
 * parcels. One snow substance covers both the land and the figures, so they match. Compose opens a
 * frame for each snowman that sets place, turn and size, and AddSnowman then builds at full scale
 * within it, so its measurements suit the whole family.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>A family of snowmen in hats and scarves, on a bright morning in the village.</summary>
internal sealed class Snowmen() : DailyWorld(13, "The snow family")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 1.7f, 0), V(0, 1.9f, 12), 54);
        w.Weather = Weather.Day with { Sun = (-118, 24), CloudSeed = 19, Sunlight = (Pigment)0xFFE8C8 * 1.5f, Skylight = (Pigment)0x98B8FF * 0.6f };
        var snow = Substances.Snow with { Relief = p => 0.09f * Rough(p * 5, 4), Pattern = s => Blend(0xB8CCF0, 0xF4F8FF, Rough(s.P * 3, 5) * 2 - 0.3f) };
        // The ground is bumpy even near the camera, so houses, trees, snowmen and parcels take
        // their height from On. Beyond z = 20 it climbs towards 36.
        w.Land(2, 600, snow, (x, z) => 0.3f * Rough(x * 0.7f, z * 0.7f) - 0.15f + Ramp(20, 220, z) * 36, 300);
        var count = 0;
        foreach (var (x, z) in new[] { (-12f, 27f), (-4.5f, 31f), (3.5f, 33f), (11.5f, 28f), (-18f, 52f), (0f, 60f), (18f, 54f) })
        {
            // Five colours serve seven houses, so the last two repeat the first two.
            var house = House.Boarded(Cycle<Pigment>([0xD83028, 0xF0B828, 0x2890C0, 0x48A060, 0xF08858], count++)) with
            {
                Snowy = true,
                Lit = 0.4f,
                Shutters = true
            };
            w.Put(house.Build(), w.On(x, z), 0.9f, Spread(25));
        }

        Trees.Wood(w, w.Scatter(420, 42, 190), () => Trees.Fir(true), Trees.Firs, 0.9f);
        Trees.Wood(w, [w.On(-5.6f, 11), w.On(6, 12)], () => Trees.Fir(true), Trees.Firs, 0.5f);
        Outdoors.Railing(w, V(-12, 0, 14), V(12, 0, 14), 1, 0.3f, 0.1f, Substances.Paint(0xC85038));
        // The ends stand at the x and z of the two firs planted just above. Move a tree and its
        // end of the string must move too.
        Outdoors.Bunting(w, V(-5.6f, 4.8f, 11), V(6, 4.9f, 12), 0.8f, 0.36f);
        foreach (var (x, z, size, wool, trim) in new[]
        {
            (-1.35f, 6.7f, 1f, 0xE02830, 0xFFF6E6), (1.15f, 7, 0.92f, 0x2870D8, 0xFFCB2E), (-2.72f, 6.6f, 0.62f, 0x38A848, 0xFFCB2E),
            (2.5f, 5.7f, 0.62f, 0xF0589C, 0x9357D1), (0, 5.3f, 0.45f, 0xFF8A24, 0x1FB5B8),
        })
        {
            // The turn grows with distance from the middle: the one at x = 0 is not turned, while
            // x = -2.72 gives about -19 degrees. Each frame closes before the next figure.
            using var frame = w.At(w.On(x, z), x * 7, scale: size);
            AddSnowman(w, snow, wool, trim);
        }

        // The gap between -0.7 and 0.75 keeps parcels from hiding the smallest snowman, at x = 0.
        foreach (var x in new[] { -1.7f, -1.2f, -0.7f, 0.75f, 1.25f, 1.9f })
        {
            Fairground.Parcel(w, w.On(x, Rand(5.1f, 5.5f)), Rand(0.22f, 0.32f), tied: true);
        }
    }

    /// <summary>
    /// Expects the caller's frame to be open, with the ground at height 0 and the face towards
    /// negative z.
    /// </summary>
    private static void AddSnowman(World w, Substance snow, Pigment wool, Pigment trim)
    {
        // The sine swings the brightness between 0.5 and 1 around the piece, which reads as ribs
        // across the nine colour bands.
        var knit = Substances.Patterned(s => Cycle([wool, trim], s.V * 9) * (0.75f + 0.25f * Sin(s.U * 150)));
        // The three snow masses overlap so that no gaps show: the base spans about -0.12 to 1.12,
        // the middle 0.87 to 1.83, and the head starts at 1.66. The base sinks a little, which
        // covers uneven ground.
        w.Lump(Up(0.5f), V(0.72f, 0.62f, 0.7f), snow, 0.1f, 40);
        w.Lump(Up(1.35f), V(0.54f, 0.48f, 0.52f), snow, 0.1f, 40);
        w.Ball(Up(2.05f), 0.39f, snow, 30);
        w.Ring(Up(1.76f), 0.33f, 0.11f, knit);
        w.Bough(knit, 0.1f, 0.12f, V(0.2f, 1.76f, -0.36f), V(0.3f, 1.45f, -0.5f), V(0.36f, 1, -0.56f));
        w.Turned(Up(2.22f), knit, [(0.39f, 0), (0.36f, 0.2f), (0.2f, 0.42f), (0, 0.52f)]);
        w.Lump(Up(2.8f), new Vector3(0.12f), wool);
        w.Rod(V(0, 2.05f, -0.36f), V(0.14f, 2.02f, -0.75f), 0.06f, 0xFF7010, 0);
        foreach (var t in Every(1, -2, 2))
        {
            // Squaring t lifts the outer coals to 1.944 against 1.9 in the middle, a smile, and
            // draws them back slightly around the curve of the head.
            w.Ball(V(t * 0.07f, 1.9f + t * t * 0.011f, -0.36f + t * t * 0.003f), 0.022f, Substances.Iron);
        }

        foreach (var (y, z) in new[] { (1.48f, -0.51f), (1.24f, -0.52f), (0.8f, -0.62f), (0.52f, -0.7f) })
        {
            w.Ball(V(0, y, z), 0.06f, Substances.Paint(Pick(Substances.Brights)));
        }

        foreach (var side in BothSides)
        {
            // The hand's height is drawn once for each side and reused for the arm's end, mitten
            // and thumb, which keeps them joined.
            var hand = V(side * 1.05f, Rand(1.5f, 2.1f), -0.15f);
            w.Ball(V(side * 0.13f, 2.14f, -0.35f), 0.04f, Substances.Iron);
            w.Bough(Substances.Timber, 0.035f, 0.02f, V(side * 0.4f, 1.45f, 0), V(side * 0.8f, 1.5f, -0.1f), hand);
            w.Egg(hand, V(0.11f, 0.15f, 0.06f), wool);
            w.Ball(hand - V(side * 0.11f, 0, 0), 0.055f, wool);
        }
    }
}
