namespace Pexlor.Studio;

/// <summary>One thing the studio can make or check. Every subclass is offered on the command line.</summary>
internal abstract class Command
{
    public abstract string Name { get; }

    public abstract string Summary { get; }

    /// <summary>The game's packaged resources in the source tree, where everything made here belongs.</summary>
    public static string ResourceFolder { get; } = FindResourceFolder();

    /// <summary>Runs with the arguments after the command's name and returns the exit code.</summary>
    public abstract int Run(string[] args);

    private static string FindResourceFolder()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Pexlor.slnx")))
        {
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The studio runs inside the source tree.");
        }

        return Path.Combine(folder.FullName, "src", "Game", "Resources");
    }
}
