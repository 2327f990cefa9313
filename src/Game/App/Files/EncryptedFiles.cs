using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Pexlor;

/// <summary>The documents of a saves folder as witnesses of which key is the right one, those that were set aside included.</summary>
internal sealed partial class EncryptedFiles(string folder)
{
    private const string InUse = "*.xml";
    private const string SetAside = "*.damaged";

    public bool AnyOpensWith(string key) => Opening(InUse, key).Concat(Opening(SetAside, key)).Any();

    /// <summary>When a key returns whose files were all set aside without it, they take the place of those made in the meantime.</summary>
    public void BringBack(string key)
    {
        if (!Opening(SetAside, key).Any() || Opening(InUse, key).Any())
        {
            return;
        }

        var returning = Opening(SetAside, key, SearchOption.AllDirectories)
            .GroupBy(file => Suffixes().Replace(file, ""), (path, copies) => (Path: path, Copy: copies.MaxBy(File.GetLastWriteTimeUtc)!))
            .ToList();
        returning.ForEach(file => SafeFile.SetAside(file.Path));
        using (SafeFile.Together())
        {
            returning.ForEach(file => SafeFile.Move(file.Copy, file.Path));
        }

        Log.Info($"The key is back, and with it {returning.Count} files that had been set aside.");
    }

    [GeneratedRegex(@"(\.bak)?(\.\d+)?\.damaged$")]
    private static partial Regex Suffixes();

    public static bool Opens(string file, string key)
    {
        try
        {
            var text = File.ReadAllText(file);
            return DataEncryptor.Decrypt(text, key) is ['<', .., '>'] plain && plain != text;
        }
        catch (Exception error) when (error is CryptographicException or ArgumentException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private IEnumerable<string> Opening(string pattern, string key, SearchOption depth = SearchOption.TopDirectoryOnly) =>
        Directory.Exists(folder) ? Directory.EnumerateFiles(folder, pattern, depth).Where(file => Opens(file, key)) : [];
}
