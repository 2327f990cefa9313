namespace Pexlor.Studio;

/// <summary>A small light. Nothing within its radius shades it, so it may sit inside its own glass or paper.</summary>
internal readonly record struct Lamp(Vector3 At, Vector3 Light, float Radius);

/// <summary>All lamps of a world. Each lights every point, but only one is asked for its shadow.</summary>
internal sealed class LampSet(IEnumerable<Lamp> all)
{
    private readonly Lamp[] lamps = [.. all];

    /// <summary>The light on a surface if nothing were in the way, and one lamp drawn by its share of it.</summary>
    public Vector3 Shine(Vector3 point, Vector3 normal, float luck, out Lamp drawn)
    {
        drawn = default;
        var light = Vector3.Zero;
        Span<float> running = stackalloc float[lamps.Length];
        var sum = 0f;
        for (var i = 0; i < lamps.Length; i++)
        {
            ref var lamp = ref lamps[i];
            var way = lamp.At - point;
            var square = way.LengthSquared() + lamp.Radius * lamp.Radius * 4;
            var share = float.MaxNative(0, Vector3.Dot(way, normal)) / (square * MathF.Sqrt(square));
            light += lamp.Light * share;
            running[i] = sum += share * (lamp.Light.X + lamp.Light.Z);
        }

        if (sum > 0)
        {
            var index = running.BinarySearch(luck * sum);
            drawn = lamps[Math.Min(index < 0 ? ~index : index, lamps.Length - 1)];
        }

        return light;
    }
}
