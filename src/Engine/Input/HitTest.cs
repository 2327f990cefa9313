namespace Pexlor.Engine;

/// <summary>Finds what lies under a point of the window.</summary>
public static class HitTest
{
    /// <summary>The frontmost object that takes the pointer at a pixel.</summary>
    public static Node? At(Vector2 pixel) => Search(pixel, null);

    /// <summary>Whether something in front of an object, other than its own children, takes the pointer at its middle.</summary>
    public static bool IsCovered(Node node) => Search(node.PixelBounds.Center, node) is { } hit && !hit.IsWithin(node);

    /// <summary>Whether a click on an object's middle gets to it, or to the control that it is a part of.</summary>
    public static bool Reaches(Node node) =>
        node.IsActive && At(node.PixelBounds.Center) is { } hit && (hit.IsWithin(node) || (!TakesPointer(node) && node.IsWithin(hit)));

    /// <summary>Whether the object itself stops the pointer somewhere.</summary>
    public static bool TakesPointer(Node node)
    {
        foreach (var component in node.Components)
        {
            if (component.IsLive && component is IPointerHandler or IDragHandler or IScrollHandler or IDropHandler or IHitShape or Graphic { TakesPointer: true })
            {
                return true;
            }
        }

        return false;
    }

    private static Node? Search(Vector2 pixel, Node? stopAt)
    {
        var world = Screen.ToWorld(pixel);
        var roots = Scene.DrawRoots;
        for (var i = roots.Count - 1; i >= 0; i--)
        {
            if (!IsPassedThrough(roots[i].Parent) && Search(roots[i], world, stopAt) is { } hit)
            {
                return hit;
            }
        }

        return null;
    }

    private static Node? Search(Node node, Vector2 world, Node? stopAt)
    {
        if (node == stopAt)
        {
            return node;
        }

        if (node.Get<CanvasGroup>() is { IsLive: true, TakesPointer: false })
        {
            return null;
        }

        if (node.Get<Mask>() is not { IsLive: true } mask || mask.Area.Contains(node.FromWorld(world)))
        {
            for (var i = node.Children.Count - 1; i >= 0; i--)
            {
                var child = node.Children[i];
                if (child.IsActive && !Canvas.SortsItself(child) && Search(child, world, stopAt) is { } hit)
                {
                    return hit;
                }
            }
        }

        return TakesPointer(node) && Hits(node, world) ? node : null;
    }

    private static bool IsPassedThrough(Node? node) =>
        node is not null && (node.Get<CanvasGroup>() is { IsLive: true, TakesPointer: false } || IsPassedThrough(node.Parent));

    private static bool Hits(Node node, Vector2 world)
    {
        if (!Matrix3x2.Invert(node.LocalToWorld, out var inverse))
        {
            return false;
        }

        var point = Vector2.Transform(world, inverse);
        return node.Get<IHitShape>() is { } shape ? shape.Hits(point)
            : node.Get<Graphic>() is { IsLive: true } graphic ? graphic.Hits(point)
            : node.Rect.Contains(point);
    }
}
