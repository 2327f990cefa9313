using static Pexlor.Tests.MusicRig;
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class MusicShopTests
{
    [Fact]
    public void EveryTrackHasItsTitleAndTheTrueLengthOfItsFile()
    {
        using var game = new TestGame();
        Assert.Equal(Enumerable.Range(0, Tracks.Count), Tracks.Select(track => track.Id));
        Assert.All(Tracks, track =>
        {
            var clip = track.IsBuiltIn ? AudioClip.Named(track.ClipName) : AudioClip.FromBytes(track.FileName, PackagedFile(track.Id));
            Assert.InRange(clip.Seconds, Math.Max(120, track.LenghtInSeconds - 0.51), track.LenghtInSeconds + 0.51);
            Assert.DoesNotContain("txt_", LocalizationExtention.GetTextFromID(track.TrackName));
        });
    }

    [Theory]
    [InlineData(4, "Btn-Coins", Currency.Coins, 100, "ShopScreenCoins")]
    [InlineData(8, "Btn-Tickets", Currency.Tickets, 40, "ShopScreenTickets")]
    [InlineData(3, "Btn-Coins", Currency.Coins, 250, "ShopScreenCoins")]
    public void ExactlyThePriceBuysATrackAndOneLessLeadsToTheShop(int track, string button, Currency currency, int price, string shop)
    {
        using var game = new TestGame();
        Action<int> setBalance = currency == Currency.Coins ? UserProfile.ResetCoins : UserProfile.ResetTickets;
        FirebaseController.remoteConfig.AllVideoBtnOnOff = 0;
        setBalance(price - 1);
        game.OpenMusic();
        game.Press(track, button);
        Assert.Equal((shop, price - 1, button), (TestGame.Top, UserProfile.BalanceOf(currency), Offer(track)));

        game.GoBack();
        setBalance(price);
        game.Press(track, button);
        Assert.Equal((PurchaseSuccessfulCommon.ScreenName, 0), (TestGame.Top, UserProfile.BalanceOf(currency)));

        game.GoBack();
        game.Press(track, "img-musicbg");
        Assert.Equal(($"Pexlor_Music_{track}", $"{track}"), (Heard, Profile.userData.UnlockTrackIds));
    }

    [Fact]
    public void ATrackThatFailsOverAWrongClockSaysSoInTheShop()
    {
        using var game = new TestGame();
        Prefs.SetInt("TrackPurchaseFlag_4", 1);
        game.OpenMusic();
        TestCloud.Fail(Failure.Refused, call => call.Name == "Read", BackEndException.ExpiredCredentials);
        game.Press(4, Offer(4));
        TestCloud.Settle(game);
        Assert.Equal([DateTimeInAccurate.ScreenName, "ShopScreenMusic"], StackManager.Instance.GameWindowStack.Take(2).Select(screen => screen.Name));
    }

    [Fact]
    public void ThePaymentAndTheTrackAreSavedTogether() => TestGame.CrashAtEveryStep(
        () => { },
        () => MusicLibrary.TryBuy(Tracks[4]),
        () => Assert.Equal(UserProfile.CoinBalance == 100 ? TrackState.ForSale : TrackState.Unlocked, MusicLibrary.StateOf(Tracks[4])));

    [Fact]
    public void OnlyAWholeVideoUnlocksEvenOneThatHadToBeWaitedFor()
    {
        using var game = TestGame.Showing("home");
        game.Host.RunUntil(RewardedAdListener.Instance.IsRewardedAdAvailable);
        game.OpenMusic();
        GoogleAdMobController.Instance.Network.LoadSeconds = 2;
        game.Press(7, "Btn-GetIt");
        game.StopVideo();
        Assert.Equal("Btn-GetIt", Offer(7));

        game.Press(7, "Btn-GetIt");
        Assert.Equal(nameof(NoVideosAvailable), TestGame.Top);
        game.Host.RunUntil(() => TestGame.Top == PurchaseSuccessfulCommon.ScreenName);
        TestCloud.Settle(game);
        Assert.Equal(("img-musicbg", "Btn-GetIt"), (Offer(7), Offer(3)));
    }

    [Fact]
    public void OfflineNothingIsPaidAndAFailedDownloadIsFetchedAgainFree()
    {
        using var game = new TestGame();
        game.OpenMusic();
        Platform.Current.Online = false;
        game.Press(4, "Btn-Coins");
        Assert.Equal(("Connection-Lost", 100), (TestGame.Top, UserProfile.CoinBalance));

        game.GoBack();
        Platform.Current.Online = true;
        TestCloud.Fail(Failure.Refused, call => call.Name == "Read");
        game.Press(4, "Btn-Coins");
        Assert.Equal(("Btn-Download", 0), (Offer(4), UserProfile.CoinBalance));

        game.Restart();
        game.OpenMusic();
        game.Press(4, "Btn-Download");
        Assert.Equal(("img-musicbg", 0), (Offer(4), UserProfile.CoinBalance));
    }

    [Fact]
    public void VipTracksComeFirstAndFreeWhileAStrangersFileKeepsItsPrice()
    {
        using var game = new TestGame();
        Own(6);
        Own(13);
        Profile.userData.UnlockTrackIds = "9";
        game.OpenMusic();
        Assert.Equal([12, 13, 14, 15, 16, 0, 1], Row(0).Parent!.AllBelow<TrackRow>().Take(7).Select(row => row.Track.Id));
        Assert.Equal(("Btn-Coins", "Btn-Download"), (Offer(6), Offer(9)));

        game.Press(13, "Btn-Download");
        TestCloud.Silence(game);
        game.Press(12, "Btn-Download");
        Assert.Equal(("DownloadingProgress", "img-musicbg", "Btn-Download"), (Offer(12), Offer(13), Offer(9)));
        Assert.Equal("9_13", Profile.userData.UnlockTrackIds);
    }

    [Fact]
    public void ADownloadThatArrivesDamagedIsNotKept()
    {
        using var game = new TestGame();
        TestCloud.Ask(game, async backEnd =>
        {
            await backEnd.Write(Buckets.Music, Tracks[12].FileName, PackagedFile(12)[..300_000]);
            return true;
        });
        game.OpenMusic();
        game.Press(12, "Btn-Download");
        Assert.Equal(("Btn-Download", false), (Offer(12), SafeFile.Exists(Tracks[12].FilePath)));
    }
}
