namespace Pexlor;

/// <summary>The few videos of a session that each pay more than the one before.</summary>
public sealed class VideoSeries(Currency currency)
{
    public static VideoSeries Coins { get; } = new(Currency.Coins);

    public static VideoSeries Tickets { get; } = new(Currency.Tickets);

    /// <summary>The number of the next video, from 1.</summary>
    public int Number => Prefs.GetInt(Key, 1);

    public bool IsOpen => Number <= Most;

    /// <summary>The popup that shows a reward and offers the next.</summary>
    public string Popup => IsCoins ? nameof(WatchMoreVideos) : nameof(WatchMoreVideosTickets);

    private bool IsCoins => currency == Currency.Coins;

    private string Key => IsCoins ? SessionManager.CoinVideoKey : SessionManager.TicketVideoKey;

    private int Most => IsCoins ? FirebaseController.remoteConfig.total_watchvideoforcoins_persession : FirebaseController.remoteConfig.total_watchvideofortickets_persession;

    public int AmountOf(int number) => IsCoins ? 25 + (25 * number) : 3 + number;

    /// <summary>Pays for a watched video and moves on to the next, in one saved step.</summary>
    public int Pay()
    {
        var amount = AmountOf(Number);
        UserProfile.SaveTogether(() =>
        {
            Prefs.SetInt(Key, Number + 1);
            if (IsCoins)
            {
                VideoRewards.PayFreeCoins(amount);
            }
            else
            {
                VideoRewards.Pay(currency, amount);
            }
        });
        return amount;
    }
}
