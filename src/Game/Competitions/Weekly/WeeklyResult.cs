namespace Pexlor;

/// <summary>How a week has ended for the player: in the league, and in the world.</summary>
/// <param name="Places">The league last.</param>
/// <param name="LeagueKey">The league that they were in then.</param>
public sealed record WeeklyResult(IReadOnlyList<WeeklyResult.Place> Places, string LeagueKey)
{
    /// <summary>The week's start; empty for a sample, which pays nothing.</summary>
    public string Week { get; init; } = "";

    public IEnumerable<Place> Won => Places.Where(place => place.Prize != default);

    /// <summary>Whether the player has played a match for it.</summary>
    public bool TookPart => Places.Any(place => place.Standings.Own.Score > 0);

    /// <summary>Opens the prizes.</summary>
    public void Show() => StackManager.Instance.SpawnUIScreen<weeklyCompetitionResult>(nameof(weeklyCompetitionResult), popup => popup.Result = this);

    /// <summary>Opens the podium.</summary>
    public void ShowBest() => StackManager.Instance.SpawnUIScreen<LastWeekResultScreen>(nameof(LastWeekResultScreen), popup => popup.Result = this);

    /// <summary>The player's place in one of the week's rankings.</summary>
    public sealed record Place(TabStatus Ranking, Standings Standings, Payout Prize);
}
