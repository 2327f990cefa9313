using Pexlor.BackEnd;

namespace Pexlor;

/// <summary>One row of the table of level events.</summary>
public sealed record LevelTournamentDetails(int Id, string EventType, string StartDate, string EndDate, string? Rewards = null, string GoogleExcludeVersions = "")
{
    public static LevelTournamentDetails FillLevelTournamentData(Row row) => new(
        row.Int("Id", 1),
        row.Text("EventType"),
        row.Text("StartDate"),
        row.Text("EndDate"),
        row.ContainsKey("Rewards") ? row.Text("Rewards") : null,
        row.Text("GoogleExcludeVersions"));

    /// <summary>The one running row that this version may join. Of several, none is preferred.</summary>
    public static LevelTournamentDetails? Choose(IEnumerable<Row> running, string version) =>
        running.Select(FillLevelTournamentData).DistinctBy(row => row.Id).ToList() is [var only] && !only.GoogleExcludeVersions.Contains(version, StringComparison.Ordinal)
            ? only
            : null;

    /// <summary>The event that this row offers; none for a kind that is not played.</summary>
    public LevelTournament? Draw(Random dice)
    {
        var drawn = EventType != "Random" ? LevelTournament.TypeNamed(EventType) : dice.Next(2) == 0 ? TournamentTypes.Level_7 : TournamentTypes.Level_15;
        if (drawn is not { } type)
        {
            return null;
        }

        var lists = Rewards?.Split(';') ?? [];
        var list = type == TournamentTypes.Level_7
            ? lists.ElementAtOrDefault(0) ?? LevelEventStep.SevenLevelRewards
            : lists.ElementAtOrDefault(1) ?? LevelEventStep.FifteenLevelRewards;
        return new(type, StartDate, RewardDetails.GetRewardsList(list.Split(',')), EndDate);
    }
}
