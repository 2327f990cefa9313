using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class BalanceTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Free", 50, 0, 0, 0f)]
    [InlineData("Purchased", 0, 50, 0, 0.5f)]
    [InlineData("Winning", 0, 0, 50, 0f)]
    [InlineData("free", 0, 0, 0, 0f)]
    public void TheSourceOfAGainDecidesWhatCountsIt(string tag, int free, int purchased, int won, float delay)
    {
        var heard = new List<(int, float)>();
        UserProfile.OnCoinUpdated += (balance, wait) => heard.Add((balance, wait));

        UserProfile.AddCoins(50, tag, true);
        game.Restart();

        Assert.Equal([(150, delay)], heard);
        var data = Profile.userData;
        Assert.Equal((150, free, purchased), (data.CoinBalance, data.FreeCoins, data.PurchasedCoins));
        Assert.Equal(won, Goal(AchievementId.CoinsWon).Tier.currentScore);
    }

    [Theory]
    [InlineData(Currency.Coins, 100, true, 0)]
    [InlineData(Currency.Coins, 101, false, 100)]
    [InlineData(Currency.Coins, -5, false, 100)]
    [InlineData(Currency.Tickets, 4, true, 1)]
    [InlineData(Currency.Tickets, 6, false, 5)]
    public void OnlyAPriceThatCanBePaidChangesAnything(Currency currency, int price, bool paid, int left)
    {
        var other = currency == Currency.Coins ? Currency.Tickets : Currency.Coins;
        var kept = UserProfile.BalanceOf(other);

        Assert.Equal(paid, UserProfile.Deduct(currency, price));
        Assert.Equal((left, paid ? price : 0), (UserProfile.BalanceOf(currency), Ledger.Of(Profile.userData, currency).Spent));
        Assert.Equal(kept, UserProfile.BalanceOf(other));
    }

    [Fact]
    public void StocksNeitherOverflowNorGoBelowZero()
    {
        UserProfile.AddCoins(int.MaxValue);
        Profile.UpdatePowerCount(GameRewardType.HintPower, -10);
        Profile.UpdatePowerCount(GameRewardType.coin, 5);

        Assert.Equal(new Payout(int.MaxValue, 5, 0), Stock);
    }

    [Fact]
    public void AFaultyListenerCannotCutAPaymentInHalf()
    {
        UserProfile.OnCoinUpdated += (_, _) => throw new InvalidOperationException();
        var tickets = 0;
        UserProfile.OnTicketUpdated += (balance, _) => tickets = balance;

        UserProfile.Grant(new Payout(10, 2, 1));
        Assert.Equal(7, tickets);
        Assert.ThrowsAny<Exception>(() => game.Host.Step());
        game.Restart();

        Assert.Equal(new Payout(110, 7, 4), Stock);
    }

    [Fact]
    public void WhatAFullDiskRefusedIsSavedOnceThereIsRoom()
    {
        using (DiskFault.Full())
        {
            UserProfile.AddCoins(25);
        }

        game.Restart();
        Assert.Equal(125, UserProfile.CoinBalance);
    }

    [Theory]
    [InlineData(24, false, 15)]
    [InlineData(176, true, 40)]
    [InlineData(15, false, 0)]
    public void APuzzleIsWorthTheCoinsOfItsSizeAndMode(int pieces, bool rotates, int coins) =>
        Assert.Equal(coins, UserProfile.CoinValueOf(pieces, rotates));

    [Fact]
    public void NoSettingMakesAPuzzleOrAnUpdateCostCoins()
    {
        (FirebaseController.remoteConfig.coinValueWithoutRotateList, FirebaseController.remoteConfig.gameupdate_coin) = ([-15], -50);
        Prefs.SetString(DataBaseManager.UpdatedFromKey, "0.0.1");
        DataBaseManager.Instance.CheckforTournament();
        Assert.Equal((0, 100), (UserProfile.CoinValueOf(24, false), UserProfile.CoinBalance));
    }
}
