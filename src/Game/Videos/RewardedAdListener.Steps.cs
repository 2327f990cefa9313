/*
 * Turns the controller's events into log entries and into one result per video. Wake subscribes to
 * them, and ForVideos lets only those for rewarded ads through. A video that closes and one that
 * fails to show both end in Answer, which asks for the next video, announces the result and pays
 * out. Ads.ShownVideo has to be set before either event is raised.
 */
namespace Pexlor;

// Follows a video from request to close, and writes each step into the activity log.
public sealed partial class RewardedAdListener
{
    private const float NextRequestDelay = 1;

    internal void OnRewardedAdShow()
    {
        Note("ads_video_show");
        NoteLowMemory("admob_video_show_low_memory");
    }

    protected override void Wake()
    {
        base.Wake();
        Ads.OnAdMobInitializeStart += OnAdIntializeStart;
        Ads.OnAdMobInitializeEnd += OnAdIntializeEnd;
        Ads.OnAdRequested += ForVideos(OnAdRequested);
        Ads.OnAdLoadedEvent += ForVideos(OnAdLoaded);
        Ads.OnAdFailedToLoadEvent += ForVideos(OnAdFailedToLoaded);
        Ads.OnAdFailedToShowEvent += ForVideos(Answer);
        Ads.OnAdClosedEvent += ForVideos(OnAdClosed);
    }

    /// <summary>
    /// Wraps a handler that takes no type, so that events of other ad types are dropped before they
    /// reach it.
    /// </summary>
    private static Action<AdType> ForVideos(Action handler) => type =>
    {
        if (type == AdType.RewardedAd)
        {
            handler();
        }
    };

    private static void Note(string step) => FirebaseController.analytics.LogFirebaseEvent(step);

    private static void NoteLowMemory(string step)
    {
        if (Platform.Current.IsMemoryLow)
        {
            // Without an instance only this crash log entry is skipped; the analytics event below
            // still goes out.
            FirebaseController.Instance?.LogCrashlyticsLogs(step);
            Note(step);
        }
    }

    private static void OnAdIntializeStart() => Note("ads_init_start");

    private static void OnAdIntializeEnd() => Note("ads_init_done");

    private static void OnAdRequested()
    {
        // Each request sets the countdown back to the full expiry time from the remote config.
        Ads.VideoRefreshCountDown = FirebaseController.remoteConfig.video_ads_expire_time;
        Note("ads_video_request");
        NoteLowMemory("admob_video_request_low_memory");
    }

    private static void OnAdLoaded()
    {
        FirebaseController.Instance?.LogCrashlyticsCustomKeys("video_f_ad_response_id", Ads._reponseInfo_rewarded ?? "");
        FirebaseController.Instance?.LogCrashlyticsCustomKeys("video_f_ad_adapter", nameof(VideoSupply));
        Note("ads_video_loaded");
    }

    private static void OnAdFailedToLoaded()
    {
        if (Ads._loadAdError_rewarded is { } error)
        {
            Note("ads_video_failtoload");
            FirebaseController.analytics.LogVideoAdsFailInfo(error.Domain, error.Code, error.Message);
        }
    }

    private void OnAdClosed()
    {
        // IsWatched may still be null here, which counts as cancelled, just like false.
        Note(Ads.ShownVideo!.IsWatched == true ? "ads_video_rewarded" : "ads_video_cancel");
        Answer();
    }

    private void Answer()
    {
        var video = Ads.ShownVideo!;
        var isWatched = video.IsWatched == true;
        // Asked for before any listener or reward runs, so an exception from one of them cannot
        // cost the player the next video.
        Ads.RequestAfter(NextRequestDelay);
        if (isWatched)
        {
            UserProfile.UpdateTotalAdsSeen();
            LogEventsManager.Instance.LogOnRewardedAdWatched();
        }

        Runtime.Raise(isWatched ? OnAdVideoCompleted : OnAdVideoFailed, video.Placement, "A listener of the videos");
        // Comes after the announcement, so listeners have heard the result before the reward is
        // granted. PayOut checks IsWatched itself and grants nothing for a video that failed.
        video.PayOut();
    }
}
