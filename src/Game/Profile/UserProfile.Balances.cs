namespace Pexlor;

// Coins, tickets and hints. The record holds the only copy of each.
public sealed partial class UserProfile
{
    public const string Free = "Free";
    public const string Purchased = "Purchased";
    public const string Winning = "Winning";

    private const float PurchaseDelay = 0.5f;

    /// <summary>The new balance, and the seconds that a display should wait before it shows it.</summary>
    public static event Action<int, float>? OnCoinUpdated;

    /// <inheritdoc cref="OnCoinUpdated"/>
    public static event Action<int, float>? OnTicketUpdated;

    /// <summary>The stock of a power has changed to the given count.</summary>
    public static event Action<GameRewardType, int>? OnGameDataUpdatedEvent;

    /// <summary>The player wanted something and has too little of this for its price; the shop answers.</summary>
    public static event Action<Currency, int>? OnShortOf;

    public static int CoinBalance => Instance.userData.CoinBalance;

    public static int TicketBalance => Instance.userData.TicketBalance;

    public static int BalanceOf(Currency currency) => currency == Currency.Coins ? CoinBalance : TicketBalance;

    /// <summary>Credits coins or tickets. The player's row follows every gain and expense by itself.</summary>
    /// <param name="currency">Which of the two.</param>
    /// <param name="amount">How many.</param>
    /// <param name="source">Which running total grows; none does for a refund.</param>
    /// <param name="isCounted">Whether tickets count towards their achievement, and bought coins as a purchase.</param>
    public static void Add(Currency currency, int amount, string? source = Free, bool isCounted = true) => SaveTogether(() =>
    {
        var data = Instance.userData;
        Ledger.Of(data, currency).Gain(amount, source).WriteTo(data, currency);
        if (source == Purchased && (isCounted || currency == Currency.Tickets))
        {
            Prefs.Increase("TotalInApps");
        }

        if (currency == Currency.Coins ? source == Winning : isCounted)
        {
            Instance.UpdateAchievementsProgress(currency == Currency.Coins ? AchievementId.CoinsWon : AchievementId.TicketsCollected, amount);
        }

        SaveBalance(currency, source == Purchased ? PurchaseDelay : 0);
    });

    /// <summary>Takes coins or tickets; false, with nothing changed, when the player has too few.</summary>
    public static bool Deduct(Currency currency, int amount)
    {
        if (!CanPay(currency, amount))
        {
            return false;
        }

        var data = Instance.userData;
        Ledger.Of(data, currency).Spend(amount).WriteTo(data, currency);
        SaveBalance(currency);
        return true;
    }

    public static void AddCoins(int CoinCount, string? coinType = Free, bool isUpdateTotalInApps = false) =>
        Add(Currency.Coins, CoinCount, coinType, isUpdateTotalInApps);

    public static void AddTickets(int TicketCount, string? ticketType = Free, bool isAddinAchievement = true) =>
        Add(Currency.Tickets, TicketCount, ticketType, isAddinAchievement);

    public static bool DeductCoins(int CoinCount) => Deduct(Currency.Coins, CoinCount);

    public static bool CanPay(Currency currency, int price) => price >= 0 && BalanceOf(currency) >= price;

    /// <summary>Takes the price and hands over the goods in one saved step, or tells the player what is lacking.</summary>
    public static bool TryPay(Currency currency, int price, Action grant)
    {
        if (!CanPay(currency, price))
        {
            NotEnougCurrencyhNotification.Show(currency);
            return false;
        }

        SaveTogether(() =>
        {
            Deduct(currency, price);
            grant();
        });
        return true;
    }

    /// <summary>As <see cref="TryPay"/>, but a player who has too little is led to the shop.</summary>
    public static bool TryPayOrShop(Currency currency, int price, Action grant)
    {
        if (CanPay(currency, price))
        {
            return TryPay(currency, price, grant);
        }

        OfferShop(currency, price);
        return false;
    }

    public static void OfferShop(Currency lacking, int price) => OnShortOf?.Invoke(lacking, price);

    /// <summary>Credits a reward in one saved step.</summary>
    public static void Grant(Payout payout) => SaveTogether(() =>
    {
        Add(Currency.Coins, payout.Coins);
        Add(Currency.Tickets, payout.Tickets);
        Instance.UpdatePowerCount(GameRewardType.HintPower, payout.Hints);
    });

    public static void ResetCoins(int CoinCount)
    {
        Instance.userData.CoinBalance = CoinCount;
        SaveBalance(Currency.Coins);
    }

    public static void ResetTickets(int TicketCount)
    {
        Instance.userData.TicketBalance = TicketCount;
        SaveBalance(Currency.Tickets);
    }

    public static void UpdateCoinBalance() => AnnounceBalance(Currency.Coins, 0);

    public static void UpdateTicketBalance() => AnnounceBalance(Currency.Tickets, 0);

    /// <summary>Adds to, or takes from, the stock of hints; no other power is kept in stock.</summary>
    public void UpdatePowerCount(GameRewardType powerId, int updateCount)
    {
        if (powerId != GameRewardType.HintPower)
        {
            return;
        }

        Step(() =>
        {
            userData.HintPowerCount = Ledger.Plus(userData.HintPowerCount, updateCount);
            UpdateUserDataInXml(AWSUpdateProfile.All);
            Announce(() => OnGameDataUpdatedEvent?.Invoke(powerId, userData.HintPowerCount));
        });
    }

    public int GetPowerCount(GameRewardType powerId = GameRewardType.HintPower) => userData.HintPowerCount;

    /// <summary>The coins that a solo puzzle is worth.</summary>
    public static int CoinValueOf(int pieces, bool rotates)
    {
        var settings = FirebaseController.remoteConfig;
        var values = rotates ? settings.coinValueWithRotateList : settings.coinValueWithoutRotateList;
        return Math.Max(0, values.ElementAtOrDefault(Constants.PieceCounts.ToList().IndexOf(pieces)));
    }

    private static void SaveBalance(Currency currency, float delay = 0) => SaveTogether(() =>
    {
        Instance.movesMoney = true;
        AnnounceBalance(currency, delay);
        Instance.UpdateUserDataInXml(AWSUpdateProfile.None);
    });

    private static void AnnounceBalance(Currency currency, float delay) =>
        Instance.Announce(() => (currency == Currency.Coins ? OnCoinUpdated : OnTicketUpdated)?.Invoke(BalanceOf(currency), delay));
}
