namespace Pexlor.Rooms.Tests;

public sealed class DropTests
{
    private readonly World world = new();

    [Theory]
    [InlineData(8)]
    [InlineData(40)]
    public void WhatWasSentOnADyingLineArrivesOnceAfterTheRejoin(double outage)
    {
        var seated = world.Seat(2, "a", "b");
        var (a, b) = (seated[0], seated[1]);
        a.Client.Spawn("NPlayer");
        b.Client.Spawn("NPlayer");
        b.Client.Disconnected += _ => b.Client.Rejoin();
        a.Client.Call("piece", 1, buffered: true);
        world.Run();
        a.Heard();
        b.Heard();

        // The first is applied and its acknowledgement lost; the second never gets there.
        b.Client.Call("piece", 2, buffered: true);
        b.Line.IsMuted = true;
        b.Client.Call("piece", 3, buffered: true);
        b.Client.Call("chat", "lost");
        a.Client.Call("piece", 4, buffered: true);
        world.Run(outage);
        b.Client.Call("piece", 5, buffered: true);
        b.Line.IsMuted = false;
        world.Run(1.5);

        Assert.Equal(["piece 2", "b dropped", "gone 2001", "b entered", "piece 3", "piece 5"], a.Heard());
        Assert.Equal(["gone 1001", "gone 2001", "disconnected TimedOut", "joined Rejoin", "made 1001", "piece 1", "piece 4"], b.Heard());
        Assert.Equal(2, b.Client.Room!.Me.Actor);
    }

    [Fact]
    public void ASeatThatWasLeftOnADyingLineIsFreedByTheNextConnection()
    {
        // Over a whole second, so that once the answer to a ping is still under way when the player leaves.
        for (var frame = 0; frame < 20; frame++)
        {
            var (other, leaver) = (world.Connect($"other {frame}"), world.Connect($"leaver {frame}"));
            other.Client.CreateRoom($"Room_{frame}", new RoomOptions(2, "PieceBase", "C0", 5));
            leaver.Client.JoinRoom($"Room_{frame}");
            world.Run(0.5 + (frame * 0.05));
            leaver.Line.IsMuted = true;
            leaver.Client.LeaveRoom();
            world.Run(15);
            leaver.Line.IsMuted = false;
            leaver.Client.Connect();
            world.Run();
            Assert.Equal($"leaver {frame} left", other.Heard()[^1]);
        }
    }

    [Theory]
    [InlineData(59, true, "joined Rejoin")]
    [InlineData(61, true, "refused NoSeat")]
    [InlineData(61, false, "refused NoSeat")]
    [InlineData(182, false, "refused NoSuchRoom")]
    public void ASeatWaitsAMinuteAndARoomEndsWithItsLastSeat(double outage, bool otherStays, string expected)
    {
        var seated = world.Seat(2, "a", "b");
        seated[1].Line.IsCut = true;
        if (!otherStays)
        {
            seated[0].Client.LeaveRoom();
        }

        world.Run(outage);
        seated[1].Line.IsCut = false;
        seated[1].Client.Rejoin();
        world.Run();

        Assert.Equal(["disconnected BrokenLine", expected], seated[1].Heard());
        Assert.Equal(otherStays ? 1 : 0, world.Service.RoomCount);
    }

    [Theory]
    [InlineData("before the drop is noticed")]
    [InlineData("after it")]
    [InlineData("while rejoining")]
    public void ASeatThatIsGivenUpWithoutALineIsFreeAsSoonAsThereIsOne(string moment)
    {
        var seated = world.Seat(2, "a", "b");
        var (a, b) = (seated[0], seated[1]);
        b.Line.IsMuted = true;
        world.Run(moment.StartsWith("before") ? 1 : 12);
        if (moment == "while rejoining")
        {
            b.Client.Rejoin();
            world.Run(2);
        }

        b.Client.Disconnect();
        world.Run(12);
        Assert.Equal(["b dropped"], a.Heard());

        b.Line.IsMuted = false;
        b.Client.Connect();
        world.Run();
        Assert.Equal(["b entered", "b left"], a.Heard());
        Assert.Single(a.Client.Room!.Players);

        // It was said once, and the next room is an ordinary one.
        world.Run(2);
        b.Client.JoinRoom("Room_1");
        world.Run();
        Assert.Equal(["b entered"], a.Heard());
        Assert.Equal(3, b.Client.Room!.Me.Actor);
    }

    [Fact]
    public void ARoundTripEndsOnlyWhenBothSidesHaveCaughtUp()
    {
        var seated = world.Seat(2, "a", "b");
        var (a, b) = (seated[0], seated[1]);
        b.Client.Disconnected += _ => b.Client.Rejoin();
        b.Line.IsMuted = true;
        a.Client.Call("piece", 1, buffered: true);
        b.Client.Call("piece", 2, buffered: true);
        string[] heardByThen = [];
        b.Client.AfterRoundTrip(() => heardByThen = [a.Heard()[^1], b.Heard()[^1]]);
        world.Run(20);
        Assert.Empty(heardByThen);

        b.Line.IsMuted = false;
        world.Run(1.3);
        Assert.Equal(["piece 2", "piece 1"], heardByThen);
    }

    [Fact]
    public void AStrangerCannotTakeAWaitingSeat()
    {
        var seated = world.Seat(2, "a", "b");
        seated[1].Line.IsCut = true;
        var thief = world.Service.LineFor("eve");
        thief.Open();
        thief.Receive();

        thief.Send(new Request.Rejoin(1, "Room_1", 2).ToBytes());
        world.Run();

        Assert.Equal(new Notice.Refused(1, Refusal.NoSeat), Notice.Read(thief.Receive()!));
        Assert.Equal(["b dropped"], seated[0].Heard());
    }

    [Fact]
    public void NetworkTimeIsTheServicesWhateverTheOwnClockSaysAndRunsOnThroughADrop()
    {
        var player = world.Connect("a", clockError: -3600);
        world.Run(3);
        player.Line.IsMuted = true;
        var acknowledged = player.Client.LastAcknowledged;
        world.Run(20);

        Assert.Equal(world.Now, player.Client.NetworkTime, 0.1);
        Assert.Equal(acknowledged, player.Client.LastAcknowledged);

        player.Client.Connect();
        world.Run();
        Assert.Equal(["disconnected TimedOut", "disconnected ConnectFailed"], player.Heard());
    }
}
