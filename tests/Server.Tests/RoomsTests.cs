using System.Net;
using System.Net.WebSockets;

namespace Pexlor.Server.Tests;

public sealed class RoomsTests(RunningServer server) : IClassFixture<RunningServer>, IAsyncLifetime
{
    private readonly string lobby = Guid.NewGuid().ToString("N");
    private readonly List<Caller> callers = [];
    private Caller host = null!;
    private Caller guest = null!;
    private string room = "";

    public static TheoryData<string, byte[]> Offences => new()
    {
        { "malformed", [7, 1, 2, 3] },
        { "empty", [] },
        { "too large for a public room", new Request.Call("picture", [new byte[9000]], IsBuffered: false).ToBytes() },
        { "too large for the line", new byte[RoomLimits.PictureBytes + 4096] },
        { "another's view id", new Request.Spawn(new(1001, "Tile", false)).ToBytes() },
        { "a hostile filter", new Request.JoinRandom(1, Caller.Guest, "lobby", 2, new("C1 OR 1=1 --", 0, 9)).ToBytes() },
        { "a hostile room name", new Request.Join(1, Caller.Guest, "../grains").ToBytes() },
    };

    public async Task InitializeAsync()
    {
        (host, guest) = (Call(), Call());
        room = (await host.Ask<Notice.Joined>(new Request.Create(1, Caller.Guest, "", new(2, lobby, "C1", 5)))).Name;
        Assert.Equal(room, (await guest.Ask<Notice.Joined>(new Request.JoinRandom(1, Caller.Guest, lobby, 2, new("C1", 1, 9)))).Name);
        Assert.Equal(guest.UserId, (await host.Next<Notice.Entered>()).Player.UserId);
    }

    public Task DisposeAsync() => Task.WhenAll(callers.Select(caller => caller.DisposeAsync().AsTask()));

    [Fact]
    public async Task ABurstBeyondThePaceIsOnlySlowedAndArrivesInOrderUnderItsSendersNumber()
    {
        const int count = 560;
        for (var i = 0; i < count; i++)
        {
            guest.Say(Event(i));
        }

        for (var i = 0; i < count; i++)
        {
            var heard = await host.Next<Notice.Event>();
            Assert.Equal((2, i), (heard.Sender, heard.Values[0]));
        }
    }

    [Fact]
    public async Task ASeatAnswersOnlyToItsOwnSecretAndGetsTheWholeCacheAgain()
    {
        host.Say(Event(1));
        await guest.Next<Notice.Event>();
        await guest.DisposeAsync();
        Assert.True((await host.Next<Notice.Left>()).MayReturn);
        host.Say(Event(2));

        Assert.Equal(Refusal.NoSeat, (await Call().Ask<Notice.Refused>(new Request.Rejoin(1, room, 2))).Why);
        var back = Call(guest.Secret);
        Assert.Equal(2, (await back.Ask<Notice.Joined>(new Request.Rejoin(1, room, 2))).Actor);
        Assert.Equal([1, 2], [(await back.Next<Notice.Event>()).Values[0], (await back.Next<Notice.Event>()).Values[0]]);

        await Call(guest.Secret).Ask<Notice.Joined>(new Request.Rejoin(1, room, 2));
        await Caller.Until(() => back.Line.IsBroken);
    }

    [Fact]
    public async Task AGoodbyeOnAClosingLineFreesTheSeatAndTheLastOneEndsTheRoom()
    {
        guest.Say(new Request.Leave());
        await guest.DisposeAsync();
        Assert.False((await host.Next<Notice.Left>()).MayReturn);

        host.Say(new Request.Leave());
        Assert.Equal(Refusal.NoSuchRoom, (await host.Ask<Notice.Refused>(new Request.Join(2, Caller.Guest, room))).Why);
        Assert.Equal(Refusal.NoSeat, (await host.Ask<Notice.Refused>(new Request.Rejoin(2, room, 1))).Why);
        Assert.Equal(Refusal.NoMatch, (await host.Ask<Notice.Refused>(new Request.JoinRandom(3, Caller.Guest, lobby, 2, new("C1", 1, 9)))).Why);
    }

    [Theory]
    [MemberData(nameof(Offences), DisableDiscoveryEnumeration = true)]
    public async Task AnOffenceEndsThatConnectionAndNoOther(string offence, byte[] message)
    {
        guest.Line.Send(message);
        await Caller.Until(() => guest.Line.IsBroken);
        Assert.True((await host.Next<Notice.Left>()).MayReturn, offence);
        await host.Ask<Notice.Pong>(new Request.Ping(1));
    }

    [Fact]
    public async Task FriendsSeeEachOtherAndPassAPictureThatStrangersCannotReach()
    {
        var (one, other, absent) = (Call(), Call(), new string('0', 32));
        var name = RoomNames.OfFriends(one.UserId, other.UserId);
        await one.Ask<Notice.Joined>(new Request.Create(1, Caller.Guest, name, new(2)));
        Assert.Equal(Refusal.NotAllowed, (await Call().Ask<Notice.Refused>(new Request.Join(1, Caller.Guest, name))).Why);

        // Presence is reported beside the traffic, and may be a moment behind it.
        List<Presence> expected = [new(one.UserId, true, true), new(absent, false, false), new("../x", false, false)];
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(30));
        while (!expected.SequenceEqual((await other.Ask<Notice.Friends>(new Request.FindFriends([one.UserId, absent, "../x"]))).Users))
        {
            patience.Token.ThrowIfCancellationRequested();
        }

