namespace Pexlor.Studio;

/// <summary>The rim of one piece in board units: a start point, then control, control and end of each cubic curve.</summary>
internal sealed class Outline
{
    /// <summary>Points are stored as whole numbers of this many steps to the unit.</summary>
    private const float Steps = 32;

    private readonly Vector2[] points;
    private readonly Vector2 min;
    private readonly Vector2 max;

    public Outline(Vector2[] curves)
    {
        points = [.. curves.Select(point => Vector2.Round(point * Steps) / Steps)];
        var rim = Rim().ToList();
        min = Vector2.Round(rim.Aggregate(Vector2.Min) * Steps, MidpointRounding.ToNegativeInfinity) / Steps;
        max = Vector2.Round(rim.Aggregate(Vector2.Max) * Steps, MidpointRounding.ToPositiveInfinity) / Steps;
    }

    public Vector2 Centre => (min + max) / 2;

    /// <summary>Writes the number of points, the two corners of the bounds and the points, all as 16-bit numbers.</summary>
    public void Write(BinaryWriter writer)
    {
        writer.Write((short)points.Length);
        foreach (var point in (Vector2[])[min, max, .. points])
        {
            writer.Write((short)(point.X * Steps));
            writer.Write((short)(point.Y * Steps));
        }
    }

    private IEnumerable<Vector2> Rim()
    {
        const int samples = 64;
        for (var start = 0; start + 3 < points.Length; start += 3)
        {
            for (var sample = 0; sample < samples; sample++)
            {
                var t = (float)sample / samples;
                Vector2 Between(Vector2 from, Vector2 to) => from + (to - from) * t;
                var middle = Between(points[start + 1], points[start + 2]);
                yield return Between(
                    Between(Between(points[start], points[start + 1]), middle),
                    Between(middle, Between(points[start + 2], points[start + 3])));
            }
        }
    }
}
