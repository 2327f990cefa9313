using System.Xml.Linq;

namespace Pexlor.Engine;

/// <summary>A named object of the scene: a rectangle that carries components and children. Child order is drawing order.</summary>
public sealed partial class Node
{
    private readonly List<Node> children = [];
    private bool activeSelf;

    /// <summary>Makes an object of size zero in the middle of its parent, or a root of the scene.</summary>
    public Node(string name, Node? parent = null, bool active = true)
    {
        Name = name;
        Parent = parent;
        activeSelf = active;
        IsActive = active && (parent?.IsActive ?? true);
        Siblings.Add(this);
        Scene.TouchOrder();
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children => children;

    /// <summary>The object's own flag. Setting it runs wake, enable and disable callbacks inside the call.</summary>
    public bool ActiveSelf
    {
        get => activeSelf;
        set
        {
            if (activeSelf == value)
            {
                return;
            }

            activeSelf = value;
            RefreshActivity();
        }
    }

    /// <summary>Whether this object and all above it are active.</summary>
    public bool IsActive { get; private set; }

    /// <summary>A destroyed object counts as absent; see <see cref="Absence"/>.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>Keeps a root, and all below it, through <see cref="Scene.Load"/>.</summary>
    public bool SurvivesSceneChange { get; set; }

    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            var index = Math.Clamp(value, 0, Math.Max(0, siblings.Count - 1));
            if (IsDestroyed || siblings[index] == this)
            {
                return;
            }

            siblings.Remove(this);
            siblings.Insert(index, this);
            Scene.TouchOrder();
        }
    }

    /// <summary>The template element this object was built from, if any.</summary>
    internal XElement? Source { get; set; }

    private List<Node> Siblings => Parent?.children ?? Scene.RootList;

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>Moves the object to the end of another's children, keeping either its place in the world or its own values.</summary>
    public void SetParent(Node? parent, bool keepWorldPlacement = false)
    {
        if (parent == Parent || IsDestroyed)
        {
            return;
        }

        if (parent is not null && parent.IsWithin(this))
        {
            throw new InvalidOperationException($"{Path} cannot become a child of {parent.Path}.");
        }

        var (world, size) = (LocalToWorld, Size);
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        MarkMoved();
        if (keepWorldPlacement)
        {
            PlaceInWorld(world, size);
        }

        Scene.TouchOrder();
        RefreshActivity();
    }

    /// <summary>Whether this is the other object or lies below it.</summary>
    public bool IsWithin(Node other) => this == other || (Parent?.IsWithin(other) ?? false);

    /// <summary>The first direct child with exactly this name, which may contain slashes.</summary>
    public Node? Child(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name)
            {
                return child;
            }
        }

        return null;
    }

    /// <summary>The object at a path such as "a/b/c" or "../d", inactive ones included.</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            node = name switch { "." => node, ".." => node?.Parent, _ => node?.Child(name) };
        }

        return node;
    }

    /// <summary>This object and all below it, in drawing order.</summary>
    public IEnumerable<Node> Tree()
    {
        var open = new Stack<Node>([this]);
        while (open.TryPop(out var node))
        {
            yield return node;
            for (var i = node.children.Count - 1; i >= 0; i--)
            {
                open.Push(node.children[i]);
            }
        }
    }

    /// <summary>Destroys the object at the end of the frame.</summary>
    public void Destroy() => Lifecycle.Doom(this);

    /// <summary>Destroys the object inside the call, for code that refills a container within one frame.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
        {
            return;
        }

        ActiveSelf = false;
        var doomed = Tree().ToList();
        doomed.ForEach(node => node.IsDestroyed = true);
        foreach (var node in doomed)
        {
            foreach (var component in node.components)
            {
                component.End();
            }
        }

        Siblings.Remove(this);
        Scene.TouchOrder();
    }

    public void DestroyChildrenNow()
    {
        // A child that is already on its way out stays listed until its last callback has returned.
        while (children.FindLast(child => !child.IsDestroyed) is { } last)
        {
            last.DestroyNow();
        }
    }

    public override string ToString() => Path;

    private void RefreshActivity()
    {
        // All flags first, so that every callback finds the whole branch in its new state.
        var changed = new List<Node>();
        SpreadActivity(changed);
        if (changed.Count == 0)
        {
            return;
        }

        Scene.TouchOrder();
        foreach (var node in changed)
        {
            foreach (var component in node.components)
            {
                component.Refresh();
            }
        }
    }

    private void SpreadActivity(List<Node> changed)
    {
        var active = activeSelf && !IsDestroyed && (Parent?.IsActive ?? true);
        if (active == IsActive)
        {
            return;
        }

        IsActive = active;
        changed.Add(this);
        foreach (var child in children)
        {
            child.SpreadActivity(changed);
        }
    }
}
