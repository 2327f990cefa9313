namespace Pexlor;

/// <summary>One slot on the developer's panel: all that is known of its chest, which a click takes one step on.</summary>
public sealed class ChestBoxTimer_Demo : Component
{
    [Child("Label")] private Text txtTimer = null!;

    public int slotId { get; set; }

    private static ChestBoxController Chests => ChestBoxController.Instance;

    private ChestBox Chest => Chests.allChestBoxes[slotId];

    protected override void Update() => txtTimer.Value = Chest.IsFree
        ? $"{slotId}: {Chest.status}"
        : $"{slotId}: {Chest.type}, {Chest.status}\n{Chest.remainingTime} / {Chest.unlockTime}{(Chest.status == ChestBoxStatus.Unlocking ? $", {Chest.unlockStartTime:T}" : "")}";

    private void OnSlotClicked()
    {
        if (Chest.status == ChestBoxStatus.Unlocking)
        {
            Chests.SetAvailableToCollect(Chest);
        }
        else if (!Chests.UnlockChestBox(slotId))
        {
            Chests.CollectChestBox(slotId);
        }
    }
}
