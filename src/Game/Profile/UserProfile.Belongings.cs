using System.Xml.Linq;

namespace Pexlor;

// Avatars and table backgrounds.
public sealed partial class UserProfile
{
    internal const string SelectedBackgroundKey = "SubscriptionSelectedBg";
    private const string BackgroundPrefix = "bg_";

    private static readonly string[] Portraits =
    [
        "fox", "owl", "cat", "bear", "panda", "rabbit", "frog", "penguin",
        "dog", "koala", "pig", "mouse", "raccoon", "chick", "lion", "tiger",
    ];

    private XDocument xdoc_ShopData = new();

    public static event Action? OnAvtarChanged;

    public List<AvatarDetails> avatarDetails { get; private set; } = [];

    public List<GamePlayBackgroundDetails> BGDetails { get; private set; } = [];

    /// <summary>The name of the drawing of the avatar in use.</summary>
    public string playerDisplayImage => userData.AvtarId <= 1 && mePhoto is not null ? mePhoto : PortraitOf(userData.AvtarId);

    /// <summary>The account's picture, which would stand in for the first avatar. An account has none.</summary>
    public string? mePhoto { get; set; }

    public GamePlayBackgroundDetails? BackgroundInUse => BGDetails.Find(background => background.isBackgroundInUse);

    /// <summary>The name of an avatar's drawing; the first one's for an id that has none.</summary>
    public static string PortraitOf(int avatarId) => Portraits.ElementAtOrDefault(avatarId - 1) ?? Portraits[0];

    /// <summary>The name of any player's drawing.</summary>
    public static string PortraitOf(UserProfileData player) => PortraitOf(player is { IsVIPUser: true, VIPAvtarId: > 1 } ? player.VIPAvtarId : player.AvtarId);

    public void CallAvtarChangeEvent() => Announce(() => OnAvtarChanged?.Invoke());

    /// <summary>Saves the marks of <see cref="avatarDetails"/>.</summary>
    public void UpdateAvatarsData(AWSUpdateProfile updateData) => Step(() =>
    {
        NoteAvatarInUse();
        Save(ProfileFiles.Shop);
        UpdateUserDataInXml(updateData);
    });

    /// <summary>Saves the marks of <see cref="BGDetails"/>.</summary>
    public void UpdateBackgroundsData(AWSUpdateProfile updateData) => Step(() =>
    {
        NoteBackgroundInUse();
        Save(ProfileFiles.Shop);
        UpdateUserDataInXml(updateData);
    });

    public void UseBackground(GamePlayBackgroundDetails background)
    {
        MarkInUse(background);
        UpdateBackgroundsData(AWSUpdateProfile.None);
    }

    public void UseAvatar(AvatarDetails chosen) => Step(() =>
    {
        avatarDetails.ForEach(avatar => avatar.isAvatarInUse = avatar == chosen);
        userData.VIPAvtarId = chosen.avatarId.TryParseInt(1);
        UpdateAvatarsData(AWSUpdateProfile.None);
        CallAvtarChangeEvent();
    });

    /// <summary>Buys a portrait or a table, without putting it in use. A player who has too little is led to the shop.</summary>
    public bool TryBuy(IBelonging item) => !item.IsOwned && item.Currency is { } currency && TryPayOrShop(currency, item.Price, () => Unlock(item));

    /// <summary>The board's way: puts a background in use, paying for it first unless it is owned; false when it cannot be paid.</summary>
    public bool TryBuyBackground(GamePlayBackgroundDetails background)
    {
        if (background.IsOwned)
        {
            UseBackground(background);
            return true;
        }

        return background.Currency is { } currency && TryPay(currency, background.Price, () =>
        {
            Unlock(background);
            UseBackground(background);
        });
    }

    /// <summary>Brings an award for things that can be had only once up to the number of those owned.</summary>
    public void CountOwned(AchievementId id, int owned)
    {
        if (owned - FindAchievement(id)?.ScoreOfAllTiers is > 0 and var uncounted)
        {
            UpdateAchievementsProgress(id, uncounted);
        }
    }

    private static string[] IdsIn(string? list) => (list ?? "").Split('_', StringSplitOptions.RemoveEmptyEntries);

    private static string With(string? list, string id) => string.Join('_', IdsIn(list).Union([id]));

