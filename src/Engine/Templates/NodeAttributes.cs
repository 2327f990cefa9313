using System.Xml.Linq;

namespace Pexlor.Engine;

/// <summary>The attributes of a template's node: its flags, and its rectangle written as distances from the parent's sides.</summary>
internal static class NodeAttributes
{
    private static readonly Axis Across = new("left", "right", "width", "x");
    private static readonly Axis Up = new("bottom", "top", "height", "y");

    private static readonly HashSet<string> Names =
    [
        "name", "active", "tag", "slot", "survives", "pivot", "scale", "rotation", "inset",
        "left", "right", "width", "x", "bottom", "top", "height", "y",
    ];

    public static bool Knows(string name) => Names.Contains(name);

    /// <summary>Lays an include's attributes over its template's root. A new place on an axis replaces the old place, not the size.</summary>
    public static void Override(XElement root, List<XAttribute> attributes)
    {
        foreach (var axis in (Axis[])[Across, Up])
        {
            string[] places = [axis.Low, axis.High, axis.Middle];
            if (attributes.Exists(attribute => places.Contains(attribute.Name.LocalName) || attribute.Name == "inset"))
            {
                Array.ForEach(places, place => root.SetAttributeValue(place, null));
            }
        }

        attributes.ForEach(attribute => root.SetAttributeValue(attribute.Name, attribute.Value));
    }

    /// <summary>Lets a new size take effect on a node that has been stretching between two sides.</summary>
    public static void Unstretch(XElement node, List<XAttribute> attributes)
    {
        foreach (var axis in (Axis[])[Across, Up])
        {
            if (attributes.Exists(attribute => attribute.Name == axis.Size) && !attributes.Exists(attribute => attribute.Name != axis.Size && (attribute.Name == "inset" || axis.Names.Contains(attribute.Name.LocalName)))
                && node.Attribute(axis.Low) is not null && node.Attribute(axis.High) is not null)
            {
                node.SetAttributeValue(axis.Low, null);
                node.SetAttributeValue(axis.High, null);
            }
        }
    }

    /// <summary>The side whose distance a stretching node would lose, because a new place names only the one opposite.</summary>
    public static string? LostSide(XElement node, List<XAttribute> attributes)
    {
        foreach (var axis in (Axis[])[Across, Up])
        {
            var named = attributes.Select(attribute => attribute.Name.LocalName).Where(name => name == "inset" || axis.Names.Contains(name)).ToList();
            var other = named is [var only] ? only == axis.Low ? axis.High : only == axis.High ? axis.Low : null : null;
            if (other is not null && node.Attribute(axis.Size) is null && (node.Attribute(other) ?? node.Attribute("inset"))?.Value is not (null or "0"))
            {
                return other;
            }
        }

        return null;
    }

    public static void Apply(XElement element, Node node)
    {
        if (element.Attributes().FirstOrDefault(attribute => !Knows(attribute.Name.LocalName)) is { } unknown)
        {
            throw new FormatException($"a node has no attribute \"{unknown.Name}\"");
        }

        node.Tag = (string?)element.Attribute("tag") ?? "";
        node.SurvivesSceneChange = (bool?)element.Attribute("survives") ?? false;
        node.Rotation = (float?)element.Attribute("rotation") ?? 0;
        if (element.Attribute("pivot") is { } pivot)
        {
            node.Pivot = TemplateValues.Parse<Vector2>(pivot.Value);
        }

        if (element.Attribute("scale") is { } scale)
        {
            node.Scale = TemplateValues.Parse<Vector2>(scale.Value);
        }

        PlaceAcross(element, node);
        PlaceUp(element, node);
    }

    public static void PlaceAcross(XElement element, Node node)
    {
        var inset = InsetOf(element);
        var (left, right) = Across.Read(element, inset?.Left, inset?.Right);
        var (min, max) = (node.OffsetMin with { X = left.Units }, node.OffsetMax with { X = right.Units });
        node.AnchorMin = node.AnchorMin with { X = left.Share };
        node.AnchorMax = node.AnchorMax with { X = right.Share };
        node.SetOffsets(min, max);
    }

    public static void PlaceUp(XElement element, Node node)
    {
        var inset = InsetOf(element);
        var (bottom, top) = Up.Read(element, inset?.Bottom, inset?.Top);
        var (min, max) = (node.OffsetMin with { Y = bottom.Units }, node.OffsetMax with { Y = top.Units });
        node.AnchorMin = node.AnchorMin with { Y = bottom.Share };
        node.AnchorMax = node.AnchorMax with { Y = top.Share };
        node.SetOffsets(min, max);
    }

    /// <summary>Whether an attribute says something about the place from side to side, or from top to bottom.</summary>
    public static bool IsAcross(string name) => name == "inset" || Across.Names.Contains(name);

    public static bool IsUp(string name) => name == "inset" || Up.Names.Contains(name);

    private static Edges? InsetOf(XElement element) => element.Attribute("inset") is { } edges ? TemplateValues.Parse<Edges>(edges.Value) : null;

    /// <summary>A share of the parent's side plus a number of units, written as "12", "50%" or "50%-7".</summary>
    private readonly record struct Length(float Share, float Units)
    {
        public static readonly Length Whole = new(1, 0);

        public static Length operator +(Length a, Length b) => new(a.Share + b.Share, a.Units + b.Units);

        public static Length operator -(Length a, Length b) => a + b * -1;

        public static Length operator *(Length a, float factor) => new(a.Share * factor, a.Units * factor);

        public static Length? Of(XAttribute? attribute) => attribute?.Value.Replace(" ", "").Split('%') switch
        {
            null => null,
            [var units] => new Length(0, TemplateValues.Parse<float>(units)),
            [var percent, var units] => new Length(TemplateValues.Parse<float>(percent) / 100, units == "" ? 0 : TemplateValues.Parse<float>(units)),
            _ => throw new FormatException($"\"{attribute.Value}\" is no length"),
        };
    }

    private sealed record Axis(string Low, string High, string Size, string Middle)
    {
        public string[] Names { get; } = [Low, High, Size, Middle];

        public (Length From, Length To) Read(XElement element, float? lowInset, float? highInset)
        {
            var low = Length.Of(element.Attribute(Low)) ?? (lowInset is { } a ? new Length(0, a) : null);
            var high = Length.Of(element.Attribute(High)) ?? (highInset is { } b ? new Length(0, b) : null);
            if ((low is not null && high is not null) || Length.Of(element.Attribute(Size)) is not { } size)
            {
                return (low ?? default, Length.Whole - (high ?? default));
            }

            var from = low ?? (Length.Whole - high - size) ?? (Length.Whole - size) * 0.5f + (Length.Of(element.Attribute(Middle)) ?? default);
            return (from, from + size);
        }
    }
}
