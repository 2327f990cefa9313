namespace Pexlor;

/// <summary>The plus beside a balance: leads to its shop, in place of the other currency's.</summary>
public abstract class ShopShortcut(string shop, string otherShop) : Component
{
    protected const string CoinShop = "ShopScreenCoins";
    protected const string TicketShop = "ShopScreenTickets";

    protected void OpenShop()
    {
        var stack = StackManager.Instance;
        if (stack.PeekScreenName() == otherShop)
        {
            stack.OnBackButtonPressed();
        }

        if (stack.PeekScreenName() != shop)
        {
            stack.SpawnUIScreen(shop);
        }
    }
}
