using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>Starts this program once more, with its output to be read.</summary>
internal static class OwnProgram
{
    public static Process Start(params string[] arguments)
    {
        var program = Path.ChangeExtension(typeof(OwnProgram).Assembly.Location, OperatingSystem.IsWindows() ? ".exe" : null);
        return Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
    }
}
