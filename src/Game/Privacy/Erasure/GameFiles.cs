using System.IO.Enumeration;

namespace Pexlor;

/// <summary>What the game has written about its player into the persistent folder. That folder may hold other things too, and links to anywhere, which are not ours to delete.</summary>
internal static class GameFiles
{
    /// <summary>The files to erase. Spared are the pictures of accounts that are away, and what else waits here for them.</summary>
    public static List<FileSystemInfo> OfPlayer()
    {
        var others = AwayPlayers.All;
        var pictures = others.SelectMany(PicturesOf).Select(file => Path.GetFullPath(file, Folders.Persistent)).ToHashSet();
        var waiting = Path.GetFullPath(AwayPlayers.Folder, Folders.Persistent) + Path.DirectorySeparatorChar;
        var root = new DirectoryInfo(Folders.Persistent);
        var logs = new[] { ActivityLog.DefaultPath, ActivityLog.OldPathOf(ActivityLog.DefaultPath) }.Select(path => new FileInfo(path));
        var servers = new DirectoryInfo(Path.Combine(root.FullName, StoredSecret.Folder));
        return
        [
            .. root.EnumerateDirectories().Where(folder => Register.Find(folder.Name, Place.Folder) is not null)
                .SelectMany(folder => others.Count == 0 && folder.LinkTarget is null ? (IEnumerable<FileSystemInfo>)[folder]
                    : FilesIn(folder, andBelow: true).Where(file => IsNobodysElse(file) && (folder.LinkTarget is null || IsOurs(file, folder)))),
            .. root.EnumerateFiles().Where(file => Register.FilesOf().Any(name => IsCopyOf(name, file)) || IsOurDocument(file)),
            .. logs.Where(log => log.Exists && !Folders.IsBehindStrangeLink(log.DirectoryName!)),
            .. FilesIn(servers).Where(file => IsCopyOf("*.secret", file) && (servers.LinkTarget is null || StoredSecret.IsIn(file.FullName))),
            .. OlderPreferences(),
        ];

        bool IsNobodysElse(FileInfo file) => !pictures.Contains(file.FullName) && !file.FullName.StartsWith(waiting, StringComparison.Ordinal);
    }

    public static List<FileSystemInfo> OlderPreferences() =>
        [.. new DirectoryInfo(Folders.Persistent).EnumerateFiles().Where(file => file.Name != Prefs.FileName && IsCopyOf(Prefs.FileName, file))];

    /// <summary>Erases what an account has left here for its return, and the pictures that nobody else has.</summary>
    public static void DeleteAway(string account)
    {
        var othersPictures = AwayPlayers.All.Append(null).Where(other => other != account).SelectMany(PicturesOf);
        foreach (var file in PicturesOf(account).Except(othersPictures).Where(file => !Folders.IsBehindStrangeLink(Path.GetDirectoryName(file)!)).ToList())
        {
            SafeFile.Delete(file);
        }

        AwayPlayers.Forget(account);
        Prefs.Save();
        Delete(OlderPreferences());
    }

    public static void Delete(List<FileSystemInfo> entries)
    {
        // Nothing looks again later for what another program holds at this moment.
        var patience = new Patience();
        foreach (var entry in entries)
        {
            try
            {
                patience.Run(() =>
                {
                    (entry as DirectoryInfo)?.Delete(recursive: true);
                    (entry as FileInfo)?.Delete();
                });
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warn($"{entry.FullName} could not be erased: {error.Message}");
            }
        }
    }

    /// <summary>The files to look through, none of them behind a further link. What is behind a link that may be somebody else's stays as it is.</summary>
    private static List<FileInfo> FilesIn(DirectoryInfo folder, bool andBelow = false)
    {
        try
        {
            return !folder.Exists || Folders.IsBehindStrangeLink(folder.FullName) ? []
                : [.. folder.EnumerateFiles("*", new EnumerationOptions { RecurseSubdirectories = andBelow, AttributesToSkip = FileAttributes.ReparsePoint })];
        }
        catch (IOException error)
        {
            // The player's link may lead to a drive that is away.
            Log.Warn($"{folder.FullName} could not be looked through: {error.Message}");
            return [];
        }
    }

    /// <summary>
    /// Whether a file behind the player's link is known again. They may keep anything beside it. Documents are only looked for in the catalogue's folder: by
    /// another link to the same place, those that wait there for an account would not be known by their path.
    /// </summary>
    private static bool IsOurs(FileInfo file, DirectoryInfo link) => link.Name == CataloguePicture.Root ? IsOurDocument(file) : IsPhoto(file);

    private static bool IsPhoto(FileInfo file) => IsCopyOf($"*{PhotoName.Extension}", file)
        && PhotoName.Parse(file.Name[..(file.Name.LastIndexOf(PhotoName.Extension, StringComparison.Ordinal) + PhotoName.Extension.Length)]) is not null;

    private static bool IsOurDocument(FileInfo file) => IsCopyOf("*.xml", file) && EncryptedFiles.Opens(file.FullName, SaveKey.Value);

    /// <summary>The catalogue's pictures of an account that is away, or of the present player.</summary>
    private static IEnumerable<string> PicturesOf(string? account) =>
        (account is null ? DownloadStore.Load() : DownloadStore.Load(AwayPlayers.PathOf(DownloadStore.FileName, account)!)).All
        .SelectMany(picture => new[] { CataloguePicture.FullFile(picture.CategoryId, picture.Photoid), CataloguePicture.ThumbnailFile(picture.CategoryId, picture.Photoid) }).OfType<string>();

    private static bool IsCopyOf(string pattern, FileInfo file) =>
        Array.Exists(["", ".new", ".bak", ".damaged", ".*.damaged"], ending => FileSystemName.MatchesSimpleExpression(pattern + ending, file.Name, ignoreCase: false));
}
