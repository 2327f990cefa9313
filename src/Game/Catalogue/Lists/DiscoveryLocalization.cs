using System.Xml.Linq;

namespace Pexlor;

/// <summary>The names of categories, packs and pictures come in English; a table from the cloud gives them in the other languages.</summary>
public static class DiscoveryLocalization
{
    public const string FileName = "CategoryLocalization.xml";

    private const string English = "EN";

    private static Dictionary<string, XElement>? names;

    static DiscoveryLocalization() => Runtime.Resetting += () => (names, OnChanged) = (null, null);

    /// <summary>A new table is in place.</summary>
    public static event Action? OnChanged;

    private static string Language => LocaleManager.Instance?.currentLocale?.languageLocale ?? English;

    /// <summary>Reads the table that was fetched last, unless one is in place; false when there is none.</summary>
    public static bool LoadKept()
    {
        if (names is null && XMLParser.ParseXML(FileName, XMLParser.FileLocation.PersistantResource, isEncrypted: true) is { } table)
        {
            Init(table);
        }

        return names is not null;
    }

    public static void Init(XDocument table)
    {
        names = new(StringComparer.OrdinalIgnoreCase);
        foreach (var entry in table.Descendants("string").Where(entry => entry.Attribute(English) is not null))
        {
            names.TryAdd(entry.Text(English), entry);
        }

        Runtime.Raise(OnChanged, "A listener of the catalogue's names");
    }

    /// <summary>The name in a language, by default the player's; the name itself where there is no translation.</summary>
    public static string GetLocalizedText(string name, string? language = null) => Translate(name, language ?? Language) ?? name.Trim();

    /// <summary>A picture can do without its title, so it shows none rather than a foreign one.</summary>
    public static string TitleOf(string photoName) => Translate(photoName, Language) ?? "";

    private static string? Translate(string name, string language) => language is English or ""
        ? name
        : names?.GetValueOrDefault(name.Trim())?.Attributes().FirstOrDefault(text => text.Name.LocalName == language && text.Value != "")?.Value;
}
