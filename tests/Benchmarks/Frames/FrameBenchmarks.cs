using System.Reflection;

namespace Pexlor.Benchmarks;

/// <summary>Measures the scenes marked <see cref="BenchmarkSceneAttribute"/>, each in its own process so that its peak memory is its own.</summary>
internal static class FrameBenchmarks
{
    public const string AloneSwitch = "--frames-alone";

    private static readonly Dictionary<string, MethodInfo> Scenes = typeof(FrameBenchmarks).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(method => method.IsDefined(typeof(BenchmarkSceneAttribute)))
        .ToDictionary(method => method.GetCustomAttribute<BenchmarkSceneAttribute>()!.Name);

    public static IEnumerable<string> Names => Scenes.Keys.Order(StringComparer.Ordinal);

    public static Measurement? Measure(string name, BenchmarkOptions options) => OwnProgram.Ask<Measurement>(options, AloneSwitch, name);

    public static int RunAlone(string name, BenchmarkOptions options)
    {
        // Templates find their components among the assemblies that are loaded.
        System.Runtime.CompilerServices.RuntimeHelpers.RunModuleConstructor(typeof(Backdrop).Module.ModuleHandle);
        return OwnProgram.Answer(Measurement.Take(name, Scenes[name].CreateDelegate<Func<HeadlessHost, Action<int>>>(), options));
    }
}
