/*
 * Handles the messages of seated players. Receive finds the seat, skips repeats and hands the
 * request to Apply, whose false means a broken rule and costs the sender the connection. Relay
 * passes events and calls on and may cache them; Replay gives objects and cache to whoever takes a
 * seat, after Joined. Seats, master and the open flag are shared with the rest of the class, which
 * also calls Despawn when an owner goes.
 */
namespace Pexlor.Rooms;

// What seated players say to each other, and what of it is kept for those who come later.
public sealed partial class Room
{
    private readonly Dictionary<string, object> properties = [];
    private readonly List<RoomObject> objects = [];
    /// <summary>
    /// Encoded notices in the order of sending, with what Forget and Replay need to select them.
    /// </summary>
    private readonly List<(int Sender, bool IsForSender, bool IsCall, byte[] Notice)> cache = [];
    /// <summary>
    /// The sum of the notice lengths in cache; it must change together with it.
    /// </summary>
    private int cachedBytes;

    /// <summary>Takes a message from a seated player. A malformed or excessive one ends that connection; a line without a seat is hung up.</summary>
    public void Receive(ISeatLine line, byte[] message, double now)
    {
        if (SeatOf(line) is not { } seat)
        {
            line.HangUp();
            return;
        }

        // Set before the message is judged, so even a repeated one postpones the drop for silence.
        seat.Since = now;
        // Too long a message is treated like an unreadable one: null, and then a hang-up. Friend
        // rooms have no such limit here.
        var request = message.Length <= RoomLimits.MessageBytes || Options.IsForFriends ? Request.Read(message) : null;
        // After a rejoin a client may send again what had already arrived. With Applied at 7,
        // number 7 is skipped and 8 is carried out. Requests numbered 0 are not checked for
        // repeats.
        if (request is { Number: > 0 } && request.Number <= seat.Applied)
        {
            return;
        }

        // Also for a refused one, or its sender would bring it again with every rejoin.
        seat.Applied = Math.Max(seat.Applied, request?.Number ?? 0);
        if (request is null || !Apply(seat, request, now))
        {
            HangUp(seat, now);
        }
    }

    /// <summary>
    /// A case whose condition fails falls through to the default and returns false, so a refused
    /// spawn or an overfull property table ends the connection.
    /// </summary>
    private bool Apply(Seat seat, Request request, double now)
    {
        switch (request)
        {
            case Request.Ping ping:
                seat.Line?.Send(new Notice.Pong(ping.SentAt, now, seat.Applied).ToBytes());
                return true;
            case Request.Leave:
                // The seat is removed for good, but the line stays connected and can enter another
                // room.
                Vacate(seat, mayReturn: false, now);
                return true;
            case Request.RaiseEvent sent:
                return Relay(seat, new Notice.Event(seat.Actor, sent.Code, sent.Values), sent.IsForAll, sent.IsCached);
            case Request.Call call:
                return Relay(seat, new Notice.Call(seat.Actor, call.Name, call.Values), isForSender: false, call.IsBuffered);
            case Request.RemoveCalls:
                Forget(seat, entry => entry.IsCall && entry.Sender == seat.Actor);
                return true;
            case Request.WritePlayer write when seat.Player.TryWrite(write.Properties):
                Tell(new Notice.PlayerWritten(seat.Actor, write.Properties));
                return true;

            // No offence: the role may have moved on while the message was under way.
            case Request.WriteRoom or Request.CloseRoom when seat.Actor != master:
                return true;
            // Only the master gets this far, as the case above has caught the others.
            case Request.WriteRoom write when properties.TryMerge(write.Properties):
                Tell(new Notice.RoomWritten(write.Properties));
                return true;
            case Request.CloseRoom:
                // Turns away new players and takes the room off its lobby; a rejoin does not look
                // at this flag.
                isOpen = false;
                Tell(new Notice.RoomClosed());
                return true;
            case Request.ClaimMaster:
                Promote(seat);
                return true;
            case Request.Spawn { Object: var item } when MaySpawn(seat, item):
                objects.Add(item);
                Tell(new Notice.Spawned(item));
                return true;
            case Request.Despawn despawn:
                // An owner may remove their own objects, and the master also kept ones of others.
                // An unknown id or a missing right is passed over without penalty, since the
                // object may just have gone.
                if (objects.Find(item => item.ViewId == despawn.ViewId) is { } found && (found.Owner == seat.Actor || (found.IsKept && seat.Actor == master)))
                {
                    Despawn(found);
                }

                return true;
            default:
                return false;
        }
    }

    private bool Relay(Seat sender, Notice notice, bool isForSender, bool isCached)
    {
        var bytes = notice.ToBytes();
        if (isCached)
        {
            // Checked before anything is sent: a message that does not fit reaches nobody, and its
            // sender is hung up.
            if (!MayCache(sender, bytes.Length))
            {
                return false;
            }

            sender.Cached++;
            sender.CachedBytes += bytes.Length;
            cachedBytes += bytes.Length;
            cache.Add((sender.Actor, isForSender, notice is Notice.Call, bytes));
        }

        Tell(bytes, except: isForSender ? null : sender);
        return true;
    }

    /// <summary>
    /// The predicate must match only this sender's entries, or the counts of the seat would no
    /// longer agree with the cache.
    /// </summary>
    private void Forget(Seat sender, Predicate<(int Sender, bool IsForSender, bool IsCall, byte[] Notice)> isOld)
    {
        // Summed before the removal, after which the lengths are gone. If entries of 100 and 50
        // bytes match, both byte totals fall by 150 and Cached by 2.
        var bytes = cache.Where(entry => isOld(entry)).Sum(entry => entry.Notice.Length);
        sender.Cached -= cache.RemoveAll(isOld);
        sender.CachedBytes -= bytes;
        cachedBytes -= bytes;
    }

    // Cached messages and kept objects outlive their seats, so the room as a whole has a limit too.
    private bool MayCache(Seat sender, int bytes) => sender.Cached < RoomLimits.CachedPerSeat
        && sender.CachedBytes + bytes <= RoomLimits.CachedBytesPerSeat
        && cache.Count < RoomLimits.CachedPerSeat * RoomLimits.Seats
        && cachedBytes + bytes <= RoomLimits.CachedBytesPerSeat * RoomLimits.Seats;

    /// <summary>
    /// The id itself names the owner: actor 3 may use 3000 to 3999. An id must be unused, and the
    /// limits are 16 objects for an owner and 128 for the room, including kept ones whose owner has
    /// left.
    /// </summary>
    private bool MaySpawn(Seat seat, RoomObject item) => item.Owner == seat.Actor
        && !objects.Exists(other => other.ViewId == item.ViewId)
        && objects.Count(other => other.Owner == seat.Actor) < RoomLimits.ObjectsPerSeat
        && objects.Count < RoomLimits.ObjectsPerSeat * RoomLimits.Seats;

    /// <summary>
    /// Changes the list, so a caller that loops must walk a copy, as Vacate does.
    /// </summary>
    private void Despawn(RoomObject item)
    {
        objects.Remove(item);
        Tell(new Notice.Despawned(item.ViewId));
    }

    private void Replay(Seat seat, ISeatLine line)
    {
        foreach (var item in objects)
        {
            line.Send(new Notice.Spawned(item).ToBytes());
        }

        // A returning player is spared their own messages unless these were meant for the sender
        // too. Their own calls are never replayed to them, because Apply relays calls with
        // isForSender false.
        foreach (var entry in cache.Where(entry => entry.IsForSender || entry.Sender != seat.Actor))
        {
            line.Send(entry.Notice);
        }
    }
}
