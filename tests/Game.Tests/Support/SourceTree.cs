using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Pexlor.Tests;

/// <summary>Searches the game's sources for names that only resolve while it runs.</summary>
internal static class SourceTree
{
    public static string Root { get; } = FindRoot();

    private static string Game => Path.Combine(Root, "src", "Game");

    public static List<(string Name, string File)> Matches(string files, Regex pattern) => Matches("", files, pattern);

    /// <summary>The group "name" of every match, with the file that it stands in.</summary>
    public static List<(string Name, string File)> Matches(string folder, string files, Regex pattern) =>
    [
        .. from file in Directory.EnumerateFiles(Path.Combine(Game, folder), files, SearchOption.AllDirectories)
           where Path.GetRelativePath(Game, file).Split(Path.DirectorySeparatorChar)[0] is not ("bin" or "obj")
           from match in pattern.Matches(File.ReadAllText(file))
           select (match.Groups["name"].Value, Path.GetFileName(file)),
    ];

    /// <summary>The project file of one of the folders in "src".</summary>
    public static XDocument Project(string name) => XDocument.Load(Path.Combine(Game, "..", name, name + ".csproj"));

    private static string FindRoot()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Pexlor.slnx")))
        {
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The tests run inside the source tree.");
        }

        return folder.FullName;
    }
}
