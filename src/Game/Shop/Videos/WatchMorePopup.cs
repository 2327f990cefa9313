namespace Pexlor;

/// <summary>Shows the reward of one video of a series, and offers the next until the session has no more.</summary>
public abstract class WatchMorePopup(Currency currency, VideoSeries series) : RewardPopup(currency)
{
    [Child("MainContent/Card/btn_video")] private Button videoButtonToSet = null!;
    [Child("MainContent/Card/btn_video/Amount")] private Text TxtButtonCoin = null!;
    [Child("MainContent/Card/Words")] private Text words = null!;

    private int lastPaid;

    protected override void Disable() => CancelInvoke(nameof(ShowOffer));

    protected override void CoinCollectEffect(int paid)
    {
        lastPaid = paid;
        base.CoinCollectEffect(paid);

        // A session that begins meanwhile begins the series anew.
        CancelInvoke(nameof(ShowOffer));
        InvokeRepeating(nameof(ShowOffer), 0.5f, 0.5f);
        ShowOffer();
    }

    protected void OnWatchVideoButton() => RewardedAdListener.Instance.Watch(this, AdPlacement.Other, () => CoinCollectEffect(series.Pay()), closesAsker: true);

    private void ShowOffer()
    {
        var next = series.IsOpen ? series.AmountOf(series.Number) : lastPaid;
        videoButtonToSet.Interactable = series.IsOpen;
        TxtButtonCoin.SetFigures($"+{next:N0}");

        // A new session's first video pays less than the one before it.
        words.SetId(!series.IsOpen ? "txt_videosUsedUp" : next > lastPaid ? "txt_nextVideoPaysMore" : null);
    }
}
