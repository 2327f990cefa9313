namespace Pexlor;

/// <summary>The bar with the catalogue's four tabs. Two of them share a screen, and the other two are screens of their own.</summary>
public sealed class DiscoveryTopTabSelection : Component
{
    public const string New = "NewMatch-Content";
    public const string All = "ALLPuzzle-Content";
    public const string Saved = "Download-Content";
    public const string Daily = "DailyPuzzle-Content";

    private const string AllSeenKey = "isDiscoveryOpened_allPuzzle";

    [Child(All + "/img_notification")] private Node dot = null!;

    public static IReadOnlyList<string> TopHeadearList { get; } = [New, All, Saved, Daily];

    /// <summary>The tab that is shown.</summary>
    public string Tab
    {
        get;
        set
        {
            field = value;
            ShowSelection();
        }
    } = New;

    public static string ScreenOf(string tab) => tab is All or Daily ? tab : DiscoveryScreenManager.ScreenName;

    protected override void Enable()
    {
        if (Tab == All)
        {
            Prefs.SetInt(AllSeenKey, 1);
        }

        dot.ActiveSelf = Prefs.GetInt(AllSeenKey) == 0;
        ShowSelection();
    }

    private void ShowSelection()
    {
        foreach (var tab in IsLive ? Node.Children : [])
        {
            tab.Get<Button>()!.Selected = tab.Name == Tab;
        }
    }

    private void OnTabPressed(Node pressed) => EpisodeScreen.Instance?.ShowCatalogue(pressed.Name);
}
