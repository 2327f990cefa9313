using Pexlor.Server;

if (args is ["--help" or "-h"])
{
    Console.WriteLine(ServerOptions.Usage);
    return 0;
}

try
{
    if (args is ["setup", .. var switches])
    {
        return await Setup.Run(new(new ConfigurationBuilder().AddEnvironmentVariables().AddCommandLine(switches).Build()), Console.Out, Console.Error);
    }

    var server = ServerHost.Build(args);
    await ClusterDoor.Check(server.Services.GetRequiredService<ServerOptions>());
    server.Lifetime.ApplicationStopping.Register(() => _ = LeaveInTime());
    await server.RunAsync();
    return 0;
}
catch (Exception error) when (error is FormatException or IOException or InvalidOperationException { InnerException: FormatException or ArgumentException })
{
    Console.Error.WriteLine($"{error.Message} See --help.");
    return 2;
}

// Without Redis a silo would go on trying for minutes to say goodbye to it.
static async Task LeaveInTime()
{
    await Task.Delay(TimeSpan.FromSeconds(4));
    Environment.Exit(0);
}
