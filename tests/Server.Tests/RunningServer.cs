using System.Collections.Concurrent;
using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace Pexlor.Server.Tests;

/// <summary>The real server on a free port of this computer. Only its source of keys is a stand-in.</summary>
public sealed class RunningServer : IAsyncLifetime, IKeySource, ILoggerProvider, ILogger
{
    public const string Phrase = "a phrase for tests";
    public const int ConnectionsPerAddress = 12;

    private WebApplication app = null!;
    private int keysIssued;

    public Uri Address => new(app.Urls.Single());

    /// <summary>Where the relay looks its senders up; without it, nowhere.</summary>
    public Store? Accounts { get; init; }

    /// <summary>The hosted back end's pool, if there is one.</summary>
    public IIdentityPool? Pool { get; init; }

    public int KeysIssued => keysIssued;

    /// <summary>What the server has logged of faults.</summary>
    public ConcurrentQueue<string> Faults { get; } = [];

    public Task InitializeAsync()
    {
        string[] args = ["--urls", "http://127.0.0.1:0", "--APP_PHRASE", Phrase, "--connections-per-address", $"{ConnectionsPerAddress}", "--proxies", "10.0.0.0/24", "--Logging:LogLevel:Default", "Error"];
        app = ServerHost.Build(Pool is null ? args : [.. args, "--IDENTITY_POOL", StandInPool.Pool, "--resources", "none"], services =>
        {
            services.AddSingleton<IKeySource>(this);
            services.AddSingleton<ILoggerProvider>(this);
            if (Pool is not null)
            {
                services.AddSingleton(Pool);
            }

            if (Accounts is not null)
            {
                services.AddSingleton(_ => new AccountRegister(Accounts));
            }
        });
        return app.StartAsync();
    }

    public async Task DisposeAsync()
    {
        await app.StopAsync();
        await app.DisposeAsync();
    }

    public ILogger CreateLogger(string categoryName) => this;

    public IDisposable? BeginScope<TState>(TState state)
        where TState : notnull => null;

    public bool IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Error;

    public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter) => Faults.Enqueue(formatter(state, exception));

    public void Dispose()
    {
    }

    // The keys that the test storage server expects.
    public Task<TemporaryKeys?> Issue() => Task.FromResult<TemporaryKeys?>(new("S3RVER", "S3RVER", $"token {Interlocked.Increment(ref keysIssued)}"));
}
