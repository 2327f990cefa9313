namespace Pexlor;

/// <summary>What had to be done about damaged files, until the player has been told.</summary>
[Flags]
public enum ProfileRecovery
{
    None = 0,

    /// <summary>An earlier copy took a file's place; the latest change may be missing.</summary>
    Restored = 1,

    /// <summary>No copy of the profile could be read; the player has a new one, unless it comes back with its row.</summary>
    StartedAfresh = 2,

    /// <summary>The progress of awards begins anew; those collected are listed in the profile too.</summary>
    AwardsLost = 4,

    ChestsLost = 8,

    /// <summary>The pictures no longer show how they were solved.</summary>
    MarksLost = 16,
}
