namespace Pexlor;

/// <summary>The order of the chooser: VIP backgrounds, owned ones, then those for coins and for tickets, cheapest first.</summary>
public static class BackgroundOrder
{
    /// <summary>What is neither owned nor for sale is left out.</summary>
    public static List<GamePlayBackgroundDetails> Of(IReadOnlyList<GamePlayBackgroundDetails> catalogue)
    {
        IEnumerable<GamePlayBackgroundDetails> SoldFor(Currency currency) =>
            catalogue.Where(entry => !entry.IsOwned && entry.Currency == currency).OrderBy(entry => entry.backgroundPurchaseCost);

        return
        [
            .. catalogue.Where(entry => entry.IsOwned).OrderByDescending(entry => entry.isBackgroundVIP),
            .. SoldFor(Currency.Coins),
            .. SoldFor(Currency.Tickets),
        ];
    }
}
