using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A red-crowned crane, at its natural size and heading to the right.</summary>
internal static class Crane
{
    private static readonly Substance Black = new() { Pattern = s => Blend(0x24222A, 0x6C6878, 0.9f * Abs(2 * s.U - 1) - 0.3f), Thin = 0.15f };

    // Grey where it comes out from under the feathers before it.
    private static readonly Substance White = new() { Pattern = s => Blend(0xC4C8E0, 0xFFFFFF, 0.25f + 1.2f * s.V - 0.25f * Abs(s.U - 0.5f)), Thin = 0.5f };

    private static readonly Substance Shin = 0x4A4850;

    /// <summary>At ease, with the black plumes of the wings drooping over the tail; standing, or lifting a foot for a step.</summary>
    public static Model AtRest(bool stepping)
    {
        var m = new Model();
        AddBody(m, Neck.Raised);
        AddLeg(m, -1, 0.02f, false);
        AddLeg(m, 1, 0.02f, stepping);
        foreach (var side in BothSides)
        {
            AddFoldedWing(m, side);
        }

        return m;
    }

    /// <summary>Dancing with spread wings, of which each points its own way.</summary>
    public static Model Dancing(Neck neck, bool leaping, Vector3 rightWing, Vector3 leftWing)
    {
        var m = new Model();
        AddBody(m, neck);
        var stride = leaping ? 0.06f : -0.07f;
        AddLeg(m, -1, stride, leaping);
        AddLeg(m, 1, -stride, leaping);
        AddWing(m, -1, Unit(rightWing));
        AddWing(m, 1, Unit(leftWing));
        foreach (var t in Steps(7))
        {
            AddFeather(m, V(-0.24f, 1, (t - 0.43f) * 0.12f), V(-0.52f, 0.93f, (t - 0.43f) * 0.3f), 0.085f, White, Up(1), 0.02f);
        }

        return m;
    }

    // Tail, body, neck, head and bill are one skin, so that nothing looks put on.
    private static void AddBody(Model m, Neck neck)
    {
        (Vector3 Middle, float Tall, float Wide)[] rings =
        [
            (V(-0.4f, 0.95f, 0), 0.012f, 0.02f), (V(-0.32f, 0.965f, 0), 0.06f, 0.07f), (V(-0.2f, 0.98f, 0), 0.13f, 0.12f), (V(-0.04f, 0.99f, 0), 0.178f, 0.155f),
            (V(0.12f, 1.02f, 0), 0.178f, 0.152f), (V(0.25f, 1.085f, 0), 0.134f, 0.118f), .. neck.Rings,
        ];
        Vector3[] middles = [.. rings.Select(ring => ring.Middle)], girths = [.. rings.Select(ring => V(ring.Tall, ring.Wide, 0))];
        var last = rings.Length - 1;
        var skin = new Substance
        {
            Pattern = s =>
            {
                // Counted back from the tip of the bill, and from the throat (-1) up to the crown (1).
                var (place, crown) = (last - s.V * last, Sin(s.U * Tau));
                return place switch
                {
                    < 2.1f => Blend(0x9C9460, 0x6C6448, crown),
                    < 4.3f when crown > 0.2f => 0xD82818,
                    < 8.4f when crown > 0.05f + 0.22f * Max(0, place - 5) && place > 3.9f => 0xFAFAFA,
                    _ when place < 9.1f - 0.5f * crown => 0x2A2830,
                    _ => 0xFCFCFF,
                };
            },
        };
        m.Sheet(28, last * 8, skin, (u, v) =>
        {
            var heading = Unit(Model.Through(middles, Min(1, v + 0.004f)) - Model.Through(middles, Max(0, v - 0.004f)));
            var girth = Model.Through(girths, v);
            var side = Unit(Vector3.Cross(heading, V(-heading.Y, heading.X, 0)));
            return Model.Through(middles, v) + Vector3.Cross(side, heading) * (Max(0.001f, girth.X) * Sin(u * Tau)) + side * (Max(0.001f, girth.Y) * Cos(u * Tau));
        });
    }

