namespace Pexlor;

// The tab bar. It follows the stack, so a tab's screen may be opened or closed from anywhere, the back key included.
public sealed partial class EpisodeScreen
{
    [Child("Bottom-Panel")] private HomeTab[] tabs = [];
    [Child("Bottom-Panel/btn-home")] private HomeTab ButtonHome = null!;
    [Child("Bottom-Panel/btn-friends")] private HomeTab myPuzzlesTab = null!;

    // Set while one tab's screen is being exchanged for another's.
    private HomeTab? destination;

    public HomeTab OpenTab { get => field ?? ButtonHome; private set; }

    public void ShowMyPuzzles()
    {
        DataManagerScript.Instance.isFromPuzzle = IsFromPuzzle.NormalPuzzle;
        OnTabPressed(myPuzzlesTab);
    }

    /// <summary>For a way there that does not start from the home, which would otherwise be seen sliding out.</summary>
    public void ShowMyPuzzlesAtOnce()
    {
        ShowMyPuzzles();
        TabSlide.Finish(Content);
        if (StackManager.Instance.Find(myPuzzlesTab.Screen)?.Child("MainContent") is { } list)
        {
            TabSlide.Finish(list);
        }
    }

    private void OnTabPressed(HomeTab tab)
    {
        if (tab == OpenTab)
        {
            return;
        }

        destination = tab;
        DestroyOtherScreen();
        destination = null;
        if (tab != ButtonHome)
        {
            StackManager.Instance.SpawnUIScreen(tab.Screen);
        }
    }

    private void FollowTabs(Node? pushed, Node? popped)
    {
        if (TabOf(pushed) is { } opened)
        {
            // The tab bar is drawn over the screen.
            pushed!.SiblingIndex = Node.SiblingIndex;
            TabSlide.Leave(Content, -SideOf(opened));
            TabSlide.Enter(pushed.Child("MainContent")!, SideOf(opened));
            ManageBottomPanelButtons(opened);
        }
        else if (TabOf(popped) == OpenTab)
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

    private HomeTab? TabOf(Node? screen) => Array.Find(tabs, tab => tab.Screen == screen?.Name);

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
