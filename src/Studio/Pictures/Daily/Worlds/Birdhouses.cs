/*
 * Hangs three rows of birdhouses on a plank fence and lets roses and ivy grow between them.
 * Compose sets a slightly crooked frame for each house and calls AddBirdhouse, which picks its own
 * size, wall and roof and builds around that frame's origin. Climbers, meadow and butterflies are
 * added once the houses are up.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>A garden fence crowded with birdhouses, no two alike.</summary>
internal sealed class Birdhouses() : DailyWorld(47, "Rooms to let")
{
    protected override void Compose(World w)
    {
        w.Look(V(-1.6f, 2.1f, -6), V(0, 1.75f, 0), 46);
        w.Weather = Weather.Day with { Sun = (-150, 35), Cover = 0, Skylight = (Pigment)0xE0E4F8 * 0.75f };
        w.Level(0, Grounds.Lawn);
        w.Box(V(0, 0, 0.1f), 14, 6, 0.1f, Substances.Planks(0.28f, true, 0xB89870, 0xD0B890, 0x9C8468));
        var count = 0;
        for (var row = 0; row < 3; row++)
        {
            // Every second row starts 0.46 further along, half the spacing, so the houses sit
            // staggered like bricks.
            foreach (var x in Every(0.92f, -2.5f + row % 2 * 0.46f, 3.3f))
            {
                // With a depth of 0.4 centred at -0.15, the back of a house just meets the fence's
                // front at 0.05.
                using var nail = w.At(V(x + Spread(0.05f), 0.72f + row * 0.98f + Spread(0.1f), -0.15f), roll: Spread(4));
                AddBirdhouse(w, Cycle(Substances.Brights, count++ * 3 + row));
            }
        }

        var (roses, ivy) = (Trees.Bush(1.6f, 0.07f), Trees.Bush(0, 0.09f));
        // Only places with high noise, or above 3.4, are kept. That makes patches of leaves with a
        // fuller band along the top, and fewer than 420 plants.
        foreach (var place in Several(420, () => V(Rand(-3, 4), Rand(0, 4), 0.02f)).Where(p => Rough(p.X * 0.8f, p.Y * 0.8f) > 0.5f || p.Y > 3.4f))
        {
            var flowering = Chance(0.5f);
            w.Plant(flowering ? roses : ivy, place, 0.2f, flowering ? Cycle<Pigment>([0xFF78A8, 0xFFF0E0, 0xB088F8], place.X / 2) : Pick(Trees.Greens));
        }

        Blooms.Meadow(w, Several(1100, () => V(Rand(-3.2f, 4), 0, -Rand(0.1f, 1.6f))), 0.7f, 0.9f);
        Creatures.Flutter(w, 0.3f, 0.42f, 4.5f, 0.24f, 0xFF9020);
        Creatures.Flutter(w, 0.72f, 0.66f, 4.5f, 0.22f, 0x48A0F8);
    }

    private static void AddBirdhouse(World w, Pigment colour)
    {
        var (half, height, rise) = (Rand(0.2f, 0.28f), Rand(0.36f, 0.52f), Rand(0.2f, 0.32f));
        // All four walls are built and one is chosen. The gable uses the same one, so it matches
        // the box.
        var wall = Pick([Substances.Planks(0.08f, true, colour, 0xFFF6E6), Substances.Planks(0.09f, false, colour), Spotted(colour),
            Substances.Bricks(colour, 0.12f)]);
        var roof = Substances.Tiles(Pick(Substances.Brights), 0.07f);
        w.Box(Origin, half * 2, height, 0.4f, wall);
        w.Box(V(0, -0.03f, -0.03f), half * 2 + 0.1f, 0.03f, 0.5f, Substances.White);
        w.Flat(wall, V(-half, height, -0.2f), V(half, height, -0.2f), V(0, height + rise, -0.2f));
        foreach (var side in BothSides)
        {
            // The slab is centred on the gable's edge, since 0.62 of the half width and 0.38 of
            // the rise make a whole. With a half width of 0.24 and a rise of 0.32 the slope is 0.4
            // long and the slab 0.52; it passes the ridge slightly and overhangs the eaves by
            // more.
            using var slope = w.At(V(side * half * 0.62f, height + rise * 0.38f, -0.03f), roll: -side * MathF.Atan2(rise, half) * 180 / Pi);
            w.Box(Origin, Hypot(half, rise) * 1.3f, 0.045f, 0.52f, roof);
        }

        w.Rod(V(0, height * 0.3f, 0), V(0, height * 0.3f, -0.36f), 0.014f, Substances.Timber);
        // Tilted so that the flat drum and the ring face forward. The frame lasts to the end of
        // the method, so upright parts belong above it.
        using var door = w.At(V(0, height * 0.72f, -0.2f), tilt: -90);
        w.Drum(Origin, 0.085f, 0.005f, 0x181010);
        w.Ring(Origin, 0.095f, 0.02f, Substances.White);
    }

    // Placed by position, so that the spots run on from the walls into the gable.
    private static Substance Spotted(Pigment colour) => Substances.Patterned(s =>
    {
        // Thirteen rows to the unit, each shifted by half a spot from the one below. Adding X and
        // Z carries the pattern round the corners, since one of them stays fixed on each wall.
        float row = s.P.Y * 13, along = (s.P.X + s.P.Z) * 13 + Floor(row) * 0.5f;
        return Hypot(Fract(along) - 0.5f, Fract(row) - 0.5f) < 0.26f ? 0xFFFAF0 : colour;
    }, 0.6f);
}
