namespace Pexlor;

/// <summary>
/// Puts the VIP chest into a slot once its day has passed and chests have been explained, but only while the home is in front:
/// a puzzle's setup may have promised the last free slot to another.
/// </summary>
public sealed class VIPChestTimerController : Singleton<VIPChestTimerController>
{
    static VIPChestTimerController() => Runtime.Resetting += () => OnVIPChestTimerUpdateEvent = null;

    /// <summary>Raised every second with the time that is left.</summary>
    public static event Action<string>? OnVIPChestTimerUpdateEvent;

    public static string TimeLeft => CountdownText.Of(SubscriptionController.Day.Remaining);

    protected override void Start() => InvokeRepeating(nameof(CalculateTimer), 0, 1);

    private void CalculateTimer()
    {
        if (EpisodeScreen.Instance is { IsOnTop: true } && SubscriptionController.Instance.isDailyRewardAvailable && ChestHelp.IsFinished)
        {
            ChestBoxController.Instance.PlaceVipChest();
        }

        Runtime.Raise(OnVIPChestTimerUpdateEvent, TimeLeft, this);
    }
}
