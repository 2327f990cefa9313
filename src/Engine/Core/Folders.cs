namespace Pexlor.Engine;

/// <summary>The three roots under which all files lie. The host sets them before the game starts.</summary>
public static class Folders
{
    /// <summary>The packaged resources; read only.</summary>
    public static string Resources { get; set; } = Path.Combine(AppContext.BaseDirectory, "Resources");

    /// <summary>What the player would miss.</summary>
    public static string Persistent { get; private set; } = "";

    /// <summary>What can be made again.</summary>
    public static string Cache { get; private set; } = "";

    public static void Use(string persistent, string cache)
    {
        Persistent = Directory.CreateDirectory(persistent).FullName;
        Cache = Directory.CreateDirectory(cache).FullName;
    }

    /// <summary>Puts both writable roots below one folder, as tests and second profiles do.</summary>
    public static void Use(string data) => Use(Path.Combine(data, "Persistent"), Path.Combine(data, "Cache"));
}
