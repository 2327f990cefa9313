namespace Pexlor;

internal static class NodePlacing
{
    /// <summary>Gives an object a rectangle that is measured from the middle of its parent.</summary>
    public static void Cover(this Node node, Rect area)
    {
        node.AnchorMin = node.AnchorMax = new Vector2(0.5f);
        node.SetOffsets(area.Min, area.Max);
    }
}
