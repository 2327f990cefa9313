using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>How long a board takes from the call that opens it to its first finished frame, and until its atlas is there.</summary>
internal static class OpeningBenchmark
{
    public static int Run(int pieces)
    {
        using var host = new HeadlessHost();
        TableBenchmarks.StartGame(host);
        host.Draw();
        host.WaitsForWorkers = false;
        using var process = Process.GetCurrentProcess();

        var start = new PuzzleStart(BoardSamples.Picture, pieces);
        Measure("new", () => GamePlay.Open(start)!).KeepAtlas();
        StackManager.Instance.Close(GamePlay.Instance!.Node);
        MainQueue.WaitForWorkers();
        host.Step();
        Measure("resumed, cached", () => BoardSamples.Open(start, locked: 0.7f, loose: pieces / 10));
        return 0;

        GamePlay Measure(string name, Func<GamePlay> open)
        {
            var watch = Stopwatch.StartNew();
            var game = open();
            host.Step();
            host.Draw();
            var (playable, sinceStart) = (watch.ElapsedMilliseconds, DateTime.Now - process.StartTime);
            while (game.PuzzleAtlas is null)
            {
                host.Step();
                Thread.Sleep(1);
            }
            process.Refresh();
            Console.WriteLine(
                $"{pieces} pieces, {name}: playable after {playable} ms ({sinceStart.TotalMilliseconds:F0} ms from process start), "
                + $"atlas of {game.PuzzleAtlas.Texture.Size} after {watch.ElapsedMilliseconds} ms, peak {process.PeakWorkingSet64 >> 20} MB");
            return game;
        }
    }
}
