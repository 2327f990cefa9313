namespace Pexlor;

/// <summary>Where the player stands with a picture or a whole pack.</summary>
public enum PictureState
{
    Locked,
    Downloading,
    Owned,

    /// <summary>It is the player's, but has to be fetched, which costs nothing.</summary>
    ToFetchAgain,
}
