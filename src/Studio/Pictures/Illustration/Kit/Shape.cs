using static System.MathF;
using static Pexlor.Studio.Illustration.Maths;

namespace Pexlor.Studio.Illustration;

/// <summary>An outline to be filled. Shapes join with +, cut with - and overlap with &amp;.</summary>
internal sealed class Shape(SKPath path)
{
    public SKPath Path { get; } = path;

    public SKRect Bounds => Path.TightBounds;

    public static Shape operator +(Shape a, Shape b) => a.Combine(b, SKPathOp.Union);

    public static Shape operator -(Shape a, Shape b) => a.Combine(b, SKPathOp.Difference);

    public static Shape operator &(Shape a, Shape b) => a.Combine(b, SKPathOp.Intersect);

    public bool Contains(Vector2 point) => Path.Contains(point.X, point.Y);

    /// <summary>A line of this width along the outline.</summary>
    public Shape Edge(float width)
    {
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        return new Shape(pen.GetFillPath(Path, 6) ?? new SKPath());
    }

    public Shape Moved(float x, float y, float scale = 1, float degrees = 0) =>
        Transformed(SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateRotationDegrees(degrees))
            .PostConcat(SKMatrix.CreateTranslation(x, y)));

    /// <summary>The shape together with its mirror image left of the origin.</summary>
    public Shape Mirrored() => this + Transformed(SKMatrix.CreateScale(-1, 1));

    public Shape Transformed(SKMatrix matrix)
    {
        var moved = new SKPath();
        Path.Transform(matrix, moved);
        return new Shape(moved);
    }

    /// <summary>Evenly spaced places along the outline, with the way it runs there and the share of it that is behind.</summary>
    public IEnumerable<(Vector2 Place, float Degrees, float Share)> Walk(float spacing)
    {
        using var measure = new SKPathMeasure(Path, false, 4);
        do
        {
            int count = Math.Max(1, (int)Round(measure.Length / spacing));
            for (int i = 0; i < count; i++)
            {
                float share = (i + 0.5f) / count;
                if (measure.GetPositionAndTangent(share * measure.Length, out var place, out var tangent))
                {
                    yield return (new Vector2(place.X, place.Y), Degrees(new Vector2(tangent.X, tangent.Y)), share);
                }
            }
        }
        while (measure.NextContour());
    }

    private Shape Combine(Shape other, SKPathOp operation) => new(Path.Op(other.Path, operation) ?? Path);
}
