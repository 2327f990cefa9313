using System.Runtime.InteropServices;

namespace Pexlor.Benchmarks;

/// <summary>What the process holds on to, in megabytes and objects of the scene.</summary>
/// <param name="Native">What Skia and the other native libraries have allocated; zero where the system does not tell.</param>
/// <param name="Own">The resident pages that are not <paramref name="Mapped"/>.</param>
/// <param name="Mapped">Resident pages of libraries and fonts. They are the system's file cache, which it takes back at will.</param>
internal readonly record struct MemorySample(double Managed, double Native, double Own, double Mapped, int Nodes)
{
    private const double Megabyte = 1 << 20;

    public static MemorySample Take()
    {
        // Read before collecting, so that they are what a player's computer would show.
        var (resident, mapped) = (Environment.WorkingSet, MappedBytes());
        var managed = GC.GetTotalMemory(forceFullCollection: true);
        var native = OperatingSystem.IsLinux() && mallinfo2() is var heap ? heap[4] + heap[7] : 0;
        return new MemorySample(managed / Megabyte, native / Megabyte, (resident - mapped) / Megabyte, mapped / Megabyte, Scene.All().Count());
    }

    /// <summary>Each measure by thirds of the run. What is allowed is about as much as it differs from one round to the next.</summary>
    public static IEnumerable<Trend> Trends(IReadOnlyList<MemorySample> samples)
    {
        return samples.Count < 3 ? [] :
        [
            Follow("managed memory", sample => sample.Managed, allowed: 2),
            Follow("native memory", sample => sample.Native, allowed: 4),
            Follow("own resident memory", sample => sample.Own, allowed: 10),
            Follow("mapped files", sample => sample.Mapped, allowed: double.PositiveInfinity),
            Follow("nodes", sample => sample.Nodes, allowed: 0),
        ];

        Trend Follow(string name, Func<MemorySample, double> measure, double allowed)
        {
            var third = samples.Count / 3;
            double MedianFrom(int start) => samples.Skip(start).Take(third).Select(measure).Order().ElementAt(third / 2);
            return new Trend(name, MedianFrom(0), MedianFrom(third), MedianFrom(samples.Count - third), allowed);
        }
    }

    public override string ToString() => $"managed {Managed:0.0} MB, native {Native:0.0} MB, resident {Own:0} MB own and {Mapped:0} MB mapped, {Nodes} nodes";

    private static long MappedBytes() => OperatingSystem.IsLinux()
        ? 1024 * long.Parse(File.ReadLines("/proc/self/status").First(line => line.StartsWith("RssFile:")).Where(char.IsDigit).ToArray())
        : 0;

    [DllImport("libc")]
    private static extern HeapFigures mallinfo2();

    /// <summary>The medians of a measure in the first, the second and the last third of a run.</summary>
    public readonly record struct Trend(string Name, double Early, double Middle, double Late, double Allowed)
    {
        public bool HasGrown => Late > Early + Allowed;

        public override string ToString() => $"{Name} went from {Early:0.#} over {Middle:0.#} to {Late:0.#}";
    }

    /// <summary>The allocator's ten figures: the fifth is the bytes in mapped blocks, the eighth those in all others.</summary>
    [System.Runtime.CompilerServices.InlineArray(10)]
    private struct HeapFigures
    {
        private long first;
    }
}
