namespace Pexlor.Server;

public sealed class PresenceGrain : Grain, IPresenceGrain
{
    /// <summary>A connection on a machine that died says no goodbye.</summary>
    public const double LapseSeconds = 30;

    /// <summary>Enough to greet a hundred friends and send each a gift.</summary>
    public const int PushesPerMinute = 240;

    private const int Count = 64;
    private const double Minute = 60;

    private readonly Dictionary<string, User> users = [];
    private double tidiedAt;

    /// <summary>Which of the grains has a user. The id must be one; see <see cref="RoomServer.IsUserId"/>.</summary>
    public static int KeyOf(string userId) => Convert.ToInt32(userId[..2], 16) % Count;

    public Task Report(string userId, Guid connection, bool isInRoom, IPushObserver ear)
    {
        Tidy();
        if (!users.TryGetValue(userId, out var user))
        {
            users[userId] = user = new();
        }

        user.Connections[connection] = new(isInRoom, ServerClock.Now, ear);
        return Task.CompletedTask;
    }

    public Task Forget(string userId, Guid connection)
    {
        if (users.TryGetValue(userId, out var user))
        {
            user.Connections.Remove(connection);
            Drop(userId, user);
        }

        return Task.CompletedTask;
    }

    public Task<(bool IsOnline, bool IsInRoom)[]> Look(string[] userIds) => Task.FromResult(Array.ConvertAll(userIds, id =>
    {
        var live = LiveOf(id);
        return (live.Count > 0, live.Exists(connection => connection.IsInRoom));
    }));

    public Task<bool> CountPush(string userId)
    {
        if (LiveOf(userId).Count == 0)
        {
            return Task.FromResult(false);
        }

        var user = users[userId];
        (user.PushesSince, user.Pushes) = user.HasPushedOfLate ? (user.PushesSince, user.Pushes + 1) : (ServerClock.Now, 1);
        return Task.FromResult(user.Pushes <= PushesPerMinute);
    }

    // Not awaited: a connection on a dead machine must not hold up questions about anybody.
    public Task Push(string userId, byte[] notice)
    {
        LiveOf(userId).ForEach(connection => connection.Ear.Push(notice).Ignore());
        return Task.CompletedTask;
    }

    private List<Connection> LiveOf(string userId) => users.TryGetValue(userId, out var user) ? [.. user.Connections.Values.Where(connection => connection.IsLive)] : [];

    private void Tidy()
    {
        if (ServerClock.Now - tidiedAt < LapseSeconds)
        {
            return;
        }

        tidiedAt = ServerClock.Now;
        foreach (var (id, user) in users)
        {
            foreach (var (connection, _) in user.Connections.Where(entry => !entry.Value.IsLive))
            {
                user.Connections.Remove(connection);
            }

            Drop(id, user);
        }
    }

    // Whoever has sent messages stays for their minute, or a new line would begin a new count.
    private void Drop(string userId, User user)
    {
        if (user.Connections.Count == 0 && !user.HasPushedOfLate)
        {
            users.Remove(userId);
        }
    }

    private sealed record Connection(bool IsInRoom, double ReportedAt, IPushObserver Ear)
    {
        public bool IsLive => ServerClock.Now - ReportedAt < LapseSeconds;
    }

    private sealed class User
    {
        public Dictionary<Guid, Connection> Connections { get; } = [];

        public double PushesSince { get; set; }

        public int Pushes { get; set; }

        public bool HasPushedOfLate => ServerClock.Now - PushesSince < Minute;
    }
}
