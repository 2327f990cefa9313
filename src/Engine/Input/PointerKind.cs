namespace Pexlor.Engine;

/// <summary>What the player points with.</summary>
public enum PointerKind
{
    Mouse,
    Finger,
    Pen,
}
