namespace Pexlor;

/// <summary>Counts down to the week's gift, and opens it for a player who sits before the home as it falls due.</summary>
public sealed class SubscriptionRewardTimer : Singleton<SubscriptionRewardTimer>
{
    // Any longer between two ticks, and the game was asleep.
    private const double LongestTick = 3;

    private double? lastWaitingTick;

    static SubscriptionRewardTimer() => Runtime.Resetting += () => OnSubscriptionTimerUpdateEvent = null;

    /// <summary>Raised every second with the time that is left.</summary>
    public static event Action<string>? OnSubscriptionTimerUpdateEvent;

    public static string TimeLeft => CountdownText.Of(SubscriptionController.Week.Remaining, CountdownStyle.DaysThenClock);

    protected override void Start() => InvokeRepeating(nameof(CalculateTimer), 0, 1);

    private void CalculateTimer()
    {
        var perks = SubscriptionController.Instance;
        var hasJustEnded = perks.isRewardAvailable && Clock.RealTime - lastWaitingTick < LongestTick;
        lastWaitingTick = perks.isRewardAvailable ? null : Clock.RealTime;
        if (hasJustEnded && StackManager.Instance.PeekScreenName() == EpisodeScreen.ScreenName && EpisodeScreen.Instance is { IsChestHelpShown: false } && !PuzzleLauncher.Instance.IsLoading)
        {
            perks.startRewardAnimation();
        }

        Runtime.Raise(OnSubscriptionTimerUpdateEvent, TimeLeft, this);
    }
}
