namespace Pexlor;

/// <summary>What a match is waiting for.</summary>
public enum LoadingType
{
    GameCountDown,
    OpponentBackgroundCountDown,
    OpponentInternetCountDown,
    PlayerInternetCountDown,
}
