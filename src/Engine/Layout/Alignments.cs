namespace Pexlor.Engine;

/// <summary>Turns an <see cref="Alignment"/> into numbers.</summary>
internal static class Alignments
{
    /// <summary>The share of spare room that goes to the left and to the top.</summary>
    public static Vector2 Bias(this Alignment place) => new((int)place % 3 / 2f, (int)place / 3 / 2f);
}
