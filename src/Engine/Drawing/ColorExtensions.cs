namespace Pexlor.Engine;

/// <summary>Small sums on colours.</summary>
public static class ColorExtensions
{
    /// <summary>The colour with its opacity multiplied by a share from 0 to 1.</summary>
    public static SKColor Faded(this SKColor color, float share) =>
        color.WithAlpha((byte)MathF.Round(color.Alpha * Math.Clamp(share, 0, 1)));

    /// <summary>Multiplies channel by channel; white changes nothing.</summary>
    public static SKColor Times(this SKColor color, SKColor tint) => new(
        (byte)(color.Red * tint.Red / 255),
        (byte)(color.Green * tint.Green / 255),
        (byte)(color.Blue * tint.Blue / 255),
        (byte)(color.Alpha * tint.Alpha / 255));
}
