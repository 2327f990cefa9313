/*
 * Lays out lavender rows, a farm on a rise, and fields, a hill village and mountains behind.
 * Height shapes the land, and rows, buildings and trees find their footing through w.On. The near
 * planting ends at z 58 and the soil gives way to patterned fields at 60. Positions in Compose and
 * the terms of Height depend on each other, above all for the village hill.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Rows of lavender roll up to a stone farmhouse among cypresses and wheat.</summary>
internal sealed class LavenderFarm() : WorldPainting("gardens_2", "Lavender in the evening")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 3.2f, 0), V(0, 5.4f, 50), 52);
        w.Weather = Weather.Golden with
        {
            Sun = (-135, 27),
            CloudSeed = 53,
            SoftClouds = true,
            Visibility = 3000,
            Sky = [0xFFD898, 0xF8C0A8, 0x80B0E0, 0x3B7BCB],
        };
        Pigment[] crops = [0xF0C040, 0x78A838, 0x8C60D0, 0xE8D068, 0x58903C];
        var soil = Substances.Mottled(0xA87040, 0xE0B070, 7);
        w.Land(2, 3000, Substances.Patterned(s =>
            s.P.Z < 60 ? soil.Pattern!(s) : Blend(Grounds.Fields(s.P, 60, crops), 0x385878, Ramp(900, 1500, s.P.Z))), Height, 260);

        var bushes = Several(3, Blooms.Lavender);
        var (poppies, grass) = (Blooms.Daisies(5, 0x38281C), Blooms.Grass(0.25f));
        foreach (var z in Every(0.62f, 3, 58))
        {
            foreach (var row in Every(1, -20, 20))
            {
                // Rows lie 2 apart, and the added 1 puts the view line between two of them. The
                // bend depends on z alone, so all rows sway together and keep their spacing.
                var x = row * 2 + 1 + 2.6f * Sin(z * 0.075f);
                // Skips plants outside a wedge that widens with distance: beyond 8 to either side
                // at z 10, beyond 36.8 at z 58.
                if (Abs(x) > z * 0.6f + 2)
                {
                    continue;
                }

                w.Plant(Pick(bushes), w.On(x + Spread(0.08f), z), 1.05f, Blend(0x8858E8, 0xC080F0, Wobble(row * 1.7f, z * 0.1f)));
                // Grass and poppies stand at x + 1, midway to the next row.
                w.Plant(grass, w.On(x + 1 + Spread(0.3f), z), Rand(0.3f, 1), 0xA8B848);
                if (Wobble(x * 0.4f, z * 0.25f) > 0.62f)
                {
                    w.Plant(poppies, w.On(x + 1 + Spread(0.2f), z), 1.2f, 0xF83018);
                }
            }
        }

        var farm = House.Southern(Trees.Bush(1.2f)) with
        {
            Width = 11.5f,
            Floors = 2,
            Wall = Substances.Stones(0xB88C58, 0xE8C898, 0.35f),
            Roofline = Roofline.Eaves,
            Door = 0x4890D8,
            Balconies = 0,
        };
        // The three buildings share this frame, turned as one. It must close before the trees,
        // whose positions are in world coordinates.
        using (w.At(w.On(6, 65) + Up(0.5f), 14))
        {
            w.Put(farm.Build(), Origin);
            w.Put((farm with { Width = 4.6f, Floors = 4, Roofline = Roofline.Hipped }).Build(), V(7.5f, -0.6f, 0));
            w.Put((farm with { Width = 6, Floors = 1 }).Build(), V(-8.6f, 0, -0.5f));
        }

        // The gap between -9 and 19 leaves room for the farm around x 6.
        Trees.Wood(w, new[] { -9, -11.6f, -14.5f, 19, 21.5f, 25 }.Select(x => w.On(x, 63 + Spread(2))), Trees.Cypress, [0x3C7838], 1.2f);
        Trees.Wood(w, [w.On(-24, 62), w.On(0, 76), w.On(31, 68)], () => Trees.Broadleaf(0.16f, 1.2f), Trees.Greens);
        // Keeps only points close to a cell border, which lines trees up like hedgerows. The cell
        // size 60 is also the one given to Grounds.Fields.
        Trees.Wood(w, w.Scatter(14000, 130, 1300).Where(p => Cell(p.X / 60, p.Z / 60).Border < 0.03f), () =>
            Trees.Broadleaf(0.4f), Trees.Greens, 0.7f);
        // The same centre as the bell-shaped hill in Height; move both or the village leaves its
        // hill.
        var hilltop = w.On(-150, 450);
        var houses = Several(6, () => House.Southern(bushes[0]).Build());
        foreach (var place in Several(46, () => hilltop + InDisc(36)))
        {
            // Only X and Z of the scattered place are used, so each house gets the ground height
            // at its own spot.
            w.Put(Pick(houses), w.On(place.X, place.Z), 1, Spread(50));
        }

        w.Put(Landmarks.ClockTower(farm.Wall, farm.Roof), hilltop, 1.2f, 20);
        foreach (var (x, y, colour) in new[] { (0.2f, 0.78f, 0xFF8818), (0.78f, 0.85f, 0xFFE030), (0.62f, 0.7f, 0xFFFFFF) })
        {
            Creatures.Flutter(w, x, y, 3, 0.2f, colour);
        }
    }

    /// <summary>
    /// Sums the rise to the farm (3.4 between z 18 and 66), a gentle swell that fades in from z 5,
    /// rough hills from 90, the village hill of 36, and the far range. The foreground stays nearly
    /// flat at the eye.
    /// </summary>
    private static float Height(float x, float z) =>
        Ramp(18, 66, z) * 3.4f + 0.7f * Sin(x * 0.1f + 2) * Ramp(5, 30, z) + Ramp(90, 900, z) * 130 * Rough(x * 0.002f, z * 0.002f, 3)
        + 36 * Bell(Hypot(x + 150, z - 450), 75) + Grounds.Range(x, z, 1300, 2600, 330, 6);
}
