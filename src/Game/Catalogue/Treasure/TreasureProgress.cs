namespace Pexlor;

/// <summary>How far the pictures of a chest have come. It brings fewer than it promises when the player has nearly the whole catalogue.</summary>
public readonly record struct TreasureProgress(string TreasureChestId, int Count, int TotalCount, bool HasEnded = false, bool IsException = false);
