namespace Pexlor;

/// <summary>What a match is waiting for.</summary>
public enum LoadingType
{
    GameCountDown,
    OpponentBackgroundCountDown,
    OpponentInternetCountDown,
    PlayerInternetCountDown,

    /// <summary>The seat has waited long enough; only the service can still say whether the match counts.</summary>
    ServerCountDown,
}
