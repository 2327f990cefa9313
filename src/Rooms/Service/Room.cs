namespace Pexlor.Rooms;

/// <summary>
/// Every rule of a room. It has no thread and no clock: whoever holds it calls it one call at a time, passes the time in Unix seconds,
/// and calls <see cref="Tick"/> about once a second.
/// </summary>
public sealed partial class Room
{
    private readonly List<Seat> seats = [];
    private readonly string creatorId;
    private readonly double createdAt;
    private int lastActor;
    private int master;
    private bool isOpen = true;

    private Room(string name, RoomOptions options, string creatorId, double now)
    {
        Name = name;
        Options = options;
        this.creatorId = creatorId;
        createdAt = now;
        if (!options.IsForFriends)
        {
            properties[options.Property] = options.Level;
        }
    }

    public string Name { get; }

    public RoomOptions Options { get; }

    /// <summary>A room ends with its last seat, inactive ones counted.</summary>
    public bool IsOver => seats.Count == 0;

    /// <summary>What its lobby should know; no seat is free in a room that strangers must not be sent to.</summary>
    public RoomListing Listing => new(Name, Options.Level, createdAt,
        FreeSeats: isOpen && !IsOver && !Options.IsForFriends && seats.TrueForAll(seat => seat.Line is not null) ? Options.Size - seats.Count : 0);

    /// <summary>Opens a room with its creator as master. Null when the name is not one that this user may give to such a room.</summary>
    public static Room? Open(string name, Request.Create request, ISeatLine line, double now)
    {
        var isPublicName = name.StartsWith(RoomNames.PublicPrefix, StringComparison.Ordinal);
        if (request.Options.IsForFriends ? isPublicName || !name.StartsWith(line.UserId, StringComparison.Ordinal) : !isPublicName)
        {
            return null;
        }

        var room = new Room(name, request.Options, line.UserId, now);
        room.Seat(line, request.Ticket, request.Guest, now);
        return room;
    }

    /// <summary>Answers a wish for a seat in this room: null when the line has one now, and has been sent all that it needs.</summary>
    public Refusal? Enter(Request.Entry request, ISeatLine line, double now) => request switch
    {
        Request.Rejoin rejoin => Return(line, rejoin, now),
        Request.Join join => Admit(line, join.Ticket, join.Guest, now),
        Request.JoinRandom random when Suits(random) => Admit(line, random.Ticket, random.Guest, now),
        Request.JoinRandom => Refusal.NoMatch,
        _ => Refusal.NameTaken,
    };

    /// <summary>The connection has ended without a goodbye: the seat waits for its player.</summary>
    public void Drop(ISeatLine line, double now)
    {
        if (SeatOf(line) is { } seat)
        {
            Vacate(seat, mayReturn: true, now);
        }
    }

    /// <summary>Whether a line holds a seat, which it no longer does once it has left or was hung up.</summary>
    public bool Seats(ISeatLine line) => SeatOf(line) is not null;

    public void Tick(double now)
    {
        foreach (var seat in seats.ToArray())
        {
            if (seat.Line is not null && now - seat.Since > RoomLimits.RoomSilence)
            {
                HangUp(seat, now);
            }
            else if (seat.Line is null && now - seat.Since > RoomLimits.SeatSeconds)
            {
                Vacate(seat, mayReturn: false, now);
            }
        }
    }

    private Seat? SeatOf(ISeatLine line) => seats.Find(seat => seat.Line == line);

    // A lobby's offer may be stale, down to the name now being another room's.
    private bool Suits(Request.JoinRandom request) =>
        Listing.FreeSeats > 0 && Lobby.KeyOf(request) == Lobby.KeyOf(Options) && request.Filter.Admits(Options.Level);

    private Refusal? Admit(ISeatLine line, int ticket, Guest guest, double now)
    {
        var isInvited = !Options.IsForFriends || line.UserId == creatorId || Name == RoomNames.OfFriends(creatorId, line.UserId);
        Refusal? refusal = !isInvited || seats.Exists(seat => seat.Player.UserId == line.UserId) ? Refusal.NotAllowed
            : !isOpen ? Refusal.Closed
            : seats.Count >= Options.Size ? Refusal.Full
            : null;
        if (refusal is null)
        {
            Seat(line, ticket, guest, now);
        }

        return refusal;
    }

    private void Seat(ISeatLine line, int ticket, Guest guest, double now)
    {
        var seat = new Seat(new RoomPlayer(++lastActor, line.UserId, guest.NickName, guest.Properties));
        seats.Add(seat);
        Welcome(seat, line, ticket, now);
    }

    private Refusal? Return(ISeatLine line, Request.Rejoin request, double now)
    {
        if (seats.Find(seat => seat.Actor == request.Actor && seat.Player.UserId == line.UserId) is not { } seat)
        {
            return Refusal.NoSeat;
        }

        // The client may know of the drop before the room does. The others see the same either way.
        if (seat.Line is not null)
        {
            HangUp(seat, now);
        }

        Welcome(seat, line, request.Ticket, now);
        return null;
    }

    private void Welcome(Seat seat, ISeatLine line, int ticket, double now)
    {
        seat.Connect(line, now);
        if (!seats.Exists(other => other.Actor == master && other.Line is not null))
        {
            master = seat.Actor;
        }

        RoomPlayer[] players = [.. seats.Select(other => other.Player)];
        line.Send(new Notice.Joined(ticket, Name, Options, seat.Actor, players, properties) { Master = master, IsOpen = isOpen, Applied = seat.Applied }.ToBytes());
        Replay(seat, line);
        Tell(new Notice.Entered(seat.Player), except: seat);
    }

    private void HangUp(Seat seat, double now)
    {
        var line = seat.Line;
        Vacate(seat, mayReturn: true, now);
        line?.HangUp();
    }

    private void Vacate(Seat seat, bool mayReturn, double now)
    {
        seat.Connect(null, now);
        if (!mayReturn)
        {
            seats.Remove(seat);
        }

        // Whoever hears of the leaving already knows who leads now.
        if (master == seat.Actor && seats.Find(other => other.Line is not null) is { } heir)
        {
            Promote(heir);
        }

        Tell(new Notice.Left(seat.Actor, mayReturn));
        foreach (var item in objects.FindAll(item => item.Owner == seat.Actor && !item.IsKept))
        {
            Despawn(item);
        }
    }

    private void Promote(Seat seat)
    {
        master = seat.Actor;
        Tell(new Notice.MasterChanged(master));
    }

    private void Tell(Notice notice, Seat? except = null) => Tell(notice.ToBytes(), except);

    private void Tell(byte[] notice, Seat? except)
    {
        foreach (var seat in seats)
        {
            if (seat != except)
            {
                seat.Line?.Send(notice);
            }
        }
    }
}
