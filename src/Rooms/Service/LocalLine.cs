namespace Pexlor.Rooms;

/// <summary>The line to <see cref="LocalRooms"/>. It can fail in the two ways that real ones do.</summary>
public sealed class LocalLine(LocalRooms service, string userId) : IRoomLine
{
    private LocalConnection? connection;

    public string UserId => userId;

    /// <summary>Both ends learn at once that the line is gone, and it cannot be opened.</summary>
    public bool IsCut
    {
        get;
        set
        {
            field = value;
            if (value)
            {
                Close();
            }
        }
    }

    /// <summary>Nothing gets through, and neither end is told.</summary>
    public bool IsMuted { get; set; }

    public bool IsBroken => connection is null || (connection.IsEnded && !IsMuted);

    public void Open()
    {
        Close();
        connection = IsCut || IsMuted ? null : service.Connect(this);
    }

    public void Send(byte[] request)
    {
        if (connection is { IsEnded: false } && !IsMuted)
        {
            service.Receive(connection, request);
        }
    }

    public byte[]? Receive()
    {
        service.Tick();
        return connection is not null && connection.Inbox.TryDequeue(out var notice) ? notice : null;
    }

    public void Close()
    {
        if (connection is not null && (IsCut || !IsMuted))
        {
            service.Disconnect(connection);
        }

        connection = null;
    }
}
