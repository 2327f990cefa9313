namespace Pexlor;

/// <summary>Shows the ticket balance.</summary>
public sealed class GameCurrencyTicket() : BalanceLabel(Currency.Tickets);
