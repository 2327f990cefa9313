namespace Pexlor;

/// <summary>Names a button that has room only for its icon, while the pointer rests on it.</summary>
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
}
