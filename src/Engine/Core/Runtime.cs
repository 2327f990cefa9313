namespace Pexlor.Engine;

/// <summary>
/// The frame, and the life of the process around it. One frame runs: queued completions, starts, delayed calls,
/// updates, routines, tweens, the starts of what these have made, late updates, destruction, layout, resized and seen callbacks, drawing, end-of-frame routines.
/// </summary>
public static class Runtime
{
    private const double LongestGap = 5;

    // Of a frame that is shown. Many answers at once would hold up the picture, so the rest is heard in the next frames.
    private const double SecondsForAnswers = 0.005;

    private static double pausedAt;
    private static Action? nextRun;

    /// <summary>Minimising, system sleep or quitting. Always followed by <see cref="Resumed"/>, unless the process ends.</summary>
    public static event Action? Paused;

    /// <summary>Carries the seconds spent away.</summary>
    public static event Action<double>? Resumed;

    /// <summary>The last moment of a run, after all objects are gone: time to flush files.</summary>
    public static event Action? Closed;

    /// <summary>A new run begins in this process: whoever keeps state in statics forgets it.</summary>
    public static event Action? Resetting;

    /// <summary>An exception left a callback. It has been logged, and the frame goes on.</summary>
    public static event Action<Exception>? Faulted;

    /// <summary>Asked one after the other when the player wants to quit; whoever answers false keeps the game open, to ask a question of its own.</summary>
    public static Func<bool>? MayQuit { get; set; }

    public static bool IsPaused { get; private set; }

    /// <summary>True once <see cref="Quit"/> was called; the host then ends its loop and calls <see cref="Close"/>.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Whether something moves or waits frame by frame, so that the host should not slow down.</summary>
    public static bool IsBusy => Tween.AnyRunning || Lifecycle.AnyStarting || !MainQueue.IsEmpty;

    /// <summary>Runs one frame after <paramref name="seconds"/> of real time.</summary>
    public static void Step(double seconds, Action? draw = null)
    {
        if (seconds > LongestGap && !IsPaused)
        {
            Pause();
            Clock.Skip(seconds);
            Resume();
            seconds = 0;
        }

        if (nextRun is { } start)
        {
            Clock.Scale = 1;
            BeginRun();
            Guard(start, "Starting anew");
        }

        Clock.Tick(seconds);
        Attendance.Refresh();
        MainQueue.Drain(draw is null ? double.PositiveInfinity : SecondsForAnswers);
        Lifecycle.RunStarts();
        DelayedCalls.RunDue();
        Lifecycle.RunUpdates();
        Routine.RunAll(endOfFrame: false);
        Tween.RunAll();

        // What this frame has made fills itself in before it is seen.
        Lifecycle.RunStarts();
        Lifecycle.RunLateUpdates();
        Lifecycle.DestroyDoomed();
        Layout.Settle();
        Lifecycle.RunWatchers();
        Input.Refresh();
        Layout.Settle();
        if (draw is not null)
        {
            Guard(draw, "Drawing");
        }

        Routine.RunAll(endOfFrame: true);
        Housekeeping.RunIfStill();
    }

    public static void Pause()
    {
        if (IsPaused)
        {
            return;
        }

        IsPaused = true;
        pausedAt = Clock.RealTime;
        Input.LoseFocus();
        Attendance.Refresh();
        Raise(Paused, "A pause handler");
        SafeFile.Flush();
    }

    public static void Resume()
    {
        if (!IsPaused || IsQuitting)
        {
            return;
        }

        IsPaused = false;
        var away = Clock.RealTime - pausedAt;
        foreach (var handler in Delegate.EnumerateInvocationList(Resumed))
        {
            Guard(() => handler(away), "A resume handler");
        }

        Attendance.Note();
        Attendance.Refresh();
    }

    public static void Quit() => IsQuitting = true;

    /// <summary>The player's wish to quit, which <see cref="MayQuit"/> can hold back.</summary>
    public static void AskToQuit()
    {
        foreach (var mayQuit in Delegate.EnumerateInvocationList(MayQuit))
        {
            // One that fails has no say, or the window could never be closed.
            var isAllowed = true;
            Guard(() => isAllowed = mayQuit(), "Quitting");
            if (!isAllowed)
            {
                return;
            }
        }

        Quit();
    }

    /// <summary>Ends the run: pauses, takes the scene down with all its callbacks, then lets files be flushed.</summary>
    public static void Close()
    {
        IsQuitting = true;
        Pause();
        Scene.Clear();
        Raise(Closed, "Closing");
        SafeFile.Close();
    }

    /// <summary>Begins a run with an empty scene. Without a start time, the clock follows the system's.</summary>
    public static void Reset(DateTime? utcStart = null)
    {
        IsQuitting = false;
        BeginRun(() => Clock.Reset(utcStart));
    }

    /// <summary>Ahead of the next frame, ends this run without a pause and begins another on the same clock.</summary>
    public static void Restart(Action start) => nextRun = start;

    /// <summary>Runs an action so that an exception ends only that action.</summary>
    public static void Guard(Action action, object where)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Fault(where, exception);
        }
    }

    /// <summary>Calls every handler of an event, whatever the ones before it threw.</summary>
    public static void Raise(Action? handlers, object where)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            Guard(handler, where);
        }
    }

    /// <inheritdoc cref="Raise(Action?, object)"/>
    public static void Raise<T>(Action<T>? handlers, T argument, object where)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(argument);
            }
            catch (Exception exception)
            {
                Fault(where, exception);
            }
        }
    }

    /// <inheritdoc cref="Raise(Action?, object)"/>
    public static void Raise<T1, T2>(Action<T1, T2>? handlers, T1 first, T2 second, object where)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            Guard(() => handler(first, second), where);
        }
    }

    public static void Fault(object where, Exception exception)
    {
        Log.Error($"{where} failed", exception);
        Faulted?.Invoke(exception);
    }

    private static void BeginRun(Action? resetClock = null)
    {
        Scene.Clear();
        nextRun = null;
        MainQueue.Reset();
        DelayedCalls.Reset();
        Routine.Reset();
        Tween.Reset();
        Input.Reset();
        resetClock?.Invoke();
        Attendance.Reset();
        Localisation.Reset();
        Sound.Reset();
        Housekeeping.Reset();
        IsPaused = false;
        Raise(Resetting, "Resetting");
    }
}
