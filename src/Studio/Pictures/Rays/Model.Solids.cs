using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

// The solids that everything is built from.
internal partial class Model
{
    /// <summary>A box that stands on the middle of its foot.</summary>
    public void Box(Vector3 foot, float width, float height, float depth, Substance substance)
    {
        Vector3 P(int x, int y, int z) => foot + V(x * width / 2, y * height, z * depth / 2);
        Flat(substance, P(-1, 0, -1), P(1, 0, -1), P(1, 1, -1), P(-1, 1, -1));
        Flat(substance, P(1, 0, 1), P(-1, 0, 1), P(-1, 1, 1), P(1, 1, 1));
        Flat(substance, P(1, 0, -1), P(1, 0, 1), P(1, 1, 1), P(1, 1, -1));
        Flat(substance, P(-1, 0, 1), P(-1, 0, -1), P(-1, 1, -1), P(-1, 1, 1));
        Flat(substance, P(-1, 1, -1), P(1, 1, -1), P(1, 1, 1), P(-1, 1, 1));
        Flat(substance, P(-1, 0, -1), P(1, 0, -1), P(1, 0, 1), P(-1, 0, 1));
    }

    /// <summary>A box with soft edges, around its middle. At a roundness of 1 it is an egg.</summary>
    public void Cushion(Vector3 middle, Vector3 radii, Substance substance, float roundness = 0.35f)
    {
        float Square(float x) => MathF.CopySign(Pow(Abs(x), roundness), x);
        float Girth(float v) => Square(Max(0, Sin(v * Pi))); // a sine just below zero would turn the top inside out
        Sheet(28, 14, substance, (u, v) =>
            middle + radii * V(Square(Cos(u * Tau)) * Girth(v), Square(-Cos(v * Pi)), Square(Sin(u * Tau)) * Girth(v)));
    }

    public void Ball(Vector3 middle, float radius, Substance substance, int sides = 12) =>
        Egg(middle, new Vector3(radius), substance, sides);

    public void Egg(Vector3 middle, Vector3 radii, Substance substance, int sides = 16) =>
        Sheet(sides, sides / 2 + 1, substance, (u, v) => middle + radii * Around(u, Sin(v * Pi), -Cos(v * Pi)));

    /// <summary>An egg with an uneven skin.</summary>
    public void Lump(Vector3 middle, Vector3 radii, Substance substance, float unevenness = 0.6f, int sides = 24)
    {
        var shift = AnyDirection() * 40;
        Sheet(sides, sides * 2 / 3, substance, (u, v) =>
        {
            var outward = Around(u, Sin(v * Pi), -Cos(v * Pi));
            return middle + radii * outward * (1 + unevenness * (Turbulence.Rough(outward * 1.7f + shift, 4) - 0.5f));
        });
    }

    /// <summary>A round bar with open ends, which may taper.</summary>
    public void Rod(Vector3 from, Vector3 to, float radius, Substance substance, float? endRadius = null, int sides = 7)
    {
        var (side, other) = Across(Unit(to - from));
        Sheet(sides, 1, substance, (u, v) =>
            Mix(from, to, v) + (side * Cos(u * Tau) + other * Sin(u * Tau)) * Mix(radius, endRadius ?? radius, v));
    }

    public void Beam(Vector3 from, Vector3 to, float thickness, Substance substance)
    {
        using (Along(from, to - from))
        {
            Box(Origin, thickness, Vector3.Distance(from, to), thickness, substance);
        }
    }

    /// <summary>An upright cylinder or cone with a lid.</summary>
    public void Drum(Vector3 foot, float radius, float height, Substance substance, float? topRadius = null, int sides = 28)
    {
        Sheet(sides, 1, substance, (u, v) => foot + Around(u, Mix(radius, topRadius ?? radius, v), v * height));
        if (topRadius != 0)
        {
            Sheet(sides, 1, substance, (u, v) => foot + Around(u, (topRadius ?? radius) * (1 - v), height));
        }
    }

    /// <summary>A shape turned on a wheel: a smooth curve through pairs of radius and height, with optional ribs.</summary>
    public void Turned(Vector3 foot, Substance substance, (float Radius, float Y)[] profile, int ribs = 0, float ribDepth = 0.05f)
    {
        var points = profile.Select(point => V(point.Radius, point.Y, 0)).ToArray();
        Sheet(ribs > 0 ? ribs * 6 : 32, (points.Length - 1) * 5, substance, (u, v) =>
        {
            var point = Through(points, v);
            return foot + Around(u, point.X * (1 + ribDepth * Abs(Sin(u * ribs * Pi))), point.Y);
        });
    }

