namespace Pexlor;

/// <summary>Exact arithmetic on turns of 90 degrees, counted anticlockwise.</summary>
public static class QuarterTurns
{
    public static int Normalise(int turns) => turns & 3;

    /// <summary>The quarter turn nearest to an angle in degrees.</summary>
    public static int FromAngle(float degrees) => Normalise((int)MathF.Round(degrees / 90));

    public static Vector2 Rotate(Vector2 vector, int turns) => Normalise(turns) switch
    {
        0 => vector,
        1 => new(-vector.Y, vector.X),
        2 => -vector,
        _ => new(vector.Y, -vector.X),
    };
}
