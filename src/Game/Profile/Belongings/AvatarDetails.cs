/*
 * Holds one portrait with the values of its shop element and derives the answers of IBelonging
 * from them. Only the unlocked and in-use flags can change after construction, and ShopDocument
 * writes just these two back.
 */
namespace Pexlor;

/// <summary>One portrait that a player can own and wear.</summary>
public sealed class AvatarDetails(
    string avatarId,
    string avatarTitle,
    bool isAvatarUnlocked,
    bool isAvatarFree,
    bool isAvatarInUse,
    float avatarPurchaseCost,
    string currencyToPurchaseAvatar,
    bool isAvatarVIP) : IBelonging
{
    public string avatarId { get; } = avatarId;
    public string avatarTitle { get; } = avatarTitle;
    public bool isAvatarUnlocked { get; set; } = isAvatarUnlocked;
    public bool isAvatarFree { get; } = isAvatarFree;
    public bool isAvatarInUse { get; set; } = isAvatarInUse;
    public float avatarPurchaseCost { get; } = avatarPurchaseCost;
    public string currencyToPurchaseAvatar { get; } = currencyToPurchaseAvatar;
    public bool isAvatarVIP { get; } = isAvatarVIP;

    public string Id => avatarId;

    public string TitleId => $"txt_avatarName{avatarId.TryParseInt(1)}";

    /// <summary>The name of its drawing.</summary>
    public string Art => UserProfile.PortraitOf(avatarId.TryParseInt(1));

    /// <summary>
    /// A free or VIP portrait is owned even while its unlocked flag is false.
    /// </summary>
    public bool IsOwned => isAvatarUnlocked || isAvatarFree || isAvatarVIP;

    /// <summary>
    /// Narrower than IsOwned: an unlocked flag on a free or VIP portrait does not make it a bought
    /// one.
    /// </summary>
    public bool IsBought => isAvatarUnlocked && !isAvatarFree && !isAvatarVIP;

    public bool IsInUse => isAvatarInUse;

    public bool IsVip => isAvatarVIP;

    /// <summary>
    /// The cast cuts off a fraction, so 99.9 becomes 99.
    /// </summary>
    public int Price => (int)avatarPurchaseCost;

    public Currency? Currency => IBelonging.CurrencyNamed(currencyToPurchaseAvatar);
}
