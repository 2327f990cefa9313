/*
 * Composes a fleet of sailing boats on a rough sea, with a hilly shore, houses and woods beyond.
 * The sea is a sheet shaped by its own height function, with a pattern that whitens the crests.
 * Each boat is assembled in its own frame from a hull, a billowing sail, two lines and a sailor,
 * with colours drawn from a running count.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>A fleet of dinghies with striped spinnakers rounds the buoy.</summary>
internal sealed class Regatta() : DailyWorld(9, "The regatta")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 5.5f, 0), V(0, 4.6f, 40), 54);
        w.Weather = Weather.Day with { Sun = (-155, 38), CloudSeed = 12, SoftClouds = true, Cover = 0.46f };
        // The ground stays at -1, under the sea, until z = 280, and the houses start beyond that.
        w.Land(260, 1200, Grounds.Lawn, (x, z) => Ramp(280, 600, z) * 110 * Rough(x * 0.004f, z * 0.004f) - 1, 120);
        var houses = Several(10, () => House.Southern(Trees.Bush(1)).Build());
        foreach (var place in w.Scatter(170, 310, 430))
        {
            w.Put(Pick(houses), place, 1, Spread(30));
        }

        Trees.Wood(w, w.Scatter(1200, 320, 700), () => Trees.Broadleaf(0.4f), Trees.Greens);
        var sea = Substances.Water(0x0878B8, 1.2f, 0.16f) with { Mirror = 0.06f };
        w.Sheet(300, 400, sea with
        {
            Pattern = s => Blend(sea.Pattern!(s), 0xFFFFFF,
            Ramp(0.72f, 0.95f, Rough(s.P.X * 2.4f, s.P.Z * 1.8f, 5) + s.P.Y * 0.6f))
        }, (u, v) =>
        {
            // Rows spread geometrically from z = 8 to 360, with v = 0.5 at about 54, so detail is
            // densest near the camera. Width grows with z to match the widening view.
            var z = 8 * Pow(45, v);
            var x = (u - 0.5f) * 1.5f * z;
            return V(x, (Crests(x * 0.12f, z * 0.25f, 4) - 0.45f) * 0.8f, z);
        });
        var count = 0;
        foreach (var (x, z) in new[]
        {
            (-7f, 21f), (4.5f, 24f), (-1.5f, 38f), (15f, 36f), (-17f, 44f), (11f, 58f), (-10f, 66f), (30f, 72f), (-34f, 80f), (2f, 95f), (45f, 110f),
        })
        {
            using var boat = w.At(V(x, 0.1f, z), 28 + Spread(12), Spread(6));
            Pigment first = Cycle(Substances.Brights, count * 3), second = Cycle(Substances.Brights, count * 3 + 2);
            w.Put(Boats.Sailing(0xFFF6E6, 0xFFF6E6, second), Origin, tint: first);
            Pigment[] cloth = [first, 0xFFF6E6, second, Cycle(Substances.Brights, count * 3 + 5)];
            // Slant cycles through 0, 1 and 2, giving straight stripes, then shallow and steep
            // chevrons. Count steps here, after the colours above have used it.
            var slant = count++ % 3;
            w.Sheet(24, 24, Substances.Cloth(s => Cycle(cloth, s.V * 9 + Abs(s.U - 0.5f) * slant * 5)), (u, v) =>
            {
                // Girth is about 0.86 at the foot, peaks at 1 near v = 0.29 and narrows towards
                // the head, so the sail bellies low.
                var girth = Pow(Sin(Pi * (0.3f + 0.7f * v)), 0.7f);
                return V(Mix(2.2f, 0.6f, v) + girth * 2.6f * Sin(u * Pi), 1.5f + v * 7 + (1 - v) * 0.7f * Sin(u * Pi), girth * 2.8f * Cos(u * Pi));
            });
            foreach (var side in BothSides)
            {
                // Each line starts at a lower corner of the sail: there x is 2.2, the height 1.5
                // and z about 2.4 either way. Change the sail's shape and these points must
                // follow.
                w.Rod(V(2.2f, 1.5f, side * 2.4f), V(-2, 0.7f, side * 0.6f), 0.015f, Substances.White);
            }

            w.Put(Creatures.Person(), V(-2.2f, 0.05f, -0.1f), 0.7f, tint: second);
        }

        var buoy = w.OnLand(0.86f, 0.93f);
        w.Turned(buoy, Substances.Patterned(s => Fract(s.V * 2.5f) < 0.5f ? 0xFF5010 : 0xFFF6E6, 0.6f), [(0.6f, -0.3f), (0.7f, 0.2f), (0.25f, 1), (0, 1.7f)]);
        Creatures.Flock(w, 0.47f, 0.1f, 26, 5);
    }
}
