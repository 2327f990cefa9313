/*
 * Shows one game's name and banner and leads to the store on a yes. Open spawns the screen and
 * fills it through SetBanner; the popup then keeps only the game's id, which the yes button hands
 * to SpotAdController.
 */
namespace Pexlor;

/// <summary>Asks before a game of the downloaded list is opened in the store, and stays open behind it.</summary>
public sealed class RedirectToStorePopup : Component
{
    public const string ScreenName = "RedirectHouseAdPopup";

    [Child("MainContent/Card/Banner/Picture")] private GamePicture bannerImage = null!;
    [Child("MainContent/Card/Title/Ribbon/Label")] private Text title = null!;

    public string GameId { get; private set; } = "";

    public static void Open(SpotAdDetails game)
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            StackManager.Instance.SpawnUIScreen<RedirectToStorePopup>(ScreenName, popup => popup.SetBanner(game));
        }
    }

    private void SetBanner(SpotAdDetails game)
    {
        (GameId, title.Value) = (game.GameId, game.GameName);
        bannerImage.Show(game, SpotAdArt.Banner);
    }

    private void OnYesButtonPressed()
    {
        // Checked again, because the connection may have been lost since the popup opened.
        if (!ConnectionLost.OpenIfOffline())
        {
            SpotAdController.Instance.RedirectToStore(GameId);
        }
    }
}
