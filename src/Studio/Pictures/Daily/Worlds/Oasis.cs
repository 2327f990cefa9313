/*
 * Composes a desert pool with a town behind it, working from the ground forward: sand and water,
 * rows of houses, domed towers, planting, then carpets on the near bank. The height function given
 * to Land fixes where the shore runs, and the later height filters on scattered points rely on its
 * levels. Each carpet is laid in a frame of its own, which also carries its cushion and pot.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>Tiled domes and palms round a pool among the dunes, with carpets spread on its bank.</summary>
internal sealed class Oasis() : DailyWorld(33, "The oasis")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 4.2f, 0), V(0, 6, 50), 56);
        w.Weather = Weather.Sunset with { Sun = (125, 17), CloudSeed = 36, SoftClouds = true, Cover = 0.42f };
        // Ramp runs backwards here, giving 1 within 12 of the pool's centre and 0 beyond 16, so
        // the ground goes from -1 in the pool to 0.5 on the bank. Scaling x by 0.9 widens the pool
        // sideways. Dunes start only past z = 75, behind the town.
        w.Land(3, 1600, Substances.Patterned(s => Grounds.Sand(s.P)), (x, z) =>
            0.5f - 1.5f * Ramp(16, 12, Hypot(x * 0.9f, z - 29)) + Ramp(75, 500, z) * 90 * Crests(x * 0.005f, z * 0.005f, 2), 340);
        w.Level(0, Substances.Water(0x08A0A8, 1, 0.03f) with { Mirror = 0.3f });
        foreach (var z in Every(8, 52, 70))
        {
            foreach (var x in Every(6.5f, -30, 30))
            {
                var house = new House
                {
                    Floors = (int)Rand(1, 2.2f + (z - 50) / 8),
                    Roofline = Roofline.Terrace,
                    Wall = Substances.Plaster(Pick<Pigment>([0xF8D8A8, 0xF0A878, 0xFAECD0, 0xE88868])),
                    Door = 0x1E8E94,
                    Shutters = true,
                    Lit = 0.3f,
                    Awning = Pick(Substances.Brights)
                };
                w.Put(house.Build(), w.On(x + Spread(1), z), 1, Spread(14));
            }
        }

        foreach (var (x, z, size, height, colour) in new[]
        {
            (0f, 62f, 5f, 11f, 0x10A8B8), (-11f, 60f, 3f, 9f, 0x2860D0), (11f, 60f, 3f, 9f, 0xF0B020), (-19f, 58f, 1.2f, 18f, 0x10A8B8),
            (19f, 58f, 1.2f, 18f, 0x2860D0),
        })
        {
            var tiles = Substances.Patterned(s => Cycle<Pigment>([colour, colour, colour, 0xFFF0D0], s.V * 20 + Abs(Fract(s.U * 14) - 0.5f) * 4), 0.7f);
            w.Drum(V(x, 0, z), size * 0.95f, height, Substances.Patterned(s => Fract(s.P.Y / 3) < 0.2f ? colour : 0xFAECD0));
            w.Put(Landmarks.Dome(Substances.Plaster(0xFAECD0), tiles), V(x, height, z), size);
        }

        Trees.Wood(w, [w.On(-9, 18), w.On(10, 19), w.On(-15, 30), w.On(17, 33), w.On(-24, 44)],
            Trees.Palm, Trees.Greens);
        // Flat bank stands at 0.5, so this height test keeps bushes to the slope just above the
        // water.
        Trees.Wood(w, w.Scatter(700, 20, 50).Where(p => p.Y is > 0 and < 0.45f), () => Trees.Bush(1.2f), Blooms.Potted, 0.8f);
        Blooms.Meadow(w, w.Scatter(5000, 12, 24).Where(p => p.Y is > -0.1f and < 0.4f), 0.2f, 1.3f);
        var count = 0;
        foreach (var x in Every(2.7f, -5.4f, 5.4f))
        {
            // Each carpet lies 0.01 higher than the one before, so turned neighbours that overlap
            // do not share a plane. The count is read here and stepped two lines below, so keep
            // that order.
            using var carpet = w.At(V(x, 0.52f + count * 0.01f, 11.3f + Spread(0.5f)), Spread(22));
            Pigment[] wools = [0xC02030, 0xF8E0B0, Cycle(Substances.Brights, count++ * 3 + 4), 0x203880, 0xF0A020];
            // The outer tenth on either side gets stripes along the length; the rest gets
            // diamonds, two across and two down.
            w.Sheet(1, 1, Substances.Patterned(s => Cycle(wools, Abs(s.U - 0.5f) > 0.4f ? s.V * 30
                : (Abs(Fract(s.U * 2) - 0.5f) + Abs(Fract(s.V * 2) - 0.5f)) * 8)), (u, v) => V(u * 2.5f - 1.25f, 0, v * 3.2f - 1.6f));
            w.Cushion(V(Spread(0.6f), 0.2f, 1.2f), V(0.5f, 0.2f, 0.4f), Substances.Stripes(14, wools), 0.6f);
            w.Turned(V(Spread(1), 0, 0.2f), Substances.Patterned(s => Cycle(wools, s.V * 9), 0.6f), [(0.14f, 0), (0.32f, 0.35f), (0.1f, 0.7f), (0.16f, 0.85f)]);
        }
    }
}
