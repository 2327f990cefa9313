using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Painted horses under a golden, lamp-studded roof in the early evening.</summary>
internal sealed class Carousel() : WorldPainting("fairs_4", "The old carousel")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.3f, -12.6f), V(0, 3.35f, 0), 58);
        w.Weather = Weather.Sunset with
        {
            Sun = (180, 14),
            CloudSeed = 36,
            SoftClouds = true,
            Sunlight = (Pigment)0xFFC898 * 1.25f,
            Skylight = (Pigment)0xC0B8F0 * 0.55f,
            Bloom = 0.2f,
        };
        w.Level(0, Substances.Stones(0x8A7878, 0xD8B898, 0.26f));

        Substance red = Substances.Paint(0xC82030), bulb = Substances.Glowing(0xFFD890, 5);
        w.Drum(Origin, 4.9f, 0.2f, red, sides: 64);
        w.Drum(Origin, 4.55f, 0.42f, Substances.Stripes(64, 0xD8A060, 0xB87C44) with { Thin = 0 }, sides: 64);
        w.Ring(Up(0.42f), 4.55f, 0.04f, Substances.Gold, 64);
        w.Ring(Up(0.2f), 4.9f, 0.03f, Substances.Gold, 64);
        w.Drum(Origin, 1.2f, 4.4f, Substances.Stripes(20, 0x18A0A8, 0xFFF0D0) with { Thin = 0 });
        w.Sheet(64, 1, Substances.Stripes(32, 0xF8E0B0, 0xE05060), (u, v) => Around(u, 4.7f * v, 4.7f - 0.4f * v));
        using (w.Stretched(Up(4.95f), V(4.6f, 3.7f, 4.6f)))
        {
            Fairground.TentRoof(w, 32, 0, 0xD82838, 0xFFF0D8);
        }

        foreach (var turn in Steps(16))
        {
            using var sector = w.At(Origin, turn * 360);
            w.Box(V(0, 4.15f, -4.7f), 1.9f, 0.8f, 0.1f, Substances.Paint(0xFFF0D0));
            w.Egg(V(0, 4.6f, -4.75f), V(0.55f, 0.28f, 0.06f),
                Substances.Paint(Cycle<Pigment>([0x18A0A8, 0xE85890, 0x3868D0, 0xE85890], turn * 16), 0.8f));
            w.Tube(24, Substances.Gold, t => V(0, 4.6f, -4.78f) + Dial(t, 1) * V(0.58f, 0.31f, 0), _ => 0.04f);
            w.Put(Blooms.Rosette(2), V(0, 4.6f, -4.8f), 0.36f, tint: 0xFFE080, tilt: -90);
            foreach (var side in BothSides)
            {
                w.Tube(30, Substances.Gold, t =>
                    V(side * 0.3f, 5.15f, -4.72f) + Dial(t * 1.6f - 0.25f, 0.25f * (1 - t * 0.8f)) * V(-side, 1, 0), _ => 0.04f);
            }

            w.Box(V(0, 4.92f, -4.72f), 1.92f, 0.07f, 0.16f, Substances.Gold);
            w.Sheet(24, 1, red, (u, v) => V(u * 1.9f - 0.95f, 4.16f - v * (0.08f + 0.16f * Abs(Sin(u * 3 * Pi))), -4.72f));
            foreach (var t in Steps(7))
            {
                w.Ball(V(t * 1.9f - 0.8f, 4.2f, -4.8f), 0.04f, bulb, 8);
                w.Ball(V(0, 4.26f + t * 0.3f, -4.4f + t * 3.4f), 0.04f, bulb, 8);
                w.Ball(V(0, 0.9f + t * 3.6f, -1.24f), 0.035f, bulb, 8);
            }

            w.Light(V(0, 3.7f, turn * 16 % 2 == 0 ? -4.9f : -2.6f), 0xFFCC90, 2.1f, 0.3f);
        }

        var pole = Substances.Patterned(s => Blend(0xB87818, 0xFFE088, Abs(Fract(s.V * 26 + s.U) - 0.5f) * 2), 0.8f);
        foreach (var (count, radius) in new[] { (10, 3.9f), (6, 2.3f) })
        {
            foreach (var turn in Steps(count))
            {
                using var stand = w.At(Origin, turn * 360 + (count == 10 ? 0 : 30));
                w.Rod(V(0, 0.4f, -radius), V(0, 4.4f, -radius), 0.04f, pole);
                var coat = Cycle<Pigment>([0xFCF6EC, 0xFCF6EC, 0xC88848, 0xFCF6EC, 0x50444C], turn * count + 0.5f);
                w.Put(Horse(coat), V(0, 1.7f + 0.25f * Cos(turn * count * Pi), -radius),
                    1.2f, tint: Cycle(Substances.Brights, turn * count * 3 + 0.5f), roll: 8);
            }
        }

        Fairground.Balloons(w, V(-4.1f, 0, -3), 12);
        var pot = Blooms.Pot();
        foreach (var x in new[] { -3.3f, -2.6f, 2.5f, 3.2f, 3.9f })
        {
            w.Plant(pot, V(x, 0, -5.2f + Abs(x) * 0.1f), 0.8f, Pick(Blooms.Potted), 0);
        }

        Trees.Wood(w, Every(5, -24, 24).Select(x => V(x, 0, 22 + Spread(3))), () => Trees.Broadleaf(0.13f), Trees.Greens, 0.9f);
        foreach (var x in Every(4.5f, -13.5f, 13.5f))
        {
            using var pitch = w.At(V(x, 0, 13));
            Fairground.Stall(w, Pick(Substances.Brights), 6);
        }
    }

    private static Model Horse(Pigment colour)
    {
        var m = new Model();
        Substance coat = Substances.Paint(colour, 0.7f), tack = Substances.Dyed, hair = Substances.Paint(0xE8B048, 0.6f);
        m.Egg(Origin, V(0.5f, 0.22f, 0.2f), coat);
        m.Ball(V(-0.3f, 0.02f, 0), 0.235f, coat, 18);
        m.Ball(V(0.28f, 0.02f, 0), 0.23f, coat, 18);
        m.Bough(coat, 0.19f, 0.09f, V(0.3f, 0.05f, 0), V(0.43f, 0.36f, 0), V(0.56f, 0.58f, 0));
        using (m.At(V(0.58f, 0.58f, 0), roll: -128))
        {
            m.Turned(Origin, coat, [(0, -0.11f), (0.11f, 0), (0.09f, 0.13f), (0.062f, 0.28f), (0, 0.36f)]);
            m.Ring(Up(0.22f), 0.075f, 0.014f, tack);
            m.Ring(Up(0.01f), 0.11f, 0.014f, tack);
        }

        m.Sheet(12, 1, tack, (u, v) => V(v * 0.42f - 0.24f, 0, 0) + V(0, Cos((u - 0.5f) * 3.6f), Sin((u - 0.5f) * 3.6f)) * 0.245f);
        m.Bough(Substances.Paint(0x8C2820), 0.06f, 0.05f, V(-0.22f, 0.33f, 0), V(-0.05f, 0.25f, 0), V(0.14f, 0.31f, 0));
        foreach (var t in Steps(9))
        {
            var root = V(0.22f + t * 0.33f, 0.25f + t * 0.48f, 0);
            m.Bough(hair, 0.055f, 0.01f, root, root + V(-0.1f, 0.01f, -0.04f), root + V(-0.17f, -0.1f, -0.08f));
            m.Bough(hair, 0.04f, 0.012f, V(-0.5f, 0.12f, 0), V(-0.68f, 0.18f, 0) + AnyDirection() * 0.04f,
                V(-0.76f, -0.1f, 0), V(-0.84f, -0.38f, 0) + AnyDirection() * 0.1f);
        }

        foreach (var side in BothSides)
        {
            var z = side * 0.11f;
            Vector3 fore = V(0.56f + side * 0.1f, -0.46f, z), hind = V(-0.72f + side * 0.1f, -0.62f, z);
            m.Bough(coat, 0.09f, 0.032f, V(0.3f, -0.06f, z), V(0.66f, -0.16f + side * 0.04f, z), fore);
            m.Bough(coat, 0.12f, 0.032f, V(-0.32f, -0.02f, z), V(-0.36f, -0.3f, z), V(-0.56f, -0.38f, z), hind);
            m.Ball(fore, 0.05f, Substances.Gold);
            m.Ball(hind, 0.05f, Substances.Gold);
            m.Rod(V(0.55f, 0.65f, side * 0.05f), V(0.54f, 0.79f, side * 0.07f), 0.032f, coat, 0);
            m.Ball(V(0.66f, 0.56f, side * 0.085f), 0.02f, Substances.Iron);
            m.Rope(V(0.76f, 0.44f, side * 0.08f), V(0.14f, 0.3f, side * 0.1f), 0.1f, 0.01f, tack);
            foreach (var t in Steps(8))
            {
                m.Ball(V(t * 0.46f - 0.23f, -0.06f, side * 0.24f), 0.026f, Substances.Gold, 8);
                m.Ball(V(0.28f + 0.24f * Sin(t * 1.7f), 0.14f - t * 0.14f, side * 0.21f * Cos(t * 1.7f)), 0.036f, tack, 8);
            }
        }

        return m;
    }
}
