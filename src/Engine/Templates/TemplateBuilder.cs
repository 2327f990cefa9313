using System.Reflection;
using System.Xml.Linq;

namespace Pexlor.Engine;

/// <summary>Makes one copy of a template: first the whole tree, inactive; then what points into it; then it wakes.</summary>
internal sealed class TemplateBuilder(string path)
{
    private readonly List<Action> links = [];
    private readonly List<WidePart> wideParts = [];

    public Node Build(XElement source, Node? parent, string? name, Action<Node>? prepare, bool alwaysActive = false)
    {
        var root = BuildNode(source, parent, active: false);
        root.Name = name ?? $"{root.Name}(Clone)";
        links.ForEach(link => link());
        if (wideParts.Count > 0)
        {
            var form = new WideForm(wideParts);
            root.Attach(form);
            form.Apply();
        }

        prepare?.Invoke(root);
        root.ActiveSelf = alwaysActive || IsActive(source);
        return root;
    }

    private static bool IsActive(XElement element) => (string?)element.Attribute("active") != "false";

    private static Action<T> Typed<T>(Action<object?> operation) => argument => operation(argument);

    /// <summary>A native build has code only for those value types that are named.</summary>
    private static Delegate HandlerFor(Type argument, Action<object?> operation) =>
        argument == typeof(bool) ? Typed<bool>(operation)
        : argument == typeof(int) ? Typed<int>(operation)
        : argument == typeof(float) ? Typed<float>(operation)
        : (Delegate)typeof(TemplateBuilder).GetMethod(nameof(Typed), BindingFlags.NonPublic | BindingFlags.Static)!
            .MakeGenericMethod(argument).Invoke(null, [operation])!;

    private Node BuildNode(XElement element, Node? parent, bool active)
    {
        var node = new Node((string?)element.Attribute("name") ?? "Node", parent, active) { Source = element };
        Try(node, element, () => NodeAttributes.Apply(element, node));
        foreach (var child in element.Elements().Where(child => child.Name != "Node"))
        {
            Try(node, child, () => AddComponent(child, node));
        }

        foreach (var child in element.Elements("Node"))
        {
            BuildNode(child, node, IsActive(child));
        }

        return node;
    }

    private void AddComponent(XElement element, Node node)
    {
        if (element.Name == "Wide")
        {
            // Once everything is bound, for nothing finds a node by its path after it has moved.
            links.Add(() => Try(node, element, () => wideParts.Add(new WidePart(node, element, problem => Report($"{node.Path}, Wide: {problem}")))));
            return;
        }

        var type = ComponentNames.Find(element.Name.LocalName) ?? throw new FormatException("there is no such component");
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        node.Attach(component);
        foreach (var attribute in element.Attributes())
        {
            Try(node, attribute, () => SetMember(component, attribute));
        }

        links.Add(() => Try(node, element, () =>
        {
            foreach (var problem in component.BindChildren())
            {
                Report(problem);
            }

            (component as ITemplateContent)?.Read(element, Report);
        }));
    }

    private void SetMember(Component component, XAttribute attribute)
    {
        var member = component.Type.Member(attribute.Name.LocalName) ?? throw new FormatException($"{component.GetType().Name} has no such public member");
        if (member is EventInfo handlers)
        {
            links.Add(() => Try(component.Node, attribute, () => Subscribe(component, handlers, attribute.Value)));
        }
        else if (Members.IsReference(member.ValueType()))
        {
            links.Add(() => Try(component.Node, attribute, () => member.Set(component, Reference(component.Node, attribute.Value, member.ValueType()))));
        }
        else
        {
            member.Set(component, TemplateValues.Parse(attribute.Value, member.ValueType()));
        }
    }

    private static object Reference(Node node, string paths, Type type) => type.GetElementType() is { } element
        ? Members.ArrayOf(element, [.. TemplateValues.List(paths).Select(one => Reference(node, one, element))])
        : Members.Pick(node.Find(paths), type) ?? throw new FormatException($"there is no {type.Name} at \"{paths}\"");

    private void Subscribe(Component component, EventInfo handlers, string text)
    {
        var argumentType = handlers.EventHandlerType!.GenericTypeArguments.FirstOrDefault();
        if (Operation.Bind(component.Node, text, argumentType, Report) is not { } operation)
        {
            return;
        }

        handlers.AddEventHandler(component, argumentType is null ? new Action(() => operation(null)) : HandlerFor(argumentType, operation));
    }

    private void Try(Node node, XObject what, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Report($"{node.Path}, {(what is XElement element ? element.Name : what)}: {exception.Message}");
        }
    }

    private void Report(string problem) => Log.Error($"{path}: {problem}");
}
