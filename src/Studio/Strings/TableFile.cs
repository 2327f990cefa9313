using System.Xml.Linq;

namespace Pexlor.Studio;

/// <summary>A string table in the source tree, always written one entry a line and sorted by id.</summary>
internal sealed class TableFile
{
    private const string Prefix = "strings-";

    private static readonly string Folder = Path.Combine(Command.ResourceFolder, "Locales");

    public TableFile(string code)
    {
        Code = code.ToUpperInvariant();
        foreach (var entry in XDocument.Load(FilePath, LoadOptions.PreserveWhitespace).Descendants("string"))
        {
            var id = (string?)entry.Attribute("name") ?? throw new InvalidDataException($"{Code}: an entry has no name.");
            if (!Texts.TryAdd(id, entry.Value) && Texts[id] != entry.Value)
            {
                Console.Error.WriteLine($"{Code}: {id} stands twice; \"{Texts[id]}\" counts, \"{entry.Value}\" does not.");
            }
        }
    }

    public static IEnumerable<string> Codes => Directory.EnumerateFiles(Folder, Prefix + "*.xml")
        .Select(file => Path.GetFileNameWithoutExtension(file)[Prefix.Length..])
        .Order();

    public string Code { get; }

    public SortedDictionary<string, string> Texts { get; } = new(StringComparer.Ordinal);

    private string FilePath => Path.Combine(Folder, $"{Prefix}{Code}.xml");

    public void Save()
    {
        var entries = Texts.Select(entry =>
            "  " + new XElement("string", new XAttribute("name", entry.Key), entry.Value).ToString().ReplaceLineEndings("&#10;"));
        File.WriteAllText(FilePath, string.Join('\n', ["<resources>", .. entries, "</resources>", ""]));
    }
}
