namespace Pexlor;

/// <summary>The order of a shop: VIP items, owned ones, then those for coins and for tickets, cheapest first.</summary>
public static class BelongingOrder
{
    /// <summary>What is neither owned nor for sale is left out.</summary>
    public static List<T> Of<T>(IReadOnlyList<T> catalogue) where T : IBelonging
    {
        IEnumerable<T> SoldFor(Currency currency) => catalogue.Where(entry => !entry.IsOwned && entry.Currency == currency).OrderBy(entry => entry.Price);

        return
        [
            .. catalogue.Where(entry => entry.IsOwned).OrderByDescending(entry => entry.IsVip),
            .. SoldFor(Currency.Coins),
            .. SoldFor(Currency.Tickets),
        ];
    }
}
