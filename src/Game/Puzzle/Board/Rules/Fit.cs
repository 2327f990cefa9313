namespace Pexlor;

/// <summary>The geometric tests that every join and lock rests on.</summary>
public static class Fit
{
    public const int JoinDistance = 7;
    public const int LockDistance = 2;

    /// <summary>Whether two values, rounded to whole units, are less than a distance apart.</summary>
    public static bool MakeApprox(float a, float b, int dist) => Math.Abs(MathF.Round(a) - MathF.Round(b)) < Math.Max(dist, 1);

    /// <summary>Whether two pieces are turned alike and lie to each other as they do in the picture.</summary>
    public static bool CheckPosition(PiceDetails one, PiceDetails two, int dist) =>
        one.Turns == two.Turns
        && MakeApprox(one._DummyPosition - two._DummyPosition, QuarterTurns.Rotate(one.Position - two.Position, -one.Turns), dist);

    public static bool IsAtPlace(PiceDetails piece) => piece.Turns == 0 && MakeApprox(piece.Position, piece._DummyPosition, LockDistance);

    private static bool MakeApprox(Vector2 a, Vector2 b, int dist) => MakeApprox(a.X, b.X, dist) && MakeApprox(a.Y, b.Y, dist);
}
