/*
 * Paints a mown field with bales and a tractor, behind a strip of wild flowers and before distant
 * hills. Compose colours and shapes the land by its distance from the viewer, and the later
 * scatters use matching distances: flowers to 7.6, bales from 24 to 66, hedgerow trees from 72.
 * The bale is modelled once and put down many times.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>Poppies and cornflowers at the edge of the harvest, with a tractor among the bales.</summary>
internal sealed class HayHarvest() : DailyWorld(29, "Poppies at harvest time")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 1.7f, 0), V(0, 1.7f, 30), 54);
        w.Weather = Weather.Day with { Sun = (135, 30), CloudSeed = 27, Cover = 0.46f, Sunlight = (Pigment)0xFFE8C0 * 1.9f };
        // Grass reaches to z = 7, stubble to 70 and a patchwork of fields lies beyond.
        var land = Substances.Patterned(s => s.P.Z < 7 ? Grounds.Grass(s.P) : s.P.Z > 70
            ? Grounds.Fields(s.P, 60, [0xE8C050, 0x78A838, 0xD8A040, 0xD84830, 0xA8C048])
            : Blend(0xB88828, 0xF8D870, Rough(s.P * 6) + 0.3f * Sin(s.P.X * 3 + s.P.Z * 1.2f)));
        w.Land(1.5f, 1500, land, (x, z) => Ramp(8, 80, z) * 3 + Ramp(70, 700, z) * 130 * Rough(x * 0.003f, z * 0.003f), 300);
        // On the flat ends, adding U to V * 7 moves the pattern on by one ring in each turn, which
        // draws a spiral. The round side gets fine streaks instead.
        var straw = Substances.Patterned(s => Blend(0xA87820, 0xFCDC78, Abs(s.Normal.Y) > 0.9f ? Fract(s.V * 7 + s.U) * 0.6f + 0.5f * Wobble(s.P * 25)
            : Wobble(s.U * 25, s.V * 70)));
        var bale = new Model();
        // Tips the drum on its side. An axis height equal to the radius of 0.8 rests it on the
        // ground, and starting at 0.6 centres its length of 1.2 on the origin.
        using (bale.At(V(0, 0.8f, 0.6f), tilt: -90))
        {
            bale.Drum(Origin, 0.8f, 1.2f, straw);
        }

        foreach (var place in w.Scatter(26, 24, 66).Concat([w.On(-4.2f, 12), w.On(-7.5f, 19)]))
        {
            w.Put(bale, place, 1, Spread(50));
        }

        using (w.At(w.On(0.2f, 12.7f), 197, scale: 1.1f))
        {
            Farmyard.Tractor(w, 0x28A048, 0xFFD030);
            foreach (var side in BothSides)
            {
                // The mudguards are seen edge on.
                w.Tube(16, Substances.Paint(0x28A048, 0.8f), t => V(-0.7f, 0.8f, side * 0.95f) + Dial(0.08f + t * 0.38f, 0.92f), _ => 0.05f);
            }
        }

        // Keeps only places near the edges of cells 60 wide, the size also given to Fields, so the
        // trees stand in rows like hedges.
        Trees.Wood(w, w.Scatter(4500, 72, 700).Where(p => Cell(p.X / 60, p.Z / 60).Border < 0.04f), () => Trees.Broadleaf(0.3f), Trees.Greens, 0.8f);
        Trees.Wood(w, [w.On(-15, 34)], () => Trees.Broadleaf(0.13f, 1.2f, pointed: true), [0x6FA834], 1.2f);
        w.Put(House.Timbered().Build(), w.On(14, 90), 1, 25);
        var (poppies, daisies, grass) = (Blooms.Daisies(5, 0x201820), Blooms.Daisies(), Blooms.Grass(0.5f));
        foreach (var place in w.Scatter(2600, 2.2f, 7.6f))
        {
            w.Plant(grass, place, 0.9f, Pick<Pigment>([0x6FA834, 0xD8B848]));
            if (Chance(0.24f))
            {
                // One draw settles model, size and colour together. About 11% of the places get a
                // poppy and 13% a daisy.
                var red = Chance(0.45f);
                w.Plant(red ? poppies : daisies, place, red ? 1.25f : 1, red ? 0xF82010 : Pick<Pigment>([0x4878F8, 0xFFFFF8]), 14);
            }
        }

        // With these dice no wing is hidden behind its bird's head.
        Apart(8, () => Creatures.Flock(w, 0.7f, 0.15f, 26, 6, 0x404050));
    }
}
