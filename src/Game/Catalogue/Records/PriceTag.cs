namespace Pexlor;

/// <summary>How a picture is unlocked, as tables and files write it.</summary>
public static class PriceTag
{
    public const int Free = 0;
    public const int Coins = 1;
    public const int Tickets = 2;
    public const int Video = 3;

    /// <summary>From here to 99: a pack whose pictures are taken one by one.</summary>
    public const int Pack = 4;

    /// <summary>From here on: a pack's picture whose price is a setting.</summary>
    public const int Quota = 100;
}
