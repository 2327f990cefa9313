using System.Security.Cryptography;

namespace Pexlor.RelayBenchmark;

/// <summary>One address asks about players, lobbies and rooms that do not exist, as fast as it may, and posts messages for them. The server's memory has to stay level.</summary>
internal static class InventedNames
{
    private const int Lines = 48;

    public static async Task<bool> Run(int seconds)
    {
        using var redis = await Machine.Redis();
        using var silo = await Machine.Silo(redis);
        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
        return await silo.StaysLevel(Task.WhenAll([.. Enumerable.Range(0, Lines).Select(_ => Ask(silo.Address, end.Token)), .. Enumerable.Range(0, 8).Select(_ => Post(silo.Address, end.Token))]), redis);
    }

    private static string NewId() => RoomServer.UserIdOf(RandomNumberGenerator.GetBytes(RoomServer.SecretBytes));

    private static async Task Ask(Uri server, CancellationToken end)
    {
        var line = new ServerLine(server, RandomNumberGenerator.GetBytes(RoomServer.SecretBytes));
        line.Open();
        for (var sent = 0; !end.IsCancellationRequested && !(sent > 0 && line.IsBroken); sent++)
        {
            line.Send(new Request.FindFriends([.. Enumerable.Range(0, RoomLimits.PresenceIds).Select(_ => NewId())]).ToBytes());
            if (sent % 10 == 0)
            {
                line.Send(new Request.Join(sent + 1, new("guest", new Dictionary<string, object>()), NewId()).ToBytes());
                line.Send(new Request.JoinRandom(sent + 1, new("guest", new Dictionary<string, object>()), NewId(), 2, new("C1", 1, 9)).ToBytes());
            }

            // The server takes a hundred names a second; what is beyond would only wait here.
            await Task.Delay(1200, CancellationToken.None);
            while (line.Receive() is not null)
            {
            }
        }

        line.Close();
        await line.Closed;
    }

    private static async Task Post(Uri server, CancellationToken end)
    {
        while (!end.IsCancellationRequested)
        {
            await PushRelay.Post(server, RandomNumberGenerator.GetBytes(RoomServer.SecretBytes), new(NewId(), "", "", "{}"));
        }
    }
}
