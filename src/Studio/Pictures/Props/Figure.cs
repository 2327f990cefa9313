using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>
/// Someone near the eye, with a face, clothes and a pose of their own. They stand at the origin and look at the eye;
/// hands, feet and hips are where the pose says, and elbows and knees follow. The first of two hands or feet is the one on the left.
/// </summary>
internal sealed record Figure
{
    private const float UpperArm = 0.27f;
    private const float Forearm = 0.25f;
    private const float Thigh = 0.44f;
    private const float Shin = 0.43f;

    public static Pigment[] Skins { get; } = [0xF4C8A8, 0xE0A47C, 0xA46C48, 0xF8D4B8, 0x7C4C34];

    public static Pigment[] Hairs { get; } = [0x3A2418, 0x8A5628, 0xD8A850, 0x1E1A1C, 0xB85A28, 0xB8B4B0];

    public Pigment Skin { get; init; } = 0xF4C8A8;

    public Pigment Hair { get; init; } = 0x3A2418;

    public Hairdo Hairdo { get; init; }

    public Substance Top { get; init; } = 0x3C78B8;

    /// <summary>Those of the top, unless they are others.</summary>
    public Substance? Sleeves { get; init; }

    public Substance Trousers { get; init; } = 0x2C3C5C;

    public Substance? Skirt { get; init; }

    /// <summary>How far below the hips the skirt ends, and how wide it is there.</summary>
    public (float Length, float Width) Hem { get; init; } = (0.35f, 0.27f);

    /// <summary>How far wind or a step carries the hem.</summary>
    public Vector3 Sway { get; init; }

    public Substance Shoes { get; init; } = Substances.Paint(0x3C2820, 0.6f);

    public Pigment? Gloves { get; init; }

    public float HeadSize { get; init; } = 1.12f;

    public float Girth { get; init; } = 1;

    public Vector3 Hips { get; init; } = V(0, 0.92f, 0);

    /// <summary>How the upper body is turned, leant back and leant to the left, in degrees.</summary>
    public Vector3 Lean { get; init; }

    /// <summary>How the head is turned, raised and put aside, besides.</summary>
    public Vector3 Look { get; init; }

    public (Vector3 Left, Vector3 Right) Hands { get; init; } = (V(-0.25f, 0.86f, -0.04f), V(0.25f, 0.86f, -0.04f));

    public (Vector3 Left, Vector3 Right) Feet { get; init; } = (V(-0.1f, 0.06f, 0), V(0.1f, 0.06f, 0));

    /// <summary>Adds what is worn on the head, whose middle is the origin there.</summary>
    public Action<Model>? Hat { get; init; }

    /// <summary>Adds what is worn or carried before the chest, with the hips as the origin.</summary>
    public Action<Model>? Extra { get; init; }

    /// <summary>Adds what is worn on a foot instead of a shoe.</summary>
    public Action<Model>? Footwear { get; init; }

    public static void Woolly(Model m, Pigment wool, Pigment second)
    {
        var knit = Substances.Patterned(s => Fract(s.V * 3.4f) < 0.5f ? wool : second) with { Relief = p => 0.004f * Sin(p.Y * 300) };
        m.Turned(Up(0.055f), knit, [(0.134f, 0), (0.13f, 0.06f), (0.085f, 0.13f), (0, 0.155f)]);
        m.Ring(Up(0.068f), 0.124f, 0.02f, wool);
        m.Lump(Up(0.23f), new Vector3(0.042f), second, 0.5f, 14);
    }

    public static void Brimmed(Model m, Pigment felt)
    {
        m.Turned(Up(0.075f), felt, [(0.2f, 0), (0.122f, 0.012f), (0.112f, 0.09f), (0.06f, 0.115f), (0, 0.105f)]);
        m.Ring(Up(0.1f), 0.118f, 0.01f, felt * 0.4f);
    }

