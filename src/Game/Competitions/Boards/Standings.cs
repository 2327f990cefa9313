namespace Pexlor;

/// <summary>A board in its order, with the player on it exactly once.</summary>
public sealed class Standings
{
    private const int LastRewardedRank = 10;

    /// <summary>The rank of a player who is somewhere below the part of the board that was fetched.</summary>
    public const int Unranked = 101;

    /// <param name="fetched">The rows as they came. The player's own may be missing or behind.</param>
    /// <param name="own">The player as this device knows them, who stands first among equal scores.</param>
    /// <param name="isWhole">Whether there are no rows beyond these.</param>
    public Standings(IEnumerable<LeaderboardData> fetched, LeaderboardData own, bool isWhole = true)
    {
        List<LeaderboardData> rows =
        [
            .. fetched.Where(row => row.UniqueId != own.UniqueId).DistinctBy(row => row.UniqueId).Prepend(own with { IsOwn = true }).OrderByDescending(row => row.Score),
        ];
        for (var i = 0; i < rows.Count; i++)
        {
            var isBeyond = !isWhole && rows[i].IsOwn && i == rows.Count - 1;
            rows[i] = rows[i] with { Rank = isBeyond ? Unranked : i > 0 && rows[i - 1].Score == rows[i].Score ? rows[i - 1].Rank : i + 1 };
        }

        Rows = rows;
        Own = rows.Single(row => row.IsOwn);
    }

    public IReadOnlyList<LeaderboardData> Rows { get; }

    public LeaderboardData Own { get; }

    /// <summary>Nobody has fewer points.</summary>
    public bool IsOwnLast => Rows[^1].Score == Own.Score;

    /// <summary>Of four prizes, the first three are for the medals and the last for every other rewarded rank.</summary>
    public static Payout PrizeOf(int rank, IReadOnlyList<Payout> prizes) => rank > LastRewardedRank ? default : prizes.ElementAtOrDefault(Math.Clamp(rank, 1, 4) - 1);

    /// <summary>Whoever has no points took no part, and wins nothing however few the others are.</summary>
    public Payout OwnPrize(IReadOnlyList<Payout> prizes) => Own.Score > 0 ? PrizeOf(Own.Rank, prizes) : default;

    /// <summary>The first rows, and the player's after them when it is not among them.</summary>
    public IReadOnlyList<LeaderboardData> Top(int count) => [.. Rows.Where((row, index) => index < count || row.IsOwn)];
}
