namespace Pexlor;

/// <summary>What the accounts that were played here before have left for their return. What it is says the <see cref="Register"/>.</summary>
internal static class AwayPlayers
{
    public const string Folder = "Discovery/Players";

    // A waiting preference has its account behind its name, as "SlotNo 3f0c…". No name of our own has a gap.
    private const char Gap = ' ';

    /// <summary>Every account for which something waits here.</summary>
    public static IReadOnlySet<string> All => Prefs.Keys.Select(AccountOf).OfType<string>().Concat(WithFiles()).ToHashSet();

    /// <summary>The account that a preference waits for; none for one that is in use.</summary>
    public static string? AccountOf(string key) => key.IndexOf(Gap) is > 0 and var gap ? key[(gap + 1)..] : null;

    /// <summary>What waits for an account under the name of a preference.</summary>
    public static string KeyOf(string key, string account) => $"{key}{Gap}{account}";

    public static string? PathOf(string file, string account) => SafeName.TryCombine(Folder, account, out var folder) ? Path.Combine(folder, Path.GetFileName(file)) : null;

    /// <summary>Takes all that is the present player's out of the next one's way. The managers then take up what is left.</summary>
    public static void PutAway(string account)
    {
        using var step = SafeFile.Together();
        foreach (var key in Prefs.Keys.Where(key => AccountOf(key) is null).ToList())
        {
            switch (Register.Find(key)?.Whose)
            {
                case Owner.Account:
                    Prefs.Rename(key, KeyOf(key, account));
                    break;
                case Owner.Profile:
                    Prefs.DeleteKey(key);
                    break;
            }
        }

        foreach (var file in Register.FilesOf(Owner.Account).Where(SafeFile.Exists))
        {
            if (PathOf(file, account) is { } place)
            {
                SafeFile.Move(file, place);
            }
        }

        foreach (var file in Register.FilesOf(Owner.Account).Concat(Register.FilesOf(Owner.Profile)))
        {
            SafeFile.Delete(file);
        }
    }

    /// <summary>Gives an account back what it has left here. The managers then take it up.</summary>
    public static void BringBack(string account)
    {
        using var step = SafeFile.Together();
        foreach (var key in Prefs.Keys.Where(key => AccountOf(key) == account).ToList())
        {
            Prefs.Rename(key, key[..key.IndexOf(Gap)]);
        }

        foreach (var file in Register.FilesOf(Owner.Account))
        {
            if (PathOf(file, account) is { } place && SafeFile.Exists(place))
            {
                SafeFile.Move(place, file);
            }
        }
    }

    /// <summary>Drops what waits for an account.</summary>
    public static void Forget(string account)
    {
        using var step = SafeFile.Together();
        Prefs.Keys.Where(key => AccountOf(key) == account).ToList().ForEach(Prefs.DeleteKey);
        foreach (var file in Register.FilesOf(Owner.Account).Select(file => PathOf(file, account)).OfType<string>().Where(file => !Folders.IsBehindStrangeLink(Path.GetDirectoryName(file)!)))
        {
            SafeFile.Delete(file);
        }
    }

    private static IEnumerable<string> WithFiles()
    {
        var root = new DirectoryInfo(Path.Combine(Folders.Persistent, Folder));
        return root.Exists ? root.GetDirectories().Select(folder => folder.Name).Where(account => SafeFile.List(Path.Combine(Folder, account)).Count > 0) : [];
    }
}