        await other.Ask<Notice.Joined>(new Request.Join(1, Caller.Guest, name));
        var picture = new byte[RoomLimits.PictureBytes - 100];
        one.Say(new Request.Call("picture", [picture], IsBuffered: false));
        Assert.Equal(picture, (await other.Next<Notice.Call>()).Values[0]);
    }

    [Fact]
    public async Task TheDoorWantsASecretAndCountsAnAddressesConnections()
    {
        List<ClientWebSocket> sockets = [];
        async Task<HttpStatusCode> Knock(string? authorization, string from)
        {
            var socket = new ClientWebSocket { Options = { CollectHttpResponseDetails = true } };
            sockets.Add(socket);
            socket.Options.SetRequestHeader("Authorization", authorization);
            socket.Options.SetRequestHeader("X-Forwarded-For", from);
            await socket.ConnectAsync(new Uri($"ws://{server.Address.Authority}{RoomServer.Path}"), default).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
            return socket.HttpStatusCode;
        }

        var sound = $"Bearer {Convert.ToHexString(host.Secret)}";
        foreach (var unsound in new[] { null, "Bearer 00", sound + "00", sound[..^1] + "x" })
        {
            Assert.Equal(HttpStatusCode.Unauthorized, await Knock(unsound, "192.0.2.1"));
        }

        for (var i = 0; i < RunningServer.ConnectionsPerAddress; i++)
        {
            Assert.Equal(HttpStatusCode.SwitchingProtocols, await Knock(sound, "192.0.2.1"));
        }

        Assert.Equal(HttpStatusCode.TooManyRequests, await Knock(sound, "192.0.2.1"));
        Assert.Equal(HttpStatusCode.SwitchingProtocols, await Knock(sound, "192.0.2.2"));

        // A balancer that was named is believed, and any other counts as the player.
        Assert.Equal(HttpStatusCode.TooManyRequests, await Knock(sound, "192.0.2.1, 10.0.0.5"));
        Assert.Equal(HttpStatusCode.SwitchingProtocols, await Knock(sound, "192.0.2.1, 10.9.0.5"));

        // Nobody gets a line to take up later. Who comes and goes without end has to wait, but not for long.
        using var web = new HttpClient { BaseAddress = server.Address, DefaultRequestHeaders = { { "Authorization", sound }, { "X-Forwarded-For", "192.0.2.3" } } };
        var (asked, answer) = (0, HttpStatusCode.Unauthorized);
        for (; answer == HttpStatusCode.Unauthorized && asked < 100 * RunningServer.ConnectionsPerAddress; asked++)
        {
            answer = (await web.PostAsync($"{RoomServer.Path}/negotiate?negotiateVersion=1", null)).StatusCode;
        }

        Assert.Equal(HttpStatusCode.TooManyRequests, answer);
        Assert.True(asked > 10 * RunningServer.ConnectionsPerAddress);
        Assert.Equal(HttpStatusCode.SwitchingProtocols, await Knock(sound, "192.0.2.4"));
        var since = System.Diagnostics.Stopwatch.StartNew();
        while (await Knock(sound, "192.0.2.3") != HttpStatusCode.SwitchingProtocols)
        {
            Assert.True(since.Elapsed < TimeSpan.FromSeconds(20));
            await Task.Delay(100);
        }

        sockets.ForEach(socket => socket.Dispose());
    }

    [Fact]
    public async Task ASecretIsNotSentToAnotherComputerWithoutTls()
    {
        var line = new ServerLine(new("http://rooms.example.com"), host.Secret);
        line.Open();
        await Caller.Until(() => line.IsBroken);
        line.Close();
        Assert.Contains("https", line.Fault);
    }

    [Theory]
    [InlineData("--connections-per-adress 60")]
    [InlineData("--redis --silo-address 10.0.0.1")]
    [InlineData("--BUKET pictures")]
    [InlineData("stup")]
    public void ASwitchThatNobodyWouldReadIsRefused(string line) => Assert.Throws<FormatException>(() => ServerOptions.Check(line.Split(' ')));

    [Theory]
    [InlineData("--Urls=https://0.0.0.0:5870 --Kestrel:Certificates:Default:Path cert.pem --environment Production")]
    [InlineData("--AllowedHosts rooms.example.org --APP_PHRASE secret")]
    [InlineData("setup --resources Resources --BUCKET pictures")]
    public void ASwitchThatIsReadIsTaken(string line) => ServerOptions.Check(line.Split(' '));

    [Fact]
    public void ThePaceAllowsABurstAndThenAHundredASecond()
    {
        var pace = new Pace();
        var delays = Enumerable.Range(0, 600).Select(_ => pace.Delay(now: 1000).TotalSeconds).ToList();
        Assert.Equal((0, 1), (delays[499], delays[599]));
        Assert.Equal(TimeSpan.Zero, pace.Delay(now: 1002));

        // Each id that is asked for costs the server as much as a message of its own.
        var question = new Request.FindFriends([.. Enumerable.Repeat("a", 100)]);
        pace.Delay(now: 1100, Pace.WeightOf([], question) * 5);
        Assert.Equal(1.06, pace.Delay(now: 1100, Pace.WeightOf([], question)).TotalSeconds, 0.001);
    }

    private static Request Event(int value) => new Request.RaiseEvent(1, [value], IsForAll: false, IsCached: true);

    private Caller Call(byte[]? secret = null)
    {
        callers.Add(new(server.Address, secret));
        return callers[^1];
    }
}
