namespace Pexlor;

/// <summary>The plus beside a balance: leads to its shop, in place of the other currency's, and is hidden while there is no such shop.</summary>
public abstract class ShopShortcut(string shop, string otherShop) : Component
{
    protected const string CoinShop = "ShopScreenCoins";
    protected const string TicketShop = "ShopScreenTickets";

    protected override void Wake() => Node.ActiveSelf = Template.Exists(shop);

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
