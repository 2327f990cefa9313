namespace Pexlor.Engine;

/// <summary>Cuts the children of its object to its rectangle, for the eye and for the pointer.</summary>
public sealed class Mask : Component
{
    public Edges Padding
    {
        get;
        set
        {
            field = value;
            Scene.Touch();
        }
    }

    public float Radius
    {
        get;
        set
        {
            field = value;
            Scene.Touch();
        }
    }

    /// <summary>What stays visible, in local coordinates.</summary>
    public Rect Area => Node.Rect.Inset(Padding);

    /// <summary>Whether an object, grown by a margin, reaches into the window and into every mask above it.</summary>
    public static bool Shows(Node node, float margin = 0)
    {
        var bounds = node.Rect.Grown(margin).Transformed(node.LocalToPixels);
        for (var above = node; above.Parent is not null && !Canvas.SortsItself(above); above = above.Parent)
        {
            if (above.Parent.Get<Mask>() is { IsLive: true } mask && !mask.Area.Transformed(above.Parent.LocalToPixels).Overlaps(bounds))
            {
                return false;
            }
        }

        return bounds.Overlaps(new Rect(Vector2.Zero, new Vector2(Screen.Width, Screen.Height)));
    }
}
