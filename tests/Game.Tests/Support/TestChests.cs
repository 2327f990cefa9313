namespace Pexlor.Tests;

/// <summary>Short ways to chests in the running <see cref="TestGame"/>.</summary>
internal static class TestChests
{
    /// <summary>Puts a chest of 200 coins, 3 tickets, 30 points and some pieces into the first free slot.</summary>
    public static void Add(ChestBoxType type, ChestBoxStatus status = ChestBoxStatus.Locked, int pieces = 2)
    {
        var slot = ChestBoxController.Instance.GetEmptySlotIndex();
        ChestBoxReward[] contents = [new(ChestBoxRewardType.coin, 200), new(ChestBoxRewardType.ticket, 3), new(ChestBoxRewardType.xp, 30), new(ChestBoxRewardType.imagepiece, pieces)];
        ChestBoxController.Instance.AddChestBox(new ChestBox(type, status, slot, ChestBoxStatusManager.GetChestBoxUnlockTime(type), contents, "Beginner", false), slot);
    }
}
