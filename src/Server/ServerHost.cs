using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.HttpOverrides;
using Orleans.Configuration;

namespace Pexlor.Server;

/// <summary>Puts the server together: the silo that holds the rooms, the hub that leads to them, and the web pages.</summary>
public static class ServerHost
{
    private const int UsualSiloPort = 11111;

    /// <summary>Room for the envelope around the largest message.</summary>
    private const int Envelope = 1024;

    public static WebApplication Build(string[] args, Action<IServiceCollection>? replace = null)
    {
        var builder = WebApplication.CreateBuilder(args);
        var options = new ServerOptions(builder.Configuration);
        builder.WebHost.UseUrls(options.Urls);

        // The hosted client only complains of messages to players who have just gone.
        builder.Logging.AddFilter("Microsoft.AspNetCore", LogLevel.Warning).AddFilter("Orleans", LogLevel.Warning).AddFilter("Orleans.Runtime.HostedClient", LogLevel.None).AddFilter("Polly", LogLevel.Warning).AddSimpleConsole(console => console.SingleLine = true);
        builder.UseOrleans(silo => Configure(silo, options));
        builder.Services.AddSingleton(options).AddSingleton<Doorkeeper>().AddSingleton(_ => AccountRegister.For(options));
        builder.Services.AddSignalR(hub => hub.MaximumReceiveMessageSize = RoomLimits.PictureBytes + Envelope).AddMessagePackProtocol();
        builder.Services.AddSingleton<IIdentityPool, CognitoPool>().AddSingleton<LoginDesk>();
        builder.Services.AddSingleton<IKeySource, RoleKeys>().AddHostedService<OperatorRounds>();
        builder.Services.AddRateLimiter(limits =>
        {
            limits.RejectionStatusCode = StatusCodes.Status429TooManyRequests;
            Doorkeeper.LimitLines(limits, options);
            WebApi.LimitLogins(limits, options);
        });
        replace?.Invoke(builder.Services);

        var app = builder.Build();

        app.UseForwardedHeaders(ForwardedBy(options.Proxies));
        app.UseRateLimiter();
        app.UseWhen(http => http.Request.Path.StartsWithSegments(RoomServer.Path), door => door.Use(app.Services.GetRequiredService<Doorkeeper>().Admit));
        app.MapHub<RoomHub>(RoomServer.Path, line => line.Transports = HttpTransportType.WebSockets).RequireRateLimiting(nameof(Doorkeeper));
        WebApi.Map(app);
        PushPage.Map(app);
        return app;
    }

    /// <summary>Only a proxy on this machine, or one that was named, is believed about a client's address. A chain of them is followed to the first stranger.</summary>
    private static ForwardedHeadersOptions ForwardedBy(IReadOnlyList<System.Net.IPNetwork> proxies)
    {
        var forwarded = new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor, ForwardLimit = proxies.Count > 0 ? null : 1 };
        foreach (var proxy in proxies)
        {
            forwarded.KnownIPNetworks.Add(proxy);
        }

        return forwarded;
    }

    private static void Configure(ISiloBuilder silo, ServerOptions options)
    {
        if (options.Redis is { } connection)
        {
            var redis = ClusterDoor.Read(connection);
            silo.UseRedisClustering(cluster => cluster.ConfigurationOptions = redis);

            // The default directory lies spread over the silos, and a killed one takes rooms of the others with it.
            silo.UseRedisGrainDirectoryAsDefault(directory => directory.ConfigurationOptions = redis);
            silo.ConfigureEndpoints(options.SiloAddress, options.SiloPort ?? UsualSiloPort, gatewayPort: 0);
        }
        else
        {
            silo.UseLocalhostClustering(options.SiloPort ?? FreePort(), gatewayPort: 0);
        }

        silo.Configure<ClusterOptions>(cluster => cluster.ClusterId = cluster.ServiceId = "pexlor");
        silo.Configure<SiloMessagingOptions>(messaging => messaging.ResponseTimeout = TimeSpan.FromSeconds(5));
        silo.Configure<GrainCollectionOptions>(idle => idle.CollectionAge = TimeSpan.FromMinutes(2));
    }

    private static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
