/*
 * Sets up views of other games from made-up data, so that each can be shown without a back end.
 * WithGames writes the pictures where downloads are kept, runs the controller's own reading of a
 * list over them, and only then calls the action that shows something. ShowPackaged does the like
 * for the packaged list. Both name a store first, because promotion views stay hidden without its
 * address.
 */
using System.Collections;

namespace Pexlor;

/// <summary>Everything that shows other games, with a list that lies ready as if it had been downloaded.</summary>
internal static class PromotionSamples
{
    private static SpotAdController Games => SpotAdController.Instance;

    private static Node Stage => StackManager.Instance.SpawnUIScreen("Samples/BareStage")!;

    [SampleScene("more-games-home")]
    private static IEnumerator Home() => WithGames(() => { });

    [SampleScene("more-games")]
    private static IEnumerator Menu() => WithGames(() => StackManager.Instance.SpawnUIScreen(nameof(MoreGamesMainMenu)));

    [SampleScene("more-games-kids")]
    private static IEnumerator Kids()
    {
        // Stored before the menu is spawned, so that the menu can find the choice when it starts.
        Prefs.SetString("MoreGames_LastSelectedTab", "Child");
        return Menu();
    }

    [SampleScene("more-games-offline")]
    private static void Offline() => ShowPackaged(MoreGamesMainMenu.OfflineName);

    [SampleScene("more-games-wall")]
    private static IEnumerator Wall() => WithGames(() => ShowPackaged(nameof(MoreGamesOffline)));

    [SampleScene("more-games-settings")]
    private static IEnumerator Settings()
    {
        // The screen is spawned at the end of this step, so the settings' strip can be looked up
        // only after it.
        yield return WithGames(() => StackManager.Instance.SpawnUIScreen(nameof(SettingsScreen)));
        yield return Wait.Seconds(0.4);
        Scene.Find<SpotAdsSetting>()!.Node.GetAbove<ScrollView>()!.Share = 1;
    }

    /// <summary>
    /// The first game is read inside the action, when the list has been taken in. Read any sooner,
    /// ParentGameList could still be empty and the index would throw.
    /// </summary>
    [SampleScene("more-games-question")]
    private static IEnumerator Leaving() => WithGames(() => RedirectToStorePopup.Open(Games.ParentGameList[0]));

    [SampleScene("strip-board")]
    private static IEnumerator BoardStrip() => WithGames(() => Games.SpawnGameplayBannerAds(Stage));

    [SampleScene("strip-result")]
    private static IEnumerator ResultStrip() => WithGames(() => Games.SpawnLevelCompleteBannerAds(Stage));

    [SampleScene("strip-banner")]
    private static IEnumerator Banner()
    {
        yield return WithGames(() => Prefs.SetString("SpotAdLandscapeLastUpdateDate", ""), count: 3);
        // WithGames keeps only icons and banners, so the wide pictures are added here. Once the
        // pass below has registered one for each game, IsSpotAdLandscapeIconAvailable is set,
        // without which Place does not choose the wide banner.
        Keep(Games.ParentGameList, SpotAdArt.Landscape);
        yield return Games.DownloadSpotAdsLandscapeIcons();
        Games.SpawnGameplayBannerAds(Stage);
    }

    [SampleScene("strip-fixed")]
    private static void FixedStrip()
    {
        NameStore();
        Template.Spawn("Samples/FixedGameStrip", Stage);
    }

    [SampleScene("house-cards")]
    private static void Cards()
    {
        NameStore();
        var cards = Enumerable.Range(1, 3).Select(i => new BannerAdDetails($"Sample game {i}", $"com.example.g{i}", new() { [BannerAdType.VerticalBanner] = $"Pictures/Puzzles/fairs_{i}" }));
        Template.Spawn<StaticBannerAdsController>("Promotion/HouseCards", Stage)
            .ShowAds(cards, BannerAdType.VerticalBanner, new(MyVerticalAlignment.BOTTOM, MyHorizontalAlignment.LEFT, new(24)));
    }

    [SampleScene("house-video")]
    private static void Video()
    {
        NameStore();
        // The picture and an empty video file are in place before the list that names them is
        // handed over.
        SafeFile.Write(VideoDetailsForWSA.PathOf("sample.png"), MadeUpGames.PictureOf(MadeUpGames.Make(1, 0)[0], SpotAdArt.Icon), keepBackup: false);
        SafeFile.Write(VideoDetailsForWSA.PathOf("sample.mp4"), "", keepBackup: false);
        StaticVideoAdsController.Instance.Take("header\n1,Sample game,sample,com.example.g1,sample");
        StaticVideoAdsController.Instance.ShowRewardedVideo();
    }

    private static void NameStore() => FirebaseController.remoteConfig.other_games_store_url = MadeUpGames.Store;

    private static void ShowPackaged(string screen)
    {
        NameStore();
        // Reading the list announces it to listening views at once, so the icon folder has to be
        // set before.
        Games.PackagedIcons = MadeUpGames.Thumbnails;
        Games.CSVReading_Offline(MadeUpGames.PackagedList(MadeUpGames.Make(18, 0)));
        StackManager.Instance.SpawnUIScreen(screen);
    }

    public static IEnumerator WithGames(Action show, int count = 18)
    {
        NameStore();
        // With a first session of 0 the player counts as having stayed. Otherwise CSVReading would
        // stop after the children's icons and the full list would not become available.
        Prefs.SetInt("SpotAd_Download_Start_SessionCount", 0);
        var games = MadeUpGames.Make(count, forKids: 5);
        // A picture that is already kept and unchanged is registered without the pause of two
        // seconds or a download.
        Keep(games, SpotAdArt.Icon);
        Keep(games, SpotAdArt.Banner);
        // Waits for the whole reading, so the action finds the lists filled.
        yield return Games.CSVReading(MadeUpGames.Catalogue(games));
        show();
    }

    /// <summary>
    /// Writes to the path that Obtain gives its downloads, without a backup copy.
    /// </summary>
    private static void Keep(IEnumerable<SpotAdDetails> games, SpotAdArt kind)
    {
        foreach (var game in games)
        {
            SafeFile.Write(kind.PathOf(game), StoredPicture.Reversed(MadeUpGames.PictureOf(game, kind)), keepBackup: false);
        }
    }
}
