namespace Pexlor;

/// <summary>The format that a notification of the ad network is about. Only rewarded videos are ever asked for.</summary>
public enum AdType
{
    BannerAd = 0,
    InterstitialAd = 1,
    RewardedAd = 2,
    RewardedInterstitialAd = 3,
    OpenAd = 4,
}
