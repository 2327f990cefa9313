namespace Pexlor;

/// <summary>One player's line on a board.</summary>
public sealed record LeaderboardData(string UniqueId, string UserName, int Score, int AvtarId = 1)
{
    /// <summary>Zero on a board that shows no levels.</summary>
    public int CurrentLevel { get; init; }

    public string FbId { get; init; } = "";

    public bool IsVipUser { get; init; }

    /// <summary>Counted from 1, and shared by equal scores.</summary>
    public int Rank { get; init; }

    public bool IsOwn { get; init; }
}
