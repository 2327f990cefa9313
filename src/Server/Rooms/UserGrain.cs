using Orleans.Placement;

namespace Pexlor.Server;

[PreferLocalPlacement]
public sealed class UserGrain : Grain, IUserGrain
{
    /// <summary>A connection on a machine that died says no goodbye.</summary>
    public const double LapseSeconds = 30;

    /// <summary>Enough to greet a hundred friends and send each a gift.</summary>
    public const int PushesPerMinute = 240;

    private readonly Dictionary<Guid, Connection> connections = [];
    private (double Since, int Count) pushes;

    private List<Connection> Live => [.. connections.Values.Where(connection => ServerClock.Now - connection.ReportedAt < LapseSeconds)];

    public Task Report(Guid connection, bool isInRoom, IPushObserver ear)
    {
        connections[connection] = new(isInRoom, ServerClock.Now, ear);
        return Task.CompletedTask;
    }

    public Task Forget(Guid connection)
    {
        connections.Remove(connection);
        return Task.CompletedTask;
    }

    public Task<(bool IsOnline, bool IsInRoom)> Look()
    {
        var live = Live;
        return Task.FromResult((live.Count > 0, live.Exists(connection => connection.IsInRoom)));
    }

    public Task<bool> CountPush()
    {
        pushes = ServerClock.Now - pushes.Since < 60 ? (pushes.Since, pushes.Count + 1) : (ServerClock.Now, 1);
        return Task.FromResult(pushes.Count <= PushesPerMinute);
    }

    // Not awaited: a connection on a dead machine must not hold up questions about this user.
    public Task Push(byte[] notice)
    {
        Live.ForEach(connection => connection.Ear.Push(notice).Ignore());
        return Task.CompletedTask;
    }

    private sealed record Connection(bool IsInRoom, double ReportedAt, IPushObserver Ear);
}
