namespace Pexlor;

// The one video that is held: asked for, loaded, shown or expired, and asked for again.
public sealed partial class GoogleAdMobController
{
    private const float TickSeconds = 60;
    private const string BlockerSign = "JavascriptEngine";

    private LoadedVideo? rewardedAd;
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

    public bool IsAdOnScreen_rewarded { get; private set; }

    /// <summary>The minutes for which the next video will be held.</summary>
    public int VideoRefreshCountDown { get; set; } = 60;

    public string? _reponseInfo_rewarded { get; private set; }

    public AdLoadError? _loadAdError_rewarded { get; private set; }

    public bool isRewardedAdAvailable() => isInternetAvailable() && rewardedAd is { CanBeShown: true } && !IsAdOnScreen_rewarded;

    public void RequestAndLoadRewardedAd()
    {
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
        VideoRequested = true;
        Network.Load(CreateAdRequest(), OnLoadAnswered);
    }

    public void RequestAfter(float seconds)
    {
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

    public void ShowRewardedAd(AdPlacement placement)
    {
        // The video that is running must still be answered with its own placement.
        if (IsAdOnScreen_rewarded)
        {
            return;
        }

        var listener = RewardedAdListener.Instance;
        listener.currentAd = placement;
        if (!isRewardedAdAvailable())
        {
            return;
        }

        listener.OnRewardedAdShow();
        listener.iswatchedAdSuccesfully = false;
        IsAdOnScreen_rewarded = true;
        if (!rewardedAd!.Show(OnVideoClosed))
        {
            IsAdOnScreen_rewarded = false;
            Runtime.Raise(OnAdFailedToShowEvent, AdType.RewardedAd, this);
        }
    }

    private void OnVideoClosed(bool isWatched)
    {
        RewardedAdListener.Instance.iswatchedAdSuccesfully = isWatched;
        IsAdOnScreen_rewarded = false;
        Runtime.Raise(OnAdClosedEvent, AdType.RewardedAd, this);
    }

    private void OnLoadAnswered(LoadedVideo? video, AdLoadError? error)
    {
        VideoRequested = false;
        if (video is null)
        {
            _loadAdError_rewarded = error ?? _loadAdError_rewarded;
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
