using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Pexlor;

try
{
    return Start(args);
}
catch (TypeInitializationException exception) when (exception.GetBaseException() is DllNotFoundException missing)
{
    // The first line speaks of our own library; the second names the one of the system that it could not find.
    var library = Regex.Match(missing.Message, @"([^/\s]+\.so[.\d]*): ") is { Success: true } found ? found.Groups[1].Value : missing.Message;
    Console.Error.WriteLine($"{library} cannot be loaded, and the game cannot start without it. Install it and start again.");
    return 1;
}

// Apart, so that the engine is first touched inside the call, whatever the system lacks.
[MethodImpl(MethodImplOptions.NoInlining)]
static int Start(string[] args)
{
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
}