    /// <summary>A leg with its heel, which looks like a knee that bends backwards; lifted, the toes hang.</summary>
    private static void AddLeg(Model m, float side, float ahead, bool lifted)
    {
        Vector3 hip = V(0.02f, 0.94f, side * 0.06f), heel, foot;
        (heel, foot) = lifted ? (V(ahead + 0.06f, 0.56f, side * 0.07f), V(2 * ahead + 0.21f, 0.24f, side * 0.07f)) : (V(ahead - 0.06f, 0.45f, side * 0.065f), V(ahead + 0.01f, 0.03f, side * 0.065f));
        m.Tube(8, White, t => Mix(hip, heel, t * 0.5f), t => Mix(0.075f, 0.019f, Pow(t, 0.7f)), 12);
        m.Tube(10, Shin, t => Mix(hip, heel, 0.3f + 0.7f * t), t => 0.0155f + 0.008f * Pow(t, 8), 9);
        m.Tube(12, Shin, t => Mix(heel, foot, t), t => 0.014f + 0.009f * Pow(1 - t, 8) + 0.004f * Pow(t, 8), 9);
        m.Ball(heel, 0.0235f, Shin, 10);
        foreach (var spread in new[] { -0.6f, 0, 0.6f })
        {
            var reach = lifted ? V(0.05f + 0.08f * spread, -0.11f, spread * 0.06f) : V(0.13f - 0.03f * Abs(spread), -0.012f, spread * 0.12f);
            m.Bough(Shin, 0.0135f, 0.005f, foot, foot + reach * 0.5f + Up(lifted ? 0 : 0.014f), foot + reach);
        }

        m.Rod(foot + Up(0.02f), foot + V(-0.055f, lifted ? -0.02f : 0, 0), 0.01f, Shin, 0.004f);
    }

    private static void AddFoldedWing(Model m, float side)
    {
        // The longest feathers are black and hang over the tail.
        for (var i = 0; i < 13; i++)
        {
            var t = i / 12f;
            Vector3 root = V(-0.12f - 0.08f * t, 1.135f - 0.12f * t, side * (0.03f + 0.05f * t));
            var tip = V(-0.6f + 0.2f * t, 0.86f - 0.1f * Sin(t * Pi) - 0.05f * Hash(i), side * (0.02f + 0.09f * t));
            AddFeather(m, root, tip, 0.062f, Black, V(0.5f, 0.8f, side * 0.7f), 0.11f - 0.05f * t, 1.6f);
        }

        var middle = V(0, 1.04f, side * 0.07f);
        m.Egg(middle, V(0.31f, 0.12f, 0.08f), 0xF4F4FC, 24);
        // Each row lies over the one behind it.
        for (var row = 0; row < 4; row++)
        {
            var count = 4 - row / 2;
            for (var i = 0; i < count; i++)
            {
                var place = V(-0.14f + row * 0.08f, 0.075f - (i + 0.5f * (row % 2)) * 0.047f, 0);
                var depth = 0.08f * MathF.Sqrt(Max(0.02f, 1 - Pow(Abs(place.X) / 0.31f, 2) - Pow(Abs(place.Y) / 0.12f, 2)));
                var root = middle + place + V(0, 0, side * depth);
                AddFeather(m, root, root + V(-0.2f, -0.045f + 0.15f * place.Y, side * (0.012f - 0.12f * Max(0, 0.02f - place.X))), 0.075f, White, V(0, 0.2f, side), 0.012f, 0.8f);
            }
        }
    }

