using System.Xml;
using System.Xml.Linq;

namespace Pexlor;

/// <summary>Reads the packaged language list and string tables. What cannot be read is logged and answered with nothing.</summary>
public static class LocaleData
{
    public static IReadOnlyList<Locale> ReadList() => Read("Locale", document => document.Descendants("Locale").Select(ToLocale).ToList()) ?? [];

    public static Dictionary<string, string>? ReadTable(string code) => Read($"Locales/strings-{code.ToUpperInvariant()}", ToTable);

    private static Locale ToLocale(XElement entry) => new(
        Required(entry, "languageName"),
        Required(entry, "languageTitle"),
        Required(entry, "languageLocale"),
        (string?)entry.Attribute("languageType") == "RTL" ? Locale.LanguageType.RTL : Locale.LanguageType.LTR,
        (bool?)entry.Attribute("isAvailable") ?? true,
        (int?)entry.Attribute("languageLineSpacing") ?? 100);

    private static Dictionary<string, string> ToTable(XDocument document)
    {
        Dictionary<string, string> table = [];
        foreach (var entry in document.Descendants("string"))
        {
            table.TryAdd(Required(entry, "name"), entry.Value);
        }

        return table;
    }

    private static string Required(XElement element, string attribute) =>
        (string?)element.Attribute(attribute) ?? throw new FormatException($"{element} has no {attribute}.");

    private static T? Read<T>(string resource, Func<XDocument, T> convert)
        where T : class
    {
        try
        {
            var text = Packaged.ReadText(resource + ".xml") ?? throw new FileNotFoundException("It is missing.");
            return convert(XDocument.Parse(text, LoadOptions.PreserveWhitespace));
        }
        catch (Exception exception) when (exception is XmlException or FormatException or FileNotFoundException)
        {
            Log.Error($"The resource {resource} could not be read: {exception.Message}");
            StandInBanner.Show(resource);
            return null;
        }
    }
}
