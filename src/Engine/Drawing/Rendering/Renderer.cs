using System.Diagnostics;

namespace Pexlor.Engine;

/// <summary>Draws the scene onto a surface that keeps its pixels, repainting only what has changed since the last frame.</summary>
public static class Renderer
{
    // Below this many pixels, waking other cores costs more than it saves.
    internal const long PixelsWorthSharing = 400_000;

    private const long MostPixelsAtEase = 4_000_000;
    private const long SmallestCacheBudget = 64 << 20;

    private static readonly DamageList Damaged = new();
    private static readonly List<Graphic> Unsettled = [];
    private static readonly BandPainter Bands = new();
    private static DisplayList current = new();
    private static DisplayList previous = new();
    private static SKSurface? lastSurface;
    private static long drawnRevision;

    /// <summary>The rectangles that the last <see cref="Draw"/> repainted.</summary>
    public static IReadOnlyList<SKRectI> Damage => Damaged.Rectangles;

    /// <summary>What is drawn over the scene to help those who build it.</summary>
    public static Overlays Overlay
    {
        get;
        set
        {
            field = value;
            InvalidateAll();
        }
    }

    /// <summary>Whether a graphics card draws the window, for which stretching a picture costs no more than copying it.</summary>
    public static bool IsOnGraphicsCard { get; private set; }

    /// <summary>Whether the processor draws a window so large that it cannot stretch pictures over all of it in every frame.</summary>
    public static bool IsStrained => !IsOnGraphicsCard && (long)Screen.Width * Screen.Height > MostPixelsAtEase;

    /// <summary>Counts the frames in which the scene was looked at.</summary>
    internal static long Frame { get; private set; }

    /// <summary>Whether the picture is to be kept, so that nothing may be stretched for speed's sake.</summary>
    internal static bool IsExact { get; private set; }

    /// <summary>Pixels to an interface unit.</summary>
    internal static float UnitScale => Screen.Height / Canvas.Height;

    private static SKRectI Window => new(0, 0, Screen.Width, Screen.Height);

    /// <summary>Loads theme, fonts and icons on workers while the window is opening. To be awaited before the process ends, which pulls the system's fonts from under them.</summary>
    public static Task WarmUp() => Task.WhenAll(
        Task.Run(() => Icons.Find("puzzle")),
        Task.Run(() =>
        {
            Theme.Load();
            _ = VectorArt.Find("coin");
        }),
        Task.Run(() =>
        {
            var style = TextStyle.Plain with { Weight = 800, Shadow = new Shadow(1, 1, SKColors.Black) };
            var layout = new TextLayout(new ShapedText("Play 1", style.Weight), style.Size);
            Texture.Draw(8, 8, canvas => TextPainter.Paint(canvas, layout, style, style.Color, default)).Dispose();
        }));

    /// <summary>Makes the next frame repaint everything, as when the surface has lost its pixels.</summary>
    public static void InvalidateAll()
    {
        lastSurface = null;
        Scene.Touch();
    }

    /// <summary>Brings a surface of the window's size up to date; false when no pixel had to change.</summary>
    /// <param name="exact">For a picture that will be kept: what is growing or shrinking is painted sharp as well.</param>
    public static bool Draw(SKSurface surface, bool exact = false)
    {
        Damaged.Reset(Window);
        if (surface == lastSurface && drawnRevision == Scene.Revision)
        {
            return false;
        }

        var started = Stopwatch.GetTimestamp();
        Frame++;
        IsOnGraphicsCard = surface.Context is not null;
        drawnRevision = Scene.Revision;
        (previous, current) = (current, previous);
        for (var i = 0; i < Scene.DrawRoots.Count; i++)
        {
            current.Add(Scene.DrawRoots[i], Window);
        }

        if (surface != lastSurface || (Overlay & ~Overlays.FrameTimes) != 0)
        {
            Damaged.Add(Window);
        }

        current.Compare(previous, Damaged);
        previous.Clear();
        lastSurface = surface;
        if (Damaged.Rectangles.Count == 0)
        {
            return false;
        }

        if ((Overlay & Overlays.FrameTimes) != 0)
        {
            Damaged.Add(OverlayPainter.ChartArea);
        }

        IsExact = exact;
        Repaint(surface);
        IsExact = false;
        OverlayPainter.Paint(surface.Canvas, Overlay, Stopwatch.GetElapsedTime(started));
        Tidy();
        return true;
    }

    /// <summary>A picture of a branch alone as it shows now, and the window pixels it covers; none when it shows nothing.</summary>
    public static (Texture Picture, SKRectI Area)? Capture(Node branch)
    {
        Layout.Settle();
        var list = new DisplayList();
        list.Add(branch, Window);
        foreach (var root in Scene.DrawRoots.Where(root => root != branch && root.IsWithin(branch)))
        {
            list.Add(root, Window);
        }

        if (list.Count == 0)
        {
            return null;
        }

        var area = SKRectI.Ceiling(list.BoundsOf(0, list.Count), outwards: true);
        IsExact = true;
        var picture = list.Picture(area, 0, list.Count);
        IsExact = false;
        return (picture, area);
    }

    /// <summary>Asks for a graphic that was drawn provisionally to be drawn again in the next frame.</summary>
    internal static void DrawAgain(Graphic graphic) => Unsettled.Add(graphic);

    private static void Repaint(SKSurface surface)
    {
        var shared = Damaged.Pixels > PixelsWorthSharing && BandPainter.CanPaint(surface);
        var canvas = shared ? Bands.Begin(Window) : surface.Canvas;
        var all = Damaged.Rectangles[0];
        foreach (var area in Damaged.Rectangles)
        {
            all = SKRectI.Union(all, area);
            canvas.Save();
            canvas.ClipRect(area);
            current.Paint(canvas, area);
            canvas.Restore();
        }

        if (shared)
        {
            Bands.Finish(surface, all);
        }
    }

    private static void Tidy()
    {
        foreach (var graphic in Unsettled)
        {
            graphic.Invalidate();
        }

        Unsettled.Clear();
        RasterCache.Trim(Math.Max(SmallestCacheBudget, 6 * 4L * Screen.Width * Screen.Height));
    }
}
