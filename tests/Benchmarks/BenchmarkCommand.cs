/*
 * Runs the wait benchmarks and then the frame benchmarks that the arguments select, and can save
 * the results as JSON. Run rejects bad arguments with exit code 2 before anything is measured. Its
 * local MeasureAll prints each result as it comes and sets the shared failed flag, which turns the
 * exit code into 1. The report is written only after both groups, so an exception during measuring
 * leaves none.
 */
using System.Text.Json;

namespace Pexlor.Benchmarks;

/// <summary>Measures the waits and the frames that the command line names, and prints them as they come.</summary>
internal static class BenchmarkCommand
{
    public static int Run(string[] args)
    {
        string[] all = [.. WaitBenchmarks.Names, .. FrameBenchmarks.Names];
        // An asked name need only begin a known one; with no names the check holds and everything
        // runs.
        if (BenchmarkOptions.Parse(args) is not { } options || !options.Names.All(asked => all.Any(name => name.StartsWith(asked, StringComparison.Ordinal))))
        {
            Console.Error.WriteLine($"{BenchmarkOptions.Usage}{Environment.NewLine}Names: {string.Join(' ', all)}");
            return 2;
        }

        var failed = false;
        var waits = MeasureAll(WaitBenchmarks.Names, WaitResult.Heading, WaitBenchmarks.Measure);
        var frames = MeasureAll(FrameBenchmarks.Names, Measurement.Heading, FrameBenchmarks.Measure);
        if (options.JsonFile is { } file)
        {
            var report = new { options.Size.Width, options.Size.Height, options.Window, Cores = Environment.ProcessorCount, waits, frames };
            File.WriteAllText(file, JsonSerializer.Serialize(report, new JsonSerializerOptions(JsonSerializerDefaults.Web) { WriteIndented = true }));
        }

        return failed ? 1 : 0;

        List<T> MeasureAll<T>(IEnumerable<string> names, string heading, Func<string, BenchmarkOptions, T?> measure)
        {
            var results = new List<T>();
            foreach (var (index, name) in names.Where(options.Includes).Index())
            {
                // A group without a selected name prints no heading.
                if (index == 0)
                {
                    Console.WriteLine(heading);
                }

                var result = measure(name, options);
                Console.WriteLine(result?.ToString() ?? $"{name} failed");
                if (result is null)
                {
                    // A failure does not stop the run; the report simply lacks that entry.
                    failed = true;
                }
                else
                {
                    results.Add(result);
                }
            }

            return results;
        }
    }
}
