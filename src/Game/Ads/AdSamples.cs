namespace Pexlor;

/// <summary>The stand-in for a rewarded video.</summary>
internal static class AdSamples
{
    [SampleScene("rewarded-video")]
    private static void Video() => RewardedAdListener.Instance.ShowRewardedAd(AdPlacement.Other);
}
