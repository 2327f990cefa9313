namespace Pexlor.Rooms.Tests;

/// <summary>One service, its clients and a clock that moves only when told.</summary>
internal sealed class World
{
    private const double Frame = 0.05;

    private readonly List<Player> players = [];

    public World() => Service = new LocalRooms(() => Now);

    public double Now { get; private set; } = 1_800_000_000;

    public LocalRooms Service { get; }

    public Player Connect(string userId, double clockError = 0)
    {
        var player = new Player(Service.LineFor(userId), clockError);
        players.Add(player);
        player.Client.Connect();
        Run();
        return player;
    }

    /// <summary>A room of that size with all these players in it, the first as master, and nothing heard yet.</summary>
    public Player[] Seat(int size, params string[] userIds)
    {
        Player[] seated = [.. userIds.Select(id => Connect(id))];
        seated[0].Client.CreateRoom("Room_1", new RoomOptions(size, "PieceBase", "C0", 5));
        foreach (var player in seated[1..])
        {
            player.Client.JoinRoom("Room_1");
        }

        Run();
        Array.ForEach(seated, player => player.Heard());
        return seated;
    }

    public void Run(double seconds = 3 * Frame)
    {
        for (var frames = Math.Round(seconds / Frame); frames > 0; frames--)
        {
            Now += Frame;
            players.ForEach(player => player.Client.Update(Now + player.ClockError));
        }
    }
}
