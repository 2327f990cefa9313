namespace Pexlor;

/// <summary>Where the current puzzle was chosen.</summary>
public enum IsFromPuzzle
{
    NormalPuzzle,
    DailyPuzzle,
    OwnPuzzle,
    DiscoveryPuzzle,
    PlayMultiplayer,
    SharedPuzzle,
    DiscDailyPuzzle,
}
