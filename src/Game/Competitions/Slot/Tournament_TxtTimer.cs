namespace Pexlor;

/// <summary>The countdown of the slot tournament.</summary>
public sealed class Tournament_TxtTimer : CountdownLabel
{
    protected override double SecondsLeft => TournamentController.Instance.Current.SecondsLeft;
}
