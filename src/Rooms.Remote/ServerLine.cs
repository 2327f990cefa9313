namespace Pexlor.Rooms;

/// <summary>The line to a server. All its work is done by workers; it never reconnects by itself, for rejoining is the only repair.</summary>
/// <param name="server">Its address without a path; see <see cref="RoomServer.IsSafe"/>.</param>
/// <param name="secret">Who the player is: <see cref="RoomServer.SecretBytes"/> random bytes.</param>
/// <param name="arrived">Called on a worker when there is something new to see, so that an idle game need not wait for its next frame.</param>
public sealed class ServerLine(Uri server, byte[] secret, Action? arrived = null) : IRoomLine
{
    private ServerConnection? connection;
    private Task closing = Task.CompletedTask;

    public bool IsBroken => connection?.IsEnded ?? true;

    /// <summary>Why the last connection ended, for the log; none while it stands or when it was closed in order.</summary>
    public string? Fault { get => connection is null ? field : connection.Fault; private set; }

    /// <summary>Ends once the last <see cref="Close"/> has got its goodbye out, or given up. A quitting game waits a moment for it.</summary>
    public Task Closed => closing;

    public void Open()
    {
        connection?.Abandon();
        connection = new(server, secret, arrived);
    }

    public void Send(byte[] request) => connection?.Send(request);

    public byte[]? Receive() => connection?.Receive();

    public void Close()
    {
        if (connection is not null)
        {
            closing = connection.Close();
            Fault = connection.Fault;
            connection = null;
        }
    }
}
