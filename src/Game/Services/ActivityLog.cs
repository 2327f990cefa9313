using System.Globalization;
using System.Text;

namespace Pexlor;

/// <summary>The local story of what the player did: events, properties, crash notes and faults, one readable line each.</summary>
public sealed class ActivityLog(string path, long sizeLimit = 1_000_000) : IDisposable
{
    private readonly Lock gate = new();
    private StreamWriter? writer;
    private (string Message, string? Cause) lastEntry;
    private bool isBroken;

    public static string DefaultPath => Path.Combine(Constants.PersistentPath, "Logs", "activity.log");

    /// <summary>Where a full log goes to make room for the next.</summary>
    public static string OldPathOf(string path) => Path.ChangeExtension(path, ".old.log");

    /// <summary>May be called from any thread.</summary>
    public void Write(string kind, string text)
    {
        lock (gate)
        {
            Append(kind, text);
        }
    }

    /// <summary>A fault that repeats in every frame is written once, or it would push the story out of the file.</summary>
    public void Write(LogEntry entry)
    {
        lock (gate)
        {
            var gist = (entry.Message, entry.Exception?.Message);
            if (gist != lastEntry)
            {
                lastEntry = gist;
                Append(entry.Level.ToString().ToLowerInvariant(), entry.Exception is null ? entry.Message : $"{entry.Message}: {entry.Exception}");
            }
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            writer?.BaseStream.Dispose();
            writer = null;
        }
    }

    private void Append(string kind, string text)
    {
        if (isBroken)
        {
            return;
        }

        try
        {
            if (writer?.BaseStream.Position >= sizeLimit)
            {
                Dispose();
            }

            writer ??= Open();
            writer.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Clock.Now:yyyy-MM-dd HH:mm:ss.f}  {kind,-8}  {text.ReplaceLineEndings(" ")}"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            isBroken = true;
            Log.Warn($"{path} cannot be written; this run goes unrecorded.", error);
        }
    }

    private StreamWriter Open()
    {
        var file = new FileInfo(path);
        file.Directory!.Create();
        if (file.LinkTarget is not null)
        {
            // In a folder from somebody else it may lead to any file, which these lines would then end up in.
            file.Delete();
            file.Refresh();
        }

        if (file.Exists && file.Length >= sizeLimit)
        {
            File.Move(path, OldPathOf(path), overwrite: true);
        }

        // Unbuffered, because the last line before a crash is the one that matters.
        var stream = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);

        // The usual encoding throws for half a character, as a link or a file's name may have, and would again for every later line.
        return new StreamWriter(stream, new UTF8Encoding()) { AutoFlush = true };
    }
}
