using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class VideoTests : IDisposable
{
    private readonly TestGame game = new();

    private static GoogleAdMobController Ads => GoogleAdMobController.Instance;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("ShopScreenCoins", "ThanksWatchingCoinPopup", 150, 5, AchievementId.CoinRewards)]
    [InlineData("ShopScreenTickets", "ThanksWatchingTicketPopup", 100, 9, AchievementId.TicketVideos)]
    public void AWatchedVideoPaysOnceEvenIfTheGameDiesBeforeItsThanks(string shop, string thanks, int coins, int tickets, AchievementId goal)
    {
        Open(shop);
        game.Tap("btn_video");
        game.Host.RunUntil(() => TestGame.Top == thanks);
        game.CrashAndRestart();

        Assert.Equal(new Payout(coins, tickets, 3), Stock);
        Assert.Equal(1, Goal(goal).Tier.currentScore);
    }

    [Fact]
    public void ClosingAsksFirstAndTheVideoWaitsForTheAnswer()
    {
        Open("ShopScreenCoins");
        game.Tap("btn_video");
        game.GoBack();
        game.Host.Run(10);
        Assert.Equal(0, UIAudioController.Instance.BGAudioSource.Volume);
        game.Tap("btn_no");
        Assert.Equal(nameof(RewardedVideo), TestGame.Top);

        game.StopVideo();
        game.Host.Run(10);
        Assert.Equal(("ShopScreenCoins", 100, 1f), (TestGame.Top, UserProfile.CoinBalance, UIAudioController.Instance.BGAudioSource.Volume));
    }

    [Fact]
    public void AFailedShowingIsAnsweredAndTheNextFeaturesVideoPaysTheShopNothing()
    {
        List<AdPlacement> failed = [];
        RewardedAdListener.OnAdVideoFailed += failed.Add;
        Open("ShopScreenCoins");
        Ads.Network.FailsToShow = true;
        game.Tap("btn_video");
        Assert.Equal([AdPlacement.Other], failed);
        Assert.False(Ads.IsAdOnScreen_rewarded);

        Ads.Network.FailsToShow = false;
        game.Host.Run(1);
        RewardedAdListener.Instance.ShowRewardedAd(AdPlacement.HintPower);
        game.Host.Run(6);
        Assert.Equal((1, 100), (UserProfile.GetTotalAdsSeen(), UserProfile.CoinBalance));
    }

    [Theory]
    [InlineData(2, "ThanksWatchingCoinPopup", 150)]
    [InlineData(5, "NoVideosAvailable", 100)]
    public void AVideoOnItsWayIsWaitedForOnce(float loadSeconds, string top, int coins)
    {
        Open("ShopScreenCoins");
        Ads.Network.LoadSeconds = loadSeconds;
        Ads.RefreshVideoOnExpire();
        game.Tap("btn_video");
        game.Host.Run(12);

        Assert.Equal((top, coins), (TestGame.Top, UserProfile.CoinBalance));
    }

    [Theory]
    [InlineData(75, 1, 0)]
    [InlineData(74, 0, 74)]
    public void CoinsStandInForAMissingVideo(int coins, int pictures, int left)
    {
        var bought = 0;
        UserProfile.ResetCoins(coins);
        FirebaseController.remoteConfig.AllVideoBtnOnOff = 2;
        RewardedAdListener.Instance.Watch(Ads, AdPlacement.Other, () => Assert.Fail("No video was shown."), new(_ => bought++, () => false));
        game.Host.Run(0.6);
        game.Tap("btn_coins");

        Assert.Equal((pictures, left, pictures == 0), (bought, UserProfile.CoinBalance, TestGame.Top == "ShopScreenCoins"));
    }

    [Fact]
    public void AVideoExpiresAndABlockerEndsAllRequests()
    {
        var requests = 0;
        Ads.OnAdRequested += _ => requests++;
        FirebaseController.remoteConfig.video_ads_expire_time = 1;
        Ads.RefreshVideoOnExpire();
        Ads.Network.LoadError = new AdLoadError(0, "Unable to obtain a JavascriptEngine", "test");
        game.Host.Run(61);
        Ads.Network.LoadError = null;
        Ads.RequestAndLoadRewardedAd();

        Assert.Equal((2, false), (requests, RewardedAdListener.Instance.IsRewardedAdAvailable()));
    }

    [Fact]
    public void ARequestThatFellIntoAnOfflineSpellIsMadeUp()
    {
        Platform.Current.Online = false;
        Ads.RefreshVideoOnExpire();
        game.Host.Run(4);
        Platform.Current.Online = true;
        game.Host.Run(7);

        Assert.True(RewardedAdListener.Instance.IsRewardedAdAvailable());
    }

    [Theory]
    [InlineData(true, true, 0, null)]
    [InlineData(false, false, 0, "npa")]
    [InlineData(false, true, 0, "rdp")]
    [InlineData(false, true, 1, null)]
    public void RequestsCarryTheRecordedChoice(bool personalised, bool american, int european, string? restriction)
    {
        Assert.False(Ads.Network.Privacy.HasConsented);
        Prefs.SetInt("isEUUser", european);
        Ads.Choice = () => new AdChoice(HasConsented: true, personalised, american);
        Ads.SetPersonalizeStatus();
        Ads.RefreshVideoOnExpire();

        Assert.Equal(new AdRequest(restriction), Ads.Network.LastRequest);
    }

    [Fact]
    public void AnEffectIsOfferedForCoinsAndForSharingInTurn()
    {
        var unlocked = 0;
        foreach (var button in new[] { "BtnCoins", "BtnShare" })
        {
            StackManager.Instance.SpawnUIScreen<NoVideoAvailableFilter>(nameof(NoVideoAvailableFilter), popup => popup.OnUnlocked = () => unlocked++);
            game.Host.Run(0.6);
            game.Tap(button);
            game.Host.Run(13);
        }

        Assert.Equal((2, 80), (unlocked, UserProfile.CoinBalance));
    }

    private void Open(string screen)
    {
        StackManager.Instance.SpawnUIScreen(screen);
        game.Host.Run(0.6);
    }
}
