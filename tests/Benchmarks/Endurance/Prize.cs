namespace Pexlor.Benchmarks;

/// <summary>What a competition owes the player, or may come to.</summary>
/// <param name="Entry">The kind of competition.</param>
/// <param name="Round">Which one, and which of its prizes.</param>
/// <param name="IsEarned">From then on it may leave the books only by being paid.</param>
/// <param name="Worth">One amount; or that of every rank, until the final board is known.</param>
public sealed record Prize(string Entry, string Round, bool IsEarned, Purse[] Worth)
{
    public string Name => $"{Entry} {Round}";

    public static IEnumerable<Prize> AllOpen() => [.. OfLevelEvent(), .. OfTournament(), .. OfWeek()];

    private static IEnumerable<Prize> OfLevelEvent()
    {
        var events = LevelTournamentManager.Instance;
        return events.CurrentTournamentDetails is not { } joined ? [] :
            from reward in joined.LevelRewards.Concat(joined.FinalRewards)
            group reward by reward.rewardLevel into level
            let isEarned = events.GetCurrentProgressStatus() >= (level.Key == 0 ? joined.totalLevels : level.Key)
            select new Prize(Entries.LevelEvent, $"{LevelEventStore.Id} of {joined.startTime} at {level.Key}", isEarned, [Purse.Of(Payout.Of([.. level]))]);
    }

    private static IEnumerable<Prize> OfTournament()
    {
        var tournament = TournamentController.Instance;
        if (tournament.IsTournamentstart)
        {
            var place = tournament.IsRankinglistFill ? tournament.Standings.Own : null;
            yield return new(Entries.Tournament, Prefs.GetString("Tournament_Id"), tournament.IsTournamentComplete, WorthOf(place, tournament.RewardDetailsList));
        }
    }

    private static IEnumerable<Prize> OfWeek()
    {
        var week = WeeklyTournamentController.Instance;
        return
            from ranking in new[] { TabStatus.World, TabStatus.League }
            where week.IsWeeklyTournamentRunning && Prefs.GetInt($"Weekly_{ranking}RewardCollect") == 0
            let worth = WorthOf(week.StandingsOf(ranking)?.Own, WeeklyTournamentController.PrizesOf(ranking))
            select new Prize(Entries.Week, $"{Prefs.GetString("Weekly_TournamentStartTime")} {ranking}", week.IsWeeklyTournamentComplete, worth);
    }

    /// <summary>The first three have a prize each, and the rest of the first ten share the fourth. Nobody wins without a point.</summary>
    private static Purse[] WorthOf(LeaderboardData? place, IReadOnlyList<Payout> prizes) => place switch
    {
        null => [default, .. prizes.Select(Purse.Of)],
        { Score: 0 } or { Rank: > 10 } => [default],
        _ => [Purse.Of(prizes.ElementAtOrDefault(Math.Min(place.Rank, 4) - 1))],
    };
}
