using System.Collections;
using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine.Tests;

/// <summary>Runs the real host on SDL's invisible windows, with events put into its queue.</summary>
public sealed class WindowHostTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pexlor-window-");
    private readonly List<string> story = [];

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void AVisitFromFirstClickToClosing()
    {
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "dummy", SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy", SDL_HintPriority.SDL_HINT_OVERRIDE);
        Folders.Use(folder.FullName);
        using (var host = new WindowHost("Test", new SKSizeI(640, 600)))
        {
            host.Run(() => new Node("Visitor").Add(new Visitor(story)));
        }

        Assert.Equal(["corner FFFF0000", "press 20", "press 90", "pause", "resume", "pause", "disable"], story);
        Assert.Equal("left", File.ReadAllText(Path.Combine(Folders.Persistent, "last")));
    }

    private static unsafe void Send(SDL_Event happened) => SDL_PushEvent(&happened);

    private static void Send(SDL_EventType type) => Send(new SDL_Event { type = (uint)type });

    private static void Click(float x)
    {
        var press = new SDL_MouseButtonEvent { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true, x = x, timestamp = 1 };
        Send(new SDL_Event { button = press });
        Send(new SDL_Event { button = press with { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, down = false } });
    }

    private static unsafe SKColor LastPixelOnScreen()
    {
        using var windows = SDL_GetWindows()!;
        var screen = SDL_GetWindowSurface(windows[0]);
        return *(uint*)(screen->pixels + ((screen->h - 1) * screen->pitch) + ((screen->w - 1) * sizeof(uint)));
    }

    private sealed class Visitor(List<string> story) : Component
    {
        protected override void Enable()
        {
            Input.PointerPressed += Pressed;
            Runtime.Paused += Paused;
            Runtime.Resumed += Resumed;
            Invoke(Runtime.Quit, 20);
            StartRoutine(Visit());
        }

        protected override void Disable()
        {
            Input.PointerPressed -= Pressed;
            Runtime.Paused -= Paused;
            Runtime.Resumed -= Resumed;
            story.Add("disable");
            SafeFile.Write("last", "left");
        }

        private IEnumerator Visit()
        {
            yield return Wait.EndOfFrame;

            // A change that reaches the window's very last pixel, and is not the whole window.
            Template.FromText("<Node><Canvas fit='window'/><Node right='-9' bottom='-9' width='99' height='99'><Image color='#FF0000'/></Node></Node>");
            yield return null;
            yield return Wait.EndOfFrame;
            story.Add($"corner {(uint)LastPixelOnScreen():X8}");

            Click(20);
            Click(20);
            Click(90);
            Send(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST);
            Send(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
            Send(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
            Send(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED);
        }

        private void Pressed(PointerEvent press) => story.Add($"press {press.Position.X}");

        private void Paused() => story.Add("pause");

        private void Resumed(double away) => story.Add("resume");
    }
}
