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

    private static IEnumerable<Prize> OfTournament() =>
        from round in TournamentController.Instance.Unpaid
        let worth = WorthOf(round.IsOver ? TournamentController.Instance.StandingsIn(round, TabStatus.Slot)?.Own : null, TournamentController.PrizesOf(round))
        select new Prize(Entries.Tournament, round.Start, round.IsOver, worth);

    private static IEnumerable<Prize> OfWeek()
    {
        var week = WeeklyTournamentController.Instance;
        return
            from round in week.Unpaid
            from ranking in new[] { TabStatus.World, TabStatus.League }
            let worth = WorthOf(round.IsOver ? week.StandingsIn(round, ranking)?.Own : null, WeeklyTournamentController.PrizesOf(round, ranking))
            select new Prize(Entries.Week, $"{round.Start} {ranking}", round.IsOver, worth);
    }

    /// <summary>The first three have a prize each, and the rest of the first ten share the fourth. Nobody wins without a point.</summary>
    private static Purse[] WorthOf(LeaderboardData? place, IReadOnlyList<Payout> prizes) => place switch
    {
        null => [default, .. prizes.Select(Purse.Of)],
        { Score: 0 } or { Rank: > 10 } => [default],
        _ => [Purse.Of(prizes.ElementAtOrDefault(Math.Min(place.Rank, 4) - 1))],
    };
}
