namespace Pexlor;

/// <summary>A perk's line on the gift screen: its countdown, or the button that claims it.</summary>
public abstract class PerkBox : Component
{
    [Child("btn-claim")] private Node ClaimButton = null!;
    [Child("Image-timer-bg")] private Node TimerContainer = null!;
    [Child("Image-timer-bg/txt_timer")] private Text txt_timer = null!;

    protected abstract bool IsDue { get; }

    protected void OnTimerUpdate(string value)
    {
        ClaimButton.ActiveSelf = IsDue;
        TimerContainer.ActiveSelf = !IsDue;
        txt_timer.Value = value;
    }
}
