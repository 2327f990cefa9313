namespace Pexlor.Engine;

/// <summary>Shows a <see cref="Engine.Texture"/> or a part of it; nothing while it has none. It never disposes the texture.</summary>
public sealed class RawImage : CachedGraphic
{
    private static readonly SKPaint DirectPaint = new();
    private static readonly SKSamplingOptions Mipmapped = new(SKFilterMode.Linear, SKMipmapMode.Nearest);
    private SKRect part;

    public Texture? Texture { get; set => Change(ref field, value); }

    /// <summary>The part to show, as shares of the texture from its upper left corner.</summary>
    public SKRect Source { get; set => Change(ref field, value); } = new(0, 0, 1, 1);

    public PictureFit Fit { get; set => Change(ref field, value); }

    /// <summary>Which part stays when covering cuts the picture: (0, 0) keeps the upper left, (1, 1) the lower right.</summary>
    public Vector2 Focus { get; set => Change(ref field, value); } = new(0.5f);

    public float Radius { get; set => Change(ref field, value); }

    /// <summary>Keeps a copy at the size shown, which makes scrolling cheap. Switch it off for a picture that zooms or pans.</summary>
    public bool Cached { get; set => Change(ref field, value); } = true;

    protected override Look Look => new(typeof(RawImage), Texture!.Id, Radius, part);

    protected override bool HasOwnLook => true;

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (Texture is not { IsDisposed: false } texture || rect.Width <= 0 || rect.Height <= 0)
        {
            return;
        }

        part = SKMatrix.CreateScale(texture.Width, texture.Height).MapRect(Source);
        if (Fit == PictureFit.Contain)
        {
            rect = rect.AspectFit(part.Size);
        }
        else if (Fit == PictureFit.Cover)
        {
            var size = part.AspectFit(rect.Size).Size;
            part = SKRect.Create(part.Left + ((part.Width - size.Width) * Focus.X), part.Top + ((part.Height - size.Height) * Focus.Y), size.Width, size.Height);
        }

        var pixels = canvas.TotalMatrix.MapRect(rect);
        if (Cached && pixels.Width * pixels.Height <= 1.1f * Screen.Width * Screen.Height)
        {
            base.Draw(canvas, rect);
            return;
        }

        Tint(canvas, Color.WithAlpha(255));
        Round(canvas, rect, Radius);
        DirectPaint.Color = SKColors.White.WithAlpha(FadedColor.Alpha);
        DirectPaint.IsAntialias = canvas.TotalMatrix.SkewX != 0;
        canvas.DrawImage(texture.Image, part, rect, pixels.Width * 2 < part.Width ? Mipmapped : Resampler.Linear, DirectPaint);
    }

    internal static void PaintPicture(SKCanvas canvas, Texture texture, SKRect part, SKRect rect, float radius)
    {
        Round(canvas, rect, radius);
        Resampler.Draw(canvas, texture.Image, part, rect);
    }

    protected override void Paint(SKCanvas canvas, SKRect rect, SKColor color)
    {
        Tint(canvas, color);
        PaintPicture(canvas, Texture!, part, rect, Radius);
    }

    private static void Round(SKCanvas canvas, SKRect rect, float radius)
    {
        if (radius > 0)
        {
            using var shape = new SKRoundRect(rect, Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2));
            canvas.ClipRoundRect(shape, antialias: true);
        }
    }
}
