namespace Pexlor.Engine;

/// <summary>The three roots under which all files lie. The host sets them before the game starts.</summary>
public static class Folders
{
    /// <summary>The packaged resources; read only.</summary>
    public static string Resources { get; set; } = Path.Combine(AppContext.BaseDirectory, "Resources");

    /// <summary>What the player would miss; no other account may read it.</summary>
    public static string Persistent { get; private set; } = "";

    /// <summary>What can be made again. It may show the player's photos, so it is as private.</summary>
    public static string Cache { get; private set; } = "";

    /// <summary>Whether links in the persistent folder are the player's own, as in the usual one. Any other may have come from somebody else.</summary>
    public static bool TrustsLinks { get; private set; }

    /// <summary>Takes the roots even where they cannot be made: playing is still possible, and saving says what is wrong.</summary>
    public static void Use(string persistent, string cache, bool trustsLinks = false)
    {
        TrustsLinks = trustsLinks;
        Persistent = Make(persistent);
        Cache = Make(cache);
    }

    /// <summary>Puts both writable roots below one folder, as tests and second profiles do.</summary>
    public static void Use(string data) => Use(Path.Combine(data, "Persistent"), Path.Combine(data, "Cache"));

    /// <summary>Whether a folder in the persistent one is, or lies behind, a link that may be somebody else's. The persistent one itself may be a link: players move their saves.</summary>
    public static bool IsBehindStrangeLink(string folder)
    {
        for (var place = Path.GetFullPath(folder, Persistent); !TrustsLinks && place?.Length > Persistent.Length; place = Path.GetDirectoryName(place))
        {
            if (new DirectoryInfo(place).LinkTarget is not null)
            {
                return true;
            }
        }

        return false;
    }

    private static string Make(string folder)
    {
        folder = Path.GetFullPath(folder);
        try
        {
            Directory.CreateDirectory(folder);
            if (!OperatingSystem.IsWindows())
            {
                File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
            }
        }
        catch (Exception exception) when (Disk.IsFailure(exception))
        {
            Log.Warn($"The folder {folder} cannot be made: {exception.Message}");
        }

        return folder;
    }
}
