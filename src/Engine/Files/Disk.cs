using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Pexlor.Engine;

/// <summary>The few disk operations that safe files are made of, each of which may be cut short at any point.</summary>
internal static partial class Disk
{
    public const string NewSuffix = ".new";
    public const string BackupSuffix = ".bak";
    public const string DamagedSuffix = ".damaged";

    /// <summary>The error number of a full disk on Unix.</summary>
    public const int NoSpace = 28;

    /// <summary>How long reading waits while a virus scanner or backup program holds the file. Writing, which is tried again anyway, waits a fifth of that.</summary>
    public static readonly TimeSpan UsualPatience = TimeSpan.FromSeconds(5);

    /// <summary>Files that were there but could not be read. They may be sound, so nothing may be written over them.</summary>
    private static readonly ConcurrentDictionary<string, bool> Unread = new();

    /// <summary>False only under a test's host; see <see cref="HeadlessOptions.SyncsDisk"/>.</summary>
    public static bool Syncs { get; set; } = true;

    /// <summary>Shorter only under a test's host.</summary>
    public static TimeSpan Patience { get; set; } = UsualPatience;

    public static bool IsFailure(Exception exception) =>
        exception is IOException or UnauthorizedAccessException or NotSupportedException or ArgumentException;

    // The others are a used-up quota on macOS and on Linux, and the two ways in which Windows reports a full disk.
    public static SaveTrouble TroubleOf(Exception failure) =>
        failure is IOException { HResult: NoSpace or 69 or 122 or unchecked((int)0x80070027) or unchecked((int)0x80070070) }
            ? SaveTrouble.DiskFull
            : SaveTrouble.NotWritable;

    public static void Apply(FileChange change)
    {
        if (change.Content is { } content)
        {
            Put(change.Path, content, change.KeepBackup);
        }
        else
        {
            Remove(change.Path);
        }
    }

    public static void Put(string path, byte[] content, bool keepBackup)
    {
        var fresh = path + NewSuffix;
        WriteThrough(fresh, content);
        DiskFault.Step();
        if (Directory.Exists(path))
        {
            SetAside(path);
        }

        SpareUnread(path);
        SpareUnread(path + BackupSuffix);
        Patiently(Patience / 5, () =>
        {
            if (keepBackup && File.Exists(path))
            {
                File.Replace(fresh, path, path + BackupSuffix, ignoreMetadataErrors: true);
            }
            else
            {
                File.Move(fresh, path, overwrite: true);
            }

            return true;
        }, replaces: true);
        FlushFolderOf(path);
    }

    public static void Remove(string path)
    {
        // The backup goes first: left alone, it would bring the file back.
        foreach (var file in (string[])[path + BackupSuffix, path + NewSuffix, path])
        {
            if (!File.Exists(file))
            {
                continue;
            }

            DiskFault.Step();
            Patiently(Patience / 5, () =>
            {
                File.Delete(file);
                return Unread.TryRemove(file, out _);
            });
        }

        FlushFolderOf(path);
    }

    /// <summary>Reads a file, waiting while another program holds it. What fails here is no sign of damage.</summary>
    public static byte[] Read(string path)
    {
        try
        {
            var content = Patiently(Patience, () => File.ReadAllBytes(path));
            Unread.TryRemove(path, out _);
            return content;
        }
        catch (Exception failure) when (IsFailure(failure) && File.Exists(path))
        {
            Unread[path] = true;
            throw;
        }
    }

    /// <summary>Whether a file can be opened, or is not there at all.</summary>
    public static bool CanRead(string path)
    {
        try
        {
            Patiently(Patience, () => File.OpenRead(path)).Dispose();
            return true;
        }
        catch (Exception failure) when (IsFailure(failure))
        {
            return failure is FileNotFoundException or DirectoryNotFoundException || Directory.Exists(path);
        }
    }

    /// <summary>Forgets which files could not be read, as a new process would.</summary>
    public static void ForgetUnread() => Unread.Clear();

    /// <summary>Moves a damaged file, or a folder that stands in its place, out of the way, under a name that nothing has yet.</summary>
    public static void SetAside(string path)
    {
        var aside = path + DamagedSuffix;
        for (var number = 2; Path.Exists(aside); number++)
        {
            aside = $"{path}.{number}{DamagedSuffix}";
        }

        try
        {
            Directory.Move(path, aside);
        }
        catch (Exception exception) when (IsFailure(exception))
        {
            Log.Error($"The damaged file {path} could not be set aside: {exception.Message}");
        }
    }

    /// <summary>Tries again while another program holds a file.</summary>
    public static T Patiently<T>(TimeSpan patience, Func<T> operation, bool replaces = false)
    {
        for (var end = Environment.TickCount64 + (long)patience.TotalMilliseconds; ;)
        {
            try
            {
                return operation();
            }
            catch (Exception failure) when (IsHeld(failure, replaces) && Environment.TickCount64 < end)
            {
                Thread.Sleep(20);
            }
        }
    }

    private static void SpareUnread(string path)
    {
        if (!Unread.ContainsKey(path))
        {
            return;
        }

        SetAside(path);
        if (File.Exists(path))
        {
            throw new IOException($"{path} cannot be read, and is not overwritten.");
        }

        Unread.TryRemove(path, out _);
    }

    /// <summary>Whether the system refuses a file only because another program has it open.</summary>
    private static bool IsHeld(Exception failure, bool replaces)
    {
        if (!OperatingSystem.IsWindows())
        {
            // A lock, on Linux and on macOS.
            return failure is IOException { HResult: 11 or 35 };
        }

        // The last three are what remains to be done of a replacement. It may be refused as "access denied" (5) too.
        return IsFailure(failure) && ((failure.HResult & 0xFFFF) is 32 or 33 or 1175 or 1176 or 1177 || (replaces && (failure.HResult & 0xFFFF) == 5));
    }

    private static void WriteThrough(string path, byte[] content)
    {
        DiskFault.Step(takesSpace: true);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var stream = Patiently(Patience / 5, () =>
        {
            // A link that stands there would be followed, and the folder may have come from somebody else.
            File.Delete(path);
            return new FileStream(path, NewFile());
        });
        DiskFault.Step(takesSpace: true);
        stream.Write(content);
        stream.Flush(flushToDisk: Syncs);
    }

    // Nobody else may read what the player keeps here, the keys least of all.
    private static FileStreamOptions NewFile()
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, Share = FileShare.None, BufferSize = 0 };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        return options;
    }

    // On Unix a rename only outlasts a power cut once its folder is flushed, and .NET cannot open a folder.
    private static void FlushFolderOf(string path)
    {
        if (OperatingSystem.IsWindows() || !Syncs)
        {
            return;
        }

        var folder = Open(Path.GetDirectoryName(path)!, 0);
        if (folder < 0)
        {
            return;
        }

        _ = Sync(folder);
        _ = Close(folder);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Sync(int descriptor);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int descriptor);
}
