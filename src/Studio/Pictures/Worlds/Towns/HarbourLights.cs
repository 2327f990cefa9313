/*
 * Builds a lit town at night on a round hill in the sea. Height, the rings of houses and Quay
 * share the centre (10, 36) and the stretch of 1.15 in x, so these must change together to keep
 * houses on the rock and the quay round it. Compose lays land and sea, then sets houses,
 * landmarks, the lit quay and the boats. Moon draws the moon through the weather's Glow.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A town on a rock in the bay after dark, every window lit, under a great moon.</summary>
internal sealed class HarbourLights() : WorldPainting("towns_1", "Harbour lights")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 8, -82), V(0, 17, 20), 54);
        w.Weather = Weather.Dusk with
        {
            Sunlight = (Pigment)0xB8D0FF * 0.6f,
            Skylight = (Pigment)0x84A4F0 * 0.5f,
            Sky = [0x68A8D0, 0x2860B0, 0x183888, 0x102060],
            CloudLit = 0x98B4E4,
            CloudShade = 0x243878,
            CloudSeed = 9,
            Fleece = 0.4f,
            Glow = Moon,
            Haze = 0x305898,
            Visibility = 1500,
        };
        var rock = Substances.Rock(0x4A4450, 0x9A8C80, 0.4f);
        w.Land(60, 1600, rock, (x, z) => Height(x, z) + Grounds.Range(x, z, 600, 1300, 170, 4), 300);
        w.Level(0, Substances.Water(0x0C2858, 1.6f, 0.07f) with { Mirror = 0.5f });

        var flowers = Trees.Bush(1);
        var houses = Several(30, () => House.Southern(flowers, 0.62f).Build());
        var cypress = Trees.Cypress();
        foreach (var ring in Every(7.5f, 12, 42))
        {
            // Dividing by the ring's radius keeps houses about 7 apart on each ring. Only turns
            // from 0.46 to 1.04 are filled, which is the side towards the eye.
            foreach (var turn in Every(1.12f / ring, 0.46f, 1.04f))
            {
                var place = V(10, 0, 36) + Around(turn, ring + Spread(0.8f)) * V(1.15f, 1, 1);
                var foot = w.On(place.X, place.Z) + Up(0.5f);
                if (Chance(0.88f))
                {
                    // Turn 0.75 is the point of the hill nearest the eye, and a house there gets
                    // no turn but the random one. At 0.5 it is turned by 62.5 degrees. The
                    // outermost ring is slightly smaller.
                    w.Put(Pick(houses), foot, ring > 40 ? 0.9f : 1, (0.75f - turn) * 250 + Spread(12));
                }
                else
                {
                    w.Plant(cypress, foot, 1.3f, 0x4E8F2E);
                }

                if (Chance(0.6f))
                {
                    w.Light(foot + Around(turn + 0.1f, 5.2f, 8.5f), 0xFFB870, 16, 1);
                }
            }
        }

        Trees.Wood(w, w.Scatter(2600, 68, 130).Where(p => p.Y > 1.5f), () => Trees.Bush(0.5f), Blooms.Potted, 1.5f);
        w.Put(Landmarks.ClockTower(Substances.Plaster(0xFAE0A8), Substances.Tiles(0xD0603A), glow: 2), w.On(8, 34), 1.05f, 20);
        w.Put(Landmarks.Dome(Substances.Plaster(0xFAE6C8), Substances.Paint(0x30B0A0)), w.On(17, 37) + Up(11), 4.6f);
        w.Light(w.On(8, 34) + V(2, 14, -10), 0xFFC078, 80, 1);

        // A point on the quay's edge. Its radius of 49 lies outside the hill, which has sunk to
        // its lowest at 46.2.
        Vector3 Quay(float turn) => V(10, 1.6f, 36) + Around(turn, 49) * V(1.15f, 1, 1);
        // The wall drops 3 from the edge at 1.6, so its foot is 1.4 below the water.
        w.Sheet(60, 1, Substances.Stones(0xA08C70, 0xE0CCA8, 0.6f), (u, v) => Quay(0.45f + u * 0.6f) - Up(v * 3));
        w.Flat(0xB8A488, [.. Steps(90).Select(Quay)]);
        foreach (var turn in Every(0.022f, 0.5f, 1))
        {
            Outdoors.Lamppost(w, Quay(turn), 22);
            // Each string of lights ends where the next lamp stands, so the 0.022 here must equal
            // the step of the loop.
            Outdoors.FairyLights(w, Quay(turn) + Up(3.4f), Quay(turn + 0.022f) + Up(3.4f), 0.7f, 0.1f, Substances.Brights);
        }

        foreach (var (x, y, turn, colour) in new[]
        {
            (0.22f, 0.93f, 15, 0xD8382A), (0.8f, 0.94f, 170, 0x1E9C94), (0.52f, 0.85f, 190, 0xF0B028),
            (0.08f, 0.79f, 0, 0x2F7DE0),
        })
        {
            using var boat = w.At(w.OnLand(x, y), turn);
            w.Put(Boats.Fishing(true), Origin, tint: colour);
            Outdoors.FairyLights(w, V(1.2f, 6.1f, 0), V(3.9f, 1.8f, 0), 0.2f);
            Outdoors.FairyLights(w, V(1.2f, 6.1f, 0), V(-3.8f, 2.9f, 0), 0.2f);
            // A boat turned about half way round has its other side towards the eye, so the lamp
            // changes sides with it.
            w.Light(V(0.5f, 3, turn < 90 ? -3.4f : 3.4f), 0xFFC078, 13, 0.5f);
        }
    }

    /// <summary>
    /// A cone with its tip cut flat at 30 within 4.2 of the centre. It meets the sea at a radius of
    /// about 44.8 and ends at -1, so the shore has no visible edge.
    /// </summary>
    private static float Height(float x, float z) => 31 * Saturate(1.1f - Hypot((x - 10) / 1.15f, z - 36) / 42) - 1;

    private static Pigment Moon(float bearing, float height)
    {
        var away = Hypot((bearing + 0.27f) * 0.95f, height - 0.33f);
        // The disc is full up to 0.05 from its centre and gone by 0.052, which gives a crisp edge.
        // The noise mottles it, and the wide bell in the next line adds the halo.
        var face = Ramp(0.052f, 0.05f, away) * (0.3f + 0.8f * Rough(bearing * 45, height * 45));
        return (Pigment)0xFFF0C0 * (face + 0.16f * Bell(away, 0.11f));
    }
}
