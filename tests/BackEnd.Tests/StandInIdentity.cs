using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text.Json;

namespace Pexlor.BackEnd.Tests;

/// <summary>The two calls of an identity pool, on loopback. Its keys are those that the test storage server expects.</summary>
internal sealed class StandInIdentity : IDisposable
{
    private readonly HttpListener listener = new();

    public StandInIdentity()
    {
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Task.Run(Serve);
    }

    /// <summary>The addresses of the test servers for tables and storage; none when they were not started.</summary>
    public static string[] Peers { get; } = Environment.GetEnvironmentVariable("PEXLOR_TEST_PEER")?.Split(' ') ?? [];

    public string Address { get; } = UnusedAddress();

    /// <summary>How long the keys last, as this computer's clock sees it.</summary>
    public TimeSpan Lifetime { get; set; } = TimeSpan.FromHours(1);

    /// <summary>What it answers to requests about tables, should it be given as their address too.</summary>
    public string Rows { get; set; } = "{}";

    /// <summary>Keys are given out only once this has ended.</summary>
    public Task Pause { get; set; } = Task.CompletedTask;

    public ConcurrentQueue<string> IdsMade { get; } = [];

    public ConcurrentQueue<string> KeysGivenTo { get; } = [];

    public static string UnusedAddress()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
    }

    public Dictionary<string, string> Settings(params string[] servers) => new()
    {
        ["IDENTITY_POOL"] = "us-west-2:00000000-0000-0000-0000-000000000000",
        ["IDENTITY_URL"] = Address,
        ["TABLES_URL"] = servers[0],
        ["STORAGE_URL"] = servers[^1],
    };

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            using var asked = await JsonDocument.ParseAsync(call.Request.InputStream);
            object answer = call.Request.Headers["X-Amz-Target"] switch
            {
                "AWSCognitoIdentityService.GetId" => NewId(),
                "AWSCognitoIdentityService.GetCredentialsForIdentity" => KeysFor(asked.RootElement.GetProperty("IdentityId").GetString()!),
                _ => JsonDocument.Parse(Rows),
            };
            await Pause;
            call.Response.Close(JsonSerializer.SerializeToUtf8Bytes(answer), willBlock: true);
        }
    }

    private object NewId()
    {
        var id = $"us-west-2:{Guid.NewGuid()}";
        IdsMade.Enqueue(id);
        return new { IdentityId = id };
    }

    private object KeysFor(string id)
    {
        KeysGivenTo.Enqueue(id);
        var end = (DateTime.UtcNow + Lifetime - DateTime.UnixEpoch).TotalSeconds;
        return new { Credentials = new { AccessKeyId = "S3RVER", SecretKey = "S3RVER", SessionToken = "token", Expiration = end } };
    }
}
