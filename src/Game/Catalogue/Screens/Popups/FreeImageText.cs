namespace Pexlor;

/// <summary>The two bubbles that lead a new player from the free pictures into the catalogue. What lies beneath stays usable.</summary>
public sealed class FreeImageText : Component
{
    private const float ArrowMargin = 76;

    [Child("Page1")] private Node firstPage = null!;
    [Child("Page2")] private Node secondPage = null!;
    [Child("Page1/Img_arrow")] private Node firstArrow = null!;
    [Child("Page2/Bubble/Img_arrow")] private Node secondArrow = null!;

    private bool IsFromMypuzzle = true;

    public static void Open(bool isFromMypuzzle) =>
        StackManager.Instance.SpawnUIScreen<FreeImageText>(nameof(FreeImageText), bubble => bubble.IsFromMypuzzle = isFromMypuzzle);

    protected override void Enable() => (firstPage.ActiveSelf, secondPage.ActiveSelf) = (IsFromMypuzzle, !IsFromMypuzzle);

    protected override void LateUpdate() => UpdatePosition();

    private static void OnNextButtonClick() => EpisodeScreen.Instance?.OnDiscoveryButtonPressed();

    // The tabs that the arrows point to move with the window's width, and while their screen slides in.
    private void UpdatePosition()
    {
        var (arrow, tab) = IsFromMypuzzle
            ? (firstArrow, EpisodeScreen.Instance?.Node.Find("Bottom-Panel/btn-discovery"))
            : (secondArrow, StackManager.Instance.Find(DiscoveryScreenManager.ScreenName)?.Find($"MainContent/topHeader/{DiscoveryTopTabSelection.Daily}"));
        if (tab is null)
        {
            return;
        }

        var bubble = arrow.Parent!;
        var reach = bubble.Width / 2 - ArrowMargin;
        var target = bubble.FromWorld(tab.WorldPosition).X;
        if (IsFromMypuzzle)
        {
            // In a wide window the tab lies further out than the bubble in the middle reaches.
            target += bubble.AnchoredPosition.X;
            bubble.AnchoredPosition = bubble.AnchoredPosition with { X = Math.Clamp(0, target - reach, target + reach) };
            target -= bubble.AnchoredPosition.X;
        }

        arrow.AnchoredPosition = arrow.AnchoredPosition with { X = Math.Clamp(target, -reach, reach) };
    }
}
