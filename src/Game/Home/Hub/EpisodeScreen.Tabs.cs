namespace Pexlor;

// The tab bar. It follows the stack, so a tab's screen may be opened or closed from anywhere, the back key included.
public sealed partial class EpisodeScreen
{
    [Child("Bottom-Panel")] private HomeTab[] tabs = [];
    [Child("Bottom-Panel/btn-home")] private HomeTab ButtonHome = null!;
    [Child("Bottom-Panel/btn-friends")] private HomeTab myPuzzlesTab = null!;

    // Set while one tab's screen is being exchanged for another's.
    private HomeTab? destination;
    private bool skipsSlides;

    public HomeTab OpenTab { get => field ?? ButtonHome; private set; }

    public void ShowMyPuzzles() => OnMyPuzzleButtonPressed();

    private void OnTabPressed(HomeTab tab)
    {
        if (tab == catalogueTab)
        {
            OnDiscoveryButtonPressed();
        }
        else if (tab == myPuzzlesTab)
        {
            OnMyPuzzleButtonPressed();
        }
        else if (tab != OpenTab)
        {
            ShowTab(tab, tab.Screen);
        }
    }

    /// <summary>Makes one of a tab's screens the only one above the home. Between screens of the same tab nothing slides.</summary>
    private Node? ShowTab(HomeTab tab, string screenName, bool atOnce = false)
    {
        var stack = StackManager.Instance;
        if (stack.Find(screenName) is { } open && TabOf(open) == tab)
        {
            stack.CloseAbove(open);
            return open;
        }

        (destination, skipsSlides) = (tab, atOnce);
        DestroyOtherScreen();
        (destination, skipsSlides) = (null, false);
        var screen = tab == ButtonHome ? null : stack.SpawnUIScreen(screenName);
        if (atOnce && screen?.Child("MainContent") is { } content)
        {
            TabSlide.Finish(Content);
            TabSlide.Finish(content);
        }

        return screen;
    }

    private void FollowTabs(Node? pushed, Node? popped)
    {
        if (TabOf(pushed) is { } opened)
        {
            // The tab bar is drawn over the screen.
            pushed!.SiblingIndex = Node.SiblingIndex;
            if (opened != OpenTab)
            {
                TabSlide.Leave(Content, -SideOf(opened));
                TabSlide.Enter(pushed.Child("MainContent")!, SideOf(opened));
                ManageBottomPanelButtons(opened);
            }
        }
        else if (TabOf(popped) == OpenTab && destination != OpenTab && !skipsSlides)
        {
            var next = destination ?? ButtonHome;
            TabSlide.LeaveAsStill(popped!, -SideOf(next));
            if (next == ButtonHome)
            {
                TabSlide.Enter(Content, SideOf(next));
                ManageBottomPanelButtons(next);
            }
        }
    }

    // A tab's screen may also be opened as a page, and then has nothing to do with the bar.
    private HomeTab? TabOf(Node? screen) => screen?.Get<ScreenStyle>()?.Kind == ScreenKind.Tab ? Array.Find(tabs, tab => tab.Has(screen.Name)) : null;

    private int SideOf(HomeTab tab) => tab.Node.SiblingIndex < OpenTab.Node.SiblingIndex ? -1 : 1;

    private void ManageBottomPanelButtons(HomeTab open)
    {
        OpenTab = open;
        foreach (var tab in tabs)
        {
            tab.Show(isOpen: tab == open);
        }
    }
}
