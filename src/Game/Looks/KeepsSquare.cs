namespace Pexlor;

/// <summary>Makes its object the largest square that fits into the parent.</summary>
public sealed class KeepsSquare : Component
{
    protected override void LateUpdate()
    {
        var room = Node.Parent!.Rect;
        var side = new Vector2(Math.Min(room.Width, room.Height));
        if (Node.Size != side)
        {
            Node.Size = side;
        }
    }
}
