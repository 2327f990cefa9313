using System.Collections.Concurrent;

namespace Pexlor.Engine;

/// <summary>The one way from other threads to the main thread: in order, in a later frame, never inside the call.</summary>
public static class MainQueue
{
    private static readonly ConcurrentQueue<Action> Waiting = new();
    private static readonly ConcurrentDictionary<Task, bool> Watched = new();

    /// <summary>Raised on the posting thread, so that a sleeping main loop can be woken.</summary>
    public static event Action? Posted;

    public static bool IsEmpty => Waiting.IsEmpty;

    public static void Post(Action action)
    {
        Waiting.Enqueue(action);
        Posted?.Invoke();
    }

    /// <summary>Does work on a worker thread and hands its result, or what it threw, to the main thread.</summary>
    public static void Run<T>(Func<T> work, Action<T> done, Action<Exception>? failed = null) => When(Task.Run(work), done, failed);

    /// <summary>Hands the outcome of a task to the main thread. A failure that nobody asked for counts as a fault.</summary>
    public static void When<T>(Task<T> task, Action<T> done, Action<Exception>? failed = null)
    {
        var handOver = task.ContinueWith(_ => Post(Finish), TaskScheduler.Default);
        Watched[handOver] = true;
        handOver.ContinueWith(ended => Watched.TryRemove(ended, out _), TaskScheduler.Default);

        void Finish()
        {
            if (task.IsCompletedSuccessfully)
            {
                done(task.Result);
            }
            else if (failed is not null)
            {
                failed(task.Exception?.GetBaseException() ?? new TaskCanceledException(task));
            }
            else if (task.Exception is not null)
            {
                Runtime.Fault("A background task", task.Exception.GetBaseException());
            }
        }
    }

    /// <summary>Blocks until all work under way has posted its outcome, which makes headless runs repeatable.</summary>
    public static void WaitForWorkers()
    {
        if (!Watched.IsEmpty)
        {
            Task.WaitAll([.. Watched.Keys], TimeSpan.FromSeconds(60));
        }
    }

    /// <summary>Runs what has been posted up to now, or as much of it as the seconds allow, and at least one action.</summary>
    internal static void Drain(double seconds)
    {
        var end = Uptime.Seconds + seconds;
        for (var count = Waiting.Count; count > 0 && Waiting.TryDequeue(out var action); count--)
        {
            Runtime.Guard(action, "A queued completion");
            if (Uptime.Seconds >= end)
            {
                break;
            }
        }
    }

    internal static void Reset()
    {
        WaitForWorkers();
        Waiting.Clear();
    }
}
