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

    await ServerHost.Build(args).RunAsync();
    return 0;
}
catch (Exception error) when (error is FormatException or IOException or InvalidOperationException { InnerException: FormatException or ArgumentException })
{
    Console.Error.WriteLine($"{error.Message} See --help.");
    return 2;
}
