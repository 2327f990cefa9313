namespace Pexlor;

/// <summary>The plus beside the ticket balance.</summary>
public sealed class TicketsButtonHandler() : ShopShortcut(TicketShop, CoinShop)
{
    public void OnTicketsButton() => OpenShop();
}
