using System.Security.Cryptography;

namespace Pexlor;

/// <summary>The key of the encrypted files: 32 digits from the environment, or made once and kept beside the saves.</summary>
internal static class SaveKey
{
    public const string Setting = "PEXLOR_SAVE_KEY";
    public const string FileName = "save.key";
    public const string SpareFileName = "save.spare.key";

    private const int Length = 32;

    private static readonly Lock Guard = new();
    private static (string Folder, string Key)? known;

    static SaveKey() => Runtime.Resetting += () => known = null;

    /// <exception cref="IOException">The key is there but cannot be read. Going on with a new one would set every file aside.</exception>
    public static string Value
    {
        get
        {
            lock (Guard)
            {
                if (known?.Folder != Folders.Persistent)
                {
                    var files = new EncryptedFiles(Folders.Persistent);
                    known = (Folders.Persistent, FromSetting() ?? FromFiles(files));
                    files.BringBack(known.Value.Key);
                }

                return known.Value.Key;
            }
        }
    }

    /// <summary>The key, whose files are written again should they have gone while the game runs: no later start could read what is saved now.</summary>
    public static string Keep()
    {
        var key = Value;
        if (FromSetting() is null)
        {
            foreach (var copy in new[] { FileName, SpareFileName }.Where(copy => !SafeFile.Exists(copy)))
            {
                SafeFile.Write(copy, key);
            }
        }

        return key;
    }

    private static string? FromSetting()
    {
        var given = Environment.GetEnvironmentVariable(Setting);
        var key = Checked(given ?? "");
        if (key is null && !string.IsNullOrEmpty(given))
        {
            Log.Warn($"{Setting} is ignored: it must be {Length} digits.");
        }

        return key;
    }

    private static string FromFiles(EncryptedFiles files)
    {
        string[] copies = [FileName, SpareFileName];
        var locked = copies.Where(IsUnreadable).ToList();
        var stored = copies.Except(locked).ToDictionary(name => name, name => SafeFile.Read(name, Checked).Value);
        var keys = stored.Values.OfType<string>().Distinct().ToList();

        // One wrong digit leaves a key that looks sound: where the copies do not vouch for each other, the files decide.
        var key = keys.Count == 1 && locked.Count == 0 ? keys[0] : keys.Find(files.AnyOpensWith);
        if (key is null && locked.Count > 0)
        {
            throw new IOException($"The key to your saved games, {Path.Combine(Folders.Persistent, locked[0])}, cannot be read. "
                + "Check its permissions and start again. Nothing has been changed.");
        }

        key ??= keys.FirstOrDefault() ?? RandomNumberGenerator.GetString("0123456789", Length);

        // Files reach the disk in order, so the key stands before the first file that needs it.
        foreach (var (name, _) in stored.Where(copy => copy.Value != key))
        {
            SafeFile.Write(name, key);
        }

        return key;
    }

    private static bool IsUnreadable(string name)
    {
        try
        {
            File.OpenRead(Path.Combine(Folders.Persistent, name)).Dispose();
            return false;
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{name} cannot be read and is left as it is: {error.Message}");
            return true;
        }
    }

    private static string? Checked(string text) => text.Trim() is { Length: Length } key && key.All(char.IsAsciiDigit) ? key : null;
}
