/*
 * Looks down through a water surface at height 0 onto pebbles near -0.6, with koi just under the
 * surface and pads and lilies on top. Koi, pads and lilies are placed by fractions of the picture,
 * so moving the eye moves them in the world. The koi table comes first because the pad loop reads
 * it to keep water open above the fish. Pad and AddDragonfly build the detailed pieces.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Koi circle between lily pads over a bed of pebbles, seen from above.</summary>
internal sealed class LilyPond() : WorldPainting("gardens_5", "Koi and water lilies")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 4.6f, -3.3f), V(0, 0, 0), 44);
        // Dapple brightens and darkens only points below -0.03, so caustics play on fish and
        // pebbles but not on pads.
        w.Weather = Weather.Day with
        {
            Sun = (-110, 46),
            Exposure = 0.92f,
            Dapple = p => p.Y < -0.03f ? Mix(1, Substances.Caustics(p.X * 3, p.Z * 3), 0.6f) : 1,
        };
        w.Level(-0.62f, 0x284838, 200);
        w.Level(0, Substances.Water(0x045C78, 0.3f, 0.16f, 1.15f), 200);
        var pebble = new Model();
        pebble.Lump(Origin, V(1, 0.5f, 0.8f), Substances.Dyed, 0.3f, 14);
        for (var i = 0; i < 5000; i++)
        {
            w.Plant(pebble, V(Spread(3.8f), -0.6f + Spread(0.03f), Rand(-2, 3.8f)), Rand(0.05f, 0.11f),
                Pick<Pigment>([0x788078, 0xB8A888, 0x586068, 0xA87858, 0xC8C8B8]), 20);
        }

        (float X, float Y, float Turn, int Ground, int Patch)[] koi =
        [
            (0.45f, 0.35f, -25, 0xFFFFFF, 0xFF3810), (0.62f, 0.47f, 65, 0xFFB010, 0xFFD860),
            (0.47f, 0.68f, 165, 0xFF5810, 0xFFFFFF), (0.27f, 0.56f, 265, 0xFFFFFF, 0xFF7010),
            (0.66f, 0.17f, 200, 0xFF6010, 0x201818), (0.68f, 0.8f, -30, 0xFFFFFF, 0xF02010), (0.36f, 0.11f, 10, 0xFF9010, 0xFFF0D0),
        ];
        foreach (var (x, y, turn, ground, patch) in koi)
        {
            // The fish's turn also shifts the noise, so fish with different turns get different
            // markings.
            var fish = Creatures.Fish(0.085f, 0.115f, p => Rough(p * 6.5f + Up(turn), 2) > 0.52f ? patch : ground, 0xFFE0C8, 0.08f);
            w.Put(fish, w.OnLand(x, y) - Up(0.16f), 1, turn);
        }

        var pads = Several(4, Pad);
        var taken = new List<(Vector3 At, float Radius)>();
        // Sizes shrink from 0.4 towards 0.1 as tries go on, so large pads settle first and small
        // ones fill the gaps; try 750 has radius 0.25. The divisor must match the loop bound.
        for (var i = 0; i < 1500; i++)
        {
            var (x, y) = (Rand(-0.05f, 1.05f), Rand(-0.05f, 1.05f));
            var (place, radius) = (w.OnLand(x, y), Mix(0.4f, 0.1f, i / 1500f));
            // Measured in picture fractions, with Y scaled by 0.8. A pad of radius 0.4 keeps 0.193
            // from a fish, one of 0.1 keeps 0.142.
            var open = koi.Any(fish => Hypot(fish.X - x, (fish.Y - y) * 0.8f) < 0.125f + radius * 0.17f);
            // Pads may overlap by one percent: radii 0.4 and 0.2 need 0.594 between centres.
            if (open || taken.Any(other => Vector3.Distance(other.At, place) < (other.Radius + radius) * 0.99f))
                continue;
            // Stores the place before the random lift, so lift does not affect the spacing test.
            taken.Add((place, radius));
            w.Put(Pick(pads), place + Up(Rand(0.015f, 0.05f)), radius, Rand(0, 360),
                Vary(Pick<Pigment>([0x58A838, 0x80B838, 0x3C9048, 0xA8B838])));
        }
        var lily = Blooms.Rosette(5);
        // Lilies ignore the taken list and may sit over pads; their 0.07 lift is above the highest
        // pad lift of 0.05.
        foreach (var (x, y, size, colour) in new[]
        {
            (0.13f, 0.82f, 0.75f, 0xFF80B8), (0.87f, 0.6f, 0.72f, 0xFFFFFF), (0.12f, 0.3f, 0.66f, 0xFFE880), (0.88f, 0.24f, 0.7f, 0xF858A0),
            (0.29f, 0.92f, 0.45f, 0xFFFFFF), (0.92f, 0.92f, 0.55f, 0xC098FF), (0.2f, 0.09f, 0.5f, 0xFFA0C8),
            (0.05f, 0.57f, 0.45f, 0xF858A0),
        })
            w.Put(lily, w.OnLand(x, y) + Up(0.07f), size, Rand(0, 360), colour);
        AddDragonfly(w, w.InAir(0.79f, 0.38f, 4.4f));
    }

    private static Model Pad()
    {
        var m = new Model();
        var phase = Rand(0, 6);
        // The white base lets each pad take the tint given when it is put down. Multiplying by V
        // narrows the angle of the 17 veins outwards, which keeps their width even.
        var leaf = Substances.Dyed with
        {
            Pattern = s => Blend(0xFFFFFF, 0xFF9088, Ramp(0.9f, 1, s.V))
                * (0.45f + 0.6f * Rough(s.P * 3 + Up(phase)) + 0.6f * Bell((Fract(s.U * 17) - 0.5f) * s.V, 0.035f)),
        };
        // Using 0.95 of the turn leaves the notch. The fifth power keeps the middle flat and curls
        // the rim up by 0.02 to 0.12.
        m.Sheet(64, 8, leaf, (u, v) => Around(u * 0.95f, v * (1 + 0.03f * Sin(u * 50)), Pow(v, 5) * (0.07f + 0.05f * Sin(u * 31 + phase))));
        foreach (var drop in Several(5, () => InDisc(0.65f)))
            m.Egg(drop, V(1, 0.7f, 1) * Rand(0.025f, 0.06f), Substances.Paint(0xA8D8A0, 1));
        return m;
    }

    private static void AddDragonfly(World w, Vector3 at)
    {
        // Sizes below are in body units, shrunk by the 0.26 scale; the tail runs along -X and the
        // eyes sit at +X.
        using var frame = w.At(at, 215, scale: 0.26f);
        var body = Substances.Patterned(s => Fract(s.V * 9) < 0.2f ? 0x101838 : 0x18A0FF, 0.8f);
        w.Rod(Origin, V(-1.1f, 0, 0), 0.06f, body, 0.03f);
        w.Egg(V(0.1f, 0, 0), V(0.22f, 0.1f, 0.1f), Substances.Paint(0x1878E0, 0.8f));
        var wing = Substances.Cloth(s => Cell(s.U * 4, s.V * 16).Border < 0.14f ? 0x4870A0 : 0xE0F4FF);
        foreach (var side in BothSides)
        {
            w.Ball(V(0.35f, 0.03f, side * 0.06f), 0.08f, Substances.Paint(0x10C0B0, 0.9f));
            w.Blade(V(0.18f, 0.08f, 0), V(0.42f, 0.15f, side), 0.22f, wing, 0, 0.45f, 10);
            w.Blade(V(0.02f, 0.08f, 0), V(-0.18f, 0.12f, side * 0.95f), 0.25f, wing, 0, 0.45f, 10);
        }
    }
}
