namespace Pexlor;

/// <summary>How far a track is on its way to the player's ears.</summary>
public enum TrackState
{
    ForSale,

    /// <summary>The player may have it, but its file is not here.</summary>
    Unlocked,
    Downloading,
    Local,
}
