namespace Pexlor;

/// <summary>The home's way to the photos: their list, or the introduction while there are none.</summary>
public sealed class OwnPuzzleButton : Component
{
    private static void OnOwnPuzzleButtonPressed() =>
        StackManager.Instance.SpawnUIScreen(PhotoStore.All.Count > 0 ? nameof(OwnPuzzleScreen) : nameof(CreateOwnPuzzlePopup));
}
