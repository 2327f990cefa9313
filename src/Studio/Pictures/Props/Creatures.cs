using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Animals and people, at their natural size and heading to the right.</summary>
internal static class Creatures
{
    public static Model Gull(Pigment? plumage = null)
    {
        var m = new Model();
        var white = plumage ?? 0xFAFAF6;
        var beat = Rand(0.1f, 0.32f);
        m.Egg(Origin, V(0.24f, 0.07f, 0.075f), white);
        m.Ball(V(0.23f, 0.03f, 0), 0.052f, white);
        m.Rod(V(0.27f, 0.03f, 0), V(0.35f, 0.01f, 0), 0.016f, 0xF6A818, 0.003f);
        m.Flat(white, V(-0.15f, 0, 0), V(-0.38f, 0, 0.08f), V(-0.38f, 0, -0.08f));
        var wing = Substances.Cloth(s => s.U > 0.84f ? 0x303238 : white * (1 - 0.3f * s.U));
        foreach (var side in BothSides)
        {
            m.Sheet(10, 2, wing, (u, v) =>
                V(0.1f + 0.12f * Sin(u * 3) - 0.2f * u * u - v * 0.22f * Pow(1 - u * u, 0.6f),
                    beat * Sin(u * 2.3f) - v * 0.03f, side * u * 0.7f));
        }

        return m;
    }

    /// <summary>Birds loosely gathered about a place in the picture.</summary>
    public static void Flock(World world, float x, float y, float distance, int count, Pigment? plumage = null)
    {
        foreach (var t in Steps(count))
        {
            var place = world.InAir(x + (t - 0.5f) * 0.06f * count,
                y + (Fract(t * count * 0.382f + 0.2f) - 0.5f) * 0.17f, distance * Rand(0.9f, 1.5f));
            world.Put(Gull(plumage), place, 1, Rand(40, 80), tilt: Spread(25), roll: Rand(10, 30));
        }
    }

    public static Model Swan()
    {
        var m = new Model();
        Substance white = 0xFAF8F2;
        m.Egg(Up(0.08f), V(0.45f, 0.18f, 0.23f), white);
        m.Bough(white, 0.07f, 0.035f, V(0.28f, 0.1f, 0), V(0.43f, 0.28f, 0), V(0.33f, 0.56f, 0), V(0.38f, 0.72f, 0), V(0.47f, 0.7f, 0));
        m.Egg(V(0.47f, 0.69f, 0), V(0.065f, 0.048f, 0.042f), white);
        m.Ball(V(0.525f, 0.675f, 0), 0.027f, 0x202020);
        m.Rod(V(0.52f, 0.67f, 0), V(0.62f, 0.61f, 0), 0.024f, 0xF07018, 0.008f);
        foreach (var side in BothSides)
        {
            foreach (var t in Steps(7))
            {
                Vector3 root = V(0.28f, 0.1f, side * 0.12f), tip = V(-0.54f + t * 0.28f, 0.2f + t * 0.24f, side * 0.13f);
                m.Tube(6, white, along => Mix(root, tip, along), along => 0.11f * Pow(Sin(along * Pi), 0.8f));
            }
        }

        return m;
    }

    /// <summary>A seal at rest, its head raised; about a metre and a half long.</summary>
    public static Model Seal()
    {
        var m = new Model();
        var coat = Substances.Patterned(s => Blend(0x4C4844, 0x9C948C, Ramp(0.45f, 0.75f, Rough(s.P * 7, 3))), 0.7f);
        m.Tube(26, coat, t => V(t * 1.35f - 0.75f, 0.1f + 0.42f * t * t * t * t + 0.05f * (1 - t), 0), t => 0.19f * Pow(Sin(Pi * Mix(0.06f, 0.8f, t)), 0.75f), 14);
        m.Egg(V(0.66f, 0.57f, 0), V(0.15f, 0.115f, 0.115f), coat);
        m.Egg(V(0.78f, 0.54f, 0), V(0.065f, 0.05f, 0.065f), 0xA8A098, 12);
        m.Ball(V(0.84f, 0.565f, 0), 0.02f, 0x181414, 8);
        foreach (var side in BothSides)
        {
            m.Ball(V(0.75f, 0.62f, side * 0.075f), 0.024f, Substances.Paint(0x141010, 0.9f), 10);
            m.Blade(V(0.22f, 0.1f, side * 0.16f), V(0.05f, -0.04f, side * 0.42f), 0.15f, coat);
            m.Blade(V(-0.72f, 0.12f, 0), V(-1, 0.14f, side * 0.16f), 0.13f, coat);
        }

        return m;
    }

