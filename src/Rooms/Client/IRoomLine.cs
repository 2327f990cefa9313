namespace Pexlor.Rooms;

/// <summary>Carries bytes between a <see cref="RoomClient"/> and a service, in order. No call waits or throws.</summary>
public interface IRoomLine
{
    /// <summary>Whether the connection could not be made or has ended. What arrived before can still be received.</summary>
    bool IsBroken { get; }

    /// <summary>Begins a new connection, and gives up the one before with all that it has not delivered.</summary>
    void Open();

    void Send(byte[] request);

    /// <summary>The next message, or null when none waits.</summary>
    byte[]? Receive();

    /// <summary>Ends the connection once what was sent has left.</summary>
    void Close();
}
