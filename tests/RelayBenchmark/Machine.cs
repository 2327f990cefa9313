using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Pexlor.RelayBenchmark;

/// <summary>A process that listens on a loopback port, and is killed when this is disposed.</summary>
internal sealed class Machine : IDisposable
{
    private const double MostGrowth = 1.3;

    private static readonly TimeSpan Between = TimeSpan.FromSeconds(15);

    private Machine(Process process, int port) => (Process, Port) = (process, port);

    public Process Process { get; }

    public int Port { get; }

    public Uri Address => new($"http://127.0.0.1:{Port}");

    public static Task<Machine> Bare() => Own("serve-bare");

    public static Task<Machine> Silo(Machine? redis = null) =>
        Own("serve", redis is null ? [] : ["--redis", $"127.0.0.1:{redis.Port}", "--silo-port", $"{FreePort()}"]);

    /// <summary>With the limits that a server has when nobody names others.</summary>
    public static Task<Machine> UsualSilo() => Own("serve", ["--connections-per-address", "50"]);

    public static Task<Machine> Redis() => Start("redis-server", port => ["--bind", "127.0.0.1", "--port", $"{port}", "--save", "", "--logfile", "/dev/null"]);

    /// <summary>Tells the memory until an attack ends, and whether it has levelled off.</summary>
    public async Task<bool> StaysLevel(Task attack, Machine? redis = null)
    {
        List<long> sizes = [];
        while (await Task.WhenAny(attack, Task.Delay(Between)) != attack)
        {
            sizes.Add(Megabytes());
            Console.WriteLine($"{sizes.Count * Between.TotalSeconds,4} s: {sizes[^1]} MB{(redis is null ? "" : $", Redis {redis.Megabytes()} MB")}");
        }

        // The first half is for warming up, and for what is kept on purpose for a minute or two.
        return sizes.Count < 5 || sizes[^1] < MostGrowth * sizes[sizes.Count / 2];
    }

    public void Dispose() => Process.Kill();

    private long Megabytes()
    {
        Process.Refresh();
        return Process.WorkingSet64 >> 20;
    }

    private static Task<Machine> Own(string mode, params string[] more) => Start(Environment.ProcessPath!, port =>
        [mode, "--urls", $"http://127.0.0.1:{port}", "--connections-per-address", "5000", "--Logging:Console:LogLevel:Default", "None", .. more]);

    private static async Task<Machine> Start(string program, Func<int, string[]> arguments)
    {
        var port = FreePort();
        var machine = new Machine(Process.Start(program, arguments(port)), port);
        for (var attempt = 0; attempt < 600 && !machine.Process.HasExited; attempt++)
        {
            try
            {
                using var probe = new TcpClient();
                await probe.ConnectAsync(IPAddress.Loopback, port);
                return machine;
            }
            catch (SocketException)
            {
                await Task.Delay(100);
            }
        }

        machine.Dispose();
        throw new TimeoutException($"{program} did not come up.");
    }

    private static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
