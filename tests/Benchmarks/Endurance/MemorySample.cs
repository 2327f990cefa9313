using System.Runtime;
using System.Runtime.InteropServices;

namespace Pexlor.Benchmarks;

/// <summary>What the process holds on to, in megabytes and objects of the scene.</summary>
/// <param name="Native">What Skia and the other native libraries have allocated; the whole process where the system does not tell.</param>
internal readonly record struct MemorySample(double Managed, double Native, double Resident, int Nodes)
{
    private const double Megabyte = 1 << 20;

    public static MemorySample Take()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        var managed = GC.GetTotalMemory(forceFullCollection: true);
        var native = OperatingSystem.IsLinux() && mallinfo2() is var heap ? heap[4] + heap[7] : Environment.WorkingSet;
        return new MemorySample(managed / Megabyte, native / Megabyte, Environment.WorkingSet / Megabyte, Scene.All().Count());
    }

    /// <summary>Names what has grown. Caches fill and empty, so the lower quarter of the last third is held against the middle of the first.</summary>
    public static IEnumerable<string> Growth(IReadOnlyList<MemorySample> samples)
    {
        (string Name, Func<MemorySample, double> Of, double Allowed)[] measures =
        [
            ("managed memory", sample => sample.Managed, 4),
            ("native memory", sample => sample.Native, 24),
            ("resident memory", sample => sample.Resident, 64),
            ("the number of nodes", sample => sample.Nodes, 20),
        ];
        var third = samples.Count / 3;
        foreach (var (name, of, allowed) in third > 0 ? measures : [])
        {
            var early = samples.Take(third).Select(of).Order().ElementAt(third / 2);
            var late = samples.TakeLast(third).Select(of).Order().ElementAt(third / 4);
            if (late > early + allowed)
            {
                yield return $"{name} grew from {early:0.#} to {late:0.#}";
            }
        }
    }

    public override string ToString() => $"managed {Managed:0.0} MB, native {Native:0.0} MB, resident {Resident:0} MB, {Nodes} nodes";

    [DllImport("libc")]
    private static extern HeapFigures mallinfo2();

    /// <summary>The allocator's ten figures: the fifth is the bytes in mapped blocks, the eighth those in all others.</summary>
    [System.Runtime.CompilerServices.InlineArray(10)]
    private struct HeapFigures
    {
        private long first;
    }
}
