namespace Pexlor.Engine;

/// <summary>How words look. Outline and shadow are given for <paramref name="Size"/> and scale with the letters.</summary>
public sealed record TextStyle(float Size, int Weight, SKColor Color)
{
    internal static readonly TextStyle Plain = new(28, 500, SKColors.Black);

    /// <summary>Extra room after each letter, as a share of the size.</summary>
    public float Spacing { get; init; }

    public Line Outline { get; init; }

    public Shadow Shadow { get; init; }
}
