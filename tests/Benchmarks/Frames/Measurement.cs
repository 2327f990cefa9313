using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>What the steady frames of one scene cost, from input to finished pixels.</summary>
/// <param name="ProcessorMs">The mean over all threads, which other programs disturb less than they do the times on the clock.</param>
internal sealed record Measurement(string Scene, double MedianMs, double P95Ms, double LongestMs, double ProcessorMs, long BytesPerFrame, double PeakMemoryMb)
{
    private const int Frames = 400;

    // Long enough for caches to fill and for the runtime to compile its final code.
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(2);

    private static bool isLeftOut;
    private static long frameStart;

    public static string Heading => $"{"Frames",-20}{"median ms",11}{"95 % ms",11}{"longest ms",12}{"processor ms",14}{"peak MB",9}{"bytes/frame",13}";

    /// <summary>Keeps the present frame out of the times, as it only sets the scene up again.</summary>
    public static void LeaveFrameOut() => isLeftOut = true;

    /// <summary>Times the present frame from here on.</summary>
    public static void BeginFrameNow() => frameStart = Stopwatch.GetTimestamp();

    public static Measurement Take(string scene, Func<HeadlessHost, Action<int>> setUp, BenchmarkOptions options)
    {
        using var host = new HeadlessHost(new HeadlessOptions { Width = options.Size.Width, Height = options.Size.Height });
        using var window = options.Window ? new WindowHost(scene, options.Size) : null;
        var act = setUp(host);
        using var surface = SKSurface.Create(Texture.Format(Screen.Width, Screen.Height));
        Action draw = window is null ? () => Renderer.Draw(surface) : window.ShowScene;
        var number = 0;
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < WarmUp || number < 100;)
        {
            RunFrame();
        }

        var times = new double[Frames];
        var allocatedBefore = GC.GetTotalAllocatedBytes(precise: true);
        var processorBefore = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Frames; i += isLeftOut ? 0 : 1)
        {
            isLeftOut = false;
            BeginFrameNow();
            RunFrame();
            times[i] = Math.Round(Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds, 2);
        }

        var processor = Math.Round((Environment.CpuUsage.TotalTime - processorBefore).TotalMilliseconds / Frames, 2);
        var allocated = GC.GetTotalAllocatedBytes(precise: true) - allocatedBefore;

        Array.Sort(times);
        return new(scene, times[Frames / 2], times[Frames * 95 / 100], times[^1], processor, allocated / Frames, OwnProgram.PeakMemoryMb);

        void RunFrame()
        {
            act(number++);
            Runtime.Step(HeadlessHost.FrameTime, draw);
        }
    }

    public override string ToString() => $"{Scene,-20}{MedianMs,11:F2}{P95Ms,11:F2}{LongestMs,12:F1}{ProcessorMs,14:F2}{PeakMemoryMb,9:F0}{BytesPerFrame,13}";
}
