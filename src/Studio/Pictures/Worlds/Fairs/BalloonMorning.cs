/*
 * Composes a river valley seen from 120 up, with balloons at chosen places in the picture. Compose
 * sets the eye and the land before anything that is placed by them, then adds woods, villages and
 * balloons. Height carves the river and raises the hills. Balloon turns a pattern function into
 * one model, and these few models are placed again and again with different turns.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Hot-air balloons of every pattern drift over a patchwork of fields and a winding river.</summary>
internal sealed class BalloonMorning() : WorldPainting("fairs_1", "Balloons at sunrise")
{
    public override bool IsCover => true;

    protected override void Compose(World w)
    {
        w.Look(V(0, 120, 0), V(0, 112, 100), 56);
        w.Weather = Weather.Golden with { Sun = (-120, 22), CloudSeed = 27, Visibility = 6500, Haze = 0xD0CCE0, Cover = 0.45f };
        Pigment[] crops = [0x78B038, 0xF0CC48, 0x4C9840, 0xB8C848, 0xE8A040, 0x9C78C8, 0x68A838];
        w.Land(150, 7000, Grounds.Alpine(260, 380, p => Grounds.Fields(p, 75, crops)), Height);
        w.Level(0, Substances.Water(0x2890C8, 8, 0.1f));
        // Trees stand along cell borders as hedges, fill the cells whose Id is above 0.93, about
        // one in fourteen, and line the banks between 1 and 3. The 75 is also the size given to
        // Grounds.Fields, so change the two together.
        bool Wooded(Vector3 p) => p.Y > 1 && (Cell(p.X / 75, p.Z / 75) is { Border: < 0.05f } or { Id: > 0.93f } || p.Y < 3);
        Trees.Wood(w, w.Scatter(42000, 200, 2000).Where(Wooded), () => Trees.Broadleaf(0.5f), Trees.Greens, 0.9f);
        var houses = Several(6, () => (House.Southern(Trees.Bush(1)) with { Floors = 2, Pitch = 0.9f }).Build());
        foreach (var village in new[] { w.OnLand(0.72f, 0.9f), w.OnLand(0.24f, 0.93f), w.OnLand(0.62f, 0.64f) })
        {
            w.Put(Landmarks.ClockTower(Substances.White, Substances.Tiles(0xD0603A)), village, 1.2f, 30);
            // Successive houses are 9.93 / 26, about 0.382 of a turn, apart while the radius grows
            // from 9, which spreads them evenly without visible rows. On then sets them on the
            // land, and places in or near the river are dropped.
            foreach (var place in Steps(26).Select(t =>
                village + Around(t * 9.93f, 9 + 34 * Pow(t, 0.7f))).Select(p => w.On(p.X, p.Z)).Where(p => p.Y > 1))
            {
                w.Put(Pick(houses), place, 1.2f, Rand(0, 360));
            }
        }

        Pigment[] rainbow = Substances.Brights;
        // A pattern gets the gore, from 0 to 24 around the balloon with the fraction running
        // across one gore, and v along the profile. Repeats of 2, 4 or 6 gores fit into 24, so
        // they close at the seam.
        Func<float, float, Pigment>[] patterns =
        [
            (gore, v) => Cycle(rainbow, Floor(v * 15 + Abs(Fract(gore / 2) - 0.5f) * 2)),
            (gore, v) => Abs(v - 0.55f) < 0.06f ? 0xFFCB2E : Cycle<Pigment>([0x1C60D0, 0xFFFFFF], gore),
            (gore, v) => Cycle<Pigment>([0xE02828, 0xFF8A24, 0xFFD838, 0xFF8A24], Floor(gore) + Floor(v * 16)),
            (gore, v) => Abs(Fract(gore / 2) - 0.5f) + Abs(Fract(v * 4.5f) - 0.5f) < 0.5f ? 0x18B0B0 : Gradient(v, 0xFFE070, 0xFFFFFF),
            (gore, _) => Cycle(rainbow, gore),
            (gore, v) => Cycle<Pigment>([0x8838C0, 0xF2629E, 0xFFF0E0], gore / 2 + v * 8),
            (gore, v) => Cycle<Pigment>([0x38A040, 0xFFE040, 0xFFFFFF], v * 11 + 0.5f * Abs(Sin(gore * Pi))),
            (gore, v) => v > 0.72f ? 0x2848A8 : Cycle<Pigment>([0xE02828, 0xFFF4E0], gore),
        ];
        var balloons = patterns.Select(Balloon).ToArray();
        (float X, float Y, float Distance)[] flight =
        [
            (0.22f, 0.72f, 45), (0.8f, 0.53f, 62), (0.54f, 0.8f, 82), (0.52f, 0.33f, 105), (0.93f, 0.86f, 145),
            (0.05f, 0.92f, 150), (0.66f, 0.2f, 210),
            (0.41f, 0.47f, 200), (0.66f, 0.56f, 230), (0.95f, 0.19f, 190), (0.38f, 0.92f, 210), (0.4f, 0.14f, 300),
            (0.04f, 0.17f, 260), (0.73f, 0.75f, 300),
        ];
        foreach (var (index, (x, y, distance)) in flight.Index())
        {
            // There are more flights than patterns, so the index wraps: the ninth flight, index 8,
            // takes the first balloon again.
            w.Put(Cycle(balloons, index), w.InAir(x, y, distance), 1, Rand(0, 360));
        }

        // A far, random group between 500 and 900 away, kept in the upper half of the picture.
        for (var i = 0; i < 12; i++)
        {
            w.Put(Pick(balloons), w.InAir(Rand(), Rand(0.15f, 0.5f), Rand(500, 900)));
        }
    }

    /// <summary>
    /// The first ramp measures the distance from the river's winding middle: within 10 the bed is
    /// at -2, below the water at 0, and beyond 34 the plain is at 7 - 2 = 5. Hills begin at a z of
    /// 900.
    /// </summary>
    private static float Height(float x, float z) =>
        Ramp(10, 34, Abs(x + 30 - 90 * Sin(z * 0.007f + 0.5f) - z * 0.04f)) * 7 - 2
        + Ramp(900, 2500, z) * 170 * Rough(x * 0.001f, z * 0.001f) + Grounds.Range(x, z, 3000, 6000, 700, 1.7f);

    private static Model Balloon(Func<float, float, Pigment> pattern)
    {
        var m = new Model();
        // Darkens the cloth to 0.72 at the seams between gores, where the sine is 0, and adds thin
        // darker bands across.
        var silk = Substances.Cloth(s =>
            pattern(s.U * 24, s.V) * (0.72f + 0.28f * Pow(Abs(Sin(s.U * 24 * Pi)), 0.4f)) * (Fract(s.V * 30) < 0.06f ? 0.85f : 1));
        m.Turned(Origin, silk with { Gloss = 0.4f, Glow = 0.06f, Thin = 0 },
            [(1.3f, 3.6f), (3.5f, 6.3f), (6.1f, 9.8f), (7.4f, 13.5f), (6.6f, 17.2f), (3.8f, 19.7f), (0, 20.5f)], 24, 0.015f);
        m.Drum(Origin, 0.85f, 1.1f, Substances.Wicker(0xC88C48, 16, 7), 1);
        m.Ring(Up(1.1f), 1, 0.1f, 0x6A3C20);
        m.Egg(Up(3.2f), V(0.25f, 0.75f, 0.25f), Substances.Glowing(0xFFA030, 4));
        foreach (var turn in Steps(6))
        {
            // The ropes end at radius 1.3 and height 3.6, the first point of the silk's profile;
            // move both together.
            m.Rod(Around(turn, 1, 1.1f), Around(turn, 1.3f, 3.6f), 0.03f, Substances.Timber);
            m.Egg(Around(turn, 1.08f, 0.55f), V(0.15f, 0.22f, 0.15f), 0xE8D8B0);
        }

        Creatures.Crowd(m, Steps(3).Select(turn => Around(turn, 0.5f, 0.15f)));
        return m;
    }
}
