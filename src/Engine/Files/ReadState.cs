namespace Pexlor.Engine;

/// <summary>How the reading of a saved file went.</summary>
public enum ReadState
{
    Missing,
    Fine,

    /// <summary>The newest copy was lost or damaged; the one before it was read and has taken its place.</summary>
    FromBackup,

    /// <summary>No copy could be used. What was there has been set aside.</summary>
    Damaged,

    /// <summary>A copy is there, but the system does not let it be read. It is left as it is, and may be sound.</summary>
    Unreadable,
}
