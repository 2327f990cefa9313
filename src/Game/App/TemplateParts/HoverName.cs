namespace Pexlor;

/// <summary>Names a button that has room only for its icon, while the pointer rests on it: at its left, or else at its right.</summary>
public sealed class HoverName : Component
{
    private const double RestSeconds = 0.3;

    [Child(".")] private Button button = null!;
    [Child("Name")] private Node tag = null!;
    private double lastAway;

    protected override void Update()
    {
        lastAway = button.IsHovered ? lastAway : Clock.RealTime;
        tag.ActiveSelf = Clock.RealTime - lastAway > RestSeconds;
    }

    protected override void LateUpdate()
    {
        if (tag.ActiveSelf && tag.PixelBounds.Min.X < 0)
        {
            tag.Pivot = tag.Pivot with { X = 1 - tag.Pivot.X };
            tag.AnchorMin = tag.AnchorMin with { X = 1 - tag.AnchorMin.X };
            tag.AnchorMax = tag.AnchorMax with { X = 1 - tag.AnchorMax.X };
            tag.AnchoredPosition *= new Vector2(-1, 1);
        }
    }
}
