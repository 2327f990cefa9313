namespace Pexlor;

/// <summary>The week's gift on the gift screen.</summary>
public sealed class WeeklyGiftBox : PerkBox
{
    protected override bool IsDue => SubscriptionController.Instance.isRewardAvailable;

    protected override void Enable()
    {
        SubscriptionRewardTimer.OnSubscriptionTimerUpdateEvent += OnTimerUpdate;
        OnTimerUpdate(SubscriptionRewardTimer.TimeLeft);
    }

    protected override void Disable() => SubscriptionRewardTimer.OnSubscriptionTimerUpdateEvent -= OnTimerUpdate;

    private void OnClaimPressed()
    {
        SubscriptionController.Instance.startRewardAnimation();
        OnTimerUpdate(SubscriptionRewardTimer.TimeLeft);
    }
}
