using System.IO.Enumeration;
using System.Text;

namespace Pexlor.Engine;

/// <summary>Files that survive a crash, a power cut and a full disk. Paths are absolute or below the persistent folder.</summary>
public static class SafeFile
{
    private static readonly Lock Gate = new();
    private static FileWriter? writer;

    /// <summary>The writer for the present persistent folder. Making one completes what the last run left undone.</summary>
    internal static FileWriter Writer
    {
        get
        {
            lock (Gate)
            {
                if (writer?.Folder != Folders.Persistent)
                {
                    writer?.Dispose();
                    writer = new FileWriter(Folders.Persistent);
                }

                return writer;
            }
        }
    }

    /// <summary>Whether saving waits until the disk has the bytes; false only under a test's host.</summary>
    public static bool SyncsDisk => Disk.Syncs;

    /// <summary>Why the last attempt failed, for as long as anything that was handed over cannot be written.</summary>
    public static SaveTrouble Trouble => writer?.Trouble ?? SaveTrouble.None;

    /// <summary>Opens a scope in which every write, delete and preference change of this thread is one saved step.</summary>
    public static SavedStep Together() => new();

    public static Task<bool> Write(string path, string text, bool keepBackup = true) =>
        Write(path, Encoding.UTF8.GetBytes(text), keepBackup);

    /// <summary>Hands the bytes over, not to be changed afterwards. The task says whether the file stands.</summary>
    public static Task<bool> Write(string path, byte[] content, bool keepBackup = true) =>
        Hand(new FileChange(FullPath(path), new(content), keepBackup));

    /// <summary>Removes a file with its backup.</summary>
    public static Task<bool> Delete(string path) => Hand(new FileChange(FullPath(path), null));

    /// <summary>Gives a file another name in one step; false when there is no such file.</summary>
    public static Task<bool> Move(string from, string to)
    {
        if (ReadBytes(from) is not { } content)
        {
            return Task.FromResult(false);
        }

        using var step = Together();
        Delete(from);
        return Write(to, content);
    }

    /// <summary>The full path of the first of these files, or of the journal, that is there but cannot be read, after two seconds of trying, or
    /// five where another program holds it. To be asked before anything else is read or written: it changes nothing.</summary>
    public static string? FindUnreadable(params IEnumerable<string> paths)
    {
        var end = Environment.TickCount64 + (long)Disk.Patience.TotalMilliseconds * 2 / 5;
        foreach (var path in paths.Prepend(Journal.FileName).Select(FullPath))
        {
            var newest = File.Exists(path) ? path : path + Disk.BackupSuffix;
            while (!Disk.CanRead(newest))
            {
                if (Environment.TickCount64 >= end)
                {
                    return newest;
                }

                Thread.Sleep(20);
            }
        }

        return null;
    }

    public static bool Exists(string path)
    {
        path = FullPath(path);
        return FindUnwritten(path) is { } change
            ? !change.Removes
            : File.Exists(path) || File.Exists(path + Disk.BackupSuffix);
    }

    /// <summary>The sorted names of a folder's files that match a pattern with * and ?.</summary>
    public static IReadOnlyList<string> List(string folder, string pattern = "*")
    {
        folder = Path.TrimEndingDirectorySeparator(FullPath(folder));

        // Taken before looking at the disk, so that a file which lands meanwhile is in one of the two.
        FileChange[] changes = [.. Writer.AllUnwritten(), .. SavedStep.Open?.Changes ?? []];
        var names = new SortedSet<string>(NamesOnDisk(folder), StringComparer.Ordinal);
        foreach (var change in changes.Where(change => Path.GetDirectoryName(change.Path) == folder))
        {
            if (change.Removes)
            {
                names.Remove(Path.GetFileName(change.Path));
            }
            else
            {
                names.Add(Path.GetFileName(change.Path));
            }
        }

        return [.. names.Where(name => FileSystemName.MatchesSimpleExpression(pattern, name, ignoreCase: false))];
    }

    public static string? ReadText(string path) => Read(path, text => text).Value;

    public static byte[]? ReadBytes(string path) => ReadBinary(path, bytes => bytes).Value;

