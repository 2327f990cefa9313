namespace Pexlor;

/// <summary>An amount of one thing in a chest.</summary>
public sealed record ChestBoxReward(ChestBoxRewardType Type, int Value);
