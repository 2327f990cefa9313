namespace Pexlor.Rooms;

/// <summary>Why a room could not be entered.</summary>
public enum Refusal
{
    /// <summary>A random join found nothing.</summary>
    NoMatch,

    /// <summary>For a rejoin: the service knows nothing of this room, although it should.</summary>
    NoSuchRoom,
    NameTaken,
    Full,
    Closed,

    /// <summary>The room is for two other people, or this player sits in it already.</summary>
    NotAllowed,

    /// <summary>A rejoin came too late, or for somebody else's seat.</summary>
    NoSeat,
}
