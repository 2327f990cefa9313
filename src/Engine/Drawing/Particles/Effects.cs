namespace Pexlor.Engine;

/// <summary>The pool of named effects, each a template under Effects in the packaged resources.</summary>
public static class Effects
{
    private const int MostSpares = 32;
    private static Node? root;

    /// <summary>The hidden object below which finished effects wait.</summary>
    public static Node Root => root is { IsDestroyed: false } ? root : root = new Node("Effects", active: false) { SurvivesSceneChange = true };

    /// <summary>Plays an effect on top of an object's children, at a local position; none (and a line in the log) for an unknown name.</summary>
    public static Effect? Spawn(string name, Node parent, Vector2 at = default, float scale = 1)
    {
        if ((Root.Child(name) ?? Template.Spawn($"Effects/{name}", Root, name)) is not { } node)
        {
            StandIn.Report($"There is no effect '{name}'.");
            return null;
        }

        var effect = node.Get<Effect>() ?? node.Add<Effect>();
        effect.Name = name;
        node.ActiveSelf = false;
        node.SetParent(parent);
        (node.LocalPosition, node.Scale, node.Rotation) = (at, new Vector2(scale), 0);
        node.ActiveSelf = true;
        return effect;
    }

    internal static void DropSpares() => root.OrNull()?.DestroyChildrenNow();

    internal static void TakeBack(Effect effect)
    {
        var node = effect.Node;
        if (node.IsDestroyed || node.Parent == Root || effect.Name == "")
        {
            return;
        }

        node.ActiveSelf = false;
        node.Name = effect.Name;
        node.SetParent(Root);
        if (Root.Children.Count(spare => spare.Name == effect.Name) > MostSpares)
        {
            node.DestroyNow();
        }
    }
}
