namespace Pexlor.Engine;

/// <summary>Scales pictures without shimmer, and without the blur and the memory of mipmaps.</summary>
internal static class Resampler
{
    public static readonly SKSamplingOptions Linear = new(SKFilterMode.Linear);

    public static void Draw(SKCanvas canvas, SKImage image, SKRect source, SKRect target)
    {
        // A linear filter sees every source pixel only down to half the size, so larger steps are taken by halving.
        var pixels = canvas.TotalMatrix.MapRect(target).Size;
        if (source.Width <= Math.Max(2, pixels.Width * 2.01f) || source.Height <= Math.Max(2, pixels.Height * 2.01f))
        {
            canvas.DrawImage(image, source, target, Linear);
            return;
        }

        var half = new SKRect(0, 0, MathF.Ceiling(source.Width / 2), MathF.Ceiling(source.Height / 2));
        using var surface = SKSurface.Create(Texture.Format((int)half.Width, (int)half.Height));
        surface.Canvas.DrawImage(image, source, half, Linear);
        using var halved = surface.Snapshot();
        Draw(canvas, halved, half, target);
    }
}
