namespace Pexlor.Rooms;

/// <summary>A room's end of one connection. Neither call may wait, or call back into the room.</summary>
public interface ISeatLine
{
    string UserId { get; }

    void Send(byte[] notice);

    /// <summary>Ends the connection: it was silent, was replaced, or broke a rule.</summary>
    void HangUp();
}
