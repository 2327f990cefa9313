namespace Pexlor.Rooms;

/// <summary>The sizes and times on which client and service agree.</summary>
public static class RoomLimits
{
    public const int MessageBytes = 8 * 1024;

    /// <summary>For the picture of a friend room, which is never cached.</summary>
    public const int PictureBytes = 512 * 1024;

    public const int Seats = 8;
    public const int CachedPerSeat = 2000;

    /// <summary>What the cached messages of a seat may weigh. A whole room's must fit down a line at once, or nobody could rejoin.</summary>
    public const int CachedBytesPerSeat = 256 * 1024;

    public const int Properties = 64;
    public const int ObjectsPerSeat = 16;
    public const int Values = 64;
    public const int PresenceIds = 100;

    /// <summary>Of keys, nicknames, user ids, and the names of calls and templates.</summary>
    public const int NameLength = 64;

    public const double PingSeconds = 1;

    /// <summary>The silence after which a client gives its line up.</summary>
    public const double ClientSilence = 7;

    /// <summary>The silence after which a room drops a seat.</summary>
    public const double RoomSilence = 10;

    /// <summary>How long a dropped player may come back.</summary>
    public const double SeatSeconds = 60;

    /// <summary>How long a room that has ended still tells a former player that the seat is gone. Without an answer of its own, a room was lost with its service.</summary>
    public const double RememberedSeconds = 120;
}
