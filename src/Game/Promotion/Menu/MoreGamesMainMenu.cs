/*
 * Builds a page of game tiles for one tab and remembers the choice in Prefs. Enable decides which
 * tab to show, TabSelection replaces the tiles, and Select updates the banner and the tiles'
 * frames. Off the offline page a tile only selects, and a click on the banner visits the store.
 * IsOffline decides the source of the games and what a click does, so it must be set before Enable
 * runs.
 */
namespace Pexlor;

/// <summary>The other games in two tabs. A tile chooses the game that the banner shows; on the offline page, which has no banners, it leads to the store itself.</summary>
public sealed class MoreGamesMainMenu : Component
{
    public const string OfflineName = "MoreGamesOfflineFinal";
    public const string ParentSelectionKey = "MoreGames_LastSelectedGameParent";

    private const string ChildSelectionKey = "MoreGames_LastSelectedGameChild";
    private const string TabKey = "MoreGames_LastSelectedTab";
    private const string ChildSeenKey = "isChildTabOpen";

    [Child("Sheet/TopPanel")] private Node TopPanel = null!;
    [Child("Sheet/TopPanel/Tabs/Child")] private Toggle childTab = null!;
    [Child("Sheet/TopPanel/Badge")] private Node badge = null!;
    [Child("Sheet/Banner")] private Node banner = null!;
    [Child("Sheet/Banner/Picture")] private GamePicture bannerPicture = null!;
    [Child("Sheet/Banner/Name")] private Text gameName = null!;
    [Child("Sheet/Pages")] private TilePages pages = null!;

    /// <summary>
    /// Null until the first TabSelection, so that a toggle's report before then is not taken for
    /// the player's choice.
    /// </summary>
    private bool? showsChildren;
    private SpotAdDetails? selected;

    public static bool IsChildTabChosen => Prefs.GetString(TabKey, "Parent") != "Parent";

    public bool IsOffline { get; set; }

    private static SpotAdController Games => SpotAdController.Instance;

    private IReadOnlyList<SpotAdDetails> ParentGames => IsOffline ? Games.SpotAdDataList_Local : Games.ParentGameList;

    /// <summary>
    /// Each tab remembers its own game, so changing tabs does not lose the other's selection.
    /// </summary>
    private string SelectionKey => showsChildren == true ? ChildSelectionKey : ParentSelectionKey;

    protected override void Enable()
    {
        if (IsOffline)
        {
            Prefs.SetInt(SpotAdController.OpenedKey, 1);
        }

        banner.ActiveSelf = !IsOffline;
        TopPanel.ActiveSelf = ParentGames.Count > 0 && Games.ChildGameList.Count > 0;
        badge.ActiveSelf = Prefs.GetInt(ChildSeenKey) == 0;
        // The stored tab counts only when both lists have games. Otherwise the tabs are hidden and
        // the children's list is shown just when the parents' one is empty.
        TabSelection(TopPanel.ActiveSelf ? IsChildTabChosen : ParentGames.Count == 0);
    }

    private void OnTabChosen(int index)
    {
        // Also stops a report of the tab already on show from building the tiles again.
        if (showsChildren is null || showsChildren == (index == 1))
        {
            return;
        }

        Prefs.SetString(TabKey, index == 1 ? "Child" : "Parent");
        if (index == 1)
        {
            Prefs.SetInt(ChildSeenKey, 1);
            badge.ActiveSelf = false;
        }

        TabSelection(index == 1);
    }

    private void TabSelection(bool forChildren)
    {
        // Set before the toggle is switched, so that OnTabChosen finds the tab unchanged and
        // returns if the switch reports to it.
        showsChildren = forChildren;
        if (forChildren)
        {
            childTab.IsOn = true;
        }

        var isPackaged = IsOffline && !forChildren;
        // Leaves out games without an icon at hand. The children's games come from the downloaded
        // list even on the offline page, so their icons are looked for among the stored art.
        var games = (forChildren ? Games.ChildGameList : ParentGames).Where(game => isPackaged ? Games.PackagedIconOf(game) is not null : SpotAdArt.Icon.IsKept(game)).ToList();
        pages.Tiles.DestroyChildrenNow();
        foreach (var game in games)
        {
            // The tile's node is named after the game's id, by which SelectionPopupSet later finds
            // the chosen one.
            Template.Spawn<GameSelection>("Promotion/Tile", pages.Tiles, game.GameId).Show(game, isPackaged, isNamed: IsOffline, () => OnIconButonClick(game));
        }

        // FindIndex gives -1 when the remembered game is no longer listed, and Max turns that into
        // the first tile. With no games at all the index is still 0, hence the count check before
        // it is used.
        var wanted = IsOffline ? 0 : Math.Max(0, games.FindIndex(game => game.GameId.Equals(Prefs.GetString(SelectionKey, ""), StringComparison.OrdinalIgnoreCase)));
        pages.Arrange(wanted);
        if (!IsOffline && games.Count > 0)
        {
            Select(games[wanted]);
        }
    }

    private void OnIconButonClick(SpotAdDetails game)
    {
        if (IsOffline)
        {
            Visit(game);
        }
        else
        {
            Select(game);
        }
    }

    private void Select(SpotAdDetails game)
    {
        (selected, gameName.Value) = (game, game.GameName);
        Prefs.SetString(SelectionKey, game.GameId);
        bannerPicture.Show(game, SpotAdArt.Banner);
        pages.RestartWaiting();
        foreach (var tile in pages.Tiles.AllBelow<GameSelection>())
        {
            tile.SelectionPopupSet(game.GameId);
        }
    }

    /// <summary>
    /// Nothing is selected while a page has had no games to show; Visit then does nothing.
    /// </summary>
    private void OnBannerClick() => Visit(selected);

    private static void Visit(SpotAdDetails? game)
    {
        if (game is not null && !ConnectionLost.OpenIfOffline())
        {
            Games.RedirectToStore(game.GameId);
        }
    }
}
