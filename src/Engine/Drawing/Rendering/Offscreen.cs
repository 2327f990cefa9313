namespace Pexlor.Engine;

/// <summary>Paints the pictures that a frame waits for; all cores share a large one.</summary>
/// <remarks>Fresh memory is cleared although it is clear: a page that is read before it is written is mapped twice, which halts every core.</remarks>
internal static class Offscreen
{
    private static readonly int Bands = Math.Min(Environment.ProcessorCount, 8);

    /// <summary>A new picture on a clear ground. <paramref name="draw"/> itself runs once, on the calling thread.</summary>
    public static SKImage Paint(SKImageInfo format, Action<SKCanvas> draw)
    {
        var (width, height) = (format.Width, format.Height);
        using var surface = SKSurface.Create(format);
        if ((long)width * height <= Renderer.PixelsWorthSharing)
        {
            surface.Canvas.Clear();
            draw(surface.Canvas);
            surface.Canvas.RestoreToCount(1);
            return surface.Snapshot();
        }

        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(format.Rect));
        using var recording = recorder.EndRecording();
        using var pixels = surface.PeekPixels();
        Parallel.For(0, Bands, band =>
        {
            using var view = SKSurface.Create(pixels);
            view.Canvas.ClipRect(new SKRect(0, height * band / Bands, width, height * (band + 1) / Bands));
            view.Canvas.Clear();
            view.Canvas.DrawPicture(recording);
        });
        return surface.Snapshot();
    }
}
