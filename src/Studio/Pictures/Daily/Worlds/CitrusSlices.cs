/*
 * Piles fruit slices in two layers and strews garnish over them. Compose lays the large kinds
 * first and records each slice in pile, which TopUnder reads to find the height at which the next
 * thing rests. The garnish must therefore come after both layers. Melon builds the one slice that
 * is modelled here.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>Slices of orange, lemon, lime and melon, overlapping like scales.</summary>
internal sealed class CitrusSlices() : DailyWorld(41, "Freshly sliced")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 24, -7), V(0, 0, 0), 40);
        w.Weather = Bakery.WindowLight;
        w.Level(0, Substances.Mottled(0x104828, 0x287838, 2), 900);
        (Model Slice, float Size)[] fruit =
        [
            (Fruit.CitrusSlice(0xFF8008), 1.5f), (Fruit.CitrusSlice(0xFFD010), 1.2f), (Fruit.CitrusSlice(0x78C018), 1), (Fruit.CitrusSlice(0xF84848), 1.8f),
            (Fruit.CitrusSlice(0xA81030), 1.35f), (Fruit.KiwiSlice(), 1.05f), (Melon(), 2.5f),
        ];
        List<(Vector3 At, float Radius, float Top)> pile = [];
        // Gives the highest top among the slices whose circles overlap this one, or 0, the table's
        // height, when there are none.
        float TopUnder(Vector3 place, float radius) =>
            pile.Where(slice => Hypot(slice.At.X - place.X, slice.At.Z - place.Z) < slice.Radius + radius).Select(slice => slice.Top).DefaultIfEmpty().Max();
        foreach (var layer in Every(1, 0, 1))
        {
            // A fresh list for each layer lets the second lie over the first. Within a layer a
            // slice claims only 0.72 of its size, then 0.92, so neighbours may still overlap.
            List<(Vector3 At, float Radius)> taken = [];
            foreach (var (slice, size) in fruit.OrderByDescending(kind => kind.Size))
            {
                foreach (var place in Room(w, taken, size > 2 ? 2 : (int)(16 / size / size) + 2, size * (0.72f + layer * 0.2f)))
                {
                    var foot = TopUnder(place, size);
                    w.Put(slice, place with { Y = foot }, size, Rand(0, 360));
                    pile.Add((place, size, foot + size * 0.16f));
                }
            }
        }

        List<(Vector3 At, float Radius)> garnish = [];
        foreach (var (model, size, count) in new[] { (Fruit.Mint(), 0.7f, 12), (Fruit.Raspberry(0xE82048), 0.36f, 12), (Fruit.Blueberry(), 0.27f, 30) })
        {
            foreach (var place in Room(w, garnish, count, 0.7f))
            {
                w.Plant(model, place with { Y = TopUnder(place, size * 0.4f) }, size, lean: 12);
            }
        }
    }

    private static Model Melon()
    {
        var m = new Model();
        // The arms are tried in order, with 1 - V as the distance from the middle. Points below
        // the top face are rind, then come the outer rind, the pale band and one seed in each of
        // 15 sectors, between 0.4 and 0.62 out. Flesh takes what is left.
        m.Drum(Origin, 1, 0.14f, Substances.Patterned(s => (1 - s.V) switch
        {
            _ when s.P.Y < 0.139f => 0x186828,
            > 0.94f => 0x186828,
            > 0.84f => Gradient((0.94f - (1 - s.V)) * 10, 0x88C848, 0xF0F8D0, 0xF89090),
            var reach when Hypot((Fract(s.U * 15) - 0.5f) * 0.4f, reach - 0.4f - 0.22f * Hash(Floor(s.U * 15))) < 0.045f => 0x201010,
            _ => Blend(0xE82038, 0xFF6870, Rough(s.P * 14)),
        }, 0.6f), sides: 64);
        return m;
    }
}
