namespace Pexlor;

/// <summary>The home's way to the treasure. It appears with the first piece, and counts the pieces or asks to be claimed.</summary>
public sealed class TreasureButton : Component
{
    [Child("Tag/Label")] private Text txt_notification = null!;
    [Child("Badge")] private Node badge = null!;

    // It listens while it is hidden, too.
    protected override void Wake() => ChestBoxController.OnTreasuresChanged += CheckForChestCompletion;

    protected override void Enable() => CheckForChestCompletion();

    protected override void Destroyed() => ChestBoxController.OnTreasuresChanged -= CheckForChestCompletion;

    private static void OnPuzzlePieceButton() => StackManager.Instance.SpawnUIScreen(PuzzlePiecesScreen.ScreenName);

    private void CheckForChestCompletion()
    {
        var treasure = ChestBoxController.Instance.Treasures.Foremost;
        badge.ActiveSelf = treasure?.status == PuzzleStatus.completed;
        txt_notification.SetId(badge.ActiveSelf ? "btnClaim" : "txt_treasureCount", ("###", $"{treasure?.piecesPlaced.Count}"), ("@@@", $"{treasure?.totalPieces}"));
        Node.ActiveSelf = treasure is not null;
    }
}
