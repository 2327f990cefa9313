namespace Pexlor;

/// <summary>Shows the coin balance without delay or counting.</summary>
public sealed class UpdateCurrancyText() : BalanceLabel(Currency.Coins)
{
    protected override void OnCurrencyUpdatedEvent(int currentBalance, float delay) => ShowAtOnce();
}
