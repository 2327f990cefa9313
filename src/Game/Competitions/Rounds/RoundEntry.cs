namespace Pexlor;

/// <summary>The player's own row in a round.</summary>
/// <param name="Score">What it says that they have.</param>
/// <param name="IsClaimed">The result has been taken, perhaps on another device.</param>
public abstract record RoundEntry(int Score, bool IsClaimed);
