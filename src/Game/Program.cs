using Pexlor;

AppDomain.CurrentDomain.UnhandledException += (_, crash) => Log.Error("The game crashed", crash.ExceptionObject as Exception);
NativeHeap.ReturnLargeBlocks();

try
{
    return Launcher.Launch(CommandLine.Parse(args));
}
catch (UsageException exception)
{
    Console.Error.WriteLine($"{exception.Message} See --help.");
    return 2;
}
catch (Exception exception) when (exception is NoWindowException or TimeoutException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
