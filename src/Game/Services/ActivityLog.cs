using System.Globalization;

namespace Pexlor;

/// <summary>The local story of what the player did: events, properties and crash notes, one readable line each.</summary>
public sealed class ActivityLog(string path, long sizeLimit = 1_000_000) : IDisposable
{
    private StreamWriter? writer;
    private bool isBroken;

    public static string DefaultPath => Path.Combine(Constants.PersistentPath, "Logs", "activity.log");

    public void Write(string kind, string text)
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

    public void Dispose()
    {
        writer?.BaseStream.Dispose();
        writer = null;
    }

    private StreamWriter Open()
    {
        var file = new FileInfo(path);
        file.Directory!.Create();
        if (file.Exists && file.Length >= sizeLimit)
        {
            File.Move(path, Path.ChangeExtension(path, ".old.log"), overwrite: true);
        }

        // Unbuffered, because the last line before a crash is the one that matters.
        var stream = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
        return new StreamWriter(stream) { AutoFlush = true };
    }
}