    public static Model Cow()
    {
        var m = new Model();
        var hide = Substances.Patterned(s => Rough(s.P * 2.9f + Up(7.5f), 2) > 0.52f ? 0xF6F0E4 : 0x9A5428);
        m.Cushion(Up(1), V(0.85f, 0.4f, 0.36f), hide, 0.75f);
        m.Egg(V(-0.35f, 0.62f, 0), V(0.2f, 0.14f, 0.16f), 0xE0A094);
        m.Rod(V(0.6f, 1.08f, 0), V(1.05f, 1.28f, 0), 0.28f, hide, 0.17f, 10);
        using (m.At(V(1.14f, 1.26f, 0), roll: -35))
        {
            m.Cushion(Origin, V(0.28f, 0.17f, 0.15f), 0xF6F0E4, 0.75f);
            m.Cushion(V(0.24f, -0.02f, 0), V(0.1f, 0.12f, 0.125f), 0xE0A094, 0.7f);
        }

        foreach (var side in BothSides)
        {
            foreach (var x in new[] { -0.62f, 0.55f })
            {
                m.Rod(V(x, 0.9f, side * 0.2f), V(x + side * 0.07f, -0.1f, side * 0.2f), 0.13f, hide, 0.055f);
            }

            m.Egg(V(1, 1.38f, side * 0.23f), V(0.04f, 0.06f, 0.11f), 0x9A5428);
            m.Rod(V(1.04f, 1.44f, side * 0.08f), V(1.06f, 1.6f, side * 0.19f), 0.03f, 0xEADCB8, 0.008f);
            m.Ball(V(1.18f, 1.33f, side * 0.135f), 0.025f, 0x181410);
        }

        m.Drum(V(0.92f, 0.84f, 0), 0.08f, 0.15f, Substances.Gold, 0.045f);
        m.Bough(hide, 0.03f, 0.025f, V(-0.8f, 1.25f, 0), V(-0.93f, 1, 0), V(-0.92f, 0.55f, 0));
        return m;
    }

    /// <summary>A butterfly of span one, resting level; the wings take the tint.</summary>
    public static Model Butterfly()
    {
        var m = new Model();
        static float Rim(Spot s) => Hypot(Fract(s.U * 16) - 0.5f, (s.V - 0.9f) * 6) < 0.27f ? 1.6f : 0.02f;
        static float Veins(Spot s) => Fract(s.U * 10) < 0.12f ? 0.08f : 0.5f + s.V * 0.7f;
        var wing = Substances.Petal() with { Glow = 0.2f, Pattern = s => (Pigment)0xFFFFFF * (s.V > 0.8f ? Rim(s) : Veins(s)) };
        foreach (var side in BothSides)
        {
            m.Sheet(40, 2, wing, (u, v) =>
            {
                var reach = v * (0.2f + 0.42f * Bell(u - 0.24f, 0.2f) + 0.24f * Bell(u - 0.74f, 0.19f)) * Pow(Sin(u * Pi), 0.2f);
                return V(Cos(u * Pi), 0.5f * Sin(u * Pi), side * Sin(u * Pi)) * reach;
            });
            m.Rod(V(0.15f, 0, 0), V(0.38f, 0.1f, side * 0.09f), 0.006f, 0x201814);
        }

        m.Egg(Origin, V(0.2f, 0.035f, 0.035f), 0x30241C);
        return m;
    }

    /// <summary>A butterfly at a place in the picture, flying upwards with its back to the eye.</summary>
    public static void Flutter(World world, float x, float y, float distance, float span, Pigment colour)
    {
        using var frame = world.At(world.InAir(x, y, distance), Spread(15), -75);
        world.Put(Butterfly(), Origin, span, -90 + Spread(40), colour);
    }

