namespace Pexlor;

/// <summary>How one ranking of a week has ended for the player.</summary>
public sealed record WeeklyResult(TabStatus Ranking, Standings Standings, Payout Prize)
{
    /// <summary>Opens the prize, or without one the podium.</summary>
    public void Show()
    {
        if (Prize == default)
        {
            StackManager.Instance.SpawnUIScreen<LastWeekResultScreen>(nameof(LastWeekResultScreen), popup => popup.Result = this);
        }
        else
        {
            StackManager.Instance.SpawnUIScreen<weeklyCompetitionResult>(nameof(weeklyCompetitionResult), popup => popup.Result = this);
        }
    }
}
