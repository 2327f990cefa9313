namespace Pexlor;

/// <summary>The shop's screens and the free coins.</summary>
internal static class ShopSamples
{
    [SampleScene("shop-coins")]
    private static void Coins() => StackManager.Instance.SpawnUIScreen(nameof(ShopScreenCoins));

    [SampleScene("shop-tickets")]
    private static void Tickets() => UserProfile.OfferShop(Currency.Tickets);

    [SampleScene("shop-thanks")]
    private static void Thanks() => RewardPopup.Open(ThanksForWatchingCoin.ScreenName, Constants.WatchVideoCoins);

    [SampleScene("free-coins")]
    private static void Gift() => StackManager.Instance.SpawnUIScreen(FreeCoins.ScreenName);

    [SampleScene("free-coins-taken")]
    private static void GiftTaken()
    {
        FreeCoinsTimer.Instance.TryCollect();
        Gift();
    }

    [SampleScene("watch-more")]
    private static void WatchMore() => RewardPopup.Open(VideoSeries.Tickets.Popup, VideoSeries.Tickets.Pay());
}
