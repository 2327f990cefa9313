namespace Pexlor.Engine;

/// <summary>Small sums on colours.</summary>
public static class ColorExtensions
{
    /// <summary>The colour with its opacity multiplied by a share from 0 to 1.</summary>
    public static SKColor Faded(this SKColor color, float share) =>
        color.WithAlpha((byte)MathF.Round(color.Alpha * Math.Clamp(share, 0, 1)));
}
