namespace Pexlor.Engine;

/// <summary>What can be shown over the scene while building it.</summary>
[Flags]
public enum Overlays
{
    None = 0,
    Rectangles = 1,
    HitAreas = 2,
    FrameTimes = 4,
}
