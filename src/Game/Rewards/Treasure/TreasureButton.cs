namespace Pexlor;

/// <summary>The home's way to the treasure. It appears with the first piece and counts the pieces, until a badge says that the treasure is full.</summary>
public sealed class TreasureButton : Component
{
    [Child("Badge")] private Node openable = null!;
    [Child("Progress")] private Node progress = null!;
    [Child("Progress/Label")] private Text txt_notification = null!;

    // It listens while it is hidden, too.
    protected override void Wake() => ChestBoxController.OnTreasuresChanged += CheckForChestCompletion;

    protected override void Enable() => CheckForChestCompletion();

    protected override void Destroyed() => ChestBoxController.OnTreasuresChanged -= CheckForChestCompletion;

    private static void OnPuzzlePieceButton() => StackManager.Instance.SpawnUIScreen(PuzzlePiecesScreen.ScreenName);

    private void CheckForChestCompletion()
    {
        var treasure = ChestBoxController.Instance.Treasures.Foremost;
        openable.ActiveSelf = treasure?.status == PuzzleStatus.completed;
        progress.ActiveSelf = !openable.ActiveSelf;
        txt_notification.Value = $"{treasure?.piecesPlaced.Count}/{treasure?.totalPieces}";
        Node.ActiveSelf = treasure is not null;
    }
}
