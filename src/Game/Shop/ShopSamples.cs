/*
 * Sample scenes that each bring up one shop screen, purchase message or reward popup with fixed
 * data. Some only display an amount, while others really change the profile or the saved counters,
 * so running them again can give another result.
 */
namespace Pexlor;

/// <summary>The shop's screens and the free coins.</summary>
internal static class ShopSamples
{
    [SampleScene("shop")]
    private static void Hub() => StackManager.Instance.SpawnUIScreen(nameof(ShopScreenMain));

    [SampleScene("shop-portraits")]
    private static void Portraits() => StackManager.Instance.SpawnUIScreen(nameof(ShopScreenAvatars));

    [SampleScene("shop-tables")]
    private static void Tables() => StackManager.Instance.SpawnUIScreen(nameof(ShopScreenBackgrounds));

    [SampleScene("received-portrait")]
    private static void PortraitReceived() => Receive(UserProfile.Instance.avatarDetails[4]);

    [SampleScene("received-table")]
    private static void TableReceived() => PurchaseSuccessfulCommon.ShowItem(UserProfile.Instance.BGDetails[5], use: null);

    [SampleScene("received-track")]
    private static void TrackReceived() => PurchaseSuccessfulCommon.ShowTrack(AudioTrackDetails.All[6]);

    [SampleScene("received-coins")]
    private static void CoinsReceived() => PurchaseSuccessfulCommon.ShowCoins(80);

    [SampleScene("shop-coins")]
    private static void Coins() => StackManager.Instance.SpawnUIScreen(nameof(ShopScreenCoins));

    [SampleScene("shop-tickets")]
    private static void Tickets() => UserProfile.OfferShop(Currency.Tickets, price: 8);

    /// <summary>
    /// Only shows the amount; RewardPopup.Open adds nothing to the balance.
    /// </summary>
    [SampleScene("shop-thanks")]
    private static void Thanks() => RewardPopup.Open(ThanksForWatchingCoin.ScreenName, Constants.WatchVideoCoins);

    [SampleScene("free-coins")]
    private static void Gift() => StackManager.Instance.SpawnUIScreen(FreeCoins.ScreenName);

    [SampleScene("free-coins-taken")]
    private static void GiftTaken()
    {
        // Collecting comes first, so that the popup opens on the state after a gift was taken.
        FreeCoinsTimer.Instance.TryCollect();
        Gift();
    }

    /// <summary>
    /// Pay really adds the tickets and moves the series on, and its result is the amount shown:
    /// video 1 pays 3 + 1 = 4, video 2 pays 5.
    /// </summary>
    [SampleScene("watch-more")]
    private static void WatchMore() => RewardPopup.Open(VideoSeries.Tickets.Popup, VideoSeries.Tickets.Pay());

    /// <summary>
    /// The second argument is the action that puts the received portrait to use.
    /// </summary>
    private static void Receive(AvatarDetails avatar) => PurchaseSuccessfulCommon.ShowItem(avatar, () => UserProfile.Instance.UseAvatar(avatar));
}
