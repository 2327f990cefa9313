namespace Pexlor;

/// <summary>The coin shop.</summary>
public sealed class ShopScreenCoins() : CurrencyShop(Currency.Coins, "txt_onlycoins")
{
    public bool isFromNotEnoughCoins { get => IsShort; set => IsShort = value; }
}
