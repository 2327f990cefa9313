using System.Reflection;

namespace Pexlor.Engine;

/// <summary>
/// A method that a template names: "Close" on the nearest component at or above the object, or "Settings.Close" on
/// that kind of component wherever it is; "Choose(24)" passes a value.
/// </summary>
internal static class Operation
{
    /// <summary>Returns what calls the method with an event's argument, or reports why there is none.</summary>
    public static Action<object?>? Bind(Node node, string text, Type? argumentType, Action<string> report)
    {
        var open = text.IndexOf('(');
        var literal = open < 0 ? null : text[(open + 1)..].TrimEnd(')');
        var names = (open < 0 ? text : text[..open]).Split('.');
        var types = names.Length > 1 ? [ComponentNames.Find(names[0])] : TypesAtOrAbove(node);
        foreach (var type in types.OfType<Type>())
        {
            // The longest fitting list of parameters wins, so that the event's argument is not dropped needlessly.
            foreach (var method in ComponentType.Of(type).Methods(names[^1]).Reverse())
            {
                if (Arguments(method, node, literal, argumentType) is { } arguments)
                {
                    return argument => Call(method, type, node, arguments(argument));
                }
            }
        }

        report($"{node.Path}: no operation \"{text}\" with fitting parameters");
        return null;
    }

    private static List<Type?> TypesAtOrAbove(Node start)
    {
        var types = new List<Type?>();
        for (var node = start; node is not null; node = node.Parent)
        {
            foreach (var component in node.Components)
            {
                types.Add(component.GetType());
            }
        }

        // The game's own operations come before those of the engine's controls, which share names such as Close.
        return [.. types.OrderBy(type => type!.Assembly == typeof(Component).Assembly)];
    }

    private static Func<object?, object?[]>? Arguments(MethodInfo method, Node node, string? literal, Type? argumentType)
    {
        var parameters = method.GetParameters();
        var defaults = Array.ConvertAll(parameters, parameter => parameter.DefaultValue);
        if (parameters.Skip(1).Any(parameter => !parameter.IsOptional))
        {
            return null;
        }

        if (parameters.Length == 0)
        {
            return literal is null ? _ => [] : null;
        }

        var wanted = parameters[0].ParameterType;
        if (literal is not null)
        {
            var value = TemplateValues.Parse(literal, wanted);
            return _ => [value, .. defaults[1..]];
        }

        if (argumentType is not null && wanted.IsAssignableFrom(argumentType))
        {
            return argument => [argument, .. defaults[1..]];
        }

        if (Members.IsReference(wanted) && Members.Pick(node, wanted) is { } control)
        {
            return _ => [control, .. defaults[1..]];
        }

        return parameters[0].IsOptional ? _ => defaults : null;
    }

    private static void Call(MethodInfo method, Type type, Node node, object?[] arguments)
    {
        Component? target = null;
        for (var above = node; above is not null && target is null; above = above.Parent)
        {
            target = above.Get(type);
        }

        if (!method.IsStatic)
        {
            target ??= Scene.All().Where(other => other.IsActive).Select(other => other.Get(type)).FirstOrDefault(found => found is not null);
        }

        if (target is null && !method.IsStatic)
        {
            Log.Error($"{node.Path}: there is no {type.Name} to call {method.Name} on");
        }
        else
        {
            method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        }
    }
}
