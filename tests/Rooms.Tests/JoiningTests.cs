namespace Pexlor.Rooms.Tests;

public sealed class JoiningTests
{
    private readonly World world = new();

    [Theory]
    [InlineData("PieceBase", 2, "C0", 1, 100, "old")]
    [InlineData("PieceBase", 2, "C0", 6, 100, "young")]
    [InlineData("PieceBase", 2, "C0", 10, 100, null)]
    [InlineData("TimeBase", 2, "C0", 1, 100, null)]
    [InlineData("PieceBase", 4, "C0", 1, 100, null)]
    [InlineData("PieceBase", 2, "C1", 1, 100, null)]
    public void ARandomJoinTakesTheOldestRoomThatSuits(string lobby, int size, string property, int from, int to, string? expectedMaster)
    {
        world.Connect("old").Client.CreateRoom(null, new RoomOptions(2, "PieceBase", "C0", 5));
        world.Connect("young").Client.CreateRoom(null, new RoomOptions(2, "PieceBase", "C0", 9));
        var seeker = world.Connect("seeker");

        // Longer than a listing lasts unless it is renewed.
        world.Run(5);
        seeker.Client.JoinRandomRoom(lobby, size, new LevelFilter(property, from, to));
        Assert.Empty(seeker.Heard());
        world.Run();

        Assert.Equal(expectedMaster, seeker.Client.Room?.Master?.UserId);
        Assert.Equal([expectedMaster is null ? "refused NoMatch" : "joined Random"], seeker.Heard());
    }

    [Fact]
    public void AnOfferedSeatIsReservedUntilItsRoomReportsAgain()
    {
        var lobby = new Lobby();
        var filter = new LevelFilter("C0", 1, 100);
        lobby.Report(new("Room_1", 5, CreatedAt: 0, FreeSeats: 1), now: 0);
        Assert.Equal(("Room_1", null), (lobby.Offer(filter, [], now: 0), lobby.Offer(filter, [], now: 0)));
        lobby.Report(new("Room_1", 5, CreatedAt: 0, FreeSeats: 1), now: 1);
        Assert.Equal("Room_1", lobby.Offer(filter, [], now: 1));
    }

    [Theory]
    [InlineData("closed", "Closed")]
    [InlineData("full", "Full")]
    [InlineData("waiting", null)]
    public void NobodyIsSentToARoomThatIsClosedFullOrWaitsForAPlayer(string state, string? refusalByName)
    {
        var seated = world.Seat(state == "full" ? 2 : 4, "a", "b");
        if (state == "closed")
        {
            seated[0].Client.CloseRoom();
        }

        seated[1].Line.IsCut = state == "waiting";
        var seeker = world.Connect("c");
        seeker.Client.JoinRandomRoom("PieceBase", state == "full" ? 2 : 4, new LevelFilter("C0", 1, 100));
        world.Run();
        seeker.Client.JoinRoom("Room_1");
        world.Run();

        Assert.Equal(["refused NoMatch", refusalByName is null ? "joined ByName" : $"refused {refusalByName}"], seeker.Heard());
    }

    [Fact]
    public void ALateJoinerGetsObjectsThenWhatWasKeptInItsOrderThenLiveTraffic()
    {
        var seated = world.Seat(4, "a", "b");
        var (a, b) = (seated[0].Client, seated[1].Client);
        a.Call("piece", 1, buffered: true);
        b.RaiseEvent(10, [], cached: true);
        a.Call("chat", "hello");
        b.Call("piece", 2, buffered: true);
        b.RemoveCalls();
        a.RaiseEvent(50, [], toAll: true);
        b.Call("piece", 3, buffered: true);
        b.Spawn("NPlayer");
        b.Spawn("AI4Player", kept: true);
        b.LeaveRoom();
        var late = world.Connect("c");

        late.Client.JoinRoom("Room_1");
        a.Call("piece", 4);
        world.Run();

        Assert.Equal(["joined ByName", "made 2002", "piece 1", "event 10 from 2", "piece 3", "piece 4"], late.Heard());
        Assert.Equal([1, 3], late.Client.Room!.Players.Select(player => player.Actor));
        Assert.DoesNotContain("piece 1", seated[0].Heard());
    }

