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

    public static void Crowd(Model world, IEnumerable<Vector3> places)
    {
        var people = Several(10, Person);
        foreach (var place in places)
        {
            world.Put(Pick(people), place, Chance(0.2f) ? 0.68f : Rand(0.92f, 1.05f), Rand(0, 360), Pick(Substances.Brights));
        }
    }
}
