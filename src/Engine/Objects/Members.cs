using System.Reflection;

namespace Pexlor.Engine;

/// <summary>Treats fields and properties alike, for bindings and templates.</summary>
internal static class Members
{
    public static Type ValueType(this MemberInfo member) => member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    public static void Set(this MemberInfo member, object target, object? value)
    {
        if (member is FieldInfo field)
        {
            field.SetValue(target, value);
        }
        else
        {
            ((PropertyInfo)member).SetValue(target, value, BindingFlags.DoNotWrapExceptions, null, null, null);
        }
    }

    public static bool IsNullable(this MemberInfo member)
    {
        var context = new NullabilityInfoContext();
        var info = member is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)member);
        return info.ReadState == NullabilityState.Nullable;
    }

    /// <summary>Whether values of the type are objects of the scene, components, or arrays of them.</summary>
    public static bool IsReference(Type type) =>
        type.IsArray ? IsReference(type.GetElementType()!) : type == typeof(Node) || type.IsAssignableTo(typeof(Component));

    /// <summary>The object itself, its component of the type, or an array of those from its children.</summary>
    public static object? Pick(Node? node, Type type)
    {
        if (node is null || type == typeof(Node))
        {
            return node;
        }

        if (type.GetElementType() is not { } element)
        {
            return node.Get(type);
        }

        return ArrayOf(element, [.. node.Children.Select(child => Pick(child, element)).OfType<object>()]);
    }

    public static Array ArrayOf(Type element, object?[] items)
    {
        var array = Array.CreateInstance(element, items.Length);
        Array.Copy(items, array, items.Length);
        return array;
    }
}
