namespace Pexlor;

/// <summary>The countdown of the week.</summary>
public sealed class WeeklyTournament_TxtTimer : CountdownLabel
{
    protected override string Words => WeeklyTournamentTimerController.TournamentRemainingTime is > 0 and var left
        ? WeeklyTournamentTimerController.TimeText(left, Localisation.LanguageTag == "en")
        : LocalizationExtention.GetTextFromID("txt_tournament_closed");
}
