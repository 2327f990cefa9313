namespace Pexlor;

/// <summary>Tells a beginner from which level on the event is open.</summary>
public sealed class LevelTournament_Waiting : Component
{
    [Child("MainContent/Card/Words")] private Text txt_message = null!;

    protected override void Enable() => txt_message.SetId("txt_level_unlock_message", ("###", $"{Constants.LevelTournament_MinRank + 1}"));
}
