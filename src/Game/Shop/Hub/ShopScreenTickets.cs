namespace Pexlor;

/// <summary>The ticket shop.</summary>
public sealed class ShopScreenTickets() : CurrencyShop(Currency.Tickets, "txt_onlytickets")
{
    public bool isFromNotEnoughTickets { get => IsShort; set => IsShort = value; }
}
