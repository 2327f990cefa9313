using System.Reflection;
using System.Text.Json;

namespace Pexlor.Benchmarks;

/// <summary>Measures the scenes marked <see cref="BenchmarkSceneAttribute"/>, each in its own process so that its peak memory is its own.</summary>
internal static class FrameBenchmarks
{
    public const string AloneSwitch = "--alone";

    private static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web) { WriteIndented = true };

    private static readonly Dictionary<string, MethodInfo> Scenes = typeof(FrameBenchmarks).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(method => method.IsDefined(typeof(BenchmarkSceneAttribute)))
        .ToDictionary(method => method.GetCustomAttribute<BenchmarkSceneAttribute>()!.Name);

    /// <summary>Measures the named scenes, or all, and returns the exit code.</summary>
    public static int Run(string[] names, string? jsonFile)
    {
        string[] all = [.. Scenes.Keys.Order(StringComparer.Ordinal)];
        if (names.Except(all).Any())
        {
            Console.Error.WriteLine($"Usage: [--json FILE] [SCENE ...]{Environment.NewLine}Scenes: {string.Join(' ', all)}");
            return 2;
        }

        Console.WriteLine(Measurement.Heading);
        var results = new List<Measurement?>();
        foreach (var name in names.Length > 0 ? names : all)
        {
            results.Add(MeasureInNewProcess(name));
            Console.WriteLine(results[^1]?.ToString() ?? $"{name} failed");
        }
        if (jsonFile is not null)
            File.WriteAllText(jsonFile, JsonSerializer.Serialize(results.OfType<Measurement>(), Json));
        return results.Contains(null) ? 1 : 0;
    }

    /// <summary>Measures one scene in this process and prints the result as JSON.</summary>
    public static int RunAlone(string name)
    {
        // Templates find their components among the assemblies that are loaded.
        System.Runtime.CompilerServices.RuntimeHelpers.RunModuleConstructor(typeof(Backdrop).Module.ModuleHandle);
        var result = Measurement.Take(name, Scenes[name].CreateDelegate<Func<HeadlessHost, Action<int>>>());
        Console.WriteLine(JsonSerializer.Serialize(result, Json));
        return 0;
    }

    private static Measurement? MeasureInNewProcess(string name)
    {
        using var process = OwnProgram.Start(AloneSwitch, name);
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? JsonSerializer.Deserialize<Measurement>(output, Json) : null;
    }
}
