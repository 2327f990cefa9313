namespace Pexlor.Engine;

/// <summary>Which button is down; fingers and pens count as the left one.</summary>
public enum PointerButton
{
    Left,
    Right,
    Middle,
}
