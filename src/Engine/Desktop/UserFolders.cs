namespace Pexlor.Engine;

/// <summary>Where each desktop system wants a program to keep a user's files.</summary>
public static class UserFolders
{
    /// <summary>Points <see cref="Folders"/> at the user's own.</summary>
    public static void Use(string program) => Folders.Use(Persistent(program), Cache(program), trustsLinks: true);

    private static string Persistent(string program) => Path.Combine(
        Special(OperatingSystem.IsWindows() ? Environment.SpecialFolder.ApplicationData : Environment.SpecialFolder.LocalApplicationData),
        FolderName(program));

    private static string Cache(string program)
    {
        if (OperatingSystem.IsWindows())
        {
            return Path.Combine(Special(Environment.SpecialFolder.LocalApplicationData), FolderName(program), "Cache");
        }

        var home = Special(Environment.SpecialFolder.UserProfile);
        if (OperatingSystem.IsMacOS())
        {
            return Path.Combine(home, "Library", "Caches", FolderName(program));
        }

        var chosen = Environment.GetEnvironmentVariable("XDG_CACHE_HOME");
        return Path.Combine(Path.IsPathRooted(chosen) ? chosen : Path.Combine(home, ".cache"), FolderName(program));
    }

    // Unverified, because a folder that a new account does not have yet would otherwise come back empty.
    private static string Special(Environment.SpecialFolder folder) =>
        Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify);

    private static string FolderName(string program) =>
        OperatingSystem.IsLinux() ? program.ToLowerInvariant().Replace(' ', '-') : program;
}
