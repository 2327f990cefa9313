namespace Pexlor;

/// <summary>What a chest can hold. The names are stored.</summary>
public enum ChestBoxRewardType
{
    coin,
    ticket,
    xp,
    bg,
    imagepiece,
}
