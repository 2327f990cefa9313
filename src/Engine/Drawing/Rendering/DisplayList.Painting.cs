namespace Pexlor.Engine;

// Playing the list onto a canvas.
internal sealed partial class DisplayList
{
    private static readonly SKPaint FadePaint = new();
    private static readonly SKRoundRect ClipShape = new();

    /// <summary>Draws the items that touch an area of pixels.</summary>
    public void Paint(SKCanvas canvas, SKRect area)
    {
        var ground = GroundOf(area);
        if (ground is null)
        {
            canvas.Clear(SKColors.Black);
        }

        Paint(canvas, area, ground ?? 0, Count, SKMatrix.Identity);
    }

    /// <summary>Draws a range of items into a picture of their own, which covers <paramref name="area"/>.</summary>
    public Texture Picture(SKRectI area, int from, int to) =>
        new(Offscreen.Paint(Texture.Format(area.Width, area.Height), canvas => Paint(canvas, area, from, to, SKMatrix.CreateTranslation(-area.Left, -area.Top))));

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

    private static void BeginDoubling(SKCanvas canvas)
    {
        // Skia keeps every layer that has passed through a filter for as long as the filter lives, so none is used twice.
        using var doubling = SKImageFilter.CreateMatrix(SKMatrix.CreateScale(2, 2), SKSamplingOptions.Default);
        using var paint = new SKPaint { ImageFilter = doubling };
        canvas.SaveLayer(paint);
    }

    /// <summary>The frontmost item that hides everything before it in an area, if there is one.</summary>
    private int? GroundOf(SKRect area)
    {
        int? ground = null;
        for (var i = 0; i < Count; i = items[i].End)
        {
            ref var item = ref items[i];
            if (item is { Source: Graphic { IsOpaque: true }, Amount: 1, Matrix.SkewX: 0 } && SKRect.Inflate(item.Matrix.MapRect(item.Rect), 0.01f, 0.01f).Contains(area))
            {
                ground = i;
            }
        }

        return ground;
    }

    /// <param name="view">From the window's pixels to those of the canvas.</param>
    private void Paint(SKCanvas canvas, SKRect area, int from, int to, SKMatrix view)
    {
        for (var i = from; i < to; i = items[i].End)
        {
            ref var item = ref items[i];
            if (!item.Bounds.IntersectsWith(area))
            {
                continue;
            }

            canvas.SetMatrix(item.Matrix.PostConcat(view));
            if (item.Kind == DisplayKind.Draw)
            {
                Draw(canvas, (Graphic)item.Source!, item.Rect);
            }
            else
            {
                PaintGroup(canvas, area, i, view);
            }
        }
    }

    private void PaintGroup(SKCanvas canvas, SKRect area, int index, SKMatrix view)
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
        else if (item.Kind == DisplayKind.Draft && !Renderer.IsExact)
        {
            BeginDoubling(canvas);
            view = view.PreConcat(SKMatrix.CreateScale(0.5f, 0.5f));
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

        Paint(canvas, area, index + 1, item.End, view);
        canvas.RestoreToCount(saved);
    }
}
