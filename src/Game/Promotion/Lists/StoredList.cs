namespace Pexlor;

/// <summary>A text that can be fetched again, kept encrypted.</summary>
internal static class StoredList
{
    /// <summary>Null when the file is missing or damaged. One that is found in plain text is encrypted.</summary>
    public static string? Read(string path)
    {
        var stored = SafeFile.Read(path, text => Tuple.Create(text, DataEncryptor.Decrypt(text))).Value;
        if (stored is var (found, plain) && found == plain)
        {
            Write(path, plain);
        }

        return stored?.Item2;
    }

    public static void Write(string path, string text) => SafeFile.Write(path, DataEncryptor.Encrypt(text), keepBackup: false);
}
