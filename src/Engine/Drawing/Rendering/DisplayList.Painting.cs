namespace Pexlor.Engine;

// Playing the list onto a canvas.
internal sealed partial class DisplayList
{
    private static readonly SKPaint FadePaint = new();
    private static readonly SKRoundRect ClipShape = new();

    /// <summary>Draws the items that touch an area of pixels.</summary>
    public void Paint(SKCanvas canvas, SKRect area) => Paint(canvas, area, FirstVisibleIn(area), Count, default);

    /// <summary>Draws a range of items into a picture of their own, which covers <paramref name="area"/>.</summary>
    public Texture Picture(SKRectI area, int from, int to) =>
        new(Offscreen.Paint(Texture.Format(area.Width, area.Height), canvas => Paint(canvas, area, from, to, area.Location)));

    private static void Place(SKCanvas canvas, SKMatrix matrix, SKPoint origin)
    {
        matrix.TransX -= origin.X;
        matrix.TransY -= origin.Y;
        canvas.SetMatrix(matrix);
    }

    private static void Draw(SKCanvas canvas, Graphic graphic, SKRect rect)
    {
        var saved = canvas.Save();
        try
        {
            graphic.Draw(canvas, rect);
        }
        catch (Exception error)
        {
            Runtime.Fault(graphic, error);
        }

        canvas.RestoreToCount(saved);
    }

    /// <summary>The frontmost item that hides everything before it in an area; otherwise the first.</summary>
    private int FirstVisibleIn(SKRect area)
    {
        var first = 0;
        for (var i = 0; i < Count; i = items[i].End)
        {
            ref var item = ref items[i];
            if (item is { Source: Graphic { IsOpaque: true }, Amount: 1, Matrix.SkewX: 0 } && SKRect.Inflate(item.Matrix.MapRect(item.Rect), 0.01f, 0.01f).Contains(area))
            {
                first = i;
            }
        }

        return first;
    }

    private void Paint(SKCanvas canvas, SKRect area, int from, int to, SKPoint origin)
    {
        for (var i = from; i < to; i = items[i].End)
        {
            ref var item = ref items[i];
            if (!item.Bounds.IntersectsWith(area))
            {
                continue;
            }

            Place(canvas, item.Matrix, origin);
            if (item.Kind == DisplayKind.Draw)
            {
                Draw(canvas, (Graphic)item.Source!, item.Rect);
            }
            else
            {
                PaintGroup(canvas, area, i, origin);
            }
        }
    }

    private void PaintGroup(SKCanvas canvas, SKRect area, int index, SKPoint origin)
    {
        ref var item = ref items[index];
        if (item.Source is KeptLayer layer && layer.Kept(this, index) is { } kept)
        {
            var corner = SKRectI.Ceiling(item.Bounds, outwards: true).Location;
            canvas.DrawImage(kept.Image, corner.X, corner.Y, SKSamplingOptions.Default);
            return;
        }

        var saved = canvas.Save();
        if (item.Kind == DisplayKind.Fade)
        {
            FadePaint.Color = SKColors.White.Faded(item.Amount);
            canvas.SaveLayer(item.Bounds, FadePaint);
        }
        else if (item.Kind == DisplayKind.Clip && item.Amount > 0)
        {
            ClipShape.SetRect(item.Rect, item.Amount, item.Amount);
            canvas.ClipRoundRect(ClipShape, antialias: true);
        }
        else if (item.Kind == DisplayKind.Clip)
        {
            canvas.ClipRect(item.Rect, antialias: item.Matrix.SkewX != 0);
        }

        Paint(canvas, area, index + 1, item.End, origin);
        canvas.RestoreToCount(saved);
    }
}
