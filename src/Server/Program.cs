using Pexlor.Server;

if (args.Contains("--help") || args.Contains("-h"))
{
    Console.WriteLine(ServerOptions.Usage);
    return 0;
}

var isLogged = false;
try
{
    ServerOptions.Check(args);
    if (args is ["setup", .. var switches])
    {
        return await Setup.Run(new(new ConfigurationBuilder().AddEnvironmentVariables().AddCommandLine(switches).Build()), Console.Out, Console.Error);
    }

    var server = ServerHost.Build(args);
    await ClusterDoor.Check(server.Services.GetRequiredService<ServerOptions>());
    server.Lifetime.ApplicationStopping.Register(() => _ = LeaveInTime());
    isLogged = true;
    await server.RunAsync();
    return 0;
}
catch (Exception error)
{
    // One sentence tells what is wrong with a setting; a fault of our own must also say where it came from. What ends the host has done so in its log.
    if (!isLogged && error is not (FormatException or IOException or InvalidOperationException { InnerException: FormatException or ArgumentException }))
    {
        Console.Error.WriteLine(error);
    }

    Console.Error.WriteLine($"{error.Message} See --help.");
    return 2;
}

// Without Redis a silo would go on trying for minutes to say goodbye to it.
static async Task LeaveInTime()
{
    await Task.Delay(TimeSpan.FromSeconds(4));
    Environment.Exit(0);
}
