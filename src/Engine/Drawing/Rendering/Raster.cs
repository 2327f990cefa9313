namespace Pexlor.Engine;

/// <summary>A look painted once into pixels, to be copied in every later frame.</summary>
internal sealed class Raster(SKImage image, SKSizeI body, int margin) : IDisposable
{
    /// <summary>The columns in the middle of a sliced raster, which are stretched to any width.</summary>
    public const int SliceWidth = 4;

    private static readonly SKPaint Paint = new();

    public long Bytes { get; } = 4L * image.Width * image.Height;

    public long LastUsed { get; set; }

    /// <summary>Draws it over a rectangle that is <paramref name="width"/> of the raster's pixels wide.</summary>
    public void Draw(SKCanvas canvas, SKRect rect, int width, byte alpha)
    {
        var matrix = canvas.TotalMatrix;
        var oneToOne = matrix is { SkewX: 0, SkewY: 0 }
            && Math.Abs((rect.Width * matrix.ScaleX) - width) <= 0.6f
            && Math.Abs((rect.Height * matrix.ScaleY) - body.Height) <= 0.6f;
        if (oneToOne)
        {
            // On whole pixels the copy is both sharp and several times as fast.
            var corner = matrix.MapPoint(rect.Location);
            canvas.SetMatrix(SKMatrix.CreateTranslation(MathF.Floor(corner.X + 0.499f), MathF.Floor(corner.Y + 0.499f)));
        }
        else
        {
            canvas.Concat(SKMatrix.CreateScaleTranslation(rect.Width / width, rect.Height / body.Height, rect.Left, rect.Top));
        }

        Paint.Color = SKColors.White.WithAlpha(alpha);
        var sampling = oneToOne ? SKSamplingOptions.Default : Resampler.Linear;
        if (width == body.Width)
        {
            canvas.DrawImage(image, -margin, -margin, sampling, Paint);
        }
        else
        {
            var (middle, extra) = (margin + (body.Width / 2), width - body.Width);
            DrawColumns(canvas, 0, middle - 1, 0, 0, sampling);
            DrawColumns(canvas, middle - 1, middle + 1, 0, extra, sampling);
            DrawColumns(canvas, middle + 1, image.Width, extra, extra, sampling);
        }

        canvas.SetMatrix(matrix);
    }

    public void Dispose() => image.Dispose();

    private void DrawColumns(SKCanvas canvas, int left, int right, int moveLeft, int moveRight, SKSamplingOptions sampling) => canvas.DrawImage(
        image,
        new SKRect(left, 0, right, image.Height),
        new SKRect(left + moveLeft - margin, -margin, right + moveRight - margin, image.Height - margin),
        sampling,
        Paint);
}
