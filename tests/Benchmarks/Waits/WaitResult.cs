namespace Pexlor.Benchmarks;

/// <summary>How long the player waited for something, up to the frame that shows it.</summary>
/// <param name="LongestFrameAfterMs">The worst gap between two frames in the second that follows.</param>
internal sealed record WaitResult(string Name, double GoalMs, double Ms, double LongestFrameAfterMs, double MainThreadMs, double ProcessorMs, double PeakMemoryMb)
{
    public static string Heading => $"{"Waits",-20}{"median ms",11}{"goal ms",11}{"then frame",12}{"main thread",13}{"processor ms",14}{"peak MB",9}";

    public static WaitResult MedianOf(IReadOnlyList<WaitResult> runs)
    {
        return runs[0] with
        {
            Ms = Median(run => run.Ms),
            LongestFrameAfterMs = Median(run => run.LongestFrameAfterMs),
            MainThreadMs = Median(run => run.MainThreadMs),
            ProcessorMs = Median(run => run.ProcessorMs),
            PeakMemoryMb = runs.Max(run => run.PeakMemoryMb),
        };

        double Median(Func<WaitResult, double> figure) => Math.Round(runs.Select(figure).Order().ElementAt(runs.Count / 2), 1);
    }

    public override string ToString() =>
        $"{Name,-20}{Ms,11:F0}{GoalMs,11:F0}{LongestFrameAfterMs,12:F0}{MainThreadMs,13:F0}{ProcessorMs,14:F0}{PeakMemoryMb,9:F0}{(Ms > GoalMs ? "  too slow" : "")}";
}
