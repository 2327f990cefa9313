namespace Pexlor;

/// <summary>The gift of every hour, and the time until the next.</summary>
public sealed class FreeCoinsTimer : Singleton<FreeCoinsTimer>
{
    public const int GiftCoins = 25;

    private static readonly StoredCountdown Hour = new("FreeCoinTimer", TimeSpan.FromHours(1));

    static FreeCoinsTimer() => Runtime.Resetting += () => OnFreeCoinsTimerUpdateEvent = null;

    /// <summary>Raised every second of the hour, and at its end, with the words for what is left.</summary>
    public static event Action<string>? OnFreeCoinsTimerUpdateEvent;

    public double RemainingTime => Hour.Remaining.TotalSeconds;

    /// <summary>The minutes and seconds that are left, as "59:59".</summary>
    public string TimeLeft => CountdownText.Of(Math.Ceiling(RemainingTime) - 1);

    public string Words => LocalizationExtention.GetFormattedTextFromID("txt_collectin", new("###", TimeLeft));

    /// <summary>Pays the gift and starts the next hour in one saved step; false while the hour runs.</summary>
    public bool TryCollect()
    {
        if (Hour.IsRunning)
        {
            return false;
        }

        UserProfile.SaveTogether(() =>
        {
            Hour.Start(Hour.Longest);
            VideoRewards.PayFreeCoins(GiftCoins);
        });
        StartTimer();
        return true;
    }

    public void StartTimer()
    {
        CancelInvoke(nameof(CalculateTimer));
        InvokeRepeating(nameof(CalculateTimer), 1, 1);
        CalculateTimer();
    }

    protected override void Start() => StartTimer();

    private void CalculateTimer()
    {
        if (!Hour.IsRunning)
        {
            CancelInvoke(nameof(CalculateTimer));
            Hour.Clear();
        }

        Runtime.Raise(OnFreeCoinsTimerUpdateEvent, Words, "A listener of the free coins");
    }
}
