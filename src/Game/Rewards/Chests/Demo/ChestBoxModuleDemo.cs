namespace Pexlor;

/// <summary>A developer's panel on which chests can be tried without winning, waiting or paying. No screen of the game leads to it.</summary>
public sealed class ChestBoxModuleDemo : Component
{
    private static ChestBoxController Chests => ChestBoxController.Instance;

    private static void OnAdd()
    {
        var slot = Chests.GetEmptySlotIndex();
        Chests.AddChestBox(ChestBoxRewardManager.GetNewChestBox(slot), slot);
    }

    private static void OnReset() => Chests.ResetAll();
}
