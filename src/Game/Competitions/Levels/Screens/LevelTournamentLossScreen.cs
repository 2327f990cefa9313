namespace Pexlor;

/// <summary>Explains, once in an event, why the run is back at its start.</summary>
public sealed class LevelTournamentLossScreen : Component
{
    protected override void Enable()
    {
        Prefs.SetInt(LevelEventStore.LossUntoldKey, 0);
        Sound.Play("chat-cry", delay: 0.5f);
    }
}