    public Model Build()
    {
        var m = new Model();
        var pose = Matrix4x4.CreateFromYawPitchRoll(Lean.X * Pi / 180, Lean.Y * Pi / 180, Lean.Z * Pi / 180);
        Vector3 Upper(float x, float y, float z) => Hips + Vector3.Transform(V(x * Girth, y, z), pose);
        AddLegs(m);
        using (m.At(Hips, Lean.X, Lean.Y, Lean.Z))
        {
            // Hips, waist, chest and shoulders, flatter than they are wide.
            (float Y, float Wide, float Deep)[] rings = [Skirt is null ? (-0.12f, 0.206f, 0.182f) : (-0.04f, 0.13f, 0.11f), Skirt is null ? (0, 0.182f, 0.148f) : (0.05f, 0.14f, 0.11f), (0.18f, 0.142f, 0.107f), (0.34f, 0.175f, 0.12f), (0.44f, 0.162f, 0.1f), (0.49f, 0.06f, 0.055f)];
            var body = rings.Select(ring => V(ring.Wide, ring.Y, ring.Deep)).ToArray();
            m.Sheet(32, 26, Top, (u, v) =>
            {
                var ring = Model.Through(body, v);
                return V(Cos(u * Tau) * ring.X * Girth, ring.Y, Sin(u * Tau) * ring.Z * Girth);
            });
            m.Egg(Up(-0.045f), V(0.16f * Girth, 0.12f, 0.118f), Trousers, 24);
            m.Rod(Up(0.46f), Up(0.56f), 0.046f, Skin, sides: 14);
            Extra?.Invoke(m);
            if (Skirt is { } cloth)
            {
                m.Sheet(72, 12, cloth, (u, v) =>
                {
                    // From the waist over the hips to the hem.
                    var y = 0.17f - v * (0.17f + Hem.Length);
                    var wide = y > -0.08f ? Mix(0.147f, 0.188f, Ramp(0.17f, -0.08f, y)) : Mix(0.188f, Hem.Width, (-0.08f - y) / (Hem.Length - 0.08f));
                    wide *= Girth * (1 + 0.3f * Max(0, Hem.Width - 0.188f) * v * Sin(u * Tau * 9));
                    return V(Cos(u * Tau) * wide, y, Sin(u * Tau) * wide * 0.88f) + Sway * v * v;
                });
            }
        }

        AddArm(m, Upper(-0.155f, 0.42f, 0), Hands.Left, -1);
        AddArm(m, Upper(0.155f, 0.42f, 0), Hands.Right, 1);
        using (m.At(Upper(0, 0.545f, -0.008f), Lean.X + Look.X, (Lean.Y * 0.4f) + Look.Y, (Lean.Z * 0.4f) + Look.Z, HeadSize))
        {
            using var middle = m.At(Up(0.1f));
            AddHead(m);
            Hat?.Invoke(m);
        }

        return m;
    }

    /// <summary>The joint between two bones that reach from one point towards another.</summary>
    private static Vector3 Joint(Vector3 from, ref Vector3 to, float first, float second, Vector3 way)
    {
        var along = Unit(to - from);
        var distance = Min(Vector3.Distance(from, to), (first + second) * 0.995f);
        to = from + along * distance;
        var share = (first * first - second * second + distance * distance) / (2 * distance);
        return from + along * share + Unit(way - along * Vector3.Dot(way, along)) * MathF.Sqrt(Max(0, first * first - share * share));
    }

    private void AddArm(Model m, Vector3 shoulder, Vector3 hand, int side)
    {
        var cloth = Sleeves ?? Top;
        var elbow = Joint(shoulder, ref hand, UpperArm, Forearm, V(side * 0.7f, -0.6f, 0.5f));
        m.Ball(shoulder, 0.063f * Girth, cloth, 18);
        m.Rod(shoulder, elbow, 0.064f * Girth, cloth, 0.052f, 16);
        m.Ball(elbow, 0.052f, cloth, 16);
        m.Rod(elbow, hand, 0.052f, cloth, 0.044f, 16);
        var along = Unit(hand - elbow);
        Substance palm = Gloves ?? Skin;
        m.Ball(hand, 0.04f, palm, 14);
        using var fingers = m.Along(hand + along * 0.045f, along);
        m.Egg(Origin, V(0.034f, 0.058f, 0.03f), palm, 14);
        m.Egg(V(0.03f, -0.015f, 0), V(0.014f, 0.034f, 0.014f), palm, 10);
    }

    private void AddLegs(Model m)
    {
        foreach (var (side, place) in new[] { (-1, Feet.Left), (1, Feet.Right) })
        {
            var (hip, foot) = (Hips + V(side * 0.08f, -0.01f, 0), place);
            var knee = Joint(hip, ref foot, Thigh, Shin, V(side * 0.04f, 0, -1));
            m.Ball(hip, 0.095f * Girth, Trousers, 16);
            m.Rod(hip, knee, 0.093f * Girth, Trousers, 0.064f, 18);
            m.Ball(knee, 0.064f, Trousers, 16);
            m.Rod(knee, foot, 0.064f, Trousers, 0.045f, 16);
            using var shoe = m.At(foot);
            if (Footwear is { } wear)
            {
                wear(m);
                continue;
            }

            m.Egg(V(0, -0.015f, -0.05f), V(0.052f, 0.045f, 0.115f), Shoes, 18);
        }
    }

