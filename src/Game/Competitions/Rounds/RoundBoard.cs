namespace Pexlor;

/// <summary>The best rows of a ranking as they were fetched, and whether there are no others.</summary>
public sealed record RoundBoard(IReadOnlyList<LeaderboardData> Rows, bool IsWhole = true);
