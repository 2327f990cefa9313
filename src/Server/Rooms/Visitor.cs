namespace Pexlor.Server;

/// <summary>One connection's way to lobbies and rooms. Its messages are taken one at a time, which keeps their order; any failure ends it.</summary>
internal sealed class Visitor : ISeatObserver, IPushObserver
{
    private readonly SemaphoreSlim turn = new(1);
    private readonly Pace pace = new();
    private readonly string userId;
    private readonly Outbox outbox;
    private readonly IGrainFactory grains;
    private readonly ILogger log;
    private readonly PresenceReporter presence;

    // Orleans holds an observer weakly; the connection holds this object.
    private readonly ISeatObserver observer;
    private readonly IPushObserver ear;
    private volatile Stay? stay;
    private bool isEnded;

    /// <summary>Why the server has ended the connection, for the log.</summary>
    private string? fault;

    public Visitor(string userId, Outbox outbox, IGrainFactory grains, ILogger log)
    {
        (this.userId, this.outbox, this.grains, this.log) = (userId, outbox, grains, log);
        observer = grains.CreateObjectReference<ISeatObserver>(this);
        ear = grains.CreateObjectReference<IPushObserver>(this);
        presence = new(grains, userId, ear);
        presence.Report(isInRoom: false);
        outbox.Add(new Notice.Welcome(userId, ServerClock.Now).ToBytes());
    }

    public async Task Take(byte[] message)
    {
        await turn.WaitAsync();
        try
        {
            if (isEnded)
            {
                return;
            }

            var request = Request.Read(message);
            await Task.Delay(pace.Delay(ServerClock.Now, Pace.WeightOf(message, request)));
            isEnded = !await Handle(request, message);
            presence.Report(isInRoom: stay is not null);
        }
        catch (Exception error)
        {
            fault = $"the room or lobby did not answer: {error.Message}";
            isEnded = true;
        }
        finally
        {
            if (isEnded)
            {
                outbox.Finish();
            }

            turn.Release();
        }
    }

    /// <summary>The connection is gone. A goodbye that is still being handled comes first. Whoever went without one is a line in the log.</summary>
    public async Task End(Exception? cause)
    {
        await turn.WaitAsync();
        try
        {
            isEnded = true;
            outbox.Finish();
            presence.End();
            if (stay is not null || fault is not null)
            {
                log.LogInformation("A player was dropped: {Reason}", fault ?? cause?.Message ?? "the line is closed.");
            }

            await (stay?.Room.Drop(stay.Pass) ?? Task.CompletedTask);
        }
        catch (Exception)
        {
            // The room will notice the silence.
        }
        finally
        {
            grains.DeleteObjectReference<ISeatObserver>(observer);
            grains.DeleteObjectReference<IPushObserver>(ear);
            turn.Release();
        }
    }

    public Task Deliver(Guid pass, byte[][] notices, bool isLast)
    {
        if (pass == stay?.Pass)
        {
            Array.ForEach(notices, outbox.Add);
            if (isLast)
            {
                fault ??= "the room has hung up.";
                outbox.Finish();
            }
        }

        return Task.CompletedTask;
    }

    public Task Push(byte[] notice)
    {
        outbox.Add(notice);
        return Task.CompletedTask;
    }

    /// <summary>False when the connection has to end.</summary>
    private async Task<bool> Handle(Request? request, byte[] message)
    {
        if (request is Request.FindFriends find)
        {
            outbox.Add(new Notice.Friends(await grains.Look(find.UserIds)).ToBytes());
        }
        else if (stay is { } seated)
        {
            stay = request is Request.Leave ? null : seated;
            var isKnown = await seated.Room.Receive(seated.Pass, message);
            fault = isKnown ? fault : "the room is gone.";
            return isKnown;
        }
        else if (request is Request.Ping ping)
        {
            outbox.Add(new Notice.Pong(ping.SentAt, ServerClock.Now, 0).ToBytes());
        }
        else if (request is Request.Entry entry && await Enter(entry, message) is { } refusal)
        {
            outbox.Add(new Notice.Refused(entry.Ticket, refusal).ToBytes());
        }

        fault = request is null ? "a message could not be read." : null;
        return request is not null;
    }

    // A request that could be read has only plain names in it.
    private Task<Refusal?> Enter(Request.Entry entry, byte[] message) => entry switch
    {
        Request.Create create => Enter(create.Name.Length > 0 ? create.Name : RoomNames.NewPublic(), message),
        Request.Join join => Enter(join.Name, message),
        Request.Rejoin rejoin => Enter(rejoin.Name, message),
        _ => JoinRandom((Request.JoinRandom)entry, message),
    };

    private async Task<Refusal?> JoinRandom(Request.JoinRandom request, byte[] message)
    {
        var lobby = grains.GetGrain<ILobbyGrain>(Lobby.KeyOf(request));
        for (List<string> tried = []; tried.Count < Lobby.Offers && await lobby.Offer(request.Filter.From, request.Filter.To, [.. tried]) is { } name; tried.Add(name))
        {
            if (await Enter(name, message) is null)
            {
                return null;
            }
        }

        return Refusal.NoMatch;
    }

    private async Task<Refusal?> Enter(string name, byte[] message)
    {
        // Set beforehand, for the room's first words may arrive ahead of its answer.
        var wished = stay = new(grains.GetGrain<IRoomGrain>(name), Guid.NewGuid());
        var refusal = await wished.Room.Enter(wished.Pass, userId, observer, message);
        stay = refusal is null ? wished : null;
        return refusal;
    }

    private sealed record Stay(IRoomGrain Room, Guid Pass);
}
