using System.Security.Cryptography;
using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace Pexlor.BackEnd;

/// <summary>The rows and objects that come with the game, as Content.xml among the resources lists them.</summary>
/// <param name="Withdrawn">The keys of rows that older lists had and that existing stores are rid of.</param>
public sealed record PackagedContent(
    IReadOnlyList<(string Table, Row Row)> Rows,
    IReadOnlyList<(string Table, Row Key)> Withdrawn,
    IReadOnlyList<(string Bucket, string Key, string File)> Objects,
    IReadOnlyList<string> DailyPool,
    string Hash)
{
    public const string FileName = "Content.xml";

    /// <summary>Reads the list; without one there is no content. Refuses a list that is damaged.</summary>
    public static PackagedContent Read(string resources)
    {
        var path = Path.Combine(resources, FileName);
        try
        {
            return Parse(File.Exists(path) ? File.ReadAllText(path) : "<Content />", resources);
        }
        catch (Exception error) when (error is XmlException or IOException or UnauthorizedAccessException)
        {
            throw BackEndException.Refusal($"{path} cannot be read: {error.Message}");
        }
    }

    private static PackagedContent Parse(string text, string resources)
    {
        var root = XElement.Parse(text);
        (string Bucket, string Key, string File)[] objects =
            [.. root.Elements("Objects").Elements().Select(item => (Value(item.Parent!, "bucket"), Value(item, "key"), Value(item, "file")))];

        // The sizes tell of a picture that was painted again under its old name.
        var sizes = objects.Select(item => new FileInfo(Path.Combine(resources, item.File)) is { Exists: true } file ? file.Length : 0);
        return new(
            [.. root.Elements("Rows").SelectMany(RowsOf)],
            [.. root.Elements("Withdrawn").SelectMany(RowsOf)],
            objects,
            [.. root.Elements("Series").Elements().Select(item => Value(item, "file"))],
            Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text + string.Join(' ', sizes)))));
    }

    private static IEnumerable<(string, Row)> RowsOf(XElement group)
    {
        var numbers = Value(group, "numbers").Split(' ');
        var flags = Value(group, "flags").Split(' ');
        return group.Elements().Select(row => (Value(group, "table"), new Row(row.Attributes().Select(Typed))));

        KeyValuePair<string, RowValue> Typed(XAttribute attribute)
        {
            var name = attribute.Name.LocalName;
            return new(name, RowValue.Parse(attribute.Value, numbers.Contains(name) ? DataType.Number : flags.Contains(name) ? DataType.Boolean : DataType.String));
        }
    }

    private static string Value(XElement element, string name) => element.Attribute(name)?.Value ?? "";
}
