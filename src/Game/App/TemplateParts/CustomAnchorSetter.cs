/*
 * Rewrites the anchors on enabling and at each orientation change, then the switched-on parts of
 * the rectangle from the _P or _L values.
 */
namespace Pexlor;

/// <summary>Anchors for each orientation, with those parts of the rectangle that are switched on.</summary>
public sealed class CustomAnchorSetter : OrientationAdapter
{
    /// <summary>
    /// The anchors have no switch: left unset, they are written as zero.
    /// </summary>
    public bool doUpdateOffset, doUpdatePivot, doUpdatePosition, doUpdateSizeDelta;
    public Vector2 Anchor_min_P, Anchor_max_P, offsetMin_P, offsetMax_P, Pivot_P, Position_P, size_P;
    public Vector2 Anchor_min_L, Anchor_max_L, offsetMin_L, offsetMax_L, Pivot_L, Position_L, size_L;

    protected override void Apply()
    {
        Node.AnchorMin = Pick(Anchor_min_P, Anchor_min_L);
        Node.AnchorMax = Pick(Anchor_max_P, Anchor_max_L);
        // Offsets are written before pivot, position and size, so those have the last word where
        // they overlap.
        if (doUpdateOffset)
        {
            Node.SetOffsets(Pick(offsetMin_P, offsetMin_L), Pick(offsetMax_P, offsetMax_L));
        }

        // A part that is switched off gets its own present value back.
        Node.Pivot = doUpdatePivot ? Pick(Pivot_P, Pivot_L) : Node.Pivot;
        Node.AnchoredPosition = doUpdatePosition ? Pick(Position_P, Position_L) : Node.AnchoredPosition;
        Node.SizeDelta = doUpdateSizeDelta ? Pick(size_P, size_L) : Node.SizeDelta;
    }
}
