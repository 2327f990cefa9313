/*
 * Keeps four counts together as one value, so that balances, prizes and fees can be added, scaled
 * and compared as a whole. The operators work on each kind separately, and the default value is
 * the empty purse.
 */
namespace Pexlor.Benchmarks;

/// <summary>Amounts of all that is counted: what a player has, gains or pays.</summary>
/// <param name="Pieces">Of treasures.</param>
public readonly record struct Purse(int Coins = 0, int Tickets = 0, int Hints = 0, int Pieces = 0)
{
    public static Purse operator +(Purse a, Purse b) => new(a.Coins + b.Coins, a.Tickets + b.Tickets, a.Hints + b.Hints, a.Pieces + b.Pieces);

    public static Purse operator *(int times, Purse a) => new(times * a.Coins, times * a.Tickets, times * a.Hints, times * a.Pieces);

    public static Purse operator -(Purse a) => -1 * a;

    /// <summary>
    /// Nothing is clamped at zero: 5 coins less 8 give -3, so a purse can also express a loss.
    /// </summary>
    public static Purse operator -(Purse a, Purse b) => a + -b;

    /// <summary>Of each kind the larger amount.</summary>
    public static Purse Most(Purse a, Purse b) => new(Math.Max(a.Coins, b.Coins), Math.Max(a.Tickets, b.Tickets), Math.Max(a.Hints, b.Hints), Math.Max(a.Pieces, b.Pieces));

    /// <summary>
    /// Pieces are left at zero, as only the other three amounts are taken over.
    /// </summary>
    public static Purse Of(Payout payout) => new(payout.Coins, payout.Tickets, payout.Hints);

    /// <summary>
    /// A null or any other currency gives an empty purse, and the amount is dropped.
    /// </summary>
    public static Purse Of(Currency? currency, int amount) => currency switch
    {
        Currency.Coins => new(Coins: amount),
        Currency.Tickets => new(Tickets: amount),
        _ => default,
    };

    public override string ToString() => $"{Coins} coins, {Tickets} tickets, {Hints} hints, {Pieces} pieces";
}
