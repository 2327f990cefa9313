namespace Pexlor;

/// <summary>Greets a player once in each level event.</summary>
public sealed class LevelTournament_Status : LevelEventOverview
{
    protected override void Enable()
    {
        Prefs.SetInt(LevelEventStore.GreetedKey, 1);
        Manager.StartTournamentLevels();
    }
}
