using System.Reflection;
using System.Xml.Linq;

namespace Pexlor.Engine;

/// <summary>One node's two forms. Only what its "Wide" element names ever changes.</summary>
internal sealed class WidePart
{
    private readonly Node node;
    private readonly XElement usual;
    private readonly XElement wide;
    private readonly bool movesAcross;
    private readonly bool movesUp;
    private readonly Node? into;
    private readonly List<(Component Component, MemberInfo Member, object? Usual, object? Wide)> values = [];
    private Node? parent;
    private int index;

    // A layout of the other parent may change what the wide form leaves alone.
    private (Vector2 AnchorMin, Vector2 AnchorMax, Vector2 OffsetMin, Vector2 OffsetMax) place;

    /// <param name="node">The node with two forms.</param>
    /// <param name="element">Its "Wide" element.</param>
    /// <param name="report">Takes what is allowed, but hardly meant.</param>
    public WidePart(Node node, XElement element, Action<string> report)
    {
        this.node = node;
        var named = element.Attributes().Where(attribute => attribute.Name != "into").ToList();
        if (named.Find(attribute => !NodeAttributes.IsAcross(attribute.Name.LocalName) && !NodeAttributes.IsUp(attribute.Name.LocalName)
            && attribute.Name.LocalName is not ("pivot" or "scale" or "active")) is { } unknown)
        {
            throw new FormatException($"it cannot change \"{unknown.Name}\"");
        }

        usual = new XElement("Node", node.Source!.Attributes());
        if (NodeAttributes.LostSide(usual, named) is { } lost)
        {
            report($"a new place on one side gives up \"{lost}\"; name both sides");
        }

        wide = new XElement(usual);
        NodeAttributes.Override(wide, named);
        NodeAttributes.Unstretch(wide, named);
        movesAcross = named.Exists(attribute => NodeAttributes.IsAcross(attribute.Name.LocalName));
        movesUp = named.Exists(attribute => NodeAttributes.IsUp(attribute.Name.LocalName));
        into = (string?)element.Attribute("into") is { } path ? node.Find(path) ?? throw new FormatException($"there is no node at \"{path}\"") : null;
        foreach (var change in element.Elements())
        {
            var component = (ComponentNames.Find(change.Name.LocalName) is { } type ? node.Get(type) : null) ?? throw new FormatException($"the node has no {change.Name}");
            values.AddRange(change.Attributes().Select(attribute => ValueOf(component, attribute)));
        }
    }

    public void Apply(bool isWide)
    {
        if (node.IsDestroyed)
        {
            return;
        }

        if (into is not null && isWide)
        {
            (parent, index) = (node.Parent, node.SiblingIndex);
            place = (node.AnchorMin, node.AnchorMax, node.OffsetMin, node.OffsetMax);
            node.SetParent(into);
        }
        else if (into is not null)
        {
            node.SetParent(parent);
            node.SiblingIndex = index;
            (node.AnchorMin, node.AnchorMax) = (place.AnchorMin, place.AnchorMax);
            node.SetOffsets(place.OffsetMin, place.OffsetMax);
        }

        Place(isWide ? wide : usual);
        foreach (var (component, member, usualValue, wideValue) in values)
        {
            member.Set(component, isWide ? wideValue : usualValue);
        }
    }

    private static (Component Component, MemberInfo Member, object? Usual, object? Wide) ValueOf(Component component, XAttribute attribute)
    {
        var member = component.Type.Member(attribute.Name.LocalName);
        if (member is null or EventInfo || Members.IsReference(member.ValueType()))
        {
            throw new FormatException($"{component.GetType().Name} has no value \"{attribute.Name}\"");
        }

        var now = member is FieldInfo field ? field.GetValue(component) : ((PropertyInfo)member).GetValue(component);
        return (component, member, now, TemplateValues.Parse(attribute.Value, member.ValueType()));
    }

    private void Place(XElement form)
    {
        // The pivot says from where the node grows and turns, and leaves it where it is.
        if (Differs("pivot"))
        {
            var (min, max) = (node.OffsetMin, node.OffsetMax);
            node.Pivot = Value("pivot", new Vector2(0.5f));
            node.SetOffsets(min, max);
        }

        if (Differs("scale"))
        {
            node.Scale = Value("scale", Vector2.One);
        }

        if (movesAcross)
        {
            NodeAttributes.PlaceAcross(form, node);
        }

        if (movesUp)
        {
            NodeAttributes.PlaceUp(form, node);
        }

        if (Differs("active"))
        {
            node.ActiveSelf = Value("active", true);
        }

        bool Differs(string name) => wide.Attribute(name)?.Value != usual.Attribute(name)?.Value;

        T Value<T>(string name, T otherwise) => form.Attribute(name) is { } attribute ? TemplateValues.Parse<T>(attribute.Value) : otherwise;
    }
}
