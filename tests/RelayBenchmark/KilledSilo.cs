/*
 * Measures how players fare when one of two silos sharing a Redis dies. Four players pair up in
 * two rooms, then the doomed silo is disposed of, and the run passes if the player cut off from
 * the surviving room rejoins, both players of the lost room are told that it is gone, and the
 * other room goes on. Until drives everything: the clients make progress only while it calls their
 * Update.
 */
using System.Diagnostics;
using System.Security.Cryptography;

namespace Pexlor.RelayBenchmark;

/// <summary>Two silos with a room on each, and one player of each room on the other. One silo is killed.</summary>
internal static class KilledSilo
{
    private static readonly Stopwatch Watch = Stopwatch.StartNew();

    public static async Task<bool> Run()
    {
        using var redis = await Machine.Redis();
        using var survivor = await Machine.Silo(redis);
        using var doomed = await Machine.Silo(redis);
        // In each pair the first creates the room and the second joins it. Players 0 and 1 have
        // theirs on the survivor, with 1 connected through the doomed silo; players 2 and 3 have
        // theirs on the doomed one.
        Player[] players = [new(survivor, survivor), new(doomed, survivor), new(doomed, survivor), new(survivor, survivor)];
        async Task<bool> Until(Func<bool> condition)
        {
            // Gives up after 60 seconds; the condition is then asked once more, so a timeout comes
            // back as false.
            for (var deadline = Watch.Elapsed.TotalSeconds + 60; !condition() && Watch.Elapsed.TotalSeconds < deadline; await Task.Delay(10))
            {
                Array.ForEach(players, player => player.Client.Update(1 + Watch.Elapsed.TotalSeconds));
            }

            return condition();
        }

        await Until(() => players.All(player => player.Client.IsReady));
        foreach (var pair in players.Chunk(2))
        {
            var room = RoomNames.NewPublic();
            pair[0].Client.CreateRoom(room, new(2, "lobby", "C1", 1));
            await Until(() => pair[0].Client.InRoom);
            pair[1].Client.JoinRoom(room);
            await Until(() => pair[1].Client.InRoom);
        }

        var killedAt = Watch.Elapsed.TotalSeconds;
        doomed.Dispose();
        var isBack = await Until(() => players[1].HasRejoined);
        Console.WriteLine($"The player whose room lives elsewhere is {(isBack ? "back" : "NOT back")} after {Watch.Elapsed.TotalSeconds - killedAt:F1} s.");
        // Runs after the first wait but is timed from the same kill, so the time printed includes
        // that wait.
        var isTold = await Until(() => players[2..].All(player => player.Refusal == Refusal.NoSuchRoom));
        Console.WriteLine($"Both players of the lost room {(isTold ? "know" : "do NOT know")} it after {Watch.Elapsed.TotalSeconds - killedAt:F1} s.");
        var isUnharmed = players[..2].All(player => player.Client.InRoom);
        Console.WriteLine($"The other room {(isUnharmed ? "plays on" : "is LOST")}.");
        return isBack && isTold && isUnharmed;
    }

    /// <summary>Rejoins after every drop, through the machine to which a load balancer would then send them.</summary>
    private sealed class Player : IRoomLine
    {
        private readonly ServerLine next;
        private ServerLine line;

        public Player(Machine first, Machine later)
        {
            // Both lines carry the same secret, so the player keeps one identity when moving to
            // the other machine.
            var secret = RandomNumberGenerator.GetBytes(RoomServer.SecretBytes);
            (line, next) = (new(first.Address, secret), new(later.Address, secret));
            Client = new(this);
            // Stays true once a rejoin has succeeded, whatever happens later.
            Client.Joined += kind => HasRejoined |= kind == JoinKind.Rejoin;
            Client.JoinFailed += (_, why) => Refusal = why;
            Client.Disconnected += _ =>
            {
                // The line has to be swapped before Rejoin, since the client reaches the server
                // through this object and would otherwise use the dropped line again.
                line = next;
                Client.Rejoin();
            };
            Client.Connect();
        }

        public RoomClient Client { get; }

        public bool HasRejoined { get; private set; }

        public Refusal? Refusal { get; private set; }

        public bool IsBroken => line.IsBroken;

        public void Open() => line.Open();

        public void Send(byte[] request) => line.Send(request);

        public byte[]? Receive() => line.Receive();

        public void Close() => line.Close();
    }
}
