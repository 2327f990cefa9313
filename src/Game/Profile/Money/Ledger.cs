namespace Pexlor;

/// <summary>What a player's record says of one currency: what is there, where it came from, and what was spent.</summary>
public readonly record struct Ledger(int Balance, int Free, int Purchased, int Spent)
{
    public static Ledger Of(UserProfileData data, Currency currency) => currency == Currency.Coins
        ? new(data.CoinBalance, data.FreeCoins, data.PurchasedCoins, data.SpentCoins)
        : new(data.TicketBalance, data.FreeTickets, data.PurchasedTickets, data.SpentTickets);

    /// <param name="amount">Coins or tickets.</param>
    /// <param name="source">One of the profile's sources; any other, such as a refund, adds to the balance alone.</param>
    public Ledger Gain(int amount, string? source) => this with
    {
        Balance = Plus(Balance, amount),
        Free = source == UserProfile.Free ? Plus(Free, amount) : Free,
        Purchased = source == UserProfile.Purchased ? Plus(Purchased, amount) : Purchased,
    };

    public Ledger Spend(int amount) => this with { Balance = Balance - amount, Spent = Plus(Spent, amount) };

    public void WriteTo(UserProfileData data, Currency currency)
    {
        if (currency == Currency.Coins)
        {
            (data.CoinBalance, data.FreeCoins, data.PurchasedCoins, data.SpentCoins) = this;
        }
        else
        {
            (data.TicketBalance, data.FreeTickets, data.PurchasedTickets, data.SpentTickets) = this;
        }
    }

    /// <summary>A stock neither overflows nor goes below zero.</summary>
    public static int Plus(int stock, int amount) => (int)Math.Clamp((long)stock + amount, 0, int.MaxValue);
}
