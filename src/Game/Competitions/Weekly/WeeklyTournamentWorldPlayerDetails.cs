namespace Pexlor;

/// <summary>The player's own row in a week.</summary>
public sealed record WeeklyTournamentWorldPlayerDetails(WeeklyTournament Week, string LeaguName, int Score, bool isClaim = false) : RoundEntry(Score, isClaim);
