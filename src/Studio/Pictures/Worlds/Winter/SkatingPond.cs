using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Skaters on a frozen pond in the low sun, with the village round its bank.</summary>
internal sealed class SkatingPond() : WorldPainting("winter_4", "The skating pond")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 5.2f, 0), V(0, 3.4f, 40), 54);
        w.Weather = Weather.Golden with { Sun = (-128, 17), CloudSeed = 19, Sky = [0xFFC890, 0xF0B8C0, 0x88A8E8, 0x4070C8] };
        w.Land(4, 2200, Substances.Snow, (x, z) => Ramp(0.95f, 1.15f, Hypot(x / 14, (z - 22) / 14) + 0.1f * Wobble(x * 0.3f, z * 0.3f)) * 0.7f - 0.25f
            + Ramp(46, 300, z) * 62 * Rough(x * 0.006f, z * 0.006f), 320);
        w.Level(0, Substances.Patterned(s => Blend(Blend(0x3888B8, 0x88C8E0, Rough(s.P.X * 0.5f, s.P.Z * 0.5f, 5)), 0xFFFFFF,
            0.6f * Ramp(0.012f, 0, Abs(Fract(Wobble(s.P.X * 0.25f, s.P.Z * 0.25f) * 5) - 0.5f) - 0.012f)), 0.8f) with
        { Mirror = 0.14f }, 60);
        var count = 0;
        House Plan() => House.Boarded(Cycle<Pigment>([0xD83424, 0xF4B830, 0x2C88C0, 0x48A068, 0xF08050], count++)) with { Snowy = true, Lit = 0.7f, Shutters = true };
        foreach (var x in Every(8.4f, -25, 26))
        {
            w.Put(Plan().Build(), w.On(x, 50 - Abs(x) * 0.32f), 0.85f, x * 1.2f + Spread(15));
        }

        foreach (var x in Every(12, -42, 44))
        {
            w.Put(Plan().Build(), w.On(x, Rand(85, 125)), 1, Spread(40));
        }

        w.Put(Landmarks.ClockTower(Substances.Plaster(0xF8D8A8), Substances.Paint(0xC83028), true, 0.6f), w.On(-7, 74), 0.8f, 20);
        Trees.Wood(w, [.. w.Scatter(1500, 58, 420).Where(p => p.Z > 130 || Chance(0.35f)), w.On(-11.5f, 21) with { X = -13 }, w.On(14.5f, 27)], () =>
            Trees.Fir(true), Trees.Firs, 0.85f);
        foreach (var (x, colour) in new[] { (-8f, 0xD82828), (7.5f, 0x20884C) })
        {
            using var pitch = w.At(w.On(x, 36.5f), x * 3);
            Fairground.Stall(w, colour, 3, true);
        }

        foreach (var x in Every(7, -14, 8))
        {
            Outdoors.Lamppost(w, w.On(x, 38), 1);
            Outdoors.Bunting(w, V(x, 3.7f, 38), V(x + 7, 3.7f, 38), 0.6f, 0.5f);
        }

        foreach (var t in Steps(34))
        {
            var place = V(0, 0, 22) + Around(t * 34 * 0.382f, 1) * V(8, 0, 10.5f) * MathF.Sqrt(t + 0.03f);
            using var pose = w.At(place, Spread(110), Spread(9), Spread(10), Chance(0.3f) ? 0.72f : 1);
            AddSkater(w, Cycle(Substances.Brights, t * 34 * 3 + 0.5f), Pick(Substances.Brights));
        }
    }

    private static void AddSkater(World w, Pigment coat, Pigment wool)
    {
        var knit = Substances.Patterned(s => Fract(s.V * 4) < 0.6f ? wool : 0xFFFFFF);
        w.Turned(Origin, coat, [(0.3f, 0.68f), (0.19f, 1.05f), (0.2f, 1.3f), (0.06f, 1.44f)]);
        w.Ball(Up(1.55f), 0.13f, Pick<Pigment>([0xF0C09C, 0xD8A078, 0x9A6644]));
        w.Turned(V(0, 1.59f, 0.01f), knit, [(0.14f, 0), (0.11f, 0.11f), (0, 0.19f)]);
        w.Ball(Up(1.81f), 0.055f, 0xFFFFFF);
        w.Ring(Up(1.41f), 0.1f, 0.05f, knit);
        w.Bough(knit, 0.05f, 0.05f, V(0, 1.41f, 0.1f), V(0.2f, 1.42f, 0.3f), V(0.3f, 1.3f, 0.6f));
        foreach (var side in BothSides)
        {
            var (hand, foot) = (V(side * 0.66f, Rand(1, 1.5f), Spread(0.2f)), side < 0 ? Up(0.1f) : V(0.4f, Rand(0.12f, 0.45f), 0.5f));
            w.Rod(V(side * 0.12f, 1.32f, 0), hand, 0.07f, coat, 0.05f);
            w.Ball(hand, 0.065f, wool);
            w.Rod(V(side * 0.08f, 0.85f, 0), foot, 0.09f, 0x283450, 0.055f);
            w.Egg(foot - V(0, 0, 0.05f), V(0.06f, 0.07f, 0.14f), 0xFFFFFF);
            w.Box(foot - V(0, 0.1f, 0.05f), 0.015f, 0.05f, 0.32f, Substances.Iron);
            w.Ball(V(side * 0.045f, 1.56f, -0.12f), 0.014f, 0x201818, 6);
        }
    }
}
