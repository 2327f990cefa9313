/*
 * Composes a pond scene in the World it is handed: camera and light first, then ground and water,
 * then the bridge, planting, boat and pads. The hanging florets and strands are built once as
 * models and planted many times with differing tints. The boat's circle has to be in the taken
 * list before the lily pads look for room, or pads could land on the hull.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>Water lilies from bank to bank, under a blue bridge hung with wisteria.</summary>
internal sealed class LilyPond() : DailyWorld(35, "The lily pond")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 3.4f, 0), V(0, 0.9f, 13), 54);
        w.Weather = Weather.Day with { Sun = (-140, 50), CloudSeed = 2, Skylight = (Pigment)0xD8E0FF * 0.8f };
        // The bed lies at -0.5 in mid-pond and climbs to 0.5 as |x| goes from 4 to 6. The inner
        // ramp adds up to 6 to |x| between z = 20 and 28, so even x = 0 becomes bank there, which
        // closes the far end.
        w.Land(2, 200, Grounds.Lawn, (x, z) => Ramp(4, 6, Abs(x) + Ramp(20, 28, z) * 6) - 0.5f, 200);
        w.Level(0, Substances.Water(0x106888, 0.7f, 0.03f) with { Mirror = 0.35f }, 100);
        w.Put(Landmarks.Footbridge(11, Substances.Paint(0x48B8C0)), V(0, 0.5f, 16));
        var (floret, flowers, strand) = (new Model(), Trees.Bush(2.2f, 0.06f), new Model());
        foreach (var t in Steps(70))
        {
            // The disc narrows from a radius of about 0.14 at t = 0 nearly to a point as t nears
            // 1, so the cluster tapers as it hangs.
            floret.Fleck(InDisc(0.13f * (1.05f - t)) - Up(t * 0.8f), AnyDirection(), 0.05f, Substances.Petal(1.1f - 0.4f * t));
            Vector3 twig = InDisc(0.02f) - Up(t * 4), leaf = AnyDirection() * V(0.11f, 0, 0.11f) - Up(Rand(0.17f, 0.26f));
            strand.Blade(twig, twig + leaf, 0.045f, Substances.Petal(Rand(0.8f, 1.1f)), 0.1f, 0.6f, 3);
        }

        strand.Rod(Origin, Up(-4), 0.008f, Substances.Petal(0.5f), 0.004f, 4);
        foreach (var t in Steps(46))
        {
            w.Plant(floret, Hanging(V(-5.5f, 0.55f, 14.8f), V(5.5f, 0.55f, 14.8f), -1.76f, t), Rand(0.6f, 1.2f), Pick<Pigment>([0xA878F8, 0xD0B0FF]));
        }

        foreach (var place in Several(220, () => V(Pick(BothSides) * Rand(4, 8), Rand(5.4f, 7.5f), Rand(11, 14))))
        {
            w.Plant(strand, place, 1, Pick<Pigment>([0x98C838, 0xC0D850, 0x68A838]));
        }

        Trees.Wood(w, w.Scatter(110, 29, 60), () => Trees.Broadleaf(0.14f), [.. Trees.Greens, 0xE86848, 0xF0C838], 0.7f);
        foreach (var place in w.Scatter(380, 14, 32).Where(p => p.Y > 0.3f))
        {
            w.Plant(flowers, place, Rand(0.7f, 1.3f), Pick<Pigment>([.. Blooms.Potted, 0xFFD028]));
        }

        Blooms.Meadow(w, w.Scatter(3000, 6, 28).Where(p => p.Y > -0.15f), 0.6f, 1.2f, true);
        List<(Vector3 At, float Radius)> taken = [(V(1.3f, 0, 11), 1.4f)];
        w.Put(Boats.Rowing(3, 1.1f), taken[0].At, 1, 25, 0xFFC028);
        LilyPads(w, Room(w, taken, 420, 0.22f, p => p.Z < 24 && Abs(p.X) < 4.4f && Rough(p.X * 0.5f, p.Z * 0.9f) > 0.44f), 0.27f, 0.4f);
    }
}
