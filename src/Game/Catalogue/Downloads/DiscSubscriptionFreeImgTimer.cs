namespace Pexlor;

/// <summary>Counts down to the next free pictures, and opens the next window. It reads the clock, so a pause needs no catching up.</summary>
public sealed class DiscSubscriptionFreeImgTimer : Singleton<DiscSubscriptionFreeImgTimer>
{
    /// <summary>The <see cref="Countdown"/>, once a second.</summary>
    public static event Action<string>? OnSubscriptionFreeImgTimerUpdateEvent;

    /// <summary>"23:59:59".</summary>
    public static string Countdown => CountdownText.Of(FreePictureQuota.Remaining);

    protected override void Start()
    {
        CalculateTimer();
        InvokeRepeating(nameof(CalculateTimer), 1, 1);
    }

    private void CalculateTimer()
    {
        if (OnSubscriptionFreeImgTimerUpdateEvent is not null)
        {
            Runtime.Raise(OnSubscriptionFreeImgTimerUpdateEvent, Countdown, this);
        }

        if (FreePictureQuota.Remaining == TimeSpan.Zero)
        {
            FreePictureQuota.StartTimerForSubNewFreeImage();
            DiscoveryScreenManager.Instance.RefreshDiscoveryData();
        }
    }
}
