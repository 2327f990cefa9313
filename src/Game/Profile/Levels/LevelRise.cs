namespace Pexlor;

/// <summary>The levels that one gain of experience led from and to.</summary>
public readonly record struct LevelRise(int From, int To)
{
    public bool Happened => To > From;

    public bool IsPromotion => League.Of(From) != League.Of(To);

    /// <summary>The coins for every level reached on the way.</summary>
    public int Coins => Enumerable.Range(From + 1, To - From).Sum(level => League.Of(level).LevelUpCoins);
}
