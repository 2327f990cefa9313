namespace Pexlor;

/// <summary>The home's way to the VIP's screen, marked while a gift or a chest waits.</summary>
public sealed class VipButton : Component
{
    [Child("noti_tag/Label")] private Text noti_tag = null!;

    protected override void Enable()
    {
        SubscriptionRewardTimer.OnSubscriptionTimerUpdateEvent += EnableNotifTag;
        EnableNotifTag("");
    }

    protected override void Disable() => SubscriptionRewardTimer.OnSubscriptionTimerUpdateEvent -= EnableNotifTag;

    private void EnableNotifTag(string timeLeft)
    {
        var perks = SubscriptionController.Instance;
        var waiting = (perks.isRewardAvailable ? 1 : 0) + (perks.isDailyRewardAvailable ? 1 : 0);
        noti_tag.Value = $"{waiting}";
        noti_tag.Node.Parent!.ActiveSelf = waiting > 0;
    }
}
