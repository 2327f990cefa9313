using Orleans.Placement;

namespace Pexlor.Server;

[PreferLocalPlacement]
public sealed class UserGrain : Grain, IUserGrain
{
    /// <summary>A connection on a machine that died says no goodbye.</summary>
    public const double LapseSeconds = 30;

    private readonly Dictionary<Guid, (bool IsInRoom, double ReportedAt)> connections = [];

    public Task Report(Guid connection, bool isInRoom)
    {
        connections[connection] = (isInRoom, ServerClock.Now);
        return Task.CompletedTask;
    }

    public Task Forget(Guid connection)
    {
        connections.Remove(connection);
        return Task.CompletedTask;
    }

    public Task<(bool IsOnline, bool IsInRoom)> Look()
    {
        var live = connections.Values.Where(connection => ServerClock.Now - connection.ReportedAt < LapseSeconds).ToList();
        return Task.FromResult((live.Count > 0, live.Exists(connection => connection.IsInRoom)));
    }
}
