/*
 * Defines what the service tells a client and how each message is laid out in bytes. ToBytes
 * writes a kind byte and then the fields; Read takes the same fields back in the same order and
 * builds the matching record. Nothing in either switch names a field on the line, so a change to
 * one must be made at the same place in the other. RoomClient reads each message it receives this
 * way and acts on the record, mostly by updating its RoomView and then raising an event.
 */
namespace Pexlor.Rooms;

/// <summary>What the service says to a client. The first byte on the line tells the kind; those numbers never change.</summary>
public abstract record Notice
{
    /// <summary>Null for anything that is not exactly one sound notice.</summary>
    public static Notice? Read(byte[] message)
    {
        var wire = new WireReader(message);
        // C# evaluates arguments from left to right and an initializer after them, so the order
        // written here is the order on the line. For kind 4, Master, IsOpen and Applied are
        // therefore read after the properties.
        Notice? notice = wire.Byte() switch
        {
            1 => new Welcome(wire.Name(), wire.Time()),
            2 => new Pong(wire.Time(), wire.Time(), wire.Int()),
            3 => new Refused(wire.Int(), wire.Checked((Refusal)wire.Byte(), Enum.IsDefined)),
            4 => new Joined(wire.Int(), wire.RoomName(), wire.Options(), wire.Int(), wire.List(RoomLimits.Seats, wire.Player), wire.Properties())
            {
                Master = wire.Int(),
                IsOpen = wire.Bool(),
                Applied = wire.Int(),
            },
            5 => new Entered(wire.Player()),
            6 => new Left(wire.Int(), wire.Bool()),
            7 => new Event(wire.Int(), wire.Byte(), wire.Values()),
            8 => new Call(wire.Int(), wire.Name(), wire.Values()),
            9 => new PlayerWritten(wire.Int(), wire.Properties()),
            10 => new RoomWritten(wire.Properties()),
            11 => new RoomClosed(),
            12 => new MasterChanged(wire.Int()),
            13 => new Spawned(wire.Object()),
            14 => new Despawned(wire.Int()),
            15 => new Friends(wire.List(RoomLimits.PresenceIds, () => new Presence(wire.Name(), wire.Bool(), wire.Bool()))),
            16 => new Push(wire.Name(), wire.Text(), wire.Text(), wire.Text()),
            _ => null,
        };
        // The record is built before the message is known to be sound, so this test has to follow
        // the last field. RoomClient skips a null and does not count it as having heard from the
        // service.
        return wire.IsWhole ? notice : null;
    }

    public byte[] ToBytes()
    {
        var wire = new WireWriter();
        // The list callbacks write to the same writer as the chain around them, which puts the
        // items between the neighbouring fields. A new kind without an arm here throws; without
        // one in Read it is dropped as null.
        return (this switch
        {
            Welcome it => wire.Byte(1).Text(it.UserId).Double(it.Time),
            Pong it => wire.Byte(2).Double(it.SentAt).Double(it.Time).Int(it.Applied),
            Refused it => wire.Byte(3).Int(it.Ticket).Byte((byte)it.Why),
            Joined it => wire.Byte(4).Int(it.Ticket).Text(it.Name).Options(it.Options).Int(it.Actor).List(it.Players, wire.Player)
                .Properties(it.Properties).Int(it.Master).Bool(it.IsOpen).Int(it.Applied),
            Entered it => wire.Byte(5).Player(it.Player),
            Left it => wire.Byte(6).Int(it.Actor).Bool(it.MayReturn),
            Event it => wire.Byte(7).Int(it.Sender).Byte(it.Code).Values(it.Values),
            Call it => wire.Byte(8).Int(it.Sender).Text(it.Name).Values(it.Values),
            PlayerWritten it => wire.Byte(9).Int(it.Actor).Properties(it.Properties),
            RoomWritten it => wire.Byte(10).Properties(it.Properties),
            RoomClosed => wire.Byte(11),
            MasterChanged it => wire.Byte(12).Int(it.Actor),
            Spawned it => wire.Byte(13).Object(it.Object),
            Despawned it => wire.Byte(14).Int(it.ViewId),
            Friends it => wire.Byte(15).List(it.Users, user => wire.Text(user.UserId).Bool(user.IsOnline).Bool(user.IsInRoom)),
            Push it => wire.Byte(16).Text(it.Sender).Text(it.Title).Text(it.Body).Text(it.Data),
            _ => throw new NotSupportedException(GetType().Name),
        }).ToArray();
    }

    /// <summary>The first word on every new line.</summary>
    public sealed record Welcome(string UserId, double Time) : Notice;

    /// <param name="Applied">The highest <see cref="Request.Number"/> that the room has from this seat.</param>
    public sealed record Pong(double SentAt, double Time, int Applied) : Notice;

    /// <summary>
    /// Heeded only while its ticket is awaited; the client then forgets the room, is Connected
    /// again and raises JoinFailed.
    /// </summary>
    public sealed record Refused(int Ticket, Refusal Why) : Notice;

    public sealed record Joined(int Ticket, string Name, RoomOptions Options, int Actor, RoomPlayer[] Players, IReadOnlyDictionary<string, object> Properties) : Notice
    {
        /// <summary>
        /// An actor number. RoomView looks it up among the seated players, and its Master is null
        /// if nobody there has it.
        /// </summary>
        public int Master { get; init; }

        public bool IsOpen { get; init; }

        /// <inheritdoc cref="Pong.Applied"/>
        public int Applied { get; init; }
    }

    /// <summary>
    /// If the actor is already seated, the client keeps the player object it has and only clears
    /// IsInactive; otherwise this Player takes the seat.
    /// </summary>
    public sealed record Entered(RoomPlayer Player) : Notice;

    /// <summary>
    /// With MayReturn the player stays seated but inactive; without it the seat is removed. An
    /// actor the client does not know is ignored.
    /// </summary>
    public sealed record Left(int Actor, bool MayReturn) : Notice;

    /// <param name="Sender">An actor number, stamped by the room. In a replay that player may be gone.</param>
    public sealed record Event(int Sender, byte Code, object[] Values) : Notice;

    /// <inheritdoc cref="Event"/>
    public sealed record Call(int Sender, string Name, object[] Values) : Notice;

    /// <summary>
    /// Holds the written keys, not the whole table, and is ignored when the actor is not seated.
    /// </summary>
    public sealed record PlayerWritten(int Actor, IReadOnlyDictionary<string, object> Properties) : Notice;

    public sealed record RoomWritten(IReadOnlyDictionary<string, object> Properties) : Notice;

    public sealed record RoomClosed : Notice;

    /// <summary>
    /// The client stores the number before it raises its event, so a handler already sees the new
    /// master.
    /// </summary>
    public sealed record MasterChanged(int Actor) : Notice;

    /// <summary>
    /// Reaches the spawner too: RoomClient.Spawn only sends, and the object joins the room's list
    /// when this arrives.
    /// </summary>
    public sealed record Spawned(RoomObject Object) : Notice;

    public sealed record Despawned(int ViewId) : Notice;

    public sealed record Friends(Presence[] Users) : Notice;

    /// <summary>A <see cref="PushMessage"/>, with the user id of its sender as the relay knows it.</summary>
    public sealed record Push(string Sender, string Title, string Body, string Data) : Notice;
}
