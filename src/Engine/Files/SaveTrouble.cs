namespace Pexlor.Engine;

/// <summary>Why changes are waiting to reach the disk.</summary>
public enum SaveTrouble
{
    None,
    DiskFull,
    NotWritable,
}
