namespace Pexlor;

/// <summary>The level event's countdown. It keeps only the end, so sleep needs no care.</summary>
public sealed class LevelTournamentTimer : Singleton<LevelTournamentTimer>
{
    private DateTime? end;

    /// <summary>Carries the countdown's text once a second.</summary>
    public static event Action<string>? OnLevelTournamentTimerUpdateEvent;

    public event Action? OnEnded;

    public double RemainingTime => StoredCountdown.Until(end).TotalSeconds;

    public string Countdown => CountdownText.Of(StoredCountdown.Until(end));

    public void StartTimer(DateTime? until)
    {
        end = until;
        CancelInvoke(nameof(Tick));
        InvokeRepeating(nameof(Tick), 0, 1);
    }

    private void Tick()
    {
        Runtime.Raise(OnLevelTournamentTimerUpdateEvent, Countdown, this);
        if (RemainingTime <= 0)
        {
            CancelInvoke(nameof(Tick));
            Runtime.Raise(OnEnded, this);
        }
    }
}
