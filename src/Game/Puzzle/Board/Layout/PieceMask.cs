namespace Pexlor;

/// <summary>The shape of one piece, kept as an outline in board units around the centre of its bounds, y up.</summary>
public sealed class PieceMask(Vector2[] curves, Vector2 size)
{
    private const int StepsPerCurve = 8;

    /// <summary>The piece's size on the board, knobs included.</summary>
    public Vector2 Size => size;

    /// <summary>The closed outline: a start point, then control, control and end of each cubic curve.</summary>
    public ReadOnlySpan<Vector2> Curves => curves;

    /// <summary>The outline as a closed chain of short straight lines.</summary>
    public Vector2[] Rim => field ??= Flatten();

    /// <summary>The same shape with each axis multiplied by 1 or -1.</summary>
    public PieceMask Mirrored(Vector2 signs) =>
        signs == Vector2.One ? this : new(Array.ConvertAll(curves, point => point * signs), size);

    /// <summary>Whether a point, measured from the piece's centre, lies on the piece.</summary>
    public bool Contains(Vector2 point)
    {
        if (Math.Abs(point.X) > size.X / 2 || Math.Abs(point.Y) > size.Y / 2)
        {
            return false;
        }

        var inside = false;
        var from = Rim[^1];
        foreach (var to in Rim)
        {
            if (from.Y > point.Y != to.Y > point.Y && point.X < float.Lerp(from.X, to.X, (point.Y - from.Y) / (to.Y - from.Y)))
            {
                inside = !inside;
            }

            from = to;
        }

        return inside;
    }

    /// <summary>How far a point, measured from the piece's centre, is from the outline.</summary>
    public float DistanceToRim(Vector2 point)
    {
        var nearest = float.MaxValue;
        var from = Rim[^1];
        foreach (var to in Rim)
        {
            var line = to - from;
            var along = Math.Clamp(Vector2.Dot(point - from, line) / line.LengthSquared(), 0, 1);
            nearest = Math.Min(nearest, Vector2.Distance(point, from + line * along));
            from = to;
        }

        return nearest;
    }

    /// <summary>The outline for a canvas (y down), with the piece's centre at the given pixel.</summary>
    public SKPath ToPath(float pixelsPerUnit = 1, SKPoint centre = default)
    {
        SKPoint At(int index) => new(centre.X + curves[index].X * pixelsPerUnit, centre.Y - curves[index].Y * pixelsPerUnit);

        using var builder = new SKPathBuilder();
        builder.MoveTo(At(0));
        for (var index = 1; index < curves.Length; index += 3)
        {
            builder.CubicTo(At(index), At(index + 1), At(index + 2));
        }

        builder.Close();
        return builder.Detach();
    }

    /// <summary>The shape as an alpha picture of any density, centred in the smallest whole number of pixels.</summary>
    public SKBitmap Draw(float pixelsPerUnit = 1)
    {
        var width = (int)MathF.Ceiling(size.X * pixelsPerUnit);
        var height = (int)MathF.Ceiling(size.Y * pixelsPerUnit);
        var bitmap = new SKBitmap(width, height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        using var path = ToPath(pixelsPerUnit, new SKPoint(width / 2f, height / 2f));
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear();
        canvas.DrawPath(path, paint);
        return bitmap;
    }

    private Vector2[] Flatten()
    {
        var points = new Vector2[curves.Length / 3 * StepsPerCurve];
        for (var index = 0; index < points.Length; index++)
        {
            var curve = curves.AsSpan(index / StepsPerCurve * 3, 4);
            var t = (float)(index % StepsPerCurve) / StepsPerCurve;
            var u = 1 - t;
            points[index] = u * u * u * curve[0] + 3 * u * u * t * curve[1] + 3 * u * t * t * curve[2] + t * t * t * curve[3];
        }

        return points;
    }
}
