namespace Pexlor;

/// <summary>What a match has brought, for its result to show.</summary>
/// <param name="Chest">The chest that is in its slot now, if any.</param>
/// <param name="BeginsHelp">Whether the result should point the way home, and offer no rematch.</param>
/// <param name="Missed">The chest that a won match would have brought, had there been a free slot.</param>
public sealed record MatchChest(ChestBox? Chest, bool BeginsHelp, ChestBox? Missed = null);
