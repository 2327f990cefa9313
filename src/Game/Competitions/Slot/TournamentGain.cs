namespace Pexlor;

/// <summary>What a finished puzzle has brought in the tournament.</summary>
public sealed record TournamentGain(int Points, int OldRank, int NewRank);
