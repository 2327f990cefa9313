using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>The window as the desktop sees it: its place, its icon, full screen and coming forward.</summary>
internal sealed unsafe class DesktopWindow
{
    private const SDL_WindowFlags NotPlain =
        SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;

    private const double SecondsToAnswer = 0.2;
    private const int MostRequests = 10;

    private readonly SDL_Window* window;
    private readonly bool remembers;
    private WindowPlacement placement;

    /// <summary>How the window is to fill the screen, until the desktop has seen to it or been asked often enough.</summary>
    private SDL_WindowFlags wanted;
    private int asked;
    private double askedAt;
    private bool fills;

    /// <summary>Full screen has taken the place of a maximised window, which is to come back after it.</summary>
    private bool isMaximisedBelow;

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
        isMaximisedBelow = placement is { Maximised: true, FullScreen: true };
        Want(placement.FullScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : placement.Maximised ? SDL_WindowFlags.SDL_WINDOW_MAXIMIZED : 0);
    }

    // Were it still maximised on leaving full screen, its first frame would have the wrong size, and Wayland ends a program for that.
    private bool MustBePlainFirst => Is(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) && SDL_GetCurrentVideoDriver() == "wayland";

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

    public void ToggleFullScreen()
    {
        if (IsOrWillBe(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN))
        {
            wanted = 0;
            SDL_SetWindowFullscreen(window, false);
            if (!Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN))
            {
                // It had not come so far, and nobody will tell that it is over.
                OnLeftFullScreen();
            }
        }
        else
        {
            isMaximisedBelow = Is(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
            Want(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        }
    }

    public void OnLeftFullScreen()
    {
        if (isMaximisedBelow)
        {
            isMaximisedBelow = false;
            Want(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);

            // Its plain size is on its way, and would otherwise be given to the maximised window.
            askedAt = Uptime.Seconds;
        }
    }

    /// <summary>
    /// Brings the window one step nearer to filling the screen as it should. To be called after each frame, for the desktop takes that only
    /// from a window that has been shown: asked earlier, Wayland stretches the picture, and some X11 desktops fill the main screen and not the window's own.
    /// </summary>
    public void Settle()
    {
        if (wanted == 0 || Uptime.Seconds < askedAt + SecondsToAnswer)
        {
            return;
        }

        // What the desktop has just done may be undone by an earlier answer that is still on its way.
        var (stood, stands) = (fills, Is(wanted));
        (asked, askedAt, fills) = (asked + 1, Uptime.Seconds, stands);
        if (stands)
        {
            wanted = stood ? 0 : wanted;
        }
        else if (asked > MostRequests)
        {
            wanted = 0;
        }
        else if (wanted == SDL_WindowFlags.SDL_WINDOW_MAXIMIZED)
        {
            SDL_MaximizeWindow(window);
        }
        else if (MustBePlainFirst)
        {
            SDL_RestoreWindow(window);
        }
        else
        {
            SDL_SetWindowFullscreen(window, true);
        }
    }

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
            wanted != 0 || Is(NotPlain) ? placement.Bounds : SKRectI.Create(x, y, width, height),
            isMaximisedBelow || IsOrWillBe(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED),
            IsOrWillBe(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));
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

    private void Want(SDL_WindowFlags filling) => (wanted, asked, askedAt, fills) = (filling, 0, 0, false);

    private bool IsOrWillBe(SDL_WindowFlags filling) => wanted == filling || Is(filling);

    private bool Is(SDL_WindowFlags any) => (SDL_GetWindowFlags(window) & any) != 0;
}
