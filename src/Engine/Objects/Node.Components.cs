namespace Pexlor.Engine;

// Attaching and finding components.
public sealed partial class Node
{
    // Replaced, never changed, so that a callback may add or remove components while they are being gone through.
    private Component[] components = [];

    public ReadOnlySpan<Component> Components => components;

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Attaches a component. On an active object it wakes inside the call, so set its fields first.</summary>
    public T Add<T>(T component) where T : Component
    {
        Attach(component);
        foreach (var problem in component.BindChildren())
        {
            Log.Error(problem);
        }

        component.Refresh();
        return component;
    }

    /// <summary>The first component that is a <typeparamref name="T"/>, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T match)
            {
                return match;
            }
        }

        return null;
    }

    public Component? Get(Type type) => Array.Find(components, type.IsInstanceOfType);

    /// <summary>The nearest <typeparamref name="T"/> on this object or above it.</summary>
    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>Every <typeparamref name="T"/> on this object and below it, inactive ones included.</summary>
    public IEnumerable<T> AllBelow<T>() where T : class => Tree().SelectMany(node => node.components.OfType<T>());

    public T? GetBelow<T>() where T : class => AllBelow<T>().FirstOrDefault();

    internal void Attach(Component component)
    {
        if (component.Node is not null)
        {
            throw new InvalidOperationException($"{component} already has an object.");
        }

        component.Node = this;
        components = [.. components, component];
    }

    internal void Detach(Component component) => components = Array.FindAll(components, other => other != component);
}
