/*
 * Reads the offers from the remote configuration at each Enable and fills the slots with them, the
 * first for a video and the others for coins. Slot and offer share an index, which a coin purchase
 * passes in as its value. Both ways of paying rely on CallPowerCount to add the hints to the
 * profile.
 */
namespace Pexlor;

/// <summary>Offers hints for coins or for a video, and closes once they are granted.</summary>
public sealed class PowerShopPopup : Component
{
    public const string ScreenName = "PowerShopPopup";

    [Child("MainContent/Card/Offers")] private Node ContentHolder = null!;

    private HintOffer?[] offers = [];

    public void OnFreeVideoButtonPressed() => RewardedAdListener.Instance.Watch(this, AdPlacement.HintPower, AdMobAds_OnAdVideoCompleted);

    public void OnCoinButtonPressed(int value)
    {
        // An empty slot or the video offer, which has no price, fails the pattern and does
        // nothing; the popup stays open while TryPayOrShop returns false.
        if (offers[value] is { Coins: { } price } offer && UserProfile.TryPayOrShop(Currency.Coins, price, () => CallPowerCount(offer)))
        {
            StackManager.Instance.Close(Node);
        }
    }

    protected override void Enable()
    {
        var settings = FirebaseController.remoteConfig;
        offers = HintOffer.Parse(settings.HintPower_Coin_ShopValue);
        if (settings.AllVideoBtnOnOff == 0)
        {
            // An empty first slot is hidden by Fill and also makes the video's completion handler
            // return without granting hints.
            offers[0] = null;
        }

        // Zip stops at the shorter side, so children beyond the offers stay as they are.
        foreach (var (slot, offer) in ContentHolder.Children.Zip(offers))
        {
            Fill(slot, offer);
        }
    }

    private static void Fill(Node slot, HintOffer? offer)
    {
        slot.ActiveSelf = offer is not null;
        if (offer is null)
        {
            return;
        }

        slot.Find("desc")!.Get<Text>()!.SetId(offer.Hints > 1 ? "txt_powersCount" : "txt_powerCount", ("###", $"{offer.Hints}"));
        if (offer.Coins is { } price)
        {
            slot.Find("btn-buy/Label")!.Get<Text>()!.SetFigures($"{price:N0}");
        }
    }

    private static void CallPowerCount(HintOffer offer) => UserProfile.Instance.UpdatePowerCount(GameRewardType.HintPower, offer.Hints);

    private void AdMobAds_OnAdVideoCompleted()
    {
        if (offers[0] is not { } offer)
        {
            return;
        }

        CallPowerCount(offer);
        StackManager.Instance.Close(Node);
    }
}
