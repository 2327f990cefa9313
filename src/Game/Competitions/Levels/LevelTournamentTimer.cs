namespace Pexlor;

/// <summary>The level event's countdown. It keeps only the end, so sleep needs no care.</summary>
public sealed class LevelTournamentTimer : Singleton<LevelTournamentTimer>
{
    public const string NoTimeLeft = "00:00:00";

    private DateTime? end;

    /// <summary>Carries the countdown's text once a second.</summary>
    public static event Action<string>? OnLevelTournamentTimerUpdateEvent;

    public event Action? OnEnded;

    public double RemainingTime => StoredCountdown.Until(end).TotalSeconds;

    public string Countdown => TextOf(StoredCountdown.Until(end), inEnglish: Localisation.LanguageTag == "en");

    public static string TextOf(TimeSpan left, bool inEnglish) => left switch
    {
        { Ticks: <= 0 } => NoTimeLeft,
        _ when !inEnglish => CountdownText.Of(left, CountdownStyle.Clock),
        { Days: 0 } => $"{left.Hours:D2}h {left.Minutes:D2}m {left.Seconds:D2}s",
        _ => $"{left.Days:D2}d {left.Hours:D2}h {left.Minutes:D2}m",
    };

    public void StartTimer(DateTime? until)
    {
        end = until;
        CancelInvoke(nameof(Tick));
        InvokeRepeating(nameof(Tick), 0, 1);
    }

    private void Tick()
    {
        OnLevelTournamentTimerUpdateEvent?.Invoke(Countdown);
        if (RemainingTime <= 0)
        {
            CancelInvoke(nameof(Tick));
            OnEnded?.Invoke();
        }
    }
}
