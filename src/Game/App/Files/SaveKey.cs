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

    public static string Value
    {
        get
        {
            lock (Guard)
            {
                if (known?.Folder != Folders.Persistent)
                {
                    known = (Folders.Persistent, FromSetting() ?? FromFiles());
                }

                return known.Value.Key;
            }
        }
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

    private static string FromFiles()
    {
        var first = SafeFile.Read(FileName, Checked).Value;
        var spare = SafeFile.Read(SpareFileName, Checked).Value;
        var key = first ?? spare ?? RandomNumberGenerator.GetString("0123456789", Length);

        // Files reach the disk in order, so the key stands before the first file that needs it.
        if (first is null)
        {
            SafeFile.Write(FileName, key);
        }

        if (spare is null)
        {
            SafeFile.Write(SpareFileName, key);
        }

        return key;
    }

    private static string? Checked(string text) => text.Trim() is { Length: Length } key && key.All(char.IsAsciiDigit) ? key : null;
}
