namespace Pexlor.Engine;

/// <summary>A long-lived reference to a component that comes and goes. A plain one would keep its closed screen in memory, pictures and all.</summary>
public sealed class Weak<T> where T : Component
{
    private readonly WeakReference<T?> reference = new(null);

    /// <summary>None once the component is destroyed; until then the scene keeps it alive.</summary>
    public T? Value
    {
        get => reference.TryGetTarget(out var component) ? component.OrNull() : null;
        set => reference.SetTarget(value);
    }
}
