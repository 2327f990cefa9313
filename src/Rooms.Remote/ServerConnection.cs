using System.Collections.Concurrent;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;

namespace Pexlor.Rooms;

/// <summary>One WebSocket to a server, from its opening to its end.</summary>
internal sealed class ServerConnection
{
    private static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(2);

    private readonly Channel<byte[]> outbox = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    private readonly ConcurrentQueue<byte[]> inbox = new();
    private readonly CancellationTokenSource giveUp = new();
    private readonly Task life;

    // On a worker: the first connection takes a third of a second before it awaits anything.
    public ServerConnection(Uri server, byte[] secret, Action? arrived) => life = Task.Run(() => Live(server, secret, arrived));

    public bool IsEnded => life.IsCompleted;

    public string? Fault { get; private set; }

    public void Send(byte[] request) => outbox.Writer.TryWrite(request);

    public byte[]? Receive() => inbox.TryDequeue(out var notice) ? notice : null;

    public Task Close()
    {
        outbox.Writer.TryComplete();
        giveUp.CancelAfter(LongestGoodbye);
        return life;
    }

    public void Abandon() => _ = giveUp.CancelAsync();

    private async Task Live(Uri server, byte[] secret, Action? arrived)
    {
        if (!RoomServer.IsSafe(server))
        {
            Fault = "A server needs an https address, or an http address of this computer.";
            return;
        }

        try
        {
            await using var hub = Build(server, secret);
            hub.On<byte[]>(RoomServer.ToClient, notice =>
            {
                inbox.Enqueue(notice);
                arrived?.Invoke();
            });
            hub.Closed += error =>
            {
                outbox.Writer.TryComplete(error);
                return Task.CompletedTask;
            };
            await hub.StartAsync(giveUp.Token);
            await foreach (var request in outbox.Reader.ReadAllAsync(giveUp.Token))
            {
                await hub.SendAsync(RoomServer.ToServer, request, giveUp.Token);
            }

            // The server may notice the closing before the goodbye ahead of it. Once a later call is answered, the goodbye has been heard.
            if (hub.State == HubConnectionState.Connected)
            {
                await hub.InvokeAsync(RoomServer.ToServer, new Request.Ping(0).ToBytes(), giveUp.Token);
            }

            await hub.StopAsync(giveUp.Token);
        }
        catch (Exception error)
        {
            // Whatever the socket or the protocol throws means the same here: the line is gone.
            Fault = giveUp.IsCancellationRequested ? null : error.Message;
        }
        finally
        {
            outbox.Writer.TryComplete();
        }
    }

    private static HubConnection Build(Uri server, byte[] secret) => new HubConnectionBuilder()
        .WithUrl(new Uri(server, RoomServer.Path), options =>
        {
            options.Transports = HttpTransportType.WebSockets;
            options.SkipNegotiation = true;
            options.CloseTimeout = LongestGoodbye;
            options.Headers["Authorization"] = $"Bearer {Convert.ToHexString(secret)}";
        })
        .AddMessagePackProtocol()
        .Build();
}
