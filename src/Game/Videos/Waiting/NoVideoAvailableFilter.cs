/*
 * Unlocks a picture effect in one of two ways, which take turns each time the popup is enabled.
 * Paying coins and sharing both end in CallAfterSuccess, which closes the popup and runs
 * OnUnlocked. The turn is kept in a static flag, so it outlives the single popup and goes back to
 * coins on a runtime reset.
 */
namespace Pexlor;

/// <summary>Offers a picture effect for coins, and every other time for sharing the game.</summary>
public sealed class NoVideoAvailableFilter : Component
{
    /// <summary>
    /// Shared by the label, the payment and the shop offer, so the three cannot disagree.
    /// </summary>
    private const int Price = 20;
    private const float ShareSeconds = 13;
    private const string Card = "MainContent/Card/";

    private static bool FilterVariableforCoinAndShare;

    [Child(Card + "txtShare")] private Node txtShare = null!;
    [Child(Card + "BtnShare")] private Node BtnShare = null!;
    [Child(Card + "BtnCoins")] private Node BtnCoins = null!;
    [Child(Card + "BtnCoins/Label")] private Text price = null!;
    [Child(Card + "BtnCoinsShop")] private Node BtnCoinsShop = null!;

    static NoVideoAvailableFilter() => Runtime.Resetting += () => FilterVariableforCoinAndShare = false;

    /// <summary>Applies the effect; that of the open panel when nobody says otherwise.</summary>
    public Action OnUnlocked { get; set; } = () =>
    {
        Setup?.ShareOnPurchaseCompleted();
        Scene.Find<DiscoveryInformationScreen>()?.ShareOnPurchaseCompleted();
    };

    /// <summary>
    /// Looked up at each use, so it follows whichever panel is open at that moment; null when there
    /// is none.
    /// </summary>
    private static PieceSelectPopupFilter? Setup => Scene.Find<PieceSelectPopupFilter>();

    protected override void Enable()
    {
        txtShare.ActiveSelf = BtnShare.ActiveSelf = FilterVariableforCoinAndShare;
        BtnCoins.ActiveSelf = BtnCoinsShop.ActiveSelf = !FilterVariableforCoinAndShare;
        // Flipped only after the buttons have been set from it: the first opening finds false and
        // shows coins, the second finds true and shows sharing.
        FilterVariableforCoinAndShare = !FilterVariableforCoinAndShare;
        price.Value = $"{Price}";
    }

    private static void OnOpenShopScreen() => UserProfile.OfferShop(Currency.Coins, Price);

    private void OnShareButton()
    {
        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        NativeShareController.ShareWithImage(LocalizationExtention.GetTextFromID(Setup is null ? "txtFilterShare1" : "txtFilterShare2"));
        // The unlock hangs on this timer, as no result of the sharing comes back here.
        Invoke(nameof(CallAfterSuccess), ShareSeconds);
    }

    private void OnCoinButton() => UserProfile.TryPayOrShop(Currency.Coins, Price, CallAfterSuccess);

    private void CallAfterSuccess()
    {
        StackManager.Instance.Close(Node);
        OnUnlocked();
    }
}