    [Fact]
    public void TheLowestActivePlayerFollowsTheMasterAndOnlyTheMasterWritesTheRoom()
    {
        var seated = world.Seat(4, "a", "b", "c", "d");
        seated[1].Line.IsCut = true;
        seated[3].Client.SetRoomProperties(new Dictionary<string, object> { ["forged"] = 1 });
        seated[3].Client.CloseRoom();
        seated[0].Client.Disconnect();
        world.Run();
        seated[2].Client.SetRoomProperties(new Dictionary<string, object> { ["C0"] = 5, ["StartTime"] = 1.5 });
        seated[3].Client.ClaimMaster();
        world.Run();

        Assert.Equal(["b dropped", "master c", "a left", "room C0,StartTime", "master d"], seated[2].Heard());
        Assert.True(seated[3].Client is { IsMaster: true, Room.IsOpen: true });
    }

    [Fact]
    public void AFriendRoomAdmitsOnlyItsTwoAndCarriesTheirPicture()
    {
        var (ann, bob, eve) = (world.Connect("ann"), world.Connect("bob"), world.Connect("eve"));
        eve.Client.CreateRoom("annbob", new RoomOptions(2));
        world.Run();
        eve.Client.CreateRoom("annbob", new RoomOptions(2, "PieceBase", "C0", 1));
        ann.Client.CreateRoom("annbob", new RoomOptions(2));
        world.Run();
        eve.Client.JoinRoom("annbob");
        bob.Client.JoinRoom("annbob");
        ann.Client.Call("picture", new byte[400_000]);
        IReadOnlyList<Presence> found = [];
        eve.Client.FriendsFound += friends => found = friends;
        eve.Client.FindFriends(["ann", "eve", "zoe"]);
        world.Run();

        Assert.Equal(["refused NotAllowed", "refused NotAllowed", "refused NotAllowed"], eve.Heard());
        Assert.Equal(["joined ByName", "picture System.Byte[]"], bob.Heard());
        Assert.Equal([new("ann", true, true), new("eve", true, false), new Presence("zoe", false, false)], found);
    }

    [Fact]
    public void TheAnswerToAnAbandonedJoinIsNotTakenForTheNext()
    {
        var host = world.Seat(4, "a")[0];
        var fickle = world.Connect("b");

        fickle.Client.JoinRoom("Room_1");
        fickle.Client.LeaveRoom();
        fickle.Client.JoinRoom("Room_2");
        world.Run();

        Assert.Equal(["refused NoSuchRoom"], fickle.Heard());
        Assert.Equal(["b entered", "b left"], host.Heard());
    }

    [Fact]
    public void OfflineAnEventToAllArrivesInsideTheSendAndNoPauseCostsTheRoom()
    {
        var seated = world.Seat(4, "a", "b");
        var client = seated[0].Client;
        client.GoOffline();
        world.Run();
        client.JoinRandomRoom("PieceBase", 4, new LevelFilter("C6", 1, 100));
        world.Run();
        Assert.Equal(["left", "disconnected OwnRequest", "joined Create"], seated[0].Heard());
        Assert.Equal(["master b", "a left"], seated[1].Heard());

        client.Update(world.Now + 500);
        client.RaiseEvent(0, [], toAll: true);
        client.RaiseEvent(4, []);

        Assert.Equal(["event 0 from 1"], seated[0].Heard());
        Assert.True(client.IsMaster);
        Assert.Equal(world.Now + 500, client.NetworkTime, 0.2);
    }

    [Fact]
    public void TheLastOneInARoomGoesOnInItWithoutTheService()
    {
        var seated = world.Seat(4, "a", "b");
        var (a, b) = (seated[0], seated[1]);
        b.Client.Spawn("NPlayer");
        a.Line.IsMuted = true;
        world.Run(12);
        Assert.False(b.Client.StayAlone());

        world.Run(62);
        b.Heard();
        Assert.True(b.Client.StayAlone());
        b.Line.IsCut = true;
        world.Run(100);
        b.Client.RaiseEvent(8, [], toAll: true, cached: true);
        b.Client.AfterRoundTrip(() => b.Client.RaiseEvent(9, [], toAll: true));
        world.Run();
        Assert.Equal(["event 8 from 2", "event 9 from 2"], b.Heard());
        Assert.Equal((true, 1, 0), (b.Client.IsMaster, b.Client.Room!.Objects.Count, world.Service.RoomCount));
    }
}
