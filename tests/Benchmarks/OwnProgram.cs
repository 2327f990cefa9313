using System.Diagnostics;
using System.Text.Json;

namespace Pexlor.Benchmarks;

/// <summary>Starts this program once more, with its output to be read.</summary>
internal static class OwnProgram
{
    public static double PeakMemoryMb
    {
        get
        {
            using var process = Process.GetCurrentProcess();
            return Math.Round(process.PeakWorkingSet64 / (1024.0 * 1024));
        }
    }

    public static Process Start(params string[] arguments) => Process.Start(Command(arguments))!;

    /// <summary>Runs a measurement in a silent process of its own, which ends with <see cref="Answer"/>; none when it fails.</summary>
    public static T? Ask<T>(BenchmarkOptions options, params string[] arguments)
    {
        var command = Command([.. arguments, .. options.Switches]);
        command.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        if (!options.Window)
        {
            command.Environment["SDL_VIDEO_DRIVER"] = "dummy";
            command.Environment["PEXLOR_GRAPHICS"] = "cpu";
        }

        using var process = Process.Start(command)!;
        var lastLine = process.StandardOutput.ReadToEnd().TrimEnd().Split('\n')[^1];
        process.WaitForExit();
        return process.ExitCode == 0 ? JsonSerializer.Deserialize<T>(lastLine) : default;
    }

    /// <summary>Hands a result to the process that asked, and returns the exit code.</summary>
    public static int Answer<T>(T? result)
    {
        Console.WriteLine(JsonSerializer.Serialize(result));
        return result is null ? 1 : 0;
    }

    private static ProcessStartInfo Command(string[] arguments) =>
        new(Path.Combine(AppContext.BaseDirectory, nameof(Benchmarks) + (OperatingSystem.IsWindows() ? ".exe" : "")), arguments) { RedirectStandardOutput = true };
}
