namespace Pexlor;

/// <summary>Whether the network has the consent that it needs.</summary>
public enum ConsentStatus
{
    Unknown = 0,
    NotRequired = 1,
    Required = 2,
    Obtained = 3,
}
