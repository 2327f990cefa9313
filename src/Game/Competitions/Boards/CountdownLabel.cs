namespace Pexlor;

/// <summary>Beside a text: keeps it at what is left of a round.</summary>
public abstract class CountdownLabel : Component
{
    [Child("Label")] private Text txtTimer = null!;

    protected abstract double SecondsLeft { get; }

    protected override void Enable()
    {
        Show();
        InvokeRepeating(nameof(Show), 0.25, 0.25);
    }

    protected override void Disable() => CancelInvoke();

    protected void Show() => txtTimer.Value = SecondsLeft is > 0 and var left
        ? LocalizationExtention.GetFormattedTextFromID("txt_timeLeft", new("###", CountdownText.Of(left)))
        : LocalizationExtention.GetTextFromID("txt_tournament_closed");
}
