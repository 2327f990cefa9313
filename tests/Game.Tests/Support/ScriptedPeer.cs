using Pexlor.Rooms;

namespace Pexlor.Tests;

/// <summary>Another player on the game's own room service: a plain client, kept alive by the game's frames.</summary>
internal sealed class ScriptedPeer : Component
{
    private ScriptedPeer(LocalLine line)
    {
        Line = line;
        Client = new RoomClient(line);
        Client.CallReceived += Calls.Add;
        Client.EventReceived += Events.Add;
        Client.Joined += _ => ViewId = Client.Spawn("NPlayer");
    }

    public LocalLine Line { get; }

    public RoomClient Client { get; }

    public List<Notice.Call> Calls { get; } = [];

    public List<Notice.Event> Events { get; } = [];

    public int ViewId { get; private set; }

    public static ScriptedPeer Connect(TestGame game, string userId = "peer", int level = 1)
    {
        var peer = new Node(userId).Add(new ScriptedPeer(NetworkManager.LocalService.LineFor(userId)));
        peer.Client.NickName = userId;
        peer.Client.SetProperties(PlayerProperties.Of(new UserProfileData { UserName = userId, UserRank = level, CoinBalance = 1000, AvtarId = 2, CountryCode = "NO" }));
        peer.Client.Connect();
        game.Host.Run(0.1);
        return peer;
    }

    /// <summary>Has the game search with its present settings until it sits in a room, which the peers then join.</summary>
    public static ScriptedPeer[] SeatWithTheGame(TestGame game, params string[] userIds)
    {
        NetworkManager.Connect();
        NetworkManager.Instance.StartMatchMaking();
        game.Host.Run(0.2);
        ScriptedPeer[] peers = [.. userIds.Select(id => Connect(game, id))];
        Array.ForEach(peers, peer => peer.JoinTheGame());
        game.Host.Run(0.2);
        return peers;
    }

    /// <summary>Waits in a room of its own for the game's search.</summary>
    public void OpenRoom(int level = 1, int size = 2, string property = "C0", GameMode mode = GameMode.PieceBase) =>
        Client.CreateRoom(null, new RoomOptions(size, mode.ToString(), property, level));

    public void JoinTheGame() => Client.JoinRoom(NetworkManager.Client.Room!.Name);

    protected override void Update() => Client.Update(NetworkManager.LocalTime);
}
