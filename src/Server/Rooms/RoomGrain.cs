using Orleans.Placement;

namespace Pexlor.Server;

/// <summary>Gives a <see cref="Room"/> its turns, its clock and its lines. Nothing is stored: a room ends with its machine.</summary>
[PreferLocalPlacement]
public sealed class RoomGrain : Grain, IRoomGrain
{
    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    private readonly Dictionary<Guid, GrainLine> lines = [];
    private Room? room;
    private IGrainTimer? timer;
    private int reportedSeats;
    private double? endedAt;

    /// <summary>A room has ended here a short while ago, and its players may still ask for their seats.</summary>
    private bool IsRemembered => ServerClock.Now - endedAt <= RoomLimits.RememberedSeconds;

    public async Task<Refusal?> Enter(Guid pass, string userId, ISeatObserver observer, byte[] request)
    {
        var line = new GrainLine(pass, userId, observer);
        var entry = (Request.Entry)Request.Read(request)!;
        var refusal = room?.Enter(entry, line, ServerClock.Now) ?? (room is null ? Open(entry, line) : null);
        if (refusal is null)
        {
            lines[pass] = line;
        }

        // Awaited here alone: whoever is told of a new room may count on the next searcher finding it.
        await Report().ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        Settle();
        if (refusal == Refusal.NoSuchRoom && !IsRemembered)
        {
            // Names can be invented without end.
            DeactivateOnIdle();
        }

        return refusal;
    }

    public Task<bool> Receive(Guid pass, byte[] message)
    {
        var isKnown = lines.TryGetValue(pass, out var line);
        if (isKnown)
        {
            room!.Receive(line!, message, ServerClock.Now);
        }

        Settle();
        return Task.FromResult(isKnown);
    }

    public Task Drop(Guid pass)
    {
        if (lines.TryGetValue(pass, out var line))
        {
            room!.Drop(line, ServerClock.Now);
        }

        Settle();
        return Task.CompletedTask;
    }

    private Refusal? Open(Request.Entry entry, GrainLine line)
    {
        if (entry is not Request.Create create)
        {
            return entry is Request.Rejoin && IsRemembered ? Refusal.NoSeat : Refusal.NoSuchRoom;
        }

        room = Room.Open(this.GetPrimaryKeyString(), create, line, ServerClock.Now);
        if (room is null)
        {
            return Refusal.NotAllowed;
        }

        timer = this.RegisterGrainTimer(Tick, new() { DueTime = Second, Period = Second, KeepAlive = true });
        return null;
    }

    private Task Tick()
    {
        room?.Tick(ServerClock.Now);
        Report().Ignore();
        Settle();
        return Task.CompletedTask;
    }

    private Task Report()
    {
        if (room?.Listing is not { } listing || (listing.FreeSeats == 0 && reportedSeats == 0))
        {
            return Task.CompletedTask;
        }

        reportedSeats = listing.FreeSeats;
        return GrainFactory.GetGrain<ILobbyGrain>(Lobby.KeyOf(room.Options)).Report(listing.Name, listing.Level, listing.CreatedAt, listing.FreeSeats);
    }

    /// <summary>Sends off what a turn has produced, and lets go of the lines that have lost their seats.</summary>
    private void Settle()
    {
        foreach (var (pass, line) in lines)
        {
            line.Flush();
            if (!room!.Seats(line))
            {
                lines.Remove(pass);
            }
        }

        if (room is not null && room.Listing.FreeSeats != reportedSeats)
        {
            Report().Ignore();
        }

        if (room is { IsOver: true })
        {
            endedAt = ServerClock.Now;
            DelayDeactivation(TimeSpan.FromSeconds(RoomLimits.RememberedSeconds));
        }

        if (room is null or { IsOver: true })
        {
            timer?.Dispose();
            (room, timer) = (null, null);
        }
    }
}
