/*
 * Loads a silo in two ways at once until the time is up, while StaysLevel watches it and gives the
 * verdict. FillRooms keeps 48 lines busy, each creating a room, filling its cache and leaving;
 * four Negotiate loops request connections that they never open. Both loops look at the token only
 * between rounds, so they end normally instead of throwing.
 */
using System.Security.Cryptography;

namespace Pexlor.RelayBenchmark;

/// <summary>One address asks for lines without end and never takes them up; another fills a room with each of its own and is gone. The server's memory has to level off.</summary>
internal static class Floods
{
    private const int Lines = 48;

    public static async Task<bool> Run(int seconds)
    {
        using var silo = await Machine.UsualSilo();
        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
        using var web = new HttpClient { BaseAddress = silo.Address };
        return await silo.StaysLevel(Task.WhenAll([.. Enumerable.Range(0, Lines).Select(_ => FillRooms(silo.Address, end.Token)), .. Enumerable.Range(0, 4).Select(_ => Negotiate(web, end.Token))]));
    }

    private static async Task FillRooms(Uri server, CancellationToken end)
    {
        // The 100 bytes spared leave space for the rest of the request within the message limit.
        // IsCached makes the room keep each message.
        var message = new Request.RaiseEvent(1, [new byte[RoomLimits.MessageBytes - 100]], IsForAll: false, IsCached: true).ToBytes();
        while (!end.IsCancellationRequested)
        {
            // A new secret each round makes each visitor a new player, so nothing is reused from
            // the last.
            var line = new ServerLine(server, RandomNumberGenerator.GetBytes(RoomServer.SecretBytes));
            line.Open();
            line.Send(new Request.Create(1, new("guest", new Dictionary<string, object>()), "", new(2, "lobby", "C1", 5)).ToBytes());
            // Rounded down, this many messages stay within what one seat may have cached.
            for (var sent = 0; sent < RoomLimits.CachedBytesPerSeat / RoomLimits.MessageBytes; sent++)
            {
                line.Send(message);
            }

            line.Close();
            // Waiting for the close keeps each loop to one line at a time.
            await line.Closed;

            // A refused line takes no time.
            await Task.Delay(50, CancellationToken.None);
        }
    }

    private static async Task Negotiate(HttpClient web, CancellationToken end)
    {
        while (!end.IsCancellationRequested)
        {
            using var knock = new HttpRequestMessage(HttpMethod.Post, $"{RoomServer.Path}/negotiate?negotiateVersion=1");
            knock.Headers.Add("X-Forwarded-For", "192.0.2.1");
            knock.Headers.Add("Authorization", $"Bearer {Convert.ToHexString(RandomNumberGenerator.GetBytes(RoomServer.SecretBytes))}");
            using var answer = await web.SendAsync(knock, CancellationToken.None);
        }
    }
}
