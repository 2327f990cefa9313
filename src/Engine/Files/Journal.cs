using System.Security.Cryptography;

namespace Pexlor.Engine;

/// <summary>The file that holds all changes of one step while they are being put in place.</summary>
internal sealed class Journal(string folder)
{
    public const string FileName = "journal";

    private const int Removal = -1;

    private readonly string path = Path.Combine(folder, FileName);

    public void Write(ChangeSet step)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(step.Changes.Count);
        foreach (var change in step.Changes)
        {
            // Relative, so that a folder which was copied elsewhere completes its own files.
            writer.Write(Path.GetRelativePath(folder, change.Path));
            writer.Write(change.KeepBackup);
            writer.Write(change.Content?.Length ?? Removal);
            writer.Write(change.Content ?? []);
        }

        writer.Write(SHA256.HashData(bytes.GetBuffer().AsSpan(0, (int)bytes.Length)));
        Disk.Put(path, bytes.ToArray(), keepBackup: false);
    }

    public void Remove() => Disk.Remove(path);

    /// <summary>The step that the last run left unfinished. A torn journal is dropped: none of it had begun.</summary>
    public ChangeSet? Recover()
    {
        if (!File.Exists(path))
        {
            return null;
        }

        try
        {
            if (Parse(Disk.Read(path)) is { } step)
            {
                return step;
            }

            Log.Warn($"The journal {path} is torn and is dropped.");
            Remove();
        }
        catch (Exception exception) when (Disk.IsFailure(exception) || exception is FormatException)
        {
            // Left where it is, a later start could replay it over newer files.
            Log.Error($"The journal {path} could not be read: {exception.Message}");
            Disk.SetAside(path);
        }

        return null;
    }

    private ChangeSet? Parse(byte[] bytes)
    {
        var length = bytes.Length - SHA256.HashSizeInBytes;
        if (length <= 0 || !bytes.AsSpan(length).SequenceEqual(SHA256.HashData(bytes.AsSpan(0, length))))
        {
            return null;
        }

        using var reader = new BinaryReader(new MemoryStream(bytes));
        var step = new ChangeSet { IsInJournal = true };
        for (var count = reader.ReadInt32(); count > 0; count--)
        {
            var file = FullPath(reader.ReadString());
            var keepBackup = reader.ReadBoolean();
            var size = reader.ReadInt32();
            var change = new FileChange(file, size == Removal ? null : new(reader.ReadBytes(size)), keepBackup);
            if (Folders.IsBehindStrangeLink(Path.GetDirectoryName(file)!))
            {
                Log.Warn($"The journal names {file}, which lies behind a link. That file is left as it is.");
            }
            else
            {
                step.Add(change);
            }
        }

        return step;
    }

    // The folder may have come from somebody else, whose journal would then write anywhere on this computer.
    private string FullPath(string name)
    {
        var file = Path.GetFullPath(name, folder);
        var inside = Path.GetRelativePath(folder, file);
        return Path.IsPathRooted(inside) || inside.StartsWith("..", StringComparison.Ordinal) ? throw new IOException($"It names {file}, which is not in its folder.") : file;
    }
}
