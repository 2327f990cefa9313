namespace Pexlor;

/// <summary>Which part of the profile a save is to mirror to the cloud.</summary>
public enum AWSUpdateProfile
{
    None,
    All,
    PurchasedCoins,
    SpentCoins,
    PurchasedTickets,
    SpentTickets,
    CoinsTickets,
}
