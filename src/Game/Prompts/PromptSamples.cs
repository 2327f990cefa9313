/*
 * Registers sample scenes that each spawn one popup for a rating or an update through a shared
 * helper.
 */
namespace Pexlor;

/// <summary>The popups that ask for a rating or an update.</summary>
internal static class PromptSamples
{
    [SampleScene("rating")]
    private static void Rating() => Show(RateUs.ScreenName);

    [SampleScene("rating-question")]
    private static void Liking() => Show(nameof(LikeTheGame));

    [SampleScene("rating-stars")]
    private static void Stars() => Show(nameof(RateUsStarPopup));

    [SampleScene("update-optional")]
    private static void Optional() => Show(UpdateAvailableScreen.ScreenName);

    [SampleScene("update-forced")]
    private static void Forced() => Show(nameof(InappUpdatePopup));

    private static void Show(string screen)
    {
        // The address goes into the settings before the popup spawns, so whatever reads them while
        // it opens finds it there.
        FirebaseController.remoteConfig.store_page_url = "https://example.com/pexlor";
        StackManager.Instance.SpawnUIScreen(screen);
    }
}
