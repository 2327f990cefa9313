namespace Pexlor.Rooms;

/// <summary>Why a connection has ended.</summary>
public enum DisconnectCause
{
    OwnRequest,
    ConnectFailed,
    BrokenLine,
    TimedOut,
}
