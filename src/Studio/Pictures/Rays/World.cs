using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Everything in one picture: the things, the eye that looks at them, the weather and the lamps.</summary>
internal sealed class World : Model
{
    private const float Aspect = 2250f / 1620;

    private Vector3 forward;
    private Vector3 right;
    private Vector3 up;

    public Weather Weather { get; set; } = Weather.Day;

    public Vector3 Eye { get; private set; }

    public List<Lamp> Lamps { get; } = [];

    public Mist Mist { get; } = new();

    /// <summary>The height of the land at x and z.</summary>
    public Func<float, float, float> Ground { get; private set; } = (_, _) => 0;

    /// <summary>Sets the eye; the angle is the picture's width in degrees.</summary>
    public void Look(Vector3 from, Vector3 at, float angle = 55)
    {
        var half = MathF.Tan(angle * Pi / 360);
        Eye = from;
        forward = Unit(at - from);
        right = Unit(Vector3.Cross(Vector3.UnitY, forward)) * half;
        up = Vector3.Cross(forward, right) / Aspect;
    }

    /// <summary>The direction through a place in the picture, counted from 0 to 1 from its upper left corner.</summary>
    public Vector3 Through(float x, float y) => Unit(forward + right * (2 * x - 1) + up * (1 - 2 * y));

    /// <summary>The point that appears at a place in the picture, at a distance from the eye.</summary>
    public Vector3 InAir(float x, float y, float distance) => Eye + Through(x, y) * distance;

    /// <summary>The point of the land, or of a level above it, that appears at a place in the picture.</summary>
    public Vector3 OnLand(float x, float y, float level = 0)
    {
        var direction = Through(x, y);
        var point = Eye;
        for (var distance = 0.2f; distance < 9000 && point.Y > Max(level, Ground(point.X, point.Z)); distance *= 1.003f)
        {
            point = Eye + direction * distance;
        }

        return point with { Y = Max(level, Ground(point.X, point.Z)) };
    }

    public Vector3 On(float x, float z) => V(x, Ground(x, z), z);

    public float Slope(Vector3 p) =>
        Hypot(Ground(p.X + 0.5f, p.Z) - Ground(p.X - 0.5f, p.Z), Ground(p.X, p.Z + 0.5f) - Ground(p.X, p.Z - 0.5f));

    public void Light(Vector3 at, Pigment colour, float power, float radius = 0.3f) =>
        Lamps.Add(new Lamp(Placed(at), colour.Light * power, radius));

    public void Puff(Vector3 middle, float radius, float thickness) => Mist.Add(Placed(middle), radius, thickness);

    /// <summary>Lays land as a fan from the eye, so that its mesh is equally fine everywhere in the picture.</summary>
    public void Land(float near, float far, Substance substance, Func<float, float, float> height, int fineness = 420)
    {
        Ground = height;
        Sheet(fineness, fineness * 5 / 4, substance, (u, v) =>
            InFan((2 * u - 1) * (1.1f + 0.9f * Pow(Abs(2 * u - 1), 6)), near * Pow(far / near, v)));
    }

    /// <summary>An endless level surface: the sea, a table, a floor.</summary>
    public void Level(float y, Substance substance, float reach = 9000) =>
        Flat(substance, V(-reach, y, -reach / 20), V(reach, y, -reach / 20), V(reach, y, reach), V(-reach, y, reach));

    /// <summary>Random points on the land in view, between two distances; denser near the eye, where gaps would show.</summary>
    public IEnumerable<Vector3> Scatter(int count, float near, float far) =>
        Several(count, () => InFan(Spread(1.25f), Mix(near, far, Pow(Rand(), 1.15f))));

    private Vector3 InFan(float side, float distance)
    {
        var ahead = Unit(forward with { Y = 0 });
        var point = Eye + ahead * distance + right * side * (distance + Abs(forward.Y) * Eye.Y + 1);
        return On(point.X, point.Z);
    }
}
