using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Pexlor.Engine;

/// <summary>Reads template files and expands their parameters, conditions and includes into plain trees of nodes.</summary>
internal static partial class TemplateSource
{
    private const int DeepestInclude = 24;

    private static readonly ConcurrentDictionary<string, XElement> Files = new();
    private static readonly ConcurrentDictionary<string, XElement> Expanded = new();

    public static string? FileOf(string path)
    {
        if (path.Contains("..", StringComparison.Ordinal) || Path.IsPathRooted(path))
        {
            return null;
        }

        string[] places = [Path.Combine(Folders.Resources, "Prefabs", path + ".xml"), Path.Combine(Folders.Resources, path + ".xml")];
        return Array.Find(places, File.Exists);
    }

    public static XElement? Load(string path)
    {
        var key = $"{Folders.Resources}|{path}";
        if (Expanded.TryGetValue(key, out var known))
        {
            return known;
        }

        return Read(path) is { } root ? Expanded[key] = Expand(root, [], path, 0) : null;
    }

    public static XElement Parse(string xml) => Expand(XElement.Parse(xml), [], "template text", 0);

    public static void Forget()
    {
        Files.Clear();
        Expanded.Clear();
    }

    private static XElement? Read(string path) => FileOf(path) is { } file ? Files.GetOrAdd(file, ReadFile) : null;

    private static XElement ReadFile(string file)
    {
        try
        {
            return XElement.Load(file);
        }
        catch (Exception exception) when (exception is XmlException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The template {file} cannot be read: {exception.Message}");
            return StandIn(Path.GetFileName(file));
        }
    }

    private static XElement StandIn(string name)
    {
        var node = new XElement("Node", new XAttribute("name", name));
#if DEBUG
        node.Add(new XElement("Image", new XAttribute("color", "#FF00FF")), new XElement("Text", new XAttribute("value", name)));
#endif
        return node;
    }

    private static XElement Expand(XElement root, Dictionary<string, string> arguments, string path, int depth)
    {
        var values = root.Elements("Param").ToDictionary(param => (string?)param.Attribute("name") ?? "", param => (string?)param.Attribute("default") ?? "");
        foreach (var (name, value) in arguments)
        {
            if (!values.ContainsKey(name))
            {
                Log.Error($"{path} has no parameter \"{name}\"");
            }

            values[name] = value;
        }

        return ExpandElement(root, values, path, depth) ?? new XElement("Node");
    }

    private static XElement? ExpandElement(XElement element, Dictionary<string, string> values, string path, int depth)
    {
        if (element.Name == "Param" || !Holds("if", true) || !Holds("unless", false))
        {
            return null;
        }

        var result = new XElement(element.Name);
        foreach (var attribute in element.Attributes().Where(attribute => attribute.Name != "if" && attribute.Name != "unless"))
        {
            // A parameter that nobody filled leaves the attribute out, so the component's own default holds.
            if (Fill(attribute.Value) is var value && (value.Length > 0 || attribute.Value.Length == 0))
            {
                result.SetAttributeValue(attribute.Name, value);
            }
        }

        result.Add(element.Elements().Select(child => ExpandElement(child, values, path, depth)));
        return result.Name == "Include" ? Include(result, path, depth) : result;

        string Fill(string text) => text.Contains('{') ? Placeholder().Replace(text, match => values.GetValueOrDefault(match.Groups[1].Value, match.Value)) : text;

        bool Holds(string condition, bool wanted) => element.Attribute(condition) is not { } test || Fill(test.Value) is not ("" or "false") == wanted;
    }

    private static XElement Include(XElement include, string from, int depth)
    {
        var path = (string?)include.Attribute("template") ?? "";
        if (depth > DeepestInclude || Read(path) is not { } source)
        {
            Log.Error($"{from} includes \"{path}\", which is missing or includes itself");
            return StandIn(path);
        }

        var declared = source.Elements("Param").Select(param => (string?)param.Attribute("name")).ToHashSet();
        var attributes = include.Attributes().Where(attribute => attribute.Name != "template").ToList();
        var arguments = attributes.Where(attribute => declared.Contains(attribute.Name.LocalName) || !NodeAttributes.Knows(attribute.Name.LocalName));
        var root = Expand(source, arguments.ToDictionary(attribute => attribute.Name.LocalName, attribute => attribute.Value), path, depth + 1);
        NodeAttributes.Override(root, attributes.Where(attribute => NodeAttributes.Knows(attribute.Name.LocalName)).ToList());

        var slot = root.DescendantsAndSelf("Node").FirstOrDefault(node => node.Attribute("slot") is not null) ?? root;
        slot.SetAttributeValue("slot", null);
        foreach (var child in include.Elements())
        {
            if (child.Name == "Node")
            {
                slot.Add(child);
            }
            else if (root.Element(child.Name) is { } same)
            {
                Merge(child, same);
            }
            else
            {
                root.Add(child);
            }
        }

        return root;
    }

    private static void Merge(XElement from, XElement into)
    {
        foreach (var attribute in from.Attributes())
        {
            into.SetAttributeValue(attribute.Name, attribute.Value);
        }

        into.Add(from.Elements());
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Placeholder();
}
