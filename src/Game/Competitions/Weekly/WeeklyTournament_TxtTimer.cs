namespace Pexlor;

/// <summary>The countdown of the week.</summary>
public sealed class WeeklyTournament_TxtTimer : CountdownLabel
{
    protected override double SecondsLeft => WeeklyTournamentController.Instance.Current.SecondsLeft;
}
