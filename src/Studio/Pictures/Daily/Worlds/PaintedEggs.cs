/*
 * Composes a basket of eggs on a lawn: the woven bowl and its braided rim, a bed of straw, eggs
 * heaped inside, then more eggs, flowers and grass around it. AddEgg shapes and paints each egg,
 * choosing its design at random. Eggs on the lawn and flowers are placed through one taken list
 * that starts with the basket's circle.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio.Daily;

/// <summary>A basket of painted eggs, overflowing into the spring grass.</summary>
internal sealed class PaintedEggs() : DailyWorld(15, "Painted eggs")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 18, -15), V(0, 0.8f, 0), 44);
        w.Weather = Bakery.WindowLight;
        w.Level(0, Grounds.Lawn, 900);
        w.Turned(Origin, Substances.Wicker(0xD8A058, 40, 14), [(0, 0.1f), (4, 0.2f), (5, 1.4f), (5.2f, 2.4f)]);
        foreach (var strand in Steps(3))
        {
            // The three strands run a third of a twist apart, which braids them. The 14 twists per
            // lap must stay a whole number, or the ends would not meet where the rim closes.
            w.Tube(200, Substances.Wood(0xD09850), t => Around(t, 5.2f + 0.2f * Cos((t * 14 + strand) * Tau), 2.5f + 0.2f * Sin((t * 14 + strand) * Tau)), _ =>
                0.17f);
        }

        for (var i = 0; i < 900; i++)
        {
            var straw = InDisc(4.4f) + Up(Rand(1.2f, 1.8f));
            w.Rod(straw, straw + Around(Rand(), 0.7f, 0.2f), 0.03f, Vary(0xF0D070), sides: 3);
        }

        // Rings of 11, 6 and 1 eggs draw inwards as they rise from 2.5 to 3.6, which heaps the
        // basket.
        foreach (var (count, reach, y) in new[] { (11, 3.8f, 2.5f), (6, 1.95f, 3f), (1, 0f, 3.6f) })
        {
            foreach (var turn in Steps(count))
            {
                AddEgg(w, Around(turn, reach, y), -turn * 360 + 90 + Spread(20), 50);
            }
        }

        List<(Vector3 At, float Radius)> taken = [(Origin, 5.4f)];
        foreach (var place in Room(w, taken, 26, 1.35f))
        {
            AddEgg(w, place + Up(1), Rand(0, 360), 70);
        }

        var (grass, bloom) = (Blooms.Grass(), Blooms.Rosette(2));
        foreach (var place in Room(w, taken, 150, 0.42f))
        {
            w.Plant(bloom, place + Up(0.9f), 1.2f, Pick<Pigment>([0xFFFFF8, 0xFFD820, 0xFFFFF8, 0xB890F8]), 25);
        }

        // The limit of 4.6 lies between the basket's foot, radius 4, and its rim, 5.2, so grass
        // grows in under the flare. Filtering leaves fewer than 4200 tufts.
        foreach (var place in Several(4200, () => V(Spread(14), 0, Rand(-9, 14))).Where(p => p.Length() > 4.6f))
        {
            w.Plant(grass, place, 2.6f, Pick(Trees.Greens), 20);
        }
    }

    private static void AddEgg(World w, Vector3 middle, float turn, float tilt)
    {
        // Both draws happen once per egg and Paint captures them. Drawn inside Paint, they would
        // change from point to point.
        var (first, kind) = (Rand(0, 8), Floor(Rand(0, 4)));
        Pigment ground = Cycle(Substances.Brights, first), band = Cycle(Substances.Brights, first + 3), white = 0xFFF8E8;
        Pigment Paint(Spot s)
        {
            // Splits the shell into 8 cells around and 6 rows, odd rows shifted by half a cell,
            // with both offsets measured from the cell's middle. In case 1 the 2.5 times the
            // angle, under Abs, gives five petals.
            float across = Fract(s.U * 8 + Floor(s.V * 6) * 0.5f) - 0.5f, down = Fract(s.V * 6) - 0.5f;
            return kind switch
            {
                0 => Cycle([ground, ground, white, band, white], s.V * 20 + Abs(Fract(s.U * 10) - 0.5f) * 2.4f),
                1 => Hypot(across, down) < 0.1f ? band : Hypot(across, down) < 0.2f + 0.2f * Abs(Cos(MathF.Atan2(across, down) * 2.5f)) ? white : ground,
                2 => Abs(down) > 0.42f ? white : Hypot(across, down) < 0.2f ? white : Cycle([ground, band], s.V * 6),
                _ => Cycle([white, band, ground, ground], (Abs(across) + Abs(down)) * 6),
            };
        }

        using var frame = w.At(middle, turn, tilt);
        // The radius is zero at v = 0 and 1, so the shell closes at both ends. The factor falling
        // from 1.12 to 0.82 makes the lower half fuller.
        w.Sheet(32, 24, Substances.Patterned(Paint, 0.6f), (u, v) => Around(u, Sin(v * Pi) * (1.12f - 0.3f * v), -1.3f * Cos(v * Pi)));
    }
}
