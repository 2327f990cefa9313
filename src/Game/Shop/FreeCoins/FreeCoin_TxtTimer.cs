namespace Pexlor;

/// <summary>On the home's button for free coins: its tag counts down, and its badge shows that the gift waits.</summary>
public sealed class FreeCoin_TxtTimer : Component
{
    [Child("Tag/Label")] private Text txtTimer = null!;
    [Child("img_notification")] private Node notification = null!;

    protected override void Enable()
    {
        FreeCoinsTimer.OnFreeCoinsTimerUpdateEvent += Show;
        Show(FreeCoinsTimer.Instance.Words);
    }

    protected override void Disable() => FreeCoinsTimer.OnFreeCoinsTimerUpdateEvent -= Show;

    private void Show(string words)
    {
        notification.ActiveSelf = FreeCoinsTimer.Instance.RemainingTime <= 0;
        if (notification.ActiveSelf)
        {
            txtTimer.SetId("txt_collect");
        }
        else
        {
            txtTimer.Value = words;
        }
    }
}