    private static void AddWing(Model m, float side, Vector3 span)
    {
        var shoulder = V(0.12f, 1.07f, side * 0.09f);
        var chord = Unit(V(-1, 0.1f, 0) - span * Vector3.Dot(V(-1, 0.1f, 0), span));
        var face = Vector3.Cross(span, chord) * side;
        // The wing is laid out flat, along its span and across it, and then arched.
        Vector3 P(float along, float across, float height = 0) =>
            shoulder + span * along + chord * (across + 0.1f * along * along) + face * (height * (1 - 0.75f * along) + 0.16f * along * (1.1f - along) - 0.25f * across * across);
        void Feather(float from, float across, float degrees, float length, float width, Substance colour, float height)
        {
            var (ahead, back) = (Cos(degrees * Pi / 180) * length, Sin(degrees * Pi / 180) * length);
            AddFeather(m, P(from, across, height), P(from + ahead, across + back, height), width, colour, face, 0.03f);
        }

        // From the wing's tip to the body, each a little under the one before.
        for (var i = 0; i < 28; i++)
        {
            var t = i / 27f;
            var hand = Saturate(i / 10f);
            Feather(Mix(0.74f, 0.06f, Pow(t, 0.9f)), 0.02f, i < 10 ? 6 + 72 * Pow(hand, 0.85f) : 78 + 32 * (t - 0.36f), Mix(0.5f, 0.46f, hand) + 0.25f * Max(0, t - 0.7f),
                0.088f, i < 11 ? White : Black, -0.012f - 0.0007f * i);
        }

        foreach (var height in new[] { 0.012f, -0.045f })
        {
            foreach (var (length, width, count) in new[] { (0.29f, 0.08f, 22), (0.19f, 0.075f, 20), (0.11f, 0.07f, 18) })
            {
                for (var i = 0; i < count; i++)
                {
                    var t = i / (count - 1f);
                    Feather(Mix(0.72f, 0.03f, t), 0.015f, 26 + 66 * Pow(t, 0.4f), length, width, White, height + MathF.CopySign(0.06f * (0.29f - length), height));
                }
            }
        }

        m.Tube(20, 0xFCFCFF, t => P(t * 0.8f, 0.012f * Sin(t * 9), -0.01f), t => Mix(0.056f, 0.02f, t) * Min(1, 0.4f + 4 * t), 10);
    }

    /// <summary>A feather with a round tip, bent away from the side that it shows.</summary>
    private static void AddFeather(Model m, Vector3 root, Vector3 tip, float width, Substance substance, Vector3 face, float bend, float point = 0.5f)
    {
        var along = Unit(tip - root);
        var across = Unit(Vector3.Cross(along, face));
        var outward = Vector3.Cross(across, along);
        m.Sheet(4, 10, substance, (u, v) =>
        {
            var half = width / 2 * Min(1, 0.35f + 2 * v) * Pow(Max(0.0004f, 1 - Pow((v - 0.72f) / 0.28f, 2)), point);
            return Mix(root, tip, v) + across * ((2 * u - 1) * half) + outward * (bend * 4 * v * (1 - v) - 0.12f * half * Abs(2 * u - 1));
        });
    }

    /// <summary>How a neck is held, from the breast to the tip of the bill.</summary>
    internal readonly record struct Neck(params Vector3[] Course)
    {
        /// <summary>Held high, looking ahead.</summary>
        public static Neck Raised { get; } = new(V(0.345f, 1.2f, 0), V(0.385f, 1.33f, 0), V(0.375f, 1.46f, 0), V(0.36f, 1.58f, 0), V(0.375f, 1.69f, 0), V(0.43f, 1.765f, 0));

        /// <summary>Stretched, with the bill thrown up.</summary>
        public static Neck Calling { get; } = new(V(0.345f, 1.2f, 0), V(0.4f, 1.33f, 0), V(0.41f, 1.47f, 0), V(0.4f, 1.6f, 0), V(0.41f, 1.73f, 0), V(0.46f, 1.83f, 0))
        {
            Bill = V(0.8f, 0.6f, 0),
        };

        /// <summary>Where the bill points.</summary>
        public Vector3 Bill { get; init; } = V(0.98f, -0.14f, 0);

        /// <summary>The cross-sections that the neck, the head and the bill add to the body.</summary>
        public IEnumerable<(Vector3 Middle, float Tall, float Wide)> Rings
        {
            get
            {
                float[] girths = [0.078f, 0.052f, 0.041f, 0.035f, 0.033f, 0.042f];
                for (var i = 0; i < Course.Length; i++)
                {
                    yield return (Course[i], girths[i], girths[i] * 0.92f);
                }

                var brow = Course[^1] + Unit(Unit(Course[^1] - Course[^2]) + Bill) * 0.055f;
                yield return (brow, 0.05f, 0.042f);
                yield return (brow + Bill * 0.06f, 0.036f, 0.03f);
                yield return (brow + Bill * 0.105f, 0.021f, 0.018f);
                yield return (brow + Bill * 0.18f, 0.016f, 0.013f);
                yield return (brow + Bill * 0.28f, 0.003f, 0.003f);
            }
        }
    }
}
