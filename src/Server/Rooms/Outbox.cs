using System.Threading.Channels;
using Microsoft.AspNetCore.SignalR;

namespace Pexlor.Server;

/// <summary>What waits to go down one connection. A reader who falls too far behind is cut off, so that no room ever waits for them.</summary>
internal sealed class Outbox
{
    private const int MostBytes = 8 * 1024 * 1024;

    /// <summary>What a waiting message costs beside its bytes.</summary>
    private const int Overhead = 64;

    private readonly Channel<byte[]> waiting = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    private readonly Action abort;
    private int bytes;

    public Outbox(IClientProxy client, Action abort)
    {
        this.abort = abort;
        _ = Pump(client);
    }

    public void Add(byte[] notice)
    {
        if (Interlocked.Add(ref bytes, notice.Length + Overhead) > MostBytes)
        {
            abort();
        }
        else
        {
            waiting.Writer.TryWrite(notice);
        }
    }

    /// <summary>Ends the connection once what waits has left.</summary>
    public void Finish() => waiting.Writer.TryComplete();

    private async Task Pump(IClientProxy client)
    {
        try
        {
            await foreach (var notice in waiting.Reader.ReadAllAsync())
            {
                await client.SendAsync(RoomServer.ToClient, notice);
                Interlocked.Add(ref bytes, -notice.Length - Overhead);
            }
        }
        finally
        {
            abort();
        }
    }
}