    private void AddHead(Model m)
    {
        const float wide = 0.112f, high = 0.135f, deep = 0.116f;
        Vector3 Face(float x, float y, float proud = 0) => V(x, y, -deep * MathF.Sqrt(Max(0, 1 - x * x / wide / wide - y * y / high / high)) - proud);
        var blush = Blend(Skin, 0xF07868, 0.5f);
        var skin = Substances.Patterned(s => Blend(Skin, blush, 0.8f * Bell(Hypot((Abs(s.U - 0.75f) - 0.105f) * 5, (s.V - 0.4f) * 3), 0.22f)));
        m.Egg(Origin, V(wide, high, deep), skin, 40);
        m.Egg(Face(0, -0.02f, 0.006f), V(0.015f, 0.019f, 0.019f), Blend(Skin, blush, 0.4f), 14);
        m.Tube(14, 0x9C3430, t => Face((t - 0.5f) * 0.07f, -0.062f + 0.05f * (2 * t - 1) * (2 * t - 1) * 0.3f, 0.002f), t => 0.0055f * (0.5f + Sin(t * Pi)), 7);
        foreach (var side in BothSides)
        {
            m.Egg(Face(side * 0.042f, 0.016f, -0.003f), V(0.0175f, 0.02f, 0.009f), 0xFCFAF6, 16);
            m.Egg(Face(side * 0.041f, 0.015f, 0.0035f), V(0.013f, 0.0165f, 0.006f), Substances.Paint(0x241814, 0.9f), 14);
            m.Ball(Face(side * 0.041f - 0.004f, 0.022f, 0.009f), 0.0035f, 0xFFFFFF, 8);
            m.Tube(8, Hair * 0.5f, t => Face(side * (0.022f + t * 0.042f), 0.0285f + 0.011f * Sin(t * Pi), 0.005f), _ => 0.0035f, 6);
            m.Tube(8, Hair * 0.8f, t => Face(side * (0.02f + t * 0.046f), 0.061f + 0.007f * Sin(t * Pi) - 0.007f * t, 0.004f), t => 0.0055f * (1.1f - 0.6f * t), 6);
            m.Egg(V(side * wide * 0.99f, 0, 0.005f), V(0.013f, 0.03f, 0.02f), Skin, 12);
        }

        AddHair(m);
    }

    private void AddHair(Model m)
    {
        var hair = Substances.Patterned(s => Hair * (0.72f + 0.6f * Rough(s.U * 70, s.V * 3, 2)), 0.35f);
        m.Egg(V(0, 0.035f, 0.02f), V(0.124f, 0.128f, 0.122f), hair, 40);
        if (Hat is null)
        {
            using var fringe = m.At(V(0.012f, 0.094f, -0.068f), roll: 13);
            m.Egg(Origin, V(0.088f, 0.03f, 0.044f), hair, 24);
        }

        switch (Hairdo)
        {
            case Hairdo.Bob:
                m.Egg(V(0, -0.03f, 0.035f), V(0.137f, 0.125f, 0.105f), hair, 32);
                break;
            case Hairdo.Bun:
                m.Egg(V(0, 0.165f, 0.06f), V(0.06f, 0.052f, 0.06f), hair, 20);
                break;
            case Hairdo.Tail:
                m.Bough(hair, 0.045f, 0.012f, V(0, 0.06f, 0.12f), V(0.02f, 0.03f, 0.21f), V(0.05f, -0.1f, 0.22f), V(0.04f, -0.2f, 0.19f));
                break;
            case Hairdo.Long:
                m.Sheet(30, 12, hair, (u, v) => V(Cos(Pi * u) * Mix(0.126f, 0.15f, v), 0.03f - v * 0.3f, 0.02f + Sin(Pi * u) * 0.115f));
                break;
            case Hairdo.Curls:
                Apart(5, () =>
                {
                    for (var i = 0; i < 60; i++)
                    {
                        var way = AnyDirection();
                        if (way.Y > -0.3f && (way.Z > -0.25f || way.Y > 0.65f))
                        {
                            m.Ball(V(0, 0.03f, 0.026f) + way * V(0.124f, 0.13f, 0.118f), Rand(0.028f, 0.04f), hair, 10);
                        }
                    }
                });
                break;
        }
    }
}
