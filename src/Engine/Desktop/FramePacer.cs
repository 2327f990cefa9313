using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>Waits between frames: at the screen's rate while something happens, asleep until an event otherwise.</summary>
internal sealed unsafe class FramePacer
{
    // Delayed calls and polling components still get their turn on a standing screen, at most this late.
    private const int IdleMilliseconds = 50;
    private const int PausedMilliseconds = 1000;
    private const double LivelyAfterChange = 0.3;

    private double livelyUntil;
    private double due;

    public double RefreshRate { get; set => field = value is >= 24 and <= 500 ? value : 60; } = 60;

    /// <summary>Says that something moved or the player did something, and more is likely to follow.</summary>
    public void Stir() => livelyUntil = Uptime.Seconds + LivelyAfterChange;

    /// <summary>Returns when the next frame is due; true when an event has ended a sleep.</summary>
    /// <param name="screenWaited">Whether showing the last frame has already waited for the screen.</param>
    public bool Wait(bool screenWaited)
    {
        var now = Uptime.Seconds;
        if (Runtime.IsPaused || now > livelyUntil)
        {
            bool woken = SDL_WaitEventTimeout(null, Runtime.IsPaused ? PausedMilliseconds : IdleMilliseconds);
            due = Uptime.Seconds;
            return woken;
        }

        // Drivers stop waiting for a covered window, so even then half a period is kept as a floor.
        due = Math.Max(now, due + ((screenWaited ? 0.5 : 1) / RefreshRate));
        if (due > now)
        {
            SDL_DelayNS((ulong)((due - now) * 1e9));
        }

        return false;
    }
}
