namespace Pexlor;

/// <summary>What a purchase was for.</summary>
public enum VirtualItem
{
    Avatar,
    Background,
    Images,
    Multiplayer,
    ChestBox,
}
