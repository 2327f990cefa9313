namespace Pexlor;

/// <summary>How a piece in the air is shown.</summary>
/// <param name="Body">The middle of its body, in board units.</param>
/// <param name="Angle">Degrees anticlockwise.</param>
/// <param name="Scale">1 is its size on the board.</param>
/// <param name="Height">From 0, lying, to 1, held.</param>
public readonly record struct PiecePose(Vector2 Body, float Angle, float Scale, float Height)
{
    /// <summary>A pose between two, turning the short way round.</summary>
    public static PiecePose Mix(PiecePose from, PiecePose to, float share) => new(
        Vector2.Lerp(from.Body, to.Body, share),
        to.Angle + MathF.IEEERemainder(from.Angle - to.Angle, 360) * (1 - share),
        float.Lerp(from.Scale, to.Scale, share),
        float.Lerp(from.Height, to.Height, share));
}
