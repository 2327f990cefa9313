namespace Pexlor;

/// <summary>The opening of the day's VIP chest.</summary>
public sealed class Chest_RewardScreen_VIP : ChestOpening;
