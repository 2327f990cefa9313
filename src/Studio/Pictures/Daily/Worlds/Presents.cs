using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio.Daily;

/// <summary>Parcels in every paper, each tied with a bow.</summary>
internal sealed class Presents() : DailyWorld(27, "All wrapped up")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 26, -16), V(0, 1, 0), 40);
        w.Weather = Bakery.WindowLight;
        w.Level(0, Substances.Planks(1.6f, false, 0xA86838), 900);
        List<(Vector3 At, float Radius)> taken = [];
        foreach (var (count, size) in new[] { (7, 2.5f), (16, 1.7f), (40, 1.05f) })
        {
            foreach (var place in Room(w, taken, count, size))
            {
                var height = size * Rand(0.6f, 1.1f);
                var stacked = size > 2 && Chance(0.4f);
                AddParcel(w, place, size * 1.62f, height, !stacked);
                if (stacked)
                {
                    AddParcel(w, place + Up(height), size * 0.95f, 1.3f, true);
                }
            }
        }

        foreach (var place in Room(w, taken, 120, 0.4f))
        {
            w.Ball(place + Up(0.45f), 0.45f, Substances.Paint(Pick(Substances.Brights), 0.9f), 18);
        }

        for (var i = 0; i < 1500; i++)
        {
            w.Fleck(V(Spread(15), Rand(0.01f, 0.05f), Rand(-10, 14)), Up(1), 0.14f, Pick(Substances.Pastels));
        }
    }

    private static void AddParcel(World w, Vector3 foot, float size, float height, bool bow)
    {
        var (first, kind) = (Rand(0, 8), Floor(Rand(0, 5)));
        Pigment ground = Cycle(Substances.Brights, first), print = Chance(0.6f) ? 0xFFF6E6 : Cycle(Substances.Pastels, first);
        Pigment Paper(Spot s)
        {
            float x = Fract(s.U * 1.7f + Floor(s.V * 1.7f) * 0.5f) - 0.5f, y = Fract(s.V * 1.7f) - 0.5f;
            return Blend(ground, print, kind switch
            {
                0 => Hypot(x, y) < 0.22f ? 1 : 0,
                1 => Floor((s.U + s.V) * 3) & 1,
                2 => Floor(s.V * 4 + Abs(Fract(s.U * 2) - 0.5f) * 2.4f) & 1,
                3 => Hypot(x, y) < 0.38f - 0.24f * Abs(Sin(MathF.Atan2(x, y) * 2.5f)) ? 1 : 0,
                _ => ((Floor(s.U * 3) & 1) + (Floor(s.V * 3) & 1)) * 0.3f,
            });
        }

        using var frame = w.At(foot, Rand(0, 90));
        var ribbon = Substances.Paint(Chance(0.3f) ? 0xF0B830 : Cycle(Substances.Brights, first + 4), 0.7f);
        var (depth, width) = (size * Rand(0.75f, 1), size * 0.13f);
        w.Box(Origin, size, height, depth, Substances.Patterned(Paper, 0.3f));
        w.Box(Origin, size + 0.03f, height + 0.015f, width, ribbon);
        w.Box(Origin, width, height + 0.03f, depth + 0.03f, ribbon);
        foreach (var turn in Steps(bow ? 6 : 0))
        {
            using var loop = w.At(Up(height), turn * 360 + Spread(12), roll: Rand(12, 30));
            w.Sheet(20, 1, ribbon, (u, v) => V(size * 0.34f * Sin(u * Pi), size * 0.07f * Sin(u * Tau) + 0.08f,
                (v - 0.5f) * width * (0.4f + 0.8f * Sin(u * Pi))));
        }

        w.Ball(Up(height + 0.1f), bow ? width * 0.55f : 0.01f, ribbon);
    }
}
