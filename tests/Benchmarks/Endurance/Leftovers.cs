/*
 * Walks the object graph breadth-first, starting from the static fields of the two assemblies that
 * define Node and GamePlay, and reports the field chains that end at a destroyed Node or
 * Component. Find drives the walk through a queue of links, each of which remembers the link it
 * came from. Reflection supplies the fields, and one type filter keeps out what cannot lead to a
 * scene object.
 */
using System.Reflection;

namespace Pexlor.Benchmarks;

/// <summary>Finds who keeps destroyed objects alive. One is enough to hold a whole closed screen, with all its pictures.</summary>
public static class Leftovers
{
    private const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Filled by FieldsOf on the first meeting with a type and kept between calls, since reflecting
    /// on each object anew would be slow.
    /// </summary>
    private static readonly Dictionary<Type, FieldInfo[]> KnownFields = [];

    /// <summary>For each field that holds something destroyed, the shortest chain of fields that leads to it from a static one.</summary>
    public static List<string> Find()
    {
        var chains = new Dictionary<string, string>();
        // Compared by reference, because records and other types with their own equality would
        // make distinct objects look already visited.
        var visited = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var open = new Queue<Link>(StaticFields().Select(field => new Link(field.GetValue(null), field, null)));
        while (open.TryDequeue(out var link))
        {
            // The runtime type is tested again, as a field declared as object or an interface may
            // hold a string. Marking each object once also ends cycles.
            if (link.Held is not { } held || !IsWorthSearching(held.GetType()) || !visited.Add(held))
            {
                continue;
            }

            if (held is Node { IsDestroyed: true } or Component { IsDestroyed: true })
            {
                // Nothing behind a destroyed object is searched, so only the link into it is
                // named, not all that it holds in turn.
                chains.TryAdd(link.ToString(), $"{link} holds {held}");
            }
            else if (held is Array array)
            {
                foreach (var item in array)
                {
                    // Items keep the array's own link, so many destroyed items in one array give a
                    // single entry.
                    open.Enqueue(link with { Held = item });
                }
            }
            else
            {
                foreach (var field in FieldsOf(held.GetType()))
                {
                    open.Enqueue(new Link(field.GetValue(held), field, link));
                }
            }
        }

        return [.. chains.Values];
    }

    /// <summary>
    /// Walking the base types reaches statics of closed generic bases, whose open definitions have
    /// no values to read. Fields found twice are harmless, since Find visits an object once.
    /// </summary>
    private static IEnumerable<FieldInfo> StaticFields() =>
        from assembly in new[] { typeof(Node).Assembly, typeof(GamePlay).Assembly }
        from type in assembly.GetTypes()
        from owner in Lineage(type)
        where !owner.ContainsGenericParameters && owner.Namespace == type.Namespace
        from field in owner.GetFields(Declared | BindingFlags.Static)
        where IsWorthSearching(field.FieldType)
        select field;

    /// <summary>
    /// Reflection does not return private fields of a base type through the derived one, so each
    /// ancestor is asked for its own.
    /// </summary>
    private static FieldInfo[] FieldsOf(Type type) => KnownFields.GetValueOrDefault(type) ?? (KnownFields[type] =
        [.. Lineage(type).SelectMany(owner => owner.GetFields(Declared | BindingFlags.Instance)).Where(field => IsWorthSearching(field.FieldType))]);

    private static IEnumerable<Type> Lineage(Type? type) => type is null ? [] : Lineage(type.BaseType).Append(type);

    private static bool IsWorthSearching(Type type) => type.IsArray
        ? IsWorthSearching(type.GetElementType()!)
        : type is { IsPrimitive: false, IsEnum: false, IsPointer: false, IsFunctionPointer: false }
            && type != typeof(string)
            && !type.IsAssignableTo(typeof(MemberInfo))
            && type.Namespace is not ("System.Numerics" or "System.Xml.Linq" or "SkiaSharp");

    private sealed record Link(object? Held, FieldInfo Field, Link? From)
    {
        public override string ToString() => $"{(From is null ? "" : $"{From} > ")}{Field.DeclaringType!.Name}.{Field.Name}";
    }
}
