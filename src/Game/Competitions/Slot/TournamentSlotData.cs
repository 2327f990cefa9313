namespace Pexlor;

/// <summary>The player's own row in a tournament.</summary>
public sealed record TournamentSlotData(Tournamentdata Tournament, int SlotNo, int Score, bool IsClaim = false) : RoundEntry(Score, IsClaim);
