namespace Pexlor;

/// <summary>The thanks for a video of the coin shop.</summary>
public sealed class ThanksForWatchingCoin() : RewardPopup(Currency.Coins)
{
    public const string ScreenName = "ThanksWatchingCoinPopup";

    [Child("MainContent/Card/Words")] private Text txt_desc = null!;

    protected override void CoinCollectEffect(int paid)
    {
        txt_desc.SetId("txt_thanksforwatchingcoindesc", ("###", $"{paid}"));
        base.CoinCollectEffect(paid);
    }
}
