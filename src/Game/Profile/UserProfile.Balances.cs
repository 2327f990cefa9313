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

    /// <summary>Credits coins; the source tag decides which running total grows. Every gain is due to the cloud, whatever the caller asks.</summary>
    public static void AddCoins(int CoinCount, bool shouldUpdateAWS = true, string? coinType = Free, bool isUpdateTotalInApps = false) => SaveTogether(() =>
    {
        var data = Instance.userData;
        data.CoinBalance = Plus(data.CoinBalance, CoinCount);
        switch (coinType)
        {
            case Free:
                data.FreeCoins = Plus(data.FreeCoins, CoinCount);
                break;
            case Purchased:
                data.PurchasedCoins = Plus(data.PurchasedCoins, CoinCount);
                if (isUpdateTotalInApps)
                {
                    Prefs.Increase("TotalInApps");
                }

                break;
            case Winning:
                Instance.UpdateAchievementsProgress(AchievementId.CoinsWon, CoinCount);
                break;
        }

        SaveBalance(Currency.Coins, AWSUpdateProfile.PurchasedCoins, coinType == Purchased ? PurchaseDelay : 0);
    });

    /// <summary>The twin of <see cref="AddCoins"/>.</summary>
    public static void AddTickets(int TicketCount, bool shouldUpdateAWS = true, string? ticketType = Free, bool isAddinAchievement = true) => SaveTogether(() =>
    {
        var data = Instance.userData;
        data.TicketBalance = Plus(data.TicketBalance, TicketCount);
        if (ticketType == Free)
        {
            data.FreeTickets = Plus(data.FreeTickets, TicketCount);
        }
        else if (ticketType == Purchased)
        {
            data.PurchasedTickets = Plus(data.PurchasedTickets, TicketCount);
            Prefs.Increase("TotalInApps");
        }

        if (isAddinAchievement)
        {
            Instance.UpdateAchievementsProgress(AchievementId.TicketsCollected, TicketCount);
        }

        SaveBalance(Currency.Tickets, AWSUpdateProfile.PurchasedTickets, ticketType == Purchased ? PurchaseDelay : 0);
    });

    /// <summary>Takes coins; false, with nothing changed, when the player has too few.</summary>
    public static bool DeductCoins(int CoinCount, bool shouldUpdateAWS = true)
    {
        if (!CanPay(Currency.Coins, CoinCount))
        {
            return false;
        }

        var data = Instance.userData;
        data.CoinBalance -= CoinCount;
        data.SpentCoins = Plus(data.SpentCoins, CoinCount);
        SaveBalance(Currency.Coins, shouldUpdateAWS ? AWSUpdateProfile.SpentCoins : AWSUpdateProfile.None);
        return true;
    }

    /// <summary>The twin of <see cref="DeductCoins"/>.</summary>
    public static bool DeductTickets(int TicketCount, bool shouldUpdateAWS = true)
    {
        if (!CanPay(Currency.Tickets, TicketCount))
        {
            return false;
        }

        var data = Instance.userData;
        data.TicketBalance -= TicketCount;
        data.SpentTickets = Plus(data.SpentTickets, TicketCount);
        SaveBalance(Currency.Tickets, shouldUpdateAWS ? AWSUpdateProfile.SpentTickets : AWSUpdateProfile.None);
        return true;
    }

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
            if (currency == Currency.Coins)
            {
                DeductCoins(price);
            }
            else
            {
                DeductTickets(price);
            }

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
        AddCoins(payout.Coins);
        AddTickets(payout.Tickets);
        Instance.UpdatePowerCount(GameRewardType.HintPower, payout.Hints);
    });

    public static void ResetCoins(int CoinCount)
    {
        Instance.userData.CoinBalance = CoinCount;
        SaveBalance(Currency.Coins, AWSUpdateProfile.None);
    }

    public static void ResetTickets(int TicketCount)
    {
        Instance.userData.TicketBalance = TicketCount;
        SaveBalance(Currency.Tickets, AWSUpdateProfile.None);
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
            userData.HintPowerCount = Plus(userData.HintPowerCount, updateCount);
            UpdateUserDataInXml(AWSUpdateProfile.All);
            Announce(() => OnGameDataUpdatedEvent?.Invoke(powerId, userData.HintPowerCount));
        });
    }

    public int GetPowerCount(GameRewardType powerId = GameRewardType.HintPower) => userData.HintPowerCount;

    /// <summary>The coins that a solo puzzle of the present choices is worth.</summary>
    public int FunctionForCoinValue() => CoinValueOf(DataManagerScript.Instance.puzzleSelect, DataManagerScript.Instance.puzzleMode != 0);

    public static int CoinValueOf(int pieces, bool rotates)
    {
        var settings = FirebaseController.remoteConfig;
        var values = rotates ? settings.coinValueWithRotateList : settings.coinValueWithoutRotateList;
        return values.ElementAtOrDefault(Constants.PieceCounts.ToList().IndexOf(pieces));
    }

    private static int Plus(int stock, int amount) => (int)Math.Clamp((long)stock + amount, 0, int.MaxValue);

    private static void SaveBalance(Currency currency, AWSUpdateProfile update, float delay = 0) => SaveTogether(() =>
    {
        Instance.movesMoney = true;
        AnnounceBalance(currency, delay);
        Instance.UpdateUserDataInXml(update);
    });

    private static void AnnounceBalance(Currency currency, float delay) =>
        Instance.Announce(() => (currency == Currency.Coins ? OnCoinUpdated : OnTicketUpdated)?.Invoke(BalanceOf(currency), delay));
}
