/*
 * Shows a button with a randomly picked game's icon while its row or column has room. Events about
 * games, window size and screens lead to Refresh, which weighs HasGames anew and picks another
 * icon. A click opens the full menu when the downloaded list is available, and the offline one
 * otherwise.
 */
namespace Pexlor;

/// <summary>The home's button to the other games, while one of its places is free; it wears the icon of one of them.</summary>
public sealed class SpotAdMainScreen : PromotionView
{
    private const int PlacesInColumn = 3;

    [Child("SpotAd_Image")] private GamePicture IconObj = null!;

    private SpotAdDetails? shown;

    protected override bool HasGames => Games.IsSpotAdShow && Choice.Count > 0 && HasRoom;

    /// <summary>
    /// Leaves itself out of the count, or showing the button could take away its own room. In a
    /// column, 2 other active nodes leave a place and 3 do not.
    /// </summary>
    private bool HasRoom => Node.Parent!.Children.Count(other => other != Node && other.ActiveSelf) < (Canvas.IsWide ? SideRow.Places : PlacesInColumn);

    private static IReadOnlyList<SpotAdDetails> Choice =>
        (Games.IsSpotAdAvailable ? Games.ParentGameList : Games.SpotAdDataList_Local) is { Count: > 0 } games ? games : Games.ChildGameList;

    protected override void Wake()
    {
        base.Wake();
        Screen.Resized += Refresh;
        StackManager.OnScreenStatusUpdatedEvent += OnScreenStatusUpdated;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Screen.Resized -= Refresh;
        StackManager.OnScreenStatusUpdatedEvent -= OnScreenStatusUpdated;
    }

    protected override void Fill()
    {
        shown = Rng.Pick(Choice);
        // Compares the list objects, not their contents, to tell where the icon is to be found.
        IconObj.ShowIcon(shown, isPackaged: Choice == Games.SpotAdDataList_Local);
    }

    protected override void LateUpdate()
    {
        // Hides the button as soon as others fill the places. Refreshing while there is room would
        // pick a new icon each frame.
        if (!HasRoom)
        {
            Refresh();
        }
    }

    // Others may have gone meanwhile.
    private void OnScreenStatusUpdated(bool isSpawned, string screenName) => Refresh();

    private void OnMoreAppsButton()
    {
        if (Games.IsSpotAdAvailable && shown is not null)
        {
            // Stored before the menu is spawned, so that it can start at the game whose icon was
            // clicked.
            Prefs.SetString(MoreGamesMainMenu.ParentSelectionKey, shown.GameId);
        }

        StackManager.Instance.SpawnUIScreen(Games.IsSpotAdAvailable ? nameof(MoreGamesMainMenu) : MoreGamesMainMenu.OfflineName);
    }
}
