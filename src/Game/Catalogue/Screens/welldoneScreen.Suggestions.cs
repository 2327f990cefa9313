namespace Pexlor;

// What the result suggests playing next.
public sealed partial class welldoneScreen
{
    [Child("DiscoveryContent")] private DiscoveryWellDoneScreen? DiscoveryContent = null;

    private void ShowSuggestions() => DiscoveryContent?.Suggest(puzzle?.Puzzle.PictureName ?? "");
}
