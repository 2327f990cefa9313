namespace Pexlor.Rooms.Tests;

public sealed class BadInputTests
{
    private static readonly object[] EveryKind = [true, (byte)7, -7, 7.5f, 7.25, "sïeben", new byte[] { 7 }];

    private readonly World world = new();

    public static TheoryData<string> Offences => ["forged view", "too large", "too many properties", "too many objects", "too much cached", "too large a cache", "cut short", "second seat"];

    [Fact]
    public void ValuesKeepTheirKind()
    {
        var seated = world.Seat(2, "a", "b");
        object[] received = [];
        seated[1].Client.EventReceived += it => received = it.Values;

        seated[0].Client.RaiseEvent(1, EveryKind);
        world.Run();

        Assert.Equal(EveryKind, received);
    }

    [Theory]
    [InlineData("C0 BETWEEN 1 AND 100 OR 1=1")]
    [InlineData("C0 BETWEEN 1 AND 100\n")]
    [InlineData("C0 BETWEEN -1 AND 99999999999")]
    [InlineData("C٣ BETWEEN ١ AND ٣")]
    [InlineData("Name BETWEEN 1 AND 2")]
    public void OnlyTheOneFilterIsUnderstood(string filter) => Assert.Null(LevelFilter.Parse(filter));

    [Fact]
    public void ARequestThatArrivesTwiceIsAppliedOnce()
    {
        var seated = world.Seat(2, "a", "b");
        var request = new Request.RaiseEvent(1, [], false, false) { Number = 1 }.ToBytes();
        seated[0].Line.Send(request);
        seated[0].Line.Send(request);
        world.Run();
        Assert.Equal(["event 1 from 1"], seated[1].Heard());
    }

    [Theory]
    [MemberData(nameof(Offences))]
    public void AnOffenceEndsThatConnectionOnly(string offence)
    {
        var seated = world.Seat(3, "a", "b", "eve");
        IEnumerable<byte[]> messages = offence switch
        {
            "forged view" => [new Request.Spawn(new RoomObject(1001, "NPlayer", false)).ToBytes()],
            "too large" => [new Request.Call("x", [new byte[RoomLimits.MessageBytes]], false).ToBytes()],
            "too many properties" => Enumerable.Range(0, 65).Select(i => new Request.WritePlayer(new Dictionary<string, object> { [$"k{i}"] = i }).ToBytes()),
            "too many objects" => Enumerable.Range(3001, 17).Select(id => new Request.Spawn(new RoomObject(id, "x", false)).ToBytes()),
            "too much cached" => Enumerable.Repeat(new Request.RaiseEvent(1, [], false, true).ToBytes(), 2001),
            "too large a cache" => Enumerable.Repeat(new Request.Call("x", [new byte[8000]], true).ToBytes(), 33),
            "cut short" => [new Request.Call("x", [1], false).ToBytes()[..^1]],
            _ => [new Request.Join(9, new Guest("", new Dictionary<string, object>()), "Room_1").ToBytes()],
        };

        foreach (var message in messages)
        {
            Assert.False(seated[2].Line.IsBroken);
            seated[2].Line.Send(message);
        }

        seated[0].Client.Call("still", "here");
        world.Run();

        Assert.Equal("disconnected BrokenLine", seated[2].Heard()[^1]);
        Assert.Equal(["eve dropped", "still here"], seated[1].Heard().Where(line => line.StartsWith("eve ") || line.StartsWith("still")));
    }

    [Fact]
    public void ThousandsOfMangledMessagesThrowNothingAndLeaveOtherRoomsAlone()
    {
        var bystanders = world.Seat(2, "a", "b");
        var guest = new Guest("eve", new Dictionary<string, object> { ["UserRank"] = 3 });
        var create = new Request.Create(1, guest, "", new RoomOptions(2, "TimeBase", "C1", 3)).ToBytes();
        byte[][] sound =
        [
            create,
            new Request.JoinRandom(1, guest, "PieceBase", 2, new LevelFilter("C0", 1, 100)).ToBytes(),
            new Request.Rejoin(1, "Room_1", 1).ToBytes(),
            new Request.RaiseEvent(7, EveryKind, true, true) { Number = 1 }.ToBytes(),
            new Request.WriteRoom(guest.Properties).ToBytes(),
            new Request.FindFriends(["a"]).ToBytes(),
            new Notice.Joined(1, "Room_1", new RoomOptions(2), 1, [new RoomPlayer(1, "a", "a", guest.Properties)], guest.Properties).ToBytes(),
        ];
        var dice = new Random(1);
        var line = world.Service.LineFor("eve");

        for (var i = 0; i < 20_000; i++)
        {
            var message = sound[dice.Next(sound.Length)].ToArray();
            message[dice.Next(message.Length)] = (byte)dice.Next(256);
            message = dice.Next(3) == 0 ? message[..dice.Next(message.Length)] : message;
            line.Open();
            if (i % 2 == 0)
            {
                line.Send(create);
            }

            line.Send(message);
            Notice.Read(message);
        }

        line.Close();
        world.Run(62);
        Assert.All(bystanders, player => Assert.Empty(player.Heard()));
        Assert.Equal(1, world.Service.RoomCount);
    }
}
