namespace Pexlor;

/// <summary>Counts down to the week's gift, and opens it for a player who sits before the home as it falls due.</summary>
public sealed class SubscriptionRewardTimer : Singleton<SubscriptionRewardTimer>
{
    // Any longer since it was seen counting, and the player was elsewhere or the game asleep.
    private const double LongestTick = 3;

    private double? lastWaitingTick;

    static SubscriptionRewardTimer() => Runtime.Resetting += () => OnSubscriptionTimerUpdateEvent = null;

    /// <summary>Raised every second with the time that is left.</summary>
    public static event Action<string>? OnSubscriptionTimerUpdateEvent;

    public static string TimeLeft => CountdownText.Of(SubscriptionController.Week.Remaining);

    /// <summary>At any later time the gift waits behind the crown.</summary>
    public void OfferGift()
    {
        if (Clock.RealTime - lastWaitingTick < LongestTick)
        {
            SubscriptionController.Instance.startRewardAnimation();
        }
    }

    protected override void Start() => InvokeRepeating(nameof(CalculateTimer), 0, 1);

    private void CalculateTimer()
    {
        if (!SubscriptionController.Instance.isRewardAvailable)
        {
            lastWaitingTick = Clock.RealTime;
        }
        else if (Clock.RealTime - lastWaitingTick < LongestTick)
        {
            Greetings.Announce();
        }

        Runtime.Raise(OnSubscriptionTimerUpdateEvent, TimeLeft, this);
    }
}
