namespace Pexlor;

/// <summary>The short notices about paying.</summary>
public static class NotEnougCurrencyhNotification
{
    public static void Show(Currency lacking) => Toast.Show(lacking == Currency.Coins ? "txtNotEnoughCoins" : "txtNotEnoughTickets");

    public static void ShowPurchase() => Toast.Show("txt_purchaseSuccessfulDesc");
}
