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

    /// <summary>False only under a test's host; see <see cref="HeadlessOptions.SyncsDisk"/>.</summary>
    public static bool Syncs { get; set; } = true;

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

        if (keepBackup && File.Exists(path))
        {
            File.Replace(fresh, path, path + BackupSuffix, ignoreMetadataErrors: true);
        }
        else
        {
            File.Move(fresh, path, overwrite: true);
        }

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
            File.Delete(file);
        }

        FlushFolderOf(path);
    }

    /// <summary>Reads a file, with a little patience for a virus scanner or backup program that holds it.</summary>
    public static byte[] Read(string path)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return File.ReadAllBytes(path);
            }
            catch (IOException) when (attempt < 4 && File.Exists(path))
            {
                Thread.Sleep(20 * attempt);
            }
        }
    }

    /// <summary>Moves a damaged file, or a folder that stands in its place, out of the way, under a name that no earlier one has.</summary>
    public static void SetAside(string path)
    {
        var aside = path + DamagedSuffix;
        for (var number = 2; File.Exists(aside); number++)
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

    private static void WriteThrough(string path, byte[] content)
    {
        DiskFault.Step(takesSpace: true);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var stream = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        DiskFault.Step(takesSpace: true);
        stream.Write(content);
        stream.Flush(flushToDisk: Syncs);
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
