namespace Pexlor;

/// <summary>Which of the two buttons stands in the level event's place on the home.</summary>
public sealed class LevelEventButtons : Component
{
    [Child("btn_7LevelTournament")] private Node btn_7LevelTournament = null!;
    [Child("btn_15LevelTournament")] private Node btn_15LevelTournament = null!;

    private static LevelTournamentManager Manager => LevelTournamentManager.Instance;

    protected override void Enable()
    {
        LevelTournamentManager.OnTournamentStartEvent += LevelTournamentManager_OnTournamentStartEvent;
        LevelTournamentManager_OnTournamentStartEvent(Manager.CurrentTournamentDetails?.tournamentType ?? TournamentTypes.None, Manager.IsRunning);
    }

    protected override void Disable() => LevelTournamentManager.OnTournamentStartEvent -= LevelTournamentManager_OnTournamentStartEvent;

    private void LevelTournamentManager_OnTournamentStartEvent(TournamentTypes type, bool status)
    {
        btn_7LevelTournament.ActiveSelf = status && type == TournamentTypes.Level_7;
        btn_15LevelTournament.ActiveSelf = status && type == TournamentTypes.Level_15;
    }

    private void OnLevelTournamentButtonPressed()
    {
        DataBaseManager.Instance.UpdateLevelTournamenrtButtonClick(LevelEventStore.Id);
        if (!Manager.ShowLevelRewardsScreen() && Manager.CurrentTournamentDetails is { } joined)
        {
            StackManager.Instance.SpawnUIScreen(joined.Screen(Manager.IsTournamentEligible ? "Intro" : "Waiting"));
        }
    }
}
