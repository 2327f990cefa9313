using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>The engine in a real window: turns the desktop's events into input and runs frames until the game quits.</summary>
public sealed unsafe class WindowHost : IDisposable
{
    private static WindowHost? current;

    private readonly WindowSurface surface;
    private readonly DesktopWindow window;
    private readonly SdlInput input;
    private readonly WaylandWatch watch;
    private readonly FramePacer pacer = new();
    private readonly SKRectI[] everything = new SKRectI[1];
    private readonly Action draw;
    private double lastFrame;
    private bool inFrame;
    private bool exposed;
    private bool presented;
    private bool shown;

    /// <summary>Makes the window, which appears with its first frame. <see cref="Folders"/> must be set.</summary>
    /// <param name="size">The size in pixels; without one, the window opens as the player left it.</param>
    /// <exception cref="NoWindowException">There is no display.</exception>
    public WindowHost(string title, SKSizeI? size = null)
    {
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo("en-US");
        StartVideo(title);
        surface = WindowSurface.Open(title);
        window = new DesktopWindow(surface.Window, size);
        watch = new WaylandWatch(surface.Window);
        input = new SdlInput(window);
        draw = Draw;
        current = this;
        Platform.Current = new SdlPlatform(surface.Window);
        pacer.RefreshRate = window.RefreshRate;
        MainQueue.Posted += Wake;
        Runtime.Paused += window.SavePlacement;
        SDL_AddEventWatch(&WatchResize, 0);
    }

    /// <summary>Begins with an empty scene, lets <paramref name="start"/> fill it, and returns when the run has quit and saved.</summary>
    public void Run(Action start)
    {
        Runtime.Reset();

        // Until here there is nothing to save, and the reset would forget the wish to quit.
        using PosixSignalRegistration terminate = QuitOn(PosixSignal.SIGTERM), interrupt = QuitOn(PosixSignal.SIGINT), hangUp = QuitOn(PosixSignal.SIGHUP);
        Speaker.Open();
        FitToWindow();
        lastFrame = Uptime.Seconds;
        try
        {
            start();

            // However long starting took, it was no time away.
            Clock.Skip(TakeElapsed());
            while (!Runtime.IsQuitting)
            {
                while (!Runtime.IsQuitting && Poll(out var next))
                {
                    Handle(next);
                }

                Frame();

                // The clock catches up first, or what the event sets moving would begin with a jump.
                watch.Enter();
                var isWoken = pacer.Wait(presented && surface.WaitsForScreen);
                watch.Leave();
                if (isWoken)
                {
                    Frame();
                }
            }
        }
        finally
        {
            inFrame = true;
            Runtime.Close();
            inFrame = false;
        }
    }

    /// <summary>Shows the scene as it is now, for a caller who runs the frames and gives the input itself.</summary>
    public void ShowScene()
    {
        SDL_PumpEvents();
        SDL_FlushEvents((uint)SDL_EventType.SDL_EVENT_FIRST, (uint)SDL_EventType.SDL_EVENT_LAST);
        FitToWindow();
        Draw();
    }

    public void ComeForward() => window.ComeForward();

    /// <summary>Gives the window a packaged picture as its icon, as soon as that is decoded.</summary>
    public void UseIcon(string path) => MainQueue.Run(() => DecodeIcon(path), icon =>
    {
        using (icon)
        {
            if (icon is not null)
            {
                window.SetIcon(icon);
            }
        }
    });

