namespace Pexlor;

/// <summary>The kinds of chest, the first four in order of value. Names and numbers are stored.</summary>
public enum ChestBoxType
{
    Undefined,
    Wooden,
    Silver,
    Gold,
    Platinum,
    VIP,
}
