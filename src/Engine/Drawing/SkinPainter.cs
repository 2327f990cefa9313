namespace Pexlor.Engine;

/// <summary>Paints the layers of a skin as shapes. Slow: the result belongs in a <see cref="Raster"/>.</summary>
public static class SkinPainter
{
    /// <summary>Paints a state; a <paramref name="radius"/> above 0 replaces that of every layer.</summary>
    public static void Paint(SKCanvas canvas, SkinState state, SKRect rect, float radius = 0)
    {
        foreach (var layer in state.Layers)
        {
            var area = layer.Within(rect);
            if (area.Width > 0 && area.Height > 0)
            {
                var corner = Math.Min(radius > 0 ? radius : layer.Radius, Math.Min(area.Width, area.Height) / 2);
                using var shape = new SKRoundRect(area, corner);
                PaintShadow(canvas, shape, layer.Shadow);
                PaintFill(canvas, shape, layer.Fill);
                PaintHighlight(canvas, shape, layer.Highlight);
                PaintBorder(canvas, shape, layer.Border);
            }
        }
    }

    /// <summary>The distance from either side beyond which every column of the skin looks the same.</summary>
    internal static float EndWidth(SkinState state, float height, float radius)
    {
        var width = 0f;
        for (var i = 0; i < state.Layers.Count; i++)
        {
            var layer = state.Layers[i];
            var corner = Math.Min(radius > 0 ? radius : layer.Radius, (height - layer.Inset.Top - layer.Inset.Bottom) / 2);
            width = Math.Max(width, Math.Max(layer.Inset.Left, layer.Inset.Right) + Math.Max(corner, layer.Border.Width) + layer.Shadow.Spread);
        }

        return width;
    }

    private static void PaintShadow(SKCanvas canvas, SKRoundRect shape, Shadow shadow)
    {
        if (!shadow.IsVisible)
        {
            return;
        }

        using var blur = shadow.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadow.Sigma) : null;
        using var paint = new SKPaint { Color = shadow.Color, MaskFilter = blur, IsAntialias = true };
        canvas.Save();
        canvas.Translate(0, shadow.Y);
        canvas.DrawRoundRect(shape, paint);
        canvas.Restore();
    }

    private static void PaintFill(SKCanvas canvas, SKRoundRect shape, SKColor[] fill)
    {
        if (fill.Length == 0)
        {
            return;
        }

        using var gradient = fill.Length > 1
            ? SKShader.CreateLinearGradient(new SKPoint(0, shape.Rect.Top), new SKPoint(0, shape.Rect.Bottom), fill, SKShaderTileMode.Clamp)
            : null;
        using var paint = new SKPaint { Color = gradient is null ? fill[0] : SKColors.White, Shader = gradient, IsAntialias = true };
        canvas.DrawRoundRect(shape, paint);
    }

    private static void PaintHighlight(SKCanvas canvas, SKRoundRect shape, Line highlight)
    {
        if (highlight.Width <= 0)
        {
            return;
        }

        using var lowered = new SKRoundRect(shape);
        using var paint = new SKPaint { Color = highlight.Color, IsAntialias = true };
        lowered.Offset(0, highlight.Width);
        canvas.Save();
        canvas.ClipRoundRect(lowered, SKClipOperation.Difference, antialias: true);
        canvas.DrawRoundRect(shape, paint);
        canvas.Restore();
    }

    private static void PaintBorder(SKCanvas canvas, SKRoundRect shape, Line border)
    {
        if (border.Width <= 0)
        {
            return;
        }

        using var inner = new SKRoundRect(shape);
        using var paint = new SKPaint { Color = border.Color, IsAntialias = true };
        inner.Deflate(border.Width, border.Width);
        canvas.DrawRoundRectDifference(shape, inner, paint);
    }
}
