namespace Pexlor.Rooms;

// Talking in a room. Outside one, sends do nothing; during a drop, those that the room would keep wait for the rejoin.
public sealed partial class RoomClient
{
    private readonly Queue<(int Number, byte[] Message)> unacknowledged = new();
    private readonly Queue<(double AskedAt, Action Then)> roundTrips = new();
    private int lastNumber;
    private int lastObject;

    /// <summary>Somebody has come, or come back.</summary>
    public event Action<RoomPlayer>? PlayerEntered;

    /// <summary>At a drop, with <see cref="RoomPlayer.IsInactive"/> set; and without it when the seat is gone for good.</summary>
    public event Action<RoomPlayer>? PlayerLeft;

    public event Action? MasterChanged;

    public event Action<Notice.Event>? EventReceived;

    public event Action<Notice.Call>? CallReceived;

    /// <summary>Carries every key that was written, changed or not.</summary>
    public event Action<IReadOnlyDictionary<string, object>>? RoomPropertiesChanged;

    /// <inheritdoc cref="RoomPropertiesChanged"/>
    public event Action<RoomPlayer, IReadOnlyDictionary<string, object>>? PlayerPropertiesChanged;

    public event Action<RoomObject>? ObjectCreated;

    public event Action<RoomObject>? ObjectDestroyed;

    /// <summary>Values are bool, byte, int, float, double, text or bytes, and keep their kind. A cached event is replayed to whoever joins later.</summary>
    public void RaiseEvent(byte code, object[] values, bool toAll = false, bool cached = false)
    {
        if (!IsOffline)
        {
            Send(new Request.RaiseEvent(code, values, toAll, cached), mustArrive: cached);
        }
        else if (toAll && InRoom && Room is { } room)
        {
            EventReceived?.Invoke(new Notice.Event(room.Me.Actor, code, values));
        }
    }

    /// <summary>Calls the others by name. A buffered call is replayed to whoever joins later.</summary>
    public void Call(string name, object value, bool buffered = false) => Send(new Request.Call(name, [value], buffered), mustArrive: buffered);

    /// <summary>Takes this player's buffered calls out of the replay.</summary>
    public void RemoveCalls() => Send(new Request.RemoveCalls(), mustArrive: true);

    public void SetProperties(IReadOnlyDictionary<string, object> written)
    {
        if (ownProperties.TryMerge(written))
        {
            Send(new Request.WritePlayer(written), mustArrive: true);
        }
    }

    /// <summary>The room takes this only from its master.</summary>
    public void SetRoomProperties(IReadOnlyDictionary<string, object> written) => Send(new Request.WriteRoom(written), mustArrive: true);

    /// <summary>Keeps newcomers out. The room takes this only from its master.</summary>
    public void CloseRoom() => Send(new Request.CloseRoom(), mustArrive: true);

    public void ClaimMaster() => Send(new Request.ClaimMaster(), mustArrive: false);

    /// <summary>Has everybody, this player too, told by <see cref="ObjectCreated"/>. Gives the view id, or 0 outside a room.</summary>
    public int Spawn(string template, bool kept = false)
    {
        if (Room is not { } room)
        {
            return 0;
        }

        lastObject = lastObject % (RoomObject.IdsPerActor - 1) + 1;
        var item = new RoomObject(room.Me.Actor * RoomObject.IdsPerActor + lastObject, template, kept);
        Send(new Request.Spawn(item), mustArrive: kept);
        return item.ViewId;
    }

    /// <summary>For the object's owner; a kept one may also be removed by the master.</summary>
    public void Despawn(int viewId) => Send(new Request.Despawn(viewId), mustArrive: true);

    /// <summary>
    /// Calls back once the room has all that was sent so far, and this client has heard all that the room knew by then. That may be after a rejoin;
    /// if the seat is lost first, it is never.
    /// </summary>
    public void AfterRoundTrip(Action then)
    {
        if (Room is null || IsOffline)
        {
            pending.Enqueue(then);
            return;
        }

        roundTrips.Enqueue((now, then));
        pingedAt = 0;
    }

    private void EndRoundTrips(double pingSentAt)
    {
        while (roundTrips.TryPeek(out var oldest) && oldest.AskedAt < pingSentAt)
        {
            pending.Enqueue(roundTrips.Dequeue().Then);
        }
    }

    private void Send(Request request, bool mustArrive)
    {
        if (Room is not { } room)
        {
            return;
        }

        var message = (mustArrive ? request with { Number = lastNumber + 1 } : request).ToBytes();
        if (Request.Read(message) is null || (message.Length > RoomLimits.MessageBytes && !room.Options.IsForFriends))
        {
            throw new ArgumentException($"The room would hang up on this {request.GetType().Name} of {message.Length} bytes.", nameof(request));
        }

        if (mustArrive)
        {
            unacknowledged.Enqueue((++lastNumber, message));
        }

        if (InRoom)
        {
            Present.Send(message);
        }
    }

    private void Acknowledge(int applied)
    {
        while (unacknowledged.TryPeek(out var oldest) && oldest.Number <= applied)
        {
            unacknowledged.Dequeue();
        }
    }

    private void Hear(RoomView room, Notice notice)
    {
        switch (notice)
        {
            case Notice.Entered { Player: var told }:
                var player = room.Player(told.Actor);
                if (player is null)
                {
                    room.Seated.Add(player = told);
                }

                player.IsInactive = false;
                PlayerEntered?.Invoke(player);
                break;
            case Notice.Left left when room.Player(left.Actor) is { } leaver:
                leaver.IsInactive = left.MayReturn;
                if (!left.MayReturn)
                {
                    room.Seated.Remove(leaver);
                }

                PlayerLeft?.Invoke(leaver);
                break;
            case Notice.MasterChanged changed:
                room.MasterActor = changed.Actor;
                MasterChanged?.Invoke();
                break;
            case Notice.Event received:
                EventReceived?.Invoke(received);
                break;
            case Notice.Call call:
                CallReceived?.Invoke(call);
                break;
            case Notice.PlayerWritten written when room.Player(written.Actor) is { } writer && writer.TryWrite(written.Properties):
                PlayerPropertiesChanged?.Invoke(writer, written.Properties);
                break;
            case Notice.RoomWritten written when room.Table.TryMerge(written.Properties):
                RoomPropertiesChanged?.Invoke(written.Properties);
                break;
            case Notice.RoomClosed:
                room.IsOpen = false;
                break;
            case Notice.Spawned spawned:
                room.Things.Add(spawned.Object);
                ObjectCreated?.Invoke(spawned.Object);
                break;
            case Notice.Despawned despawned when room.Things.Find(item => item.ViewId == despawned.ViewId) is { } gone:
                room.Things.Remove(gone);
                ObjectDestroyed?.Invoke(gone);
                break;
        }
    }
}
