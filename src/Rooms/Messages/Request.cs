/*
 * Defines what a client asks of the service and how each request is laid out in bytes. ToBytes
 * writes a kind byte, the fields and last the Number; Read takes them back in that order and also
 * checks ranges and length. RoomClient.Send runs its own bytes through Read before they leave, so
 * a rule made stricter here also makes sends throw at the client. Sends that must survive a drop
 * get a Number and are kept as bytes until a Pong reports it as applied.
 */
namespace Pexlor.Rooms;

/// <summary>What a client says to the service. The first byte on the line tells the kind; those numbers never change.</summary>
public abstract record Request
{
    /// <summary>Counts the sends that must survive a drop, from 1; the room applies each number once. 0 for all others.</summary>
    public int Number { get; init; }

    /// <summary>Null for anything that is not exactly one sound request.</summary>
    public static Request? Read(byte[] message)
    {
        var wire = new WireReader(message);
        // The order of the arguments is the order on the line and must match ToBytes. Create takes
        // an empty name as well as a valid one, and a random join must ask for 1 to
        // RoomLimits.Seats places.
        Request? request = wire.Byte() switch
        {
            1 => new Ping(wire.Time()),
            2 => new JoinRandom(wire.Int(), wire.Guest(), wire.RoomName(), wire.Checked(wire.Int(), size => size is >= 1 and <= RoomLimits.Seats), wire.Filter()),
            3 => new Create(wire.Int(), wire.Guest(), wire.Checked(wire.Text(), name => name.Length == 0 || RoomNames.IsValid(name)), wire.Options()),
            4 => new Join(wire.Int(), wire.Guest(), wire.RoomName()),
            5 => new Rejoin(wire.Int(), wire.RoomName(), wire.Int()),
            6 => new Leave(),
            7 => new RaiseEvent(wire.Byte(), wire.Values(), wire.Bool(), wire.Bool()),
            8 => new Call(wire.Name(), wire.Values(), wire.Bool()),
            9 => new RemoveCalls(),
            10 => new WritePlayer(wire.Properties()),
            11 => new WriteRoom(wire.Properties()),
            12 => new CloseRoom(),
            13 => new ClaimMaster(),
            14 => new Spawn(wire.Object()),
            15 => new Despawn(wire.Int()),
            16 => new FindFriends(wire.List(RoomLimits.PresenceIds, wire.Name)),
            _ => null,
        };
        // Stands behind the fields of every kind, so it can be read only once the switch has
        // consumed them.
        var number = wire.Int();
        // Only an unbuffered call is measured against PictureBytes; a buffered one, like all other
        // kinds, has to keep within MessageBytes.
        var longest = request is Call { IsBuffered: false } ? RoomLimits.PictureBytes : RoomLimits.MessageBytes;
        return request is not null && wire.IsWhole && number >= 0 && message.Length <= longest ? request with { Number = number } : null;
    }

    public byte[] ToBytes()
    {
        var wire = new WireWriter();
        // The number is part of the bytes, so it must be set before this is called. RoomClient
        // does so on a copy made with "with", and the request passed in keeps its own.
        return (this switch
        {
            Ping it => wire.Byte(1).Double(it.SentAt),
            JoinRandom it => wire.Byte(2).Int(it.Ticket).Guest(it.Guest).Text(it.Lobby).Int(it.Size).Text(it.Filter.ToString()),
            Create it => wire.Byte(3).Int(it.Ticket).Guest(it.Guest).Text(it.Name).Options(it.Options),
            Join it => wire.Byte(4).Int(it.Ticket).Guest(it.Guest).Text(it.Name),
            Rejoin it => wire.Byte(5).Int(it.Ticket).Text(it.Name).Int(it.Actor),
            Leave => wire.Byte(6),
            RaiseEvent it => wire.Byte(7).Byte(it.Code).Values(it.Values).Bool(it.IsForAll).Bool(it.IsCached),
            Call it => wire.Byte(8).Text(it.Name).Values(it.Values).Bool(it.IsBuffered),
            RemoveCalls => wire.Byte(9),
            WritePlayer it => wire.Byte(10).Properties(it.Properties),
            WriteRoom it => wire.Byte(11).Properties(it.Properties),
            CloseRoom => wire.Byte(12),
            ClaimMaster => wire.Byte(13),
            Spawn it => wire.Byte(14).Object(it.Object),
            Despawn it => wire.Byte(15).Int(it.ViewId),
            FindFriends it => wire.Byte(16).List(it.UserIds, wire.Text),
            _ => throw new NotSupportedException(GetType().Name),
        }).Int(Number).ToArray();
    }

    /// <summary>
    /// SentAt is the client's own time and comes back in the Pong. A round trip asked for at 10.0
    /// is ended by a ping sent at 10.1, but not by one sent at 10.0, because the comparison is
    /// strict.
    /// </summary>
    public sealed record Ping(double SentAt) : Request;

    /// <summary>Any wish for a seat. The answer repeats the ticket, so that one to an abandoned wish is known as such.</summary>
    public abstract record Entry(int Ticket) : Request;

    public sealed record JoinRandom(int Ticket, Guest Guest, string Lobby, int Size, LevelFilter Filter) : Entry(Ticket);

    /// <param name="Name">Empty lets the service choose.</param>
    public sealed record Create(int Ticket, Guest Guest, string Name, RoomOptions Options) : Entry(Ticket);

    public sealed record Join(int Ticket, Guest Guest, string Name) : Entry(Ticket);

    /// <summary>
    /// Sent on the Welcome of a new line while the client is rejoining, with a fresh ticket and the
    /// actor number of the seat it held.
    /// </summary>
    public sealed record Rejoin(int Ticket, string Name, int Actor) : Entry(Ticket);

    public sealed record Leave : Request;

    /// <summary>
    /// The client numbers it only when IsCached is set; an uncached one raised during a drop is not
    /// sent later.
    /// </summary>
    public sealed record RaiseEvent(byte Code, object[] Values, bool IsForAll, bool IsCached) : Request;

    public sealed record Call(string Name, object[] Values, bool IsBuffered) : Request;

    public sealed record RemoveCalls : Request;

    /// <summary>
    /// Carries just the written keys. The client merges them into its own properties first and
    /// sends only if that succeeds.
    /// </summary>
    public sealed record WritePlayer(IReadOnlyDictionary<string, object> Properties) : Request;

    public sealed record WriteRoom(IReadOnlyDictionary<string, object> Properties) : Request;

    public sealed record CloseRoom : Request;

    /// <summary>
    /// Goes without a number, so a claim made during a drop is not kept for the rejoin.
    /// </summary>
    public sealed record ClaimMaster : Request;

    /// <summary>
    /// The client picks the view id: actor * IdsPerActor plus a counter that runs from 1 to
    /// IdsPerActor - 1 and then starts again. With the counter at 0, actor 2 gets 2 * IdsPerActor +
    /// 1.
    /// </summary>
    public sealed record Spawn(RoomObject Object) : Request;

    public sealed record Despawn(int ViewId) : Request;

    /// <summary>
    /// The client drops overlong ids and cuts the list to PresenceIds, the limit Read gives for it.
    /// </summary>
    public sealed record FindFriends(string[] UserIds) : Request;
}
