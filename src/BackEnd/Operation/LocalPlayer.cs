namespace Pexlor.BackEnd;

/// <summary>What the operator of an embedded store knows of the player at that computer. The id is empty before the first one is made.</summary>
public sealed record LocalPlayer(string Id)
{
    /// <summary>The highest number of a daily picture that the player has fetched.</summary>
    public int LastDaily { get; init; }

    /// <summary>By how much the computer's clock is ahead of UTC, without summer time.</summary>
    public TimeSpan UtcOffset { get; init; }
}
