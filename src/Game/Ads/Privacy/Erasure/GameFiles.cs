/*
 * Lists the player's files and folders, and deletes what it is handed. Erasure deletes the list
 * from OfPlayer first, then clears and saves the preferences, and only then asks OlderPreferences
 * again, which catches any copy that this save has left.
 */
using System.IO.Enumeration;

namespace Pexlor;

/// <summary>What the game has written about its player into the persistent folder. That folder may hold other things too, which are not ours to delete.</summary>
internal static class GameFiles
{
    public static List<FileSystemInfo> OfPlayer()
    {
        var root = new DirectoryInfo(Folders.Persistent);
        var logs = new DirectoryInfo(Path.GetDirectoryName(ActivityLog.DefaultPath)!);
        var servers = new DirectoryInfo(Path.Combine(root.FullName, RoomServerLink.SecretsFolder));
        // The spreads fill the list at once, so the search is over before the first deletion. An
        // XML file that the register does not name counts only if it opens with the save key;
        // others stay.
        return
        [
            .. root.EnumerateDirectories().Where(folder => Register.Find(folder.Name, Place.Folder) is not null),
            .. root.EnumerateFiles().Where(file => Register.FilesOf().Any(name => IsCopyOf(name, file)) || (IsCopyOf("*.xml", file) && EncryptedFiles.Opens(file.FullName, SaveKey.Value))),
            .. logs.Exists ? logs.EnumerateFiles("activity*.log") : [],
            .. servers.Exists ? servers.EnumerateFiles().Where(file => IsCopyOf("*.secret", file)) : [],
            .. OlderPreferences(),
        ];
    }

    public static List<FileSystemInfo> OlderPreferences() =>
        [.. new DirectoryInfo(Folders.Persistent).EnumerateFiles().Where(file => file.Name != Prefs.FileName && IsCopyOf(Prefs.FileName, file))];

    /// <summary>
    /// An entry that cannot be deleted is logged and passed over, so one locked file does not spare
    /// the rest.
    /// </summary>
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

    /// <summary>
    /// With the pattern "a.xml" this accepts a.xml, a.xml.bak and a.xml.2.damaged, but not A.xml.
    /// </summary>
    private static bool IsCopyOf(string pattern, FileInfo file) =>
        Array.Exists(["", ".new", ".bak", ".damaged", ".*.damaged"], ending => FileSystemName.MatchesSimpleExpression(pattern + ending, file.Name, ignoreCase: false));
}
