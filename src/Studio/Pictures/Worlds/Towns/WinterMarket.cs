/*
 * Encloses a snowy square with three rows of houses, then fills it with stalls, strollers, lights
 * and falling snow. The houses and stalls take their colours from one count, so the number of
 * houses built decides where the stall colours begin. Rows and stalls are set out in local frames
 * whose negative z faces into the square. AddTree decorates the central fir by winding lights and
 * baubles round one cone, given by its local function Skirt.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Lit stalls round a tall decorated tree, in a snowy square of timbered houses.</summary>
internal sealed class WinterMarket() : WorldPainting("towns_5", "The winter market")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 4.6f, 0), V(0, 5.6f, 30), 60);
        w.Weather = Weather.Dusk with
        {
            CloudSeed = 23,
            Sky = [0xE898A0, 0x6C64B8, 0x2C3C98, 0x142468],
            CloudLit = 0x8888D0,
            Bloom = 0.22f,
        };
        var cobbles = Substances.Stones(0x6A6068, 0x9A8C88, 0.28f);
        // Snow replaces cobbles as the sum passes from 0.4 to 0.55. The term in X adds 0.24 at 20
        // to either side, so the middle stays more trodden.
        w.Level(0, Substances.Snow with { Pattern = s => Blend(cobbles.Pattern!(s), 0xEEF3FC, Ramp(0.4f, 0.55f, Rough(s.P * 0.8f, 4) + Abs(s.P.X) * 0.012f)) });

        Pigment[] walls = [0xFAF0DC, 0x78B0E0, 0xE87868, 0x98D0A0, 0xF6D078];
        var count = 0;
        House Plan() => House.Timbered() with { Lit = 0.8f, Snowy = true, Wall = Substances.Plaster(Cycle(walls, count++)) };
        foreach (var (x, z, turn, half) in new[] { (0, 44, 0, 16), (-18, 31, -58, 14), (18, 31, 58, 14) })
        {
            using var street = w.At(V(x, 0, z), turn);
            House.Row(w, -half, half - 2, Plan);
            // A half width of 16 gives lamps at -13, -6, 1, 8 and 15; one of 14 gives four.
            foreach (var along in Every(7, 3 - half, half))
            {
                Outdoors.Lamppost(w, V(along, 0, -3.5f), 4.5f);
            }
        }

        w.Put(Landmarks.ClockTower(Substances.Plaster(0xF0D8B0), Substances.Paint(0x48A890), true, 1.8f), V(-12, 0, 60), 1.05f, -20);
        w.Light(V(-9, 17, 52), 0xFFC078, 40, 1);

        foreach (var (x, z, turn) in new[]
        {
            (-7f, 14.5f, -42), (-7.4f, 20, -42), (-6.5f, 27, -25), (7.2f, 15, 42), (8, 20.5f, 42), (8, 28, 25),
        })
        {
            using var pitch = w.At(V(x, 0, z), turn);
            Fairground.Stall(w, Cycle<Pigment>([0xD82828, 0x20884C, 0xE8A020, 0x2868C0], count++), 5, true, tied: true);
            w.Light(V(0, 2.6f, -3), 0xFFB868, 5, 0.4f);
            Creatures.Strollers(w, Several(2, () => V(Spread(1.6f), 0, -Rand(2, 3))));
        }

        AddTree(w, V(1, 0, 24));
        // Filtering after the scatter leaves at most 26 strollers, in the middle aisle between the
        // stalls.
        Creatures.Strollers(w, w.Scatter(26, 14, 21).Where(p => Abs(p.X) < 4));
        var fir = Trees.Fir(true);
        foreach (var side in BothSides)
        {
            w.Plant(fir, V(side * 5.62f, -0.3f, 11), 0.22f, 0x3F8248);
            // The strings start 9 up at the tree's own x and z, so they must move with the foot
            // passed to AddTree.
            Outdoors.FairyLights(w, V(1, 9, 24), V(side * 15, 7, 24), 1.2f);
            Outdoors.FairyLights(w, V(1, 9, 24), V(side * 12, 7, 12), 1.2f, 0.06f);
        }

        foreach (var place in new[] { V(-2.6f, 0, 13.4f), V(2.4f, 0, 13) })
        {
            Fairground.Sledge(w, place, tied: true);
        }

        var flake = Substances.Glowing(0xFFFFFF, 0.6f);
        for (var i = 0; i < 900; i++)
        {
            // The flakes glow by themselves, which keeps them visible in the dusk.
            w.Ball(w.InAir(Rand(), Rand(), Rand(7, 26)), 0.017f, flake, 6);
        }
    }

    private static void AddTree(World w, Vector3 foot)
    {
        using var frame = w.At(foot);
        w.Put(Trees.Fir(), Origin, 1, tint: 0x3F9248);
        // A second fir, slightly larger and lower, thickens the branches of the first.
        w.Put(Trees.Fir(), Up(-0.4f), 1.03f, tint: 0x3F9248);
        // The cone runs from radius 2.75 at height 1.1 to radius 0.15 at 11.6.
        Vector3 Skirt(float turn, float t) => Around(turn, 2.6f * (1 - t) + 0.15f, 1.1f + t * 10.5f);
        foreach (var t in Steps(330))
        {
            // A cone has more surface low down, so even steps would crowd the top. The root
            // corrects this: t 0.75 becomes 0.5, which puts three quarters of the lights on the
            // lower half.
            w.Ball(Skirt(t * 11, 1 - MathF.Sqrt(1 - t)), 0.05f, Substances.Glowing(0xFFD080, 6), 6);
        }

        foreach (var t in Steps(130))
        {
            // 49.66 turns over 130 steps is about 0.382 of a turn each, so baubles do not line up
            // in columns. Red is listed twice and so comes up half the time.
            w.Ball(Skirt(t * 49.66f, 1 - MathF.Sqrt(1 - t)), 0.17f,
                Substances.Paint(Pick<Pigment>([0xF02020, 0xFFC030, 0xF02020, 0x40A0F0]), 0.8f) with { Glow = 0.3f });
        }

        foreach (var t in Steps(9))
        {
            // The stretch by 1.6 moves the lamps out of the branches, to radius 4.4 at the bottom,
            // so they light the tree from outside.
            w.Light(Skirt(t * 3.4f, t) * V(1.6f, 1, 1.6f) + Up(1), 0xFFD090, 5, 0.5f);
        }

        foreach (var turn in Steps(5))
        {
            w.Rod(Up(12.25f), Up(12.25f) + Dial(turn + 0.25f, 0.8f), 0.24f, Substances.Glowing(0xFFD050, 3), 0);
        }

        foreach (var turn in Steps(26))
        {
            // The smallest radius, 2.8, lies just beyond the lowest lights.
            Fairground.Parcel(w, Around(turn, Rand(2.8f, 3.7f)), Rand(0.45f, 0.75f), tied: true);
        }
    }
}
