namespace Pexlor;

/// <summary>One week, as its row describes it.</summary>
public sealed record WeeklyTournament(int TournamentId, string StartTime, string EndTime, string RewardWorld)
{
    /// <summary>The prize text of each league, lowest first.</summary>
    public IReadOnlyList<string> LeagueRewards { get; init; } = [];

    public static WeeklyTournament From(Row row) => new(row.Int("TournamentId", 1), row.Text("StartTime"), row.Text("EndTime"), row.Text("RewardWord"))
    {
        LeagueRewards = [.. League.All.Select(league => row.Text(league.Name + "Reward"))],
    };

    /// <summary>Reads "C_500,T_20": coins for the first place and tickets for the second. An entry that cannot be read pays nothing.</summary>
    public static IReadOnlyList<Payout> Prizes(string text) =>
    [
        .. text.Split(',').Select(entry => entry.Split('_') is [var kind, var figure, ..] && figure.TryParseInt() is > 0 and var amount
            ? kind.Trim() is "C" or "c" ? new Payout(Coins: amount) : new Payout(Tickets: amount)
            : default),
    ];

    /// <summary>The prize text for a league's key, such as "Gold_12"; empty for a word that is no league.</summary>
    public string RewardOf(string leagueKey) => League.All.Zip(LeagueRewards).FirstOrDefault(pair => pair.First.Name == leagueKey.Split('_')[0]).Second ?? "";
}