    private void Unlock(IBelonging item)
    {
        var inCoins = item.Currency == Currency.Coins;
        if (item is AvatarDetails avatar)
        {
            avatar.isAvatarUnlocked = true;
            userData.UnlockAvtarId = With(userData.UnlockAvtarId, item.Id);
            UpdateAvatarsData(AWSUpdateProfile.All);
        }
        else if (item is GamePlayBackgroundDetails background)
        {
            background.isBackgroundUnlocked = true;
            userData.UnlockBackgroundId = With(userData.UnlockBackgroundId, item.Id);
            UpdateBackgroundsData(AWSUpdateProfile.All);
        }

        CountBelongings();
        var kind = item is AvatarDetails ? VirtualItem.Avatar : VirtualItem.Background;
        LogEventsManager.Instance.Log_Spent_currancy(kind, inCoins ? VirtualCurrency.Coin : VirtualCurrency.Ticket, item.Price);
    }

    /// <summary>Brings the awards for buying up to what is owned: a purchase counts wherever, and on whichever device, it was made.</summary>
    private void CountBelongings()
    {
        CountOwned(AchievementId.AvatarsUnlocked, avatarDetails.Count(avatar => avatar.IsBought));
        CountOwned(AchievementId.BackgroundsUnlocked, BGDetails.Count(table => table.IsBought));
        CountOwned(AchievementId.BackgroundsBoughtWithCoins, BGDetails.Count(table => table.IsBought && table.Currency == Currency.Coins));
    }

    private void GetShopDataFromXml()
    {
        xdoc_ShopData = ShopFile.Load(out var state);
        NoteRecovery(state, ProfileRecovery.Restored);
        var isStored = state is ReadState.Fine or ReadState.FromBackup;
        var refreshed = RefreshPricesOnce("isAvatarXMLDataUpdated", isStored, ShopDocument.RefreshAvatarPrices)
            | RefreshPricesOnce("isBackGroundXMLDataUpdated", isStored, ShopDocument.RefreshBackgroundPrices)
            | (isStored && ShopDocument.AddNewItems(xdoc_ShopData, ShopFile.Packaged()));
        (avatarDetails, BGDetails) = ShopDocument.Read(xdoc_ShopData);
        RestorePurchases();
        SetUsedAvatar();
        SetUsedBackGroundData();
        if (refreshed)
        {
            Save(ProfileFiles.Shop);
        }
    }

    private bool RefreshPricesOnce(string doneKey, bool isStored, Action<XDocument, XDocument> refresh)
    {
        if (Prefs.GetInt(doneKey, 0) == 1)
        {
            return false;
        }

        Prefs.SetInt(doneKey, 1);
        if (isStored)
        {
            refresh(xdoc_ShopData, ShopFile.Packaged());
        }

        return isStored;
    }

    // The record lists what was paid for, so a lost shop file takes nothing away.
    private void RestorePurchases()
    {
        var avatars = IdsIn(userData.UnlockAvtarId);
        avatarDetails.ForEach(avatar => avatar.isAvatarUnlocked |= avatars.Contains(avatar.avatarId));
        var backgrounds = IdsIn(userData.UnlockBackgroundId);
        BGDetails.ForEach(background => background.isBackgroundUnlocked |= backgrounds.Contains(background.backgroundId));
    }

    private void SetUsedAvatar()
    {
        if (!avatarDetails.Exists(avatar => avatar.isAvatarInUse))
        {
            avatarDetails.Find(avatar => avatar.avatarTitle == "Default")?.isAvatarInUse = true;
        }

        NoteAvatarInUse();
    }

    private void NoteAvatarInUse()
    {
        if (avatarDetails.Find(avatar => avatar.isAvatarInUse) is { } worn)
        {
            userData.VIPAvtarId = userData.AvtarId = worn.avatarId.TryParseInt(1);
        }
    }

    /// <summary>Puts the chosen table in use. The preference holds the player's last choice; the file's mark stands in when it names nothing usable.</summary>
    internal void SetUsedBackGroundData()
    {
        var choice = Prefs.GetString(SelectedBackgroundKey, "");
        var chosen = BGDetails.Find(background => background.IsOwned && BackgroundPrefix + background.backgroundId == choice);
        MarkInUse(chosen ?? BackgroundInUse ?? BGDetails.FirstOrDefault());
        NoteBackgroundInUse();
    }

    private void MarkInUse(GamePlayBackgroundDetails? chosen) =>
        BGDetails.ForEach(background => background.isBackgroundInUse = background == chosen);

    private void NoteBackgroundInUse()
    {
        var id = BackgroundInUse?.backgroundId ?? "1";
        Prefs.SetString(SelectedBackgroundKey, BackgroundPrefix + id);
        Prefs.SetInt("CurrentUsedBackground", id.TryParseInt(1));
    }
}
