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

    /// <summary>Coins from the popup of free coins, which have a count of their own.</summary>
    public static void PayFreeCoins(int amount) => UserProfile.SaveTogether(() =>
    {
        Pay(Currency.Coins, amount);
        UserProfile.Instance.CountFreeCoins();
    });
}
