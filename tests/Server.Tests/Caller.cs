using System.Security.Cryptography;

namespace Pexlor.Server.Tests;

/// <summary>Somebody on the game's own line who says exactly what a test tells them to.</summary>
internal sealed class Caller : IAsyncDisposable
{
    public static readonly Guest Guest = new("guest", new Dictionary<string, object>());

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    public Caller(Uri server, byte[]? secret = null)
    {
        Secret = secret ?? RandomNumberGenerator.GetBytes(RoomServer.SecretBytes);
        Line = new(server, Secret);
        Line.Open();
    }

    public byte[] Secret { get; }

    public string UserId => RoomServer.UserIdOf(Secret);

    public ServerLine Line { get; }

    /// <summary>The line is polled, as the game's frames do.</summary>
    public static async Task Until(Func<bool> condition)
    {
        using var patience = new CancellationTokenSource(Patience);
        while (!condition())
        {
            await Task.Delay(2, patience.Token);
        }
    }

    public void Say(Request request) => Line.Send(request.ToBytes());

    /// <summary>The next notice of a kind; those of other kinds before it are passed over.</summary>
    public async Task<T> Next<T>()
        where T : Notice
    {
        T? found = null;
        await Until(() =>
        {
            while (found is null && Line.Receive() is { } bytes)
            {
                found = Notice.Read(bytes) as T;
            }

            return found is not null;
        });
        return found!;
    }

    public Task<T> Ask<T>(Request request)
        where T : Notice
    {
        Say(request);
        return Next<T>();
    }

    public async ValueTask DisposeAsync()
    {
        Line.Close();
        await Line.Closed;
    }
}
