using Microsoft.AspNetCore.SignalR;

namespace Pexlor.RelayBenchmark;

/// <summary>The yardstick: a plain group that passes bytes on, with no rules, no cache and no grains.</summary>
public sealed class BareHub : Hub
{
    public static Task Serve(string[] args)
    {
        var builder = WebApplication.CreateBuilder(args);
        builder.Services.AddSignalR().AddMessagePackProtocol();
        var app = builder.Build();
        app.MapHub<BareHub>(RoomServer.Path);
        return app.RunAsync();
    }

    public Task Join(string group) => Groups.AddToGroupAsync(Context.ConnectionId, (string)(Context.Items[nameof(Join)] = group));

    // A ping is answered, as a room would.
    public Task Send(byte[] message) =>
        (message[0] == 1 ? Clients.Caller : Clients.OthersInGroup((string)Context.Items[nameof(Join)]!)).SendAsync(RoomServer.ToClient, message);
}
