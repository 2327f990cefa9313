namespace Pexlor;

/// <summary>A result with nine made-up rows, the player on the third, for looking at the form of one. No screen of the game leads to it.</summary>
public abstract class FixedResult : Component
{
    private const string userId = "You";

    private static readonly LeaderboardData[] dummyDataList =
    [
        .. Enumerable.Range(1, 9).Select(rank => new LeaderboardData(rank == 3 ? userId : "", "Test", 1100 - (100 * rank))
        {
            Rank = rank,
            CurrentLevel = rank == 1 ? 13 : 12,
        }),
    ];

    [Child("MainContent/Card/Rows/User")] private RankRow userTemplate = null!;
    [Child("MainContent/Card/Rows/Other")] private RankRow otherTemplate = null!;

    protected override void Start()
    {
        foreach (var player in dummyDataList)
        {
            var isOwn = player.UniqueId == userId;
            var holder = (isOwn ? userTemplate : otherTemplate).Node.Copy();
            holder.Name = $"{player.Rank}";
            holder.Get<RankRow>()!.Show(player with { IsOwn = isOwn });
        }
    }
}