    public void Tube(int steps, Substance substance, Func<float, Vector3> path, Func<float, float> radius, int sides = 8)
    {
        // Each ring starts from the one before it, so the tube never twists.
        var rings = new (Vector3 Middle, Vector3 Side, Vector3 Other, float Radius)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var t = i / (float)steps;
            var heading = Unit(path(Min(1, t + 0.3f / steps)) - path(Max(0, t - 0.3f / steps)));
            var side = i == 0 ? Across(heading).Side : Unit(Vector3.Cross(rings[i - 1].Other, heading));
            rings[i] = (path(t), side, Vector3.Cross(heading, side), radius(t));
        }

        Sheet(sides, steps, substance, (u, v) =>
        {
            var ring = rings[(int)MathF.Round(v * steps)];
            return ring.Middle + (ring.Side * Cos(u * Tau) + ring.Other * Sin(u * Tau)) * ring.Radius;
        });
    }

    /// <summary>A tube that bends smoothly through points.</summary>
    public void Bough(Substance substance, float radius, float endRadius, params Vector3[] points) =>
        Tube(points.Length * 4, substance, t => Through(points, t), t => Mix(radius, endRadius, t));

    public void Rope(Vector3 from, Vector3 to, float sag, float radius, Substance substance) =>
        Tube(16, substance, t => Hanging(from, to, sag, t), _ => radius, 4);

    /// <summary>A level ring. Its pattern's V runs round the ring.</summary>
    public void Ring(Vector3 middle, float radius, float thickness, Substance substance, int steps = 32) =>
        Sheet(10, steps, substance, (u, v) => middle + Around(v, radius + thickness * Cos(u * Tau), thickness * Sin(u * Tau)));

    /// <summary>A leaf or petal, folded a little along its rib and arched by a share of its length.</summary>
    public void Blade(Vector3 from, Vector3 to, float width, Substance substance, float arch = 0.15f, float fullness = 0.8f, int steps = 5)
    {
        var (side, below) = Across(Unit(to - from));
        var length = Vector3.Distance(from, to);
        Sheet(2, steps, substance, (u, v) =>
        {
            var half = width / 2 * Pow(Sin(Pi * Mix(0.03f, 0.99f, v)), fullness);
            return Mix(from, to, v) + side * (2 * u - 1) * half - below * (arch * length * 4 * v * (1 - v) + Abs(2 * u - 1) * half * 0.35f);
        });
    }

    /// <summary>The cheapest leaf: a flat diamond, for crowns with thousands of them.</summary>
    public void Fleck(Vector3 middle, Vector3 facing, float size, Substance substance)
    {
        var along = Unit(Vector3.Cross(facing, AnyDirection())) * size;
        var across = Vector3.Cross(Unit(facing), along) * 0.62f;
        Flat(substance, middle - along, middle + across, middle + along, middle - across);
    }

    /// <summary>A leaf with a stalk's end and a tip, for crowns near the eye. It takes as many dice as a <see cref="Fleck"/>.</summary>
    public void Leaflet(Vector3 middle, Vector3 facing, float size, Substance substance)
    {
        var along = Unit(Vector3.Cross(facing, AnyDirection())) * size;
        var across = Vector3.Cross(Unit(facing), along) * 0.56f;
        Flat(substance, middle - along, middle - 0.35f * along + across, middle + 0.3f * along + 0.75f * across,
            middle + 1.15f * along, middle + 0.3f * along - 0.75f * across, middle - 0.35f * along - across);
    }

    /// <summary>A point on a smooth curve through all the points given.</summary>
    public static Vector3 Through(Vector3[] points, float t)
    {
        var place = t * (points.Length - 1);
        var i = Math.Min((int)place, points.Length - 2);
        var f = place - i;
        Vector3 a = points[Math.Max(i - 1, 0)], b = points[i], c = points[i + 1], d = points[Math.Min(i + 2, points.Length - 1)];
        return b + 0.5f * f * (c - a + f * (2 * a - 5 * b + 4 * c - d + f * (3 * (b - c) + d - a)));
    }
}
