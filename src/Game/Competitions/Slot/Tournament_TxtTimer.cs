namespace Pexlor;

/// <summary>The countdown of the slot tournament.</summary>
public sealed class Tournament_TxtTimer : CountdownLabel
{
    protected override string Words => TournamentTimerController.TournamentRemainingTime is > 0 and var left
        ? TournamentTimerController.ConvertSectoDay(left)
        : LocalizationExtention.GetTextFromID("txt_tournament_closed");
}
