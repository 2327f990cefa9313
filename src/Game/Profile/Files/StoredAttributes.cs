using System.Globalization;
using System.Xml.Linq;

namespace Pexlor;

/// <summary>Strict attribute access for the shop and achievement files: what does not parse marks the file as damaged.</summary>
internal static class StoredAttributes
{
    public static string ReadText(this XElement element, string name) =>
        (string?)element.Attribute(name) ?? throw Unreadable(element, name);

    public static bool ReadFlag(this XElement element, string name) => bool.Parse(element.ReadText(name));

    public static int ReadWhole(this XElement element, string name) =>
        int.TryParse(element.ReadText(name), CultureInfo.InvariantCulture, out var value) ? value : throw Unreadable(element, name);

    public static float ReadReal(this XElement element, string name) =>
        float.TryParse(element.ReadText(name), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? value
            : throw Unreadable(element, name);

    public static void WriteFlag(this XElement element, string name, bool value) =>
        element.SetAttributeValue(name, value ? bool.TrueString : bool.FalseString);

    /// <summary>The first of the elements whose attribute <paramref name="key"/> reads <paramref name="id"/>.</summary>
    public static XElement? WithId(this IEnumerable<XElement> elements, string key, string id) =>
        elements.FirstOrDefault(element => (string?)element.Attribute(key) == id);

    private static FormatException Unreadable(XElement element, string name) =>
        new($"The attribute \"{name}\" of <{element.Name}> is missing or unreadable.");
}
