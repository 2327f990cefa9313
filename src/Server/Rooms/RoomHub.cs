using Microsoft.AspNetCore.SignalR;

namespace Pexlor.Server;

/// <summary>One method each way, carrying bytes. A hub lives for one call; the connection's state is its <see cref="Visitor"/>.</summary>
public sealed class RoomHub(IGrainFactory grains, IHubContext<RoomHub> hubs, ILogger<RoomHub> log) : Hub
{
    private Visitor? Visitor => Context.Items[nameof(Visitor)] as Visitor;

    public override Task OnConnectedAsync()
    {
        var outbox = new Outbox(hubs.Clients.Client(Context.ConnectionId), Context.Abort);
        Context.Items[nameof(Visitor)] = new Visitor(Context.UserIdentifier!, outbox, grains, log);
        return Task.CompletedTask;
    }

    [HubMethodName(RoomServer.ToServer)]
    public Task Send(byte[]? message) => Visitor!.Take(message ?? []);

    public override Task OnDisconnectedAsync(Exception? exception) => Visitor?.End(exception) ?? Task.CompletedTask;
}
