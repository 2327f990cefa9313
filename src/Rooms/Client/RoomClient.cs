namespace Pexlor.Rooms;

/// <summary>
/// One player's side of the room service, whatever line lies beneath. All its events are raised inside <see cref="Update"/>, in the room's order,
/// never inside the call that caused them; only in offline mode does an event to all arrive inside its send.
/// </summary>
public sealed partial class RoomClient(IRoomLine line)
{
    // A new connection may need more than the second between two attempts.
    private const double LongestAttempt = 3;

    private readonly Queue<Action> pending = new();
    private readonly NetworkClock clock = new();
    private IRoomLine? offlineLine;
    private double now;
    private double heardAt;
    private double pingedAt;
    private double openedAt;

    public event Action? Connected;

    /// <summary>Unless it was asked for, the seat waits for <see cref="Rejoin"/>. The attempts of a rejoin raise nothing.</summary>
    public event Action<DisconnectCause>? Disconnected;

    public event Action<IReadOnlyList<Presence>>? FriendsFound;

    public event Action<Notice.Push>? Pushed;

    /// <summary>The way to the service. Setting another ends the connection.</summary>
    public IRoomLine Line
    {
        get;
        set
        {
            Disconnect();
            leaving = null;
            field = value;
        }
    } = line;

    public ClientState State { get; private set; }

    /// <summary>Connected and ready, in a room or not.</summary>
    public bool IsReady => State is ClientState.Connected or ClientState.Joining or ClientState.InRoom;

    public bool IsOffline => offlineLine is not null;

    /// <summary>Given by the service; empty before the first connection.</summary>
    public string UserId { get; private set; } = "";

    /// <summary>Unix seconds by the service's clock. It never goes back, runs on through a drop, and is 0 before the first connection.</summary>
    public double NetworkTime => clock.Now;

    /// <summary>The network time at which the service last answered.</summary>
    public double LastAcknowledged { get; private set; }

    private IRoomLine Present => offlineLine ?? Line;

    /// <summary>Does nothing while there is a connection or one is being made. A seat that waits is given up.</summary>
    public void Connect()
    {
        if (State == ClientState.Disconnected)
        {
            LeaveRoom();
            State = ClientState.Connecting;
            OpenLine();
        }
    }

    /// <summary>Ends the connection, a rejoin or offline mode, and frees the seat.</summary>
    public void Disconnect()
    {
        LeaveRoom();
        if (State != ClientState.Disconnected)
        {
            Present.Close();
            offlineLine = null;
            State = ClientState.Disconnected;
            pending.Enqueue(() => Disconnected?.Invoke(DisconnectCause.OwnRequest));
        }
    }

    /// <summary>Connects to a service of its own, where a random join opens a room with this player as master. <see cref="Disconnect"/> ends it.</summary>
    public void GoOffline()
    {
        Disconnect();
        offlineLine = OwnService();
        Connect();
    }

    /// <summary>For the last one in a room: goes on in it offline, with all that is there, and frees the seat. False while anybody else may come back.</summary>
    public bool StayAlone()
    {
        if (!InRoom || IsOffline || Room is not { Players.Count: 1 } room)
        {
            return false;
        }

        Present.Send(new Request.Leave().ToBytes());
        Present.Close();
        leaving = (room.Name, room.Me.Actor, now);
        offlineLine = OwnService();
        OpenLine();
        unacknowledged.Clear();
        while (roundTrips.TryDequeue(out var trip))
        {
            pending.Enqueue(trip.Then);
        }

        return true;
    }

    /// <summary>Asks who of these users is online; <see cref="FriendsFound"/> answers, for the first hundred.</summary>
    public void FindFriends(IEnumerable<string> userIds)
    {
        if (IsReady)
        {
            Present.Send(new Request.FindFriends([.. userIds.Where(id => id.Length <= RoomLimits.NameLength).Take(RoomLimits.PresenceIds)]).ToBytes());
        }
    }

