using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>A window together with the surface that is drawn on, which keeps its pixels from frame to frame.</summary>
internal abstract unsafe class WindowSurface(SDL_Window* window) : IDisposable
{
    /// <summary>Set to "gl" or "cpu", it overrides the choice between the two, for drivers that misbehave.</summary>
    private const string ChoiceVariable = "PEXLOR_GRAPHICS";

    private SKSurface? surface;

    public SDL_Window* Window => window;

    public SKSurface Surface => surface ?? throw new InvalidOperationException("The surface has no size yet.");

    public SKSizeI Size { get; private set; }

    /// <summary>Whether showing a frame waits for the screen's refresh.</summary>
    public virtual bool WaitsForScreen => false;

    /// <summary>Makes a hidden window: with OpenGL where a graphics card does the work, on the processor otherwise.</summary>
    public static WindowSurface Open(string title)
    {
        var choice = Environment.GetEnvironmentVariable(ChoiceVariable)?.ToLowerInvariant();
        if (choice == "gl" || (choice != "cpu" && MayHaveGraphicsCard()))
        {
            if (GlWindowSurface.TryOpen(title, acceptSoftware: choice == "gl") is { } accelerated)
            {
                return accelerated;
            }
        }

        return CpuWindowSurface.Create(title);
    }

    public void Resize(SKSizeI size)
    {
        surface?.Dispose();
        surface = CreateSurface(size);
        Size = size;
    }

    /// <summary>Shows the surface, of which at least the given rectangles have changed.</summary>
    public abstract void Present(IReadOnlyList<SKRectI> changed);

    public void Dispose()
    {
        surface?.Dispose();
        Release();
        SDL_DestroyWindow(window);
    }

    protected static SDL_Window* CreateWindow(string title, SDL_WindowFlags flags = 0) =>
        SDL_CreateWindow(title, WindowPlacement.Smallest.Width, WindowPlacement.Smallest.Height,
            flags | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);

    protected abstract SKSurface CreateSurface(SKSizeI size);

    protected virtual void Release()
    {
    }

    // Loading a software driver only to turn it down would cost start-up time and a lot of memory.
    private static bool MayHaveGraphicsCard() =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg");
}
