namespace Pexlor;

/// <summary>Shows rewarded videos. Every request is answered by exactly one of the two events.</summary>
public sealed class RewardedAdListener : Singleton<RewardedAdListener>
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

    public bool IsRewardedAdAvailable() => FirebaseController.remoteConfig.AllVideoBtnOnOff == 1 && UserProfile.Instance.isInternetAvailable();

    public void ShowRewardedAd(AdPlacement placement)
    {
        if (!IsRewardedAdAvailable() || StackManager.Instance.Find(nameof(RewardedVideo)) is not null)
        {
            OnAdVideoFailed?.Invoke(placement);
            return;
        }

        StackManager.Instance.SpawnUIScreen<RewardedVideo>(nameof(RewardedVideo), video => video.Ended += watched => Answer(placement, watched));
    }

    private static void Answer(AdPlacement placement, bool watched)
    {
        if (watched)
        {
            UserProfile.UpdateTotalAdsSeen();
        }

        (watched ? OnAdVideoCompleted : OnAdVideoFailed)?.Invoke(placement);
    }
}
