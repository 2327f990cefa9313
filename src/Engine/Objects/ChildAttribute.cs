namespace Pexlor.Engine;

/// <summary>
/// Binds a field or property, before the component wakes, to the object at a path below its own, or to a component there.
/// Without a path it binds to the own object; an array takes one entry from each child of the object.
/// A missing child is an error unless the member is nullable.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ChildAttribute(string path = "") : Attribute
{
    public string Path => path;
}
