namespace Pexlor;

/// <summary>What videos and gifts pay, each with its achievements in one saved step.</summary>
public static class VideoRewards
{
    public static int InTheShop(Currency currency) => currency == Currency.Coins ? Constants.WatchVideoCoins : Constants.WatchVideoTickets;

    public static void Pay(Currency currency, int amount) => UserProfile.SaveTogether(() =>
    {
        UserProfile.Add(currency, amount);
        UserProfile.Instance.UpdateAchievementsProgress(currency == Currency.Coins ? AchievementId.CoinRewards : AchievementId.TicketVideos);
    });

    /// <summary>What a video adds to a reward.</summary>
    public static void Pay(Payout payout) => UserProfile.SaveTogether(() =>
    {
        if (payout.Coins > 0)
        {
            Pay(Currency.Coins, payout.Coins);
        }

        if (payout.Tickets > 0)
        {
            Pay(Currency.Tickets, payout.Tickets);
        }

        UserProfile.Instance.UpdatePowerCount(GameRewardType.HintPower, payout.Hints);
    });

    /// <summary>Coins from the popup of free coins, which have a count of their own.</summary>
    public static void PayFreeCoins(int amount) => UserProfile.SaveTogether(() =>
    {
        Pay(Currency.Coins, amount);
        UserProfile.Instance.CountFreeCoins();
    });
}
