using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>What the steady frames of one scene cost on a CPU surface, from input to finished pixels.</summary>
internal sealed record Measurement(string Scene, double MedianMs, double P95Ms, long BytesPerFrame, double PeakMemoryMb)
{
    private const int Frames = 600;

    // Long enough for caches to fill and for the runtime to compile its final code.
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(2);

    public static string Heading => $"{"Scene",-24}{"median ms",12}{"95 % ms",12}{"bytes/frame",14}{"peak MB",10}";

    public static Measurement Take(string scene, Func<HeadlessHost, Action<int>> setUp)
    {
        using var host = new HeadlessHost();
        var act = setUp(host);
        using var surface = SKSurface.Create(new SKImageInfo(Screen.Width, Screen.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        Action draw = () => Renderer.Draw(surface);
        var number = 0;
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < WarmUp || number < Frames;)
            RunFrame();

        var times = new double[Frames];
        var allocatedBefore = GC.GetTotalAllocatedBytes(precise: true);
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            RunFrame();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        var allocated = GC.GetTotalAllocatedBytes(precise: true) - allocatedBefore;

        Array.Sort(times);
        using var process = Process.GetCurrentProcess();
        var peak = Math.Round(process.PeakWorkingSet64 / (1024.0 * 1024));
        return new(scene, Math.Round(times[Frames / 2], 3), Math.Round(times[Frames * 95 / 100], 3), allocated / Frames, peak);

        void RunFrame()
        {
            act(number++);
            Runtime.Step(HeadlessHost.FrameTime, draw);
        }
    }

    public override string ToString() => $"{Scene,-24}{MedianMs,12:F3}{P95Ms,12:F3}{BytesPerFrame,14}{PeakMemoryMb,10:F0}";
}
