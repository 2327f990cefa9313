/*
 * Holds one table background with the values of its shop element and answers IBelonging from them,
 * so that BelongingOrder can sort it by the same rules as a portrait. Its unlocked and in-use
 * flags are the only state that changes later, and ShopDocument stores them.
 */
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
    bool isBackgroundVIP) : IBelonging
{
    public string backgroundId { get; } = backgroundId;
    public string backgroundTitle { get; } = backgroundTitle;
    public bool isBackgroundUnlocked { get; set; } = isBackgroundUnlocked;
    public bool isBackgroundFree { get; } = isBackgroundFree;
    public bool isBackgroundInUse { get; set; } = isBackgroundInUse;
    public float backgroundPurchaseCost { get; } = backgroundPurchaseCost;
    public string currencyToPurchaseBackground { get; } = currencyToPurchaseBackground;
    public bool isBackgroundVIP { get; } = isBackgroundVIP;

    public string Id => backgroundId;

    public string TitleId => $"txt_bgTitle{backgroundId.TryParseInt(1)}";

    public bool IsInUse => isBackgroundInUse;

    public bool IsVip => isBackgroundVIP;

    /// <summary>
    /// Any one of the three marks is enough; BelongingOrder then lists it among the owned items and
    /// not by price.
    /// </summary>
    public bool IsOwned => isBackgroundUnlocked || isBackgroundFree || isBackgroundVIP;

    /// <summary>
    /// True only when unlocking is the sole ground for owning it.
    /// </summary>
    public bool IsBought => isBackgroundUnlocked && !isBackgroundFree && !isBackgroundVIP;

    public int Price => (int)backgroundPurchaseCost;

    /// <summary>
    /// Null for a name other than "coins" or "tickets"; if not owned either, the item is left out
    /// of the shop's order.
    /// </summary>
    public Currency? Currency => IBelonging.CurrencyNamed(currencyToPurchaseBackground);
}
