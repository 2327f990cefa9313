/*
 * Opens the rewarded video, its effect, or the popups for its absence after telling the ad network
 * to fail.
 */
namespace Pexlor;

/// <summary>The interlude that stands in for a video, and the popups for when there is none.</summary>
internal static class AdSamples
{
    [SampleScene("rewarded-video")]
    private static void Video() => RewardedAdListener.Instance.ShowRewardedAd(AdPlacement.Other);

    [SampleScene("video-none")]
    private static void None() => WithoutVideo(nameof(NoVideosAvailable), loadSeconds: 0);

    [SampleScene("video-wait")]
    private static void Waiting() => WithoutVideo(nameof(NoVideosAvailable), loadSeconds: 10);

    [SampleScene("video-or-coins")]
    private static void Coins() => WithoutVideo(nameof(NoVideosCoinBuyImage), loadSeconds: 0);

    [SampleScene("video-effect")]
    private static void Effect() => StackManager.Instance.SpawnUIScreen(nameof(NoVideoAvailableFilter));

    private static void WithoutVideo(string popup, float loadSeconds)
    {
        var ads = GoogleAdMobController.Instance;
        (ads.Network.LoadError, ads.Network.LoadSeconds) = (new AdLoadError(3, "No fill", "sample"), loadSeconds);
        // The error and the delay have to be set before this call, which drops the held video and
        // asks for a new one. With loadSeconds at 10 the popup can open while that request is
        // still unanswered; with 0 there is no such wait.
        ads.RefreshVideoOnExpire();
        StackManager.Instance.SpawnUIScreen(popup);
    }
}
