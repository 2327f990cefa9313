namespace Pexlor;

/// <summary>How a week has ended for the player: in the league, and in the world.</summary>
/// <param name="Places">The league last.</param>
/// <param name="LeagueKey">The league that they were in then.</param>
public sealed record WeeklyResult(IReadOnlyList<WeeklyResult.Place> Places, string LeagueKey)
{
    /// <summary>The week's start; empty for a sample, which pays nothing.</summary>
    public string Week { get; init; } = "";

    public IEnumerable<Place> Won => Places.Where(place => place.Prize != default);

    /// <summary>Opens the prizes, or without any the podium.</summary>
    public void Show()
    {
        if (Won.Any())
        {
            StackManager.Instance.SpawnUIScreen<weeklyCompetitionResult>(nameof(weeklyCompetitionResult), popup => popup.Result = this);
        }
        else
        {
            StackManager.Instance.SpawnUIScreen<LastWeekResultScreen>(nameof(LastWeekResultScreen), popup => popup.Result = this);
        }
    }

    /// <summary>The player's place in one of the week's rankings.</summary>
    public sealed record Place(TabStatus Ranking, Standings Standings, Payout Prize);
}
