using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>
/// Ends the game when a Wayland desktop has gone while events are asked for. What draws the window's frame may then wait for ever
/// inside that call, with a whole core, the folder held and no window that anybody could close.
/// </summary>
internal sealed unsafe partial class WaylandWatch : IDisposable
{
    private const int PeriodMilliseconds = 1500;

    private readonly nint display;
    private readonly Timer? timer;

    /// <summary>Odd inside a call.</summary>
    private int calls;
    private int callsBefore;

    public WaylandWatch(SDL_Window* window)
    {
        if (OperatingSystem.IsLinux() && SDL_GetCurrentVideoDriver() == "wayland")
        {
            display = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WAYLAND_DISPLAY_POINTER, 0);
            timer = new(_ => Look(), null, PeriodMilliseconds, PeriodMilliseconds);
        }
    }

    /// <summary>The main thread is about to ask for events.</summary>
    public void Enter() => Interlocked.Increment(ref calls);

    public void Leave() => Interlocked.Increment(ref calls);

    public void Dispose() => timer?.Dispose();

    private void Look()
    {
        var now = Volatile.Read(ref calls);
        if (now % 2 == 0 || now != Interlocked.Exchange(ref callsBefore, now) || display == 0 || wl_display_get_error(display) == 0)
        {
            return;
        }

        // The main thread will never come back, so nothing else touches the game any more.
        Log.Warn("The desktop has gone.");
        Runtime.Pause();
        SafeFile.Close();
        Environment.Exit(0);
    }

    [LibraryImport("libwayland-client.so.0")]
    private static partial int wl_display_get_error(nint display);
}
