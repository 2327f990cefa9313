namespace Pexlor;

/// <summary>The time left of the level event. On the home it takes turns with the event's name, and names the level that a beginner needs.</summary>
public sealed class LevelTournament_TxtTimer : Component
{
    private const int TurnSeconds = 4;

    private int ticks;

    public Text? txtTimer { get; set; }

    public string screen_name { get; set; } = "";

    protected override void Enable()
    {
        txtTimer ??= Node.Get<Text>();
        LevelTournamentTimer.OnLevelTournamentTimerUpdateEvent += OnTick;
        Show(LevelTournamentTimer.Instance.Countdown);
    }

    protected override void Disable() => LevelTournamentTimer.OnLevelTournamentTimerUpdateEvent -= OnTick;

    private void OnTick(string countdown)
    {
        ticks++;
        Show(countdown);
    }

    private void Show(string countdown)
    {
        var manager = LevelTournamentManager.Instance;
        var isOnHome = screen_name == "Episode" && manager.IsRunning;
        if (isOnHome && ticks / TurnSeconds % 2 == 0)
        {
            txtTimer!.Id = manager.CurrentTournamentDetails!.TitleId;
        }
        else if (isOnHome && !manager.IsTournamentEligible)
        {
            txtTimer!.SetId("txt_winlevel", ("###", $"{Constants.LevelTournament_MinRank + 1}"));
        }
        else if (isOnHome)
        {
            txtTimer!.Value = countdown;
        }
        else
        {
            txtTimer!.SetId("txt_timeLeft", ("###", countdown));
        }
    }
}
