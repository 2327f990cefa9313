namespace Pexlor;

/// <summary>What a purchase was paid with.</summary>
public enum VirtualCurrency
{
    Coin,
    Ticket,
}
