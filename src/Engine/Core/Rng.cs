namespace Pexlor.Engine;

/// <summary>The game's random numbers, for the main thread. Seeded, a run repeats itself.</summary>
public static class Rng
{
    public static Random Shared { get; private set; } = new();

    public static void Seed(int seed) => Shared = new Random(seed);

    /// <summary>A whole number from <paramref name="from"/> up to, but not including, <paramref name="below"/>.</summary>
    public static int Range(int from, int below) => below > from ? Shared.Next(from, below) : from;

    public static float Range(float from, float to) => from + (to - from) * Shared.NextSingle();

    public static T Pick<T>(IReadOnlyList<T> items) => items[Shared.Next(items.Count)];
}
