/*
 * Strokes the whole track first, then lays the arc for Share over it.
 */
namespace Pexlor;

/// <summary>A ring that fills clockwise from its top, with round ends.</summary>
public sealed class ProgressRing : Graphic
{
    private readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };

    public float Share { get; set => Change(ref field, value); }

    public float Thickness { get; set => Change(ref field, value); }

    public SKColor Track { get; set => Change(ref field, value); }

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        // A stroke straddles its path, so without this inset half the thickness would fall outside
        // the rectangle.
        rect.Inflate(-Thickness / 2, -Thickness / 2);
        paint.StrokeWidth = Thickness;
        paint.Color = Track;
        canvas.DrawOval(rect, paint);
        paint.Color = Color;
        // Skia measures clockwise from three o'clock; a Share of 0.25 sweeps 90 degrees.
        canvas.DrawArc(rect, -90, 360 * Share, useCenter: false, paint);
    }

    protected override void Destroyed() => paint.Dispose();
}
