/*
 * Keeps one rewarded video ready and follows it from request to closing. RequestAndLoadRewardedAd
 * asks the network, OnLoadAnswered stores the video and starts its countdown, and ShowRewardedAd
 * plays it, with OnVideoClosed noting the outcome. CountLifetime takes one off the countdown per
 * call and replaces the video at zero. VideoRequested and isRequestDue keep requests from
 * overlapping and tell others whether waiting is worthwhile.
 */
namespace Pexlor;

// The one video that is held: asked for, loaded, shown or expired, and asked for again.
public sealed partial class GoogleAdMobController
{
    private const float TickSeconds = 60;
    private const string BlockerSign = "JavascriptEngine";

    private LoadedVideo? rewardedAd;
    /// <summary>
    /// Ticks left for the held video; 0 means that no countdown is running.
    /// </summary>
    private int VideoRefreshCountDown_Local;
    private bool isRequestDue;

    public event Action<AdType>? OnAdRequested;

    public event Action<AdType>? OnAdLoadedEvent;

    public event Action<AdType>? OnAdFailedToLoadEvent;

    public event Action<AdType>? OnAdFailedToShowEvent;

    public event Action<AdType>? OnAdClosedEvent;

    public bool VideoRequested { get; private set; }

    /// <summary>Whether a request is under way or about to be sent, so that waiting makes sense.</summary>
    public bool IsVideoComing => VideoRequested || isRequestDue;

    public bool AdsBlockerDetected { get; private set; }

    /// <summary>The video on screen, or else the last one.</summary>
    public ShownVideo? ShownVideo { get; private set; }

    /// <summary>
    /// IsWatched stays null while the video runs and becomes true or false when it ends.
    /// </summary>
    public bool IsAdOnScreen_rewarded => ShownVideo is { IsWatched: null };

    /// <summary>The minutes for which the next video will be held.</summary>
    public int VideoRefreshCountDown { get; set; } = 60;

    public string? _reponseInfo_rewarded { get; private set; }

    public AdLoadError? _loadAdError_rewarded { get; private set; }

    public bool isRewardedAdAvailable() => isInternetAvailable() && rewardedAd is { CanBeShown: true } && !IsAdOnScreen_rewarded;

    public void RequestAndLoadRewardedAd()
    {
        // Cleared before the checks, so that IsVideoComing does not stay true when the request is
        // turned back.
        isRequestDue = false;
        if (VideoRequested || AdsBlockerDetected || !IsInitialized)
        {
            return;
        }

        if (!isInternetAvailable())
        {
            RetryWhenOnline();
            return;
        }

        Runtime.Raise(OnAdRequested, AdType.RewardedAd, this);
        // Set before Load, because the answer clears it; an answer given at once would otherwise
        // leave it stuck at true.
        VideoRequested = true;
        Network.Load(CreateAdRequest(), OnLoadAnswered);
    }

    public void RequestAfter(float seconds)
    {
        // Drops a request that is still waiting, so that a new delay replaces the old one.
        CancelInvoke(nameof(RequestAndLoadRewardedAd));
        if (seconds <= 0)
        {
            RequestAndLoadRewardedAd();
            return;
        }

        isRequestDue = true;
        Invoke(nameof(RequestAndLoadRewardedAd), seconds);
    }

    public void RefreshVideoOnExpire()
    {
        rewardedAd = null;
        RequestAndLoadRewardedAd();
    }

    /// <summary>Shows the video that is held; without one, or while another runs, nothing happens.</summary>
    public void ShowRewardedAd(AdPlacement placement, Action? onWatched)
    {
        if (!isRewardedAdAvailable())
        {
            return;
        }

        // Has to exist before Show is called, since OnVideoClosed writes the outcome into it.
        ShownVideo = new(placement, onWatched);
        RewardedAdListener.Instance.OnRewardedAdShow();
        if (!rewardedAd!.Show(OnVideoClosed))
        {
            ShownVideo.IsWatched = false;
            Runtime.Raise(OnAdFailedToShowEvent, AdType.RewardedAd, this);
        }
    }

    private void OnVideoClosed(bool isWatched)
    {
        ShownVideo!.IsWatched = isWatched;
        Runtime.Raise(OnAdClosedEvent, AdType.RewardedAd, this);
    }

    private void OnLoadAnswered(LoadedVideo? video, AdLoadError? error)
    {
        VideoRequested = false;
        if (video is null)
        {
            // After a failure a video already held stays in place, and an answer without an error
            // keeps the last known one.
            _loadAdError_rewarded = error ?? _loadAdError_rewarded;
            // Once a message has contained the sign, the flag survives later answers, and further
            // requests are turned back.
            AdsBlockerDetected |= error?.Message.Contains(BlockerSign) == true;
            Runtime.Raise(OnAdFailedToLoadEvent, AdType.RewardedAd, this);
            return;
        }

        rewardedAd = video;
        VideoRefreshCountDown_Local = VideoRefreshCountDown;
        _reponseInfo_rewarded = video.ResponseId;
        Runtime.Raise(OnAdLoadedEvent, AdType.RewardedAd, this);
    }

    private void CountLifetime()
    {
        if (AdsBlockerDetected)
        {
            CancelInvoke(nameof(CountLifetime));
        }
        else if (VideoRefreshCountDown_Local > 0 && --VideoRefreshCountDown_Local == 0)
        {
            RefreshVideoOnExpire();
        }
    }
}
