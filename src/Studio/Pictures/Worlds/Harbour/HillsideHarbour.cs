/*
 * Arranges a town around a curved bay whose waterline is given by Shore. Compose uses that one
 * curve for the ground, the rows of houses up the hill and the quay segments, so changing it moves
 * them together. Houses and trees are built beforehand and reused on the hill, while each quay
 * segment builds its own front house.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>A southern town that climbs its hill above a harbour full of boats.</summary>
internal sealed class HillsideHarbour() : WorldPainting("harbour_1", "Harbour of many colours")
{
    public override bool IsCover => true;

    protected override void Compose(World w)
    {
        w.Look(V(0, 9, -62), V(0, 17, 20), 57);
        w.Weather = Weather.Day with { Sun = (-128, 33), CloudSeed = 5, SoftClouds = true };
        // Everything short of 2 past the shoreline is seabed at -2. Behind it the hill climbs over
        // 95, to 50 at X -14 and towards 28 far to the sides. The sudden step at the water is
        // covered by the quay blocks.
        w.Land(55, 700, Grounds.Lawn, (x, z) => Shore(x) > z - 2 ? -2 : Ramp(0, 95, z - Shore(x)) * (28 + 22 * Bell(x + 14, 42)), 200);
        w.Level(0, Substances.Water(0x0A8C9C, 1.8f, 0.08f));

        var flowers = Trees.Bush(1);
        var houses = Several(44, () => House.Southern(flowers).Build());
        var (tree, cypress) = (Trees.Broadleaf(), Trees.Cypress());
        foreach (var back in Every(8.5f, 17.5f, 80))
        {
            foreach (var x in Every(7.4f, -85, 85))
            {
                var place = w.On(x + Spread(1.5f), Shore(x) + back + Spread(1.2f));
                // Houses thin out to the sides and up the hill, and trees take the free places. At
                // X -10 the chance stays 0.86; at X 70 and 60 back it is about 0.19.
                if (Chance(0.86f - Abs(x + 10) * back * 0.00014f))
                {
                    w.Put(Pick(houses), place + Up(1), 1, Spread(16));
                }
                else
                {
                    w.Plant(Chance(0.6f) ? tree : cypress, place, 1.2f, Pick(Trees.Greens));
                }
            }
        }

        w.Put(Landmarks.ClockTower(Substances.Plaster(0xFAE0A8), Substances.Paint(0x2E9C8C), true), w.On(-9, 52), 1.1f, 15);
        w.Put(Landmarks.Dome(Substances.Plaster(0xFAE6C8), Substances.Paint(0xF0A830)), w.On(3, 58) + Up(9), 5);
        Trees.Wood(w, w.Scatter(500, 146, 200), () => Trees.Broadleaf(), Trees.Greens);

        foreach (var x in Every(6.6f, -60, 60))
        {
            // The shoreline's slope is 0.01 X, or about 0.57 X degrees, so turning by 0.6 X keeps
            // each segment along the shore.
            using var quay = w.At(V(x, 1.6f, Shore(x)), x * 0.6f);
            // Blocks 7.6 wide stand 6.6 apart and overlap. The random extra thickness keeps the
            // tops of neighbours from lying in exactly the same plane.
            w.Box(V(0, -3, 5), 7.6f, 3 + Rand(0, 0.02f), 12, Substances.Stones(0xA08C70, 0xE0CCA8, 0.5f));
            w.Put((House.Southern(flowers) with { Width = 6.4f, Awning = Pick(Substances.Brights) }).Build(), V(0, 0, 8));
            w.Put(Outdoors.Parasol(Pick(Substances.Brights), 0xFFF6E6), V(Spread(1), 0, 1.6f));
            Outdoors.Lamppost(w, V(3, 0, -0.5f));
            Creatures.Crowd(w, Several(2, () => V(Spread(3), 0, Rand(-0.5f, 1))));
            // The -1.6 cancels the height of the quay frame and brings the boat down to the water
            // at 0.
            w.Put(Boats.Rowing(), V(Spread(1), -1.6f, -Rand(3, 5)), 1, Rand(30, 150), Pick(Substances.Brights));
        }

        w.Put(Boats.Sailing(0xE5383B, 0xFFF6E6), w.OnLand(0.2f, 0.93f), 0.9f, 20, 0x2A68B8);
        w.Put(Boats.Sailing(0xFFC828), w.OnLand(0.86f, 0.89f), 0.9f, 160, 0xF4F0E6);
        w.Put(Boats.Fishing(), w.OnLand(0.6f, 0.94f), 0.9f, 195, 0xD8382A);
        w.Put(Boats.Fishing(), w.OnLand(0.42f, 0.875f), 0.8f, -15, 0x1E9C94);
        w.Put(Boats.Rowing(), w.OnLand(0.9f, 0.97f), 0.9f, 30, 0xFFB828);
        w.Put(Boats.Rowing(), w.OnLand(0.38f, 0.97f), 0.8f, 150, 0x4FB548);
        Creatures.Flock(w, 0.82f, 0.13f, 26, 5);
    }

    /// <summary>
    /// The curve bends towards the viewer on both sides. The cap of 4000 is reached near X 63 and
    /// holds the line at -20 from there on.
    /// </summary>
    private static float Shore(float x) => -Min(x * x, 4000) * 0.005f;
}
