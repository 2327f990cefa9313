/*
 * Turns a preset into anchors and a pivot; stretches are listed by hand, while points are computed
 * from their enum values, so the enum's order matters.
 */
namespace Pexlor;

/// <summary>Applies an <see cref="AnchorPreset"/>.</summary>
public static class AnchorPresets
{
    /// <summary>
    /// Both anchors coincide for a point: MiddleRight is 5, giving x = 5 % 3 / 2 = 1 and y = 1 - 1
    /// / 2 = 0.5.
    /// </summary>
    public static void SetAnchor(this Node node, AnchorPreset preset)
    {
        (node.AnchorMin, node.AnchorMax) = preset switch
        {
            AnchorPreset.TopStretch => (new(0, 1), new(1, 1)),
            AnchorPreset.CenterHorizontalStretch => (new(0, 0.5f), new(1, 0.5f)),
            AnchorPreset.BottomStretch => (new(0, 0), new(1, 0)),
            AnchorPreset.LeftStretch => (new(0, 0), new(0, 1)),
            AnchorPreset.RightStretch => (new(1, 0), new(1, 1)),
            AnchorPreset.CenterVerticleStretch => (new(0.5f, 0), new(0.5f, 1)),
            AnchorPreset.FullStretch => (Vector2.Zero, Vector2.One),
            _ => (PointOf(preset), PointOf(preset)),
        };
        // Halfway between the anchors, so TopStretch pivots at (0.5, 1).
        node.Pivot = (node.AnchorMin + node.AnchorMax) / 2;
    }

    // The nine points are declared in reading order.
    private static Vector2 PointOf(AnchorPreset preset) => new((int)preset % 3 / 2f, 1 - (int)preset / 3 / 2f);
}
