namespace Pexlor;

/// <summary>What portraits and tables have in common in a shop.</summary>
public interface IBelonging
{
    string Id { get; }

    string TitleId { get; }

    /// <summary>Whether it can be used without paying; every player has the VIP perks.</summary>
    bool IsOwned { get; }

    bool IsInUse { get; }

    bool IsVip { get; }

    int Price { get; }

    /// <summary>What the price is paid in; none for what is not for sale.</summary>
    Currency? Currency { get; }

    static Currency? CurrencyNamed(string name) => name switch
    {
        "coins" => Pexlor.Currency.Coins,
        "tickets" => Pexlor.Currency.Tickets,
        _ => null,
    };
}
