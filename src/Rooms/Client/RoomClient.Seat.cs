namespace Pexlor.Rooms;

// Entering a room, leaving it and coming back.
public sealed partial class RoomClient
{
    private readonly Dictionary<string, object> ownProperties = [];
    private int ticket;
    private JoinKind joining;

    /// <summary>A seat that was left, until the service is known to have heard of it. On a dead line nobody does, and the others would wait for this player.</summary>
    private (string Room, int Actor, double At)? leaving;

    /// <summary>Followed by the room's objects, then by its cached events and buffered calls in their first order, then by live traffic.</summary>
    public event Action<JoinKind>? Joined;

    public event Action<JoinKind, Refusal>? JoinFailed;

    /// <summary>This player has left, by their own wish.</summary>
    public event Action? LeftRoom;

    /// <summary>The room in which this player has a seat, also during a drop.</summary>
    public RoomView? Room { get; private set; }

    public bool InRoom => State == ClientState.InRoom;

    public bool IsMaster => InRoom && Room is { } room && room.MasterActor == room.Me.Actor;

    /// <summary>Told to the next room that is entered.</summary>
    public string NickName
    {
        get;
        set => field = value.Length > RoomLimits.NameLength ? value[..RoomLimits.NameLength] : value;
    } = "";

    /// <summary>This player's properties, which every room gets at the door.</summary>
    public IReadOnlyDictionary<string, object> Properties => ownProperties;

    private Guest AsGuest => new(NickName, ownProperties);

    /// <summary>Asks for the oldest open room of that lobby and size which passes the filter. Like all joins, false unless connected and in no room.</summary>
    public bool JoinRandomRoom(string lobby, int size, LevelFilter filter) => IsOffline
        ? CreateRoom(null, new RoomOptions(size, lobby, filter.Property, filter.From))
        : Ask(JoinKind.Random, next => new Request.JoinRandom(next, AsGuest, lobby, size, filter));

    /// <param name="name">See <see cref="RoomNames"/>; null lets the service choose.</param>
    public bool CreateRoom(string? name, RoomOptions options) => Ask(JoinKind.Create, next => new Request.Create(next, AsGuest, name ?? "", options));

    public bool JoinRoom(string name) => Ask(JoinKind.ByName, next => new Request.Join(next, AsGuest, name));

    /// <summary>After a drop: tries once a second until it is <see cref="Joined"/>, refused, or told to leave. False when no seat waits.</summary>
    public bool Rejoin()
    {
        if (State == ClientState.Disconnected && Room is not null)
        {
            State = ClientState.Rejoining;
            joining = JoinKind.Rejoin;
            OpenLine();
        }

        return State == ClientState.Rejoining;
    }

    /// <summary>Frees the seat at once, or gives up the wish for one.</summary>
    public void LeaveRoom()
    {
        if (State is ClientState.Joining or ClientState.InRoom or ClientState.Rejoining)
        {
            Present.Send(new Request.Leave().ToBytes());
            if (State == ClientState.Rejoining)
            {
                Present.Close();
            }

            State = State == ClientState.Rejoining ? ClientState.Disconnected : ClientState.Connected;
        }

        if (Room is { } room)
        {
            leaving = IsOffline ? leaving : (room.Name, room.Me.Actor, now);
            ForgetRoom();
            pending.Enqueue(() => LeftRoom?.Invoke());
        }
    }

    /// <summary>On a new connection: takes the seat once more, only to free it. Whoever had done so in time is refused, and nothing is lost.</summary>
    private void FreeLeftSeat()
    {
        if (leaving is { } seat && !IsOffline)
        {
            Present.Send(new Request.Rejoin(++ticket, seat.Room, seat.Actor).ToBytes());
            Present.Send(new Request.Leave().ToBytes());
            leaving = seat with { At = now };
        }
    }

    private bool Ask(JoinKind kind, Func<int, Request.Entry> request)
    {
        if (State != ClientState.Connected)
        {
            return false;
        }

        var message = request(++ticket).ToBytes();
        State = ClientState.Joining;
        joining = kind;
        if (Request.Read(message) is null)
        {
            // A name or a profile that no service would take is answered here, and costs no connection.
            var refusal = new Notice.Refused(ticket, Refusal.NotAllowed);
            pending.Enqueue(() => Take(refusal));
        }
        else
        {
            Present.Send(message);
        }

        return true;
    }

    private bool IsAwaited(int answered) => answered == ticket && State is ClientState.Joining or ClientState.Rejoining;

    private void TakeSeat(Notice.Joined joined)
    {
        if (Array.Find(joined.Players, player => player.Actor == joined.Actor) is not { } me)
        {
            return;
        }

        Room = new RoomView(joined, me);
        State = ClientState.InRoom;
        LastAcknowledged = NetworkTime;
        Acknowledge(joined.Applied);
        foreach (var (_, message) in unacknowledged)
        {
            Present.Send(message);
        }

        pingedAt = 0;
        Joined?.Invoke(joining);
    }

    private void ForgetRoom()
    {
        if (Room is { } room)
        {
            DestroyCopies(room);
        }

        Room = null;
        unacknowledged.Clear();
        roundTrips.Clear();
        lastNumber = lastObject = 0;
    }

    private void DestroyCopies(RoomView room)
    {
        foreach (var item in room.Things)
        {
            pending.Enqueue(() => ObjectDestroyed?.Invoke(item));
        }

        room.Things.Clear();
    }
}
