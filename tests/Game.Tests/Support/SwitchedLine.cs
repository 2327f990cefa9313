using Pexlor.Rooms;

namespace Pexlor.Tests;

/// <summary>An address behind which another service can come to stand. The game takes it for a server, where people can come.</summary>
internal sealed class SwitchedLine(LocalLine to) : IRoomLine
{
    public LocalLine To { get; set; } = to;

    public bool IsBroken => To.IsBroken;

    public void Open() => To.Open();

    public void Send(byte[] request) => To.Send(request);

    public byte[]? Receive() => To.Receive();

    public void Close() => To.Close();
}
