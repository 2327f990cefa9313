using System.Xml.Linq;

namespace Pexlor;

/// <summary>What the catalogue's files have in common: encrypted, one root, and all values in attributes.</summary>
internal static class CatalogueXml
{
    /// <summary>The children of the root; none when the file is missing or beyond repair.</summary>
    public static IEnumerable<XElement> Read(string file, string element) =>
        XMLParser.ParseXML(file, XMLParser.FileLocation.PersistantResource, isEncrypted: true)?.Root?.Elements(element) ?? [];

    /// <summary>The elements are made on the writer thread, so they must come from a snapshot.</summary>
    public static void Write(string file, IEnumerable<XElement> elements) =>
        XMLParser.SaveXMLLazily(() => new XDocument(new XElement("Resources", elements)), file);

    /// <summary>An attribute without a value is left out.</summary>
    public static XElement Element(string name, params (string Name, object? Value)[] attributes) =>
        new(name, attributes.Where(pair => pair.Value is not null).Select(pair => new XAttribute(pair.Name, $"{pair.Value}")));

    public static string Text(this XElement element, string attribute) => (string?)element.Attribute(attribute) ?? "";

    public static int Number(this XElement element, string attribute) => element.Text(attribute).TryParseInt();

    public static bool IsTrue(this string text) => text.Equals("true", StringComparison.OrdinalIgnoreCase);
}
