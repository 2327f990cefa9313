namespace Pexlor;

/// <summary>What had to be done about a damaged profile, from harmless to grave.</summary>
public enum ProfileRecovery
{
    None,

    /// <summary>An earlier copy took its place; the latest change may be missing.</summary>
    Restored,

    /// <summary>No copy could be read; the player has a new profile.</summary>
    StartedAfresh,
}
