namespace Pexlor.Engine;

/// <summary>Paints the developer's <see cref="Overlays"/>.</summary>
internal static class OverlayPainter
{
    private const float PixelsPerMillisecond = 3;
    private const float Budget = 1000f / 60;
    private static readonly float[] Milliseconds = new float[120];
    private static int next;

    public static SKRect ChartArea { get; } = SKRect.Create(8, 8, 240, 100);

    public static void Paint(SKCanvas canvas, Overlays overlays, TimeSpan frameTime)
    {
        Milliseconds[next] = (float)frameTime.TotalMilliseconds;
        next = (next + 1) % Milliseconds.Length;
        if ((overlays & Overlays.Rectangles) != 0)
        {
            PaintBoxes(canvas, _ => true, SKColors.Cyan.WithAlpha(170), width: 1);
        }

        if ((overlays & Overlays.HitAreas) != 0)
        {
            PaintBoxes(canvas, node => HitTest.TakesPointer(node) && !HitTest.IsCovered(node), SKColors.Red, width: 3);
        }

        if ((overlays & Overlays.FrameTimes) != 0)
        {
            PaintChart(canvas);
        }
    }



    private static void PaintBoxes(SKCanvas canvas, Func<Node, bool> wanted, SKColor color, float width)
    {
        using var paint = new SKPaint { Color = color, IsStroke = true, StrokeWidth = width };
        foreach (var node in Scene.All().Where(node => node.IsActive && wanted(node) && Mask.Shows(node)))
        {
            var (min, max) = node.PixelBounds;
            canvas.DrawRect(new SKRect(min.X, min.Y, max.X, max.Y), paint);
        }
    }

    private static void PaintChart(SKCanvas canvas)
    {
        using var paint = new SKPaint { Color = SKColors.Black };
        canvas.DrawRect(ChartArea, paint);
        for (var i = 0; i < Milliseconds.Length; i++)
        {
            var time = Milliseconds[(next + i) % Milliseconds.Length];
            var height = Math.Min(ChartArea.Height, time * PixelsPerMillisecond);
            paint.Color = time > Budget ? SKColors.OrangeRed : SKColors.LimeGreen;
            canvas.DrawRect(ChartArea.Left + (2 * i), ChartArea.Bottom - height, 2, height, paint);
        }

        var style = new TextStyle(14, 600, SKColors.White);
        var words = new ShapedText($"draw {Milliseconds.Average():F1} ms, worst {Milliseconds.Max():F1} ms", style.Weight);
        TextPainter.Paint(canvas, new TextLayout(words, style.Size), style, style.Color, ChartArea.Location + new SKPoint(6, 4));
    }
}
