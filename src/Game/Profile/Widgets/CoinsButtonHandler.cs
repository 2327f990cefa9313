namespace Pexlor;

/// <summary>The plus beside the coin balance.</summary>
public sealed class CoinsButtonHandler() : ShopShortcut(CoinShop, TicketShop)
{
    public void OnCoinsButton() => OpenShop();
}