    /// <summary>The system's own message box, for a reason why the game cannot start at all.</summary>
    public static void Alert(string title, string message) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, Wrapped(message), null);

    // Some systems show a message box as wide as its longest line.
    internal static string Wrapped(string message)
    {
        const int Width = 72;
        var text = new StringBuilder();
        var column = 0;
        foreach (var word in message.Split(' '))
        {
            var breaks = column > 0 && column + word.Length >= Width;
            text.Append(column == 0 ? "" : breaks ? "\n" : " ").Append(word);
            column = breaks ? word.Length : column + word.Length + 1;
        }

        return text.ToString();
    }

    public void Dispose()
    {
        watch.Dispose();
        SDL_RemoveEventWatch(&WatchResize, 0);
        MainQueue.Posted -= Wake;
        Runtime.Paused -= window.SavePlacement;
        Platform.Current = new HeadlessPlatform();
        current = null;
        XErrors.Ignore();
        surface.Dispose();
        SDL_Quit();
    }

    private static void StartVideo(string title)
    {
        SDL_SetHint(SDL_HINT_APP_NAME, title);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");

        // Fingers and pens arrive as what they are, and not a second time in disguise.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_PEN_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            throw new NoWindowException(MissingLibraries() ?? SDL_GetError());
        }

        // Without a display SDL falls back to windows that nobody can see or close.
        if (SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" && SDL_GetHint(SDL_HINT_VIDEO_DRIVER) is null)
        {
            throw new NoWindowException(MissingLibraries() ?? "there is no display");
        }
    }

    // SDL passes over a display for which it lacks a library, and speaks of neither.
    private static string? MissingLibraries()
    {
        var isDisplayThere = OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };
        var missing = isDisplayThere ? Array.FindAll(["libX11.so.6", "libXext.so.6"], library => !NativeLibrary.TryLoad(library, out _)) : [];
        return missing.Length > 0 ? $"{string.Join(" and ", missing)} cannot be loaded. Install what is missing and start again." : null;
    }

    private static SKBitmap? DecodeIcon(string path)
    {
        using var codec = Packaged.Find(path) is { } file ? SKCodec.Create(file) : null;
        return codec is null ? null : SKBitmap.Decode(codec, new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
    }

    private static PosixSignalRegistration QuitOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        // A second signal ends even a game that hangs.
        context.Cancel = !Runtime.IsQuitting;
        Runtime.Quit();
        Wake();
    });

    private static void Wake()
    {
        var wake = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
        SDL_PushEvent(&wake);
    }

    // Windows and macOS hold the main loop while the frame is dragged, and only call watchers.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool WatchResize(nint unused, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == 1 && current is { shown: true } host)
        {
            host.exposed = true;
            host.Frame();
        }

        return true;
    }

    private bool Poll(out SDL_Event next)
    {
        SDL_Event happened;
        watch.Enter();
        bool isThere = SDL_PollEvent(&happened);
        watch.Leave();
        next = happened;
        return isThere;
    }

    private void Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT when !OperatingSystem.IsMacOS():
                // The desktop itself has gone, so nobody could answer a question any more.
                Runtime.Quit();
                break;
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                Runtime.AskToQuit();
                if (!Runtime.IsQuitting)
                {
                    ComeForward();
                }

                break;
            case SDL_EventType.SDL_EVENT_TERMINATING:
                Runtime.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                Input.LoseFocus();
                Runtime.Pause();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                if (Runtime.IsPaused)
                {
                    Clock.Skip(TakeElapsed());
                }

                Runtime.Resume();
                window.NotePlacement();
                exposed = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                window.OnLeftFullScreen();
                window.NotePlacement();
                exposed = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED or SDL_EventType.SDL_EVENT_WINDOW_RESIZED or SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
                window.NotePlacement();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                exposed = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED or SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                pacer.RefreshRate = window.RefreshRate;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when happened.key is { key: SDL_Keycode.SDLK_F11 }:
                if (!happened.key.repeat)
                {
                    window.ToggleFullScreen();
                }

                break;
            default:
                if (input.Handle(happened))
                {
                    pacer.Stir();
                }

                break;
        }
    }

    private void Frame()
    {
        if (inFrame)
        {
            return;
        }

        inFrame = true;
        presented = false;
        if (Runtime.IsPaused)
        {
            // Game time stands still, but completions and links from a second start are still taken in.
            Clock.Skip(TakeElapsed());
            Runtime.Step(0);
        }
        else
        {
            FitToWindow();
            Runtime.Step(TakeElapsed(), draw);
            window.Settle();
        }

        if (Runtime.IsBusy)
        {
            pacer.Stir();
        }

        inFrame = false;
    }

    private double TakeElapsed()
    {
        var before = lastFrame;
        lastFrame = Uptime.Seconds;
        return lastFrame - before;
    }

    private void FitToWindow()
    {
        var size = window.PixelSize;
        Screen.Resize(size.Width, size.Height);
        if (size == surface.Size)
        {
            return;
        }

        surface.Resize(size);
        everything[0] = SKRectI.Create(size);
        exposed = true;
        Renderer.InvalidateAll();
    }

    private void Draw()
    {
        if (!shown)
        {
            shown = exposed = true;
            window.Show();
        }

        var changed = Renderer.Draw(surface.Surface);
        if (!changed && !exposed)
        {
            return;
        }

        var whole = exposed;
        exposed = false;
        surface.Present(whole ? everything : Renderer.Damage);
        presented = true;
        pacer.Stir();
    }
}
