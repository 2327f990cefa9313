using System.Runtime.InteropServices;

namespace Pexlor.Engine;

/// <summary>Plays a recorded frame onto a surface in memory in horizontal bands, which all free cores share.</summary>
internal sealed partial class BandPainter : IThreadPoolWorkItem
{
    // A band this small stays in a core's cache from the first stroke to the last, and so does a layer that fades in it.
    private const int MostPixelsInBand = 200_000;
    private const int MostBands = 80;

    private static readonly int Cores = Math.Min(Environment.ProcessorCount, 8);

    private readonly SKPictureRecorder recorder = new();
    private readonly SKPixmap pixels = new();
    private readonly SKSurface?[] views = new SKSurface?[MostBands];
    private readonly CountdownEvent unfinished = new(0);
    private (nint Address, SKImageInfo Info, int RowBytes) viewed;
    private nint picture;
    private SKRectI area;
    private int bands;
    private int unclaimed;

    public static bool CanPaint(SKSurface surface) => Cores > 1 && surface.Context is null;

    /// <summary>Graphics draw into this canvas on the main thread; only the finished recording is shared between threads.</summary>
    public SKCanvas Begin(SKRectI bounds) => recorder.BeginRecording(bounds);

    public void Finish(SKSurface surface, SKRectI changed)
    {
        (picture, area) = (EndRecording(recorder.Handle), changed);
        View(surface);
        bands = Math.Clamp(area.Width * area.Height / MostPixelsInBand, Cores, MostBands);
        unfinished.Reset(bands);
        Volatile.Write(ref unclaimed, bands);
        for (var helpers = Cores - 1; helpers > 0; helpers--)
        {
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        }

        // The main thread takes bands too, so a pool that is busy decoding pictures never holds up a frame.
        Execute();
        unfinished.Wait();
        Release(picture);
    }

    public void Execute()
    {
        while (Interlocked.Decrement(ref unclaimed) is >= 0 and var band)
        {
            var canvas = views[band]!.Canvas;
            canvas.Save();
            canvas.ClipRect(new SKRect(area.Left, area.Top + (area.Height * band / bands), area.Right, area.Top + (area.Height * (band + 1) / bands)));
            DrawPicture(canvas.Handle, picture, matrix: 0, paint: 0);
            canvas.Restore();
            unfinished.Signal();
        }
    }

    // The recording is held by its bare handle, because the library's wrapper for it would be garbage in every frame.
    [LibraryImport("libSkiaSharp", EntryPoint = "sk_picture_recorder_end_recording")]
    private static partial nint EndRecording(nint recorder);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_canvas_draw_picture")]
    private static partial void DrawPicture(nint canvas, nint picture, nint matrix, nint paint);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_picture_unref")]
    private static partial void Release(nint picture);

    private void View(SKSurface surface)
    {
        // The bands write past the surface, so a stroke that changes nothing first makes it part from any snapshot that shares its pixels.
        surface.Canvas.Save();
        surface.Canvas.ClipRect(SKRect.Create(area.Left, area.Top, 1, 1));
        surface.Canvas.DrawColor(SKColors.Black, SKBlendMode.DstOver);
        surface.Canvas.Restore();

        surface.PeekPixels(pixels);
        var memory = (pixels.GetPixels(), pixels.Info, pixels.RowBytes);
        if (memory == viewed)
        {
            return;
        }

        viewed = memory;
        for (var band = 0; band < views.Length; band++)
        {
            views[band]?.Dispose();
            views[band] = SKSurface.Create(viewed.Info, viewed.Address, viewed.RowBytes);
        }
    }
}
