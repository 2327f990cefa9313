namespace Pexlor.Studio;

/// <summary>The small words that worlds are written in. X is right, y is up, z leads away from the eye.</summary>
internal static class Sketching
{
    public const float Pi = MathF.PI;
    public const float Tau = MathF.Tau;

    // Only the thread that builds a world has dice, so nothing random can depend on the order of threads.
    [ThreadStatic]
    private static Random? dice;

    public static Vector3 Origin => Vector3.Zero;

    public static void SeedDice(int? seed) => dice = seed is { } value ? new Random(value) : null;

    /// <summary>Builds something with dice of its own, so that whatever follows falls as if it were not there.</summary>
    public static void Apart(int seed, Action build)
    {
        var outer = dice;
        dice = new Random(seed);
        build();
        dice = outer;
    }

    public static float Rand(float from = 0, float to = 1) => from + (to - from) * dice!.NextSingle();

    public static float Spread(float reach) => Rand(-reach, reach);

    public static bool Chance(float share) => Rand() < share;

    public static T Pick<T>(IReadOnlyList<T> choices) => choices[dice!.Next(choices.Count)];

    public static T[] Several<T>(int count, Func<T> make) => [.. Enumerable.Range(0, count).Select(_ => make())];

    public static Vector3 AnyDirection()
    {
        var y = Spread(1);
        return Around(Rand(), MathF.Sqrt(1 - y * y), y);
    }

    public static Vector3 InDisc(float radius) => Around(Rand(), radius * MathF.Sqrt(Rand()));

    /// <summary>A slightly lighter or darker, warmer or cooler neighbour of a colour.</summary>
    public static Pigment Vary(Pigment colour, float amount = 0.2f) =>
        new(colour.Light * (1 + Spread(amount)) * V(1 + Spread(amount / 2), 1, 1 + Spread(amount / 2)));

    public static Vector3 V(float x, float y, float z) => new(x, y, z);

    public static Vector3 Up(float y) => new(0, y, 0);

    /// <summary>A point on a level circle; one turn goes all the way round.</summary>
    public static Vector3 Around(float turns, float radius, float y = 0) => new(Cos(turns * Tau) * radius, y, Sin(turns * Tau) * radius);

    /// <summary>A point on an upright circle that faces the eye.</summary>
    public static Vector3 Dial(float turns, float radius, float z = 0) => new(Cos(turns * Tau) * radius, Sin(turns * Tau) * radius, z);

    /// <summary>A point on a line that hangs between two ends.</summary>
    public static Vector3 Hanging(Vector3 from, Vector3 to, float sag, float t) => Mix(from, to, t) - Up(sag * 4 * t * (1 - t));

    public static Vector3 Unit(Vector3 v) => v / MathF.Max(v.Length(), 1e-20f);

    public static (Vector3 Side, Vector3 Other) Across(Vector3 axis)
    {
        var side = Unit(Vector3.Cross(axis, Abs(axis.Y) < 0.95f ? Vector3.UnitY : Vector3.UnitX));
        return (side, Vector3.Cross(axis, side));
    }

    public static float Sin(float x) => MathF.Sin(x);

    public static float Cos(float x) => MathF.Cos(x);

    public static float Abs(float x) => MathF.Abs(x);

    public static float Min(float a, float b) => a < b ? a : b;

    public static float Max(float a, float b) => a > b ? a : b;

    public static float Pow(float x, float power) => MathF.Pow(Max(x, 0), power);

    public static float Hypot(float x, float y) => MathF.Sqrt(x * x + y * y);

    public static int Floor(float x) => (int)MathF.Floor(x);

    public static float Fract(float x) => x - MathF.Floor(x);

    public static float Saturate(float x) => Min(Max(x, 0), 1);

    /// <summary>A round hill of height one.</summary>
    public static float Bell(float distance, float width) => MathF.Exp(-distance * distance / (width * width));

    /// <summary>Rises smoothly from 0 at one edge to 1 at the other; the edges may be in either order.</summary>
    public static float Ramp(float from, float to, float x)
    {
        var t = Saturate((x - from) / (to - from));
        return t * t * (3 - 2 * t);
    }

    public static float Mix(float a, float b, float t) => a + (b - a) * t;

    public static Vector3 Mix(Vector3 a, Vector3 b, float t) => a + (b - a) * t;

    public static Pigment Blend(Pigment a, Pigment b, float t) => new(Mix(a.Light, b.Light, Saturate(t)));

    /// <summary>The entry that a running number falls on when the list repeats for ever.</summary>
    public static T Cycle<T>(IReadOnlyList<T> list, float position) => list[(Floor(position) % list.Count + list.Count) % list.Count];

    public static Pigment Gradient(float t, params ReadOnlySpan<Pigment> stops)
    {
        var place = Saturate(t) * (stops.Length - 1);
        var index = Math.Min((int)place, stops.Length - 2);
        return Blend(stops[index], stops[index + 1], place - index);
    }

    /// <summary>Evenly spaced fractions from 0 up to, but without, 1.</summary>
    public static IEnumerable<float> Steps(int count) => Enumerable.Range(0, count).Select(index => index / (float)count);

    public static IEnumerable<float> Every(float step, float from, float to) =>
        Enumerable.Range(0, Math.Max(0, Floor((to - from) / step + 1.001f))).Select(index => from + index * step);

    public static float[] BothSides => [-1, 1];
}
