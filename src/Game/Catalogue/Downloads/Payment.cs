namespace Pexlor;

/// <summary>What a download took from the player.</summary>
public enum Payment
{
    Nothing,

    /// <summary>Nothing either, for the picture has no price.</summary>
    Free,

    /// <summary>One of the day's free pictures.</summary>
    Slot,
    Coins,
    Tickets,
    Video,
}
