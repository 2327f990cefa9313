namespace Pexlor;

/// <summary>The two bubbles that lead a new player from the free pictures into the catalogue. What lies beneath stays usable.</summary>
public sealed class FreeImageText : Component
{
    [Child("Page1")] private Node firstPage = null!;
    [Child("Page2")] private Node secondPage = null!;

    private bool IsFromMypuzzle = true;

    public static void Open(bool isFromMypuzzle) =>
        StackManager.Instance.SpawnUIScreen<FreeImageText>(nameof(FreeImageText), bubble => bubble.IsFromMypuzzle = isFromMypuzzle);

    protected override void Enable() => (firstPage.ActiveSelf, secondPage.ActiveSelf) = (IsFromMypuzzle, !IsFromMypuzzle);

    private static void OnNextButtonClick() => EpisodeScreen.Instance?.OnDiscoveryButtonPressed();
}
