namespace Pexlor;

/// <summary>Shows the coin balance.</summary>
public sealed class GameCurrency() : BalanceLabel(Currency.Coins);
