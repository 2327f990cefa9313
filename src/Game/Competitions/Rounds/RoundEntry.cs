namespace Pexlor;

/// <summary>The player's own row in a round.</summary>
/// <param name="Score">What it says that they have.</param>
/// <param name="IsClaimed">The result has been taken, perhaps on another device.</param>
public abstract record RoundEntry(int Score, bool IsClaimed)
{
    /// <summary>A sign-in that broke off may have deleted the row. It is put back, however late in the round.</summary>
    public bool HasGuestLeft { get; init; }
}
