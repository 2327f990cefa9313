namespace Pexlor;

// The coins of the puzzle, and the video that adds three times as many.
public sealed partial class welldoneScreen
{
    private const float VideoFlightDelay = 0.35f;

    [Child("CoinPanel/Reward/Coin")] private Node coin = null!;
    [Child("CoinPanel/Reward/Amount")] private Text coinTextObject = null!;
    [Child("CoinPanel/coinObject")] private BalanceLabel balance = null!;
    [Child("Answers/btn_video")] private Node btn_video = null!;
    [Child("Answers/btn_video/Label")] private Text CoinXtext = null!;

    private int Coins => puzzle?.Coins ?? 0;

    private int VideoCoins => puzzle?.VideoCoins ?? 0;

    private void ShowRewards()
    {
        coinTextObject.SetFigures($"+{Coins:N0}");
        CoinXtext.SetId("txt_moreCoins", ("###", VideoCoins.ToString("N0", Localisation.Numbers)));
        btn_video.ActiveSelf = MakesOffers && VideoCoins > 0 && FirebaseController.remoteConfig.AllVideoBtnOnOff != 0;
    }

    /// <summary>Shows the balance as it was before the puzzle, until the coins fly.</summary>
    private void HoldBalanceBack() => balance.CountIn(Coins, delay: float.MaxValue);

    private void CoinMoveEffect()
    {
        CoinFlight.Play(Currency.Coins, Coins, coin, Node, delay: 0.15f);
        Runtime.Raise(OnEntered, this);
    }

    private void OnVideoButtonPressed()
    {
        LogSelection("3xvideo");
        RewardedAdListener.Instance.Watch(this, AdPlacement.Other, AdMobAds_OnAdVideoCompleted);
    }

    private void AdMobAds_OnAdVideoCompleted()
    {
        VideoRewards.Pay(Currency.Coins, VideoCoins);
        btn_video.ActiveSelf = false;
        coinTextObject.SetFigures($"+{Coins + VideoCoins:N0}");
        Sound.Play("reward");
        Effects.Spawn("sparkle", coin, scale: 1.6f);
        CoinFlight.Play(Currency.Coins, VideoCoins, coin, Node, VideoFlightDelay);
    }
}
