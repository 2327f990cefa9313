namespace Pexlor.Rooms;

/// <summary>The service's end of a <see cref="LocalLine"/>, from one opening to its end.</summary>
internal sealed class LocalConnection(LocalLine line) : ISeatLine
{
    public string UserId => line.UserId;

    public Queue<byte[]> Inbox { get; } = new();

    public Room? Room { get; set; }

    public bool IsEnded { get; private set; }

    public void Send(byte[] notice)
    {
        if (!IsEnded && !line.IsMuted)
        {
            Inbox.Enqueue(notice);
        }
    }

    public void HangUp()
    {
        IsEnded = true;
        Room = null;
    }
}
