namespace Pexlor.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>One line of the log.</summary>
public readonly record struct LogEntry(LogLevel Level, string Message, Exception? Exception)
{
    public override string ToString() => Exception is null ? $"{Level}: {Message}" : $"{Level}: {Message}: {Exception}";
}

/// <summary>Where engine and game say what happened. May be called from any thread.</summary>
public static class Log
{
    /// <summary>Raised on the thread that wrote the entry.</summary>
    public static event Action<LogEntry>? Written;

    /// <summary>Whether warnings and errors also go to the console.</summary>
    public static bool ToConsole { get; set; } = true;

    public static void Info(string message, Exception? exception = null) => Write(new(LogLevel.Info, message, exception));

    public static void Warn(string message, Exception? exception = null) => Write(new(LogLevel.Warning, message, exception));

    public static void Error(string message, Exception? exception = null) => Write(new(LogLevel.Error, message, exception));

    private static void Write(LogEntry entry)
    {
        if (ToConsole && entry.Level != LogLevel.Info)
            Console.Error.WriteLine(entry);
        Written?.Invoke(entry);
    }
}
