/*
 * Picks a random game, shows its icon, and opens the list of games on a press. The pick is kept in
 * a field, so that the press stores the very game whose icon is on show.
 */
namespace Pexlor;

/// <summary>The home's button to the other games; it wears the icon of one of them.</summary>
public sealed class SpotAdMainScreen : PromotionView
{
    [Child("SpotAd_Image")] private GamePicture IconObj = null!;

    private SpotAdDetails? shown;

    protected override bool HasGames => Games.IsSpotAdShow && Choice.Count > 0;

    /// <summary>
    /// An empty list falls through to ChildGameList, whether spot ads are available or not.
    /// </summary>
    private static IReadOnlyList<SpotAdDetails> Choice =>
        (Games.IsSpotAdAvailable ? Games.ParentGameList : Games.SpotAdDataList_Local) is { Count: > 0 } games ? games : Games.ChildGameList;

    protected override void Fill()
    {
        shown = Rng.Pick(Choice);
        // The icon counts as packaged only if the choice is the local list itself.
        IconObj.ShowIcon(shown, isPackaged: Choice == Games.SpotAdDataList_Local);
    }

    private void OnMoreAppsButton()
    {
        if (Games.IsSpotAdAvailable && shown is not null)
        {
            Prefs.SetString(MoreGamesMainMenu.ParentSelectionKey, shown.GameId);
        }

        StackManager.Instance.SpawnUIScreen(Games.IsSpotAdAvailable ? nameof(MoreGamesMainMenu) : MoreGamesMainMenu.OfflineName);
    }
}
