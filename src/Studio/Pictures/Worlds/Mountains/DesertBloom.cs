/*
 * Builds a desert of sculpted rock and random plants. Compose lays the ground, raises buttes and
 * an arch as sheets, which are functions from (u, v) to a point, and then scatters cacti, stones,
 * bushes and flowers over the land. The plant methods each return a model; the saguaros and
 * prickly pears are built in several random variants and picked from. Ribs is the shared skin of
 * the saguaro and the barrel cactus.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Red buttes and a stone arch in the evening, above cacti and spring flowers.</summary>
internal sealed class DesertBloom() : WorldPainting("mountains_5", "The desert in bloom")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.6f, 0), V(0, 6, 60), 58);
        w.Weather = Weather.Golden with { Sun = (-118, 25), CloudSeed = 6, Cover = 0.3f, Sky = [0xFFDC98, 0xA8CCDC, 0x4C98D8, 0x2460B8] };
        var earth = Substances.Patterned(s =>
            Blend(0xC8844C, 0xF0CC94, Rough(s.P.X * 0.3f, s.P.Z * 0.3f, 5)) * (0.75f + 0.5f * Wobble(s.P * 14)));
        // Bumps grow with distance, by a factor of 1 at z = 10 and 7 from z = 70, so the ground at
        // the viewer's feet stays level.
        w.Land(2, 3000, earth, (x, z) =>
            (Rough(x * 0.03f, z * 0.03f) - 0.5f) * Min(z * 0.1f, 7) + Ramp(20, 500, z) * 14 + Grounds.Range(x, z, 1500, 2600, 200), 300);

        // Colour follows height, which gives level bands; the slow wobble bends them so that they
        // don't look ruled.
        var strata = Substances.Rock(0, 0, 0.14f) with
        {
            Pattern = s => Gradient(Rough(s.P.Y * 0.28f + Wobble(s.P * 0.05f) * 1.5f, 0.5f) * 2 - 0.5f,
                0x8C3820, 0xC8602E, 0xD8844A, 0xF0C088),
        };
        foreach (var (x, z, radius, height) in new[]
        {
            (-135, 420, 42, 128), (-72, 430, 9, 105), (10, 800, 75, 150), (130, 900, 22, 160), (-340, 700, 80, 150),
            (420, 900, 130, 150),
        })
        {
            AddButte(w, w.On(x, z), radius, height, strata);
        }

        // The half turn v / 2 traces the arch and u goes round its stone. Its middle line has feet
        // 21 either side of x = 36 and a crown 36.75 up. The stone is 3.6 thick at the crown and
        // 11.6 at the feet.
        w.Sheet(70, 220, strata, (u, v) =>
        {
            var outward = Dial(v / 2, Cos(u * Tau), Sin(u * Tau) * 1.2f);
            var point = V(36, 0, 125) + Dial(v / 2, 21) * V(1, 1.75f, 1) + outward * (3.6f + 8 * Pow(Abs(2 * v - 1), 2.2f));
            // The noise is read at the point itself, not from u, so the surface meets where u = 0
            // and u = 1 join.
            return point + outward * 6 * (Rough(point * V(0.1f, 0.3f, 0.1f), 4) - 0.5f);
        });

        var saguaros = Several(5, Saguaro);
        w.Put(saguaros[0], w.On(-5.6f, 14), 1.1f, 10);
        w.Put(saguaros[1], w.On(9.5f, 21), 0.95f, 170);
        foreach (var place in w.Scatter(60, 40, 330))
        {
            w.Plant(Pick(saguaros), place, 0.9f, lean: 2);
        }

        var (pears, barrel, agave) = (Several(3, PricklyPear), BarrelCactus(), Agave());
        foreach (var place in w.Scatter(150, 5.5f, 45))
        {
            w.Plant(Pick([.. pears, barrel, agave]), place, 0.9f, Pick<Pigment>([0xFF3C8C, 0xFFD028, 0xFF5030]));
        }

        var (boulder, sage, poppies, lupins) = (Grounds.Boulder(0x9A4828, 0xE0A068),
            Trees.Bush(), Blooms.Daisies(5, 0xC85810), Blooms.Lupins());
        foreach (var place in w.Scatter(500, 5, 130))
        {
            w.Plant(boulder, place, Rand(0.06f, 0.35f) + place.Z * 0.006f);
        }

        foreach (var place in w.Scatter(2400, 22, 500))
        {
            w.Plant(sage, place, 0.5f + place.Z * 0.004f, Pick<Pigment>([0x8CA868, 0xC8B848, 0x6C9470]));
        }

        foreach (var place in w.Scatter(6000, 4.5f, 70))
        {
            var drift = Rough(place.X * 0.3f, place.Z * 0.2f, 2);
            // Flowers grow in drifts: 0.6 gives poppies, 0.3 lupins, and 0.45 leaves bare earth.
            // The later tests at 0.5 only tell these two cases apart.
            if (drift is > 0.56f or < 0.35f)
            {
                w.Plant(drift > 0.5f ? poppies : lupins, place, drift > 0.5f ? 0.8f : 0.55f, drift > 0.5f ? 0xFFBC20 : 0x9868F0);
            }
        }
    }

    private static void AddButte(World w, Vector3 foot, float radius, float height, Substance strata) => w.Sheet(200, 90, strata, (u, v) =>
    {
        var outward = Around(u, 1);
        // Reading the noise on a circle closes the seam, and adding foot gives each butte its own
        // shape.
        var flutes = Rough(outward * 2.6f + foot + Up(v * 0.5f), 5);
        // The slope at the base spreads 0.6 of the height at v = 0 and shrinks to nothing at v =
        // 0.45.
        var skirt = height * 0.6f * Pow(1 - v / 0.45f, 1.3f);
        var reach = radius * (0.5f + flutes + 0.1f * Wobble(v * 22, 0) - 0.15f * v) + skirt;
        // Height stops rising at the cap, 0.95 for a noise of 0.5, and the last 4 percent of v
        // pulls the reach in to zero, which closes the top. The -4 buries the foot, so no gap
        // shows on uneven ground.
        return foot + outward * reach * Ramp(1, 0.96f, v) + Up(height * Min(v, 0.86f + 0.18f * flutes) - 4);
    });

    private static Substance Ribs(float count) =>
        Substances.Patterned(s =>
            Gradient(Abs(Sin(s.U * count * Pi)), 0x24502C, 0x4C8A44, 0x7CB058, Fract(s.V * 70) < 0.4f ? 0xE8E0A8 : 0x8CB860), 0.3f);

    private static Model Saguaro()
    {
        var m = new Model();
        // The high power keeps the stem almost full width, 0.352 of 0.36 at t = 0.9, then rounds
        // it off to zero at the tip.
        m.Tube(50, Ribs(16), t => Up(t * 6.8f - 0.3f), t => 0.36f * Pow(1 - Pow(t, 30), 0.5f), 16);
        foreach (var turn in Steps(3))
        {
            var (outward, root, length) = (Around(turn * 1.4f + Spread(0.05f), Rand(0.9f, 1.3f)), Rand(2, 3.6f), Rand(1.6f, 2.7f));
            // Swings out first and climbs later: halfway along, the arm has 94 percent of its
            // reach but only 27 percent of its rise.
            Vector3 Arm(float t) => outward * (1 - Pow(1 - t, 4)) + Up(root + length * Pow(t, 1.9f));
            m.Tube(50, Ribs(12), Arm, t => 0.25f * Pow(1 - Pow(t, 36), 0.5f), 14);
            m.Put(Blooms.Rosette(2), Arm(1), 0.4f, tint: 0xFFF8E8);
        }

        return m;
    }

    private static Model PricklyPear()
    {
        var m = new Model();
        var skin = Substances.Patterned(s => Cell(s.P.X * 20, s.P.Y * 20).Middle < 0.16f ? 0xF0E4B0 : 0x5C9C58, 0.3f);
        var flower = Blooms.Rosette(3);
        // Draws a pad and calls itself for those growing on it. Each level nests in its parent's
        // frame, so the 0.9 scale builds up, and more counts down to stop it. Starting from 2, one
        // root carries at most 1 + 2 + 4 pads; a side without a pad gets a flower.
        void Pad(Vector3 root, float roll, int more)
        {
            using var pad = m.At(root, Spread(35), 0, roll, 0.9f);
            m.Egg(Up(0.22f), V(0.17f, 0.25f, 0.04f), skin);
            foreach (var side in BothSides)
            {
                if (more > 0 && Chance(0.75f))
                {
                    Pad(V(side * 0.08f, 0.41f, 0), -side * Rand(15, 45), more - 1);
                }
                else
                {
                    m.Put(flower, V(side * 0.08f, 0.44f, 0), 0.19f, tilt: -25, roll: -side * 25);
                }
            }
        }

        foreach (var side in Every(1, -1, 1))
        {
            Pad(V(side * 0.15f, -0.03f, Spread(0.15f)), -side * 35, 2);
        }

        return m;
    }

    private static Model BarrelCactus()
    {
        var m = new Model();
        var flower = Blooms.Rosette(3);
        m.Turned(Origin, Ribs(18), [(0.22f, -0.05f), (0.34f, 0.22f), (0.28f, 0.5f), (0, 0.6f)], 18, 0.14f);
        foreach (var turn in Steps(6))
        {
            m.Put(flower, Around(turn, 0.14f, 0.58f), 0.19f);
        }

        return m;
    }

    private static Model Agave()
    {
        var m = new Model();
        var leaf = Substances.Patterned(s => Abs(s.U - 0.5f) > 0.38f ? 0xE8D880 : 0x58A090, 0.4f);
        foreach (var t in Steps(34))
        {
            // Leaves make 13 turns in 34 steps, about 138 degrees apart, so no two share a
            // bearing. They rise from 17 degrees for the first to about 81 for the last.
            m.Blade(Origin, Around(t * 13, Cos(0.3f + t * 1.15f), Sin(0.3f + t * 1.15f)) * 0.9f, 0.15f, leaf, -0.08f);
        }

        return m;
    }
}