    /// <summary>Reads a text file. A copy for which the parser throws or answers null is damaged.</summary>
    public static ReadResult<T> Read<T>(string path, Func<string, T?> parse)
        where T : class =>
        ReadBinary(path, bytes => parse(Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF')));

    /// <summary>Reads the newest copy that the parser accepts, and sets aside those that it does not.</summary>
    public static ReadResult<T> ReadBinary<T>(string path, Func<byte[], T?> parse)
        where T : class
    {
        path = FullPath(path);
        if (FindUnwritten(path) is { } change)
        {
            if (change.Content is not { } content)
            {
                return new(null, ReadState.Missing);
            }

            if (Parse(path, () => parse([.. content])) is { } value)
            {
                return new(value, ReadState.Fine);
            }

            // Let it land, so that it is set aside and the backup is tried like any other damaged file.
            Flush();
            if (FindUnwritten(path) is not null)
            {
                return new(null, ReadState.Damaged);
            }
        }

        var newest = ReadCopy(path, parse);
        if (newest.State is ReadState.Fine or ReadState.Unreadable)
        {
            return newest;
        }

        byte[] restored = [];
        var backup = ReadCopy(path + Disk.BackupSuffix, bytes => parse([.. restored = bytes]));
        if (backup.State != ReadState.Fine)
        {
            return backup.State == ReadState.Missing ? newest : backup;
        }

        Write(path, restored);
        return backup with { State = ReadState.FromBackup };
    }

    /// <summary>Moves a file and its backup out of the way as damaged ones are, so that nothing overwrites them.</summary>
    public static void SetAside(string path)
    {
        Flush();
        foreach (var copy in ((string[])[FullPath(path), FullPath(path) + Disk.BackupSuffix]).Where(File.Exists))
        {
            Disk.SetAside(copy);
        }
    }

    /// <summary>Waits until all that was handed over is on the disk; false when some of it could not be written.</summary>
    public static bool Flush() => writer?.Flush() ?? true;

    /// <summary>Waits until no crash can undo what was handed over. For a step of many files that is far sooner than they all stand.</summary>
    public static void Secure() => writer?.Secure();

    /// <summary>Flushes and forgets everything, preferences included. The next use begins as a new process does.</summary>
    public static void Close()
    {
        lock (Gate)
        {
            writer?.Dispose();
            writer = null;
            Disk.ForgetUnread();
        }
    }

    /// <summary>Like <c>Write</c>, for content that is made from an unchanging snapshot only when it is needed.</summary>
    public static Task<bool> WriteLazily(string path, Func<byte[]> makeContent) =>
        Hand(new FileChange(FullPath(path), new(makeContent)));

    private static string FullPath(string path) => Path.GetFullPath(Path.Combine(Folders.Persistent, path));

    private static FileChange? FindUnwritten(string path) => SavedStep.Open?.Find(path) ?? Writer.FindUnwritten(path);

    private static Task<bool> Hand(FileChange change)
    {
        if (SavedStep.Open is not { } step)
        {
            return Writer.Add(new ChangeSet(change));
        }

        step.Add(change);
        return step.Saved;
    }

    private static ReadResult<T> ReadCopy<T>(string path, Func<byte[], T?> parse)
        where T : class
    {
        if (!File.Exists(path))
        {
            return new(null, ReadState.Missing);
        }

        byte[] content;
        try
        {
            content = Disk.Read(path);
        }
        catch (Exception failure) when (Disk.IsFailure(failure))
        {
            Log.Warn($"The file {path} cannot be read and is left as it is: {failure.Message}");
            return new(null, File.Exists(path) ? ReadState.Unreadable : ReadState.Missing);
        }

        if (Parse(path, () => parse(content)) is { } value)
        {
            return new(value, ReadState.Fine);
        }

        Disk.SetAside(path);
        return new(null, ReadState.Damaged);
    }

    private static T? Parse<T>(string path, Func<T?> parse)
        where T : class
    {
        var reason = "its content is not what it should be";
        try
        {
            if (parse() is { } value)
            {
                return value;
            }
        }
        catch (Exception exception)
        {
            reason = exception.Message;
        }

        Log.Warn($"The file {path} is damaged: {reason}");
        return null;
    }

    private static string[] NamesOnDisk(string folder)
    {
        try
        {
            return !Directory.Exists(folder) ? [] : [.. Directory.EnumerateFiles(folder)
                .Where(file => Path.GetExtension(file) is not (Disk.NewSuffix or Disk.DamagedSuffix))
                .Select(file => Path.GetExtension(file) == Disk.BackupSuffix
                    ? Path.GetFileNameWithoutExtension(file)
                    : Path.GetFileName(file))];
        }
        catch (Exception exception) when (Disk.IsFailure(exception))
        {
            Log.Warn($"The folder {folder} could not be listed: {exception.Message}");
            return [];
        }
    }
}
