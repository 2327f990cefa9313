namespace Pexlor.Tests;

public sealed class FreeCoinsTests
{
    private static string Tag => Scene.Find("btn-freeCoins/Tag/Label")!.Get<Text>()!.Value;

    [Fact]
    public void TheGiftComesOnceAnHourAcrossARestartAndASleep()
    {
        using var game = TestGame.Showing("home");
        var coins = UserProfile.CoinBalance;
        game.Tap("btn-freeCoins", "Gift/btn", "Gift/btn");
        Assert.Equal(coins + 25, UserProfile.CoinBalance);

        game.Restart(later: TimeSpan.FromMinutes(20));
        Assert.StartsWith("in 39:5", Tag);
        Clock.DeviceError = TimeSpan.FromHours(2);
        Assert.False(FreeCoinsTimer.Instance.TryCollect());

        Clock.Skip(40 * 60);
        game.Host.Run(1.1);
        Assert.Equal(("Free coins", false), (Tag, Prefs.HasKey("FreeCoinTimer")));
        Assert.True(FreeCoinsTimer.Instance.TryCollect());
    }

    [Fact]
    public void TheGiftAndItsHourAreSavedTogether() => TestGame.CrashAtEveryStep(
        () => { },
        () => FreeCoinsTimer.Instance.TryCollect(),
        () => Assert.Equal(FreeCoinsTimer.Instance.RemainingTime > 0 ? 125 : 100, UserProfile.CoinBalance));

    [Theory]
    [InlineData("btn_freecoin", Currency.Coins, new[] { 150, 225, 325, 450 })]
    [InlineData("btn_freeticket", Currency.Tickets, new[] { 9, 14, 20, 27 })]
    public void EachVideoOfASessionPaysMoreUntilTheLast(string offer, Currency currency, int[] balances)
    {
        using var game = TestGame.Showing("free-coins");
        foreach (var balance in balances)
        {
            game.Tap(TestGame.Top == FreeCoins.ScreenName ? $"{offer}/btn" : "btn_video");
            game.Host.RunUntil(() => TestGame.Top.StartsWith("WatchMore"));
            Assert.Equal(balance, UserProfile.BalanceOf(currency));
            game.Host.Run(0.5);
            Assert.Equal(LocalizationExtention.GetTextFromID(balance == balances[^1] ? "txt_videosUsedUp" : "txt_nextVideoPaysMore"), Words());
        }

        var next = Scene.Find("btn_video")!;
        Assert.False(next.Get<Button>()!.Interactable);
        game.Host.Away(180);
        game.Host.Run(1);
        Assert.Equal((true, $"+{(currency == Currency.Coins ? 50 : 4)}"), (next.Get<Button>()!.Interactable, next.Find("Amount")!.Get<Text>()!.Value));
        Assert.Equal("", Words());
        Assert.Equal(4, Prefs.GetInt("Total_Video_Watched_Count"));
        game.Restart();
        Assert.True(VideoSeries.Coins.IsOpen && VideoSeries.Tickets.IsOpen);

        static string Words() => Scene.Find("MainContent/Card/Words")!.Get<Text>()!.Value;
    }

    [Fact]
    public void TheHomeBeneathAVideoShowsWhatTheLastOnePaid()
    {
        using var game = TestGame.Showing("free-coins");
        var figures = EpisodeScreen.Instance!.Node.GetBelow<GameCurrency>()!.txtCurrency!.Node.PixelBounds;
        List<SKColor> Watch(string button)
        {
            game.Tap(button);
            game.Host.Run(1);
            using var window = game.Host.Render();
            return [.. Enumerable.Range((int)figures.Min.X, (int)figures.Width).Select(x => window.Pixel(x, (int)figures.Center.Y))];
        }

        var before = Watch("btn_freecoin/btn");
        game.Host.RunUntil(() => TestGame.Top == nameof(WatchMoreVideos));
        game.Host.Run(2);
        Assert.NotEqual(before, Watch("btn_video"));
    }

    [Fact]
    public void TheBonusOnWinningsOutlastsARestartAndEndsWithItsHours()
    {
        using var game = new TestGame();
        MoreCoinsRewardTimer.Instance.Grant(20, hours: 2, "Level_7");
        game.Restart(later: TimeSpan.FromHours(1));
        Assert.Equal(20, MoreCoinsRewardTimer.Instance.Percentage);

        Clock.Skip(3600);
        game.Host.Run(1.1);
        Assert.Equal((0, false), (MoreCoinsRewardTimer.Instance.Percentage, Prefs.HasKey("MoreCoinsPercentage")));
    }
}
