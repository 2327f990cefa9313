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
}
