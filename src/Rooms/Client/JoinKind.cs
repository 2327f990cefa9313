namespace Pexlor.Rooms;

/// <summary>The way by which a room was entered, or was to be.</summary>
public enum JoinKind
{
    Random,
    Create,
    ByName,
    Rejoin,
}
