/*
 * Builds a marsh scene in Compose: view and light first, then the ground and a water level at
 * height 0, then cranes, birds, plants and mist. The ground swings only slightly above and below
 * zero near the viewer, so the height of a scattered point tells pool from bank, and the grass,
 * iris and fir filters rely on that. AddReeds makes one clump and plants it many times, while Pine
 * is handed over as a recipe for the trees.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Cranes dance in a marsh in the first light.</summary>
internal sealed class MorningCranes() : WorldPainting("japan_9", "Cranes in the morning mist")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 1.9f, 0), V(0, 2.75f, 12), 56);
        w.Weather = Weather.Golden with
        {
            Sun = (-50, 16),
            CloudSeed = 7,
            SoftClouds = true,
            Cover = 0.3f,
            Fleece = 1.3f,
            Sky = [0xFFE4C8, 0xF8C8C0, 0xC0C0E0, 0x90A8D8],
            Sunlight = (Pigment)0xFFD8B8 * 1.5f,
            Skylight = (Pigment)0xD8D8F4 * 0.95f,
            Haze = 0xF4DCD4,
            Visibility = 210,
        };
        // Pools form wherever the noise is under 0.56: a noise of 0.5 gives 0.55 * -0.06, about
        // -0.03, just below the water. The hill term only starts 55 away, so the cranes' marsh
        // stays nearly flat.
        w.Land(3, 900, Substances.Patterned(s => Blend(0xA8A068, 0x7C9058, Rough(s.P * 1.3f))), (x, z) =>
            0.55f * (Rough(x * 0.16f, z * 0.16f) - 0.56f) + Ramp(55, 330, z) * 44 * Rough(x * 0.009f + 2, z * 0.009f), 300);
        w.Level(0, Substances.Water(0x90A8C0, 0.7f, 0.015f) with { Mirror = 0.55f });
        w.Put(Crane.Dancing(Crane.Neck.Calling, leaping: false, V(-0.45f, 0.8f, -0.5f), V(-0.1f, 0.9f, 0.5f)), V(-2.3f, 0, 7.4f), 1.3f, 14);
        w.Put(Crane.Dancing(Crane.Neck.Raised, leaping: true, V(-0.45f, 0.6f, -0.6f), V(-0.3f, 0.8f, 0.5f)), V(0.02f, 0.45f, 7.9f), 1.3f, 160, roll: -10);
        w.Put(Crane.AtRest(stepping: true), V(2.1f, -0.06f, 6.9f), 1.25f, 8);
        w.Put(Crane.AtRest(stepping: false), V(1.75f, 0, 12.6f), 1.25f, 0);

        // Far off, skeins of birds on their way.
        foreach (var (x, y, count) in new[] { (0.3f, 0.13f, 8), (0.62f, 0.22f, 6), (0.9f, 0.11f, 10) })
        {
            foreach (var t in Every(1, 0, count))
            {
                // Bird 0 leads and each later row holds two birds: t = 3 and t = 4 both give back
                // = 2, with sides -1 and 1.
                var (side, back) = (t % 2 == 0 ? 1 : -1, MathF.Ceiling(t / 2));
                // The extra back * 0.004 tilts the wedge: in row 2 one bird sits 0.026 above the
                // leader, the other 0.010 below.
                w.Put(Creatures.Gull(0x584C60), w.InAir(x - back * 0.017f, y + side * back * 0.009f + back * 0.004f, 46), 0.95f, Rand(10, 30), 0x584C60, Spread(12), Rand(5, 20));
            }
        }

        AddReeds(w);
        var tufts = Several(4, () => Blooms.Grass(0.3f));
        foreach (var place in w.Scatter(26000, 3.4f, 24).Where(p => p.Y > 0.002f))
        {
            w.Plant(Pick(tufts), place, Rand(0.22f, 0.45f) + Ramp(0.01f, 0.12f, place.Y) * 0.4f, Blend(0xB4A458, 0x88A850, Rough(place.X * 0.8f, place.Z * 0.8f)), 8);
        }

        var iris = Blooms.Lupins();
        foreach (var place in w.Scatter(1500, 4, 15).Where(p => p.Y > 0.03f && Rough(p.X * 0.7f + 9, p.Z * 0.7f) > 0.6f))
        {
            w.Plant(iris, place, 0.42f, Pick<Pigment>([0x8C78D8, 0xB088D8, 0xF0E0F0]), 8);
        }

        Trees.Wood(w, [w.On(-11, 24), w.On(12.5f, 27), w.On(16, 22)], Pine, [0x5C8468, 0x6C9070], 0.9f);
        Trees.Wood(w, w.Scatter(260, 60, 260).Where(p => p.Y > 1.5f), () => Trees.Fir(), [0x6C8C84, 0x80A094], 0.9f);
        foreach (var t in Steps(150))
        {
            w.Puff(V(Spread(26), Rand(0.1f, 1.3f), 11 + t * 70), Rand(1, 3.2f), 0.045f);
        }
    }

    private static void AddReeds(World w)
    {
        var clump = new Model();
        for (var i = 0; i < 46; i++)
        {
            Vector3 root = InDisc(0.35f), tip = root + InDisc(0.5f) + Up(Rand(0.7f, 1.7f));
            clump.Blade(root, tip, 0.045f, Substances.Petal(Rand(0.8f, 1.15f)), 0.08f, 0.5f, 4);
            // Every sixth blade, eight of the 46, also gets a stalk and a seed head at its tip.
            if (i % 6 == 0)
            {
                clump.Rod(root, tip, 0.014f, Substances.Petal(0.7f), sides: 5);
                clump.Egg(tip, V(0.03f, 0.12f, 0.03f), Substances.Petal(0.6f), 8);
            }
        }

        // Keeps the middle open so that reeds don't hide the cranes: at z = 12 a reed needs |x|
        // above 4.8, and only past 18 may it stand anywhere.
        foreach (var place in w.Scatter(420, 4, 40).Where(p => Rough(p.X * 0.3f, p.Z * 0.3f) > 0.52f && p.Z > 8.5f && (Abs(p.X) > p.Z * 0.4f || p.Z > 18)))
        {
            // Raises roots in deeper pools to -0.05, so the water doesn't swallow the shorter
            // reeds.
            w.Plant(clump, place with { Y = Max(place.Y, -0.05f) }, Rand(0.7f, 1.1f), Pick<Pigment>([0xC8B068, 0xA8B060, 0xD8B878]));
        }
    }

    /// <summary>An old pine with flat clouds of needles.</summary>
    private static Model Pine()
    {
        var m = new Model();
        var bark = Substances.Wood(0x6C5448);
        m.Bough(bark, 0.34f, 0.12f, Up(-0.4f), V(0.5f, 2, 0), V(-0.2f, 4.2f, 0.2f), V(0.5f, 6.6f, 0));
        foreach (var (index, y) in new[] { 2.7f, 3.3f, 3.9f, 4.5f, 5.1f, 5.7f, 6.2f, 6.9f }.Index())
        {
            // Each bough turns 0.41 of a circle past the last. Even ones are long and odd ones
            // short, shrinking upwards: 2.7 at index 0, 1.38 at index 1.
            var reach = Around(index * 0.41f + 0.05f, (index % 2 == 0 ? 2.7f : 1.5f) * (1 - index * 0.08f));
            m.Bough(bark, 0.12f, 0.05f, V(0.1f, y - 0.4f, 0), reach * 0.5f + Up(y), reach + Up(y + 0.1f));
            // The stretched frame lasts to the end of the pass and flattens the bush into a cloud.
            // The bough is made before it, or it would be squashed too.
            using var cloud = m.Stretched(reach + Up(y + 0.15f), V(1.7f, 0.75f, 1.7f) * (index % 2 == 0 ? 1 - index * 0.06f : 0.7f));
            m.Put(Trees.Bush(0, 0.09f), Up(-0.45f));
        }

        return m;
    }
}
