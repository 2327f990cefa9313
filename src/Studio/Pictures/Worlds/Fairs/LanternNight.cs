/*
 * Paints a river at dusk with lanterns above and on it. Height carves the river bed below the
 * water level of 0 and raises the banks and far mountains, and the later filters on p.Y rely on
 * that to tell land from water. One lantern model is built once, then planted hundreds of times
 * with different tints and hung in the boat. The boat comes last because its frame stays open
 * until Compose returns.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Paper lanterns rise over a river and float down it, past a pagoda and a bridge.</summary>
internal sealed class LanternNight() : WorldPainting("fairs_2", "Night of the lanterns")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 3.4f, 0), V(0, 7.5f, 50), 58);
        w.Weather = Weather.Dusk with { CloudSeed = 30, Visibility = 900, Haze = 0x584898, Bloom = 0.3f };
        w.Land(10, 1200, Substances.Rock(0x2C5838, 0x708070, 0.5f), Height, 340);
        w.Level(0, Substances.Water(0x101C50, 1, 0.05f) with { Mirror = 0.5f });

        w.Put(Landmarks.Pagoda(5, 1), w.On(19, 58) + Up(0.5f), 1.1f, 28);
        w.Put(Landmarks.Pagoda(2, 1), w.On(-22, 56) + Up(0.5f), 1.1f, -25);
        foreach (var place in new[] { V(13, 6, 48), V(14, 16, 49), V(-17, 6, 47), V(-3, 5, 46), V(4, 5, 46), V(26, 5, 44), V(-26, 5, 40) })
        {
            w.Light(place, 0xFFB880, 60, 1);
        }

        using (w.At(V(-2, 0.7f, 52)))
        {
            w.Put(Landmarks.Footbridge(16, Substances.Paint(0xE03820)), Origin, 1.4f);
            // The ends at 11.2 are half the bridge's length of 16 times its scale of 1.4, so
            // change them along with either. The negative drop turns the hanging curve into an
            // arch that follows the deck.
            Creatures.Crowd(w, Every(0.07f, 0.15f, 0.85f).Select(t => Hanging(V(-11.2f, 0, 0), V(11.2f, 0, 0), -3.58f, t)));
        }

        // Trees nearer than z = 66 must stand more than 27 to the side, which keeps the bridge and
        // both pagodas in view.
        Trees.Wood(w, w.Scatter(130, 44, 120).Where(p => p.Y > 0.6f && (p.Z > 66 || Abs(p.X) > 27)), () =>
            Trees.Broadleaf(), [0xF8A0C0, 0xE87898, 0x6FA834], 0.9f);
        Trees.Wood(w, w.Scatter(5000, 150, 700).Where(p => p.Y > 1), () => Trees.Broadleaf(0.6f), Trees.Firs, 0.8f);

        Trees.Wood(w, w.Scatter(800, 30, 58).Where(p => p.Y > -0.1f), () => Trees.Bush(1.3f), Blooms.Potted, 0.8f);
        foreach (var x in new[] { -26, -19, -13, 9, 14, 23 })
        {
            Outdoors.Lamppost(w, w.On(x, 47), 14);
        }

        var lantern = new Model();
        // The factor falls from 1.7 at V = 0 to 0.6 at V = 1, so the paper looks lit from one end.
        // The sine makes eight ribs round the lantern, matching the eight sides it is turned with.
        var paper = new Substance
        {
            Tinted = true,
            Glow = 1.15f,
            Pattern = s => Gradient(s.V, 0xFFFFFF, 0xF0C8A0, 0xB07048) * (1.7f - s.V * 1.1f) * (0.8f + 0.2f * Abs(Sin(s.U * 8 * Pi))),
        };
        lantern.Turned(Origin, paper, [(0.24f, 0), (0.34f, 0.35f), (0.41f, 0.75f), (0.3f, 1), (0, 1.08f)], 8);
        lantern.Ring(Origin, 0.25f, 0.014f, 0x603018);
        lantern.Ball(Up(0.03f), 0.09f, Substances.Glowing(0xFFE8B0, 10));
        Pigment[] papers = [0xFFB848, 0xFFA038, 0xFFC860, 0xFF7840];
        foreach (var (x, y, distance) in new[]
        {
            (0.13f, 0.3f, 8), (0.36f, 0.2f, 11), (0.6f, 0.27f, 10), (0.92f, 0.2f, 10), (0.27f, 0.46f, 14), (0.48f, 0.42f, 17),
        })
        {
            w.Plant(lantern, w.InAir(x, y, distance), 0.9f, Pick(papers), 9);
        }

        foreach (var t in Steps(330))
        {
            // Distance runs from 20 to just under 150 as t grows, so the swarm fills the depth
            // evenly while its place in the picture is random.
            w.Plant(lantern, w.InAir(Rand(), Rand(0, 0.54f), 20 + 130 * Pow(t, 0.9f)), 1, Pick(papers), 9);
        }

        var lotus = Blooms.Rosette(3);
        foreach (var place in w.Scatter(120, 9, 46).Where(p => p.Y < -0.2f))
        {
            // The filter picks points on the river bed, so Y is replaced to lift the raft just
            // above the water.
            using var raft = w.At(place with { Y = 0.02f });
            w.Drum(Origin, 0.36f, 0.02f, 0x3C8840);
            w.Plant(lotus, Origin, 0.8f, Pick<Pigment>([0xFF78B0, 0xFFE8F0, 0xFFC848, 0x80C8FF]));
            w.Egg(Up(0.26f), V(0.06f, 0.12f, 0.06f), Substances.Glowing(0xFFC868, 8));
            w.Light(Up(0.5f), 0xFFD8A0, 0.55f, 0.16f);
        }

        // Everything below is in the boat's coordinates; add new world objects above this line.
        using var boat = w.At(w.OnLand(0.3f, 0.8f), 15);
        w.Put(Boats.Rowing(6, 1.6f), Origin, tint: 0xB86030);
        w.Sheet(12, 1, Substances.Wicker(0xE0B070, 20, 9), (u, v) => V(v * 2 - 1.6f, 0.45f + Sin(u * Pi), Cos(u * Pi) * 0.75f));
        w.Put(Creatures.Person(), V(1.3f, 0.1f, 0), tint: 0xE5383B);
        w.Put(lantern, V(1.9f, 1.5f, -0.3f), 0.8f, tint: 0xFFB848);
        w.Light(V(0.8f, 1.8f, -1.6f), 0xFFB868, 5);
    }

    /// <summary>
    /// Ground goes from -1.2 in the river to 1.2 on the banks, as the distance from x = -2 goes
    /// from 7 to 11. Before z = 25 the subtracted 14 widens the river; past z = 130 the added 14
    /// always exceeds 11, so the river ends in land. The second term raises mountains from z = 170
    /// on. At (-2, 60) the ramp is 0, giving -1.2.
    /// </summary>
    private static float Height(float x, float z) =>
        Ramp(7, 11, Abs(x + 2) - Ramp(50, 25, z) * 14 + Ramp(90, 130, z) * 14) * 2.4f - 1.2f
        + Ramp(170, 420, z) * 125 * Pow(Ramp(0.62f, 0, Cell(x * 0.008f, z * 0.008f).Middle), 0.8f) * (0.4f + Rough(x * 0.01f, z * 0.01f));
}
