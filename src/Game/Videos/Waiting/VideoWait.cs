/*
 * Decides between a loading screen and the message that there is no video. Wake picks the first
 * view, and Start sets a time limit if loading is shown. The limit, an arriving video and the
 * player's closing of the loading screen all lead to EnableMainMenu, which shows a video if one is
 * ready.
 */
namespace Pexlor;

/// <summary>What the popups for a missing video share: they wait for one that is on its way, and else show their message.</summary>
public abstract class VideoWait : Component
{
    [Child("LoadingScreen")] private Node LoadingScreen = null!;
    [Child("MainContent")] private Node MainContent = null!;

    /// <summary>
    /// Has to be set before the wait ends, or the video is shown for Other.
    /// </summary>
    public AdPlacement LastPlacement { get; protected set; } = AdPlacement.Other;

    /// <summary>The reward of the video, should one still come.</summary>
    public Action? OnWatched { get; set; }

    protected override void Wake()
    {
        LoadingScreen.ActiveSelf = RewardedAdListener.AreVideosOffered && GoogleAdMobController.Instance.IsVideoComing;
        MainContent.ActiveSelf = !LoadingScreen.ActiveSelf;
    }

    protected override void Start()
    {
        if (!LoadingScreen.ActiveSelf)
        {
            EnableMainMenu();
            return;
        }

        FirebaseController.analytics.LogFirebaseEvent("ads_video_loading");
        Invoke(nameof(EnableMainMenu), FirebaseController.remoteConfig.video_ads_loading_time);
    }

    protected override void Update()
    {
        // Once the message is up, a late video no longer opens by itself.
        if (LoadingScreen.ActiveSelf && RewardedAdListener.Instance.IsRewardedAdAvailable())
        {
            EnableMainMenu();
        }
    }

    protected void OnLoadingClose() => EnableMainMenu();

    protected void EnableMainMenu()
    {
        // Whichever way the wait ended, the timer must not bring it here a second time.
        CancelInvoke(nameof(EnableMainMenu));
        if (RewardedAdListener.Instance.IsRewardedAdAvailable())
        {
            StackManager.Instance.Close(Node);
            RewardedAdListener.Instance.ShowRewardedAd(LastPlacement, OnWatched);
            return;
        }

        LoadingScreen.ActiveSelf = false;
        MainContent.ActiveSelf = true;
    }
}
