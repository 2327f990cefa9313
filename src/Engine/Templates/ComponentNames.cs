namespace Pexlor.Engine;

/// <summary>Finds the component that a template names, in the engine or in any loaded assembly built on it.</summary>
internal static class ComponentNames
{
    private static readonly Dictionary<string, Type> Known = [];

    public static Type? Find(string name)
    {
        if (Known.TryGetValue(name, out var known))
        {
            return known;
        }

        // Asking by full name loads only that one type; going through all types is the last resort, for nested ones.
        var engine = typeof(Component).Assembly;
        var assemblies = AppDomain.CurrentDomain.GetAssemblies();
        var found = engine.GetType($"{typeof(Component).Namespace}.{name}") is { } own && IsComponent(own) ? own
            : assemblies.Select(assembly => assembly.GetType($"Pexlor.{name}")).FirstOrDefault(IsComponent)
            ?? assemblies.Where(assembly => assembly.GetReferencedAssemblies().Any(used => used.Name == engine.GetName().Name))
                .SelectMany(assembly => assembly.GetTypes())
                .FirstOrDefault(type => type.Name == name && IsComponent(type));
        return found is null ? null : Known[name] = found;
    }

    private static bool IsComponent(Type? type) => type is not null && type.IsSubclassOf(typeof(Component));
}
