namespace Pexlor;

/// <summary>What a price is paid in.</summary>
public enum Currency
{
    Coins,
    Tickets,
}
