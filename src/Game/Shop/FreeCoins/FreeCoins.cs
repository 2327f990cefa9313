namespace Pexlor;

/// <summary>The hourly gift, and videos for coins and for tickets.</summary>
public sealed class FreeCoins : Component
{
    public const string ScreenName = "FreeCoinPopup";

    private const string Card = "MainContent/Card/";

    [Child(Card + "Gift")] private OfferRow gift = null!;
    [Child(Card + "btn_freecoin")] private OfferRow btn_freecoin = null!;
    [Child(Card + "btn_freeticket")] private OfferRow btn_freeticket = null!;

    protected override void Enable()
    {
        FreeCoinsTimer.OnFreeCoinsTimerUpdateEvent += ShowGift;
        ShowGift(FreeCoinsTimer.Instance.Words);
        gift.Amount.SetId("txt_coinfree", ("###", $"{FreeCoinsTimer.GiftCoins}"));

        // A new session begins the series anew, and a line that returns brings videos.
        InvokeRepeating(nameof(ShowVideos), 0, 0.5f);
    }

    protected override void Disable()
    {
        FreeCoinsTimer.OnFreeCoinsTimerUpdateEvent -= ShowGift;
        CancelInvoke(nameof(ShowVideos));
    }

    private static void Show(OfferRow row, VideoSeries series, string textId)
    {
        var isComing = FirebaseController.remoteConfig.AllVideoBtnOnOff == 1 && GoogleAdMobController.Instance.IsVideoComing;
        row.Node.ActiveSelf = isComing || RewardedAdListener.Instance.IsRewardedAdAvailable();
        row.Button.Interactable = series.IsOpen;
        row.Amount.SetId(textId, ("###", $"{series.AmountOf(series.IsOpen ? series.Number : 1)}"));
        row.Note.SetId(series.IsOpen ? "txt_forAVideo" : "txt_videosUsedUp");
    }

    private void ShowVideos()
    {
        Show(btn_freecoin, VideoSeries.Coins, "txt_coins");
        Show(btn_freeticket, VideoSeries.Tickets, VideoSeries.Tickets is { Number: > 1, IsOpen: true } ? "txt_tickets" : "txt_ticket");
    }

    private void ShowGift(string timeLeft)
    {
        gift.Button.Interactable = FreeCoinsTimer.Instance.RemainingTime <= 0;
        gift.Note.SetId(gift.Button.Interactable ? "txt_giftEveryHour" : "txt_giftNext", ("###", FreeCoinsTimer.Instance.TimeLeft));
        gift.ButtonLabel.SetId(gift.Button.Interactable ? "txt_giftTake" : "txt_giftTaken");
    }

    private void FreeCoinButton()
    {
        if (FreeCoinsTimer.Instance.TryCollect())
        {
            Sound.Play("gift-open");
            Effects.Spawn("sparkle", gift.Art, scale: 1.4f);
            CoinFlight.Play(Currency.Coins, FreeCoinsTimer.GiftCoins, gift.Art, Node, delay: 0.15f);
        }
    }

    private void FreeCoinVideoButton() => Watch(VideoSeries.Coins);

    private void FreeTicketVideoButton() => Watch(VideoSeries.Tickets);

    private void Watch(VideoSeries series) => RewardedAdListener.Instance.Watch(this, AdPlacement.FreeCoins, () =>
    {
        var gain = series.Pay();
        StackManager.Instance.Close(Node);
        RewardPopup.Open(series.Popup, gain);
    });
}
