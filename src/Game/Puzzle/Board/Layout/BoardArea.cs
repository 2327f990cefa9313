/*
 * Derives centre, size and hit tests from two corners; Clamp and Contains rely on Min not
 * exceeding Max on either axis.
 */
namespace Pexlor;

/// <summary>A rectangle in board units, y up.</summary>
public readonly record struct BoardArea(Vector2 Min, Vector2 Max)
{
    public Vector2 Centre => (Min + Max) / 2;

    public Vector2 Size => Max - Min;

    public static BoardArea Around(Vector2 centre, Vector2 size) => new(centre - size / 2, centre + size / 2);

    /// <summary>
    /// From (0, 0) to (4, 2), the point (5, 1) becomes (4, 1).
    /// </summary>
    public Vector2 Clamp(Vector2 point) => Vector2.Min(Vector2.Max(point, Min), Max);

    public BoardArea Towards(BoardArea other, float share) => new(Vector2.Lerp(Min, other.Min, share), Vector2.Lerp(Max, other.Max, share));

    /// <summary>The smallest area that holds both.</summary>
    public BoardArea With(BoardArea other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>
    /// Edges count as inside, because Clamp leaves a point on them unchanged.
    /// </summary>
    public bool Contains(Vector2 point) => Clamp(point) == point;
}
