namespace Pexlor;

/// <summary>A bonus on the winnings of matches, which lasts for some hours.</summary>
public sealed class MoreCoinsRewardTimer : Singleton<MoreCoinsRewardTimer>
{
    private const string PercentageKey = "MoreCoinsPercentage";
    private const string EventKey = "MoreCoinLevelTournamentType";

    private const string EndKey = "MoreCoinsTimerEndTime";

    private static readonly StoredCountdown Bonus = new(EndKey, TimeSpan.FromDays(7));

    public double RemainingTime => Bonus.Remaining.TotalSeconds;

    /// <summary>What is added to a hundred coins won; nothing once the bonus has ended.</summary>
    public int Percentage => Bonus.IsRunning ? Prefs.GetInt(PercentageKey) : 0;

    /// <param name="percentage">The bonus.</param>
    /// <param name="hours">How long it lasts.</param>
    /// <param name="wonIn">The event that gave it: "Level_7" or "Level_15".</param>
    public void Grant(int percentage, int hours, string wonIn)
    {
        using (SafeFile.Together())
        {
            Prefs.SetInt(PercentageKey, percentage);
            Prefs.SetString(EventKey, wonIn);
            Bonus.Start(TimeSpan.FromHours(hours));
        }

        StartTimer();
    }

    public void StartTimer()
    {
        CancelInvoke(nameof(CalculateTimer));
        if (Bonus.IsRunning)
        {
            InvokeRepeating(nameof(CalculateTimer), 1, 1);
        }
    }

    protected override void Start() => StartTimer();

    private void CalculateTimer()
    {
        if (Bonus.IsRunning)
        {
            return;
        }

        CancelInvoke(nameof(CalculateTimer));
        using var step = SafeFile.Together();
        Bonus.Clear();
        Prefs.DeleteKey(PercentageKey);
        Prefs.DeleteKey(EventKey);
    }
}
