/*
 * Keeps rooms, lobbies and connections in memory and routes requests between them. Receive answers
 * what needs no room, passes the rest to the sender's room, or lets the sender enter one; Tick,
 * driven by polling lines, moves time on. Whatever may have changed a room is followed by Review,
 * which retires ended rooms and refreshes the lobby. All state is unguarded, so calls must not
 * overlap.
 */
namespace Pexlor.Rooms;

/// <summary>The room service inside the process, without socket or thread. It does its work in the calls of its lines.</summary>
/// <param name="clock">Unix seconds.</param>
public sealed class LocalRooms(Func<double> clock)
{
    private readonly Dictionary<string, Room> rooms = [];
    /// <summary>
    /// When each room ended, by name. Enter uses it to tell a late rejoin from a room that was
    /// never known.
    /// </summary>
    private readonly Dictionary<string, double> endedAt = [];
    private readonly Dictionary<string, Lobby> lobbies = [];
    private readonly List<LocalConnection> connections = [];
    private double lastTick;

    public int RoomCount => rooms.Count;

    /// <summary>A line for a client. The user id is taken on trust, and must have no "_".</summary>
    public LocalLine LineFor(string userId) => new(this, userId);

    /// <summary>The relay: hands a message to every line of its recipient.</summary>
    public void Push(string senderId, PushMessage message) =>
        connections.FindAll(connection => connection.UserId == message.To).ForEach(connection => connection.Send(message.From(senderId).ToBytes()));

    internal LocalConnection Connect(LocalLine line)
    {
        var connection = new LocalConnection(line);
        connections.Add(connection);
        // The welcome is queued before the line can send a request, so it comes ahead of all
        // answers.
        connection.Send(new Notice.Welcome(line.UserId, clock()).ToBytes());
        return connection;
    }

    internal void Disconnect(LocalConnection connection)
    {
        connections.Remove(connection);
        if (connection.Room is { } room)
        {
            // Before HangUp, which clears Room. Drop keeps the seat for a return, and does nothing
            // if the room has already taken it from this line.
            room.Drop(connection, clock());
            Review(room);
        }

        connection.HangUp();
    }

    internal void Tick()
    {
        var now = clock();
        // Each poll of each line ends up here, so the work is done at most four times a second.
        // After a tick at 100.0, a call at 100.2 returns at once.
        if (now - lastTick < 0.25)
        {
            return;
        }

        lastTick = now;
        // A room hangs up a connection without telling this list; such connections are swept out
        // here.
        connections.RemoveAll(connection => connection.IsEnded);
        foreach (var (name, ended) in endedAt)
        {
            if (now - ended > RoomLimits.RememberedSeconds)
            {
                endedAt.Remove(name);
            }
        }

        foreach (var room in rooms.Values.ToArray())
        {
            room.Tick(now);
            // The repeated report keeps an open room in its lobby, which drops entries older than
            // three seconds.
            Review(room);
        }
    }

    internal void Receive(LocalConnection from, byte[] message)
    {
        var request = Request.Read(message);
        // Comes before the room branch, so it works with or without a seat. It does not reach the
        // room, and so does not count there as a sign of life.
        if (request is Request.FindFriends find)
        {
            from.Send(new Notice.Friends([.. find.UserIds.Select(PresenceOf)]).ToBytes());
        }
        else if (from.Room is { } room)
        {
            // Set before the room sees the message: the room may hang up, which clears Room, and a
            // later assignment would bring it back.
            from.Room = request is Request.Leave ? null : room;
            room.Receive(from, message, clock());
            Review(room);
        }
        else if (request is Request.Ping ping)
        {
            from.Send(new Notice.Pong(ping.SentAt, clock(), 0).ToBytes());
        }
        else if (request is Request.Entry entry && Enter(from, entry) is { } refusal)
        {
            from.Send(new Notice.Refused(entry.Ticket, refusal).ToBytes());
        }
        else if (request is null)
        {
            Disconnect(from);
        }
    }

    private Presence PresenceOf(string userId)
    {
        var theirs = connections.FindAll(connection => connection.UserId == userId && !connection.IsEnded);
        return new(userId, theirs.Count > 0, theirs.Exists(connection => connection.Room is not null));
    }

    private Refusal? Enter(LocalConnection from, Request.Entry entry) => entry switch
    {
        Request.Create create => Create(from, create, create.Name.Length > 0 ? create.Name : RoomNames.NewPublic()),
        Request.Join join => Enter(from, entry, join.Name),
        Request.Rejoin rejoin => Enter(from, entry, rejoin.Name),
        _ => JoinRandom(from, (Request.JoinRandom)entry),
    };

    private Refusal? Create(LocalConnection from, Request.Create request, string name)
    {
        // Checked before Room.Open, which already seats the creator and sends Joined.
        if (rooms.ContainsKey(name))
        {
            return Refusal.NameTaken;
        }

        if (Room.Open(name, request, from, clock()) is not { } room)
        {
            return Refusal.NotAllowed;
        }

        from.Room = rooms[name] = room;
        Review(room);
        return null;
    }

    private Refusal? JoinRandom(LocalConnection from, Request.JoinRandom request)
    {
        var lobby = lobbies.GetValueOrDefault(Lobby.KeyOf(request));
        // Each name that refused goes into tried, so the next offer is another room. If two rooms
        // suit and both refuse, the third offer is null and the result is NoMatch. A lobby that
        // nobody has reported to ends the loop at once.
        for (List<string> tried = []; tried.Count < Lobby.Offers && lobby?.Offer(request.Filter, tried, clock()) is { } name; tried.Add(name))
        {
            if (Enter(from, request, name) is null)
            {
                return null;
            }
        }

        return Refusal.NoMatch;
    }

    private Refusal? Enter(LocalConnection from, Request.Entry entry, string name)
    {
        if (!rooms.TryGetValue(name, out var room))
        {
            // Only a rejoin learns that the room has ended, and only while the name is remembered;
            // a plain join gets NoSuchRoom.
            return entry is Request.Rejoin && endedAt.ContainsKey(name) ? Refusal.NoSeat : Refusal.NoSuchRoom;
        }

        var refusal = room.Enter(entry, from, clock());
        from.Room = refusal is null ? room : null;
        // Also after a refusal: Offer has lowered the free seats in the lobby's entry, and this
        // report puts the room's own count back.
        Review(room);
        return refusal;
    }

    private void Review(Room room)
    {
        // The comparison matters because a connection may still point to an ended room whose name
        // a newer one has taken; that one must stay.
        if (room.IsOver && rooms.GetValueOrDefault(room.Name) == room)
        {
            rooms.Remove(room.Name);
            endedAt[room.Name] = clock();
        }

        var key = Lobby.KeyOf(room.Options);
        (lobbies.GetValueOrDefault(key) ?? (lobbies[key] = new())).Report(room.Listing, clock());
    }
}
