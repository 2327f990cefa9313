namespace Pexlor;

/// <summary>What a player can do with the view of the whole board.</summary>
public enum ViewGesture
{
    Zoom,
    Pan,
    Reset,
}
