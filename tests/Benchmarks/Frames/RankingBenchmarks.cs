namespace Pexlor.Benchmarks;

/// <summary>The world's ranking of the week, with a hundred rows.</summary>
internal static class RankingBenchmarks
{
    [BenchmarkScene("ranking-slide")]
    private static Action<int> Sliding(HeadlessHost host)
    {
        host.StartGame(new GameOptions { Scene = "weekly-world" });
        host.RunUntil(() => Scene.Find<RankList>() is { IsLive: true });
        host.WaitsForWorkers = false;
        var (list, rows) = (Scene.Find<RankList>()!, WeeklyTournamentController.Instance.StandingsOf(TabStatus.World)!.Top(100));
        return _ =>
        {
            if (!list.IsSliding)
            {
                Prefs.SetInt("benchmark", 1);
                list.Show(rows, "benchmark", _ => 5);
            }
        };
    }
}