    /// <summary>Delivers what has arrived and keeps the line alive. Call it every frame, with Unix seconds that never jump back.</summary>
    public void Update(double localTime)
    {
        if (now == 0)
        {
            heardAt = openedAt = localTime;
        }

        now = localTime;
        clock.Advance(now);

        // Read first: a line that breaks just now may still hold the last word of the match.
        var wasBroken = State != ClientState.Disconnected && Present.IsBroken;
        var opened = openedAt;
        while (DeliverNext())
        {
        }

        if (State == ClientState.Rejoining)
        {
            KeepTrying();
        }
        else if (IsOffline)
        {
            LastAcknowledged = NetworkTime;
        }
        else if (State != ClientState.Disconnected)
        {
            Watch(wasBroken && opened == openedAt);
        }
    }

    private LocalLine OwnService()
    {
        // Its clock stands still, so that no pause of the game can cost the seat.
        var time = NetworkTime > 0 ? NetworkTime : now;
        return new LocalRooms(() => time).LineFor(UserId.Length > 0 ? UserId : "offline");
    }

    private bool DeliverNext()
    {
        if (pending.TryDequeue(out var callback))
        {
            callback();
            return true;
        }

        if (State == ClientState.Disconnected || Present.Receive() is not { } message)
        {
            return false;
        }

        if (Notice.Read(message) is { } notice)
        {
            heardAt = now;
            Take(notice);
        }

        return true;
    }

    private void Take(Notice notice)
    {
        switch (notice)
        {
            case Notice.Welcome when State == ClientState.Rejoining && Room is { } room:
                Present.Send(new Request.Rejoin(++ticket, room.Name, room.Me.Actor).ToBytes());
                break;
            case Notice.Welcome welcome when State == ClientState.Connecting:
                UserId = welcome.UserId;
                clock.Begin(welcome.Time, now);
                LastAcknowledged = NetworkTime;
                State = ClientState.Connected;
                FreeLeftSeat();
                Connected?.Invoke();
                break;
            case Notice.Pong pong:
                clock.Hear(pong.Time, pong.SentAt, now);
                LastAcknowledged = NetworkTime;
                leaving = pong.SentAt > leaving?.At ? null : leaving;
                if (InRoom)
                {
                    Acknowledge(pong.Applied);
                    EndRoundTrips(pong.SentAt);
                }

                break;
            case Notice.Friends friends:
                FriendsFound?.Invoke(friends.Users);
                break;
            case Notice.Push push:
                Pushed?.Invoke(push);
                break;
            case Notice.Joined joined when IsAwaited(joined.Ticket):
                TakeSeat(joined);
                break;
            case Notice.Refused refused when IsAwaited(refused.Ticket):
                ForgetRoom();
                State = ClientState.Connected;
                JoinFailed?.Invoke(joining, refused.Why);
                break;
            case not null when State == ClientState.InRoom && Room is { } room:
                Hear(room, notice);
                break;
        }
    }

    private void OpenLine()
    {
        heardAt = openedAt = now;
        Present.Open();
    }

    private void Watch(bool isBroken)
    {
        if (isBroken || now - heardAt > RoomLimits.ClientSilence)
        {
            Lose(State == ClientState.Connecting ? DisconnectCause.ConnectFailed : isBroken ? DisconnectCause.BrokenLine : DisconnectCause.TimedOut);
        }
        else if (IsReady && now - pingedAt >= RoomLimits.PingSeconds)
        {
            // A ping of the very moment in which a round trip was asked for does not end it, so another follows.
            pingedAt = roundTrips.Any(trip => trip.AskedAt == now) ? 0 : now;
            Present.Send(new Request.Ping(now).ToBytes());
        }
    }

    private void Lose(DisconnectCause cause)
    {
        Present.Close();
        State = ClientState.Disconnected;
        if (Room is { } room)
        {
            room.Me.IsInactive = true;
            DestroyCopies(room);
        }

        pending.Enqueue(() => Disconnected?.Invoke(cause));
        while (pending.TryDequeue(out var callback))
        {
            callback();
        }
    }

    private void KeepTrying()
    {
        if (Present.IsBroken ? now - openedAt >= RoomLimits.PingSeconds : now - heardAt >= LongestAttempt)
        {
            OpenLine();
        }
    }
}
