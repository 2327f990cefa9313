using System.IO.Enumeration;

namespace Pexlor;

/// <summary>What the game has written about its player into the persistent folder. That folder may hold other things too, which are not ours to delete.</summary>
internal static class GameFiles
{
    /// <summary>The files to erase. Spared are the pictures of accounts that are away, and what else waits here for them.</summary>
    public static List<FileSystemInfo> OfPlayer()
    {
        var others = AwayPlayers.All;
        var pictures = others.SelectMany(PicturesOf).Select(file => Path.GetFullPath(file, Folders.Persistent)).ToHashSet();
        var waiting = Path.GetFullPath(AwayPlayers.Folder, Folders.Persistent) + Path.DirectorySeparatorChar;
        var root = new DirectoryInfo(Folders.Persistent);
        var logs = new DirectoryInfo(Path.GetDirectoryName(ActivityLog.DefaultPath)!);
        var servers = new DirectoryInfo(Path.Combine(root.FullName, RoomServerLink.SecretsFolder));
        return
        [
            .. root.EnumerateDirectories().Where(folder => Register.Find(folder.Name, Place.Folder) is not null)
                .SelectMany(folder => others.Count == 0 ? (IEnumerable<FileSystemInfo>)[folder] : folder.EnumerateFiles("*", SearchOption.AllDirectories).Where(IsNobodysElse)),
            .. root.EnumerateFiles().Where(file => Register.FilesOf().Any(name => IsCopyOf(name, file)) || (IsCopyOf("*.xml", file) && EncryptedFiles.Opens(file.FullName, SaveKey.Value))),
            .. logs.Exists ? logs.EnumerateFiles("activity*.log") : [],
            .. servers.Exists ? servers.EnumerateFiles().Where(file => IsCopyOf("*.secret", file)) : [],
            .. OlderPreferences(),
        ];

        bool IsNobodysElse(FileInfo file) => !pictures.Contains(file.FullName) && !file.FullName.StartsWith(waiting, StringComparison.Ordinal);
    }

    public static List<FileSystemInfo> OlderPreferences() =>
        [.. new DirectoryInfo(Folders.Persistent).EnumerateFiles().Where(file => file.Name != Prefs.FileName && IsCopyOf(Prefs.FileName, file))];

    /// <summary>Erases what an account has left here for its return, and the pictures that nobody else has.</summary>
    public static void DeleteAway(string account)
    {
        foreach (var file in PicturesOf(account).Except(AwayPlayers.All.Append(null).Where(other => other != account).SelectMany(PicturesOf)).ToList())
        {
            SafeFile.Delete(file);
        }

        AwayPlayers.Forget(account);
        Prefs.Save();
        Delete(OlderPreferences());
    }

    public static void Delete(List<FileSystemInfo> entries)
    {
        foreach (var entry in entries)
        {
            try
            {
                (entry as DirectoryInfo)?.Delete(recursive: true);
                (entry as FileInfo)?.Delete();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warn($"{entry.FullName} could not be erased: {error.Message}");
            }
        }
    }

    /// <summary>The catalogue's pictures of an account that is away, or of the present player.</summary>
    private static IEnumerable<string> PicturesOf(string? account) =>
        (account is null ? DownloadStore.Load() : DownloadStore.Load(AwayPlayers.PathOf(DownloadStore.FileName, account)!)).All
        .SelectMany(picture => new[] { CataloguePicture.FullFile(picture.CategoryId, picture.Photoid), CataloguePicture.ThumbnailFile(picture.CategoryId, picture.Photoid) }).OfType<string>();

    private static bool IsCopyOf(string pattern, FileInfo file) =>
        Array.Exists(["", ".new", ".bak", ".damaged", ".*.damaged"], ending => FileSystemName.MatchesSimpleExpression(pattern + ending, file.Name, ignoreCase: false));
}