    /// <summary>A fish of length one. Its skin is asked with x from -0.5 at the tail to 0.5 at the mouth.</summary>
    public static Model Fish(float tallness, float thickness, Func<Vector3, Pigment> skin, Pigment fins, float bend = 0.03f)
    {
        var m = new Model();
        Vector3 Spine(float t) => V(t - 0.5f, 0, bend * Sin(t * 5 + 1) * (1.3f - t));
        static float Girth(float t) => Pow(Sin(Pi * Pow(Mix(0.1f, 1, t), 1.35f)), Mix(0.8f, 0.45f, t));
        var scales = new Substance
        {
            Gloss = 0.5f,
            Glow = 0.12f,
            Pattern = s => skin(s.P) * (0.88f + 0.12f * Sin(s.V * 150 + 2 * Sin(s.U * 110))),
        };
        m.Sheet(16, 48, scales, (u, t) => Spine(t) + V(0, Sin(u * Tau) * tallness, Cos(u * Tau) * thickness) * Girth(t));
        var fin = Substances.Cloth(s => fins * (0.8f + 0.25f * Sin(s.U * 60))) with { Glow = 0.15f };
        m.Sheet(10, 2, fin, (u, v) =>
            Spine(0.04f - v * (0.16f + 0.25f * Abs(u - 0.5f))) + Unit(V(0, 1, bend * bend * 500)) * (u - 0.5f) * (0.06f + v * 0.34f));
        foreach (var side in BothSides)
        {
            m.Sheet(10, 1, fin, (u, v) =>
                Spine(0.2f + u * 0.5f - v * 0.1f)
                    + Up(side * tallness * (Girth(0.2f + u * 0.5f) * 0.9f + v * 0.5f * Pow(Sin(u * Pi), 0.5f))));
            m.Blade(Spine(0.72f) + V(0, -0.02f, side * thickness * 0.8f),
                Spine(0.56f) + V(0, -0.05f, side * (thickness + 0.15f)), 0.11f, fin);
            var eye = Spine(0.87f) + V(0, tallness * 0.2f, side * thickness * Girth(0.87f) * 0.82f);
            m.Ball(eye, 0.03f, 0xFFF4D8);
            m.Ball(eye + V(0.003f, 0, side * 0.015f), 0.02f, Substances.Paint(0x101014, 0.9f));
        }

        return m;
    }

    /// <summary>Someone out for a stroll, facing the eye. The coat takes the tint.</summary>
    public static Model Person()
    {
        var m = new Model();
        Substance skin = Pick<Pigment>([0xF0C09C, 0xD8A078, 0x9A6644]), trousers = Pick<Pigment>([0x2C3C5C, 0x4A3C34, 0x3C5878]);
        var (coat, stride) = (Substances.Dyed with { Gloss = 0 }, Spread(0.2f));
        m.Turned(Origin, coat, [(Rand(0.18f, 0.27f), Rand(0.55f, 0.8f)), (0.17f, 1.08f), (0.185f, 1.32f), (0.05f, 1.46f)]);
        m.Egg(Up(1.56f), V(0.1f, 0.12f, 0.1f), skin);
        m.Egg(V(0, 1.6f, 0.03f), V(0.112f, 0.11f, 0.11f), Pick<Pigment>([0x3A2618, 0x8A5A28, 0xD8B060, 0x201C1C]));
        if (Chance(0.4f))
        {
            m.Turned(Up(1.64f), Pick(Substances.Brights), [(0.2f, 0), (0.11f, 0.02f), (0.1f, 0.1f), (0, 0.12f)]);
        }

        foreach (var side in BothSides)
        {
            var hand = V(side * 0.25f, 0.86f, -side * stride - 0.05f);
            m.Rod(V(side * 0.08f, 0.9f, 0), V(side * 0.08f, 0, side * stride), 0.08f, trousers, 0.05f);
            m.Egg(V(side * 0.08f, 0.04f, side * stride - 0.04f), V(0.055f, 0.05f, 0.12f), 0x30241C, 8);
            m.Bough(coat, 0.06f, 0.042f, V(side * 0.13f, 1.36f, 0), V(side * 0.235f, 1.15f, 0), hand);
            m.Ball(hand, 0.045f, skin, 6);
        }

        return m;
    }

