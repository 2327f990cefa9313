namespace Pexlor;

/// <summary>One chest, or an empty slot. It never changes: whoever acts on a chest asks the controller for it by its slot.</summary>
public sealed record ChestBox(ChestBoxType type, ChestBoxStatus status, int slotId, TimeSpan unlockTime, IReadOnlyList<ChestBoxReward> reward, string roomName, bool isSinglePlayer)
{
    /// <summary>In UTC, by the device's clock.</summary>
    public DateTime unlockStartTime { get; init; }

    /// <summary>Whole seconds, and none unless it is unlocking.</summary>
    public TimeSpan remainingTime => status == ChestBoxStatus.Unlocking ? TimeSpan.FromSeconds(Math.Max(0, Math.Ceiling(SecondsLeft))) : TimeSpan.Zero;

    public bool IsFree => status is ChestBoxStatus.Empty or ChestBoxStatus.Received;

    /// <summary>The one with which a new player is welcomed.</summary>
    public bool IsWelcome => type == ChestBoxType.Wooden && !isSinglePlayer && Amount(ChestBoxRewardType.coin) >= ChestBoxRewardManager.WelcomeCoins;

    public string TitleId => $"txtchest_{type}";

    /// <summary>The name of its drawing.</summary>
    public string Art => $"chest.{type.ToString().ToLowerInvariant()}";

    internal double SecondsLeft => StoredCountdown.Believable(unlockTime - (ChestBoxStatusManager.GetCurrentTime() - unlockStartTime), unlockTime).TotalSeconds;

    public static ChestBox EmptySlot(int slotId) =>
        new(ChestBoxType.Undefined, ChestBoxStatus.Empty, slotId, TimeSpan.Zero, [new(ChestBoxRewardType.coin, 0)], "Empty", isSinglePlayer: false);

    public int Amount(ChestBoxRewardType kind) => reward.Where(part => part.Type == kind).Sum(part => Math.Max(0, part.Value));

    public ChestBox Unlock() => this with { status = ChestBoxStatus.Unlocking, unlockStartTime = ChestBoxStatusManager.GetCurrentTime() };
}
