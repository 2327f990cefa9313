/*
 * Turns through the games' wide pictures on a repeating timer. Fill starts the timer, ChangeBanner
 * shows the next picture and stores the number after it, and a click asks about the game last
 * shown. The stored number is what lets the next run go on from there.
 */
namespace Pexlor;

/// <summary>A wide banner that shows the games in turn, and goes on in the next run where it stopped.</summary>
public sealed class SpotAdLandscapeIcon : PromotionView
{
    private const string NextKey = "LandscapeHouseAdsDispalyNo";

    [Child("Card/Picture")] private GamePicture TextureObj = null!;

    private SpotAdDetails? shown;

    protected override bool HasGames => Games.ParentGameList.Count > 0;

    protected override void Fill()
    {
        // Fill runs at each refresh, and a second timer would make the banner change too often.
        if (!IsInvoking(nameof(ChangeBanner)))
        {
            InvokeRepeating(nameof(ChangeBanner), 0, Math.Max(1, FirebaseController.remoteConfig.spotad_housead_landscapebanner_change_speed));
        }
    }

    private void ChangeBanner()
    {
        var games = Games.ParentGameList;
        // After the last of 3 games the stored number is 3, which is out of range and starts again
        // at 0. A list that has become shorter is caught the same way.
        var next = Prefs.GetInt(NextKey) is var stored && stored >= 0 && stored < games.Count ? stored : 0;
        if (SpotAdArt.Landscape.IsKept(games[next]))
        {
            TextureObj.Show(shown = games[next], SpotAdArt.Landscape);
            Prefs.SetInt(NextKey, next + 1);
        }
    }

    private void OnGameIconClick()
    {
        if (shown is not null)
        {
            RedirectToStorePopup.Open(shown);
        }
    }
}
