namespace Pexlor;

/// <summary>One table background that a player can own and play on.</summary>
public sealed class GamePlayBackgroundDetails(
    string backgroundId,
    string backgroundTitle,
    bool isBackgroundUnlocked,
    bool isBackgroundFree,
    bool isBackgroundInUse,
    float backgroundPurchaseCost,
    string currencyToPurchaseBackground,
    bool isBackgroundVIP)
{
    public string backgroundId { get; } = backgroundId;
    public string backgroundTitle { get; } = backgroundTitle;
    public bool isBackgroundUnlocked { get; set; } = isBackgroundUnlocked;
    public bool isBackgroundFree { get; } = isBackgroundFree;
    public bool isBackgroundInUse { get; set; } = isBackgroundInUse;
    public float backgroundPurchaseCost { get; } = backgroundPurchaseCost;
    public string currencyToPurchaseBackground { get; } = currencyToPurchaseBackground;
    public bool isBackgroundVIP { get; } = isBackgroundVIP;

    /// <summary>Whether it can be used without paying; every player has the VIP perks.</summary>
    public bool IsOwned => isBackgroundUnlocked || isBackgroundFree || isBackgroundVIP;

    public int Price => (int)backgroundPurchaseCost;

    /// <summary>What the price is paid in; none for a background that is not for sale.</summary>
    public Currency? Currency => currencyToPurchaseBackground switch
    {
        "coins" => Pexlor.Currency.Coins,
        "tickets" => Pexlor.Currency.Tickets,
        _ => null,
    };
}
