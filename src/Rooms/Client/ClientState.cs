namespace Pexlor.Rooms;

/// <summary>Where a <see cref="RoomClient"/> stands.</summary>
public enum ClientState
{
    Disconnected,
    Connecting,

    /// <summary>Ready, and in no room.</summary>
    Connected,
    Joining,
    InRoom,

    /// <summary>Trying to get back to its seat.</summary>
    Rejoining,
}
