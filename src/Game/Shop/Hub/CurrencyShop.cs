namespace Pexlor;

/// <summary>Where coins or tickets are earned with a video.</summary>
public abstract class CurrencyShop(Currency currency, string titleId) : Component
{
    [Child("MainContent/Card/Title/Ribbon/Label")] private Text titleText = null!;
    [Child("MainContent/Card/Lack")] private Node lack = null!;
    [Child("MainContent/Card/Words")] private Text words = null!;
    [Child("MainContent/Card/btn_video")] private Node Btn_watchviode = null!;
    [Child("MainContent/Card/btn_video/Amount")] private Text amount = null!;

    private int price;

    /// <summary>Whether the player came because they could not pay for something.</summary>
    protected bool IsShort { get; set; }

    /// <summary>Opens the shop for a player who has too little for a price.</summary>
    public static void OpenShortOf(Currency currency, int price) => StackManager.Instance.SpawnUIScreen<CurrencyShop>(
        currency == Currency.Coins ? nameof(ShopScreenCoins) : nameof(ShopScreenTickets), shop => (shop.IsShort, shop.price) = (true, price));

    /// <summary>The shop's video, and its thanks.</summary>
    public static void Watch(Component asker, Currency currency) => RewardedAdListener.Instance.Watch(asker, AdPlacement.Other, () =>
    {
        var gain = VideoRewards.InTheShop(currency);
        VideoRewards.Pay(currency, gain);
        RewardPopup.Open(currency == Currency.Coins ? ThanksForWatchingCoin.ScreenName : ThanksForWatching.ScreenName, gain);
    });

    protected override void Enable() => UserProfile.OnProfileSaved += ShowLack;

    protected override void Start()
    {
        titleText.SetId(IsShort ? "txt_shop" : titleId);
        ShowLack(default);
        Btn_watchviode.ActiveSelf = RewardedAdListener.AreVideosOffered;
        words.SetId(RewardedAdListener.AreVideosOffered && !IsShort ? "txt_earnByVideo" : currency == Currency.Coins ? "txt_earnByPlaying" : "txt_earnTicketsByPlaying");
        amount.SetFigures($"+{VideoRewards.InTheShop(currency):N0}");
    }

    protected override void Disable() => UserProfile.OnProfileSaved -= ShowLack;

    protected void OnWatchVideoButton() => Watch(this, currency);

    // A video or two later the price may be there.
    private void ShowLack(AWSUpdateProfile change) => lack.ActiveSelf = IsShort && !UserProfile.CanPay(currency, price);
}
