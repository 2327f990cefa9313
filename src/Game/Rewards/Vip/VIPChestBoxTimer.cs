namespace Pexlor;

/// <summary>The day's chest on the gift screen.</summary>
public sealed class VIPChestBoxTimer : PerkBox
{
    protected override bool IsDue => SubscriptionController.Instance.isDailyRewardAvailable;

    protected override void Enable()
    {
        VIPChestTimerController.OnVIPChestTimerUpdateEvent += OnTimerUpdate;
        OnTimerUpdate(VIPChestTimerController.TimeLeft);
    }

    protected override void Disable() => VIPChestTimerController.OnVIPChestTimerUpdateEvent -= OnTimerUpdate;

    private void OnClaimPressed()
    {
        if (SubscriptionController.Instance.ClaimDailyChest() is { } haul)
        {
            ChestOpening.Open(haul);
        }

        OnTimerUpdate(VIPChestTimerController.TimeLeft);
    }
}
