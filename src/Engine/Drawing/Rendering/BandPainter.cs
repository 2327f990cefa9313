namespace Pexlor.Engine;

/// <summary>Plays a recorded frame onto a surface in memory in horizontal bands, one core a band.</summary>
internal static class BandPainter
{
    private static readonly int Bands = Math.Min(Environment.ProcessorCount, 8);
    private static readonly SKPictureRecorder Recorder = new();

    public static bool CanPaint(SKSurface surface) => Bands > 1 && surface.Context is null;

    /// <summary>Graphics draw into this canvas on the main thread; only the finished recording is shared between threads.</summary>
    public static SKCanvas Begin(SKRectI bounds) => Recorder.BeginRecording(bounds);

    public static void Finish(SKSurface surface, SKRectI area)
    {
        using var picture = Recorder.EndRecording();

        // The bands write past the surface, so it must first be made to part from any snapshot that shares its pixels.
        surface.Canvas.Save();
        surface.Canvas.ClipRect(SKRect.Create(area.Left, area.Top, 1, 1));
        surface.Canvas.DrawColor(SKColors.Black.WithAlpha(1), SKBlendMode.DstOver);
        surface.Canvas.Restore();

        using var pixels = surface.PeekPixels();
        var (info, address, rowBytes) = (pixels.Info, pixels.GetPixels(), pixels.RowBytes);
        Parallel.For(0, Bands, band =>
        {
            using var view = SKSurface.Create(info, address, rowBytes);
            view.Canvas.ClipRect(new SKRect(0, area.Top + (area.Height * band / Bands), info.Width, area.Top + (area.Height * (band + 1) / Bands)));
            view.Canvas.DrawPicture(picture);
        });
    }
}
