namespace Pexlor;

/// <summary>Where a chest is in its life. The numbers are stored.</summary>
public enum ChestBoxStatus
{
    Empty,
    Locked,
    Unlocking,
    Unlocked,
    Received,
}
