namespace Pexlor;

/// <summary>Shows rewarded videos and announces how each one ended. It grants nothing: whoever asked does.</summary>
public sealed partial class RewardedAdListener : Singleton<RewardedAdListener>
{
    static RewardedAdListener() => Runtime.Resetting += () =>
    {
        OnAdVideoCompleted = null;
        OnAdVideoFailed = null;
    };

    /// <summary>The video was watched to its end: the one moment to grant its reward.</summary>
    public static event Action<AdPlacement>? OnAdVideoCompleted;

    /// <summary>The video was closed early, or could not be shown.</summary>
    public static event Action<AdPlacement>? OnAdVideoFailed;

    /// <summary>Whether video buttons are shown at all.</summary>
    public static bool AreVideosOffered => FirebaseController.remoteConfig.AllVideoBtnOnOff != 0;

    private static GoogleAdMobController Ads => GoogleAdMobController.Instance;

    public bool IsRewardedAdAvailable() => FirebaseController.remoteConfig.AllVideoBtnOnOff == 1 && Ads.isRewardedAdAvailable();

    /// <summary>Shows the video that is held; without one, nothing happens.</summary>
    /// <param name="placement">Comes back with the result.</param>
    /// <param name="onWatched">Runs if this very video is watched to its end.</param>
    public void ShowRewardedAd(AdPlacement placement, Action? onWatched = null) => Ads.ShowRewardedAd(placement, onWatched);

    /// <summary>All that a video button does: shows a video, waits for one, or says why there is none.</summary>
    /// <param name="asker">The button's screen; one that is gone by the video's end gets nothing.</param>
    /// <param name="placement">What the video is for.</param>
    /// <param name="onWatched">Grants the reward.</param>
    /// <param name="sale">Where coins may stand in for a missing video.</param>
    /// <param name="closesAsker">Whether the message that there is no video takes the screen beneath along.</param>
    public void Watch(Component asker, AdPlacement placement, Action onWatched, VideoSale? sale = null, bool closesAsker = false)
    {
        var stack = StackManager.Instance;
        if (!UserProfile.Instance.isInternetAvailable())
        {
            ConnectionLost.Open();
        }
        else if (IsRewardedAdAvailable())
        {
            ShowRewardedAd(placement, Reward);
        }
        else if (sale is null)
        {
            stack.SpawnUIScreen<NoVideosAvailable>(nameof(NoVideosAvailable), popup => popup.OnWatched = Reward)?.setPlacement(placement, closesAsker);
        }
        else
        {
            stack.SpawnUIScreen<NoVideosCoinBuyImage>(nameof(NoVideosCoinBuyImage), popup => (popup.OnWatched, popup.Sale) = (Reward, sale))?.setPlacement(placement);
        }

        void Reward()
        {
            if (asker.OrNull() is not null)
            {
                onWatched();
            }
        }
    }
}
