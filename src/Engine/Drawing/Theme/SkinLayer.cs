namespace Pexlor.Engine;

/// <summary>One rounded rectangle of a skin, filled from top to bottom with evenly spread colours.</summary>
public sealed record SkinLayer(float Radius, SKColor[] Fill)
{
    /// <summary>Distance of each side from the element's rectangle; negative grows.</summary>
    public SKRect Inset { get; init; }

    public Line Border { get; init; }

    public Line Highlight { get; init; }

    public Shadow Shadow { get; init; }

    public SKRect Within(SKRect rect) =>
        new(rect.Left + Inset.Left, rect.Top + Inset.Top, rect.Right - Inset.Right, rect.Bottom - Inset.Bottom);

    internal SkinLayer Towards(SkinLayer other, float share)
    {
        return other with
        {
            Fill = Fill.Length == 0 ? other.Fill : [.. other.Fill.Select((color, i) => Tweens.Mix(Fill[Math.Min(i, Fill.Length - 1)], color, share))],
            Inset = new SKRect(
                Mix(Inset.Left, other.Inset.Left), Mix(Inset.Top, other.Inset.Top), Mix(Inset.Right, other.Inset.Right), Mix(Inset.Bottom, other.Inset.Bottom)),
            Shadow = new Shadow(Mix(Shadow.Y, other.Shadow.Y), Mix(Shadow.Blur, other.Shadow.Blur), Tweens.Mix(Shadow.Color, other.Shadow.Color, share)),
        };

        float Mix(float from, float to) => float.Lerp(from, to, share);
    }
}
