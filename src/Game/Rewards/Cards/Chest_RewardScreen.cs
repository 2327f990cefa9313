namespace Pexlor;

/// <summary>The opening of a chest that was won.</summary>
public sealed class Chest_RewardScreen : ChestOpening;
