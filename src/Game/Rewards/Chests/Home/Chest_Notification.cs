namespace Pexlor;

/// <summary>On the home's tab: counts the chests that have come since the player last looked.</summary>
public sealed class Chest_Notification : Component
{
    [Child("NewChests/Label")] private Text count = null!;

    protected override void Enable()
    {
        ChestBoxController.OnChestBoxGenerated_MainMenu += OnChestBoxGenerated;
        OnChestBoxGenerated();
    }

    protected override void Disable() => ChestBoxController.OnChestBoxGenerated_MainMenu -= OnChestBoxGenerated;

    private void OnChestBoxGenerated()
    {
        var unseen = Enumerable.Range(0, ChestBoxStatusManager.maxChestBoxSlots).Count(ChestBoxController.Instance.IsNew);
        count.Value = unseen == 1 ? "!" : $"{unseen}";
        count.Node.Parent!.ActiveSelf = unseen > 0;
    }
}
