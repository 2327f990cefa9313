using static System.MathF;
using static Pexlor.Studio.Illustration.Maths;

namespace Pexlor.Studio.Illustration;

/// <summary>The outlines that everything is built from. Lists of numbers are x, y, x, y and so on; y grows downwards.</summary>
internal static class Shapes
{
    /// <summary>The whole picture, and enough beyond it that no edge shows.</summary>
    public static Shape Sheet => Box(-60, -60, Easel.Width + 120, Easel.Height + 120);

    public static Shape Circle(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static Shape Circle(Vector2 middle, float radius) => Circle(middle.X, middle.Y, radius);

    public static Shape Oval(float x, float y, float across, float down) =>
        Build(path => path.AddOval(new SKRect(x - across, y - down, x + across, y + down)));

    public static Shape Ring(float x, float y, float radius, float width) => Circle(x, y, radius).Edge(width);

    public static Shape Box(float left, float top, float width, float height, float corner = 0) =>
        Build(path => path.AddRoundRect(SKRect.Create(left, top, width, height), corner, corner));

    /// <summary>A box whose top is a half circle.</summary>
    public static Shape Arch(float left, float top, float width, float height) =>
        Outline($"M{left} {top + height}V{top + width / 2}a{width / 2} {width / 2} 0 0 1 {width} 0V{top + height}z");

    /// <summary>A shape in the notation of SVG paths.</summary>
    public static Shape Outline(string data) => new(SKPath.ParseSvgPathData(data) ?? throw new FormatException($"Not a path: {data}"));

    public static Shape Poly(params float[] xy) => Poly(Points(xy));

    public static Shape Poly(IEnumerable<Vector2> corners, bool closed = true) =>
        Build(path => path.AddPoly(corners.Select(corner => new SKPoint(corner.X, corner.Y)).ToArray(), closed));

    /// <summary>A closed smooth curve through the points. A point given twice is a corner.</summary>
    public static Shape Blob(params float[] xy) => Poly(Smooth(Points(xy), true));

    /// <summary>An open smooth curve through the points, to walk along or to give an edge.</summary>
    public static Shape Curve(params float[] xy) => Poly(Smooth(Points(xy), false), false);

    public static Shape Line(float width, params float[] xy) => Curve(xy).Edge(width);

    /// <summary>A smooth stroke whose width runs evenly through the given widths.</summary>
    public static Shape Taper(float[] widths, params float[] xy)
    {
        var spine = Smooth(Points(xy), false);
        var outline = new Vector2[spine.Count * 2];
        var swell = Smooth(widths.Select((width, i) => new Vector2(width, i)).ToArray(), false);
        for (int i = 0; i < spine.Count; i++)
        {
            float place = (swell.Count - 1.001f) * i / (spine.Count - 1);
            float width = Max(0, Mix(swell[(int)place].X, swell[(int)place + 1].X, Fraction(place)));
            var side = Heading(Degrees(spine[Math.Min(i + 1, spine.Count - 1)] - spine[Math.Max(i - 1, 0)]) + 90) * width / 2;
            outline[i] = spine[i] + side;
            outline[^(i + 1)] = spine[i] - side;
        }

        return Poly(outline);
    }

    /// <summary>Something from a potter's wheel, standing on the origin: pairs of radius and height from the foot up.</summary>
    public static Shape Turned(params float[] profile)
    {
        var side = Smooth(Points(profile), false);
        return Poly(side.Select(p => new Vector2(p.X, -p.Y)).Concat(side.Select(p => -p).Reverse()));
    }

    /// <summary>Land below a smooth skyline, down to the foot of the picture.</summary>
    public static Shape Ridge(params float[] xy) =>
        Poly([.. Smooth(Points(xy), false), new Vector2(xy[^2], Easel.Height + 200), new Vector2(xy[0], Easel.Height + 200)]);

    /// <summary>A closed curve round the origin whose radius follows the angle, in radians from straight up.</summary>
    public static Shape Polar(Func<float, float> radius, int steps = 180) =>
        Poly(Enumerable.Range(0, steps).Select(i => Heading(360f * i / steps) * radius(Tau * i / steps)));

    public static Shape Sector(float inner, float outer, float from, float to) =>
        Poly(Enumerable.Range(0, 50).Select(i => i < 25 ? Heading(Mix(from, to, i / 24f)) * outer : Heading(Mix(to, from, (i - 25) / 24f)) * inner));

    public static Shape Star(int points, float outer, float inner) =>
        Poly(Enumerable.Range(0, points * 2).Select(i => Heading(180f * i / points) * (i % 2 == 0 ? outer : inner)));

    /// <summary>A pointed leaf growing up from the origin, its tip bent sideways.</summary>
    public static Shape Leaf(float length, float width, float bend = 0) => Build(path =>
    {
        path.MoveTo(0, 0);
        path.CubicTo(-width * 0.8f, -length * 0.22f, -width * 0.5f, -length * 0.7f, bend, -length);
        path.CubicTo(width * 0.5f, -length * 0.7f, width * 0.8f, -length * 0.22f, 0, 0);
        path.Close();
    });

    /// <summary>A drop growing up from the origin, round at its far end.</summary>
    public static Shape Petal(float length, float width) => Build(path =>
    {
        path.MoveTo(0, 0);
        path.CubicTo(-width * 0.55f, -length * 0.3f, -width * 0.8f, -length, 0, -length);
        path.CubicTo(width * 0.8f, -length, width * 0.55f, -length * 0.3f, 0, 0);
        path.Close();
    });

    public static Shape Heart(float radius) => Outline("M0 95C-150-5-75-135 0-50C75-135 150-5 0 95z").Moved(0, 0, radius / 90);

    private static Shape Build(Action<SKPathBuilder> trace)
    {
        using var builder = new SKPathBuilder();
        trace(builder);
        return new Shape(builder.Detach());
    }

    private static Vector2[] Points(float[] xy) => xy.Chunk(2).Select(pair => new Vector2(pair[0], pair[1])).ToArray();

    private static List<Vector2> Smooth(Vector2[] points, bool closed)
    {
        const int steps = 14;
        var curve = new List<Vector2>();
        for (int i = 0; i < points.Length - (closed ? 0 : 1); i++)
        {
            var (a, b, c, d) = (Point(i - 1), Point(i), Point(i + 1), Point(i + 2));
            for (int step = 0; step < steps && b != c; step++)
            {
                float t = (float)step / steps;
                curve.Add(b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))));
            }
        }

        if (!closed)
        {
            curve.Add(points[^1]);
        }

        return curve;

        Vector2 Point(int i) => points[closed ? (i + points.Length) % points.Length : Math.Clamp(i, 0, points.Length - 1)];
    }
}
