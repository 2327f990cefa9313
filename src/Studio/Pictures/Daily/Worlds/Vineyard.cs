/*
 * Sets out one picture on the World it is given, in a single pass from view and weather through
 * ground, vines, houses and trees to a laid table under a beam. Things out on the land get their
 * position from w.On, which takes x and z, while the table and its surround use fixed heights.
 * Inside a using scope from w.At, positions count from that placement, which lasts until the scope
 * closes.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>A table laid with grapes on a terrace, above vines that are turning colour.</summary>
internal sealed class Vineyard() : DailyWorld(45, "The grape harvest")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 1.75f, 0), V(0, 1.1f, 10), 56);
        w.Weather = Weather.Golden with { Sun = (-140, 24), CloudSeed = 33, Sky = Weather.Day.Sky };
        w.Land(4, 1800, Substances.Patterned(s => s.P.Z > 200 ? Grounds.Fields(s.P, 70, [0xC8B040, 0x78A038, 0xD88838])
            : Blend(0x9A7040, 0x88A040, Rough(s.P))),
            (x, z) => -9 * Ramp(3, 35, z) + 14 * Bell(Hypot(x - 18, z - 130), 60) + Ramp(200, 1200, z) * 200 * Rough(x * 0.002f, z * 0.002f), 260);
        var vine = Trees.Bush(0, 0.14f);
        // Rows slant, since x is row + z * 0.3, and the filter keeps a wedge that widens with
        // distance: |x| stays under 13.6 at z 22 and under 73.2 at z 118. The far end needs rows
        // from about -109 to 38, well within the range given.
        foreach (var row in Every(3.4f, -130, 130))
        {
            foreach (var z in Every(0.9f, 22, 118).Where(z => Abs(row + z * 0.3f) < z * 0.62f))
            {
                // The colour follows row and z slowly, so neighbouring vines turn together. The
                // scaling stretches the middle of the noise over the gradient: 0.31 gives about 0
                // and 0.69 about 1.
                w.Plant(vine, w.On(row + z * 0.3f, z) + Up(0.3f), 0.9f, Gradient(Rough(row * 0.05f, z * 0.02f) * 2.6f - 0.8f, 0x58A030, 0xB8C030, 0xF8C020,
                    0xE85820));
            }
        }

        var flowers = Trees.Bush(1);
        foreach (var x in Every(7, 8, 30))
        {
            w.Put(House.Southern(flowers).Build(), w.On(x, 128 + Spread(3)), 1.1f, Spread(20));
        }

        Trees.Wood(w, w.Scatter(36, 120, 150), Trees.Cypress, Trees.Firs, 1.3f);
        Trees.Wood(w, w.Scatter(600, 190, 700), () => Trees.Broadleaf(0.4f), Trees.Greens);
        Model[] grapes = [Fruit.Grapes(0x582878), Fruit.Grapes(0xB0D048), Fruit.Grapes(0xB03058)];
        var leaves = Fruit.Mint();
        w.Beam(V(-3, 2.68f, 3.4f), V(3, 2.68f, 3.4f), 0.09f, Substances.Timber);
        foreach (var side in BothSides)
        {
            w.Beam(V(side * 1.72f, 0, 3.4f), V(side * 1.72f, 3, 3.4f), 0.11f, Substances.Timber);
        }

        for (var i = 0; i < 260; i++)
        {
            w.Plant(leaves, i < 170 ? V(Spread(1.9f), Rand(2.5f, 2.85f), Rand(3.1f, 3.5f)) : V(Pick(BothSides) * Rand(1.6f, 1.85f), Rand(0.8f, 2.6f), 3.3f),
                0.11f, lean: 80);
        }

        foreach (var x in Every(0.37f, -1.5f, 1.5f))
        {
            w.Put(Pick(grapes), V(x - 0.1f, Rand(2.3f, 2.45f), 3.1f), 0.1f, roll: -90);
        }

        w.Box(V(0, -1, 3.55f), 5, 1.78f, 0.2f, Substances.Stones(0xB89878, 0xE8D0A8, 0.16f));
        var geraniums = Trees.Bush(1.6f, 0.1f);
        foreach (var x in Every(0.17f, -1.6f, 1.6f))
        {
            w.Plant(geraniums, V(x, 0.76f, 3.5f), 0.11f, Pick<Pigment>([0xE8283C, 0xF45C9C, 0xFF7A3A]));
        }

        // The base at 0.72 plus the thickness 0.06 gives 0.78, the height on which baskets, bottle
        // and glasses stand, so these must move with the table.
        w.Box(V(0, 0.72f, 2.6f), 4, 0.06f, 1.1f, Bakery.Gingham(0xD83038, 0.06f));
        foreach (var x in new[] { -0.95f, 0.1f, 1 })
        {
            using var basket = w.At(V(x, 0.78f, 2.72f));
            w.Turned(Origin, Substances.Wicker(0xD8A058, 26, 6), [(0.2f, 0), (0.3f, 0.15f)]);
            w.Ring(Up(0.15f), 0.3f, 0.018f, Substances.Timber);
            foreach (var t in Steps(8))
            {
                w.Plant(Cycle(grapes, x + 1.2f), Around(t * 3, 0.13f * (1 - t), 0.07f + t * 0.1f), 0.085f, lean: 20);
            }
        }

        w.Turned(V(-0.42f, 0.78f, 2.8f), Substances.Patterned(s => s.V is > 0.1f and < 0.22f ? 0xF8E8C0 : 0x185828, 0.9f),
            [(0.07f, 0), (0.072f, 0.24f), (0.06f, 0.31f), (0.025f, 0.38f), (0.025f, 0.5f)]);
        w.Drum(V(0.56f, 0.78f, 2.6f), 0.13f, 0.09f, Substances.Patterned(s => Cell(s.P.X * 22, s.P.Z * 22 + s.P.Y * 22).Middle < 0.25f ? 0xD08C18 : 0xFCD050));
        foreach (var (x, z, wine) in new[] { (-0.62f, 2.5f, 0x90102C), (-0.28f, 2.42f, 0xF0D060), (0.42f, 2.42f, 0x90102C) })
        {
            using var glass = w.At(V(x, 0.78f, z));
            w.Turned(Origin, Substances.Glass, [(0.045f, 0), (0.008f, 0.012f), (0.007f, 0.09f), (0.045f, 0.13f), (0.05f, 0.19f), (0.04f, 0.24f)]);
            // The wine starts 0.1 up, where the bowl opens, and stays narrower than the glass: at
            // 0.13 it is 0.036 against 0.045.
            w.Turned(Up(0.1f), Substances.Paint(wine, 0.9f), [(0, 0), (0.036f, 0.03f), (0.044f, 0.07f), (0, 0.071f)]);
        }

        using (w.At(V(0.08f, 0.8f, 2.26f), 12))
        {
            w.Cushion(Up(0.05f), V(0.24f, 0.065f, 0.09f), Substances.Mottled(0xA85C20, 0xD89444, 14), 0.8f);
            foreach (var x in Every(0.08f, -0.14f, 0.14f))
            {
                // The cuts sink with the loaf's rounded top: 0.112 at the middle, about 0.098 at x
                // -0.14.
                using var cut = w.At(V(x, 0.112f - x * x * 0.7f, 0), 35);
                w.Egg(Origin, V(0.012f, 0.006f, 0.05f), 0xF8DCA0);
            }
        }
    }
}
