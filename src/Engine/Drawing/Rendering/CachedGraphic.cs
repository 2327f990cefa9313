namespace Pexlor.Engine;

/// <summary>A graphic that is costly to paint, and therefore painted once at the window's resolution and then copied.</summary>
/// <remarks>While it grows or shrinks the old pixels are stretched; it is painted anew when it has come to rest.</remarks>
public abstract class CachedGraphic : Graphic
{
    private const long MostPixels = 40_000_000;

    private RasterKey shown;
    private float lastScale;
    private long lastScaleFrame;

    /// <summary>What <see cref="Paint"/> would show now, apart from size and colour.</summary>
    protected abstract Look Look { get; }

    /// <summary>Whether nobody else can want the old pixels once the look or size changes.</summary>
    protected virtual bool HasOwnLook => false;

    /// <summary>How far <see cref="Paint"/> reaches beyond the rectangle it is given.</summary>
    protected virtual float Margin => Overhang;

    /// <summary>The colour with <see cref="Graphic.Alpha"/>, which these graphics apply themselves to spare the renderer a layer.</summary>
    protected SKColor FadedColor => Color.Faded(Alpha);

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (rect.Width <= 0 || rect.Height <= 0)
        {
            return;
        }

        var scale = ChooseScale(canvas.TotalMatrix);
        var width = Math.Max(1, (int)MathF.Round(rect.Width * scale));
        var height = Math.Max(1, (int)MathF.Round(rect.Height * scale));
        var sliced = (2 * MathF.Ceiling(EndWidth(height / scale) * scale)) + Raster.SliceWidth;
        var key = new RasterKey(Look, new SKSizeI((int)Math.Min(width, sliced), height), scale, Color.WithAlpha(255));
        if ((long)key.Size.Width * height > MostPixels)
        {
            Paint(canvas, rect, FadedColor);
            return;
        }

        if (HasOwnLook && key != shown)
        {
            RasterCache.Remove(shown);
        }

        shown = key;
        var raster = RasterCache.Find(key) ?? RasterCache.Add(key, Rasterise(key));
        raster.Draw(canvas, rect, width, FadedColor.Alpha);
    }

    /// <summary>Paints the look. The opacity of <see cref="Graphic.Color"/> is applied later and is not part of the colour given.</summary>
    protected abstract void Paint(SKCanvas canvas, SKRect rect, SKColor color);

    /// <summary>For a look whose middle is the same in every column, the width of its ends; one bitmap then serves all widths.</summary>
    protected virtual float EndWidth(float height) => float.PositiveInfinity;

    protected override void Destroyed()
    {
        if (HasOwnLook)
        {
            RasterCache.Remove(shown);
        }
    }

    /// <summary>Multiplies what is drawn until the canvas is restored with a colour.</summary>
    protected static void Tint(SKCanvas canvas, SKColor color)
    {
        if (color != SKColors.White)
        {
            using var filter = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
            using var paint = new SKPaint { ColorFilter = filter };
            canvas.SaveLayer(paint);
        }
    }

    private Raster Rasterise(RasterKey key)
    {
        // Pixels that are known to be opaque are copied instead of blended.
        var margin = IsOpaque ? 0 : (int)MathF.Ceiling(Margin * key.Scale) + 1;
        var format = Texture.Format(key.Size.Width + (2 * margin), key.Size.Height + (2 * margin));
        var image = Offscreen.Paint(IsOpaque ? format.WithAlphaType(SKAlphaType.Opaque) : format, canvas =>
        {
            canvas.Translate(margin, margin);
            canvas.Scale(key.Scale);
            Paint(canvas, new SKRect(0, 0, key.Size.Width / key.Scale, key.Size.Height / key.Scale), key.Tint);
        });
        return new Raster(image, key.Size, margin);
    }

    private float ChooseScale(in SKMatrix matrix)
    {
        var wanted = Math.Max(new Vector2(matrix.ScaleX, matrix.SkewY).Length(), new Vector2(matrix.SkewX, matrix.ScaleY).Length());
        wanted = Math.Max(MathF.Round(wanted, 4), 0.0001f);
        if (wanted != lastScale)
        {
            (lastScale, lastScaleFrame) = (wanted, Renderer.Frame);
        }

        var unit = MathF.Round(Renderer.UnitScale, 4);
        if (wanted == shown.Scale || wanted == unit || Renderer.IsExact || Renderer.Frame > lastScaleFrame + 1)
        {
            return wanted;
        }

        Renderer.DrawAgain(this);
        var held = Math.Max(shown.Scale, unit);
        return wanted > held * 1.5f ? wanted : held;
    }
}