    /// <summary>
    /// Someone seen near enough to have a face, turned to the eye. The coat takes the tint.
    /// In their third pose they wave, in the fourth they carry a bag.
    /// </summary>
    public static Model Villager(int pose)
    {
        var m = new Model();
        Substance skin = Cycle<Pigment>([0xF0C09C, 0xD8A078, 0x9A6644, 0xF4CCB0], pose * 0.7f + Rand(0, 4));
        Substance hair = Pick<Pigment>([0x3A2618, 0x8A5A28, 0xD8B060, 0x201C1C, 0xA0A0A0]), trousers = Pick<Pigment>([0x2C3C5C, 0x4A3C34, 0x3C5878]);
        var (coat, stride) = (Substances.Dyed with { Gloss = 0 }, pose % 4 == 0 ? 0.17f : 0.05f);
        m.Turned(Origin, coat, [(Rand(0.18f, 0.26f), Rand(0.55f, 0.8f)), (0.165f, 1.08f), (0.185f, 1.3f), (0.06f, 1.44f)]);
        m.Rod(Up(1.4f), Up(1.5f), 0.045f, skin);
        m.Egg(Up(1.58f), V(0.098f, 0.125f, 0.1f), skin);
        m.Egg(V(0, 1.625f, 0.035f), V(0.112f, 0.108f, 0.108f), hair);
        m.Egg(V(0, 1.56f, -0.102f), V(0.014f, 0.022f, 0.02f), skin, 8);
        m.Tube(8, 0xB04840, t => V((t - 0.5f) * 0.066f, 1.512f + 0.05f * (t - 0.5f) * (t - 0.5f) * 4 * 0.3f, -0.092f), _ => 0.007f, 5);
        foreach (var side in BothSides)
        {
            m.Ball(V(side * 0.036f, 1.592f, -0.09f), 0.013f, 0x241C1C, 8);
            m.Rod(V(side * 0.02f, 1.622f, -0.094f), V(side * 0.054f, 1.618f, -0.086f), 0.006f, hair, sides: 4);
            m.Egg(V(side * 0.098f, 1.57f, 0), V(0.014f, 0.03f, 0.02f), skin, 8);
            m.Rod(V(side * 0.08f, 0.9f, 0), V(side * 0.08f, 0, side * stride), 0.08f, trousers, 0.05f);
            m.Egg(V(side * 0.08f, 0.04f, side * stride - 0.04f), V(0.055f, 0.05f, 0.12f), 0x30241C, 8);
            var (elbow, hand) = (pose % 4) switch
            {
                2 when side > 0 => (V(0.3f, 1.32f, -0.05f), V(0.33f, 1.62f, -0.08f)),
                3 => (V(side * 0.25f, 1.1f, -0.02f), V(side * 0.13f, 0.98f, -0.24f)),
                _ => (V(side * 0.245f, 1.12f, 0), V(side * 0.25f, 0.86f, -side * stride - 0.05f)),
            };
            m.Bough(coat, 0.06f, 0.042f, V(side * 0.14f, 1.34f, 0), elbow, hand);
            m.Ball(hand, 0.043f, skin, 8);
        }

        if (pose % 4 == 3)
        {
            m.Cushion(V(0, 0.86f, -0.27f), V(0.17f, 0.14f, 0.08f), Substances.Wicker(0xC89858, 12, 6), 0.4f);
        }

        if (Chance(0.35f))
        {
            m.Turned(Up(1.67f), Pick(Substances.Brights), [(0.2f, 0), (0.115f, 0.02f), (0.105f, 0.1f), (0, 0.12f)]);
        }

        return m;
    }

    /// <summary>People near the eye: with faces, and room to walk between them. It throws the dice of a <see cref="Crowd"/>.</summary>
    public static void Strollers(World world, IEnumerable<Vector3> places)
    {
        Several(10, Person);
        List<Vector3> taken = [];
        foreach (var place in places)
        {
            var seed = (int)(Rand() * 1000);
            var (scale, turn, coat) = (Chance(0.2f) ? 0.68f : Rand(0.92f, 1.05f), Rand(-80, 80), Pick(Substances.Brights));
            if (taken.TrueForAll(other => Vector3.Distance(other, place) > 0.75f))
            {
                taken.Add(place);
                Apart(seed, () => world.Put(Villager(taken.Count), place, scale, turn, coat));
            }
        }
    }

    public static void Crowd(Model world, IEnumerable<Vector3> places)
    {
        var people = Several(10, Person);
        foreach (var place in places)
        {
            world.Put(Pick(people), place, Chance(0.2f) ? 0.68f : Rand(0.92f, 1.05f), Rand(0, 360), Pick(Substances.Brights));
        }
    }
}
