namespace Pexlor.Studio;

/// <summary>One stroke of the die between two pieces: a gently curved side with a knob. Lengths are shares of a cell.</summary>
internal readonly record struct EdgeShape(float Shift, float Size, float Width, float Lean, float Bow, float Sway)
{
    // The left half of a knob from its foot to its crown, as cubic curves; the right half mirrors it.
    private static readonly Vector2[] HalfKnob =
    [
        new(-0.095f, -0.055f), new(-0.08f, 0.02f),
        new(-0.068f, 0.075f), new(-0.138f, 0.085f), new(-0.138f, 0.155f),
        new(-0.138f, 0.215f), new(-0.075f, 0.25f),
    ];

    private static readonly Vector2[] Knob =
        [.. HalfKnob, new(0, 0.25f), .. Enumerable.Reverse(HalfKnob).Select(point => point with { X = -point.X })];

    public static EdgeShape Draw(Random random)
    {
        float Around(float middle, float reach) => middle + reach * (2 * random.NextSingle() - 1);
        return new(
            Shift: Around(0, 0.055f),
            Size: Around(1, 0.07f),
            Width: Around(1.02f, 0.08f),
            Lean: Around(0, 0.16f),
            Bow: Around(-0.008f, 0.018f),
            Sway: Around(0, 0.022f));
    }

    /// <summary>The stroke as a chain of cubic curves, both ends included; the knob stands to the left, or to the right for a negative height.</summary>
    public Vector2[] Trace(Vector2 from, Vector2 to, float height)
    {
        var along = Vector2.Normalize(to - from);
        var across = new Vector2(-along.Y, along.X) * height;
        var foot = Vector2.Lerp(from, to, 0.5f + Shift) + across * Bow;

        List<Vector2> points = [from, Vector2.Lerp(from, to, 0.18f) + across * (Sway - 0.028f)];
        foreach (var point in Knob)
        {
            points.Add(foot + (along * Math.Abs(height) * (point.X * Width + point.Y * Lean) + across * point.Y) * Size);
        }

        points.Add(Vector2.Lerp(from, to, 0.82f) + across * (-Sway - 0.028f));
        points.Add(to);
        return [.. points];
    }
}
