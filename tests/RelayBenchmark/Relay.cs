using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using System.Security.Cryptography;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;

namespace Pexlor.RelayBenchmark;

/// <summary>Rooms of two, in which each player sends two events and a ping a second; measured is the way from one player to the other.</summary>
internal sealed class Relay(Machine[] machines, bool isBare)
{
    private const int WarmSeconds = 8;
    private const int MeasuredSeconds = 10;

    private static readonly Guest Guest = new("player", new Dictionary<string, object>());

    private readonly ConcurrentQueue<double> milliseconds = [];

    public static async Task<bool> Compare(int rooms)
    {
        Console.WriteLine($"{rooms} rooms      median ms  99 % ms  cores  MB a process");
        var bare = await new Relay([await Machine.Bare()], isBare: true).Measure("bare", rooms);
        var one = await new Relay([await Machine.Silo()], isBare: false).Measure("one silo", rooms) / bare;
        Console.WriteLine($"One silo takes {one:F2} times as long as a bare group; the goal is 1.5.");
        try
        {
            using var redis = await Machine.Redis();
            var two = await new Relay([await Machine.Silo(redis), await Machine.Silo(redis)], isBare: false).Measure("two silos", rooms) / bare;
            Console.WriteLine($"With every room split over two it is {two:F2} times; the goal is 2.");
            return one <= 1.5 && two <= 2;
        }
        catch (Win32Exception)
        {
            Console.WriteLine("Two silos need redis-server on the path.");
            return false;
        }
    }

    private async Task<double> Measure(string name, int rooms)
    {
        try
        {
            using var end = new CancellationTokenSource(TimeSpan.FromMinutes(5));
            ConcurrentQueue<Task> players = [];
            await Parallel.ForAsync(0, rooms, async (_, _) =>
            {
                var room = RoomNames.NewPublic();
                players.Enqueue(Play(await Seat(machines[0], new Request.Create(1, Guest, room, new(2, "lobby", "C1", 1)), room), end.Token));
                players.Enqueue(Play(await Seat(machines[^1], new Request.Join(1, Guest, room), room), end.Token));
            });

            await Task.Delay(TimeSpan.FromSeconds(WarmSeconds));
            milliseconds.Clear();
            var before = ProcessorSeconds();
            await Task.Delay(TimeSpan.FromSeconds(MeasuredSeconds));
            var (sorted, cores) = (milliseconds.Order().ToArray(), (ProcessorSeconds() - before) / MeasuredSeconds);
            var megabytes = machines.Average(machine => machine.Process.WorkingSet64) / (1 << 20);
            await end.CancelAsync();
            await Task.WhenAll(players);
            Console.WriteLine($"{name,-12} {sorted[sorted.Length / 2],10:F2} {sorted[sorted.Length * 99 / 100],8:F1} {cores,6:F2} {megabytes,6:F0}   ({sorted.Length} events)");
            return sorted[sorted.Length / 2];
        }
        finally
        {
            Array.ForEach(machines, machine => machine.Dispose());
        }
    }

    private double ProcessorSeconds() => machines.Sum(machine =>
    {
        machine.Process.Refresh();
        return machine.Process.TotalProcessorTime.TotalSeconds;
    });

    private async Task<HubConnection> Seat(Machine machine, Request.Entry entry, string room)
    {
        var hub = new HubConnectionBuilder().AddMessagePackProtocol().WithUrl(new Uri(machine.Address, RoomServer.Path), HttpTransportType.WebSockets, options =>
        {
            options.SkipNegotiation = true;
            options.Headers["Authorization"] = $"Bearer {RandomNumberGenerator.GetHexString(2 * RoomServer.SecretBytes)}";
        }).Build();
        hub.On<byte[]>(RoomServer.ToClient, Hear);
        await hub.StartAsync();
        await (isBare ? hub.InvokeAsync(nameof(BareHub.Join), room) : hub.InvokeAsync(RoomServer.ToServer, entry.ToBytes()));
        return hub;
    }

    private void Hear(byte[] message)
    {
        if ((isBare ? (Request.Read(message) as Request.RaiseEvent)?.Values : (Notice.Read(message) as Notice.Event)?.Values) is [double sentAt])
        {
            milliseconds.Enqueue(Stopwatch.GetElapsedTime((long)sentAt).TotalMilliseconds);
        }
    }

    private static async Task Play(HubConnection hub, CancellationToken end)
    {
        await using (hub)
        {
            await Task.Delay(Random.Shared.Next(1000), CancellationToken.None);
            using var timer = new PeriodicTimer(TimeSpan.FromSeconds(1 / 3.0));
            for (var beat = 0; !end.IsCancellationRequested && await timer.WaitForNextTickAsync(CancellationToken.None); beat++)
            {
                Request request = beat % 3 == 0 ? new Request.Ping(1) : new Request.RaiseEvent(1, [(double)Stopwatch.GetTimestamp()], IsForAll: false, IsCached: true);
                await hub.SendAsync(RoomServer.ToServer, request.ToBytes(), CancellationToken.None);
            }
        }
    }
}
