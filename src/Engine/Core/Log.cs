namespace Pexlor.Engine;

/// <summary>Where engine and game say what happened. May be called from any thread.</summary>
public static class Log
{
    private const int MostWaiting = 100;

    private static readonly Lock Gate = new();
    private static readonly Queue<LogEntry> Waiting = new();
    private static Action<LogEntry>? keeper;

    /// <summary>Raised on the thread that wrote the entry.</summary>
    public static event Action<LogEntry>? Written;

    /// <summary>Whether warnings and errors also go to the console.</summary>
    public static bool ToConsole { get; set; } = true;

    public static void Info(string message, Exception? exception = null) => Write(new(LogLevel.Info, message, exception));

    public static void Warn(string message, Exception? exception = null) => Write(new(LogLevel.Warning, message, exception));

    public static void Error(string message, Exception? exception = null) => Write(new(LogLevel.Error, message, exception));

    /// <summary>Names who stores the entries for good, on any thread. Those written while nobody did are handed over first.</summary>
    public static void KeepWith(Action<LogEntry>? store)
    {
        lock (Gate)
        {
            keeper = store;
            while (store is not null && Waiting.TryDequeue(out var entry))
            {
                store(entry);
            }
        }
    }

    private static void Write(LogEntry entry)
    {
        if (ToConsole && entry.Level != LogLevel.Info)
        {
            Console.Error.WriteLine(entry);
        }

        Written?.Invoke(entry);
        if (KeeperOrWait(entry) is { } store)
        {
            store(entry);
        }
    }

    private static Action<LogEntry>? KeeperOrWait(LogEntry entry)
    {
        lock (Gate)
        {
            if (keeper is null)
            {
                Waiting.Enqueue(entry);
            }

            if (Waiting.Count > MostWaiting)
            {
                Waiting.Dequeue();
            }

            return keeper;
        }
    }
}
