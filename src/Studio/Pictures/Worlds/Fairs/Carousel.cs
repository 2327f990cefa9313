/*
 * Composes a carousel around the origin, seen from the negative z side, with stalls and trees
 * behind. Compose builds the round parts first, then repeats the trimmings in 16 turned sectors,
 * and last sets two rings of horses on poles. Inside a sector or stand, things are placed at a
 * negative z equal to their radius, and the frame turns them into position. Landscape is a pure
 * function that colours the roof's oval panels, and Horse builds a model in its own axes, facing
 * positive x.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Painted horses under a golden, lamp-studded roof in the early evening.</summary>
internal sealed class Carousel() : WorldPainting("fairs_4", "The old carousel")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.3f, -12.6f), V(0, 3.35f, 0), 58);
        // A bearing of 180 puts the sun behind the eye, so it lights the side in view.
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
        // The ceiling is a shallow cone that falls from 4.7 in the middle to 4.3 at radius 4.7.
        w.Sheet(64, 1, Substances.Stripes(32, 0xF8E0B0, 0xE05060), (u, v) => Around(u, 4.7f * v, 4.7f - 0.4f * v));
        // The roof alone is stretched; the block ends the stretching before the sectors are built.
        using (w.Stretched(Up(4.95f), V(4.6f, 3.7f, 4.6f)))
        {
            Fairground.TentRoof(w, 32, 0, 0xD82838, 0xFFF0D8);
        }

        foreach (var turn in Steps(16))
        {
            using var sector = w.At(Origin, turn * 360);
            // A sixteenth of a circle at radius 4.7 needs a panel about 1.87 wide, so 1.9 closes
            // the ring with a slight overlap.
            w.Box(V(0, 4.15f, -4.7f), 1.9f, 0.8f, 0.1f, Substances.Paint(0xFFF0D0));
            // Turns the egg's U and V into flat coordinates from -1 to 1, as seen from the front,
            // and passes the sector's number, 0 to 15, as the scene.
            w.Egg(V(0, 4.6f, -4.75f), V(0.55f, 0.28f, 0.06f),
                Substances.Patterned(s => Landscape(Cos(s.U * Tau) * Sin(s.V * Pi), -Cos(s.V * Pi), Floor(turn * 16 + 0.5f)), 0.3f));
            // Multiplying the circle by 0.58 and 0.31 flattens it into an oval just larger than
            // the painted panel.
            w.Tube(24, Substances.Gold, t => V(0, 4.6f, -4.78f) + Dial(t, 1) * V(0.58f, 0.31f, 0), _ => 0.04f);
            w.Put(Blooms.Rosette(2), V(0.94f, 4.62f, -4.62f), 0.3f, tint: 0xFFE080, tilt: -90);
            foreach (var side in BothSides)
            {
                // The radius shrinks from 0.25 to 0.05 over 1.6 turns, which makes a scroll; the
                // factor -side mirrors it on the other half.
                w.Tube(30, Substances.Gold, t =>
                    V(side * 0.3f, 5.15f, -4.72f) + Dial(t * 1.6f - 0.25f, 0.25f * (1 - t * 0.8f)) * V(-side, 1, 0), _ => 0.04f);
            }

            w.Box(V(0, 4.92f, -4.72f), 1.92f, 0.07f, 0.16f, Substances.Gold);
            // The lower edge hangs in three scallops per sector, between 0.08 and 0.24 deep.
            w.Sheet(24, 1, red, (u, v) => V(u * 1.9f - 0.95f, 4.16f - v * (0.08f + 0.16f * Abs(Sin(u * 3 * Pi))), -4.72f));
            // One loop strings three rows of bulbs: along the rim, inwards under the ceiling, and
            // up the middle column, whose radius of 1.2 they just clear at 1.24.
            foreach (var t in Steps(7))
            {
                w.Ball(V(t * 1.9f - 0.8f, 4.2f, -4.8f), 0.04f, bulb, 8);
                w.Ball(V(0, 4.26f + t * 0.3f, -4.4f + t * 3.4f), 0.04f, bulb, 8);
                w.Ball(V(0, 0.9f + t * 3.6f, -1.24f), 0.035f, bulb, 8);
            }

            // Lamps alternate between just outside the rim in even sectors and under the roof in
            // odd ones, so both the front and the horses are lit.
            w.Light(V(0, 3.7f, turn * 16 % 2 == 0 ? -4.9f : -2.6f), 0xFFCC90, 2.1f, 0.3f);
        }

        // Adding U shifts the stripes by one whole period per turn around the pole, so they wind
        // as a spiral without a break at the seam.
        var pole = Substances.Patterned(s => Blend(0xB87818, 0xFFE088, Abs(Fract(s.V * 26 + s.U) - 0.5f) * 2), 0.8f);
        foreach (var (count, radius) in new[] { (10, 3.9f), (6, 2.3f) })
        {
            foreach (var turn in Steps(count))
            {
                // Turns the inner ring by 30 degrees, half the 60 between its six horses.
                using var stand = w.At(Origin, turn * 360 + (count == 10 ? 0 : 30));
                w.Rod(V(0, 0.4f, -radius), V(0, 4.4f, -radius), 0.04f, pole);
                // Turn times count is the horse's number, but rounding may leave it just under a
                // whole one; the added half keeps it from slipping to the previous colour.
                var coat = Cycle<Pigment>([0xFCF6EC, 0xFCF6EC, 0xC88848, 0xFCF6EC, 0x50444C], turn * count + 0.5f);
                // The cosine is 1 for even horses and -1 for odd ones, so heights alternate
                // between 1.95 and 1.45. Both counts are even, so the alternation also holds where
                // the ring closes.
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

    /// <summary>A little painted view in an oval from -1 to 1 either way: lakes, mills of hills, and the sun over them.</summary>
    private static Pigment Landscape(float x, float y, int scene)
    {
        // Shifts the curves by scene, so that panels differ. The tests below run from front to
        // back, and the first that matches gives the colour: foreground, boat or tree, hills, sun,
        // sky.
        var wave = scene * 1.7f;
        if (y < -0.25f + 0.14f * Sin(x * 3.4f + wave))
        {
            return scene % 2 == 0 ? Blend(0x2888B8, 0xB8E0E8, Ramp(0.6f, 1, Sin(y * 42 + x * 3))) : Blend(0x78A830, 0xE8C840, Ramp(-0.2f, 0.2f, Sin(x * 26 + y * 9)));
        }

        // A boat on the lakes, a tree on the fields.
        var (beside, above) = (x - 0.34f * Sin(wave), y + 0.32f);
        // The sail is a triangle, 0.2 to either side at its foot and 0 at 0.7; the tree is a disc
        // of radius 0.24 around height 0.42.
        if (scene % 2 == 0 ? Abs(beside) < 0.2f * (1 - above / 0.7f) && above is > 0.02f and < 0.7f : Hypot(beside, above - 0.42f) < 0.24f)
        {
            // Even scenes split the sail into a pale left and a red right half; odd ones use a
            // single green.
            return scene % 2 == 0 ? beside < 0 ? 0xFFF8E8 : 0xE84838 : 0x2C7838;
        }

        var ridge = 0.05f + 0.24f * Sin(x * 2.6f + wave) + 0.1f * Sin(x * 7 + wave);
        // The blend is 1 at the ridge and 0 half a unit below it. The sun's height is scaled by
        // 0.6 because the panel is about twice as wide as high, which makes it look nearly round.
        return y < ridge ? Blend(0x407848, 0x88B868, (y - ridge) * 2 + 1)
            : Hypot(x + 0.5f * Cos(wave), (y - 0.5f) * 0.6f) < 0.13f ? 0xFFE060
            : Gradient(y, 0xFFD0A0, 0x90C8E8, 0x4890D0);
    }

    private static Model Horse(Pigment colour)
    {
        var m = new Model();
        Substance coat = Substances.Paint(colour, 0.7f), tack = Substances.Dyed, leather = Substances.Paint(0x8C2820, 0.6f);
        var hair = Substances.Patterned(s => Blend(0xA06818, 0xF8D070, 0.5f + 0.5f * Sin(s.U * 90 + Sin(s.V * 9))), 0.5f);
        m.Egg(Origin, V(0.5f, 0.22f, 0.2f), coat);
        m.Ball(V(-0.3f, 0.02f, 0), 0.235f, coat, 18);
        m.Ball(V(0.28f, 0.02f, 0), 0.23f, coat, 18);
        m.Bough(coat, 0.2f, 0.1f, V(0.3f, 0.05f, 0), V(0.43f, 0.36f, 0), V(0.56f, 0.58f, 0));
        // Within this block, up runs along the head towards the muzzle, tipped forwards and down,
        // so heights here are distances along the head.
        using (m.At(V(0.58f, 0.6f, 0), roll: -128))
        {
            m.Turned(Origin, coat, [(0, -0.13f), (0.105f, -0.03f), (0.095f, 0.12f), (0.062f, 0.26f), (0.068f, 0.36f), (0.05f, 0.42f), (0, 0.44f)]);
            m.Ring(Up(0.25f), 0.072f, 0.013f, tack);
            m.Ring(Up(0.01f), 0.112f, 0.014f, tack);
            foreach (var side in BothSides)
            {
                m.Egg(V(-0.03f, 0.05f, side * 0.045f), V(0.09f, 0.11f, 0.065f), coat);
                m.Egg(V(0.03f, 0.39f, side * 0.05f), V(0.016f, 0.02f, 0.012f), 0x6A3028, 8);
            }
        }

        // Bends the cloth over the back, 1.8 radians to either side, at radius 0.245, just outside
        // the body's balls of 0.235 and 0.23.
        m.Sheet(12, 1, tack, (u, v) => V(v * 0.42f - 0.24f, 0, 0) + V(0, Cos((u - 0.5f) * 3.6f), Sin((u - 0.5f) * 3.6f)) * 0.245f);
        m.Cushion(V(-0.03f, 0.265f, 0), V(0.17f, 0.035f, 0.13f), leather, 0.5f);
        m.Egg(V(0.13f, 0.3f, 0), V(0.04f, 0.065f, 0.07f), leather);
        m.Egg(V(-0.19f, 0.31f, 0), V(0.04f, 0.085f, 0.13f), leather);

        // The mane falls in waves from the crest of the neck, to both sides.
        foreach (var side in BothSides)
        {
            // Here u runs along the neck and v down the hair. The sine terms are multiplied by v
            // or vanish with it where they make strands, so the roots stay on the crest while the
            // ends wave.
            m.Sheet(44, 8, hair, (u, v) => V(0.2f + u * 0.36f, 0.26f + u * 0.47f + 0.05f * Sin(u * Pi), 0)
                + V(-0.17f * v * (0.7f + 0.3f * Sin(u * 5)) + 0.02f * Sin(u * 32) * v, -0.23f * v * v + 0.03f * v, side * (0.03f + 0.13f * Pow(v, 0.6f) + 0.018f * Sin(u * 26) * v)));
        }

        m.Blade(V(0.57f, 0.74f, 0), V(0.72f, 0.6f, -0.03f), 0.07f, hair);
        foreach (var _ in Steps(9))
        {
            // The strands share one root and spread by 0.04 midway and 0.1 at the tip, which gives
            // a loose tail.
            m.Bough(hair, 0.04f, 0.012f, V(-0.5f, 0.12f, 0), V(-0.68f, 0.18f, 0) + AnyDirection() * 0.04f,
                V(-0.76f, -0.1f, 0), V(-0.84f, -0.38f, 0) + AnyDirection() * 0.1f);
        }

        foreach (var side in BothSides)
        {
            var z = side * 0.11f;
            // The shift by side sets the left and right legs at different reaches, as in a gallop.
            Vector3 fore = V(0.56f + side * 0.1f, -0.46f, z), hind = V(-0.72f + side * 0.1f, -0.62f, z);
            m.Bough(coat, 0.09f, 0.032f, V(0.3f, -0.06f, z), V(0.66f, -0.16f + side * 0.04f, z), fore);
            m.Bough(coat, 0.12f, 0.032f, V(-0.32f, -0.02f, z), V(-0.36f, -0.3f, z), V(-0.56f, -0.38f, z), hind);
            // Subtracts the joint above the foot to get the direction of the lower leg, so the
            // hoof lines up with it. These joints repeat numbers from the boughs above, so change
            // them together.
            foreach (var (foot, leg) in new[] { (fore, fore - V(0.66f, -0.16f, z)), (hind, hind - V(-0.56f, -0.38f, z)) })
            {
                using var hoof = m.Along(foot, leg);
                m.Drum(Up(-0.03f), 0.036f, 0.09f, Substances.Gold, 0.062f, 14);
            }

            m.Rod(V(0.55f, 0.67f, side * 0.05f), V(0.54f, 0.82f, side * 0.07f), 0.034f, coat, 0);
            m.Ball(V(0.655f, 0.585f, side * 0.078f), 0.032f, Substances.Paint(0x1C1410, 0.9f));
            m.Ball(V(0.665f, 0.6f, side * 0.104f), 0.009f, 0xFFFFFF, 6);
            m.Rope(V(0.76f, 0.44f, side * 0.08f), V(0.14f, 0.3f, side * 0.1f), 0.1f, 0.01f, tack);
            m.Rod(V(0, 0.24f, side * 0.14f), V(0.02f, -0.1f, side * 0.25f), 0.012f, leather);
            // The ring's middle is 0.05 below the strap's end, equal to its radius, so the stirrup
            // hangs from the strap.
            using (m.At(V(0.02f, -0.15f, side * 0.25f), tilt: 90))
            {
                m.Ring(Origin, 0.05f, 0.01f, Substances.Gold, 16);
            }

            foreach (var t in Steps(8))
            {
                m.Ball(V(t * 0.46f - 0.23f, -0.06f, side * 0.24f), 0.026f, Substances.Gold, 8);
                // Follows a curve from the flank around towards the chest, with the studs' height
                // falling along it.
                m.Ball(V(0.28f + 0.24f * Sin(t * 1.7f), 0.14f - t * 0.14f, side * 0.21f * Cos(t * 1.7f)), 0.036f, tack, 8);
            }
        }

        return m;
    }
}
