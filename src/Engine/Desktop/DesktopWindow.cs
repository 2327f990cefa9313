using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>The window as the desktop sees it: its place, its icon, full screen and coming forward.</summary>
internal sealed unsafe class DesktopWindow
{
    private const SDL_WindowFlags NotPlain =
        SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;

    private readonly SDL_Window* window;
    private readonly bool remembers;
    private WindowPlacement placement;

    /// <param name="pixels">A size to open at, which also leaves the remembered placement alone.</param>
    public DesktopWindow(SDL_Window* window, SKSizeI? pixels)
    {
        this.window = window;
        remembers = pixels is null;
        var screens = Screens();
        var smallest = WindowPlacement.Smallest;
        if (pixels is { } size)
        {
            var wanted = new SKSize(size.Width / Density, size.Height / Density).ToSizeI();
            placement = new(SKRectI.Create(WindowPlacement.Centred(wanted, screens[0]).Bounds.Location, wanted));
        }
        else
        {
            // Some systems count windows in real pixels however dense the screen is.
            var scale = Math.Max(1, SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()));
            var usual = new SKSize(WindowPlacement.Usual.Width * scale, WindowPlacement.Usual.Height * scale).ToSizeI();
            smallest = WindowPlacement.SmallestOn(screens[0], scale);
            placement = WindowPlacement.Load()?.On(screens) ?? WindowPlacement.Centred(usual, screens[0]);
        }

        SDL_SetWindowMinimumSize(window, smallest.Width, smallest.Height);
        SDL_SetWindowSize(window, placement.Bounds.Width, placement.Bounds.Height);
        SDL_SetWindowPosition(window, placement.Bounds.Left, placement.Bounds.Top);
        if (placement.Maximised)
        {
            SDL_MaximizeWindow(window);
        }

        if (placement.FullScreen)
        {
            SDL_SetWindowFullscreen(window, true);
        }
    }

    /// <summary>Real pixels to one of the units in which the system reports the pointer.</summary>
    public float Density => SDL_GetWindowPixelDensity(window) is > 0 and var density ? density : 1;

    public SKSizeI PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new SKSizeI(Math.Max(1, width), Math.Max(1, height));
        }
    }

    public double RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return mode is null ? 0 : mode->refresh_rate;
        }
    }

    public void Show() => SDL_ShowWindow(window);

    public void ToggleFullScreen() => SDL_SetWindowFullscreen(window, !Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));

    public void ComeForward()
    {
        if (Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
        {
            SDL_RestoreWindow(window);
        }

        SDL_RaiseWindow(window);
    }

    public void SetIcon(SKBitmap icon)
    {
        var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Notes where the window stands now. Its plain bounds are kept through maximising and full screen.</summary>
    public void NotePlacement()
    {
        if (Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN))
        {
            return;
        }

        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        placement = new WindowPlacement(
            Is(NotPlain) ? placement.Bounds : SKRectI.Create(x, y, width, height),
            Is(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED),
            Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));
    }

    public void SavePlacement()
    {
        if (remembers)
        {
            placement.Save();
        }
    }

    /// <summary>The room on each screen, the main one first.</summary>
    private static List<SKRectI> Screens()
    {
        var screens = new List<SKRectI>();
        var count = 0;
        var displays = SDL_GetDisplays(&count);
        for (var i = 0; i < count; i++)
        {
            SDL_Rect room;
            if (SDL_GetDisplayUsableBounds(displays[i], &room))
            {
                screens.Insert(displays[i] == SDL_GetPrimaryDisplay() ? 0 : screens.Count, SKRectI.Create(room.x, room.y, room.w, room.h));
            }
        }

        SDL_free(displays);
        return screens.Count > 0 ? screens : [SKRectI.Create(WindowPlacement.Usual)];
    }

    private bool Is(SDL_WindowFlags any) => (SDL_GetWindowFlags(window) & any) != 0;
}
