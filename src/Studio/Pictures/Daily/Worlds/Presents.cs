/*
 * Covers a plank floor with parcels in three sizes, then fills the gaps with balls and strews
 * flecks over the floor. One taken list serves the parcels and balls, and the biggest go first
 * because they would find little room later.
 */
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
                // Only the 2.5 size passes the first test. Its height, between 1.5 and 2.75, also
                // sets where the upper parcel rests, and the final flag is true only for whichever
                // parcel is on top.
                var stacked = size > 2 && Chance(0.4f);
                Fairground.Gift(w, place, size * 1.62f, height, !stacked);
                if (stacked)
                {
                    Fairground.Gift(w, place + Up(height), size * 0.95f, 1.3f, true);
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
}
