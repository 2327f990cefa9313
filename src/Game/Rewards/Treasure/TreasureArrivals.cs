namespace Pexlor;

/// <summary>Shows a treasure's pictures when they have come: in the place of its screen, or as a notice to a player who has gone on.</summary>
public sealed class TreasureArrivals : Component
{
    protected override void Enable() => DiscoveryScreenManager.OnTreasureArrived += OnArrived;

    protected override void Disable() => DiscoveryScreenManager.OnTreasureArrived -= OnArrived;

    private static void Present(string treasureId, List<string> pictures)
    {
        var stack = StackManager.Instance;
        if (stack.PeekScreen()?.Get<PuzzlePiecesScreen>() is { } screen && $"{screen.Puzzle_data.id}" == treasureId)
        {
            stack.Close(screen.Node);
            stack.SpawnUIScreen<PuzzlePieceDisplayScreen>(nameof(PuzzlePieceDisplayScreen), display => display.ImagesToDisplay = pictures);
        }
        else
        {
            var (textId, values) = PuzzlePieceDisplayScreen.WordsFor(pictures.Count);
            Toast.Show(textId, values);
        }
    }

    // Raised inside a saved step; the show comes after it.
    private void OnArrived(string treasureId, IReadOnlyList<DiscoveryALLDataImageList> pictures) =>
        Invoke(() => Present(treasureId, [.. pictures.Select(picture => picture.PictureName)]), 0);
}
